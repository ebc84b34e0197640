namespace Vortelin.Game;

/// <summary>Stillwater's beam thins and weakens as it moves, and recovers while it is still.</summary>
public sealed class Pet49Controller : LightningPetController
{
    private const float SampleInterval = 0.1f;

    /// <summary>One step of loss or gain, in units of the beam's width and as a share of the full damage.</summary>
    public float deltaPower = 0.2f;

    /// <summary>The squared distance that costs one step.</summary>
    public float deltaDistanceToChangePower = 0.05f;

    private float _saveDamageOfGun;
    private float _saveWidthLightning;

    protected override string? ShotSound => null;

    private GunLightningController gunLightingController => (GunLightningController)gunController;

    // Taken once: a beam that was thin when the pet left would otherwise stay so.
    protected override void OnCreate() => _saveWidthLightning = gunLightingController.widthLightning;

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        gunLightingController.widthLightning = _saveWidthLightning;
    }

    protected override void OnGunRated() => _saveDamageOfGun = gunController.basicDamage;

    protected override void OnFly()
    {
        base.OnFly();
        StartRoutine(DoActionFly());
    }

    private IEnumerator DoActionFly()
    {
        var interval = Wait.Seconds(SampleInterval);
        var sample = CameraController.PlaceInView(Node);
        while (true)
        {
            yield return interval;
            var place = CameraController.PlaceInView(Node);
            var stepsLost = (int)(Vector2.DistanceSquared(sample, place) / deltaDistanceToChangePower);
            if (stepsLost > 0)
                sample = place;
            ChangePower(stepsLost > 0 ? -stepsLost * deltaPower : deltaPower);
        }
    }

    private void ChangePower(float change)
    {
        var gun = gunLightingController;
        gun.widthLightning = Maths.Clamp(gun.widthLightning + change, 0, _saveWidthLightning);
        gun.basicDamage = Maths.Clamp(gun.basicDamage + _saveDamageOfGun * change, 0, _saveDamageOfGun);
    }
}
