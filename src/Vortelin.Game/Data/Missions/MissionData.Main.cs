using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

public sealed partial class MissionData
{
    private const int StarterMissionsOnShow = 3;

    /// <summary>Gives a new player every main mission.</summary>
    public void InitFirstMission() =>
        currentMissions = GameInformation.instance.missionInfos.ConvertAll(info => new WSOrderedMissionDetail(info.id));

    /// <summary>Puts the first open main missions on show, those ready to claim ahead of the rest.</summary>
    public List<WSOrderedMissionDetail> LoadStarterMissions()
    {
        foreach (var mission in currentMissions.Where(IsOutOfMountLevels))
            Log.Info($"Discarding mission ID {mission.missionId} of type {MissionValueType.FeedBrivelTillUpLevel}");
        var doable = currentMissions.FindAll(mission => !IsOutOfMountLevels(mission));
        Log.Info($"Total remaining starter mission(s): {doable.Count}");

        currentStarterMissions.Clear();
        currentStarterMissions.AddRange(
            doable
                .Where(mission => !mission.isClaimedReward)
                .OrderByDescending(mission => mission.IsCompleted())
                .Take(StarterMissionsOnShow)
        );
        currentStarterMissions.ForEach(CatchUp);
        return currentStarterMissions;
    }

    /// <summary>After a claim: puts the next open main mission on show, if there is one.</summary>
    public WSOrderedMissionDetail? getNewStarterMissionAndAddToCurrentList()
    {
        var next = currentMissions.Find(mission =>
            !mission.isClaimedReward && !currentStarterMissions.Contains(mission) && !IsOutOfMountLevels(mission)
        );
        if (next != null)
        {
            currentStarterMissions.Add(next);
            if (next.IsOfType(MissionValueType.SummonOrEvolveBrivel))
                next.currentValue = CountSummonsAndEvolutions();
            CatchUp(next);
        }
        NoteWhenAllClaimed();
        return next;
    }

    public WSOrderedMissionDetail? GetActiveStarterMission(MissionValueType type) =>
        currentStarterMissions.Find(mission => mission.IsOfType(type));

    /// <summary>The starter mount came free, so its summon does not count.</summary>
    private static int CountSummonsAndEvolutions() =>
        Mounts
            .Where(mount => mount.hasSummoned)
            .Sum(mount => mount.levelEvolution - mount.myInfo.basicLevelEvolution + 1) - 1;

    /// <summary>Credits what the player did before the mission came on show and cannot do again.</summary>
    private void CatchUp(WSOrderedMissionDetail mission) =>
        mission.currentValue = mission.GetMissionInfo()?.type switch
        {
            MissionValueType.PassStage => Save.storyModeData.currentMap,
            MissionValueType.CollectStars => Save.storyModeData.GetTotalStars(),
            MissionValueType.SummonOrEvolveBrivel when IsUnlockedForAllMounts() => mission.fixedTargetValue,
            _ => mission.currentValue,
        };

    /// <summary>New definitions after the last known one become open missions; earlier ones count as claimed.</summary>
    private void RepairMainMissions()
    {
        DropUndefined(currentMissions);
        var infos = GameInformation.instance.missionInfos;
        var knownIds = currentMissions.Select(mission => mission.missionId).ToHashSet();
        var firstNew = infos.FindLastIndex(info => knownIds.Contains(info.id)) + 1;

        currentMissions.AddRange(infos.Skip(firstNew).Select(info => new WSOrderedMissionDetail(info.id)));
        NoteWhenAllClaimed();
        foreach (var passed in infos.Take(firstNew).Reverse().Where(info => !knownIds.Contains(info.id)))
        {
            var mission = new WSOrderedMissionDetail(passed.id) { isClaimedReward = true };
            mission.currentValue = mission.GetRealTargetValue();
            currentMissions.Add(mission);
        }

        Log.Info($"Re-initialized currentMissions with {currentMissions.Count} mission(s).");
        LoadStarterMissions();
    }

    private void NoteWhenAllClaimed()
    {
        if (currentMissions.TrueForAll(mission => mission.isClaimedReward))
            finishedMainMissionDate = Save.lastLogedInDate;
    }
}
