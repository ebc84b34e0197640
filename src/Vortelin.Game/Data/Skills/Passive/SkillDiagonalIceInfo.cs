namespace Vortelin.Game;

/// <summary>Adds a gun that fires ice to both sides.</summary>
public sealed class SkillDiagonalIceInfo()
    : LauncherSkillInfo<SkillDiagonalIceValueLevelDetail>(Type.DiagonalIce, "Skill Diagonal Ice Lv ")
{
    protected override float MainValue(SkillDiagonalIceValueLevelDetail level) => level.percentDamageFromHost;
}

/// <summary>One level of <see cref="SkillDiagonalIceInfo"/>.</summary>
public sealed class SkillDiagonalIceValueLevelDetail
{
    public float percentDamageFromHost;
    public float atkSpeed;
}
