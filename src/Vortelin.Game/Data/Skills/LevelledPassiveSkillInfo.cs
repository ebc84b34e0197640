/*
 * Turns a level number into the labelled value that a passive skill shows. Each GetMainValueDetail
 * overload passes through ValueAt, which picks the level's record from the table built from curve,
 * and MainValue, which a subclass supplies to choose one number of it; Measured then adds the
 * label and unit.
 */
using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>A passive skill with a level table, one number of which is its main value.</summary>
public abstract class LevelledPassiveSkillInfo<TLevel>(
    IPassiveSkillInfo.Type kind,
    TypeNameValue label,
    TypeValue unit,
    string? trace
) : IPassiveSkillInfo
    where TLevel : class, new()
{
    public required LevelCurve<TLevel> curve;

    /// <summary>The record of each level, from level 1.</summary>
    public IReadOnlyList<TLevel> levelInfo => field ??= curve.ToTable();
    public override Type myType => kind;
    public override int levelMax => levelInfo.Count;

    protected string LauncherPath => $"Prefabs/Gameplay/Skills/Passive/{myType}";

    public override PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill) => Measured(ValueAt(_levelSkill));

    public override PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill, MountDetail? _mountDetail) =>
        Measured(ValueAt(_levelSkill));

    public override PassiveSkillValueDetailInfo? GetMainValueDetail(int _levelSkill, PetDetail? _petDetail) =>
        Measured(ValueAt(_levelSkill));

    protected abstract float MainValue(TLevel level);

    protected PassiveSkillValueDetailInfo Measured(float value) => new(label, unit, value);

    protected float ValueAt(int level)
    {
        // A null trace turns the logging off for this kind.
        if (trace != null && GameSetting.isTestMode)
            Log.Info(trace + level);
        // Levels count from 1 and the list from 0: in a table of five, level 1 reads entry 0,
        // while levels 0 and 6 give 0.
        return level >= 1 && level <= levelMax ? MainValue(levelInfo[level - 1]) : 0;
    }
}
