using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises attack speed after the mount is hurt.</summary>
public sealed class SkillBleedingInfo()
    : LevelledPassiveSkillInfo<SkillBleedingValueLevelDetail>(
        Type.Bleeding,
        TypeNameValue.ATK_SpeedBonus,
        TypeValue.Percent,
        "Skill Bleeding Lv "
    )
{
    protected override float MainValue(SkillBleedingValueLevelDetail level) => level.percentAtkSpeedBonus;
}

/// <summary>One level of <see cref="SkillBleedingInfo"/>.</summary>
public sealed class SkillBleedingValueLevelDetail
{
    public float percentAtkSpeedBonus;
}
