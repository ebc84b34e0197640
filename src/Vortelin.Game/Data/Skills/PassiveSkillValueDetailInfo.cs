/*
 * Carries the number just as it was given, without converting it, so a reader needs both tags to
 * interpret it; as a record, two instances are equal when all three parts are.
 */
namespace Vortelin.Game;

/// <summary>A passive skill's main value, with what it measures and its unit.</summary>
public sealed record PassiveSkillValueDetailInfo(
    PassiveSkillValueDetailInfo.TypeNameValue typeNameValue,
    PassiveSkillValueDetailInfo.TypeValue typeValue,
    float value
)
{
    public enum TypeNameValue
    {
        NONE = 0,
        HP = 1,
        ATK_Damage = 2,
        ATK_Speed = 3,
        ATK_DamageBonus = 4,
        ATK_SpeedBonus = 5,
        ATK_DamageBonusToPet = 6,
        CRIT_Bonus = 7,
        ATK_DamageLimit = 8,
        ExpBonusToPet = 9,
        GoldBonus = 10,
        ScoreBonus = 11,
        Rate = 12,
        RateBonus = 13,
        Duration = 14,
        DurationBonus = 15,
        Cooldown = 16,
    }

    public enum TypeValue
    {
        /// <summary>
        /// Zero, so it is also what an unset field of this type holds.
        /// </summary>
        NONE = 0,
        Unit = 1,
        Percent = 2,
        Second = 3,
    }
}
