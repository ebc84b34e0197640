namespace Vortelin.Game;

/// <summary>Stops at its destination or at the edge of the view, and waits there to be called back.</summary>
public sealed class BulletRecallableController : BulletController
{
    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        WatchCameraIfWanted();
        StartStepping();
    }

    /// <summary>Flies back to its gun, in the same time from any distance.</summary>
    public void Recall()
    {
        if (!isInstalled || bulletInfo.whichGun is not { } gun)
            return;
        StopFlight();
        state = State.move;
        GlideTo(gun.Position, 1 / speed, Ease.Default);
    }

    public bool IsTouchScreenEdge() => Constant.IsNotFullyInsideCamera(Position, Vector2.One);

    protected override void StepFlight()
    {
        Position = Vector2.MoveTowards(Position, destination, speed * Time.FixedDelta);
        if (Constant.V2Equal(Position, destination) || IsTouchScreenEdge())
            StopFlight();
    }
}
