/*
 * Draws the background for the element of the shown mount and changes it when the screen moves to
 * another mount. StartSwitch sways the picture aside, changes it at the far end and brings it
 * back. The screen must hold the new mount by then, because StartRefresh reads the element from
 * it.
 */
namespace Vortelin.Game;

/// <summary>The scenery of the shown mount's element.</summary>
public sealed class UIMountDetailBackground_Controller : MountScreenPart
{
    private const float FadeInSeconds = 0.4f;
    private const float Sway = 30;

    public required Image imageBackground;

    /// <summary>The last scenery, behind the new one until that has been drawn.</summary>
    public required Image imageFormer;

    public void StartRefresh() => imageBackground.Sprite = UIMountDetail_Manager.instance?.scenery.For(Mount.element);

    public void StartShow()
    {
        StartRefresh();
        imageBackground.TweenAlpha(1, FadeInSeconds).From(0);
    }

    public void Hide() => imageBackground.TweenAlpha(0, MoveSeconds);

    public void StartSwitch(int direction)
    {
        var rect = imageBackground.Node.Rect;
        // Ends a sway that is still running, so two never pull at the same rect. Direction 1 goes
        // to -30 and back to 0.
        Tween.KillAll(this);
        Tween
            .Sequence(this)
            .Then(rect.TweenAnchoredX(-Sway * direction, MoveSeconds))
            .Then(StartChange)
            .Then(rect.TweenAnchoredX(0, MoveSeconds));
    }

    private void StartChange()
    {
        // Stops an earlier wait, which would otherwise switch off the former picture too soon.
        StopAllRoutines();
        StartRoutine(Change());
    }

    private IEnumerator Change()
    {
        // If the former picture is still up, the current one may not have been drawn yet, so the
        // older one stays.
        if (!imageFormer.Node.ActiveSelf)
            imageFormer.Sprite = imageBackground.Sprite;
        imageFormer.Node.SetActive(true);
        StartRefresh();
        // It is asked for as this frame is drawn.
        yield return null;
        yield return Wait.While(() => SpriteAtlas.IsBehind);
        imageFormer.Node.SetActive(false);
    }
}
