/*
 * Builds a special skill's level table from its curve and leaves the damage sum to the base class,
 * logging each query in test mode.
 */
namespace Vortelin.Game;

/// <summary>A special skill of one kind with its level table.</summary>
public abstract class LevelledActiveSkillInfo<TLevel>(IActiveSkillInfo.Type kind, string trace) : IActiveSkillInfo
    where TLevel : ActiveSkillLevelDetail, new()
{
    public required LevelCurve<TLevel> curve;

    public override Type myType => kind;
    /// <summary>
    /// Built on first use and then kept, so later changes to curve don't show.
    /// </summary>
    public override IReadOnlyList<TLevel> levelInfo => field ??= curve.ToTable();

    public override ActiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill, MountDetail? _mountDetail = null)
    {
        if (GameSetting.isTestMode)
            Log.Info(trace + _levelSkill);
        return base.GetMainValueDetail(_levelSkill, _mountDetail);
    }
}
