/*
 * Runs a flight in two halves, told apart by currentSubState. SetUpMove glides to the destination,
 * and arrival calls SetUpReturn, whose routine slows the shot, turns it and speeds it up again.
 * Only then does StartStepping hand over to StepFlight, which steers for the gun until the two
 * colliders overlap. ResetData drops the gun, so SetUpReturnToGun has to be called again after a
 * reset.
 */
namespace Vortelin.Game;

/// <summary>Flies out to its gun's range, coasts to a stop, and homes back on to the gun.</summary>
public class BoomerangController : BulletController
{
    public enum SubState
    {
        none = 0,
        returning = 1,
    }

    private const int CoastSteps = 30;
    private const float TurnPause = 0.1f;

    public required MyCollider2D myCollider;
    public SubState currentSubState;

    private GunBoomerangController? gun;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        (currentSubState, gun) = (SubState.none, null);
    }

    public void SetUpReturnToGun(GunBoomerangController gun)
    {
        if (isInstalled)
            this.gun = gun;
    }

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (TryStartMoving())
            GlideToDestination(Accelerating(ease));
    }

    public void SetUpReturn()
    {
        // The sub-state is set before the routine starts, so a second call during the coast can't
        // start another one.
        if (!isInstalled || state != State.move || currentSubState == SubState.returning)
            return;
        currentSubState = SubState.returning;
        StartRoutine(DoActionReturn());
    }

    protected override void OnArrived() => SetUpReturn();

    protected virtual IEnumerator DoActionReturn()
    {
        yield return CoastAndTurn();
        StartStepping();
    }

    protected virtual float HeadingHome() =>
        HasGun() is { } home ? Heading.Towards(Position, home.Position) : myCompass.Rotation + 180;

    protected override void StepFlight()
    {
        // Without a live gun zAngle keeps its last heading, and the shot flies straight on until
        // it is well out of view.
        var home = HasGun();
        if (home != null)
            zAngle = Heading.Towards(Position, home.Position);
        myCompass.Rotation = TurnedTowards(zAngle, rotSpeed);
        StepForward(speed);
        if (home == null ? Targets.IsWellOutOfView(Position) : myCollider.IsOverLap(home.myCollider))
            SelfDestruction();
    }

    /// <summary>The gun to fly back to. One that has gone is forgotten, even if its pool hands it out again.</summary>
    private GunBoomerangController? HasGun() => gun = Targets.IsLive(gun?.Node) ? gun : null;

    private IEnumerator CoastAndTurn()
    {
        // Speed falls from 30/30 to 1/30 of full, which covers 15.5 full steps; the run-up after
        // the turn goes from 0 to 29/30 and covers 14.5.
        for (var step = CoastSteps; step > 0; step--)
        {
            yield return Wait.PhysicsStep;
            StepForward(speed * step / CoastSteps);
        }
        myCompass.Rotation = zAngle = HeadingHome();
        yield return Wait.Seconds(TurnPause);
        for (var step = 0; step < CoastSteps; step++)
        {
            yield return Wait.PhysicsStep;
            StepForward(speed * step / CoastSteps);
        }
    }
}
