namespace Vortelin.Game;

/// <summary>Fills the screen with bursting hearts.</summary>
public sealed class SkillLovelyKissInfo()
    : LevelledActiveSkillInfo<SkillLovelyKissValueLevelDetail>(Type.LovelyKiss, "Skill Lovely Kiss Lv ");

/// <summary>One level of <see cref="SkillLovelyKissInfo"/>.</summary>
public sealed class SkillLovelyKissValueLevelDetail : ActiveSkillLevelDetail;
