using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the damage of the first hit on an enemy.</summary>
public sealed class SkillFirstTouchInfo()
    : LevelledPassiveSkillInfo<SkillFirstTouchValueLevelDetail>(
        Type.FirstTouch,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill First Touch Lv "
    )
{
    protected override float MainValue(SkillFirstTouchValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillFirstTouchInfo"/>.</summary>
public sealed class SkillFirstTouchValueLevelDetail
{
    public float percentDamageBonus;
}
