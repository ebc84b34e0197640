namespace Vortelin.Content;

/// <summary>The slim bar at the right of a list that shows how much more there is.</summary>
public sealed class ScrollThumb(ScrollView view, Image thumb) : Component
{
    private const float ShortestShare = 0.1f;
    private const float Opacity = 0.3f;

    protected override void OnLateUpdate()
    {
        var range = view.Range.Y;
        thumb.Alpha = range > 1 ? Opacity : 0;
        if (range <= 1)
            return;

        var share = Math.Max(ShortestShare, view.Viewport.Height / (view.Viewport.Height + range));
        var bottom = Maths.Clamp01(view.VerticalPosition) * (1 - share);
        thumb.Rect.SetAnchors(new Vector2(1, bottom), new Vector2(1, bottom + share));
    }
}
