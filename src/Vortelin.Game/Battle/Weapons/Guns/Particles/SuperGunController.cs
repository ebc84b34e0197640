/*
 * Ties a particle gun of its own to a host gun and switches it on and off. Install must come first
 * and takes one host until ResetData lets it go; InstallAgain and RefreshCurrentBullet then copy
 * the host's current values. The state here says whether the owner wants fire, apart from the
 * gun's own shooting state, since a stopped gun is only paused.
 */
namespace Vortelin.Game;

/// <summary>Drives a second particle gun that copies a host's, for as long as its owner wants.</summary>
public sealed class SuperGunController : Component
{
    public enum State
    {
        None = 0,
        Shot = 1,
    }

    private const float SlowRatio = 0.5f;

    public required GunParticleController myGunController;

    private GunParticleController? gunOfHost;

    public State currentState { get; private set; }
    /// <summary>
    /// Follows from the host reference, so ResetData makes a new Install possible by clearing it.
    /// </summary>
    public bool isInstalled => gunOfHost is not null;
    public bool isUsing => currentState == State.Shot;

    public void ResetData() => (currentState, gunOfHost) = (State.None, null);

    public void Install(GunParticleController gun, GunInfo? gunInfo)
    {
        if (isInstalled)
            return;
        gunOfHost = gun;
        myGunController.Install(gun.whoShot, gun.currentLevelOfBullet, gunInfo);
        myGunController.canSwitchElementBullet = gun.canSwitchElementBullet;
        SpaceLike(gun);
    }

    /// <summary>Takes up the host's level and damage.</summary>
    public void InstallAgain()
    {
        if (gunOfHost is not { } host)
            return;
        myGunController.InstallAgain(host.whoShot, host.currentLevelOfBullet);
        // Both damage values are replaced after the reinstall and before SetInfoAgain, which
        // rebuilds the record that new particles copy.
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
        currentState = State.Shot;
        // The host's element may have changed while this gun was idle.
        RefreshCurrentBullet();
        // After SetUpStopShot the gun can still count as shooting, and then it needs resuming and
        // not a second start.
        if (myGunController.IsShooting)
            myGunController.ResumeShot();
        else
            myGunController.SetUpShot();
    }

    /// <summary>Only pauses the gun, which keeps its rhythm for the next start.</summary>
    public void SetUpStopShot()
    {
        // Must precede the change of state, because SetUpPauseShot does nothing once isUsing is
        // false.
        SetUpPauseShot();
        currentState = State.None;
    }

    public void SetUpPauseShot()
    {
        if (isUsing)
            myGunController.PauseShot();
    }

    public void SetUpResumeShot()
    {
        // Keeps a general resume from waking a gun that its owner has stopped.
        if (isUsing)
            myGunController.ResumeShot();
    }

    /// <summary>Fires half as fast, and as far as before.</summary>
    public void SetUpShotSlowly()
    {
        // Half the attack speed doubles the lifetimes and the second call halves the speed: 10 * 1
        // becomes 5 * 2, the same reach. Both calls do nothing until the gun is installed.
        myGunController.SetAttackSpeedMultiplier(SlowRatio);
        myGunController.SetSpeedOfBulletMultiplier(SlowRatio);
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetUpShotNormal()
    {
        myGunController.ResetAttackSpeedMultiplier();
        myGunController.ResetSpeedOfBulletMultiplier();
    }

    private void SpaceLike(GunParticleController host)
    {
        // The spacing is the host's bullet width, but the count is this gun's own: width 0.6 and
        // three emitters give -0.6, 0 and 0.6.
        var width = host.basicSizeBullet + (host.CurrentLevelDetail?.sizeOfBulletIncrease ?? 0);
        myGunController.ArrangeEmitters(myGunController.guns.Count, width);
    }
}
