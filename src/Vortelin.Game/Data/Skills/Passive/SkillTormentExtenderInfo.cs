/*
 * Describes the longer-effects skill under DurationBonus, a percentage, where
 * SkillTheGoldenFleeceInfo gives a Duration in seconds.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Makes status effects last longer.</summary>
public sealed class SkillTormentExtenderInfo()
    : LevelledPassiveSkillInfo<SkillTormentExtenderLevelDetail>(
        Type.TormentExtender,
        TypeNameValue.DurationBonus,
        TypeValue.Percent,
        "Skill Torment Extender Lv "
    )
{
    protected override float MainValue(SkillTormentExtenderLevelDetail level) => level.percentTimeDurationBonus;
}

/// <summary>One level of <see cref="SkillTormentExtenderInfo"/>.</summary>
public sealed class SkillTormentExtenderLevelDetail
{
    /// <summary>
    /// Relative extension, so the added time depends on how long the effect lasts without it.
    /// </summary>
    public float percentTimeDurationBonus;
}
