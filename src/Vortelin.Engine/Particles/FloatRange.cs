namespace Vortelin.Engine;

/// <summary>A number drawn anew for each use. Written as one value or as a pair: <c>2</c>, <c>(1, 3)</c>.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    public static FloatRange operator *(FloatRange range, float factor) => new(range.Min * factor, range.Max * factor);

    public float Pick(RandomSource random) => Min == Max ? Min : random.Range(Min, Max);
}
