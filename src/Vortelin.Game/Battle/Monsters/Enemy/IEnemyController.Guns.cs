namespace Vortelin.Game;

// The enemy's guns. Whichever are installed through here are reset with the enemy.
public abstract partial class IEnemyController
{
    public List<GunController> _listGuns = [];
    public GunGroupController? gunGroupController;

    private readonly List<GunController> installedGuns = [];

    public bool CanAutoAttack { get; set; }

    public virtual void InstallGuns()
    {
        InstallGuns(_listGuns, Data._listSfxShot);
        gunGroupController?.Install(this, 1);
        gunGroupController?.SetAttackSpeedMultiplier(attackSpeedMulplierThisLevel);
    }

    public void ChangeSpeedForGunBaseOnLevel(GunController gun)
    {
        gun.basicAttackSpeed *= attackSpeedMulplierThisLevel;
        gun.speedOfBulletMultiplierByLevel = bulletSpeedMultiplierThisLevel;
    }

    public virtual void AutoAttack()
    {
        CanAutoAttack = true;
        foreach (var gun in _listGuns)
            gun.SetUpShot();
    }

    public virtual void StopAutoAttack()
    {
        CanAutoAttack = false;
        foreach (var gun in _listGuns)
            gun.SetUpStopShot();
    }

    /// <summary>Every listed gun fires one shot.</summary>
    public virtual void Attack()
    {
        foreach (var gun in _listGuns)
            gun.SetUpShotOne();
    }

    /// <summary>Readies a gun for this life, at the enemy's level.</summary>
    protected void InstallGun(GunController gun, string? sound = null)
    {
        if (installedGuns.Contains(gun))
            return;
        installedGuns.Add(gun);
        gun.Install(this, 1);
        if (sound != null)
            gun.SetSfxShot(sound);
        ChangeSpeedForGunBaseOnLevel(gun);
    }

    /// <summary>All of them get the same sound, drawn from the list.</summary>
    protected void InstallGuns(IEnumerable<GunController> guns, List<string> sounds)
    {
        var sound = sounds.Count > 0 ? Rng.Pick(sounds) : null;
        foreach (var gun in guns)
            InstallGun(gun, sound);
    }

    /// <summary>Shortens the pause between a shot's waves by the level's factor.</summary>
    protected void QuickenWaves(GunController gun, ref float? designedPause) =>
        gun.timeDelayForEachWave = (designedPause ??= gun.timeDelayForEachWave) / attackSpeedMulplierThisLevel;

    /// <summary>Enemy guns run at a fraction of their nominal rate, so a slow has to scale that fraction.</summary>
    protected void SlowGuns()
    {
        foreach (var gun in installedGuns)
            gun.SetAttackSpeedMultiplier(GunController.EnemyAttackSpeedMultiplier * slowFactor);
    }

    /// <summary>For guns that keep their own rhythm: a slow stretches it and a freeze halts it.</summary>
    protected void KeepPaceOfGuns()
    {
        SlowGuns();
        HoldGunsWhileFrozen();
    }

    protected void HoldGunsWhileFrozen()
    {
        foreach (var gun in installedGuns)
        {
            if (isFreeze)
                gun.PauseShot();
            else
                gun.ResumeShot();
        }
    }

    protected void StopGuns()
    {
        foreach (var gun in installedGuns)
            gun.SetUpStopShot();
    }

    protected void ResetGuns()
    {
        CanAutoAttack = false;
        foreach (var gun in installedGuns)
            gun.ResetData();
        installedGuns.Clear();
        gunGroupController?.ResetData();
    }
}
