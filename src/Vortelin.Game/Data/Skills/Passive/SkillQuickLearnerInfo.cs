/*
 * Describes a mount skill whose damage bonus is tied to level-up power-ups, with the base class
 * reading the figure for a level through MainValue.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage with every level-up power-up.</summary>
public sealed class SkillQuickLearnerInfo()
    : LevelledPassiveSkillInfo<SkillQuickLearnerValueLevelDetail>(
        Type.QuickLearner,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Quick Learner Lv "
    ),
        IMountSkillInfo
{
    protected override float MainValue(SkillQuickLearnerValueLevelDetail level) => level.percentDamageFromPowerUpBonus;
}

/// <summary>One level of <see cref="SkillQuickLearnerInfo"/>.</summary>
public sealed class SkillQuickLearnerValueLevelDetail
{
    /// <summary>
    /// Depends only on the skill's level; the number of power-ups collected is not stored here.
    /// </summary>
    public float percentDamageFromPowerUpBonus;
}
