using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage while the screen is crowded.</summary>
public sealed class SkillFearlessInfo()
    : LevelledPassiveSkillInfo<SkillFearlessValueLevelDetail>(
        Type.Fearless,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Fearless Lv "
    )
{
    protected override float MainValue(SkillFearlessValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillFearlessInfo"/>.</summary>
public sealed class SkillFearlessValueLevelDetail
{
    public float percentDamageBonus;
}
