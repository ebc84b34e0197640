using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises a shot's critical chance against each further enemy that it hits.</summary>
public sealed class SkillFuryInfo()
    : LevelledPassiveSkillInfo<SkillFuryValueDetail>(
        Type.ChainCrit,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Fury Lv "
    )
{
    protected override float MainValue(SkillFuryValueDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillFuryInfo"/>.</summary>
public sealed class SkillFuryValueDetail
{
    public float criticalBonus;
}
