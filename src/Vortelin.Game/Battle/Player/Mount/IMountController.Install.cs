/*
 * Prepares a mount for battle in steps whose order matters. Install resets the state, sets the hit
 * points and wires the gun to the hooks; passive skills and equipment then fill parameterBonus,
 * and InstallGun builds the gun from it. From then on the rest of the mount steers the gun largely
 * by raising hooks in myCallbackManager. InstallGun raises one of these itself, which readies the
 * blast for a revival.
 */
namespace Vortelin.Game;

public abstract partial class IMountController
{
    private const float ReviveBlastDamageFactor = 10;
    private const float SlowedShotRate = 0.5f;

    public virtual void Install(MountDetail mountDetail)
    {
        if (isInstalled)
            return;

        this.mountDetail = mountDetail;
        Install(mountDetail.level, mountDetail.myInfo.gunInfo);
    }

    /// <summary>
    /// Needs mountDetail to be set already, even when called directly, since it reads the pick-up
    /// limit from there.
    /// </summary>
    public virtual void Install(int level, GunInfo? gunInfo)
    {
        if (isInstalled)
            return;

        SLog.Log($"INSTALL PLAYER! - level: {level}");

        currentState = State.none;
        currentLevelOfMount = level;
        itemLevelUpCollected = 0;
        maxItemLevelUpCanCollect = mountDetail.myInfo.maxItemLevelUpCanCollect;
        // Without a gun of its own, the call keeps the one that the mount already has.
        this.gunInfo = gunInfo ?? this.gunInfo;
        // Wipes the bonuses, so skills and equipment must be installed after this.
        parameterBonus.ResetData();
        RegisterAsCollector();
        hasShotSlowly = false;
        immortal = false;
        baseHp = hp = StartingHp();
        // Adds handlers with +=, so a second run would make each hook act twice; the isInstalled
        // check above prevents that.
        WireGunToHooks();
        PoolManagerForGamePlay.WarmUp(listPrefabNeedToCreateInPool);
        isInstalled = true;
    }

    public virtual void InstallForPartner(MountDetail mountDetail)
    {
        // Set before Install, because StartingHp reads it. Immortality is set after, because
        // Install clears it.
        isPartner = true;
        Install(mountDetail);
        immortal = true;
    }

    public virtual void InstallForMountInterChange(MountDetail mountDetail)
    {
        isMountInterChange = true;
        Install(mountDetail);
        immortal = true;
    }

    public void SetBeforeAppearingForPartner()
    {
        if (isInstalled && isPartner)
            WaitInTheWings();
    }

    public void SetBeforeAppearingForMountInterChange()
    {
        if (isInstalled && isMountInterChange)
            WaitInTheWings();
    }

    /// <summary>Call after the passive skills and the equipment, since the gun reads their bonuses.</summary>
    public virtual void InstallGun()
    {
        if (!isInstalled)
            return;

        // The growth value is a percentage: a basic damage of 50 with a growth of 20 gives 10
        // extra. It is assigned rather than added, so a repeated call doesn't pile it up.
        if (gunInfo != null)
            gunInfo.additionalDamage = gunInfo.basicDamage * MountData.GrowthValue(mountDetail.levelEvolution) / 100;

        gunController.currentElementOfBullet = element;
        gunController.SetParameterBonusFromHost(parameterBonus);
        gunController.Install(this, currentLevelOfMount, gunInfo);
        // Must follow the gun's Install, and precede the hook, since PrepareReviveBlast reads the
        // rated basicDamage.
        RateGun();
        myCallbackManager.onInstallGun?.Invoke();
    }

    public virtual void InstallActiveSkill()
    {
        foreach (var skill in mountDetail.activeSkills)
            UtilitiesForHost.InstallActiveSkillToHost(this, parameterBonus, skill);
    }

    public virtual void InstallPassiveSkill()
    {
        foreach (var skill in mountDetail.passiveSkills)
            UtilitiesForHost.InstallPassiveSkillToHost(this, parameterBonus, skill);
        OneShot.Raise(ref myCallbackManager.callbackLoadAuraFromSkill);
    }

    public virtual void InstallMyEquipment() =>
        InstallMyEquipment(mountDetail.weaponData, mountDetail.clothesData, mountDetail.jewelryData);

    public virtual void InstallMyEquipment(
        EquipmentItemData? weapon,
        EquipmentItemData? clothes,
        EquipmentItemData? jewel
    )
    {
        // OfType drops nulls, so an empty slot is passed over, and so is a missing stat below. The
        // substats list itself must exist, even if it is empty.
        foreach (var piece in new[] { weapon, clothes, jewel }.OfType<EquipmentItemData>())
        {
            // A partner's equipment comes from the network, and may lack a stat.
            foreach (var stat in piece.substats.Prepend(piece.primaryStat).OfType<EquipmentItemStatData>())
                UtilitiesForHost.InstallEquipmentToHost(this, parameterBonus, stat);
        }
    }

    private float StartingHp()
    {
        // The player's own mount gets full life. A partner's gets it only in a burning-life mode
        // and when it isn't an interchange mount; otherwise it has 1 hit point and falls at the
        // first hit.
        var hasFullLife = !isPartner || (!isMountInterChange && Mode.canBurningLife);
        return hasFullLife ? Battle.GetBaseHp : 1;
    }

    private void WaitInTheWings()
    {
        Position = Team.startPos;
        Battle.UpdateHeath(hp);
    }

    private void RegisterAsCollector()
    {
        // Both boxes go to all three containers, so gold, power-ups and items are each checked
        // against the body's collider and the magnet's.
        foreach (var box in new[] { myVirtualCollider, myMagnetAura })
        {
            Battle.itemGoldContainer.AddToColliderNeedToCheck(box);
            Battle.powerUpContainer.AddToColliderNeedToCheck(box);
            Battle.itemContainer.AddToColliderNeedToCheck(box);
        }
    }

    private void WireGunToHooks()
    {
        var hooks = myCallbackManager;
        hooks.onCollectItemLevelUp += RaiseGunLevel;
        hooks.onInstallGun += PrepareReviveBlast;
        hooks.onShot += StartGun;
        hooks.onBeginUseDualGun += () => UseBarrels(2);
        hooks.onFinishUseDualGun += () => UseBarrels(1);
        hooks.onBeginSilent += gunController.PauseShot;
        hooks.onFinishSilent += gunController.ResumeShot;
        // Slowed shots halve the attack speed. The finish hook resets the bullet speed multiplier
        // as well as the attack speed.
        hooks.onBeginShotSlowly += () => SetAtkSpeed(SlowedShotRate);
        hooks.onFinishShotSlowly += gunController.ResetAttackSpeedMultiplier;
        hooks.onFinishShotSlowly += gunController.ResetSpeedOfBulletMultiplier;
    }

    private void StartGun()
    {
        gunController.canAddParameterBonus = true;
        gunController.SetUpShot();
    }

    /// <summary>
    /// Only a GunParticleController can change its number of barrels; for another kind of gun this
    /// does nothing.
    /// </summary>
    private void UseBarrels(int count) =>
        (gunController as GunParticleController)?.SetUpShotWithNumGun(count, arrangeGunsAgain: true);

    private void RaiseGunLevel()
    {
        currentLevelOfMount++;
        gunController.InstallAgain(this, currentLevelOfMount);
        // InstallAgain sets the gun up for the new level, so the mount's attack and the ailments
        // have to be put on it again.
        RateGun();
    }

    /// <summary>Gives the gun what its table lacks: the attack of the mount's own level, and the equipment's ailments.</summary>
    private void RateGun()
    {
        var gun = gunController;
        gun.basicDamage = MountData.GetAtkPowerOfMountAtLevel(
            mountDetail,
            currentLevelOfMount,
            mountDetail.levelEvolution
        );
        // An ailment from the equipment replaces the gun's chance, strength and duration together.
        // When the bonus is null or its chance is zero, the gun keeps its own values. Burn and
        // poison follow the same rule.
        if (parameterBonus.freezeStatusEffectBonus is { currentSlowChance: > 0 } slow)
        {
            gun.basicSlowChance = slow.currentSlowChance;
            gun.basicPercentSpeedSlow = slow.currentPercentSpeedSlow;
            gun.basicTimeSlow = slow.currentTimeSlow;
        }

        if (parameterBonus.burnStatusEffectBonus is { currentBurnChance: > 0 } burn)
        {
            gun.basicBurnChance = burn.currentBurnChance;
            gun.basicPercentDamageBonusWhenBurn = burn.currentPercentDamageBonusWhenBurn;
            gun.basicTimeBurn = burn.currentTimeBurn;
        }

        if (parameterBonus.poisonStatusEffectBonus is { currentPoisonChance: > 0 } poison)
        {
            gun.basicPoisonChance = poison.currentPoisonChance;
            gun.basicTimePoison = poison.currentTimePoison;
            gun.basicDamagePoison = poison.currentDamagePoison;
        }

        // Comes last, once the basic values above are in place.
        gun.SetInfoAgain();
    }

    private void PrepareReviveBlast()
    {
        if (explosionReviveLauncher is not { } launcher)
            return;

        launcher.Install(this, 1, null);
        var blast = launcher.gunValueDetail.gunsLevelDetail[0];
        // Ten times the gun's damage, so a gun of 30 gives a blast of 300. The launcher and its
        // first level entry get the same figure.
        launcher.basicDamage = blast.damage = gunController.basicDamage * ReviveBlastDamageFactor;
        if (blast.bulletPrefab != null)
            Pools.Explosions.For(blast.bulletPrefab).Preload(1);
    }
}
