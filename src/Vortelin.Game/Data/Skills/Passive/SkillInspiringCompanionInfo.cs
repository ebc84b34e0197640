/*
 * Describes a mount skill whose percentage goes to pet experience, using the generic base for
 * levels and IMountSkillInfo to mark it as a mount's.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the experience that pets earn.</summary>
public sealed class SkillInspiringCompanionInfo()
    : LevelledPassiveSkillInfo<SkillInspiringCompanionValueLevelDetail>(
        Type.InspiringCompanion,
        TypeNameValue.ExpBonusToPet,
        TypeValue.Percent,
        "Skill Inspiring Companion Lv "
    ),
        IMountSkillInfo
{
    protected override float MainValue(SkillInspiringCompanionValueLevelDetail level) => level.percentExpBonusToPet;
}

/// <summary>One level of <see cref="SkillInspiringCompanionInfo"/>.</summary>
public sealed class SkillInspiringCompanionValueLevelDetail
{
    /// <summary>
    /// Must stay paired with ExpBonusToPet above, the name under which MainValue's result is
    /// presented.
    /// </summary>
    public float percentExpBonusToPet;
}
