/*
 * Describes the close-range damage skill to the generic base, which supplies a level record and
 * gets back the one number that stands for it.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage against nearby enemies.</summary>
public sealed class SkillCloseCombatInfo()
    : LevelledPassiveSkillInfo<SkillCloseCombatValueLevelDetail>(
        Type.CloseCombat,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Close Combat Lv "
    )
{
    protected override float MainValue(SkillCloseCombatValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillCloseCombatInfo"/>.</summary>
public sealed class SkillCloseCombatValueLevelDetail
{
    /// <summary>
    /// Holds only the bonus; neither class here measures distance or sets a range.
    /// </summary>
    public float percentDamageBonus;
}
