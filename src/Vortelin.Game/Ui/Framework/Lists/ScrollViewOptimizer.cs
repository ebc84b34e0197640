namespace Vortelin.Game;

/// <summary>
/// Gives an upright list only the rows that fit on the screen, and has its owner refill them as it scrolls. With an
/// indicator, pulling the list down asks the owner to reload it.
/// </summary>
public sealed class ScrollViewOptimizer : Component
{
    /// <summary>The pull at which the indicator begins to grow.</summary>
    private const float IdlePull = 20;

    public required ScrollView scrollRect;
    public required ITemplate prefabItem;
    public DragToRefreshIndicatorController? dragToRefreshIndicator;
    public bool isDragToRefreshEnable;

    /// <summary>The list stays pulled open from this call until <see cref="FinishRefresh"/>.</summary>
    public Action? onRefreshTriggered;

    private readonly List<Node> rows = [];
    private ListWindow? window;
    private int firstIndex;

    /// <summary>Asks the owner to fill a row with the item of an index.</summary>
    public event Action<Node, int>? onChange;

    public int listSize { get; private set; }

    public IReadOnlyList<Node> listItem => rows;

    public bool isRefreshing { get; private set; }

    private ListWindow Window => window ??= new ListWindow(scrollRect, prefabItem);

    private DragToRefreshIndicatorController? Indicator => isDragToRefreshEnable ? dragToRefreshIndicator : null;

    private float Pull => -scrollRect.Offset.Y;

    /// <summary>Gives the list a length, 0 to empty it, and fills its rows.</summary>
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

    /// <summary>The same for a routine to wait on, until the rows are laid out.</summary>
    public IEnumerator BeginUpdateRoutine(int listSize)
    {
        BeginUpdate(listSize);
        yield return Wait.EndOfFrame;
    }

    public void FinishRefresh()
    {
        if (isRefreshing)
            Indicator?.SetIndicatorValue(0);
        isRefreshing = false;
    }

    protected override void OnCreate()
    {
        scrollRect.Scrolled += OnScroll;
        scrollRect.DragEnded += OnEndDrag;
    }

    private void OnScroll(Vector2 position)
    {
        if (Indicator is { preferedHeight: var height } indicator)
        {
            if (isRefreshing && Pull < height)
                scrollRect.Offset = scrollRect.Offset.WithY(-height);
            indicator.SetIndicatorValue(Math.Max(0, Pull - IdlePull) / (height - IdlePull));
        }

        if (rows.Count > 0 && Window.FirstIndex(listSize, rows.Count) != firstIndex)
            Refresh();
    }

    private void OnEndDrag()
    {
        if (isRefreshing || Indicator == null || Pull <= Indicator.preferedHeight)
            return;

        isRefreshing = true;
        onRefreshTriggered?.Invoke();
    }

    private void Refresh()
    {
        firstIndex = Window.FirstIndex(listSize, rows.Count);
        Window.Arrange(rows, firstIndex, listSize);
        foreach (var (place, row) in rows.Index())
            Log.Guard(() => onChange?.Invoke(row, firstIndex + place));
    }
}
