namespace Vortelin.Game;

/// <summary>Base of the records that take part in a weighted random choice.</summary>
public class Weightable
{
    public float weight;

    /// <summary>One entry, with a chance in proportion to its weight; null for an empty list.</summary>
    public static T? Randomize<T>(IReadOnlyList<T> entries, SeededRandom? randomizer = null)
        where T : Weightable
    {
        var left = WeightedPick.Draw(entries.Sum(entry => entry.weight), randomizer);
        foreach (var entry in entries)
        {
            left -= entry.weight;
            if (left <= 0)
                return entry;
        }

        // Rounding can leave a sliver of the draw over.
        return entries.LastOrDefault(entry => entry.weight > 0);
    }

    public override string ToString() => $"Weight: {weight}";
}
