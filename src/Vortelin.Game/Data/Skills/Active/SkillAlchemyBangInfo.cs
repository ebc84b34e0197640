namespace Vortelin.Game;

/// <summary>Sets off a string of golden explosions.</summary>
public sealed class SkillAlchemyBangInfo()
    : LevelledActiveSkillInfo<SkillAlchemyBangValueLevelDetail>(Type.AlchemyBang, "Skill Alchemy Bang Lv ");

/// <summary>One level of <see cref="SkillAlchemyBangInfo"/>.</summary>
public sealed class SkillAlchemyBangValueLevelDetail : ActiveSkillLevelDetail;
