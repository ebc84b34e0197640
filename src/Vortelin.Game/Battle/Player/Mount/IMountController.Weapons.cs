/*
 * Gives the mount its attack power-ups. The temporary weapons go through TakeWeapon: the pickup
 * method chooses the launcher entry, damage percentage, duration and aura, and TakeWeapon checks
 * that the mount may take it, switches over from the previous power-up if needed, then installs
 * the weapon and starts it firing. GetItemWeapon stands apart: it leaves the installation to
 * UtilitiesForHost and passes no duration. The launcher belongs to the team, so an entry's
 * controller must already have been created before a temporary weapon can be taken.
 */
namespace Vortelin.Game;

public abstract partial class IMountController
{
    private const float TutorialFireStormTime = 10;

    /// <summary>
    /// Worked out again on each read from the team's base seconds, so a weapon gets the duration
    /// that holds at the moment of pickup.
    /// </summary>
    public float currentTimeUseWeaponThunderBall => AttackPowerUpTime(timeDurationOfState.basicTimeUseThunderBall);
    public float currentTimeUseWeaponIceBall => AttackPowerUpTime(timeDurationOfState.basicTimeUseIceBall);
    public float currentTimeUseWeaponIcePierce => AttackPowerUpTime(timeDurationOfState.basicTimeUseIcePierce);
    public float currentTimeUseWeaponHomingLeaf => AttackPowerUpTime(timeDurationOfState.basicTimeUseHomingLeaf);
    public float currentTimeUseWeaponThorn => AttackPowerUpTime(timeDurationOfState.basicTimeUseThorn);
    public float currentTimeUseWeaponFireStorm => AttackPowerUpTime(timeDurationOfState.basicTimeUseFireStorm);
    public float currentTimeUseWeaponFireAir => AttackPowerUpTime(timeDurationOfState.basicTimeUseFireAir);
    public float currentTimeUseWeaponFlyingLeaf => AttackPowerUpTime(timeDurationOfState.basicTimeUseFlyingLeaf);

    private static AdditionalGunLauncher Weapons => Team.additionalGunLauncher;

    public virtual void GetItemWeaponThunderBall() =>
        TakeWeapon(
            Weapons.weaponThunderBall,
            damagePercent: 291,
            currentTimeUseWeaponThunderBall,
            aura.atkPowerUpAuraBlueController
        );

    public virtual void GetItemWeaponIceBall() =>
        TakeWeapon(
            Weapons.weaponIceBall,
            damagePercent: 78,
            currentTimeUseWeaponIceBall,
            aura.atkPowerUpAuraBlueController
        );

    public virtual void GetItemWeaponIcePierce() =>
        TakeWeapon(
            Weapons.weaponIcePierce,
            damagePercent: 36,
            currentTimeUseWeaponIcePierce,
            aura.atkPowerUpAuraBlueController
        );

    public virtual void GetItemWeaponHomingLeaf() =>
        TakeWeapon(
            Weapons.weaponHomingLeaf,
            damagePercent: 53,
            currentTimeUseWeaponHomingLeaf,
            aura.atkPowerUpAuraGreenController
        );

    public virtual void GetItemWeaponThorn() =>
        TakeWeapon(
            Weapons.weaponThorn,
            damagePercent: 50,
            currentTimeUseWeaponThorn,
            aura.atkPowerUpAuraPurpleController
        );

    /// <summary>
    /// Shares the fire storm's base time, so tuning basicTimeUseFireStorm changes this weapon too.
    /// </summary>
    public virtual void GetItemWeaponSchoolFish() =>
        TakeWeapon(
            Weapons.weaponSchoolFish,
            damagePercent: 62,
            currentTimeUseWeaponFireStorm,
            aura.atkPowerUpAuraYellowController
        );

    public virtual void GetItemWeaponFlyingLeaf() =>
        TakeWeapon(
            Weapons.weaponFlyingLeaf,
            damagePercent: 75,
            currentTimeUseWeaponFlyingLeaf,
            aura.atkPowerUpAuraGreenController
        );

    /// <summary>
    /// Runs on the flying leaf's duration; a change to basicTimeUseFlyingLeaf reaches both weapons.
    /// </summary>
    public virtual void GetItemWeaponTanuki() =>
        TakeWeapon(
            Weapons.weaponTanuki,
            damagePercent: 75,
            currentTimeUseWeaponFlyingLeaf,
            aura.atkPowerUpAuraGreenController
        );

    /// <summary>
    /// In the tutorial the storm deals 46.5 percent, three quarters of the usual 62, and lasts a
    /// flat 10 seconds that skip AttackPowerUpTime.
    /// </summary>
    public virtual void GetItemWeaponFireStorm()
    {
        var isTutorial = GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial;
        TakeWeapon(
            Weapons.weaponFireStorm,
            damagePercent: isTutorial ? 46.5f : 62,
            isTutorial ? TutorialFireStormTime : currentTimeUseWeaponFireStorm,
            aura.atkPowerUpAuraYellowController
        );
    }

    public virtual void GetItemWeaponFireAir()
    {
        // TakeWeapon makes the same check but reports nothing back, so without this one a refused
        // pickup would still play the sound.
        if (!CanTakeAttackPowerUp)
            return;

        TakeWeapon(
            Weapons.weaponFireAir,
            damagePercent: 100,
            currentTimeUseWeaponFireAir,
            aura.atkPowerUpAuraYellowController
        );
        AudioManager.PlaySound(Sounds.usingPowerUpFireAir);
    }

    /// <summary>Arms the spread or homing shot, and returns it; null when it can't be taken.</summary>
    public virtual IWeaponXController? GetItemWeapon(IWeaponXController.Type weaponType) =>
        CanTakeAttackPowerUp ? UtilitiesForHost.InstallWeaponToHost(this, parameterBonus, weaponType) : null;

    /// <summary>Starts a temporary weapon, or its time afresh, dealing a percentage of the main gun's damage.</summary>
    private void TakeWeapon(
        AdditionalGunDetail entry,
        float damagePercent,
        float duration,
        AuraAttackPowerUpController? weaponAura
    )
    {
        // An entry's controller is null until its Create has run, and then it is the instance last
        // asked for. A null or a weapon of another kind ends the call with no effect.
        if (!CanTakeAttackPowerUp || entry.controller is not WeaponTemporaryController weapon)
            return;

        // Only an idle weapon replaces the current power-up, leaving its own SetUpStopShot as the
        // way to end it. Taking the same weapon while it runs skips the switch and just installs
        // it again with the full duration.
        if (weapon.myState == WeaponTemporaryController.State.None)
            SwitchAttackPowerUp(weaponAura, weapon.SetUpStopShot);
        weapon.Install(this, damagePercent, duration, aura.HideAttackAura);
        weapon.SetUpShot();
    }
}
