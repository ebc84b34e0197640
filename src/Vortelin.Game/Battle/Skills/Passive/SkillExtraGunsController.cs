/*
 * Drives one additional gun that takes its level, bonus and element from the mount; SetUpShot
 * starts it only once a level-up item has been collected.
 */
namespace Vortelin.Game;

/// <summary>A copy of the mount's gun, which wakes with the first level-up power-up and quickens with each.</summary>
public sealed class SkillExtraGunsController : GunSkillController<SkillExtraGunsValueLevelDetail>
{
    public override void SetUpShot()
    {
        if (isInstalled && host.itemLevelUpCollected > 0)
            base.SetUpShot();
    }

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        base.Subscribe(mountEvents);
        mountEvents.onStopShooting += SetUpStopShot;
    }

    protected override void OnInstall()
    {
        gun.currentElementOfBullet = host.element;
        gun.Install(host, host.currentLevelOfMount, host.gunInfo);
        gun.SetParameterBonusFromHost(host.parameterBonus);
        gun.basicAttackSpeed = Row.atkSpeed;
    }

    protected override void OnHostLevelUp()
    {
        gun.SetParameterBonusFromHost(host.parameterBonus);
        gun.InstallAgain(host, host.currentLevelOfMount);
        // Worked out from the row each time, so repeats do not pile up: a base of 2 with 0.5 per
        // item gives 3.5 after three.
        gun.basicAttackSpeed = Row.atkSpeed + Row.atkSpeedIncreasePerItemLevelUp * host.itemLevelUpCollected;
        if (host.gunController.canShot || host.isSilent)
            gun.SetUpShot();
        // Started first and then paused, so under silence the gun ends up paused rather than never
        // started.
        if (host.isSilent)
            gun.PauseShot();
    }
}
