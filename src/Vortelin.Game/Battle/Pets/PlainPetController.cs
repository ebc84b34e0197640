namespace Vortelin.Game;

/// <summary>A pet that fires its gun while it flies, and holds its fire in silent gas.</summary>
public abstract class PlainPetController : FlyingPetController
{
    public override void ResetData()
    {
        base.ResetData();
        gunController.ResetData();
    }

    public sealed override void InstallGun()
    {
        if (!isInstalled)
            return;

        OnInstallGun();
        OnGunRated();
    }

    public override void SetUpRevive()
    {
        base.SetUpRevive();
        if (isInstalled)
            gunController.canAddParameterBonus = true;
    }

    protected virtual void OnInstallGun() => Arm(gunController);

    /// <summary>The gun has new values: it has been installed, or has gained a level.</summary>
    protected virtual void OnGunRated() { }

    protected override void OnFly() => gunController.SetUpShot();

    protected override void OnSilenced() => gunController.PauseShot();

    protected override void OnSilenceEnded() => gunController.ResumeShot();

    protected override void OnHide()
    {
        gunController.SetUpStopShot();
        gunController.canAddParameterBonus = false;
    }

    protected override void OnLevelUp()
    {
        RaiseLevelOf(gunController);
        OnGunRated();
        SLog.Log($"Pet Level Up: {currentLevel} --- Damage: {gunController.currentDamageOfBullet}");
    }
}

/// <summary>A pet whose gun waits for a cue of the kind's own, so that neither flight nor silence touches it.</summary>
public abstract class CuedPetController : PlainPetController
{
    protected override void OnFly() { }

    protected override void OnSilenced() { }

    protected override void OnSilenceEnded() { }

    /// <summary>Whether a finger going down is the player's doing in a running battle.</summary>
    protected bool CanTakeTaps =>
        isInstalled
        && host is { currentState: IMountController.State.fly }
        && CheckLogicGamePlay.CheckCanLetTouchDownInGame(Battle);
}
