/*
 * Describes the score skill as a percentage under ScoreBonus, leaving the level handling to the
 * generic base and supplying only the choice of field.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the score collected.</summary>
public sealed class SkillMedalistInfo()
    : LevelledPassiveSkillInfo<SkillMedalistValueLevelDetail>(
        Type.Medalist,
        TypeNameValue.ScoreBonus,
        TypeValue.Percent,
        "Skill Medalist Lv "
    )
{
    protected override float MainValue(SkillMedalistValueLevelDetail level) => level.percentScoreCollectedBonus;
}

/// <summary>One level of <see cref="SkillMedalistInfo"/>.</summary>
public sealed class SkillMedalistValueLevelDetail
{
    /// <summary>
    /// Bonus on collected score for one level; no score is changed here.
    /// </summary>
    public float percentScoreCollectedBonus;
}
