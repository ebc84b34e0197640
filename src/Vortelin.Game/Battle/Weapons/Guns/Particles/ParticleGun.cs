/*
 * Holds what particle guns share: the damage record, the emitters' backed-up values and the start
 * of the shot routine. Installing backs up the emitters and installs their triggers. SetUpShot
 * then refreshes the record, applies both multipliers and runs the subclass's DoActionShot. Speeds
 * and lifetimes are computed from the backup, so a multiplier replaces the one before it.
 */
namespace Vortelin.Game;

/// <summary>A gun whose bullets are particles. Each carries a copy of the gun's one damage record.</summary>
public abstract class ParticleGun : IGunController
{
    public readonly IBulletInfo myBulletInfo = new();
    public readonly List<GunParticleInfo> guns = [];

    /// <summary>
    /// Guards the scaling methods: before the backup, the saved values are mere defaults and would
    /// overwrite the emitters' own.
    /// </summary>
    private bool hasInstalledGunParticleInfo;
    private Routine? shotAction;

    public override TypeGun typeGun => TypeGun.particle;

    public override void ResetData()
    {
        base.ResetData();
        myBulletInfo.ResetData();
        // Reaches the emitters at the next ApplySpeedOfBulletMultiplier, which SetUpShot calls.
        speedOfBulletMultiplier = 1;
    }

    public override void SetInfoAgain()
    {
        // Refreshes the record that the triggers copy for new particles.
        if (isInstalled)
            myBulletInfo.Init(this, false);
    }

    public override void SetUpShot()
    {
        if (!TryStartShooting())
            return;
        SetInfoAgain();
        ApplyAttackSpeedMultiplier();
        ApplySpeedOfBulletMultiplier();
        shotAction = StartRoutine(DoActionShot());
    }

    public override void SetAttackSpeedMultiplier(float ratio)
    {
        // The ratio is used as a divisor for the lifetimes, so zero and negative values are turned
        // away. A ratio of 0.5 doubles the lifetimes.
        if (ratio <= 0 || !isInstalled)
            return;
        attackSpeedMultiplier = ratio;
        ApplyAttackSpeedMultiplier();
    }

    /// <summary>
    /// A slower gun's particles live longer, so that they reach as far when they also fly more slowly.
    /// </summary>
    public override void ApplyAttackSpeedMultiplier() =>
        ScaleLifetimes(CalculateParticleLifetime(1 / attackSpeedMultiplier));

    public override void ApplySpeedOfBulletMultiplier()
    {
        if (!hasInstalledGunParticleInfo)
            return;
        foreach (var gun in guns)
            gun.gunDetail.StartSpeed = gun.gunDetailSaved.startSpeed * speedOfBulletMultiplier;
    }

    public virtual float CalculateParticleLifetime(float lifetime) => lifetime;

    protected abstract IEnumerator DoActionShot();

    protected void ScaleLifetimes(float factor)
    {
        if (!hasInstalledGunParticleInfo)
            return;
        foreach (var gun in guns)
            gun.gunDetail.StartLifetime = gun.gunDetailSaved.startLifetime * factor;
    }

    protected override void OnInstalled(GunInfo? gunInfo)
    {
        // A second backup would take values that are already multiplied as the base, so later
        // installs skip this.
        if (hasInstalledGunParticleInfo)
            return;
        hasInstalledGunParticleInfo = true;
        foreach (var gun in guns)
        {
            gun.BackUpGunDetail();
            gun.myParticleSystemTrigger.Install();
        }
    }

    protected override void OnStopped() => shotAction?.Stop();
}
