namespace Vortelin.Game;

/// <summary>Base of the records that take part in a weighted random choice.</summary>
public class Weightable
{
    public float weight;

    /// <summary>One entry, with a chance in proportion to its weight; null when none has any.</summary>
    public static T? Randomize<T>(IReadOnlyList<T> entries, SeededRandom? randomizer = null)
        where T : Weightable => WeightedPick.From(entries, entry => entry.weight, randomizer);

    public override string ToString() => $"Weight: {weight}";
}
