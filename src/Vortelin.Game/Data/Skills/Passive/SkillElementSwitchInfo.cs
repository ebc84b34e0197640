namespace Vortelin.Game;

/// <summary>Lets a touch change the mount's element and fire a burst.</summary>
public sealed class SkillElementSwitchInfo()
    : LauncherSkillInfo<SkillElementSwitchValueLevelDetail>(Type.ElementSwitch, "Skill Element Switch Lv ")
{
    protected override float MainValue(SkillElementSwitchValueLevelDetail level) => level.percentDamageFromHost;
}

/// <summary>One level of <see cref="SkillElementSwitchInfo"/>.</summary>
public sealed class SkillElementSwitchValueLevelDetail
{
    public float percentDamageFromHost;
}
