namespace Vortelin.Game;

/// <summary>
/// The stretch of a long list that has cells. Two spacers stand for the items before and after it, so the content is
/// as long as if every item were there.
/// </summary>
internal sealed class ListWindow
{
    /// <summary>An item at either end of the view may be partly in sight.</summary>
    private const int SpareCells = 2;

    private readonly ScrollView view;
    private readonly LineLayout line;
    private readonly Node before;
    private readonly Node after;

    /// <summary>An item's length and the gap after it.</summary>
    private readonly float stride;

    public ListWindow(ScrollView view, ITemplate prefabItem)
    {
        this.view = view;
        line = view.Content.Node.Require<LineLayout>();
        (before, after) = (AddSpacer("Panel_HiddenItemsA"), AddSpacer("Panel_HiddenItemsB"));

        var sample = prefabItem.CreateNode(view.Content);
        stride = line.Spacing + (IsVertical ? sample.Rect.Height : sample.Rect.Width);
        sample.Destroy();
    }

    public bool IsVertical => line.Axis == Axis.Vertical;

    /// <summary>The items that fit wholly into the view.</summary>
    public int PerPage => (int)((view.Viewport.Size[(int)line.Axis] + line.Spacing) / stride);

    /// <summary>The cells that it takes to cover the view wherever it stands; an even number.</summary>
    public int CellsNeeded => PerPage + SpareCells + PerPage % 2;

    /// <summary>The index for the first cell at the view's present position.</summary>
    public int FirstIndex(int itemCount, int cellCount)
    {
        var travelled = IsVertical ? view.Offset.Y - line.Padding.Top : view.Offset.X - line.Padding.Left;
        return Math.Clamp((int)(travelled / stride), 0, Math.Max(0, itemCount - cellCount));
    }

    /// <summary>Puts the cells in order between spacers of the right lengths.</summary>
    public void Arrange(List<Node> cells, int firstIndex, int itemCount)
    {
        foreach (var cell in cells)
            cell.MoveToLast();
        after.MoveToLast();
        StandFor(before, firstIndex);
        StandFor(after, itemCount - firstIndex - cells.Count);
    }

    private Node AddSpacer(string name)
    {
        var spacer = view.Content.Node.AddChild(name);
        spacer.SetActive(false);
        return spacer;
    }

    private void StandFor(Node spacer, int items)
    {
        var length = Math.Max(0, items * stride - line.Spacing);
        spacer.Rect.Size = IsVertical ? new Vector2(0, length) : new Vector2(length, 0);
        spacer.SetActive(items > 0);
    }
}
