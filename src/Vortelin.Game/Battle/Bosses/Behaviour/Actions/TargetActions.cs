namespace Vortelin.Game;

/// <summary>Goes to the player, a limb or the main boss, or to an offset from there.</summary>
public abstract class BossTargetAction : BossMoveAction
{
    public BossActionUtilities.TargetMode targetMode;
    public int underlingIndex;
    public Vector2 desOffset;

    /// <summary>A random offset takes the place of the fixed one.</summary>
    public bool randomOffset;

    /// <summary>Null when there is no player, whatever the target, or no such target.</summary>
    protected Vector2? PickDestination(BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        if (boss.transformPlayer == null)
        {
            SLog.Log("Boss target is null in BossActMoveToTarget.");
            return null;
        }
        var offset = randomOffset ? RandomOffset() : desOffset;
        return BossActionUtilities.Target(targetMode, underlingIndex, behaviorController) is { } target
            ? LockInCamera(LockAxis(target.Position, boss) + offset, boss)
            : null;
    }
}

/// <summary>Flies to where the target is now.</summary>
public sealed class BossActMoveToTarget : BossTargetAction
{
    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        if (PickDestination(behaviorController) is { } des && !Constant.V2Equal(des, boss.Position))
            yield return Move(action, behaviorController, des, SecondsFor(Vector2.Distance(boss.Position, des), boss));
    }
}

/// <summary>Is at the target at once.</summary>
public sealed class BossActTeleportToTarget : BossTargetAction
{
    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        if (PickDestination(behaviorController) is not { } des)
            yield break;
        behaviorController.bossController.Position = des;
        yield return null;
    }
}
