using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Gives monsters a chance to drop double coins.</summary>
public sealed class SkillWealthyMagicInfo()
    : LevelledPassiveSkillInfo<SkillWealthyMagicValueLevelDetail>(
        Type.WealthyMagic,
        TypeNameValue.Rate,
        TypeValue.Percent,
        "Skill Wealth Lv "
    )
{
    protected override float MainValue(SkillWealthyMagicValueLevelDetail level) => level.percentGetDoubleCoin;
}

/// <summary>One level of <see cref="SkillWealthyMagicInfo"/>.</summary>
public sealed class SkillWealthyMagicValueLevelDetail
{
    public float percentGetDoubleCoin;
}
