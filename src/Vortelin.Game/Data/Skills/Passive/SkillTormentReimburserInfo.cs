using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the chance of a status effect each time one fails.</summary>
public sealed class SkillTormentReimburserInfo()
    : LevelledPassiveSkillInfo<SkillTormentReimburserLevelDetail>(
        Type.TormentReimburser,
        TypeNameValue.RateBonus,
        TypeValue.Percent,
        "Skill Torment Reimburser Lv "
    )
{
    protected override float MainValue(SkillTormentReimburserLevelDetail level) =>
        level.percentStatusEffectAppearBonusWhenMissBefore;
}

/// <summary>One level of <see cref="SkillTormentReimburserInfo"/>.</summary>
public sealed class SkillTormentReimburserLevelDetail
{
    public float percentStatusEffectAppearBonusWhenMissBefore;
}
