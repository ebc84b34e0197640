namespace Vortelin.Engine;

/// <summary>
/// Makes the sideways <see cref="ScrollView"/> on its node rest on whole pages. The pages are the active children of
/// the view's content, which is a row; each is given the view's width.
/// </summary>
public sealed class PagedView : UiComponent, IDragTarget
{
    /// <summary>The share of a page that a slow drag must cover to turn it.</summary>
    private const float TurningShare = 0.25f;
    private const float FlickSpeed = 500;
    private const float ArrivalDistance = 0.5f;

    /// <summary>Raised when another page is chosen, by the player or by code, as the move to it starts.</summary>
    public event Action<int>? PageChanged;

    /// <summary>Raised after <see cref="PageChanged"/> when it was a drag that turned the page.</summary>
    public event Action<int>? DraggedToPage;

    public required ScrollView View { get; init; }

    /// <summary>Asked before a drag, <see cref="Next"/> or <see cref="Previous"/> turns to a page.</summary>
    public Func<int, bool>? CanMoveTo { get; set; }

    /// <summary>How briskly it settles; the rest of the way shrinks at this rate.</summary>
    public float Speed { get; set; } = 12;

    public int Page { get; private set; }

    public bool IsMoving { get; private set; }

    public int PageCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < View.Content.Node.ChildCount; i++)
                count += View.Content.LaidOutChild(i) is null ? 0 : 1;
            return count;
        }
    }

    private float RestingOffset => Math.Min(Page * View.Viewport.Width, View.Range.X);

    public void GoTo(int page, bool animated = true)
    {
        var before = Page;
        Page = Maths.Clamp(page, 0, Math.Max(0, PageCount - 1));
        IsMoving = animated;
        if (!animated)
            SnapToPage();
        if (Page != before)
            PageChanged?.Invoke(Page);
    }

    public void Next() => TryTurnTo(Page + 1);

    public void Previous() => TryTurnTo(Page - 1);

    public bool WantsDrag(PointerEvent pointer) => false;

    public void OnEndDrag(PointerEvent pointer)
    {
        var pulled = (View.Offset.X - RestingOffset) / Math.Max(1, View.Viewport.Width);
        var isFlick = Math.Abs(View.Velocity.X) > FlickSpeed && View.Velocity.X * pulled > 0;
        View.StopMovement();
        IsMoving = true;
        if ((isFlick || Math.Abs(pulled) > TurningShare) && TryTurnTo(Page + Math.Sign(pulled)))
            DraggedToPage?.Invoke(Page);
    }

    protected override void OnCreate() => View.Inertia = false;

    protected override void OnUpdate()
    {
        if (View.IsDragging)
            return;
        if (!IsMoving)
        {
            SnapToPage();
            return;
        }

        FitPages();
        var offset = Maths.Lerp(RestingOffset, View.Offset.X, MathF.Exp(-Speed * Time.RealDelta));
        View.Offset = View.Offset.SetX(offset);
        if (Math.Abs(offset - RestingOffset) > ArrivalDistance)
            return;
        IsMoving = false;
        SnapToPage();
    }

    private bool TryTurnTo(int page)
    {
        if (page < 0 || page >= PageCount || CanMoveTo?.Invoke(page) == false)
            return false;
        GoTo(page);
        return true;
    }

    private void SnapToPage()
    {
        FitPages();
        View.Offset = View.Offset.SetX(RestingOffset);
    }

    private void FitPages()
    {
        for (var i = 0; i < View.Content.Node.ChildCount; i++)
            View.Content.LaidOutChild(i)?.Width = View.Viewport.Width;
    }
}
