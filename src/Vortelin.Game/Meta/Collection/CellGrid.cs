namespace Vortelin.Game;

/// <summary>The measures and the entrance that the grids of pets, shards and equipment share.</summary>
public static class CellGrid
{
    public const int CellsPerRow = 5;

    /// <summary>The seconds from one row's appearing to the next's.</summary>
    public const float RowDelay = 0.2f;

    private const float CellDelay = 0.02f;
    private const float FadeSeconds = 0.2f;

    public static int RowsFor(int cells) => (cells + CellsPerRow - 1) / CellsPerRow;

    /// <summary>What the cells of a row hold. A counter in the grid's first cell moves every entry on by one.</summary>
    public static T?[] RowOf<T>(IReadOnlyList<T> entries, int rowIndex, bool hasCounter = false)
        where T : class =>
        [
            .. Enumerable
                .Range(rowIndex * CellsPerRow - (hasCounter ? 1 : 0), CellsPerRow)
                .Select(entries.ElementAtOrDefault),
        ];

    /// <summary>Fades a cell in, a moment after its left neighbour.</summary>
    public static void FadeIn(CanvasGroup cell, int column)
    {
        Tween.KillAll(cell);
        cell.Alpha = 0;
        cell.TweenAlpha(1, FadeSeconds).Delayed(column * CellDelay);
    }

    /// <summary>Fades a grid out, has it filled anew, and fades it in again.</summary>
    public static IEnumerator Blink(CanvasGroup grid, Action refill)
    {
        const float seconds = 0.1f;
        Tween.KillAll(grid);
        yield return grid.TweenAlpha(0, seconds).WaitForEnd();
        refill();
        yield return grid.TweenAlpha(1, seconds).WaitForEnd();
    }
}
