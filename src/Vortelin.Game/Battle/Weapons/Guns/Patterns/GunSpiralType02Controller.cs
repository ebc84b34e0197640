namespace Vortelin.Game;

/// <summary>
/// A spiral of <see cref="BulletAutoRotateController"/>s, whose paths curl the way the gun first sweeps.
/// </summary>
public sealed class GunSpiralType02Controller : GunSpiralController
{
    /// <summary>Degrees a second.</summary>
    public float rotateSpeedOfBullet;

    private float currentRotateSpeedOfBullet;

    protected override void SetUpShotAction(Ease bulletEase)
    {
        currentRotateSpeedOfBullet = rotateSpeedOfBullet * Sweep.Sign(styteRotate);
        base.SetUpShotAction(bulletEase);
    }

    protected override void Launch(BulletController bullet, Ease bulletEase)
    {
        bullet.rotSpeed = currentRotateSpeedOfBullet * speedOfBulletMultiplierByLevel;
        base.Launch(bullet, bulletEase);
    }
}
