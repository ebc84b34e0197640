namespace Vortelin.Game;

/// <summary>
/// A list of any length with only a screenful of cells, all of one size. The screen's callback is handed a cell and an
/// index: below the item count it fills the cell and switches it on, otherwise it switches it off.
/// </summary>
public sealed class OptimizedScrollRect : ScrollView
{
    public required ITemplate prefabItem;

    private readonly List<Node> cells = [];
    private readonly Behavior behaviorShow = new();
    private Action<Node, int>? callbackOnShowItem;
    private ListWindow? window;
    private int firstIndex;
    private bool isAutoUpdate;

    /// <summary>The cells, in their order on the screen.</summary>
    public IReadOnlyList<Node> listItem => cells;

    public int itemAmount { get; private set; }

    public bool enableScrolling
    {
        get => Horizontal || Vertical;
        set => (Horizontal, Vertical) = (value && !Window.IsVertical, value && Window.IsVertical);
    }

    private ListWindow Window => window ??= new ListWindow(this, prefabItem);

    /// <summary>Shows a list from its top. The result can be waited on.</summary>
    /// <param name="delay">The seconds between one cell's first filling and the next's.</param>
    public Behavior StartShow(int newItemAmount, Action<Node, int>? newCallbackOnShowItem, float delay = 0)
    {
        behaviorShow.Stop();
        return behaviorShow.Run(this, Show(newItemAmount, newCallbackOnShowItem, delay));
    }

    /// <summary>Refills the cells where the list stands. Scrolling goes on using the callback of the last show.</summary>
    public void StartChange(int newIteamAmount, Action<Node, int>? newCallbackOnChangeItem)
    {
        Node.SetActive(true);
        if (!HasLine())
            return;
        itemAmount = newIteamAmount;
        firstIndex = Window.FirstIndex(itemAmount, cells.Count);
        Window.Arrange(cells, firstIndex, itemAmount);
        for (var i = 0; i < cells.Count; i++)
            newCallbackOnChangeItem?.Invoke(cells[i], firstIndex + i);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (isAutoUpdate)
            Recycle();
    }

    private bool HasLine()
    {
        if (Content.Node.Get<LineLayout>() != null)
            return true;
        // The content must have a vertical or a horizontal layout.
        Log.Error("Error: Content phải có Verticle Layout Group hoặc Horizontal Layout Group!");
        return false;
    }

    private IEnumerator Show(int amount, Action<Node, int>? fill, float delay)
    {
        if (!HasLine())
            yield break;
        enableScrolling = isAutoUpdate = false;
        (itemAmount, callbackOnShowItem, firstIndex) = (amount, fill, 0);
        while (cells.Count < Window.CellsNeeded)
            cells.Add(prefabItem.CreateNode(Content));
        cells.ForEach(cell => cell.SetActive(false));
        Window.Arrange(cells, firstIndex, amount);
        StopMovement();
        Offset = Vector2.Zero;

        for (var i = 0; fill != null && i < cells.Count; i++)
        {
            fill(cells[i], i);
            if (delay > 0)
                yield return Wait.Seconds(delay);
        }

        enableScrolling = isAutoUpdate = true;
    }

    /// <summary>Moves the cells that have left the view to its other end, and has only those refilled.</summary>
    private void Recycle()
    {
        var shift = Window.FirstIndex(itemAmount, cells.Count) - firstIndex;
        if (shift == 0)
            return;

        firstIndex += shift;
        var moved = Math.Min(Math.Abs(shift), cells.Count);
        var cut = shift > 0 ? moved : cells.Count - moved;
        cells.AddRange(cells[..cut]);
        cells.RemoveRange(0, cut);
        Window.Arrange(cells, firstIndex, itemAmount);

        var firstMoved = shift > 0 ? cells.Count - moved : 0;
        for (var i = firstMoved; i < firstMoved + moved; i++)
            callbackOnShowItem?.Invoke(cells[i], firstIndex + i);
    }
}
