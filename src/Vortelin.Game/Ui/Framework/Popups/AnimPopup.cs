/*
 * Grows the content from a fifth of its size to a little over full size, then settles it at full
 * size.
 */
namespace Vortelin.Game;

/// <summary>Pops a popup's content in.</summary>
public sealed class AnimPopup : Component
{
    public required Node contentHolder;

    public Tween Show()
    {
        // Lasts as long as both tweens together, 0.15 + 0.1 seconds.
        UiPointer.IgnoreClicksFor(0.25f);
        contentHolder.KillTweens();
        contentHolder.Scale = new Vector2(0.2f);
        return Tween
            .Sequence(contentHolder)
            .Then(contentHolder.TweenScale(1.15f, 0.15f).Eased(Ease.InOutSine))
            .Then(contentHolder.TweenScale(1, 0.1f).Eased(Ease.InOutSine));
    }
}
