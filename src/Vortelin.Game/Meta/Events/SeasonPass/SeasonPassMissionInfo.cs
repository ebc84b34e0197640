namespace Vortelin.Game;

/// <summary>A weekly mission claimed this season. The fields and their order are the save format.</summary>
public class SeasonPassMissionInfo
{
    public WSOrderedMissionDetail? missionDetail;
    public MissionInfomation.MissionValueType type;

    public SeasonPassMissionInfo() { }

    public SeasonPassMissionInfo(WSOrderedMissionDetail mission)
    {
        missionDetail = mission;
        type = mission.GetMissionInfo()?.type ?? default;
    }
}
