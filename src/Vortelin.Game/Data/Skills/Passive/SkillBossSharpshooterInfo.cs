/*
 * Describes the boss-fight critical skill as a percentage under CRIT_Bonus, with the base class
 * getting a level's figure from the MainValue override.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance in boss fights.</summary>
public sealed class SkillBossSharpshooterInfo()
    : LevelledPassiveSkillInfo<SkillBossSharpshooterValueLevelDetail>(
        Type.BossSharpshooter,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Boss Sharpshooter Lv "
    )
{
    protected override float MainValue(SkillBossSharpshooterValueLevelDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillBossSharpshooterInfo"/>.</summary>
public sealed class SkillBossSharpshooterValueLevelDetail
{
    /// <summary>
    /// Has its own level type although SkillSharpshooterInfo uses the same field name, so the two
    /// skills' levels can't be mixed.
    /// </summary>
    public float criticalBonus;
}
