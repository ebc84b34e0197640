/*
 * Describes the general critical-chance skill, which shares its label and unit with
 * SkillBossSharpshooterInfo but has a separate kind and level type.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance.</summary>
public sealed class SkillSharpshooterInfo()
    : LevelledPassiveSkillInfo<SkillSharpshooterValueLevelDetail>(
        Type.Sharpshooter,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Sharpshooter Lv "
    )
{
    /// <summary>
    /// Gives the level's figure unchanged, with no clamp on large or negative values.
    /// </summary>
    protected override float MainValue(SkillSharpshooterValueLevelDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillSharpshooterInfo"/>.</summary>
public sealed class SkillSharpshooterValueLevelDetail
{
    public float criticalBonus;
}
