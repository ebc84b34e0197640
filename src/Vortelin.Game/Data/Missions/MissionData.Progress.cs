using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

public sealed partial class MissionData
{
    /// <summary>Reports something that the player did to the missions that are counting it now.</summary>
    /// <param name="_typeMission">What was done.</param>
    /// <param name="_valueBonus">How much of it.</param>
    /// <param name="typeMonsters">The kinds defeated, for missions that count different monsters.</param>
    /// <param name="additive">False when the value is a running total that replaces the progress.</param>
    public void AddValueToOrderedMission(
        MissionValueType _typeMission,
        int _valueBonus,
        List<int>? typeMonsters = null,
        bool additive = true
    )
    {
        foreach (var mission in Unfinished(MissionsCounting(_typeMission), _typeMission))
        {
            if (_typeMission == MissionValueType.KillXTypeOfMonster)
            {
                mission.typeMonsters = [.. (mission.typeMonsters ?? []).Union(typeMonsters ?? [])];
                SetProgress(mission, mission.typeMonsters.Count);
            }
            else if (mission.CountsBestValue)
            {
                SetProgress(mission, Math.Max(mission.Progress, _valueBonus));
            }
            else
            {
                SetProgress(mission, additive ? mission.Progress + _valueBonus : _valueBonus);
            }
        }
    }

    /// <summary>Raises progress to a value, on main missions that are not on show too; lowers it only when forced.</summary>
    public void SetValueToOrderedMission(MissionValueType _typeMission, int _valueBonus, bool forceUpdate = false)
    {
        var missions = finishedMainMission ? MissionsCounting(_typeMission) : currentMissions;
        foreach (var mission in Unfinished(missions, _typeMission))
            SetProgress(mission, forceUpdate ? _valueBonus : Math.Max(mission.Progress, _valueBonus));
    }

    private static List<WSOrderedMissionDetail> Unfinished(
        IEnumerable<WSOrderedMissionDetail> missions,
        MissionValueType type
    ) => [.. missions.Where(mission => mission.IsOfType(type) && !mission.IsCompleted())];

    private static void SetProgress(WSOrderedMissionDetail mission, int value)
    {
        mission.Progress = Math.Min(value, mission.GetRealTargetValue());
        if (mission.IsCompleted())
            ApplicationManager.instance.LogEvent("mission_complete", new() { ["missionId"] = mission.missionId });
    }

    private IEnumerable<WSOrderedMissionDetail> MissionsCounting(MissionValueType type)
    {
        if (finishedMainMission)
            return dailyMissions.Concat<WSOrderedMissionDetail>(ReachedWeeklyMissions);
        if (type == MissionValueType.PassStage)
            return currentMissions;
        return Save.IsUnlockLeagueMode() ? currentStarterMissions : [];
    }
}
