using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage for the rest of the battle with each special skill.</summary>
public sealed class SkillAttackStimulantInfo()
    : LevelledPassiveSkillInfo<SkillAttackStimulantValueLevelDetail>(
        Type.AttackStimulant,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Attack Stimulant Lv "
    )
{
    protected override float MainValue(SkillAttackStimulantValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillAttackStimulantInfo"/>.</summary>
public sealed class SkillAttackStimulantValueLevelDetail
{
    public float percentDamageBonus;
}
