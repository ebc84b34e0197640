namespace Vortelin.Game;

/// <summary>Keeps a list as tall as its content up to a limit, and lets it scroll only beyond that.</summary>
public sealed class ScrollViewSizeController : Component
{
    public required ScrollView scrollView;
    public required float maxContentSizeHeight;

    private float oldContentHeight = -1;

    protected override void OnUpdate()
    {
        var height = scrollView.Content.Height;
        if (height == oldContentHeight)
            return;

        oldContentHeight = height;
        scrollView.Rect.Height = Math.Min(height, maxContentSizeHeight);
        scrollView.Vertical = height >= maxContentSizeHeight;
        scrollView.VerticalPosition = 1;
    }
}
