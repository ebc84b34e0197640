using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance for the rest of the battle with each special skill.</summary>
public sealed class SkillDisabuseBInfo()
    : LevelledPassiveSkillInfo<SkillDisabuseBValueLevelDetail>(
        Type.CritStimulant,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill DisabuseB Lv "
    )
{
    protected override float MainValue(SkillDisabuseBValueLevelDetail level) => level.criticalChanceBonus;
}

/// <summary>One level of <see cref="SkillDisabuseBInfo"/>.</summary>
public sealed class SkillDisabuseBValueLevelDetail
{
    public float criticalChanceBonus;
}
