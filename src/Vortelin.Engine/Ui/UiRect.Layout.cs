namespace Vortelin.Engine;

public sealed partial class UiRect
{
    private const float Unmeasured = -1;

    private Vector2 huggedSize;
    private bool isQueued;
    private float contentWidth = Unmeasured;
    private float contentHeight = Unmeasured;
    private float widthOfContentHeight;

    private bool isPlacedByGroup;

    /// <summary>The place given by the parent's group, from its top left corner with y down.</summary>
    private Rect slot;

    /// <summary>Takes the size of its content, where it would otherwise be stretched to fill its place.</summary>
    public bool Hugs
    {
        get;
        set
        {
            field = value;
            Reshape();
            InvalidateOwnSize();
        }
    }

    /// <summary>Its share of the spare room along a row or column; 0 takes none.</summary>
    public float Grow
    {
        get;
        set
        {
            field = value;
            InvalidateOwnSize();
        }
    }

    /// <summary>The least size that layout gives it.</summary>
    public Vector2 MinSize
    {
        get;
        set
        {
            field = value;
            InvalidateOwnSize();
        }
    }

    /// <summary>Floats over its parent by its anchors, and takes no room in it.</summary>
    public bool IgnoresLayout
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            LeaveGroup();
            Reshape();
            Parent?.OnChildrenChanged();
        }
    }

    /// <summary>The width that it asks of a layout: the one set by hand, or else that of its content.</summary>
    public float PreferredWidth =>
        IsSizedByHand(Axis.Horizontal) ? handSize.X : Math.Max(MinSize.X, MeasureContentWidth());

    /// <summary>The height that it asks of a layout: the one set by hand, or else that of its content.</summary>
    public float PreferredHeight => PreferredHeightAt(Width > 0 ? Width : PreferredWidth);

    private LayoutGroup? Group
    {
        get
        {
            for (var i = 0; i < Node.Components.Count; i++)
            {
                if (Node.Components[i] is LayoutGroup { Enabled: true } group)
                    return group;
            }
            return null;
        }
    }

    public bool IsSizedByHand(Axis axis) => HasHandSize((int)axis) && !IsStretched((int)axis);

    public float PreferredHeightAt(float width) =>
        IsSizedByHand(Axis.Vertical) ? handSize.Y : Math.Max(MinSize.Y, MeasureContentHeight(width));

    /// <summary>Forgets the height that was set by hand.</summary>
    public void ClearHeight()
    {
        (handSize[Y], hasHandHeight) = (0, false);
        Reshape();
        InvalidateOwnSize();
    }

    /// <summary>Says that the content has changed, so that this and what depends on it are laid out again.</summary>
    public void InvalidateLayout()
    {
        contentWidth = contentHeight = Unmeasured;
        if (hasHandWidth && hasHandHeight)
            Enqueue();
        else
            InvalidateOwnSize();
    }

    /// <summary>Lays this out at once, and puts its children back in their places if they were moved.</summary>
    public void RebuildLayout()
    {
        ReclaimChildren();
        LayoutQueue.Settle();
    }

    /// <summary>The width that it takes of the room offered, outside the main axis of a row.</summary>
    internal float WidthWithin(float room)
    {
        if (IsSizedByHand(Axis.Horizontal))
            return handSize.X;
        return Math.Max(MinSize.X, Hugs ? Math.Min(PreferredWidth, room) : room);
    }

    /// <summary>The children that are switched on and take room.</summary>
    internal UiRect? LaidOutChild(int index) =>
        Node.Children[index] is { ActiveSelf: true, ExistingRect: { IgnoresLayout: false } child } ? child : null;

    internal void OnChildrenChanged()
    {
        InvalidateLayout();
        if (Group is not null)
            LayoutQueue.Current.ReclaimAtFrameEnd(this);
    }

    internal void ReclaimChildren()
    {
        Group?.Arrange(force: true);
        Enqueue();
    }

    internal void RunLayout()
    {
        if (Hugs && !isPlacedByGroup)
        {
            huggedSize.X = PreferredWidth;
            huggedSize.Y = PreferredHeightAt(FindSize(X));
            Reshape();
        }
        isQueued = false;
        Group?.Arrange(force: false);
    }

    /// <summary>A child whose slot is unchanged stays where it is, so that its own animation is not disturbed.</summary>
    internal void PlaceAt(Rect newSlot, bool force)
    {
        if (isPlacedByGroup && newSlot == slot && !force)
            return;
        (isPlacedByGroup, slot) = (true, newSlot);
        // A margin to stretched anchors must not live on as a size.
        (hasHandWidth, hasHandHeight) = (IsSizedByHand(Axis.Horizontal), IsSizedByHand(Axis.Vertical));
        anchorMin = anchorMax = Anchor.TopLeft;
        AnchoredPosition = new Vector2(slot.X + slot.Width * pivot.X, -slot.Y - slot.Height * (1 - pivot.Y));
        Reshape();
    }

    private void LeaveGroup()
    {
        if (!isPlacedByGroup)
            return;
        isPlacedByGroup = false;
        anchorMin = anchorMax = Anchor.Center;
        AnchoredPosition = Vector2.Zero;
        Enqueue();
    }

    private void InvalidateOwnSize()
    {
        Enqueue();
        if (!IgnoresLayout && Node.ActiveSelf)
            Parent?.InvalidateLayout();
    }

    private void Enqueue()
    {
        if (isQueued || (!Hugs && Group is null))
            return;
        isQueued = true;
        LayoutQueue.Current.Add(this);
    }

    private float MeasureContentWidth()
    {
        if (contentWidth == Unmeasured)
            contentWidth = Group?.MeasureWidth() ?? MeasureStackWidth();
        return contentWidth;
    }

    private float MeasureContentHeight(float width)
    {
        if (contentHeight == Unmeasured || width != widthOfContentHeight)
            (contentHeight, widthOfContentHeight) = (Group?.MeasureHeight(width) ?? MeasureStackHeight(width), width);
        return contentHeight;
    }

    // Without a group the children lie on top of each other, so the largest decides.
    private float MeasureStackWidth()
    {
        var widest = Node.Get<ILayoutContent>()?.MeasureWidth() ?? 0;
        for (var i = 0; i < Node.ChildCount; i++)
            widest = Math.Max(widest, LaidOutChild(i)?.PreferredWidth ?? 0);
        return widest;
    }

    private float MeasureStackHeight(float width)
    {
        var tallest = Node.Get<ILayoutContent>()?.MeasureHeight(width) ?? 0;
        for (var i = 0; i < Node.ChildCount; i++)
        {
            if (LaidOutChild(i) is { } child)
                tallest = Math.Max(tallest, child.PreferredHeightAt(child.WidthWithin(width)));
        }
        return tallest;
    }
}
