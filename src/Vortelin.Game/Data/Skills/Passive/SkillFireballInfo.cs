namespace Vortelin.Game;

/// <summary>Adds a fireball gun to the mount.</summary>
public sealed class SkillFireballInfo()
    : LauncherSkillInfo<SkillFireballValueLevelDetail>(Type.Fireball, "Skill Fire Ball Lv ")
{
    protected override float MainValue(SkillFireballValueLevelDetail level) => level.percentDamageFromHost;
}

/// <summary>One level of <see cref="SkillFireballInfo"/>.</summary>
public sealed class SkillFireballValueLevelDetail
{
    public float percentDamageFromHost;
    public float atkSpeed;
}
