using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>
/// The player's missions: the main ones in order, and once those are claimed, daily and weekly ones.
/// The names and order of its fields are the save format.
/// </summary>
public sealed partial class MissionData
{
    /// <summary>The save is from a version with the old starter missions, and had finished them.</summary>
    public bool completedOldStarterMissions;
    public bool initializedNewMissions;
    private List<WSOrderedMissionDetail>? _currentMissions;

    [NonSerialized]
    private readonly List<WSOrderedMissionDetail> _currentStarterMissions = [];

    private List<List<WSWeeklyMissionDetail>>? _currentWeeklyMissions;
    public DateTime finishedMainMissionDate;

    /// <summary>When today's set was drawn; the minimum date while daily missions are off.</summary>
    public DateTime currentDailyMissionDate;
    private List<WSDailyMissionDetail>? _dailyMissions;

    /// <summary>The main missions.</summary>
    public List<WSOrderedMissionDetail> currentMissions
    {
        get => _currentMissions ??= [];
        set => _currentMissions = value;
    }

    /// <summary>The open main missions that are on show.</summary>
    public List<WSOrderedMissionDetail> currentStarterMissions => _currentStarterMissions;

    /// <summary>One list for each week of the season.</summary>
    public List<List<WSWeeklyMissionDetail>> currentWeeklyMissions
    {
        get =>
            _currentWeeklyMissions ??= GameInformation.instance.seasonMissionInfos.ConvertAll(
                _ => new List<WSWeeklyMissionDetail>()
            );
        set => _currentWeeklyMissions = value;
    }

    public List<WSDailyMissionDetail> dailyMissions
    {
        get => _dailyMissions ??= [];
        set => _dailyMissions = value;
    }

    public bool dailyMissionIsOn => currentDailyMissionDate != DateTime.MinValue;

    /// <summary>Every main mission is claimed, or asks for growth that no mount has left.</summary>
    public bool finishedMainMission => !currentMissions.Exists(IsStillToDo);

    /// <summary>The main missions between the player and the daily ones. Only three of them are on show.</summary>
    public int MainMissionsLeft => currentMissions.Count(IsStillToDo);

    private static DataManager Save => DataManager.Instance;
    private static List<MountDetail> Mounts => Save.mountData.listMountDetail;
    private static SeasonPassData Season => Save.playerData.seasonPassData;

    private IEnumerable<WSWeeklyMissionDetail> ReachedWeeklyMissions =>
        currentWeeklyMissions.Take(Season.GetCurrentWeek()).SelectMany(week => week);

    public bool IsUnlockedForAllMounts() => Mounts.TrueForAll(mount => mount.hasSummoned);

    public bool IsMaxedLevelForAllMounts() =>
        Mounts.TrueForAll(mount => mount.hasSummoned && MountData.IsMaxLevel(mount.level));

    public bool IsMaxedEvolutionForAllMounts() =>
        Mounts.TrueForAll(mount => mount.hasSummoned && mount.IsMaxLevelEvolution());

    /// <summary>At sign-in: matches the missions to the game's definitions, and draws a daily set when one is due.</summary>
    public void Init()
    {
        if (Save.lastLogedInDate == DateTime.MinValue)
            Log.Error("May Need to check if DataManager.timezoneOffset is setted up");

        if (dailyMissionIsOn)
        {
            _currentMissions = null;
            DropUndefined(dailyMissions);
        }
        else
        {
            dailyMissions = [];
            RepairMainMissions();
        }

        StartDay();
    }

    /// <summary>Draws the day's set, once the main missions are done. The first comes on the day after.</summary>
    public void StartDay()
    {
        var lastDay = dailyMissionIsOn ? currentDailyMissionDate : finishedMainMissionDate;
        if (finishedMainMission && lastDay.Date != Save.calendar.Today)
            ResetDailyMission();
    }

    /// <summary>Moves a save from the old starter missions over, once.</summary>
    public void InitializeNewMissionsIfNeeded(
        Action? onOldStarterMissionsCompleted,
        Action? onOldStarterMissionsNotCompleted
    )
    {
        if (completedOldStarterMissions)
        {
            if (!initializedNewMissions || Season.dateStart == DateTime.MinValue)
                onOldStarterMissionsCompleted?.Invoke();
        }
        else if (!initializedNewMissions)
        {
            currentDailyMissionDate = DateTime.MinValue;
            Init();
            onOldStarterMissionsNotCompleted?.Invoke();
        }
        initializedNewMissions = true;
    }

    public MissionInfomation? GetMissionInfo(int missionId) =>
        finishedMainMission
            ? new WSOrderedMissionDetail(missionId).GetMissionInfo()
            : GameInformation.instance.GetMissionInfo(missionId);

    public bool IsWeeklyMissionActive(MissionValueType type) =>
        finishedMainMission
        && dailyMissionIsOn
        && ReachedWeeklyMissions.Any(mission => mission.IsOfType(type) && !mission.IsCompleted());

    /// <summary>Whether the season is in its last week with nothing left to do or claim.</summary>
    public bool IsAllWeeklyMissionsCompleted()
    {
        if (Season.GetCurrentWeek() < Season.GetMaxWeekCount())
            return false;
        return !finishedMainMission
            || !dailyMissionIsOn
            || ReachedWeeklyMissions.All(mission => mission.IsCompleted() && mission.isClaimedReward);
    }

    /// <summary>Has the bars play only what is achieved from now on.</summary>
    public void MarkProgressAsSeen()
    {
        foreach (
            var mission in currentMissions.Concat(dailyMissions).Concat(currentWeeklyMissions.SelectMany(week => week))
        )
            mission.seenProgress = mission.Progress;
    }

    private static void DropUndefined<T>(List<T> missions)
        where T : WSOrderedMissionDetail
    {
        missions.RemoveAll(mission => mission.GetMissionInfo() == null);
        foreach (var mission in missions)
        {
            if (mission.typeMonsters != null && mission.IsOfType(MissionValueType.KillXTypeOfMonster))
                mission.currentValue = mission.typeMonsters.Count;
        }
    }

    private bool IsStillToDo(WSOrderedMissionDetail mission) =>
        !mission.isClaimedReward
        && !IsOutOfMountLevels(mission)
        && !(mission.IsOfType(MissionValueType.EvolveBrivel) && IsMaxedEvolutionForAllMounts());

    private bool IsOutOfMountLevels(WSOrderedMissionDetail mission) =>
        mission.IsOfType(MissionValueType.FeedBrivelTillUpLevel) && IsMaxedLevelForAllMounts();
}
