using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises attack speed for the rest of the battle with each special skill.</summary>
public sealed class SkillDisabuseCInfo()
    : LevelledPassiveSkillInfo<SkillDisabuseCValueLevelDetail>(
        Type.SpeedStimulant,
        TypeNameValue.ATK_SpeedBonus,
        TypeValue.Percent,
        "Skill DisabuseC Lv "
    )
{
    protected override float MainValue(SkillDisabuseCValueLevelDetail level) => level.percentAtkSpeedBonus;
}

/// <summary>One level of <see cref="SkillDisabuseCInfo"/>.</summary>
public sealed class SkillDisabuseCValueLevelDetail
{
    public float percentAtkSpeedBonus;
}
