/*
 * Flies as a plain bullet until SetUpJoin gives it a target, then stops that flight and chases the
 * target in a routine of its own. The Join sub-state keeps a later SetUpMove or a second SetUpJoin
 * from disturbing the chase, and ResetData lifts it. The caller's onFinished runs only if the
 * bubble reaches its target.
 */
namespace Vortelin.Game;

/// <summary>
/// An enemy's bubble that does no harm, but drifts on to the mount that it touches and slows its fire.
/// </summary>
public sealed class BubbleController : BulletController
{
    public enum SubState
    {
        None = 0,
        Join = 1,
    }

    private const float JOIN_THRESHOLD_SQR = 0.1f;
    private const float JoinSpeedFactor = 5;

    /// <summary>Its "Disappear" clip must end the bubble.</summary>
    public required Animator myAnimator;

    public SubState currentSubState { get; private set; }

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        bulletInfo.style = IBulletInfo.BulletStyle.bubble;
        currentSubState = SubState.None;
    }

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (currentSubState != SubState.Join)
            base.SetUpMove(ease);
    }

    public void SetUpJoin(Node? target, Action? onFinished)
    {
        if (!isInstalled || target == null || currentSubState == SubState.Join)
            return;
        StopFlight();
        currentSubState = SubState.Join;
        targetLocked = target;
        Face(target);
        StartRoutine(DoActionJoin(target, onFinished));
    }

    private IEnumerator DoActionJoin(Node target, Action? onJoinFinished)
    {
        do
        {
            // Waits before the first look at the target, which may go inactive between two steps.
            yield return Wait.PhysicsStep;
            if (!target.IsActive)
            {
                // A lost target ends the chase without the callback, and the animation takes over
                // the ending.
                myAnimator.SetTrigger(AnimatorConstants.Disappear);
                yield break;
            }
            Face(target);
            // Runs at five times the normal speed, and the loop ends within about 0.32 units, the
            // root of 0.1.
            Position = Vector2.MoveTowards(Position, target.Position, speed * JoinSpeedFactor * Time.FixedDelta);
        } while (Vector2.DistanceSquared(Position, target.Position) > JOIN_THRESHOLD_SQR);

        onJoinFinished?.Invoke();
        SelfDestruction();
    }

    private void Face(Node target) => myCompass.Rotation = zAngle = Heading.Towards(Position, target.Position);
}
