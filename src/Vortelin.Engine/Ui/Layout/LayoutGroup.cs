namespace Vortelin.Engine;

/// <summary>Sizes and places its node's children. Those that are switched off or ignore layout are skipped.</summary>
public abstract class LayoutGroup : UiComponent
{
    private readonly List<UiRect> items = [];
    private bool isForcing;

    public Edges Padding
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    /// <summary>Where the children go when there is room to spare: an <see cref="Anchor"/>.</summary>
    public Vector2 Alignment
    {
        get;
        set => SetLayoutValue(ref field, value);
    } = Anchor.Center;

    /// <summary>The children to lay out, in order.</summary>
    protected IReadOnlyList<UiRect> Items => items;

    internal float MeasureWidth()
    {
        CollectItems();
        return MeasureInnerWidth() + Padding.Horizontal;
    }

    internal float MeasureHeight(float width)
    {
        CollectItems();
        return MeasureInnerHeight(width - Padding.Horizontal) + Padding.Vertical;
    }

    internal void Arrange(bool force)
    {
        var room = Padding.Shrink(Rect.Area).Size;
        CollectItems();
        isForcing = force;
        ArrangeItems(room);
    }

    protected abstract float MeasureInnerWidth();

    protected abstract float MeasureInnerHeight(float innerWidth);

    /// <summary>Calls <see cref="Place"/> for every item, given the room inside the padding.</summary>
    protected abstract void ArrangeItems(Vector2 room);

    /// <summary>The corner counts from the top left inside the padding, with y down.</summary>
    protected void Place(UiRect item, Vector2 corner, Vector2 size) =>
        item.PlaceAt(new Rect(Padding.Left + corner.X, Padding.Top + corner.Y, size.X, size.Y), isForcing);

    /// <summary>The corner at which <see cref="Alignment"/> puts something of a size.</summary>
    protected Vector2 Align(Vector2 size, Vector2 room) => (room - size) * new Vector2(Alignment.X, 1 - Alignment.Y);

    protected override void OnEnable() => InvalidateLayout();

    protected override void OnDisable() => InvalidateLayout();

    private void CollectItems()
    {
        items.Clear();
        for (var i = 0; i < Node.ChildCount; i++)
        {
            if (Rect.LaidOutChild(i) is { } child)
                items.Add(child);
        }
    }
}
