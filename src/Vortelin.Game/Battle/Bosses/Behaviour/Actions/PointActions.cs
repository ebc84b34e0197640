namespace Vortelin.Game;

/// <summary>Goes to a fixed point, or to a random one around it.</summary>
public abstract class BossPointAction : BossMoveAction
{
    public enum MoveSpace
    {
        World = 0,
        Local = 1,
    }

    public MoveSpace moveSpace;
    public Vector2 destination;
    public bool randomDestination;

    protected Vector2 PickDestination(IBossController boss) =>
        LockInCamera(LockAxis(destination, boss) + (randomDestination ? RandomOffset() : Vector2.Zero), boss);
}

/// <summary>A local point is one of the boss's parent, though the time is still worked out in the world.</summary>
public sealed class BossActMoveToPoint : BossPointAction
{
    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        var des = PickDestination(boss);
        var seconds = SecondsFor(Vector2.Distance(boss.Position, des), boss);
        yield return Move(action, behaviorController, des, seconds, moveSpace == MoveSpace.Local);
    }
}

/// <summary>A local point is an offset from the boss.</summary>
public sealed class BossActTeleportToPoint : BossPointAction
{
    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        boss.Position = PickDestination(boss) + (moveSpace == MoveSpace.Local ? boss.Position : Vector2.Zero);
        yield return null;
    }
}
