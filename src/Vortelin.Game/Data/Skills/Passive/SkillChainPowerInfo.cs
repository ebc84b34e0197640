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
    /// <summary>Whether developers read how their shots grow from target to target.</summary>
    public static bool canShowDebugLog { get; set; } = true;

    internal static void Trace(string value, float basic, float bonus, float grown)
    {
        if (canShowDebugLog)
            SLog.Log($">>>> {value}BonusToNextTarget :  --- {basic} --- {bonus} --- {grown}");
    }

    protected override float MainValue(SkillChainPowerValueDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillChainPowerInfo"/>.</summary>
public sealed class SkillChainPowerValueDetail
{
    public float percentDamageBonus;
}
