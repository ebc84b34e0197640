namespace Vortelin.Game;

/// <summary>A list of any length that recycles its few rows, and can be pulled down to reload.</summary>
public sealed class ScrollViewOptimizer : ScrollRectDragToRefreshController
{
    public required ITemplate prefabItem;

    private readonly List<Node> rows = [];
    private ListWindow? window;
    private int firstIndex;

    /// <summary>Asks for a row to be filled with the entry of an index.</summary>
    public event Action<Node, int>? onChange;

    public int listSize { get; private set; }

    public IReadOnlyList<Node> listItem => rows;

    private ListWindow Window => window ??= new ListWindow(scrollRect, prefabItem);

    /// <summary>Gives the list a new length and fills the rows that show.</summary>
    public void BeginUpdate(int listSize)
    {
        this.listSize = listSize;
        var rowCount = Math.Min(listSize, Window.CellsNeeded);
        while (rows.Count < rowCount)
            rows.Add(prefabItem.CreateNode(scrollRect.Content));
        rows[rowCount..].ForEach(row => row.Destroy());
        rows.RemoveRange(rowCount, rows.Count - rowCount);
        Refresh();
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public IEnumerator BeginUpdateRoutine(int listSize)
    {
        BeginUpdate(listSize);
        yield return Wait.EndOfFrame;
    }

    /// <summary>Brings an entry to the middle of the view; -1 goes to the top.</summary>
    public void ScrollTo(int index)
    {
        scrollRect.VerticalPosition = scrollRect.PositionOfRow(index, listSize);
        SLog.Log($"Position: {scrollRect.VerticalPosition}");
        SLog.Log($"Height: {scrollRect.Content.Height}");
    }

    protected override void OnScroll(Vector2 position)
    {
        base.OnScroll(position);
        if (rows.Count > 0 && Window.FirstIndex(listSize, rows.Count) != firstIndex)
            Refresh();
    }

    private void Refresh()
    {
        firstIndex = Window.FirstIndex(listSize, rows.Count);
        Window.Arrange(rows, firstIndex, listSize);
        foreach (var (place, row) in rows.Index())
            Log.Guard(() => onChange?.Invoke(row, firstIndex + place));
    }
}

public static class EvenRowsExtensions
{
    /// <summary>The vertical position (1 is the top) that puts one of so many equally tall rows in the middle.</summary>
    public static float PositionOfRow(this ScrollView list, int index, int rowCount)
    {
        var rowsInView = list.Viewport.Height / list.Content.Height * rowCount;
        return rowCount > rowsInView ? 1 - Maths.Clamp01((index + 0.5f - rowsInView / 2) / (rowCount - rowsInView)) : 1;
    }
}
