using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Adds a copy of the mount's gun once it has collected a level-up power-up.</summary>
public sealed class SkillExtraGunsInfo()
    : LevelledPassiveSkillInfo<SkillExtraGunsValueLevelDetail>(
        Type.ExtraGuns,
        TypeNameValue.ATK_Speed,
        TypeValue.Unit,
        null
    ),
        IMountSkillInfo
{
    /// <summary>Path of the template that delivers the skill in battle.</summary>
    public string SkillLauncherRef => LauncherPath;

    public override PassiveSkillValueDetailInfo? GetMainValueDetail(int _levelSkill, PetDetail? _petDetail) => null;

    protected override float MainValue(SkillExtraGunsValueLevelDetail level) => level.atkSpeed;
}

/// <summary>One level of <see cref="SkillExtraGunsInfo"/>.</summary>
public sealed class SkillExtraGunsValueLevelDetail
{
    public float atkSpeed;
    public float atkSpeedIncreasePerItemLevelUp;
}
