using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance while the mount holds still.</summary>
public sealed class SkillSteadyAimInfo()
    : LevelledPassiveSkillInfo<SkillSteadyAimValueLevelDetail>(
        Type.SteadyAim,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Steady Aim Lv "
    )
{
    protected override float MainValue(SkillSteadyAimValueLevelDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillSteadyAimInfo"/>.</summary>
public sealed class SkillSteadyAimValueLevelDetail
{
    public float criticalBonus;
}
