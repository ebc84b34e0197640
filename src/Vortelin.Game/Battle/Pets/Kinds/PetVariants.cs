namespace Vortelin.Game;

/// <summary>A pet whose bolts of lightning last, and must go when the pet does.</summary>
public abstract class LightningPetController : PlainPetController
{
    protected virtual string? ShotSound => Sounds.lightning;

    public override void ResetData()
    {
        gunController.RemoveAllBulletFromSaveList();
        base.ResetData();
    }

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        gunController.SetSfxShot(ShotSound);
        gunController.canAddBulletToSaveList = true;
    }

    protected override void OnHide()
    {
        base.OnHide();
        gunController.RemoveAllBulletFromSaveList();
    }
}

/// <summary>A pet whose stream of particles plays faster than it was designed.</summary>
public abstract class StreamPetController(float playbackSpeed) : PlainPetController
{
    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        foreach (var barrel in (gunController as ParticleGun)?.guns ?? [])
            barrel.gunDetail.SimulationSpeed = playbackSpeed;
    }
}

/// <summary>A pet whose bullets speed up or slow down as they fly.</summary>
public abstract class EasedShotPetController(Ease bulletEase) : PlainPetController
{
    protected override void OnFly() => ((GunController)gunController).SetUpShot(bulletEase);
}

/// <summary>A pet that bats one boomerang back and forth.</summary>
public abstract class RallyPetController : PlainPetController
{
    private GunRallyController gunBoomerangController => (GunRallyController)gunController;

    protected override void OnRevive()
    {
        base.OnRevive();
        gunBoomerangController.SetUpLoadBullet();
    }
}
