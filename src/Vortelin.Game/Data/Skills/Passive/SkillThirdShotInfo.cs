using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Raises the damage of every third shot.</summary>
public sealed class SkillThirdShotInfo()
    : LevelledPassiveSkillInfo<SkillThirdShotValueLevelDetail>(
        Type.ThirdShot,
        TypeNameValue.ATK_DamageBonus,
        TypeValue.Percent,
        "Skill Third Shot Lv "
    )
{
    protected override float MainValue(SkillThirdShotValueLevelDetail level) => level.percentDamageBonus;
}

/// <summary>One level of <see cref="SkillThirdShotInfo"/>.</summary>
public sealed class SkillThirdShotValueLevelDetail
{
    public float percentDamageBonus;
}
