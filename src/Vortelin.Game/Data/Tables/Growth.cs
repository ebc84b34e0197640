namespace Vortelin.Game;

/// <summary>A number that runs from a first to a last value; a power above 1 makes it start slowly.</summary>
public sealed class Growth(float first, float last, float power = 1)
{
    /// <summary>The value at one of <paramref name="count"/> steps, counted from 0.</summary>
    public float At(int step, int count) =>
        first + (last - first) * MathF.Pow(count > 1 ? step / (count - 1f) : 0, power);

    /// <summary>The same, rounded to a multiple of <paramref name="unit"/>.</summary>
    public int Rounded(int step, int count, int unit = 1) => (int)MathF.Round(At(step, count) / unit) * unit;
}
