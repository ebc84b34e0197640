namespace Vortelin.Game;

/// <summary>Sends a stampede of sheep up the screen.</summary>
public sealed class SkillMarchOfTheSheepsInfo()
    : LevelledActiveSkillInfo<SkillMarchOfTheSheepsValueLevelDetail>(
        Type.MarchOfTheSheeps,
        "Skill March Of The Sheep Lv "
    );

/// <summary>One level of <see cref="SkillMarchOfTheSheepsInfo"/>.</summary>
public sealed class SkillMarchOfTheSheepsValueLevelDetail : ActiveSkillLevelDetail;
