/*
 * Carries the ball to a holder and keeps it there with one routine, which needs targetHolder to be
 * set beforehand and ends once it is null, while a separate routine raises the animator's warning
 * flag for a given time.
 */
namespace Vortelin.Game;

/// <summary>A ball that rides the bunny boss's wheel until the boss makes it flash and explode.</summary>
public sealed class Boss07Ball_Controller : FragileUnderling<Boss07Ball_Controller>
{
    /// <summary>The animator's flag for the flashing.</summary>
    public string boolWarn = "Warn";
    public Node? targetHolder;

    public override void Run()
    {
        base.Run();
        myAnimator?.SetBool(boolWarn, false);
        JumpToState();
    }

    public Routine StartMoveToHolder(float moveDuration) => StartRoutine(MoveToHolder(moveDuration));

    public Routine? StartWarn(float warnDuration) => Node.IsActive ? StartRoutine(Warn(warnDuration)) : null;

    private IEnumerator MoveToHolder(float moveDuration)
    {
        yield return Wait.PhysicsStep;
        var (start, progress) = (Position, 0f);
        while (targetHolder != null)
        {
            // Progress runs on past 1 but the blend is clamped, so after the approach the ball
            // stays on the holder as it moves; a slow effect stretches only the approach.
            progress += Time.FixedDelta * this.speedScaleAfterSlowEffect * moveSpeedMultiplierThisLevel / moveDuration;
            Position = Vector2.LerpClamped(start, targetHolder.Position, progress);
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator Warn(float warnDuration)
    {
        myAnimator?.SetBool(boolWarn, true);
        yield return WaitForSeconds(warnDuration);
        myAnimator?.SetBool(boolWarn, false);
    }
}
