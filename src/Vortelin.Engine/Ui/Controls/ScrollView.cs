namespace Vortelin.Engine;

/// <summary>
/// Moves its <see cref="Content"/> within that node's parent, by drag and wheel. It glides on after a flick and springs
/// back from beyond the ends, in real time, so also while the game is paused.
/// </summary>
public partial class ScrollView : UiComponent
{
    private Vector2 reportedOffset;
    private Vector2 reportedRange;

    /// <summary>Raised with the <see cref="NormalizedPosition"/> late in a frame in which the content moved or was resized.</summary>
    public event Action<Vector2>? Scrolled;

    public required UiRect Content { get; init; }

    /// <summary>The window on the content: its parent, which normally has a <see cref="Mask"/>.</summary>
    public UiRect Viewport => Content.Node.Parent?.Rect ?? Rect;

    /// <summary>Whether the player can scroll sideways. Code always can.</summary>
    public bool Horizontal { get; set; }

    /// <summary>Whether the player can scroll up and down. Code always can.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>From (0, 0) at the bottom left to (1, 1) at the top right; beyond that while pulled past an end.</summary>
    public Vector2 NormalizedPosition
    {
        get => Normalize(Offset);
        set => JumpTo(new Vector2(value.X, 1 - value.Y) * Range);
    }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition
    {
        get => NormalizedPosition.Y;
        set => JumpTo(Offset.SetY((1 - value) * Range.Y));
    }

    /// <summary>How far the view has travelled from the left and from the top, in canvas units.</summary>
    public Vector2 Offset
    {
        get
        {
            var (view, content) = (Viewport.Area, ContentArea);
            return new Vector2(view.Left - content.Left, content.Top - view.Top);
        }
        set
        {
            var move = value - Offset;
            Content.AnchoredPosition += new Vector2(-move.X, move.Y);
        }
    }

    /// <summary>The greatest <see cref="Offset"/> at rest.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.AreaIn(Viewport).Size - Viewport.Size);

    /// <summary>Content smaller than the view counts as filling it, and rests where its pivot says.</summary>
    private Rect ContentArea
    {
        get
        {
            var area = Content.AreaIn(Viewport);
            var lack = Vector2.Max(Vector2.Zero, Viewport.Size - area.Size);
            var corner = area.Min - lack * Content.Pivot;
            return new Rect(corner.X, corner.Y, area.Width + lack.X, area.Height + lack.Y);
        }
    }

    /// <summary>The normalized position that brings something in the content as near to the middle as it can come.</summary>
    public Vector2 PositionOf(Node item) => Normalize(OffsetOf(item));

    /// <summary>Brings something in the content as near to the middle as it can come.</summary>
    public void ScrollTo(Node item, bool animated = false)
    {
        if (animated)
            GlideTo(OffsetOf(item));
        else
            JumpTo(OffsetOf(item));
    }

    public void ClearListeners() => Scrolled = null;

    protected override void OnLateUpdate()
    {
        Advance(Time.RealDelta);

        var (offset, range) = (Offset, Range);
        if (Vector2.Distance(offset, reportedOffset) < RestDistance && range == reportedRange)
            return;
        (reportedOffset, reportedRange) = (offset, range);
        Scrolled?.Invoke(NormalizedPosition);
        // A listener that holds the content against the spring must hear of its every pull.
        reportedOffset = Offset;
    }

    private Vector2 Normalize(Vector2 offset)
    {
        var range = Range;
        return new Vector2(range.X > 0 ? offset.X / range.X : 0, range.Y > 0 ? 1 - offset.Y / range.Y : 1);
    }

    private Vector2 OffsetOf(Node item)
    {
        var away = item.Rect.AreaIn(Viewport).Center - Viewport.Area.Center;
        return Clamped(Offset + new Vector2(away.X, -away.Y));
    }

    private Vector2 Clamped(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Range);

    private void JumpTo(Vector2 offset)
    {
        StopMovement();
        Offset = offset;
    }
}
