namespace Vortelin.Engine;

/// <summary>The game's shared random numbers, seeded by the host.</summary>
public static class Rng
{
    public static RandomSource Shared { get; private set; } = new(0);

    /// <summary>For sparks, blinks and pitches, so that changing how things look never changes what happens.</summary>
    public static RandomSource Cosmetic { get; private set; } = new(1);

    /// <inheritdoc cref="RandomSource.Value"/>
    public static float Value => Shared.Value;

    /// <summary>One or minus one, evenly.</summary>
    public static int Sign => Value > 0.5f ? 1 : -1;

    public static Vector2 InsideUnitCircle => Shared.InsideUnitCircle;

    public static void Seed(int seed) => (Shared, Cosmetic) = (new(seed), new(~seed));

    /// <inheritdoc cref="RandomSource.Range(float, float)"/>
    public static float Range(float min, float max) => Shared.Range(min, max);

    /// <inheritdoc cref="RandomSource.Range(int, int)"/>
    public static int Range(int min, int maxExclusive) => Shared.Range(min, maxExclusive);

    public static T Pick<T>(IReadOnlyList<T> items) => Shared.Pick(items);

    /// <summary>One of some choices, by its number, but not the last one again.</summary>
    public static int OtherThan(int last, int choices)
    {
        int next;
        do next = Range(0, choices);
        while (next == last);
        return next;
    }

    /// <summary>Puts a list into a random order.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var picked = Range(0, last + 1);
            (list[picked], list[last]) = (list[last], list[picked]);
        }
    }
}
