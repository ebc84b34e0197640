/*
 * Builds and refreshes the mission lists from the saved mission and season data. RefreshUI picks
 * the starter list or the other three, depending on dailyMissionIsOn. Daily and weekly cells are
 * kept and refilled in place by ShowCells, while starter rows and completed icons are thrown away
 * and built anew. Rows take over the tab's callbacks in CreateRow, so these must be set before the
 * first refresh. Between refreshes, the clock events bound in OnCreate keep the countdown texts
 * current.
 */
namespace Vortelin.Game;

/// <summary>The lists of the mission page: the starter missions, or else the daily, weekly and completed ones.</summary>
public sealed class MissionTabController : Component
{
    public required ITemplate<DailyMissionListRowController> cellTemplate;
    public required ITemplate<DailyMissionListRowController> starterRowTemplate;
    public required ITemplate<MissionCellCompletedPropController> completedCellTemplate;
    public required ITemplate<MissionDetailPanelController> detailPanelTemplate;

    public required Node starterMissionArea;
    public required Node dailyMissionArea;
    public required Node containerStarterMissions;
    public required Node containerDailyMissions;
    public required Node containerSeasonMissionList;
    public required Node containerFinishedMissions;
    public required Node containerWrapperFinishedMissions;
    public required Node containerWaitForRefreshDailyMissions;
    public required Node containerWaitForRefreshWeeklyMissions;
    public required Node containerLocked;

    /// <summary>One for each week of the season, in order.</summary>
    public required IReadOnlyList<LockedWeeklyMissionsController> containerLockedMissions;
    public required Label txtWeeklyMissionsFinished;
    public required Label txtDailyMissionTime;
    public required Label txtSeasonMissionWeekTime;

    /// <summary>
    /// Copied into a row when it is created, as are the next two; a later change doesn't reach rows
    /// that exist already.
    /// </summary>
    public Action<DailyMissionListRowController>? onGoClicked;
    public Action<DailyMissionListRowController>? onClaimClicked;
    public Action<DailyMissionListRowController>? onDetailPanelClicked;

    public readonly List<DailyMissionListRowController> listStarterMissions = [];
    /// <summary>
    /// Grows to the longest list shown so far and doesn't shrink, so it can hold hidden cells
    /// beyond the current missions. The weekly list works the same way.
    /// </summary>
    public readonly List<DailyMissionListRowController> listDailyMissions = [];
    public readonly List<DailyMissionListRowController> listWeeklyMissions = [];

    /// <summary>
    /// Null until the panel is first needed. Code that only wants to act on an existing panel reads
    /// this field, because the property would create one.
    /// </summary>
    private MissionDetailPanelController? _missionDetailPanel;

    public MissionDetailPanelController missionDetailPanel => _missionDetailPanel ??= detailPanelTemplate.Create();

    /// <summary>The weekly missions of the weeks that have opened; none once the season is over.</summary>
    public static IEnumerable<WSWeeklyMissionDetail> OpenWeeklyMissions =>
        Season.IsExpired() ? [] : Missions.currentWeeklyMissions.Take(Season.GetCurrentWeek()).SelectMany(week => week);

    private static MissionData Missions => DataManager.Instance.missionData;

    private static SeasonPassData Season => DataManager.Instance.playerData.seasonPassData;

    public void RefreshUI()
    {
        // Runs before either branch, so a panel left open on a replaced mission also closes when
        // the starter missions are on show.
        _missionDetailPanel?.CloseIfReplaced();
        dailyMissionArea.SetActive(Missions.dailyMissionIsOn);
        starterMissionArea.SetActive(!Missions.dailyMissionIsOn);
        if (!Missions.dailyMissionIsOn)
        {
            RefreshStarterMissionUI();
            return;
        }
        RefreshDailyMissionUI();
        RefreshWeeklyMissionUI();
        RefreshCompletedWeeklyMissionUI();
    }

    public void RefreshDailyMissionUI()
    {
        // False when the missions are all claimed and also when there are none; in both cases the
        // waiting notice takes the place of the list.
        var hasOpen = ShowCells(
            listDailyMissions,
            [.. Missions.dailyMissions],
            MissionType.DailyMission,
            containerDailyMissions
        );
        containerWaitForRefreshDailyMissions.SetActive(!hasOpen);
    }

    public void RefreshWeeklyMissionUI()
    {
        var hasOpen = ShowCells(
            listWeeklyMissions,
            [.. OpenWeeklyMissions],
            MissionType.WeeklyMission,
            containerSeasonMissionList
        );
        containerWaitForRefreshWeeklyMissions.SetActive(!hasOpen);
        txtWeeklyMissionsFinished.Key = Missions.IsAllWeeklyMissionsCompleted()
            ? "UI/BattlePassMissionsFinishedAll"
            : "UI/BattlePassMissionsFinishedWeekly";

        var week = Season.GetCurrentWeek();
        // In the last week nothing is left to unlock, so the whole locked area goes.
        containerLocked.SetActive(week < Season.GetMaxWeekCount());
        foreach (var (index, panel) in containerLockedMissions.Index())
        {
            panel.SetData(index + 1);
            // The index counts from 0 and weeks from 1. In week 2 the panels at 0 and 1 are
            // hidden, and the one at index 2, for week 3, is the first on show.
            panel.Node.SetActive(index >= week);
        }
        // Must follow the loop, because it writes the time only on active panels. Without it, a
        // panel just switched on would have no current text until the next clock event.
        DateTimeClockToNewWeek(DateTimeHelper.Instance.clockCountDownNewWeek);
    }

    public void RefreshCompletedWeeklyMissionUI()
    {
        containerFinishedMissions.ClearChildren();
        containerWrapperFinishedMissions.SetActive(Season.completedMissions is { Count: > 0 });
        foreach (var record in Season.completedMissions ?? [])
        {
            // A record without its mission has nothing to draw and is skipped.
            if (record.missionDetail is not { } mission)
                continue;
            var cell = completedCellTemplate.Create(containerFinishedMissions);
            cell.SetData(mission);
            // The property creates the detail panel on the first click, not while the strip is
            // being built.
            cell.onClicked = detail => missionDetailPanel.Show(detail);
        }
    }

    public void RefreshStarterMissionUI()
    {
        containerStarterMissions.ClearChildren();
        // The rows' nodes have just been cleared, so the list must not go on pointing at them.
        listStarterMissions.Clear();
        foreach (var mission in Missions.LoadStarterMissions())
            AddStarterRow(mission);
    }

    /// <summary>Fills the bars by what was done since the player last looked, with a fanfare for a finished mission.</summary>
    public void PlayProgress()
    {
        // Fixed as a list before any bar moves: PlayProgress updates what counts as seen, after
        // which HasNewProgress is false, yet the choice of sound below still needs these rows.
        var advanced = Node.GetAllInChildren<DailyMissionListRowController>()
            .Where(row => row.Node.IsActive && row.HasNewProgress)
            .ToList();
        if (advanced.Count == 0)
            return;
        advanced.ForEach(row => row.PlayProgress());
        var sounds = DataAudioList.Instance.listAudioInUi;
        var isAnyFinished = advanced.Exists(row => row.missionDetail.IsClaimable);
        // One sound for the whole batch: if three bars move and one mission can be claimed, only
        // the success sound plays.
        AudioManager.PlaySound(isAnyFinished ? sounds.missionSuccess : sounds.missionProgress);
    }

    /// <summary>Adds a row for the next starter mission; null when none is left.</summary>
    public DailyMissionListRowController? addNewStarterMission() =>
        Missions.getNewStarterMissionAndAddToCurrentList() is { } mission ? AddStarterRow(mission) : null;

    /// <summary>The row that the guided tutorial points at.</summary>
    public DailyMissionListRowController? GetMissionTutorial(SeasonPassPanel.SeasonMissionType type) =>
        type switch
        {
            SeasonPassPanel.SeasonMissionType.Daily => listDailyMissions.FirstOrDefault(),
            SeasonPassPanel.SeasonMissionType.Starter => listStarterMissions.FirstOrDefault(),
            _ => null,
        };

    public void DateTimeClockToNewDay(TimeSpan timeLeft) => txtDailyMissionTime.Text = TimeText.Clock(timeLeft);

    public void DateTimeClockToNewWeek(TimeSpan timeLeft)
    {
        // In the season's last week there is no next one to count down to, so the label's parent
        // is hidden and the panels are left alone.
        var hasNextWeek = DateTimeHelper.Instance.GetCurrentWeek() < Season.GetMaxWeekCount();
        txtSeasonMissionWeekTime.Node.Parent?.SetActive(hasNextWeek);
        if (!hasNextWeek)
            return;
        txtSeasonMissionWeekTime.Text = TimeText.Days(timeLeft);
        foreach (var panel in containerLockedMissions.Where(panel => panel.Node.IsActive))
            panel.ShowTimeLeft();
    }

    /// <summary>
    /// The handlers are bound here and released in OnDestroy, or the clock would go on calling a
    /// destroyed tab.
    /// </summary>
    protected override void OnCreate()
    {
        DateTimeHelper.Instance.OnClockToNewDay += DateTimeClockToNewDay;
        DateTimeHelper.Instance.OnClockToNewWeek += DateTimeClockToNewWeek;
    }

    protected override void OnDestroy()
    {
        // The clock may be gone before this tab is, and then there is nothing to unsubscribe from.
        if (DateTimeHelper.Current is not { } clock)
            return;
        clock.OnClockToNewDay -= DateTimeClockToNewDay;
        clock.OnClockToNewWeek -= DateTimeClockToNewWeek;
    }

    /// <summary>A claimed weekly mission leaves its list once it is in the strip of completed ones.</summary>
    private static bool IsDoneWith(WSOrderedMissionDetail mission) =>
        mission.IsSettled
        && (
            !mission.IsWeeklyMission()
            || (mission.GetMissionInfo() is { } info && Season.HasCompletedMission(info.type))
        );

    /// <summary>Cells keep their places, so that a redraw doesn't cut a claim short. False when none is left to show.</summary>
    private bool ShowCells(
        List<DailyMissionListRowController> cells,
        List<WSOrderedMissionDetail> missions,
        MissionType type,
        Node container
    )
    {
        // Only adds what is missing. With 3 cells and 5 missions it creates 2; with 5 cells and 3
        // missions the last 2 are reset and hidden below.
        while (cells.Count < missions.Count)
            cells.Add(CreateRow(cellTemplate, type, container));
        foreach (var (index, cell) in cells.Index())
        {
            // The cell at an index takes the mission at that index. As long as the order holds,
            // SetData sees the same mission again and lets a running claim animation finish.
            if (index < missions.Count)
                cell.SetData(missions[index]);
            else
                cell.ResetStatePlayAnimation();
            // The bounds check comes first, since a surplus cell has no mission to look up.
            cell.Node.SetActive(index < missions.Count && !IsDoneWith(missions[index]));
        }
        var hasOpen = !missions.TrueForAll(IsDoneWith);
        container.SetActive(hasOpen);
        return hasOpen;
    }

    private DailyMissionListRowController AddStarterRow(WSOrderedMissionDetail mission)
    {
        var row = CreateRow(starterRowTemplate, MissionType.StarterMission, containerStarterMissions);
        row.SetData(mission);
        listStarterMissions.Add(row);
        return row;
    }

    private DailyMissionListRowController CreateRow(
        ITemplate<DailyMissionListRowController> template,
        MissionType type,
        Node parent
    )
    {
        var row = template.Create(parent);
        (row.type, row.onGoClicked, row.onClaimClicked) = (type, onGoClicked, onClaimClicked);
        // Starter rows get no handler, so a request for details on one of them does nothing.
        row.onDetailPanelClicked = type == MissionType.StarterMission ? null : onDetailPanelClicked;
        return row;
    }
}
