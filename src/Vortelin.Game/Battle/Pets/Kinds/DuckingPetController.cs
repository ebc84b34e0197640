/*
 * Runs a burst as one routine: fire and hide, wait for the gun to finish, call OnBurstFired, rest,
 * then show. IsBursting reads that routine, so it stays true through the rest and the show time,
 * and subclasses test it to keep bursts from overlapping.
 */
namespace Vortelin.Game;

/// <summary>A pet that ducks while it fires a burst, and rests before it shows itself again.</summary>
public abstract class DuckingPetController : KillCuedPetController
{
    private const float ShowTime = 0.5f;

    public float timeDelayToNextShot;

    private Routine? actionShot;

    protected bool IsBursting => actionShot.IsActive;

    public override void ResetState()
    {
        base.ResetState();
        myAnimator?.PlayNow("Idle");
    }

    protected void StartBurst() => actionShot = StartRoutine(DoActionShot());

    protected virtual void OnBurstFired() { }

    protected override void OnSilenced()
    {
        // Tested before the routine is stopped, because IsBursting depends on it. The stopped
        // routine can no longer trigger "Show" or reach OnBurstFired.
        if (IsBursting)
            myAnimator?.PlayNow("Show");
        actionShot?.Stop();
        base.OnSilenced();
    }

    private IEnumerator DoActionShot()
    {
        gunController.SetUpShot();
        myAnimator?.SetTrigger("Hide");
        while (gunController.IsShooting)
            yield return Wait.PhysicsStep;
        OnBurstFired();
        yield return Wait.Seconds(timeDelayToNextShot);
        myAnimator?.SetTrigger("Show");
        yield return Wait.Seconds(ShowTime);
    }
}

/// <summary>Peekabloom bursts whenever an enemy falls.</summary>
public sealed class Pet45Controller : DuckingPetController
{
    protected override void OnEnemyDied()
    {
        if (!IsBursting)
            StartBurst();
    }
}
