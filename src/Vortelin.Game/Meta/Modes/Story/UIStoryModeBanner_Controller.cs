/*
 * Swings the needle between -deltaAngle and deltaAngle without end; each enable first kills the
 * running tweens and resets the angle, so that restarts never stack.
 */
namespace Vortelin.Game;

/// <summary>The story's compass, whose needle never settles.</summary>
public sealed class UIStoryModeBanner_Controller : Component
{
    public required Node imageBannerNeedle;
    public float deltaAngle = 10;
    public float duration = 0.2f;

    public void StartAnimateNeedle()
    {
        imageBannerNeedle.KillTweens();
        imageBannerNeedle.LocalRotation = -deltaAngle;
        imageBannerNeedle.TweenLocalRotation(deltaAngle, duration).Eased(Ease.InOutSine).Yoyo();
    }

    protected override void OnEnable() => StartAnimateNeedle();
}
