namespace Vortelin.Game;

/// <summary>Turns at a steady rate as it flies, until it leaves the view.</summary>
public sealed class BulletAutoRotateController : BulletController
{
    private float turned;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        turned = 0;
        StartStepping();
    }

    protected override void StepFlight()
    {
        myCompass.Rotation += rotSpeed * Time.FixedDelta;
        turned += MathF.Abs(rotSpeed) * Time.FixedDelta;
        StepForward(speed);
        // One that has come full circle within the view would never leave it.
        if (Targets.IsWellOutOfView(Position) || turned > 360)
            SelfDestruction();
    }
}
