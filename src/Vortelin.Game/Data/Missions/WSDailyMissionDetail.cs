/*
 * Looks its mission up among the daily definitions only, where the base class first picks a table
 * by the range of the id.
 */
namespace Vortelin.Game;

/// <summary>Progress in one of today's missions.</summary>
public sealed class WSDailyMissionDetail : WSOrderedMissionDetail
{
    public WSDailyMissionDetail() { }

    public WSDailyMissionDetail(int missionId)
        : base(missionId) { }

    public override MissionInfomation? GetMissionInfo() => GameInformation.instance.GetDailyMissionInfo(missionId);
}
