namespace Vortelin.Game;

/// <summary>What the actions that change a boss's place share. A teleport has no use for a speed or a warning.</summary>
public abstract class BossMoveAction : IBossAction
{
    public enum MoveMode
    {
        Free = 0,

        /// <summary>Sideways only.</summary>
        LockX = 1,

        /// <summary>Up or down only.</summary>
        LockY = 2,

        /// <summary>For a dodge: straight away from the player.</summary>
        LockDirection = 3,
    }

    public MoveMode moveMode;
    public Ease tweenType;
    public bool lockInCamera;

    /// <summary>Units a second.</summary>
    public float speed;

    /// <summary>The speed grows with the boss's level.</summary>
    public bool useBossMoveSpeedScaler;
    public Vector2 randomRangeX = new(-1, 1);
    public Vector2 randomRangeY = new(-1, 1);
    public bool createWarnZone;
    public BossActMoveWarnZoneInfo warnZoneInfo = new();

    public abstract IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController);

    protected Vector2 RandomOffset() => BossActionUtilities.RandomOffset(randomRangeX, randomRangeY);

    protected float SecondsFor(float distance, IBossController boss) =>
        distance / (speed * (useBossMoveSpeedScaler ? boss.moveSpeedMultiplierThisLevel : 1));

    protected Vector2 LockAxis(Vector2 place, IBossController boss) =>
        moveMode switch
        {
            MoveMode.LockX => place.SetY(boss.Position.Y),
            MoveMode.LockY => place.SetX(boss.Position.X),
            _ => place,
        };

    protected Vector2 LockInCamera(Vector2 place, IBossController boss) =>
        lockInCamera ? BossActionUtilities.KeepInView(boss, place) : place;

    /// <summary>Shows the warning, if there is one, and tweens the boss to a place.</summary>
    protected IEnumerator Move(
        BossActionListSO.Action action,
        BossBehaviorController behaviorController,
        Vector2 des,
        float seconds,
        bool isLocal = false
    )
    {
        if (seconds is not > 0)
            yield break;
        var boss = behaviorController.bossController;
        var zone = createWarnZone
            ? BossActionUtilities.CreateWarningZone(boss.Position, des, warnZoneInfo, behaviorController)
            : null;
        if (zone != null && warnZoneInfo.waitForWarn)
            yield return zone.Showing;

        var tween = isLocal ? boss.Node.TweenLocalPosition(des, seconds) : boss.Node.TweenPosition(des, seconds);
        yield return action.Await(tween.Eased(tweenType).OnComplete(() => zone?.Remove()));
    }
}
