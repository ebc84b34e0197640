namespace Vortelin.Engine;

/// <summary>
/// The rectangle of an interface node. Its pivot is the node's position, and it hangs from anchors in its parent's
/// rectangle. Along each axis its size is the first of these that applies:
/// <list type="number">
/// <item>the distance between the anchors plus <see cref="SizeDelta"/>, where they are apart;</item>
/// <item>what the parent's <see cref="LayoutGroup"/> gives it;</item>
/// <item>the size set by hand;</item>
/// <item>that of its content, if it <see cref="Hugs"/>;</item>
/// <item>that of its parent.</item>
/// </list>
/// Reading a size or a position settles any pending layout first, so it is never stale.
/// </summary>
public sealed partial class UiRect
{
    private const int X = 0;
    private const int Y = 1;
    private const float Tolerance = 0.001f;

    private Vector2 anchorMin = Anchor.Center;
    private Vector2 anchorMax = Anchor.Center;
    private Vector2 pivot = Anchor.Center;
    private Vector2 anchoredPosition;
    private Vector2 handSize = Vector2.Zero;
    private Vector2 size;
    private bool hasHandWidth;
    private bool hasHandHeight;

    /// <summary>Where an anchored position of zero lies in the parent's space.</summary>
    private Vector2 anchorPoint;

    /// <summary>Where this last put the node. If the node is elsewhere, it was moved directly.</summary>
    private Vector2 placedAt;

    internal UiRect(Node node)
    {
        Node = node;
        anchoredPosition = placedAt = node.LocalPosition;
    }

    public Node Node { get; }

    /// <summary>The lower left anchor, in fractions of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetAnchors(value, anchorMax);
    }

    /// <summary>The upper right anchor, in fractions of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetAnchors(anchorMin, value);
    }

    /// <summary>The point that the node is placed, scaled and turned by, in fractions of this rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            pivot = value;
            Reshape(pivotMoved: true);
            if (isPlacedByGroup)
                Parent?.OnChildrenChanged();
        }
    }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            LayoutQueue.Settle();
            return CurrentAnchoredPosition;
        }
        set
        {
            anchoredPosition = value;
            Node.LocalPosition = placedAt = anchorPoint + value;
        }
    }

    public Vector2 Size
    {
        get
        {
            LayoutQueue.Settle();
            return size;
        }
        set => SizeDelta = value - AnchorSpan;
    }

    public float Width
    {
        get => Size.X;
        set => SetSizeDelta(X, value - AnchorSpan.X);
    }

    public float Height
    {
        get => Size.Y;
        set => SetSizeDelta(Y, value - AnchorSpan.Y);
    }

    /// <summary>How much larger this is than the area between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => Size - AnchorSpan;
        set
        {
            SetSizeDelta(X, value.X);
            SetSizeDelta(Y, value.Y);
        }
    }

    /// <summary>The lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>This rectangle in its node's own space.</summary>
    public Rect Area
    {
        get
        {
            LayoutQueue.Settle();
            return CurrentArea;
        }
    }

    /// <summary>The upright rectangle around this one in the world.</summary>
    public Rect WorldArea => Area.Transformed(Node.WorldMatrix);

    /// <summary>The upright rectangle around this one on the <see cref="Screen"/>.</summary>
    public Rect ScreenArea => Area.Transformed(Node.WorldMatrix * Canvas.WorldToScreen);

    private Rect CurrentArea => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    private Vector2 CurrentAnchoredPosition =>
        Node.LocalPosition == placedAt ? anchoredPosition : Node.LocalPosition - anchorPoint;

    private UiRect? Parent => Node.Parent?.ExistingRect;

    private Rect ParentArea => Parent?.CurrentArea ?? default;

    private Vector2 AnchorSpan => ParentArea.Size * (anchorMax - anchorMin);

    public static implicit operator Node(UiRect rect) => rect.Node;

    /// <summary>This rectangle in the space of a node above it; right even while that is scaled to nothing.</summary>
    public Rect AreaIn(Node ancestor)
    {
        var area = Area;
        for (var node = Node; node is not null && !ReferenceEquals(node, ancestor); node = node.Parent)
        {
            var turn = Matrix3x2.CreateRotation(node.LocalRotation * Maths.DegreesToRadians);
            area = area.Transformed(Matrix3x2.CreateScale(node.Scale) * turn).Moved(node.LocalPosition);
        }
        return area;
    }

    /// <summary>Takes a point from the <see cref="Screen"/> to the node's own space.</summary>
    public Vector2 FromScreen(Vector2 screenPoint) =>
        Node.ToLocal(Vector2.Transform(screenPoint, Canvas.ScreenToWorld));

    public bool ContainsWorldPoint(Vector2 point)
    {
        var area = Area;
        return Matrix3x2.Invert(Node.WorldMatrix, out var toLocal) && area.Contains(Vector2.Transform(point, toLocal));
    }

    public void SetAnchors(Vector2 min, Vector2 max)
    {
        (anchorMin, anchorMax) = (min, max);
        Reshape();
        Enqueue();
    }

    /// <summary>Covers the parent, less a margin, whatever size that takes.</summary>
    public void Stretch(Edges margin = default)
    {
        IgnoresLayout = true;
        SetAnchors(Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(margin.Left, margin.Bottom), -new Vector2(margin.Right, margin.Top));
    }

    internal void JoinParent(bool keptWorldPlacement)
    {
        // A plain node that holds interface nodes passes its own parent's rectangle on to them.
        if (Node.Parent is { } holder && !Node.IsTopLevel)
            holder.Rect.OnChildrenChanged();

        if (!keptWorldPlacement)
            LeaveGroup();
        if (keptWorldPlacement || Node.LocalPosition != placedAt)
        {
            anchorPoint = FindAnchorPoint();
            AnchoredPosition = Node.LocalPosition - anchorPoint;
        }
        Reshape();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        var delta = max - min;
        for (var axis = X; axis <= Y; axis++)
        {
            // Moving one edge must not pin the size of the other axis.
            if (IsStretched(axis) || Math.Abs(delta[axis] - size[axis]) > Tolerance)
                SetSizeDelta(axis, delta[axis]);
        }
        AnchoredPosition = min + delta * pivot;
    }

    private void SetSizeDelta(int axis, float value)
    {
        if (HasHandSize(axis) && handSize[axis] == value)
            return;
        handSize[axis] = value;
        (axis == X ? ref hasHandWidth : ref hasHandHeight) = true;
        Reshape();
        InvalidateOwnSize();
    }

    private bool HasHandSize(int axis) => axis == X ? hasHandWidth : hasHandHeight;

    private bool IsStretched(int axis) => anchorMin[axis] != anchorMax[axis];

    private Vector2 FindAnchorPoint() => ParentArea.PointAt(anchorMin + (anchorMax - anchorMin) * pivot);

    private float FindSize(int axis)
    {
        if (IsStretched(axis))
            return AnchorSpan[axis] + handSize[axis];
        if (isPlacedByGroup)
            return slot.Size[axis];
        if (HasHandSize(axis))
            return handSize[axis];
        return Hugs ? huggedSize[axis] : ParentArea.Size[axis];
    }

    /// <summary>Works out the position and size afresh, and passes a change on to the children.</summary>
    private void Reshape(bool pivotMoved = false)
    {
        var position = CurrentAnchoredPosition;
        anchorPoint = FindAnchorPoint();
        AnchoredPosition = position;

        var newSize = new Vector2(FindSize(X), FindSize(Y));
        if (newSize == size && !pivotMoved)
            return;
        size = newSize;
        Enqueue();
        for (var i = 0; i < Node.ChildCount; i++)
            Node.Children[i].ExistingRect?.Reshape();
    }
}
