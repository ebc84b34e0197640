namespace Vortelin.Game;

/// <summary>A designer's range to draw numbers from.</summary>
public class RandomValue : ITableRecord
{
    public float min;
    public float max;

    public RandomValue() { }

    public RandomValue(float _min, float _max)
    {
        min = _min;
        max = _max;
    }

    public void OnLoaded()
    {
        if (min > max)
            throw new FormatException($"the range from {min} to {max} is written backwards");
    }

    public float Random() => Rng.Range(min, max);

    /// <summary>A whole number; the upper end is never drawn.</summary>
    public int RandomIntBelowMax() => Rng.Range((int)min, (int)max);

    /// <summary>A whole number, both ends included.</summary>
    public int RandomInt() => Rng.Range((int)min, (int)max + 1);
}
