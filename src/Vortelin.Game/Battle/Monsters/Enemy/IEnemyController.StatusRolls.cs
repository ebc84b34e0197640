/*
 * Decides for each hit which of a shot's status effects take hold, and how strongly.
 * SetStatusEffect rolls cold, poison and burn through RollAilments, then knock-back, and last
 * passes on paralysis, which has no roll. A roll that comes up hands over to the matching SetUp
 * method, which starts the effect. Resistance weakens the amount of a slow, poison or burn, but
 * lowers the chance of a freeze; knock-back and paralysis ignore it.
 */
namespace Vortelin.Game;

// Whether a shot's status effects take hold.
public abstract partial class IEnemyController
{
    public enum StatusRoll
    {
        /// <summary>The shot has no such effect, or the enemy is immune to it.</summary>
        None = 0,
        /// <summary>
        /// The effect was rolled for and failed. It is kept apart from None so that RollAilments
        /// reports a miss only after a real roll.
        /// </summary>
        Missed = 1,
        Applied = 2,
    }

    private const float Immune = 100;

    // A mode's immunities belong to this life; the kind's record is shared with every other battle.
    private bool isImmuneToCold;
    private bool isImmuneToPoison;

    public ResistanceDetail resistanceDetail => Data.resistanceDetail;
    public float currentColdResistance => isImmuneToCold ? Immune : Percent(resistanceDetail.coldResistance);
    public float currentPoisonResistance => isImmuneToPoison ? Immune : Percent(resistanceDetail.poisonResistance);
    public float currentBurnedResistance => Percent(resistanceDetail.burnedResistance);

    /// <summary>The last hit's own knock-back took hold.</summary>
    public bool isKnockBackByBullet { get; private set; }

    public float GetActuallyFreezingChance(float chance) => Resisted(chance, currentColdResistance);

    public float GetActuallyPercentSpeedSlow(float percent) => Resisted(percent, currentColdResistance);

    /// <summary>
    /// Armour turns the damage into a flat 1, whatever the shot or the resistance; SetUpPoison adds
    /// that to the total taken at each tick.
    /// </summary>
    public float GetActuallyDamagedByPoison(float damage) => hasArmor ? 1 : Resisted(damage, currentPoisonResistance);

    public float GetActuallyPercentDamageBonusWhenBeBurned(float percent) => Resisted(percent, currentBurnedResistance);

    public virtual void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        RollAilments(bulletInfo);
        // The push goes before paralysis because monsters refuse to be paralysed while a
        // knock-back plays.
        isKnockBackByBullet = SetStatusEffectKnockback(bulletInfo, posOfHit);
        if (bulletInfo.valueDetail.canParalyzed)
            SetUpParalyzed();
    }

    public virtual StatusRoll SetStatusEffectCold(IBulletInfo bulletInfo)
    {
        if (!bulletInfo.canSlowEnemy && !bulletInfo.canFreezeEnemy)
            return StatusRoll.None;
        if (currentColdResistance >= Immune)
        {
            CreateEffectAntiCold();
            return StatusRoll.None;
        }

        var shot = bulletInfo.valueDetail;
        if (!bulletInfo.canSlowEnemy)
            return RollFreeze(shot) ? StatusRoll.Applied : StatusRoll.Missed;
        if (!Roll(shot.slowChance))
            return StatusRoll.Missed;
        // Freezing goes first because SetUpSlow skips its tint and its tally for an enemy that is
        // already frozen; the other way round, one shot could be counted twice. The result can be
        // dropped, as the slow already makes this Applied.
        if (bulletInfo.canFreezeEnemy)
            RollFreeze(shot);
        SetUpSlow(shot.timeSlow, GetActuallyPercentSpeedSlow(shot.percentSpeedSlow));
        return StatusRoll.Applied;
    }

    public virtual StatusRoll SetStatusEffectPoison(IBulletInfo bulletInfo)
    {
        if (!bulletInfo.canPoisonedEnemy)
            return StatusRoll.None;
        if (currentPoisonResistance >= Immune)
        {
            CreateEffectAntiPoison();
            return StatusRoll.None;
        }

        var shot = bulletInfo.valueDetail;
        if (!Roll(shot.poisonChance))
            return StatusRoll.Missed;
        SetUpPoison(bulletInfo, shot.timePoison, GetActuallyDamagedByPoison(shot.damagePoison));
        return StatusRoll.Applied;
    }

    public virtual StatusRoll SetStatusEffectBurned(IBulletInfo bulletInfo)
    {
        if (!bulletInfo.canBurnEnemy || currentBurnedResistance >= Immune)
            return StatusRoll.None;
        var shot = bulletInfo.valueDetail;
        if (!Roll(shot.burnChance))
            return StatusRoll.Missed;
        SetUpBurned(shot.timeBurn, GetActuallyPercentDamageBonusWhenBeBurned(shot.percentDamageBonusWhenBurn));
        return StatusRoll.Applied;
    }

    public virtual bool SetStatusEffectKnockback(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        var push = bulletInfo.valueDetail.knockBackInfo;
        // The returned value tells how the roll went; SetUpKnockBack may still refuse the push, as
        // it does by default for a monster in a dark hole.
        if (!bulletInfo.canKnockBack || !Roll(push.knockBackChance))
            return false;
        SetUpKnockBack(push.timeKnockBack, push.knockBackRange, bulletInfo, posOfHit);
        return true;
    }

    protected static bool Roll(float percentChance) => percentChance > Rng.Range(0, 100);

    /// <summary>
    /// Rolls what the shot has of cold, poison and burn, and tells the shooter's passive skills how that went.
    /// </summary>
    protected void RollAilments(IBulletInfo bulletInfo)
    {
        // The three results are stored first so that each effect gets its roll; calls chained in
        // the condition would stop at the first Applied. One success outweighs the misses, so at
        // most one of the callbacks runs.
        var cold = SetStatusEffectCold(bulletInfo);
        var poison = SetStatusEffectPoison(bulletInfo);
        var burn = SetStatusEffectBurned(bulletInfo);
        if (cold == StatusRoll.Applied || poison == StatusRoll.Applied || burn == StatusRoll.Applied)
            bulletInfo.callbackShotHitEffectConditionBefore?.Invoke();
        else if (cold == StatusRoll.Missed || poison == StatusRoll.Missed || burn == StatusRoll.Missed)
            bulletInfo.callbackShotMissEffectConditionBefore?.Invoke();
    }

    /// <summary>
    /// Keeps Resisted from changing the sign: a resistance of 120 would turn a slow of 50 into -10.
    /// </summary>
    private static float Percent(float value) => Maths.Clamp(value, 0, 100);

    /// <summary>
    /// A slow of 40 against a resistance of 25 becomes 75 * 40 / 100 = 30.
    /// </summary>
    private static float Resisted(float value, float resistance) => (100 - resistance) * value / 100;

    /// <summary>
    /// The slow chance scales the freezing chance before resistance does: 40 with a slow chance of
    /// 50 gives 20, and a cold resistance of 25 leaves 15.
    /// </summary>
    private bool RollFreeze(BulletValueDetail shot)
    {
        if (!Roll(GetActuallyFreezingChance(shot.freezingChance * shot.slowChance / 100)))
            return false;
        SetUpFreeze(shot.timeFreezing);
        return true;
    }
}
