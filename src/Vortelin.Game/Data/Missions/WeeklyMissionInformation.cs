namespace Vortelin.Game;

/// <summary>The missions of one week of the first season; later seasons draw from all weeks.</summary>
public sealed class WeeklyMissionInformation
{
    public int week;
    public List<MissionInfomation> easyMissionList = [];
    public List<MissionInfomation> mediumMissionList = [];
    public List<MissionInfomation> hardMissionList = [];

    public IEnumerable<MissionInfomation> AllMissions => [.. easyMissionList, .. mediumMissionList, .. hardMissionList];
}
