namespace Vortelin.Game;

/// <summary>The numbers of one shot. Chances and percentages are in percent, times in seconds.</summary>
public sealed class BulletValueDetail
{
    public ICharacterController.Element element;
    public float damageBasic = 100;

    /// <summary>Takes the place of <see cref="damageBasic"/> against armour.</summary>
    public float armorPierceDamage = 1;

    /// <summary>Every full hundred is one certain critical.</summary>
    public float criticalChance;
    public float freezingChance;
    public float timeFreezing;
    public float slowChance;
    public float timeSlow;
    public float percentSpeedSlow;
    public float poisonChance;
    public float timePoison;
    public float damagePoison;
    public float burnChance;
    public float timeBurn;
    public float percentDamageBonusWhenBurn;
    public bool canParalyzed;

    /// <summary>Shared with the gun that fired: never change it through a shot.</summary>
    public KnockBackInfo knockBackInfo = new();

    /// <summary>A last factor on the damage, for a target that takes only a share of it.</summary>
    public float FinalDamageRatio { get; set; } = 1;

    public void ResetData()
    {
        CopyFrom(new BulletValueDetail { element = element, canParalyzed = canParalyzed });
        FinalDamageRatio = 1;
    }

    internal void CopyFrom(IGunController gun)
    {
        element = gun.currentElementOfBullet;
        damageBasic = gun.currentDamageOfBullet;
        armorPierceDamage = gun.currentArmorPierceDamage;
        criticalChance = gun.currentCriticalChance;
        freezingChance = gun.currentFreezingChance;
        timeFreezing = gun.currentTimeFreezing;
        slowChance = gun.currentSlowChance;
        timeSlow = gun.currentTimeSlow;
        percentSpeedSlow = gun.currentPercentSpeedSlow;
        poisonChance = gun.currentPoisonChance;
        timePoison = gun.currentTimePoison;
        damagePoison = gun.currentDamagePoison;
        burnChance = gun.currentBurnChance;
        timeBurn = gun.currentTimeBurn;
        percentDamageBonusWhenBurn = gun.currentPercentDamageBonusWhenBurn;
        knockBackInfo = gun.currentKnockBackInfo;
        canParalyzed = gun.gunValueDetail.canParalyzed;
    }

    internal void CopyFrom(BulletValueDetail other)
    {
        element = other.element;
        damageBasic = other.damageBasic;
        armorPierceDamage = other.armorPierceDamage;
        criticalChance = other.criticalChance;
        freezingChance = other.freezingChance;
        timeFreezing = other.timeFreezing;
        slowChance = other.slowChance;
        timeSlow = other.timeSlow;
        percentSpeedSlow = other.percentSpeedSlow;
        poisonChance = other.poisonChance;
        timePoison = other.timePoison;
        damagePoison = other.damagePoison;
        burnChance = other.burnChance;
        timeBurn = other.timeBurn;
        percentDamageBonusWhenBurn = other.percentDamageBonusWhenBurn;
        knockBackInfo = other.knockBackInfo;
        canParalyzed = other.canParalyzed;
    }
}
