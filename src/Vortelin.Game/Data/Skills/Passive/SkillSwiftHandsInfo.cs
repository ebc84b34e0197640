/*
 * Describes the attack-speed skill under ATK_SpeedBonus in percent, unlike SkillExtraGunsInfo,
 * which gives a speed under ATK_Speed in units.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises attack speed.</summary>
public sealed class SkillSwiftHandsInfo()
    : LevelledPassiveSkillInfo<SkillSwiftHandsValueLevelDetail>(
        Type.SwiftHands,
        TypeNameValue.ATK_SpeedBonus,
        TypeValue.Percent,
        "Skill Swift Hands Lv "
    )
{
    protected override float MainValue(SkillSwiftHandsValueLevelDetail level) => level.percentAtkSpeedBonus;
}

/// <summary>One level of <see cref="SkillSwiftHandsInfo"/>.</summary>
public sealed class SkillSwiftHandsValueLevelDetail
{
    /// <summary>
    /// Relative gain for one level, not a firing rate.
    /// </summary>
    public float percentAtkSpeedBonus;
}
