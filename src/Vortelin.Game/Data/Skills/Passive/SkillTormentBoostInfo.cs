/*
 * Describes the status-effect chance skill under the name Rate, with the base class turning a
 * level record into a figure through MainValue.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the chance of status effects.</summary>
public sealed class SkillTormentBoostInfo()
    : LevelledPassiveSkillInfo<SkillTormentBoostValueLevelDetail>(
        Type.TormentBoost,
        TypeNameValue.Rate,
        TypeValue.Percent,
        "Skill Torment Boost Lv "
    )
{
    protected override float MainValue(SkillTormentBoostValueLevelDetail level) => level.percentStatusEffectAppearBonus;
}

/// <summary>One level of <see cref="SkillTormentBoostInfo"/>.</summary>
public sealed class SkillTormentBoostValueLevelDetail
{
    /// <summary>
    /// One bonus for status effects in general; there is no separate figure per effect.
    /// </summary>
    public float percentStatusEffectAppearBonus;
}
