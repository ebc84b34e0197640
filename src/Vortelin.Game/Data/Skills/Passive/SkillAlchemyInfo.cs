/*
 * Supplies the gold bonus percentage as the main value of its level table, leaving lookup and
 * labelling to the base class.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the gold collected.</summary>
public sealed class SkillAlchemyInfo()
    : LevelledPassiveSkillInfo<SkillAlchemyValueLevelDetail>(
        Type.Alchemy,
        TypeNameValue.GoldBonus,
        TypeValue.Percent,
        "Skill Alchemy Lv "
    )
{
    protected override float MainValue(SkillAlchemyValueLevelDetail level) => level.percentGoldCollectedBonus;
}

/// <summary>One level of <see cref="SkillAlchemyInfo"/>.</summary>
public sealed class SkillAlchemyValueLevelDetail
{
    /// <summary>
    /// LevelCurve fills this by reflection over public fields; a property would be passed over.
    /// </summary>
    public float percentGoldCollectedBonus;
}
