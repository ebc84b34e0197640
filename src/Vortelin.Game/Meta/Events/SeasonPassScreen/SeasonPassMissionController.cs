namespace Vortelin.Game;

/// <summary>The mission page of the season pass. It pays missions out, and moves them on from day to day.</summary>
public sealed partial class SeasonPassMissionController : Component
{
    /// <summary>Shown between the last starter mission and the first daily ones.</summary>
    public required Node waitForRefresh;
    public required Label waitForRefreshNoticeText;
    public required Node missionToggle;

    /// <summary>Says how many starter missions are left, since only a few of them are on show.</summary>
    public required Label starterHint;
    public required MissionTabController missionTab;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private static DataManager Data => DataManager.Instance;

    private static MissionData Missions => Data.missionData;

    private static SeasonPassData Season => Data.playerData.seasonPassData;

    private static bool IsWaitingForSeason => Missions.finishedMainMission && !Missions.dailyMissionIsOn;

    public void RefreshUI()
    {
        var isOpen = Data.storyModeData.currentMap >= Data.endlessUnlockStage;
        ShowStarterRefreshPanel(isOpen && IsWaitingForSeason);
        missionTab.Node.SetActive(isOpen && !IsWaitingForSeason);
        if (missionTab.Node.ActiveSelf)
            missionTab.RefreshUI();
        ShowStartersLeft();
        CalculateNotificationBadge();
    }

    public void ShowStarterRefreshPanel(bool isShown) => waitForRefresh.SetActive(isShown);

    public int NumberOfGreenNotice() =>
        (
            Missions.dailyMissionIsOn
                ? Missions.dailyMissions.Concat<WSOrderedMissionDetail>(MissionTabController.OpenWeeklyMissions)
                : Missions.currentStarterMissions
        ).Count(mission => mission.IsClaimable);

    public void CalculateNotificationBadge()
    {
        Hub.noticeBadgeManager.SetBadge(missionToggle, NoticeBadgeType.Green, NumberOfGreenNotice() > 0);
        Hub.CalculateBadgeForPanel(TabType.MISSION);
    }

    public void OnClickOnMissionDetailPanel(DailyMissionListRowController row)
    {
        var details = missionTab.missionDetailPanel;
        details.onGoClicked = panel => panel.Hide(() => GoToPlaceOf(row));
        details.onForceCompleteClicked = panel => panel.Hide(row.ForceFillData);
        details.Show(row.missionDetail);
    }

    /// <summary>Called by the panel, since this page may be switched off.</summary>
    public void Initialize()
    {
        missionTab.onGoClicked = GoToPlaceOf;
        missionTab.onClaimClicked = OnRegisterMissionCompleted;
        missionTab.onDetailPanelClicked = OnClickOnMissionDetailPanel;
    }

    private void ShowStartersLeft()
    {
        starterHint.Node.SetActive(Missions.MainMissionsLeft > 0);
        starterHint.Text = Loc.Format("Missions/StarterHint", Missions.MainMissionsLeft);
    }

    public void DateTimeClockToNewDay(TimeSpan timeLeft) => waitForRefreshNoticeText.Text = TimeText.Clock(timeLeft);
}
