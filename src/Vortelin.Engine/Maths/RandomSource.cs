namespace Vortelin.Engine;

/// <summary>A seeded generator (SplitMix64) that gives the same numbers on every machine.</summary>
public sealed class RandomSource(int seed)
{
    private const int FractionBits = 24;

    private ulong state = (ulong)seed;

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (NextBits() >> (64 - FractionBits)) / (float)((1 << FractionBits) - 1);

    public Vector2 Direction => Vector2.FromAngle(Range(0f, 360f));

    public Vector2 InsideUnitCircle => Direction * MathF.Sqrt(Value);

    /// <summary>Both bounds are included.</summary>
    public float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>The second bound is excluded, also when it is the lower; equal bounds give that number.</summary>
    public int Range(int min, int maxExclusive)
    {
        var span = (long)maxExclusive - min;
        return span == 0 ? min : (int)(min + Math.Sign(span) * (long)(NextBits() % (ulong)Math.Abs(span)));
    }

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    private ulong NextBits()
    {
        var bits = state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return bits ^ (bits >> 31);
    }
}
