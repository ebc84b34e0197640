namespace Vortelin.Game;

/// <summary>Tests on whole numbers.</summary>
public static class Number_Extension
{
    /// <summary>Whether it lies between two bounds, in either order, or on one of them.</summary>
    public static bool IsBetween(this int thisValue, int valueA, int valueB) =>
        thisValue >= Math.Min(valueA, valueB) && thisValue <= Math.Max(valueA, valueB);
}
