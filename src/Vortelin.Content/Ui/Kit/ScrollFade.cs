namespace Vortelin.Content;

/// <summary>Has a list fade out at the ends beyond which it goes on. It lies on the list's mask.</summary>
public sealed class ScrollFade(ScrollView view) : Component
{
    private const float Reach = 44;

    protected override void OnLateUpdate()
    {
        var mask = Node.Require<Mask>();
        mask.FadeAbove = Math.Clamp(view.Offset.Y, 0, Reach);
        mask.FadeBelow = Math.Clamp(view.Range.Y - view.Offset.Y, 0, Reach);
    }
}
