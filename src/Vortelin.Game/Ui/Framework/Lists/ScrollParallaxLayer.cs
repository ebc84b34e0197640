namespace Vortelin.Game;

/// <summary>Moves its node by a share of a list's vertical travel, so that it seems to lie further back.</summary>
public sealed class ScrollParallaxLayer : Component
{
    private const float factor = 0.5f;

    public required ScrollView scrollRect;

    private Vector2 bgStart;
    private Vector2 contentStart;

    protected override void OnEnable() =>
        (bgStart, contentStart) = (Node.Rect.AnchoredPosition, scrollRect.Content.AnchoredPosition);

    protected override void OnLateUpdate()
    {
        // Inside the content it already travels the whole way.
        var share = Node.Parent == scrollRect.Content.Node ? factor - 1 : factor;
        Node.Rect.AnchoredPosition =
            bgStart + (scrollRect.Content.AnchoredPosition - contentStart) * Vector2.UnitY * share;
    }
}
