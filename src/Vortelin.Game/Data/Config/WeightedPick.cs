namespace Vortelin.Game;

/// <summary>The cumulative weighted pick that all reward rolls share.</summary>
public static class WeightedPick
{
    /// <summary>The position of the chosen entry, or -1 when no entry has a positive weight.</summary>
    public static int Index<T>(IReadOnlyList<T> entries, Func<T, float> weightOf, SeededRandom? randomizer = null) =>
        IndexAt(entries, weightOf, Draw(entries.Sum(weightOf), randomizer));

    /// <summary>The chosen entry, or null when no entry has a positive weight.</summary>
    public static T? From<T>(IReadOnlyList<T> entries, Func<T, float> weightOf, SeededRandom? randomizer = null)
        where T : class => Index(entries, weightOf, randomizer) is >= 0 and var index ? entries[index] : null;

    /// <summary>
    /// The first entry whose running weight passes the draw. A draw equal to the total passes none, and gets the last
    /// entry that could have been chosen.
    /// </summary>
    public static int IndexAt<T>(IReadOnlyList<T> entries, Func<T, float> weightOf, float draw)
    {
        var running = 0f;
        var lastPossible = -1;
        for (var i = 0; i < entries.Count; i++)
        {
            var weight = weightOf(entries[i]);
            running += weight;
            if (weight <= 0)
                continue;
            if (running > draw)
                return i;
            lastPossible = i;
        }
        return lastPossible;
    }

    /// <summary>A value from 0 to the total, from the given stream or else from the shared numbers.</summary>
    public static float Draw(float total, SeededRandom? randomizer) => randomizer.Range(0f, total);
}
