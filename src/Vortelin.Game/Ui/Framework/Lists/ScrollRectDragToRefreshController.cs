/*
 * Turns a pull past the top of a list into a reload request. Scrolling feeds the indicator, and
 * ending a drag beyond its preferred height sets isRefreshing and invokes onRefreshTriggered.
 * Scrolling back is then held at that height, and further drags trigger nothing, until
 * FinishRefresh is called.
 */
namespace Vortelin.Game;

/// <summary>Lets the player pull a list down to reload it, and holds it down until the reload has finished.</summary>
public class ScrollRectDragToRefreshController : Component
{
    /// <summary>A pull no longer than this shows nothing yet.</summary>
    private const float IdlePull = 20;

    public required ScrollView scrollRect;
    public DragToRefreshIndicatorController? dragToRefreshIndicator;
    public bool isDragToRefreshEnable;
    public Action? onRefreshTriggered;

    public bool isRefreshing { get; private set; }

    private DragToRefreshIndicatorController? Indicator => isDragToRefreshEnable ? dragToRefreshIndicator : null;

    private float Pull => -scrollRect.Offset.Y;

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

    protected virtual void OnScroll(Vector2 position)
    {
        if (Indicator is not { preferedHeight: var height } indicator)
            return;
        if (isRefreshing && Pull < height)
            scrollRect.Offset = scrollRect.Offset.SetY(-height);
        // With a height of 120, a pull of 70 gives (70 - 20) / (120 - 20) = 0.5, and a pull of 120
        // gives 1.
        indicator.SetIndicatorValue(Math.Max(0, Pull - IdlePull) / (height - IdlePull));
    }

    private void OnEndDrag()
    {
        if (isRefreshing || Indicator == null || Pull <= Indicator.preferedHeight)
            return;
        // Set before the callback, so that one calling FinishRefresh at once still leaves the flag
        // cleared.
        isRefreshing = true;
        onRefreshTriggered?.Invoke();
    }
}
