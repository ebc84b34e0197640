using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Finishes off enemies that are low on hit points.</summary>
public sealed class SkillSuddenDeathInfo()
    : LevelledPassiveSkillInfo<SkillSuddenDeathValueLevelDetail>(
        Type.SuddenDeath,
        TypeNameValue.HP,
        TypeValue.Percent,
        "Skill Sudden Death Lv "
    )
{
    protected override float MainValue(SkillSuddenDeathValueLevelDetail level) => level.percentHP;
}

/// <summary>One level of <see cref="SkillSuddenDeathInfo"/>.</summary>
public sealed class SkillSuddenDeathValueLevelDetail
{
    public float percentHP;
}
