namespace Vortelin.Game;

/// <summary>Sends a whale of fire up the screen.</summary>
public sealed class SkillFireWhaleInfo()
    : LevelledActiveSkillInfo<SkillFireWhaleValueLevelDetail>(Type.FireWhale, "Skill Fire Whale Lv ");

/// <summary>One level of <see cref="SkillFireWhaleInfo"/>.</summary>
public sealed class SkillFireWhaleValueLevelDetail : ActiveSkillLevelDetail;
