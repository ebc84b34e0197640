using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the critical chance of the first hit on an enemy.</summary>
public sealed class SkillFirstCritInfo()
    : LevelledPassiveSkillInfo<SkillFirstCritValueLevelDetail>(
        Type.FirstCrit,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill First Crit Lv "
    )
{
    protected override float MainValue(SkillFirstCritValueLevelDetail level) => level.criticalChanceBonus;
}

/// <summary>One level of <see cref="SkillFirstCritInfo"/>.</summary>
public sealed class SkillFirstCritValueLevelDetail
{
    public float criticalChanceBonus;
}
