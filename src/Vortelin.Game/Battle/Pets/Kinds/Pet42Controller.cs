namespace Vortelin.Game;

/// <summary>Fantail's fan opens as the player climbs, and closes faster as the player descends.</summary>
public sealed class Pet42Controller : PlainPetController
{
    private const float minDegreeOfGun = 1;
    private const float maxDegreeOfGun = 40;
    private const float ClimbShareOfView = 0.2f;
    private const float ClosingRate = 1.5f;

    /// <summary>Its "Idle" runs from the closed fan to the open one, and is held at the fan's width.</summary>
    public required Animator fanAnimator;

    private float maxDeltaY;
    private float deltaY;

    private GunSpreadController gunSpreadController => (GunSpreadController)gunController;

    protected override void OnInstalled()
    {
        maxDeltaY = Constant.SizeOfCamera().Y * ClimbShareOfView;
        SetFan(maxDeltaY);
    }

    protected override void OnFly()
    {
        SetFan(maxDeltaY);
        base.OnFly();
        StartRoutine(DoActionFly());
    }

    protected override void OnHide()
    {
        base.OnHide();
        SetFan(maxDeltaY);
    }

    private IEnumerator DoActionFly()
    {
        while (true)
        {
            var height = CameraController.PlaceInView(Node).Y;
            yield return Wait.PhysicsStep;
            var climb = CameraController.PlaceInView(Node).Y - height;
            SetFan(deltaY + (climb < 0 ? climb * ClosingRate : climb));
        }
    }

    private void SetFan(float climbed)
    {
        deltaY = Maths.Clamp(climbed, 0, maxDeltaY);
        var width = deltaY / maxDeltaY;
        fanAnimator.PlayNow("Idle", width);
        gunSpreadController.dDegree = Maths.Lerp(minDegreeOfGun, maxDegreeOfGun, width);
    }
}
