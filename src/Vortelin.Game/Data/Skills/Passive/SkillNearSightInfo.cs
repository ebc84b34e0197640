/*
 * Describes the close-range critical skill, the counterpart of SkillCloseCombatInfo with
 * CRIT_Bonus in place of a damage bonus.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance against nearby enemies.</summary>
public sealed class SkillNearSightInfo()
    : LevelledPassiveSkillInfo<SkillNearSightValueLevelDetail>(
        Type.NearSight,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Strafe Lv "
    )
{
    /// <summary>
    /// The result is presented as a percentage, so a replacement field must be in the same unit.
    /// </summary>
    protected override float MainValue(SkillNearSightValueLevelDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillNearSightInfo"/>.</summary>
public sealed class SkillNearSightValueLevelDetail
{
    public float criticalBonus;
}
