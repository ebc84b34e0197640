/*
 * Turns a boss to a set angle, by an offset, or towards a target. Each Execute works out the final
 * angle and how many degrees lie between it and the present one, then hands both to TurnTo, which
 * tweens the rotation or sets it outright. AngleOf and TurnTo go by the same useLocalRotation, so
 * the present angle is read in the space that the new one is written in.
 */
namespace Vortelin.Game;

/// <summary>What the actions that turn a boss share.</summary>
public abstract class BossTurnAction : IBossAction
{
    public bool useLocalRotation;
    public bool instantRotate;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed = 180;
    public Ease easeType;

    public abstract IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController);

    protected float AngleOf(Node boss) => Maths.WrapAngle(useLocalRotation ? boss.LocalRotation : boss.Rotation);

    /// <summary>Takes as long as turning by so many degrees would.</summary>
    protected IEnumerator TurnTo(BossActionListSO.Action action, Node boss, float angle, float degrees)
    {
        // 90 degrees at a speed of 180 take 0.5 seconds. With no way to go, seconds is 0 and the
        // angle is set at once, as with instantRotate. The degrees decide only the time; where the
        // turn ends is up to the angle.
        var seconds = Math.Abs(degrees) / rotateSpeed;
        if (!instantRotate && seconds > 0)
        {
            var tween = useLocalRotation ? boss.TweenLocalRotation(angle, seconds) : boss.TweenRotation(angle, seconds);
            yield return action.Await(tween.Eased(easeType));
        }
        else if (useLocalRotation)
            boss.LocalRotation = angle;
        else
            boss.Rotation = angle;
    }
}

/// <summary>Turns the boss to an angle, or by one.</summary>
public sealed class BossActRotate : BossTurnAction
{
    public enum RotateMode
    {
        Constant = 0,
        Offset = 1,
    }

    public RotateMode rotateMode;
    public float rotationAngle;

    public BossActRotate() => easeType = Ease.Linear;

    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController.Node;
        var from = AngleOf(boss);
        // An offset is left unwrapped so that to - from is the whole of it: 360 degrees at a speed
        // of 180 take 2 seconds, where a wrapped sum would count as no turn.
        var to = rotateMode == RotateMode.Offset ? from + rotationAngle : Maths.WrapAngle(rotationAngle);
        yield return TurnTo(action, boss, to, to - from);
    }
}

/// <summary>Turns the boss's up direction, plus an offset, towards a target by the shorter way.</summary>
public sealed class BossActRotateToTarget : BossTurnAction
{
    public float rotationOffsetZ;
    public BossActionUtilities.TargetMode targetMode;
    public int underlingIndex;

    public BossActRotateToTarget() => easeType = Ease.OutQuad;

    public override IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var boss = behaviorController.bossController.Node;
        if (BossActionUtilities.Target(targetMode, underlingIndex, behaviorController) is not { } target)
        {
            ReportMissingTarget();
            yield break;
        }
        // Two points in one place give no heading, so the boss keeps its angle.
        if (Constant.V2Equal(boss.Position, target.Position))
            yield break;
        var to = Maths.WrapAngle(rotationOffsetZ + Heading.Towards(boss.Position, target.Position));
        yield return TurnTo(action, boss, to, Maths.DeltaAngle(AngleOf(boss), to));
    }

    private void ReportMissingTarget()
    {
        if (targetMode == BossActionUtilities.TargetMode.Boss)
            Log.Warning("Parent Boss not found.");
        else if (targetMode == BossActionUtilities.TargetMode.Underling)
            Log.Warning("Underling target invalid.");
        else
            SLog.Log("Target is null in BossActRotateToTarget.");
    }
}
