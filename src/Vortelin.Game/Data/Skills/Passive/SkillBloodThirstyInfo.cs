using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage with kills in quick succession, up to a limit.</summary>
public sealed class SkillBloodThirstyInfo()
    : LevelledPassiveSkillInfo<SkillBloodThirstyValueDetail>(
        Type.BloodThirsty,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill BloodThirsty Lv "
    )
{
    protected override float MainValue(SkillBloodThirstyValueDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillBloodThirstyInfo"/>.</summary>
public sealed class SkillBloodThirstyValueDetail
{
    public float percentDamageBonus;
    public float limitPercentDamageBonus;

    /// <summary>Running state of the copy in a character's bonus block.</summary>
    public float totalPercentDamageBonus { get; set; }
}
