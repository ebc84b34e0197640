/*
 * Turns a passive skill into the costs and texts that the skill rows show. Costs are looked up in
 * MountData, while the name and the unit come from main value detail 0 of the skill's info. A
 * skill without info still gets a text from both label methods.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>How screens label a passive skill's main value, and what its next level costs a mount.</summary>
public static class PassiveSkillView
{
    /// <summary>
    /// The price is looked up by the level that the skill has now, not by the one it would reach.
    /// </summary>
    public static int GetSoulStoneAmountToUpgrade(PassiveSkillDetail skill) =>
        MountData.SoulStoneNeedToUpgradePassiveSkill(skill.level);

    public static int GetGoldAmountToUpgrade(PassiveSkillDetail skill) =>
        MountData.GoldNeedToUpgradePassiveSkill(skill.level);

    /// <summary>
    /// The key is null when the info is missing or its kind has no label; the fixed word then
    /// stands in without a lookup.
    /// </summary>
    public static string GetMainStatName(PassiveSkillDetail skill) =>
        NameKeyOf(skill.myInfo?.GetMainValueDetail(0).typeNameValue) is { } key ? Loc.Get(key) : "Unknow";

    public static string GetMainStatUnit(PassiveSkillDetail skill) =>
        skill.myInfo?.GetMainValueDetail(0).typeValue switch
        {
            TypeValue.Percent => Loc.Get("MountPetDetail/SkillUnitPercent"),
            TypeValue.Second => Loc.Get("MountPetDetail/SkillUnitSec"),
            _ => "",
        };

    /// <summary>
    /// Related kinds share a label, as ATK_Speed and ATK_SpeedBonus do. A new kind needs an arm
    /// here to get a name.
    /// </summary>
    private static string? NameKeyOf(TypeNameValue? kind) =>
        kind switch
        {
            TypeNameValue.HP => "MountPetDetail/SkillStatHp",
            TypeNameValue.ATK_Damage or TypeNameValue.ATK_DamageBonus or TypeNameValue.ATK_DamageBonusToPet =>
                "MountPetDetail/SkillStatDamage",
            TypeNameValue.ATK_Speed or TypeNameValue.ATK_SpeedBonus => "MountPetDetail/SkillStatAtkSpeed",
            TypeNameValue.CRIT_Bonus => "MountPetDetail/SkillStatCritical",
            TypeNameValue.ATK_DamageLimit => "MountPetDetail/SkillStatDmgLimit",
            TypeNameValue.ExpBonusToPet => "MountPetDetail/SkillStatPetExp",
            TypeNameValue.GoldBonus => "MountPetDetail/SkillStatGold",
            TypeNameValue.ScoreBonus => "MountPetDetail/SkillStatScore",
            TypeNameValue.Rate or TypeNameValue.RateBonus => "MountPetDetail/SkillStatRate",
            TypeNameValue.Duration or TypeNameValue.DurationBonus => "MountPetDetail/SkillStatDuration",
            TypeNameValue.Cooldown => "MountPetDetail/SkillStatCooldown",
            _ => null,
        };
}
