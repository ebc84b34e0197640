/*
 * Describes a plain damage skill, whose kind, label and unit are fixed in the base constructor
 * call while its strength comes from the level record.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage.</summary>
public sealed class SkillGreatAmmunitionInfo()
    : LevelledPassiveSkillInfo<SkillGreatAmmunitionValueDetail>(
        Type.GreatAmmunition,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Great Ammunition Lv "
    )
{
    protected override float MainValue(SkillGreatAmmunitionValueDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillGreatAmmunitionInfo"/>.</summary>
public sealed class SkillGreatAmmunitionValueDetail
{
    /// <summary>
    /// Shown as ATK_DamageBonus in percent, so it is relative, not a flat amount.
    /// </summary>
    public float percentDamageBonus;
}
