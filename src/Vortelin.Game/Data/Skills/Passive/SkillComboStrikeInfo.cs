using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage with each hit on the same enemy, up to a limit.</summary>
public sealed class SkillComboStrikeInfo()
    : LevelledPassiveSkillInfo<SkillComboStrikeValueLevelDetail>(
        Type.ComboStrike,
        TypeNameValue.ATK_DamageLimit,
        TypeValue.Percent,
        "Skill Combo Strike Lv "
    )
{
    protected override float MainValue(SkillComboStrikeValueLevelDetail level) => level.limitPercentDamageBonus;
}

/// <summary>One level of <see cref="SkillComboStrikeInfo"/>.</summary>
public sealed class SkillComboStrikeValueLevelDetail
{
    public float percentDamageBonus;
    public float limitPercentDamageBonus;

    /// <summary>Running state of the copy in a character's bonus block, like the total below.</summary>
    public Node? lastTarget { get; set; }
    public float totalPercentDamageBonus { get; set; }
}
