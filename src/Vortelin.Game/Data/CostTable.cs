namespace Vortelin.Game;

/// <summary>Lookups in the fixed cost tables of mounts, pets and equipment.</summary>
internal static class CostTable
{
    /// <summary>The answer for an index outside a table: there is no such step.</summary>
    public const int None = -1;

    public static int At(this int[] table, int index) => index >= 0 && index < table.Length ? table[index] : None;
}
