using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance for a while after a special skill.</summary>
public sealed class SkillPatienceBInfo()
    : LevelledPassiveSkillInfo<SkillPatienceBValueLevelDetail>(
        Type.CritDose,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill PatienceB Lv "
    )
{
    protected override float MainValue(SkillPatienceBValueLevelDetail level) => level.criticalChanceBonus;
}

/// <summary>One level of <see cref="SkillPatienceBInfo"/>.</summary>
public sealed class SkillPatienceBValueLevelDetail
{
    public float criticalChanceBonus;
}
