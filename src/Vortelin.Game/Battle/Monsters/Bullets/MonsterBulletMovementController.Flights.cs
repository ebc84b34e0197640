/*
 * Starts and runs the flights of a monster bullet. Straight flights and the hop are tweens, while
 * thrown and homing flights and the wait after the hop are routines that check isPaused as they
 * go. The three entry points do nothing before Install, and each sets the state that the rest of
 * the class goes by. A hop leads into the wait, which hands over to SetUpFollow or SetUpMove;
 * straight and thrown flights end in FinishMoving.
 */
namespace Vortelin.Game;

public sealed partial class MonsterBulletMovementController
{
    private const float HopSeconds = 0.2f;

    /// <summary>Degrees a second at which a bullet that won't pursue takes aim.</summary>
    private const float QuickAim = 4800;

    private Routine? actionFollowTarget;

    public void SetUpMove(Ease ease)
    {
        if (!isInstalled || state == State.move)
            return;
        state = State.move;
        var seconds = Vector2.Distance(Position, destination) / LevelSpeed;
        if (isAffectedByGravity)
            StartRoutine(MoveWithVelocityRoutine(seconds));
        else
            TweenTo(destination, seconds, ease == Ease.Default ? Ease.Linear : ease, FinishMoving);
    }

    public void SetUpFollow(Node? target)
    {
        if (!isInstalled || state == State.move)
            return;
        (targetLocked, styleMove, state) = (target, StyleMove.follow, State.move);
        actionFollowTarget = StartRoutine(DoActionFollow());
        // When the time is up the routine runs on but no longer steers, so the bullet keeps its
        // last heading.
        if (timeFollowTarget != Unlimited && Targets.IsLive(target))
            After(timeFollowTarget, () => styleMove = StyleMove.normal);
    }

    public void SetUpMoveToFirstPointAndShot(Vector2 firstPoint, Node? target, DelayedShot shot)
    {
        if (!isInstalled || state == State.moveToFirstPointAndShot)
            return;
        (state, targetLocked) = (State.moveToFirstPointAndShot, target);
        Compass.Rotation = Heading.Towards(Position, firstPoint);
        TweenTo(
            firstPoint,
            HopSeconds / speedMultiplierByLevel,
            Ease.Default,
            () => StartRoutine(DoActionMoveToFirstPointAndShot(shot))
        );
    }

    /// <summary>Planned at full speed: slows and freezes act through the tween's time scale alone.</summary>
    private void TweenTo(Vector2 point, float seconds, Ease ease, Action arrived)
    {
        moveTween?.Kill();
        moveTween = Node.TweenPosition(point, seconds).Eased(ease).OnComplete(arrived);
        moveTween.TimeScale = speedMultiplierByEffect;
    }

    private IEnumerator MoveWithVelocityRoutine(float seconds)
    {
        moveTween = null;
        var veclocity = (destination - Position).Normalized * LevelSpeed;
        // A level multiplier of 2 halves the flight time, so gravity counts 4 times and the drop
        // stays the same: at a gravity of -10, about 10 / 2 * 2 * 2 = 20 units in 2 seconds, or 40
        // / 2 * 1 * 1 = 20 in 1. The bullet ends about that far below the destination.
        var gravityMultiplier = speedMultiplierByLevel * speedMultiplierByLevel;
        while (seconds > 0)
        {
            yield return null;
            var step = isPaused ? 0 : Time.Delta * speedMultiplierByEffect;
            seconds -= step;
            veclocity.Y += gravity * gravityMultiplier * step;
            Position += veclocity * step;
        }
        FinishMoving();
    }

    private IEnumerator DoActionFollow()
    {
        // A hop leaves its finished tween here, and ResumeMoving would take that for a straight
        // flight to restart.
        moveTween = null;
        while (state == State.move)
        {
            yield return Wait.PhysicsStep;
            if (isPaused)
                continue;
            if (styleMove == StyleMove.follow && Targets.IsLive(targetLocked))
                RotateCompassToward(targetLocked.Position, rotSpeed * Time.FixedDelta);
            Constant.TweenMoveAtObjBaseOnCompass(Node, Compass, LevelSpeed * speedMultiplierByEffect);
        }
    }

    private IEnumerator DoActionMoveToFirstPointAndShot(DelayedShot shot)
    {
        // The clock stands still during a pause, but effects on the speed don't slow it.
        for (var elapsed = 0f; elapsed < shot.Delay; elapsed += isPaused ? 0 : Time.Delta)
        {
            if (shot.Orientate && !isPaused)
            {
                var aim = Targets.IsLive(targetLocked) ? targetLocked.Position : destination;
                RotateCompassToward(aim, shot.IsPursue ? rotSpeed * 10 : QuickAim * Time.Delta);
            }
            yield return null;
            if (state != State.moveToFirstPointAndShot)
                yield break;
        }

        if (shot.IsPursue)
        {
            // The target may have died during the wait.
            KeepTarget();
            SetUpFollow(targetLocked);
        }
        else
        {
            // The shot goes where the compass points, not to the target itself; without Orientate
            // that is still the direction of the hop.
            destination = Position + Heading.Ahead(Compass.Rotation, shot.Range);
            SetUpMove(shot.Ease);
        }
    }

    private void RotateCompassToward(Vector2 point, float mostDegrees)
    {
        var wanted = Heading.Towards(Position, point);
        // Unlimited is -1, which makes the callers' limit negative, so this case turns at once and
        // leaves the limit out.
        Compass.Rotation = rotSpeed == Unlimited ? wanted : Maths.RotateTowards(Compass.Rotation, wanted, mostDegrees);
    }

    /// <summary>What follows the hop to the first point.</summary>
    /// <param name="Orientate">The bullet turns to its target while it waits.</param>
    public readonly record struct DelayedShot(float Delay, float Range, bool Orientate, bool IsPursue, Ease Ease);
}
