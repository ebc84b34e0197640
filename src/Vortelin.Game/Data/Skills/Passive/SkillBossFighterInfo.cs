/*
 * Defines the boss-fight damage skill by passing its kind, value name, unit and level text to the
 * generic base, which reads each level's figure through MainValue.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage in boss fights.</summary>
public sealed class SkillBossFighterInfo()
    : LevelledPassiveSkillInfo<SkillBossFighterValueLevelDetail>(
        Type.BossFighter,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Boss Fighter Lv "
    )
{
    protected override float MainValue(SkillBossFighterValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillBossFighterInfo"/>.</summary>
public sealed class SkillBossFighterValueLevelDetail
{
    /// <summary>
    /// Percentage bonus for one level; no boss check is made here.
    /// </summary>
    public float percentDamageBonus;
}
