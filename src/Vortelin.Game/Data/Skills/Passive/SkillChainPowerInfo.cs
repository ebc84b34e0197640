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
    /// <summary>Lets the battle trace this skill in test mode.</summary>
    public static readonly bool canShowDebugLog = true;

    protected override float MainValue(SkillChainPowerValueDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillChainPowerInfo"/>.</summary>
public sealed class SkillChainPowerValueDetail
{
    public float percentDamageBonus;
}
