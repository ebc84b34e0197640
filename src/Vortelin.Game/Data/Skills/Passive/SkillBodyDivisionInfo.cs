using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Splits off small copies that trail the mount and shoot.</summary>
public sealed class SkillBodyDivisionInfo()
    : LevelledPassiveSkillInfo<SkillBodyDivisionValueLevelDetail>(
        Type.BodyDivision,
        TypeNameValue.ATK_Damage,
        TypeValue.Percent,
        "Skill Body Division Lv "
    ),
        IMountSkillInfo
{
    /// <summary>Path of the template that delivers the skill in battle.</summary>
    public string SkillLauncherRef => LauncherPath;

    protected override float MainValue(SkillBodyDivisionValueLevelDetail level) => level.percentDamageFromHost;
}

/// <summary>One level of <see cref="SkillBodyDivisionInfo"/>.</summary>
public sealed class SkillBodyDivisionValueLevelDetail
{
    public float atkSpeed;
    public float percentDamageFromHost;
}
