/*
 * Shows a single mission with its rewards and progress, and passes the Go and force-complete
 * buttons on to callbacks. Show opens the panel and fills it through SetData, which can also be
 * called alone to redraw. The mission stored there is what the buttons, the event log and
 * CloseIfReplaced go by.
 */
namespace Vortelin.Game;

/// <summary>One mission in full, with a way to where it is played.</summary>
public sealed class MissionDetailPanelController : BackKeyPanel
{
    public required Label textMissionTitle;
    public required Label textMissionDescription;
    public required Image missionIcon;
    public required Label textProgress;
    public required ProgressBar sliderProgressBar;

    /// <summary>A gleam along the filled part of the bar, while the mission is still going on.</summary>
    public required Node imageLightStripe;
    public required Node buttonGo;
    public required Node buttonForceComplete;
    public required IReadOnlyList<MissonRowRewardController> listGroupReward;

    public Action<MissionDetailPanelController>? onGoClicked;
    public Action<MissionDetailPanelController>? onForceCompleteClicked;

    private WSOrderedMissionDetail mission = new();

    protected override string BackKeyEntry => "MissionDetailPanelController_OnClickButtonClose";

    public void Show(WSOrderedMissionDetail detail)
    {
        Show();
        SetData(detail);
    }

    public void SetData(WSOrderedMissionDetail detail)
    {
        mission = detail;
        // Without mission info the earlier texts and icon stay, though the stored mission has
        // changed already.
        if (detail.GetMissionInfo() is not { } info)
            return;
        textMissionTitle.Text = info.myName;
        textMissionDescription.Text = detail.Description;
        missionIcon.Sprite = info.missionIcon;
        MissonRowRewardController.Fill(listGroupReward, info.rewards, enabled: !detail.isClaimedReward);
        detail.ShowProgress(sliderProgressBar, textProgress);
        imageLightStripe.SetActive(!detail.IsCompleted());
        // Ends the gleam where the filled part ends, so it must follow ShowProgress, which sets
        // the bar. At 3 of 4 the right anchor is 0.75.
        imageLightStripe.Rect.AnchorMax = imageLightStripe.Rect.AnchorMax.SetX(sliderProgressBar.Fraction);
        buttonGo.SetActive(!detail.IsCompleted());
        buttonForceComplete.SetActive(GameSetting.isTestMode && !detail.IsCompleted());
        HighlighterManager.StartSetVisible(sliderProgressBar.Fill, detail.IsClaimable);
    }

    /// <summary>Closes the details of a mission that a new day or season has taken away.</summary>
    public void CloseIfReplaced()
    {
        var missions = DataManager.Instance.missionData;
        var isCurrent =
            missions.dailyMissions.Contains(mission)
            || missions.currentWeeklyMissions.Exists(week => week.Contains(mission));
        // A claimed mission stays open even when it is in neither list, since the panel also
        // serves the strip of completed missions.
        if (isShowing && !isCurrent && !mission.isClaimedReward)
            Hide();
    }

    public void OnClickButtonGo()
    {
        // Missions that ask for wheel rolls need the wheel unlocked: below the unlock level a
        // notice appears and onGoClicked isn't raised. A player exactly at that level passes.
        var wheelLevel = GameInformation.instance.luckyWheelUnlockLevel;
        if (
            mission.IsOfType(MissionInfomation.MissionValueType.RollLuckyWheel)
            && DataManager.Instance.playerData.level < wheelLevel
        )
            PopupManager.Instance.CreatePopupMessage(
                Constant.kNotice,
                string.Format(Constant.kRequireLevelLuckyWheelMission, wheelLevel),
                Constant.kClose
            );
        else
            onGoClicked?.Invoke(this);
    }

    public void OnClickButtonForceComplete() => onForceCompleteClicked?.Invoke(this);

    /// <summary>
    /// Logs by kind of mission, and one that is neither weekly nor daily logs nothing. For a daily
    /// mission, mission_completed is true only once the reward has been claimed too.
    /// </summary>
    protected override void OnShown()
    {
        var application = ApplicationManager.instance;
        if (mission.IsWeeklyMission())
            application.LogEvent("battle_pass_mission_info_open", new() { ["mission_id"] = mission.missionId });
        else if (mission.IsDailyMission())
            application.LogEvent(
                "daily_mission_info_open",
                new() { ["mission_id"] = mission.missionId, ["mission_completed"] = mission.IsSettled }
            );
    }
}
