namespace Vortelin.Game;

/// <summary>Flies a distance along the boss's own up direction, turned by an angle.</summary>
public sealed class BossActMoveStraightToAngle : BossMoveAction
{
    public float zOffset;
    public float distance = 5;

    public BossActMoveStraightToAngle() => speed = 5;

    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController;
        var des = LockInCamera(boss.Position + Heading.Ahead(boss.Node.Rotation + zOffset, distance), boss);
        yield return Move(action, behaviorController, des, SecondsFor(distance, boss));
    }
}
