namespace Vortelin.Game;

/// <summary>Whips up a storm of psychic waves.</summary>
public sealed class SkillPsychoStormInfo()
    : LevelledActiveSkillInfo<SkillPsychoStormValueLevelDetail>(Type.PsychoStorm, "Skill Psycho Storm Lv ");

/// <summary>One level of <see cref="SkillPsychoStormInfo"/>.</summary>
public sealed class SkillPsychoStormValueLevelDetail : ActiveSkillLevelDetail;
