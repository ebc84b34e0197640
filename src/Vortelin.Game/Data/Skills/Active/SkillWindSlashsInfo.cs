namespace Vortelin.Game;

/// <summary>Cuts across the screen with blades of wind.</summary>
public sealed class SkillWindSlashsInfo()
    : LevelledActiveSkillInfo<SkillWinSlashsValueLevelDetail>(Type.WindSlashs, "Skill Wind Slashs Lv ");

/// <summary>One level of <see cref="SkillWindSlashsInfo"/>.</summary>
public sealed class SkillWinSlashsValueLevelDetail : ActiveSkillLevelDetail;
