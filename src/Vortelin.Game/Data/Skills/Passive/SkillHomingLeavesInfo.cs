namespace Vortelin.Game;

/// <summary>Adds a gun that fires homing leaves.</summary>
public sealed class SkillHomingLeavesInfo()
    : LauncherSkillInfo<SkillHomingLeavesValueLevelDetail>(Type.HomingLeaves, "Skill HomingLeaves Lv ")
{
    protected override float MainValue(SkillHomingLeavesValueLevelDetail level) => level.percentDamageFromHost;
}

/// <summary>One level of <see cref="SkillHomingLeavesInfo"/>.</summary>
public sealed class SkillHomingLeavesValueLevelDetail
{
    public float percentDamageFromHost;
    public float atkSpeed;
}
