/*
 * Drives a pet that interrupts its shooting to fetch power-ups. Once flying, it runs an endless
 * loop that looks for a target each physics step and, when one has a PowerUpController, runs one
 * errand to its end before looking again. An errand is a chain of nested routines: fly out,
 * celebrate, come back. They share currentErrand, which also tells the silence handling whether an
 * errand is under way. The gun stays paused and canFollow stays false until the last step.
 */
namespace Vortelin.Game;

/// <summary>A pet that flies out to fetch power-ups for the mount, and celebrates each in its own way.</summary>
public abstract class CollectorPetController : PlainPetController
{
    public enum Errand
    {
        none,
        collectPowerUp,
        celebrate,
        comeBack,
    }

    private const float ArrivalDistance = 0.1f;

    public required MyCollider2D myCollider;
    public required FindTargetController findTargetController;

    /// <summary>Units a second, out and back.</summary>
    public float speedCollectPowerUp;

    public Errand currentErrand { get; private set; }

    public override void ResetState()
    {
        base.ResetState();
        currentErrand = Errand.none;
    }

    /// <summary>Runs where the power-up was, with the gun paused; the pet flies back when it ends.</summary>
    protected abstract IEnumerator Celebrate();

    protected override void OnFly()
    {
        base.OnFly();
        StartRoutine(DoActionCheckFindPowerUp());
    }

    protected override void OnSilenceEnded()
    {
        // During an errand the end of silence is ignored here, because RunErrand itself decides at
        // its last step whether the gun resumes.
        if (currentErrand == Errand.none)
            base.OnSilenceEnded();
    }

    private IEnumerator DoActionCheckFindPowerUp()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            if (!IsSilent && findTargetController.FindTarget()?.Get<PowerUpController>() is { } powerUp)
                yield return RunErrand(powerUp);
        }
    }

    private IEnumerator RunErrand(PowerUpController powerUp)
    {
        currentErrand = Errand.collectPowerUp;
        gunController.PauseShot();
        canFollow = false;
        yield return DoActionCollectPowerUp(powerUp);

        // If the power-up's node went inactive before the pet took it, the errand is still
        // collectPowerUp, so the celebration is skipped.
        if (currentErrand == Errand.celebrate && !IsSilent)
            yield return Celebrate();

        currentErrand = Errand.comeBack;
        yield return DoActionComeBack();

        currentErrand = Errand.none;
        canFollow = true;
        // A pet still silenced here keeps its gun paused; the errand is already none, so
        // OnSilenceEnded passes to the base later.
        if (!IsSilent)
            gunController.ResumeShot();
    }

    private IEnumerator DoActionCollectPowerUp(PowerUpController powerUp)
    {
        var velocity = Vector2.Zero;
        while (currentErrand == Errand.collectPowerUp && powerUp.Node.IsActive)
        {
            GlideTowards(powerUp.Position, ref velocity);
            if (
                powerUp.canBeCollected
                && myCollider.IsOverLap(powerUp.myPhysic2DController.myCollider)
                && Battle.Mount is { } mount
            )
                powerUp.XuLyAnItem(mount, OnCollected);
            yield return Wait.PhysicsStep;
        }
    }

    private void OnCollected()
    {
        // A repeated or late callback must not pull a returning pet back into celebrate.
        if (currentErrand == Errand.collectPowerUp)
            currentErrand = Errand.celebrate;
    }

    private IEnumerator DoActionComeBack()
    {
        var velocity = Vector2.Zero;
        while (objFollow != null && Vector2.Distance(Position, objFollow.Position) >= ArrivalDistance)
        {
            GlideTowards(objFollow.Position, ref velocity);
            yield return Wait.PhysicsStep;
        }

        JumpToSlot();
    }

    private void GlideTowards(Vector2 goal, ref Vector2 velocity)
    {
        // Recomputed each step from the distance left: at speed 3, 6 units give 2 seconds and 3
        // units give 1.
        var smoothTime = Vector2.Distance(Position, goal) / speedCollectPowerUp;
        Position = Vector2.SmoothDamp(Position, goal, ref velocity, smoothTime, delta: Time.FixedDelta);
    }
}
