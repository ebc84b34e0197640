/*
 * Drives a pet that chases an enemy and strikes it with a slash timed by an animation. Flight
 * starts one endless routine, which on each physics step renews the locked target if needed, then
 * pursues it or flies back. Pursue triggers the animation, whose two callbacks launch the slash
 * and end the attack. Once no available target is left the pet returns to its slot, where setting
 * canFollow hands movement back.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vortelin.Game;

/// <summary>Snickersnip flies to the nearest enemy and slashes it. Gas doesn't stop it.</summary>
public sealed class Pet55Controller : CuedPetController
{
    public enum AttackState
    {
        none = 0,
        moveToTarget = 1,
        comingback = 2,
        comedback = 3,
    }

    /// <summary>Until its first power-up.</summary>
    private const float StartingDamageShare = 0.5f;
    private const float ApproachDistance = 2;
    private const float ArrivalDistance = 0.1f;
    private static readonly Vector2 StanceOffset = new(0, -0.5f);
    private static readonly Rect rectEnemy = new(0, 0, 0.4f, 0.4f);

    public required FindTargetController findTargetController;
    public required MyCollider2D myColliderCheckToAttack;

    /// <summary>Its "Attack" must call <see cref="OnAnimationAttackDamagePointReached"/>, then <see cref="OnAnimationAttackFinished"/>.</summary>
    public required Animator animator;

    /// <summary>Points the way the pet flies.</summary>
    public required Node compass;
    public float speedPush;
    public float speedComeback;

    private Node? targetLocked;
    /// <summary>
    /// Held from the attack trigger until the animation's finishing callback. FlyBack waits for it,
    /// so without that callback the pet would hang in comingback.
    /// </summary>
    private bool isAttacking;
    private float cooldown;

    public AttackState currentAtkState { get; private set; }

    private SlashLauncher slashLauncher => (SlashLauncher)gunController;

    public override void ResetState()
    {
        base.ResetState();
        currentAtkState = AttackState.none;
        (targetLocked, isAttacking, cooldown) = (null, false, 0);
        compass.Rotation = 0;
    }

    public void OnAnimationAttackDamagePointReached()
    {
        // The enemy can die between the trigger and this point in the animation, so the lock is
        // checked again. Only being alive counts here, not being in the scene.
        if (Targets.IsLive(targetLocked))
            slashLauncher.ShotAtTarget(targetLocked);
    }

    public void OnAnimationAttackFinished() => isAttacking = false;

    protected override void OnInstallGun()
    {
        // A bonus of 100 plays the animation at double speed.
        animator.Speed = 1 + parameterBonus.percentAtkSpeedBonus / 100;
        Arm(slashLauncher, powerUpCollected > 0 ? 1 : StartingDamageShare);
    }

    protected override void OnFly() => StartRoutine(DoActionMainControl());

    private static bool IsTargetAvailable([NotNullWhen(true)] Node? target) =>
        Targets.IsLive(target) && !Constant.IsOutOfSceneGamePlay(target.Position, Vector2.One);

    private IEnumerator DoActionMainControl()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // Runs down in each state, even on the way back, and may go below zero, since only its
            // sign is tested.
            cooldown -= Time.FixedDelta;
            if (!IsTargetAvailable(targetLocked))
                targetLocked = findTargetController.LockedOrNearest();

            // Tested first, so an enemy found on the way back does not turn the pet round. Pursuit
            // can begin again only after arrival sets comedback.
            if (currentAtkState == AttackState.comingback)
                FlyBack();
            else if (IsTargetAvailable(targetLocked))
                Pursue(targetLocked);
            else if (currentAtkState == AttackState.moveToTarget)
                currentAtkState = AttackState.comingback;
        }
    }

    private void Pursue(Node target)
    {
        currentAtkState = AttackState.moveToTarget;
        canFollow = false;
        var stance = target.Position + StanceOffset;
        if (Vector2.Distance(Position, stance) <= ApproachDistance)
            StepTowards(stance);
        else
            FlyTowards(stance, speedPush);

        var rate = slashLauncher.attackSpeedMultiplier;
        // The test of the rate also guards the division below. With a delay of 1 and a rate of 2,
        // the next slash can start after 0.5 seconds.
        if (cooldown > 0 || rate <= 0 || !myColliderCheckToAttack.IsOverLap(target, rectEnemy))
            return;

        animator.SetTrigger("Attack");
        isAttacking = true;
        cooldown = slashLauncher.timeDelayToShot / rate;
    }

    private void FlyBack()
    {
        if (isAttacking || objFollow == null)
            return;

        FlyTowards(objFollow.Position, speedComeback);
        // Measured after the move, so the jump closes a gap of less than 0.1.
        if (Vector2.Distance(Position, objFollow.Position) >= ArrivalDistance)
            return;

        JumpToSlot();
        canFollow = true;
        currentAtkState = AttackState.comedback;
    }

    private void FlyTowards(Vector2 goal, float speed)
    {
        compass.Rotation = Heading.Towards(Position, goal);
        Position = Vector2.MoveTowards(Position, goal, speed * Time.FixedDelta);
    }
}
