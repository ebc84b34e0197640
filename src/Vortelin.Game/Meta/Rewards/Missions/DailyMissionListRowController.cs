/*
 * Draws one mission and turns taps on it into callbacks for the row's owner. SetData is the entry
 * point: it stores the mission, sets the bar, then lays the node out as a row or a cell according
 * to UIType. The bar's value doubles as state, since HasNewProgress and PlayProgress read the
 * reached step back from it. A tapped cell claims through PlayRewardAnimation, which raises
 * onClaimClicked when its sequence completes, while a row's claim button raises it at once.
 */
namespace Vortelin.Game;

/// <summary>One mission of the list: a row for a starter mission, a cell for a daily or weekly one.</summary>
public sealed class DailyMissionListRowController : Component
{
    private const float ShrinkSeconds = 0.75f;
    private const float SwellSeconds = 0.35f;
    private const float SettleSeconds = 0.5f;
    private const float SwollenScale = 1.25f;
    private const float FillSeconds = 0.9f;

    public required MissionUIType UIType;
    public required Image missionIcon;
    public required Label textDescription;
    public required ProgressBar sliderProgress;
    public required Label txtProgress;
    public required CanvasGroup MainCanvasGroup;

    public Label? textTitle;
    public Node? rewardContainer;
    public IReadOnlyList<MissonRowRewardController> listGroupReward = [];
    public Button? buttonGo;
    public Button? buttonClaim;
    public Node? buttonClaimed;

    /// <summary>Fill the bar, or fill it and claim; shown in test mode only.</summary>
    public Node? developerButtons;

    public Node? finishedCheckmark;
    public Node? claimHighlight;
    public Node? containerSeasonPointRewards;
    public Label? textSeasonPointRewards;

    /// <summary>The gold or diamonds that a cell's mission pays on top.</summary>
    public Node? containerGoodsReward;
    public Image? imageGoodsReward;
    public Label? textGoodsReward;

    public MissionType type;
    public Action<DailyMissionListRowController>? onGoClicked;
    public Action<DailyMissionListRowController>? onClaimClicked;
    public Action<DailyMissionListRowController>? onDetailPanelClicked;

    /// <summary>
    /// Stays set after the sequence has finished, so that another tap can't start a second claim
    /// and a redraw doesn't bring the badge back. ResetStatePlayAnimation clears it.
    /// </summary>
    private Tween? claimAnimation;

    public WSOrderedMissionDetail missionDetail { get; private set; } = new();

    /// <summary>The claim's animation has been started for the mission on show.</summary>
    public bool playedAnimation => claimAnimation != null;

    /// <summary>
    /// Compares steps as drawn, not raw progress. With a real target of 5000 and a fixed target of
    /// 1, going from 1000 to 3000 draws 0 both times and isn't new, while reaching 5000 draws 1 and
    /// is. SetData must have put the current step on the bar first.
    /// </summary>
    public bool HasNewProgress => sliderProgress.Value > missionDetail.ShownOf(missionDetail.seenProgress);

    public void SetData(WSOrderedMissionDetail detail)
    {
        // A redraw of the same mission leaves a running claim alone, because the claim is made
        // only at the end of the animation. A different mission must not inherit that animation or
        // its scale.
        if (detail != missionDetail)
            ResetStatePlayAnimation();
        missionDetail = detail;
        if (detail.GetMissionInfo() is not { } info)
            return;
        missionIcon.Sprite = info.missionIcon;
        textTitle?.Text = info.myName;
        textDescription.Text = detail.Description;
        // Stops a fill begun by PlayProgress, which would otherwise go on overwriting the value
        // set next.
        Tween.KillAll(sliderProgress);
        // Comes before the layout, because ShowCleared replaces this progress text in a settled
        // cell.
        detail.ShowProgress(sliderProgress, txtProgress);
        if (UIType == MissionUIType.Row)
            ShowAsRow(info);
        else
            ShowAsCell(info);
        ShowBadge(detail.IsClaimable && !playedAnimation);
    }

    public void PlayProgress()
    {
        // The bar already stands at the current step, so that step is read before the bar is set
        // back to the one last seen.
        var reached = sliderProgress.Value;
        sliderProgress.Value = missionDetail.ShownOf(missionDetail.seenProgress);
        sliderProgress.TweenValue(reached, FillSeconds).Eased(Ease.InOutSine);
        // From here HasNewProgress is false, even while the bar is still filling, so the same
        // advance isn't played twice.
        missionDetail.seenProgress = missionDetail.Progress;
    }

    public void ResetStatePlayAnimation()
    {
        claimAnimation?.Kill();
        claimAnimation = null;
        Node.Scale = Vector2.One;
    }

    public void OnClickButtonGo() => onGoClicked?.Invoke(this);

    public void OnClickButtonDetailPanel() => onDetailPanelClicked?.Invoke(this);

    public void OnClickButtonClaim()
    {
        onClaimClicked?.Invoke(this);
        MainMenuScreenController.instance.CheckUnlockTab();
    }

    /// <summary>A tap on a cell claims it, or else tells more.</summary>
    public void OnButtonClick()
    {
        // True for a claimed mission as well, but PlayRewardAnimation then returns without doing
        // anything.
        if (missionDetail.IsCompleted())
            PlayRewardAnimation();
        else
            OnClickButtonDetailPanel();
    }

    /// <summary>Does what the row's main button would.</summary>
    public void OnTutorialClick()
    {
        if (!missionDetail.IsCompleted())
            OnClickButtonGo();
        else if (missionDetail.isClaimedReward)
            OnClickButtonDetailPanel();
        else if (UIType == MissionUIType.Cell)
            PlayRewardAnimation();
        else
            OnClickButtonClaim();
    }

    /// <summary>For developers: completes the mission.</summary>
    public void ForceFillData()
    {
        missionDetail.currentValue = missionDetail.currentTargetValue = missionDetail.GetRealTargetValue();
        SetData(missionDetail);
    }

    public void OnClickButtonForceComplete()
    {
        ForceFillData();
        OnClickButtonClaim();
    }

    /// <summary>Turns the cell over, and claims its mission at the end.</summary>
    public void PlayRewardAnimation()
    {
        if (!missionDetail.IsClaimable || playedAnimation)
            return;
        ShowBadge(false);
        // Runs for 0.75 + 0.35 + 0.5 = 1.6 seconds. The content changes to its cleared look while
        // the scale is 0, so the swap isn't seen.
        claimAnimation = Tween
            .Sequence(this)
            .Then(Node.TweenScale(0, ShrinkSeconds))
            .Then(ShowCleared)
            .Then(() => AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.missionSuccess))
            .Then(Node.TweenScale(SwollenScale, SwellSeconds))
            .Then(Node.TweenScale(1, SettleSeconds))
            .OnComplete(OnClickButtonClaim);
    }

    private void ShowAsRow(MissionInfomation info)
    {
        // Three states follow: unfinished shows the bar and the Go button, claimable shows the
        // rewards and the claim button, and settled shows the rewards, disabled, with the claimed
        // mark.
        var isCompleted = missionDetail.IsCompleted();
        rewardContainer?.SetActive(isCompleted);
        MissonRowRewardController.Fill(listGroupReward, info.rewards, enabled: !missionDetail.isClaimedReward);
        sliderProgress.Node.SetActive(!isCompleted);
        buttonGo?.Node.SetActive(!isCompleted);
        buttonClaim?.Node.SetActive(missionDetail.IsClaimable);
        buttonClaimed?.SetActive(missionDetail.IsSettled);
        developerButtons?.SetActive(GameSetting.isTestMode && !isCompleted);
    }

    private void ShowAsCell(MissionInfomation info)
    {
        var points = info.GetTotalWorth((int)ItemInfo.ItemID.SeasonPoint);
        textSeasonPointRewards?.Text = $"{points}";
        containerSeasonPointRewards?.SetActive(points > 0);
        ShowGoods(info.rewards.Find(reward => reward.item is ItemInfo.ItemID.gold or ItemInfo.ItemID.diamond));
        claimHighlight?.SetActive(missionDetail.IsClaimable);
        // A cell can be given another mission, so the mark left by an earlier one is taken off
        // before ShowCleared may set it again.
        finishedCheckmark?.SetActive(false);
        if (missionDetail.IsSettled)
            ShowCleared();
    }

    private void ShowGoods(MissionRewardInfo? goods)
    {
        containerGoodsReward?.SetActive(goods != null);
        imageGoodsReward?.Sprite = goods?.rewardItem.icon;
        // Without goods this formats null, which gives an empty text.
        textGoodsReward?.Text = $"{goods?.numberOfRewardItem:N0}";
    }

    private void ShowCleared()
    {
        finishedCheckmark?.SetActive(true);
        claimHighlight?.SetActive(false);
        containerSeasonPointRewards?.SetActive(false);
        containerGoodsReward?.SetActive(false);
        txtProgress.Text = Loc.Get("GamePlay/Cleared");
    }

    private void ShowBadge(bool isDue) =>
        MainMenuScreenController.instance.noticeBadgeManager.SetBadge(Node, NoticeBadgeType.Green, isDue);
}
