namespace Vortelin.Game;

/// <summary>Progress in one mission of the season pass.</summary>
public sealed class WSWeeklyMissionDetail : WSOrderedMissionDetail
{
    public WSWeeklyMissionDetail() { }

    public WSWeeklyMissionDetail(int missionId)
        : base(missionId) { }

    public override MissionInfomation? GetMissionInfo() => GameInformation.instance.GetWeeklyMissionInfo(missionId);
}
