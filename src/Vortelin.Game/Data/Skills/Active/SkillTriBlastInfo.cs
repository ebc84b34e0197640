namespace Vortelin.Game;

/// <summary>Strikes the screen with all three elements.</summary>
public sealed class SkillTriBlastInfo()
    : LevelledActiveSkillInfo<SkillTriBlastValueLevelDetail>(Type.TriBlast, "Skill Tri Blast Lv ");

/// <summary>One level of <see cref="SkillTriBlastInfo"/>.</summary>
public sealed class SkillTriBlastValueLevelDetail : ActiveSkillLevelDetail;
