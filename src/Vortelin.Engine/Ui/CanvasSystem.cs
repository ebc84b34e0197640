namespace Vortelin.Engine;

/// <summary>Knows the enabled canvases: keeps them over the camera's view and finds what lies under a point.</summary>
internal sealed class CanvasSystem : LoopSystem
{
    private readonly List<Canvas> canvases = [];

    /// <summary>The view that the canvases cover, which lags behind a camera that has moved in this frame.</summary>
    private Rect view = Camera.Main.View;

    public Matrix3x2 ScreenToWorld =>
        Matrix3x2.CreateScale(view.Width / Screen.Width) * Matrix3x2.CreateTranslation(view.Min);

    protected internal override SystemOrder Order => SystemOrder.Layout;

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        CoverAll(Camera.Main.View);
    }

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>
    /// What lies under a point. In a wide window that can be beside the screen, where only what covers all of the screen goes
    /// on; what has slid out there is not seen.
    /// </summary>
    public Node? HitTest(Vector2 screenPoint)
    {
        LayoutQueue.Settle();
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        var touched = screen.Contains(screenPoint) ? new Rect(screenPoint.X, screenPoint.Y, 0, 0) : screen.Expanded(-1);
        var area = touched.Transformed(ScreenToWorld);
        Node? topmost = null;
        SortKey topmostPlace = default;
        foreach (var canvas in canvases)
        {
            var isHigher = topmost is null || canvas.PlaceInOrder.CompareTo(topmostPlace) > 0;
            if (isHigher && canvas.SortsItself && canvas.HitTest(area) is { } hit)
                (topmost, topmostPlace) = (hit, canvas.PlaceInOrder);
        }
        return topmost;
    }

    protected internal override void OnFrameEnd() => CoverAll(Camera.Main.DrawnView);

    private void CoverAll(Rect newView)
    {
        view = newView;
        foreach (var canvas in canvases)
            canvas.Cover(view);
    }
}
