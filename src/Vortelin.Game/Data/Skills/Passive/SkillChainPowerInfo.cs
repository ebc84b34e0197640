using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises a shot's damage against each further enemy that it hits.</summary>
public sealed class SkillChainPowerInfo()
    : LevelledPassiveSkillInfo<SkillChainPowerValueDetail>(
        Type.ChainPower,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Chain Power Lv "
    )
{
    protected override float MainValue(SkillChainPowerValueDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillChainPowerInfo"/>.</summary>
public sealed class SkillChainPowerValueDetail
{
    public float percentDamageBonus;
}
