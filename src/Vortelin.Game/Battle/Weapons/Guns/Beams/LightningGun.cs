namespace Vortelin.Game;

/// <summary>What the guns that fire <see cref="LightningBeamController"/>s share.</summary>
public abstract class LightningGun : GunController
{
    private const float Jitter = 0.1f;

    /// <summary>What a beam without a target can strike.</summary>
    public int layerMaskOfTarget;

    /// <summary>A width of 0 keeps the gun from firing.</summary>
    public float widthLightning = LightningBeamController.DesignedWidth;

    private float saveAngleZ;

    protected override Wait? RetryWait => widthLightning == 0 ? null : Wait.Seconds(timeDelayToShot);

    protected override void OnCreate()
    {
        saveAngleZ = Node.Rotation;
        base.OnCreate();
    }

    /// <summary>Faces the nearest target; without one the gun turns back to rest and answers false.</summary>
    protected bool TakeAim()
    {
        if (findTargetController == null)
            return false;
        LockTarget();
        Node.Rotation = saveAngleZ;
        FaceTarget();
        return Targets.IsLive(targetLocked);
    }

    protected LightningBeamController SpawnBeam(Vector2 from, float heading)
    {
        var jitter = new Vector2(Rng.Range(-Jitter, Jitter), Rng.Range(-Jitter, Jitter));
        var beam = Spawn<LightningBeamController>(bulletPrefab, from + jitter, heading);
        return beam;
    }
}
