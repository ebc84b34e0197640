namespace Vortelin.Game;

/// <summary>Range draws from a stream, or from the shared generator where there is no stream.</summary>
public static class RandomExtension
{
    /// <summary>A number between the bounds, given in either order. A stream never gives the larger one.</summary>
    public static float Range(this SeededRandom? random, float min, float max)
    {
        var (low, high) = (Math.Min(min, max), Math.Max(min, max));
        if (random == null)
            return Rng.Range(low, high);

        // Narrowing to single precision can round up to the bound itself.
        var value = low + (high - low) * (float)random.NextDouble();
        return value < high ? value : Math.Max(low, MathF.BitDecrement(high));
    }

    /// <summary>An integer from the smaller bound up to, but not including, the larger.</summary>
    public static int Range(this SeededRandom? random, int min, int max)
    {
        var (low, high) = (Math.Min(min, max), Math.Max(min, max));
        return random?.Next(low, high) ?? Rng.Range(low, high);
    }

    /// <summary>Up to <paramref name="count"/> different entries of a pool, in the order drawn.</summary>
    public static List<T> DrawDistinct<T>(this SeededRandom? random, IEnumerable<T> pool, int count)
    {
        var remaining = pool.ToList();
        var drawn = new List<T>();
        while (drawn.Count < count && remaining.Count > 0)
        {
            var index = random.Range(0, remaining.Count);
            drawn.Add(remaining[index]);
            remaining.RemoveAt(index);
        }
        return drawn;
    }
}
