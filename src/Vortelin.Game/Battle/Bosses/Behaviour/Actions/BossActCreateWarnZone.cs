/*
 * Creates the warning line through BossActionUtilities and, if either end is bound to a node, runs
 * a second coroutine that moves the line each frame.
 */
namespace Vortelin.Game;

/// <summary>Shows a warning line, either end of which can follow the boss or the mount.</summary>
public sealed class BossActCreateWarnZone : IBossAction
{
    public enum PosMode
    {
        WorldPos = 0,

        /// <summary>Offsets from the boss, however it is turned.</summary>
        LocalPos = 1,
    }

    public Vector2 startPosition;
    public Vector2 endPosition;
    public PosMode positionMode;
    public BossActMoveWarnZoneInfo warnZoneInfo = new();
    public BossActionUtilities.Binding RootBinding;
    public BossActionUtilities.Binding TargetBinding;
    public Vector2 RootOffset;
    public Vector2 TargetOffset;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        // Read once, so an unbound end stays put even if the boss moves on; bound ends are read
        // afresh by Start and End.
        var origin = positionMode == PosMode.LocalPos ? boss.Position : Vector2.Zero;
        var (root, target) = (
            BossActionUtilities.Bound(RootBinding, boss),
            BossActionUtilities.Bound(TargetBinding, boss)
        );
        if (BossActionUtilities.CreateWarningZone(Start(), End(), warnZoneInfo, behaviorController) is not { } zone)
            yield break;
        // Runs on its own, so the line keeps following even when the action doesn't wait for
        // completion.
        if (root != null || target != null)
            behaviorController.Run(Follow(zone));
        if (action.WaitForCompletion)
            yield return zone.Showing;

        Vector2 Start() => root != null ? root.Position + RootOffset : origin + startPosition;

        Vector2 End() => target != null ? target.Position + TargetOffset : origin + endPosition;

        IEnumerator Follow(WarningZone followed)
        {
            // Showing ends once the zone's effect has been removed, so the line isn't moved after
            // that.
            while (followed.Showing.IsRunning)
            {
                followed.Line.StartChangePosition(Start(), End());
                yield return null;
            }
        }
    }
}
