namespace Vortelin.Game;

/// <summary>Random picks from lists.</summary>
public static class List_Extension
{
    /// <summary>Any element of a list that is not empty.</summary>
    public static T GetRandom<T>(this IReadOnlyList<T> list) => Rng.Pick(list);
}
