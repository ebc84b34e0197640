namespace Vortelin.Game;

/// <summary>A pet that aims its gun by a sighting beam. Gas puts out the beam, and leaves the gun alone.</summary>
public abstract class SightedPetController : PlainPetController
{
    public required LazerController lazerController;

    /// <summary>What the beam holds; nothing while it is out.</summary>
    protected Node? Sighted => IsSilent || !Targets.IsLive(lazerController.target) ? null : lazerController.target;

    protected abstract IEnumerator DoActionStartShot();

    protected override void OnInstalled() => lazerController.Install();

    protected override void OnFly()
    {
        lazerController.Run();
        StartRoutine(DoActionStartShot());
    }

    protected override void OnSilenced() => lazerController.Pause();

    protected override void OnSilenceEnded() => lazerController.Resume();

    protected override void OnHide()
    {
        base.OnHide();
        lazerController.Pause();
    }
}

/// <summary>Hawkspur marks what its beam finds, and fires only at that.</summary>
public sealed class Pet67Controller : SightedPetController
{
    private GunShootAndExplodeController gunShootAndExplodeController => (GunShootAndExplodeController)gunController;

    protected override void OnInstalled()
    {
        base.OnInstalled();
        lazerController.targetingType = LazerTargetingType.EnlargedWhenTargeting;
        lazerController.hasTargetCallback = () =>
            lazerController.target?.Get<IEnemyController>()?.ActivateCrosshair(true);
    }

    protected override IEnumerator DoActionStartShot()
    {
        while (true)
        {
            while (Sighted is null)
                yield return null;

            gunShootAndExplodeController.targetLocked = Sighted;
            gunController.SetUpShot();
            yield return Wait.Seconds(gunController.timeDelayToShot);
        }
    }
}

/// <summary>Beaconet fires all the time, and its shots in flight swerve to what its beam finds.</summary>
public sealed class Pet88Controller : SightedPetController
{
    private GunPursueController gunPursueController => (GunPursueController)gunController;

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        gunController.canAddBulletToSaveList = true;
    }

    protected override IEnumerator DoActionStartShot()
    {
        gunController.SetUpShot();
        while (true)
        {
            if (Sighted is { } target)
                gunPursueController.ChangeCurrentTarget(target);
            yield return null;
        }
    }
}
