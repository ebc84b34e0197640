/*
 * Helpers shared by the boss actions. CreateWarningZone spawns and sets up a line effect and
 * starts the coroutine that later removes it; the rest turn settings into nodes or positions.
 * Bound and Target return null when there is no such node, which callers have to handle.
 */
namespace Vortelin.Game;

/// <summary>What several actions need: warnings, targets and places.</summary>
public static class BossActionUtilities
{
    public enum Binding
    {
        None = 0,
        Self = 1,
        Player = 2,
    }

    public enum TargetMode
    {
        Player = 0,
        Underling = 1,

        /// <summary>The main boss, for one of its limbs.</summary>
        Boss = 2,
    }

    public static WarningZone? CreateWarningZone(
        Vector2 start,
        Vector2 des,
        BossActMoveWarnZoneInfo warnZoneInfo,
        BossBehaviorController behaviorController
    )
    {
        var template = GameInformation.instance.megaBossConfig.MoveWarnZonePrefab;
        if (GamePlayManager.instance.effectManager.CreateEffect(template, start, true) is not { } effect)
            return null;
        // Recorded before the timer starts; WaitForWarnZone hands the same effect to RemoveEffect.
        behaviorController._cacheEffects.Add(effect);

        var line = effect.Node.Require<LineRenderer_Controller>();
        (line.startLengthOffset, line.endLengthOffset) = (warnZoneInfo.StartLengthOffset, warnZoneInfo.EndLengthOffset);
        line.lineRenderer.StartWidth = line.lineRenderer.EndWidth = warnZoneInfo.warnZoneWidth;
        line.StartChangePosition(start, des);
        if (effect.Node.Get<LineRendererFlasher>() is { } flasher)
        {
            // Set before Trigger, so that the flashing starts with this zone's duration.
            flasher.totalDuration = warnZoneInfo.warnZoneDuration;
            flasher.Trigger();
        }
        // The running timer becomes the zone's Showing, which actions wait on or poll.
        return new(
            effect,
            line,
            behaviorController.Run(WaitForWarnZone(warnZoneInfo, effect, behaviorController)),
            behaviorController
        );
    }

    internal static Vector2 RandomOffset(Vector2 rangeX, Vector2 rangeY) =>
        new(Rng.Range(rangeX.X, rangeX.Y), Rng.Range(rangeY.X, rangeY.Y));

    /// <summary>The nearest place at which the boss's whole body is in view, and its head clear of the health bar.</summary>
    internal static Vector2 KeepInView(IBossController boss, Vector2 place)
    {
        // The body's centre can lie off the boss's position, so the check is made on the centre
        // and the shift undone afterwards. With a centre of (0, 1), place (0, 9) is tested at (0,
        // 10); if that is capped to (0, 8), the result is (0, 7).
        var (center, size) = (boss.bodyCharInfo.centerPos, boss.bodyCharInfo.bodySize);
        return boss.ClearOfHealthBar(
            Constant.IsNotFullyInsideCamera(place + center, size)
                ? Constant.CapPositionInsideCamera(place + center, size) - center
                : place
        );
    }

    internal static Node? Bound(Binding binding, IBossController boss) =>
        binding switch
        {
            Binding.Self => boss.Node,
            Binding.Player => GamePlayManager.instance.Mount?.Node,
            _ => null,
        };

    /// <summary>
    /// Null also comes from an underlingIndex outside the list, and from Boss mode when this boss
    /// is not an underling or has no parent.
    /// </summary>
    internal static Node? Target(TargetMode mode, int underlingIndex, BossBehaviorController behaviorController) =>
        mode switch
        {
            TargetMode.Player => behaviorController.bossController.transformPlayer,
            TargetMode.Underling => behaviorController.underlings.ElementAtOrDefault(underlingIndex)?.Node,
            TargetMode.Boss => (behaviorController.bossController as IMegaBossUnderlingController)?.parentBoss?.Node,
            _ => null,
        };

    private static IEnumerator WaitForWarnZone(
        BossActMoveWarnZoneInfo warnZoneInfo,
        EffectController effectController,
        BossBehaviorController behaviorController
    )
    {
        // The effect is removed before the coroutine ends, so whoever waits on Showing resumes
        // after the removal.
        yield return Wait.Seconds(warnZoneInfo.warnZoneDuration);
        behaviorController.RemoveEffect(effectController);
    }
}
