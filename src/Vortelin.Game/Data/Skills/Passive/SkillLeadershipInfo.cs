/*
 * Describes a mount skill that strengthens pets, not the mount itself, which is why its value is
 * named ATK_DamageBonusToPet instead of ATK_DamageBonus.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the damage of the mount's pets.</summary>
public sealed class SkillLeadershipInfo()
    : LevelledPassiveSkillInfo<SkillLeadershipValueLevelDetail>(
        Type.Leadership,
        TypeNameValue.ATK_DamageBonusToPet,
        TypeValue.Percent,
        "Skill Leadership Boost Lv "
    ),
        IMountSkillInfo
{
    /// <summary>
    /// Picks the number that represents a level; the base class knows no field of the level type.
    /// </summary>
    protected override float MainValue(SkillLeadershipValueLevelDetail level) => level.percentDamageBonusToPet;
}

/// <summary>One level of <see cref="SkillLeadershipInfo"/>.</summary>
public sealed class SkillLeadershipValueLevelDetail
{
    public float percentDamageBonusToPet;
}
