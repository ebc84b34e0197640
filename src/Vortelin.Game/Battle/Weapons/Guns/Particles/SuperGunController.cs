namespace Vortelin.Game;

/// <summary>Drives a second particle gun that copies a host's.</summary>
public sealed class SuperGunController : Component
{
    public required GunParticleController myGunController;

    private GunParticleController? gunOfHost;

    public bool isInstalled => gunOfHost is not null;
    public bool isUsing { get; private set; }

    public void Install(GunParticleController gun)
    {
        if (isInstalled)
            return;
        gunOfHost = gun;
        myGunController.Install(gun.whoShot, gun.currentLevelOfBullet);
        myGunController.canSwitchElementBullet = gun.canSwitchElementBullet;
        SpaceLike(gun);
    }

    /// <summary>Takes up the host's level and damage.</summary>
    public void InstallAgain()
    {
        if (gunOfHost is not { } host)
            return;
        myGunController.InstallAgain(host.whoShot, host.currentLevelOfBullet);
        myGunController.CurrentLevelDetail?.damage = host.basicDamage;
        myGunController.basicDamage = host.basicDamage;
        myGunController.SetInfoAgain();
        SpaceLike(host);
    }

    public void RefreshCurrentBullet()
    {
        if (gunOfHost is null)
            return;
        myGunController.currentElementOfBullet = gunOfHost.currentElementOfBullet;
        myGunController.RefreshCurrentBullet();
    }

    public void SetUpShot()
    {
        if (!isInstalled || isUsing)
            return;
        isUsing = true;
        RefreshCurrentBullet();
        myGunController.StartOrResumeShot();
    }

    private void SpaceLike(GunParticleController host)
    {
        var width = host.basicSizeBullet + (host.CurrentLevelDetail?.sizeOfBulletIncrease ?? 0);
        myGunController.ArrangeEmitters(myGunController.guns.Count, width);
    }
}
