using System.Reflection;

namespace Vortelin.Game;

/// <summary>
/// The stat bonuses that a mount or pet carries through a battle. Skills and equipment add to them; guns, bullets,
/// drops and timers read them. Percentages are in points: 10 means 10 % more.
/// </summary>
public sealed class CharactorParameterBonus
{
    private static readonly FieldInfo[] Numbers = Array.FindAll(
        typeof(CharactorParameterBonus).GetFields(),
        member => member.FieldType == typeof(float)
    );

    // Always in force.
    public float percentDamageBonus;
    public float criticalChanceBonus;
    public float percentAtkSpeedBonus;
    public float damageBonus;
    public float percentDamageBonusFromPowerUp;

    // A mount's gifts to its pets.
    public float percentDamageBonusBuffToPet;
    public float percentAtkSpeedBonusBuffToPet;
    public float criticalChanceBonusBuffToPet;

    // Applied by the gun while their condition holds.
    public float criticalChanceBonusWhenShootMiss;
    public float criticalChanceBonusWhenFightBoss;
    public float percentDamageBonusWhenFightBoss;
    public float criticalBonusWhenMountStandStill;
    public float percentStatusEffectAppearBonusWhenMissBefore;
    public float percentDamageBonusWhenHaveManyEnemiesInScreen;
    public float percentDamageBonusWhenBeSurrounded;
    public float percentAtkSpeedBonusWhenBeBleeding;
    public float percentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill;
    public float criticalChanceBonusInTheMomentAfterUsingSpecialSkill;
    public float percentDamageBonusAfterUsingSpecialSkill;
    public float criticalChanceBonusAfterUsingSpecialSkill;
    public float percentAtkSpeedBonusAfterUsingSpecialSkill;
    public float percentDamageBonusAfterThreeTimesShot;
    public float criticalChanceBonusAfterThreeTimesShot;

    // Applied by the bullet, depending on what it hits.
    public float percentDamageBonusWhenEnemyClose;
    public float criticalChanceBonusWhenEnemyClose;
    public float percentDamageBonusWhenEnemyIsUnbenefitcal;
    public float percentDamageBonusWhenEnemyIsWeak;
    public float percentDamageBonusWhenEnemyHasElementalAbuse;
    public float percentDamageBonusToNextTarget;
    public float criticalChanceBonusToNextTarget;
    public float killIfPercentHpOfEnemyRemain;
    public float percentDamageBonusAtFirstHit;
    public float criticalChanceBonusAtFirstHit;
    public float percentDamageBonusVsFireMonster;
    public float percentDamageBonusVsWaterMonster;
    public float percentDamageBonusVsWoodMonster;
    public float criticalChanceBonusVsFireMonster;
    public float criticalChanceBonusVsWaterMonster;
    public float criticalChanceBonusVsWoodMonster;

    // Status effects.
    public float percentStatusEffectAppearBonus;
    public float percentStatusEffectTimeBonus;

    // Power-ups and the special skill.
    public float percentDecreaseSpecialSkillCountdown;
    public float percentIncreaseChangeToDropSpecialSkillPowerUp;
    public float percentTimeUseDoubleScoreBonus;
    public float percentTimeUseAtkPowerUpBonus;
    public float percentDamageSpecialSkillBonus;

    // Rewards.
    public float percentGetDoubleCoinFromMonster;
    public float percentGoldCollectedBonus;
    public float percentScoreCollectedBonus;
    public float percentExpBonusToPet;
    public float percentValueDropEggEarly;
    public float percentDecreaseMagicalChestCountdown;

    // Status effects that equipment gives to the shots of a mount of the matching element.
    public FreezeStatusEffectInfo freezeStatusEffectBonus = new();
    public PoisonStatusEffectInfo poisonStatusEffectBonus = new();
    public BurnStatusEffectInfo burnStatusEffectBonus = new();

    // Skills that keep a running total of their own.
    public SkillComboStrikeValueLevelDetail comboStrikeValueDetail = new();
    public SkillBloodThirstyValueDetail bloodThirstyValueDetail = new();
    public SkillBerserkValueLevelDetail berserkValueDetail = new();

    /// <summary>The host's guns that watch its conditional skills, the longest armed first.</summary>
    public readonly List<IGunController> armedGuns = [];

    // How much of each conditional bonus is in force now; the gun keeps these up to date.
    public float _tmpTotalPercentStatusEffectAppearBonusWhenMissBefore;
    public float _tmpTotalCriticalChanceBonusWhenShootMiss;
    public float _tmpTotalCriticalChanceBonusWhenFightBoss;
    public float _tmpTotalPercentDamageBonusWhenFightBoss;
    public float _tmpTotalCriticalBonusWhenMountStandStill;
    public float _tmpTotalPercentDamageBonusWhenHaveManyEnemiesInScreen;
    public float _tmpTotalPercentDamageBonusWhenBeSurrounded;
    public float _tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill;
    public float _tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill;
    public float _tmpTotalPercentDamageBonusAfterUsingSpecialSkill;
    public float _tmpTotalCriticalChanceBonusAfterUsingSpecialSkill;
    public float _tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill;
    public float _tmpTotalPercentAtkSpeedBonusWhenBeBleeding;
    public float _tmpTotalPercentDamageBonusAfterThreeTimesShot;
    public float _tmpTotalCriticalChanceBonusAfterThreeTimesShot;

    public float totalPercentDamageBonus =>
        percentDamageBonus
        + _tmpTotalPercentDamageBonusWhenFightBoss
        + comboStrikeValueDetail.totalPercentDamageBonus
        + percentDamageBonusFromPowerUp
        + _tmpTotalPercentDamageBonusAfterUsingSpecialSkill
        + _tmpTotalPercentDamageBonusWhenBeSurrounded
        + _tmpTotalPercentDamageBonusAfterThreeTimesShot
        + _tmpTotalPercentDamageBonusWhenHaveManyEnemiesInScreen
        + bloodThirstyValueDetail.totalPercentDamageBonus;

    public float totalCriticalChanceBonus =>
        criticalChanceBonus
        + _tmpTotalCriticalChanceBonusWhenShootMiss
        + _tmpTotalCriticalChanceBonusWhenFightBoss
        + _tmpTotalCriticalBonusWhenMountStandStill
        + _tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill
        + _tmpTotalCriticalChanceBonusAfterUsingSpecialSkill
        + _tmpTotalCriticalChanceBonusAfterThreeTimesShot;

    public float totalPercentAttackSpeedBonus =>
        percentAtkSpeedBonus
        + berserkValueDetail.totalpercentAtkSpeedBonus
        + _tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill
        + _tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill
        + _tmpTotalPercentAtkSpeedBonusWhenBeBleeding;

    /// <summary>Clears every bonus, in place: guns and bullets hold on to this object.</summary>
    public void ResetData()
    {
        // Found rather than listed, since a number left out would stack with every new install.
        foreach (var number in Numbers)
            number.SetValue(this, 0f);

        freezeStatusEffectBonus = new();
        poisonStatusEffectBonus = new();
        burnStatusEffectBonus = new();
        comboStrikeValueDetail = new();
        bloodThirstyValueDetail = new();
        berserkValueDetail = new();
    }
}
