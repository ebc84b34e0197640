namespace Vortelin.Game;

/// <summary>
/// A weapon from a power-up, which fires more at once with each level-up item that the mount collects.
/// </summary>
public abstract class ItemWeaponController<TGun> : BoundWeaponController<TGun>
    where TGun : IGunController
{
    private const float DefaultPercent = 30;

    /// <summary>The highest number of items that indexes the table; more take its last entry.</summary>
    public int maxLevel = 5;

    /// <summary>How many it fires at once, by the number of level-up items.</summary>
    public List<int> configNumberGunActive = [];
    public float percentAttackSpeedFromHost = DefaultPercent;

    protected ItemWeaponController() => percentDamageFromHost = DefaultPercent;

    public void Initialize(IMountController host, CharactorParameterBonus? parameterBonus)
    {
        if (TryBind(host))
            gun.SetParameterBonusFromHost(parameterBonus);
    }

    public int GetNumberBulletActive(int level)
    {
        if (configNumberGunActive.Count == 0 || level < 0)
            return 0;
        return level >= configNumberGunActive.Count || level > maxLevel
            ? configNumberGunActive[^1]
            : configNumberGunActive[level];
    }

    public override void SetUpHostGetPowerUp()
    {
        if (isInstalled && host != null)
            RecalculateGunConfig(host);
    }

    public void RecalculateGunConfig(IMountController myHost)
    {
        gun.basicAttackSpeed = myHost.gunController.basicAttackSpeed * percentAttackSpeedFromHost / 100;
        var (level, count) = (myHost.itemLevelUpCollected, GetNumberBulletActive(myHost.itemLevelUpCollected));
        SetBulletCount(count);
        TakeDamageShare(gun);
        SLog.Log($"<######> <Weapon of item> level up: {level} ; number of bullet: {count}");
    }

    protected abstract void SetBulletCount(int count);
}

/// <summary>The weapon of the spread-shot and homing-shot power-ups.</summary>
public sealed class WeaponSpreadController : ItemWeaponController<GunSpreadAlternateController>
{
    protected override void SetBulletCount(int count) => gun.numerOfBulletPerWave = count;
}

/// <summary>An item weapon that switches on more emitters of a particle gun.</summary>
public sealed class WeaponParticleController : ItemWeaponController<GunParticleController>
{
    protected override void SetBulletCount(int count) => gun.numGunActive = count;
}
