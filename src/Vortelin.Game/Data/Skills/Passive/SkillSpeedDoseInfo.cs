using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises attack speed for a while after a special skill.</summary>
public sealed class SkillSpeedDoseInfo()
    : LevelledPassiveSkillInfo<SkillSpeedDoseValueLevelDetail>(
        Type.SpeedDose,
        TypeNameValue.ATK_SpeedBonus,
        TypeValue.Percent,
        "Skill Speed Dose Lv "
    )
{
    protected override float MainValue(SkillSpeedDoseValueLevelDetail level) => level.percentAtkSpeedBonus;
}

/// <summary>One level of <see cref="SkillSpeedDoseInfo"/>.</summary>
public sealed class SkillSpeedDoseValueLevelDetail
{
    public float percentAtkSpeedBonus;
}
