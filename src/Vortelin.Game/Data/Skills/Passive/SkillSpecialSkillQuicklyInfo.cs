/*
 * Describes the cooldown skill, registered under the kind QuickCooldown and not under its class
 * name, with a percentage as its value.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Shortens the special skill's cooldown.</summary>
public sealed class SkillSpecialSkillQuicklyInfo()
    : LevelledPassiveSkillInfo<SkillSpecialSkillQuicklyLevelDetail>(
        Type.QuickCooldown,
        TypeNameValue.Cooldown,
        TypeValue.Percent,
        "Skill Special Skill Quickly Lv "
    )
{
    /// <summary>
    /// Returns the size of the cut as stored, so a larger number means a shorter cooldown, not a
    /// longer one.
    /// </summary>
    protected override float MainValue(SkillSpecialSkillQuicklyLevelDetail level) => level.percentDecreaseCooldown;
}

/// <summary>One level of <see cref="SkillSpecialSkillQuicklyInfo"/>.</summary>
public sealed class SkillSpecialSkillQuicklyLevelDetail
{
    public float percentDecreaseCooldown;
}
