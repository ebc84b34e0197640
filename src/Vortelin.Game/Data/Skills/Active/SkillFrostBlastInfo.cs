namespace Vortelin.Game;

/// <summary>Sends a column of ice bursts up the screen.</summary>
public sealed class SkillFrostBlastInfo()
    : LevelledActiveSkillInfo<SkillFrostBlastValueLevelDetail>(Type.FrostBlast, "Skill Frost Blast Lv ");

/// <summary>One level of <see cref="SkillFrostBlastInfo"/>.</summary>
public sealed class SkillFrostBlastValueLevelDetail : ActiveSkillLevelDetail;
