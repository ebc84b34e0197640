namespace Vortelin.Game;

/// <summary>Curves through an angle after its launch, and then flies straight.</summary>
public sealed class FrozenRayController : BulletController
{
    /// <summary>Degrees; the sign of <c>rotSpeed</c> gives the sense.</summary>
    public float deltaRot;

    private float turned;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        turned = 0;
        WatchCameraIfWanted();
        StartStepping();
    }

    protected override void StepFlight()
    {
        if (turned < deltaRot)
        {
            Node.Rotation += rotSpeed * Time.FixedDelta;
            turned += MathF.Abs(rotSpeed) * Time.FixedDelta;
        }
        StepForward(speed);
    }
}
