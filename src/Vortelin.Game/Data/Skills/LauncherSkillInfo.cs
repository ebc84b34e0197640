using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>A mount's extra gun, whose main value is a percentage of the mount's attack power shown as damage.</summary>
public abstract class LauncherSkillInfo<TLevel>(IPassiveSkillInfo.Type kind, string trace)
    : LevelledPassiveSkillInfo<TLevel>(kind, TypeNameValue.ATK_Damage, TypeValue.Unit, trace),
        IMountSkillInfo
    where TLevel : class, new()
{
    /// <summary>Path of the template that delivers the skill in battle.</summary>
    public string SkillLauncherRef => LauncherPath;

    public override PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill) => Measured(0);

    public override PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill, MountDetail? _mountDetail) =>
        Measured((_mountDetail?.currentAtkPower ?? 0) * ValueAt(_levelSkill) / 100);

    public override PassiveSkillValueDetailInfo? GetMainValueDetail(int _levelSkill, PetDetail? _petDetail) => null;
}
