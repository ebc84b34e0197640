using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage against the element that the host beats.</summary>
public sealed class SkillElementalAbuseInfo()
    : LevelledPassiveSkillInfo<SkillElementalAbuseValueLevelDetail>(
        Type.ElementalAbuse,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Elemental Abuse Lv "
    )
{
    protected override float MainValue(SkillElementalAbuseValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillElementalAbuseInfo"/>.</summary>
public sealed class SkillElementalAbuseValueLevelDetail
{
    public float percentDamageBonus;
}
