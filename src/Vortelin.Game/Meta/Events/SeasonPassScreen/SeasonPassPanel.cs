/*
 * Chooses what the mission tab displays: a locked notice, the starter missions, or the season's
 * missions and reward track. PanelWillAppear resets a due season and sets up missions, then
 * RefreshUI redraws from the saved data; on that path RefreshTabs picks the mode and
 * RefreshMissionTypeUI switches the nodes. The offline mask is independent of the mode, so
 * _missionType keeps the mode for redrawing when the mask changes. OnStart hooks up the clocks and
 * the season's points, and OnDestroy lets go of them.
 */
namespace Vortelin.Game;

/// <summary>The menu's mission tab: the starter missions at first, then the season's missions and reward track.</summary>
public sealed partial class SeasonPassPanel : PanelController, INoticeCounts
{
    public required Node missionPanel;
    public required Node featureLockedPanel;
    public required Label textFeatureLocked;
    public required Animator titleStarterMission;
    public required Node titleSeasonPass;
    public required Node panelMissionToggle;
    public required Toggle toggleMission;
    public required Toggle toggleReward;
    public required Label timeEndText;
    public required ClockController timeEndClockController;
    public required SeasonPassMissionController missionController;

    /// <summary>Takes the place of both pages while a season can't start for want of a connection.</summary>
    public required Node notificationMask;

    private SeasonMissionType _missionType;

    public enum SeasonMissionType
    {
        Locked = 0,
        Starter = 1,
        Daily = 2,
    }

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private static DataManager Data => DataManager.Instance;

    private static SeasonPassData Season => Data.playerData.seasonPassData;

    private static bool IsCurrentTab => Hub.tabBarPanelController.currentTab == TabType.MISSION;

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        var application = ApplicationManager.instance;
        // Comes before the mission setup and RefreshUI, so that both see what the reset has
        // changed.
        if (application.seasonPassResetTrigger && Season.IsDue)
            application.ResetSeasonPass();
        Data.missionData.InitializeNewMissionsIfNeeded(application.ResetSeasonPass, null);
        RefreshUI();
        missionController.missionTab.PlayProgress();
    }

    public bool IsValidPanel() => Data.CheckMissionUnlock();

    public int NumberOfRedNotice() => 0;

    /// <summary>
    /// A locked tab counts nothing. Otherwise 2 claimable levels and 3 claimable missions give 5; a
    /// level with both its free and its premium reward open counts once.
    /// </summary>
    public int NumberOfGreenNotice() =>
        IsValidPanel() ? CollectableLevels + missionController.NumberOfGreenNotice() : 0;

    public void RefreshUI()
    {
        RefreshSeasonPassTitle();
        RefreshTabs();
        _seasonPointPurchasePanel?.RefreshUI();
    }

    public void RefreshTabs()
    {
        // The lock is tested first, so a locked tab stays locked whatever the daily flag says.
        RefreshMissionTypeUI(
            !IsValidPanel() ? SeasonMissionType.Locked
            : Data.missionData.dailyMissionIsOn ? SeasonMissionType.Daily
            : SeasonMissionType.Starter
        );
        RefreshRewardsUI();
        // Read after RefreshMissionTypeUI, which has just decided whether the track is on show.
        if (rewardPanel.ActiveSelf)
            ScrollToCurrentRewardsStep();
        missionController.RefreshUI();
        // The reset flag is left alone while another tab is open, so a refresh in the background
        // doesn't use up the notice of the new season.
        if (Data.missionData.dailyMissionIsOn && IsCurrentTab)
            Season.ConsumeResetFlag(() => Tell("UI/Notice", "UI/BattlePassAvailable"));
    }

    public void RefreshMissionTypeUI(SeasonMissionType type)
    {
        _missionType = type;
        var (isLocked, isSeason) = (type == SeasonMissionType.Locked, type == SeasonMissionType.Daily);
        // The mask hides both pages but leaves the titles to the mode. Without it, Daily with
        // toggleReward on shows the rewards and hides the missions, while Starter ignores the
        // toggle and shows the missions.
        var hasPages = !isLocked && !notificationMask.ActiveSelf;
        var showsRewards = isSeason && toggleReward.IsOn;
        featureLockedPanel.SetActive(isLocked);
        titleSeasonPass.SetActive(isSeason);
        titleStarterMission.Node.SetActive(!isSeason);
        panelMissionToggle.SetActive(hasPages && isSeason);
        rewardPanel.SetActive(hasPages && showsRewards);
        missionPanel.SetActive(hasPages && !showsRewards);
        if (!isSeason)
            titleStarterMission.Play("Appear");
    }

    public void ShowNotificationMask(bool show)
    {
        // Set first, because RefreshMissionTypeUI reads the mask to decide whether the pages may
        // show.
        notificationMask.SetActive(show);
        RefreshMissionTypeUI(_missionType);
    }

    /// <summary>A season is due, and could not be started.</summary>
    public void ShowOffline() => ShowNotificationMask(true);

    public void OnSeasonStarted()
    {
        // Taken off before the refresh, which would otherwise keep both pages hidden.
        notificationMask.SetActive(false);
        RefreshUI();
        // What is bought from now on counts for the new season.
        _seasonPassPurchasePanel?.RefreshUI();
    }

    public void OnSeasonInformationClicked()
    {
        Tell("UI/Battle Pass", "UI/BattlePassInfoScreen");
        ApplicationManager.instance.LogEvent(
            "battle_pass_info_open",
            new() { ["battle_pass_season_id"] = Season.ID, ["player_lv"] = Data.playerData.level }
        );
    }

    /// <summary>The mission row that the guided tutorial points at.</summary>
    public DailyMissionListRowController? GetMissionTutorialTransform() =>
        missionController.missionTab.GetMissionTutorial(_missionType);

    public IEnumerator ShowStarterMissionDialogue()
    {
        yield return Dialogue_Manager.StartShowDialogueList(
            GameInformation.instance.dialogueNewStarterMission,
            onHeard: () => Data.didShowDialogueIntroduceStarterMission = true
        );
    }

    protected override void OnStart()
    {
        var clock = DateTimeHelper.Instance;
        clock.OnClockToNewMonth += ShowTimeLeft;
        clock.OnClockToNewDay += missionController.DateTimeClockToNewDay;
        // Assigned and not added, so this replaces any earlier handler, and OnDestroy can clear it
        // with null.
        Season.onPointsChanged = _ => RefreshRewardsUI();
        textFeatureLocked.Text = ModeLock.EndlessHint();
        // Fills the label right away, since it would otherwise stay unset until the clock's first
        // event.
        ShowTimeLeft(clock.CalculateNextMonth() - clock.GetTimeNow());
        missionController.Initialize();
        RefreshUI();
    }

    protected override void OnDestroy()
    {
        // The managers may already be gone at this point. Season is reached only while DataManager
        // is inited, and without a clock there is nothing to unsubscribe from.
        if (DataManager.isInited)
            Season.onPointsChanged = null;
        if (DateTimeHelper.Current is not { } clock)
            return;
        clock.OnClockToNewMonth -= ShowTimeLeft;
        clock.OnClockToNewDay -= missionController.DateTimeClockToNewDay;
    }

    private static void Tell(string titleKey, string messageKey) =>
        PopupManager.Instance.CreatePopupMessage(Loc.Get(titleKey), Loc.Get(messageKey), Constant.kOk);

    private void ShowTimeLeft(TimeSpan left)
    {
        timeEndText.Text = $"{Loc.Get("Leaderboard/Leaderboard_TimeEnd")}\n{TimeText.Days(left)}";
        timeEndClockController.Tick();
    }
}
