namespace Vortelin.Game;

/// <summary>A designer's range to draw numbers from.</summary>
public class RandomValue
{
    public float min;
    public float max;

    public RandomValue() { }

    public RandomValue(float _min, float _max)
    {
        min = _min;
        max = _max;
    }

    public float Random() => Rng.Range(min, max);
}
