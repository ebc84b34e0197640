/*
 * Applies one equipment stat to a mount. InstallEquipmentToHost chooses by the stat's id: some ids
 * create a weapon under the mount's node, three can give a status effect, one makes the mount
 * immune, and the rest become sums in the parameterBonus passed in. Nothing here remembers what
 * was installed, so a second call with the same stat adds its value again or creates another
 * weapon.
 */
using static Vortelin.Game.EquipmentItemStatId;
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Game;

public static partial class UtilitiesForHost
{
    /// <summary>
    /// The stat's own value gives only the chance of a status effect; its length and strength are
    /// these fixed numbers for whichever mount gets it.
    /// </summary>
    private const float EquipmentStatusTime = 1;
    private const float EquipmentSlowPercent = 40;
    private const float EquipmentBurnPercent = 20;
    private const float EquipmentPoisonDamage = 40;

    public static void InstallEquipmentToHost(
        IMountController host,
        CharactorParameterBonus parameterBonus,
        EquipmentItemStatData stat
    )
    {
        var guns = Team.additionalGunLauncher;
        switch (stat.id)
        {
            // Each weapon is created on the mount's node and gets the stat's value through
            // InitFirst. If Create returns an object of another type, the cast gives null and
            // InitFirst is skipped.
            case ShootDancingSabre:
                (guns.weaponX00.Create(host.Node) as WeaponX00Controller)?.InitFirst(host, stat.value);
                break;
            case ShootMagicalBolts:
                (guns.weaponX01.Create(host.Node) as WeaponX01Controller)?.InitFirst(host, stat.value);
                break;
            case ShootPiercingSword:
                (guns.weaponX02.Create(host.Node) as WeaponX02Controller)?.InitFirst(host, stat.value);
                break;
            case SlowEnemyWhenAttack or BurnEnemyWhenAttack or PoisonEnemyWhenAttack:
                GiveStatusEffect(host, parameterBonus, stat);
                break;
            // The id alone decides here; stat.value isn't read.
            case Immune:
                host.SetImmune(true);
                break;
            default:
                AddStat(parameterBonus, stat.id, stat.value);
                break;
        }
    }

    /// <summary>Each status effect belongs to one element, and a mount of another gets nothing from it.</summary>
    private static void GiveStatusEffect(
        IMountController host,
        CharactorParameterBonus bonus,
        EquipmentItemStatData stat
    )
    {
        var level = host.currentLevelOfMount;
        // Id and element must match as a pair. A fire mount with BurnEnemyWhenAttack and value 10
        // gets a burn chance of 10, a time of 1 and a damage bonus of 20; a water mount with the
        // same stat matches no case, and its bonus stays as it was. Each match stores a new
        // object, so a later stat of the same kind replaces the earlier one instead of adding to
        // it.
        switch (stat.id, host.element)
        {
            case (SlowEnemyWhenAttack, Element.water):
                bonus.freezeStatusEffectBonus = new()
                {
                    level = level,
                    basicSlowChance = stat.value,
                    basicTimeSlow = EquipmentStatusTime,
                    basicPercentSpeedSlow = EquipmentSlowPercent,
                };
                break;
            case (BurnEnemyWhenAttack, Element.fire):
                bonus.burnStatusEffectBonus = new()
                {
                    level = level,
                    basicBurnChance = stat.value,
                    basicTimeBurn = EquipmentStatusTime,
                    basicPercentDamageBonusWhenBurn = EquipmentBurnPercent,
                };
                break;
            case (PoisonEnemyWhenAttack, Element.wood):
                bonus.poisonStatusEffectBonus = new()
                {
                    level = level,
                    basicPoisonChance = stat.value,
                    basicTimePoison = EquipmentStatusTime,
                    basicDamagePoison = EquipmentPoisonDamage,
                };
                break;
        }
    }

    /// <summary>
    /// The discard lets each arm be a compound assignment, run only for its id. Values add up:
    /// IncreaseMountAttack with 5 and then with 10 raises percentDamageBonus by 15. DropEggEarlier
    /// reaches the last arm when the battle can't drop eggs, and an id without an arm ends there
    /// too, changing nothing.
    /// </summary>
    private static void AddStat(CharactorParameterBonus bonus, EquipmentItemStatId id, float value) =>
        _ = id switch
        {
            IncreaseMountAttack => bonus.percentDamageBonus += value,
            IncreaseMountCriticalRate => bonus.criticalChanceBonus += value,
            IncreaseMountAttackSpeed => bonus.percentAtkSpeedBonus += value,
            IncreasePetAttack => bonus.percentDamageBonusBuffToPet += value,
            IncreasePetCriticalRate => bonus.criticalChanceBonusBuffToPet += value,
            IncreasePetAttackSpeed => bonus.percentAtkSpeedBonusBuffToPet += value,
            IncreaseMountDamageVSBoss => bonus.percentDamageBonusWhenFightBoss += value,
            IncreaseMountCriticalRateVSBoss => bonus.criticalChanceBonusWhenFightBoss += value,
            IncreaseMountFlatAttack => bonus.damageBonus += value,
            IncreaseDamageVsFireMonster => bonus.percentDamageBonusVsFireMonster += value,
            IncreaseDamageVsWaterMonster => bonus.percentDamageBonusVsWaterMonster += value,
            IncreaseDamageVsWoodMonster => bonus.percentDamageBonusVsWoodMonster += value,
            IncreaseCriticalRateVsFireMonster => bonus.criticalChanceBonusVsFireMonster += value,
            IncreaseCriticalRateVsWaterMonster => bonus.criticalChanceBonusVsWaterMonster += value,
            IncreaseCriticalRateVsWoodMonster => bonus.criticalChanceBonusVsWoodMonster += value,
            IncreaseScore => bonus.percentScoreCollectedBonus += value,
            IncreaseGold => bonus.percentGoldCollectedBonus += value,
            IncreasePetExp => bonus.percentExpBonusToPet += value,
            DropEggEarlier when GamePlayManager.instance.currentGamePlayInfo.canDropEgg =>
                bonus.percentValueDropEggEarly += value,
            DecreaseMagicalChestCountdown => bonus.percentDecreaseMagicalChestCountdown += value,
            IncreaseChangeToDropSpecialSkill => bonus.percentIncreaseChangeToDropSpecialSkillPowerUp += value,
            IncreasePercentTimeUseDoubleScore => bonus.percentTimeUseDoubleScoreBonus += value,
            IncreasePercentTimeUseDoubleGun => bonus.percentTimeUseAtkPowerUpBonus += value,
            IncreasePercentDamageBonusWhenUseSpecialSkill => bonus.percentDamageSpecialSkillBonus += value,
            _ => 0,
        };
}
