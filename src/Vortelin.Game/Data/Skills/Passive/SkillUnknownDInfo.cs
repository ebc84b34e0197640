using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the critical chance of every third shot.</summary>
public sealed class SkillUnknownDInfo()
    : LevelledPassiveSkillInfo<SkillUnknownDValueLevelDetail>(
        Type.ThirdCrit,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill UnknownD Lv "
    )
{
    protected override float MainValue(SkillUnknownDValueLevelDetail level) => level.criticalChanceBonus;
}

/// <summary>One level of <see cref="SkillUnknownDInfo"/>.</summary>
public sealed class SkillUnknownDValueLevelDetail
{
    public float criticalChanceBonus;
}
