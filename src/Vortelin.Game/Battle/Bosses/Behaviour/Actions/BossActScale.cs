/*
 * Tweens the scale of the boss's node to targetScale over duration with the chosen easing, and
 * yields whatever action.Await makes of that tween.
 */
namespace Vortelin.Game;

/// <summary>Makes the boss grow or shrink.</summary>
public sealed class BossActScale : IBossAction
{
    public Vector2 targetScale = Vector2.One;
    public float duration = 1;
    public Ease easeType = Ease.OutQuad;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        yield return action.Await(
            behaviorController.bossController.Node.TweenScale(targetScale, duration).Eased(easeType)
        );
    }
}
