namespace Vortelin.Game;

/// <summary>Moves its node by a share of a list's travel, so that it seems to lie further back.</summary>
public sealed class ScrollParallaxLayer : Component
{
    public required ScrollView scrollRect;
    public float factor = 0.5f;
    public bool parallaxX;
    public bool parallaxY = true;

    private Vector2 bgStart;
    private Vector2 contentStart;

    protected override void OnEnable() =>
        (bgStart, contentStart) = (Node.Rect.AnchoredPosition, scrollRect.Content.AnchoredPosition);

    protected override void OnLateUpdate()
    {
        // Inside the content it already travels the whole way.
        var share = Node.Parent == scrollRect.Content.Node ? factor - 1 : factor;
        var axes = new Vector2(parallaxX ? 1 : 0, parallaxY ? 1 : 0);
        Node.Rect.AnchoredPosition = bgStart + (scrollRect.Content.AnchoredPosition - contentStart) * axes * share;
    }
}
