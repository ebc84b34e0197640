using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises critical chance with every miss, until a shot hits.</summary>
public sealed class SkillEagleEyesInfo()
    : LevelledPassiveSkillInfo<SkillEagleEyesValueDetail>(
        Type.EagleEyes,
        TypeNameValue.CRIT_Bonus,
        TypeValue.Percent,
        "Skill Eagle Eyes Lv "
    )
{
    protected override float MainValue(SkillEagleEyesValueDetail level) => level.criticalBonus;
}

/// <summary>One level of <see cref="SkillEagleEyesInfo"/>.</summary>
public sealed class SkillEagleEyesValueDetail
{
    public float criticalBonus;
}
