using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises damage while enemies surround the host.</summary>
public sealed class SkillBreakOutInfo()
    : LevelledPassiveSkillInfo<SkillBreakOutValueLevelDetail>(
        Type.BreakOut,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Break Out Lv "
    )
{
    protected override float MainValue(SkillBreakOutValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillBreakOutInfo"/>.</summary>
public sealed class SkillBreakOutValueLevelDetail
{
    public float percentDamageBonus;
}
