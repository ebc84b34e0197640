namespace Vortelin.Game;

/// <summary>Shows what the extra chest holds, and offers the video that opens it.</summary>
public sealed class AdditionalRewardNoticePanelController : Component
{
    private const string BackKey = "AdditionalRewardNoticePanelController_OnCloseClicked";
    private const int DrawsAfterGold = 2;
    private const float CellScale = 0.4375f;
    private const float FlightDelay = 0.25f;
    private const float FlightSeconds = 0.5f;
    private const float UnfoldSeconds = 0.3f;

    public required Node icon;
    public required Node iconPlaceHolder;
    public required Label txtVipBenefit;
    public required Label txtDailyLimit;

    /// <summary>The seconds until the notice closes by itself, if it does.</summary>
    public required Label txtTimer;
    public required Toggle toggleDontShowAgain;
    public required PanelItemCollectedController panelReward;
    public required CanvasGroup panelContents;
    public required Image imageBackground;

    public Action? onWatchedVideo;
    public Action? onBack;

    private bool isShown;
    private bool isClosing;

    private static GamePlayAdditionalRewardData Chests => DataManager.Instance.gamePlayAdditionalRewardData;

    private static List<WSRewardData> Contents => Chests.shownContents;

    public List<WSRewardData> GetRewards() => [.. Contents];

    /// <summary>Offers the chest. However often it does, the chest holds the same.</summary>
    /// <param name="chestPosition">Where the chest flies in from.</param>
    /// <param name="earlier">The notice that this result has offered the chest by before, if one has.</param>
    public void Show(Vector2 chestPosition, AdditionalRewardNoticePanelController? earlier)
    {
        toggleDontShowAgain.SetSilently(earlier?.toggleDontShowAgain.IsOn ?? false);
        if (Contents.Count == 0)
            DrawRewards();
        panelReward.Install(new() { Rewards = GetRewards() }, marksRewards: false);
        var most = Chests.info.maxPerDay;
        // Other videos may have used up the day's limit, but this chest is there.
        var left = Math.Max(1, Math.Min(most - Chests.numberOfRewardReceived, RewardAdHelper.AdsLeftToday));
        txtDailyLimit.Text = Loc.Format("UI/Daily Limit", $"{left}/{most}");
        txtVipBenefit.Text = Loc.Format(
            "Vip/VipBenefitVideoRewardBoxScreen",
            GameInformation.instance.vipInfo.FindFirstVipLevelWithFreeVideoRewardBox()
        );
        txtVipBenefit.Node.SetActive(!AdsMediation.SkipsRewardedAds);
        PressBackKeyController.instance.RegisterCallback(BackKey, OnBackKey);
        StartRoutine(FlyIn(chestPosition));
    }

    /// <summary>While no video is at hand the chest stays, or it would be lost.</summary>
    public void OnGetClicked()
    {
        if (AdsMediation.Instance.IsRewardedVideoReady())
            Hide(onWatchedVideo);
        else
            MenuAd.SayUnavailable();
    }

    public void OnCloseClicked() => Hide(KeepAnswer + onBack);

    /// <summary>Goes by "Don't ask again today" once the chest is opened or declined, or it would keep this one closed.</summary>
    public void KeepAnswer() => Chests.dontShowNoticeAgainToday = toggleDontShowAgain.IsOn;

    private void DrawRewards()
    {
        var info = Chests.info;
        Contents.AddRange(info.GenerateGoldRewards(0));
        for (var draw = 0; draw < DrawsAfterGold; draw++)
            Contents.Add(info.Generate1AdditionReward());
    }

    private IEnumerator FlyIn(Vector2 from)
    {
        (panelContents.Alpha, panelContents.BlocksPointer) = (0, false);
        imageBackground.TweenAlpha(imageBackground.Alpha, FlightSeconds).From(0);
        iconPlaceHolder.Rect.RebuildLayout();
        (icon.Position, icon.Scale) = (from, new Vector2(CellScale));
        icon.TweenScale(1, FlightSeconds).Delayed(FlightDelay);
        yield return icon.TweenLocalPosition(Vector2.Zero, FlightSeconds).Delayed(FlightDelay).WaitForEnd();

        panelContents.BlocksPointer = true;
        panelContents.TweenAlpha(1, UnfoldSeconds);
        panelContents.Node.TweenScaleY(1, UnfoldSeconds).From(0.5f).Eased(Ease.OutBack);
        yield return panelReward.Show();
        isShown = true;
    }

    /// <summary>A player who hurries out of the result must not decline a chest unseen.</summary>
    private void OnBackKey()
    {
        if (isShown)
            OnCloseClicked();
    }

    private void Hide(Action? onFinished)
    {
        if (isClosing)
            return;
        isClosing = true;
        StopAllRoutines();
        PressBackKeyController.instance.RemoveCallback(BackKey);
        iconPlaceHolder.TweenScaleY(0.001f, CommonTweenFunction.HideDuration).Eased(Ease.InCubic);
        StartRoutine(CommonTweenFunction.Hide(panelContents, imageBackground, onFinished: Node.Destroy + onFinished));
    }
}
