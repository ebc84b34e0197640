namespace Vortelin.Game;

/// <summary>Snaps giant jaws over the screen.</summary>
public sealed class SkillSuperCrunchInfo()
    : LevelledActiveSkillInfo<SkillSuperCrunchValueLevelDetail>(Type.SuperCrunch, "Skill Super Crunch Lv ");

/// <summary>One level of <see cref="SkillSuperCrunchInfo"/>.</summary>
public sealed class SkillSuperCrunchValueLevelDetail : ActiveSkillLevelDetail;
