namespace Vortelin.Game;

/// <summary>Rakes the screen with burning claws.</summary>
public sealed class SkillBlazingClawInfo()
    : LevelledActiveSkillInfo<SkillBearScratchValueLevelDetail>(Type.BlazingClaw, "Skill Blazing Claw Lv ");

/// <summary>One level of <see cref="SkillBlazingClawInfo"/>.</summary>
public sealed class SkillBearScratchValueLevelDetail : ActiveSkillLevelDetail;
