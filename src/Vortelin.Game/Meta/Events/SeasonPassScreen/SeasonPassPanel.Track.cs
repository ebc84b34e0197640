/*
 * Fills the levels of the reward track, scrolls to the current one and opens the panels that sell
 * the pass and the points. Each of those panels is created from its template on first opening and
 * reused afterwards. A bought pass is reported by the IAPManager event and bought points by the
 * onBuySeasonPoint callback. RefreshRewardsUI fills the cells before it counts, because
 * CollectableLevels reads what they hold.
 */
namespace Vortelin.Game;

// The reward track, and the two ways to buy progress on it.
public sealed partial class SeasonPassPanel
{
    private const int LevelsInFirstView = 3;

    public required Node rewardPanel;
    public required ScrollView rewardScrollView;
    public required IReadOnlyList<RewardItemContainerUI> items;
    public required LevelBattlePassBarController horizontalProgressBar;
    public required Node buttonBuySeasonPass;
    public required ITemplate<SeasonPassPurchaseDetailController> seasonPassPurchaseTemplate;
    public required ITemplate<SeasonPointPurchaseDetailController> seasonPointPurchaseTemplate;

    private SeasonPassPurchaseDetailController? _seasonPassPurchasePanel;
    private SeasonPointPurchaseDetailController? _seasonPointPurchasePanel;

    private int CollectableLevels => items.Count(level => level.IsCollectable());

    public void RefreshSeasonPassTitle()
    {
        buttonBuySeasonPass.SetActive(!Season.paid);
        horizontalProgressBar.RefreshUI();
    }

    public void RefreshRewardsUI()
    {
        RefreshRewardCells();
        Hub.noticeBadgeManager.SetBadge(toggleReward, NoticeBadgeType.Green, CollectableLevels > 0);
        Hub.CalculateBadgeForPanel(TabType.MISSION);
    }

    public void RefreshRewardCells()
    {
        // Rewards and levels are matched by position, so items must have at least as many entries
        // as the season has rewards. With no rewards the cells keep what they had.
        foreach (var (index, slot) in (Season.rewards ?? []).Index())
            items[index].SetReward(slot, index);
    }

    /// <summary>
    /// Stays at 1 for the first steps, then falls with progress: step 15 of 30 gives 1 - 0.5 = 0.5,
    /// and the last step gives 0. The cast keeps the fraction in the division.
    /// </summary>
    public void ScrollToCurrentRewardsStep() =>
        rewardScrollView.VerticalPosition =
            Season.currentStep < LevelsInFirstView ? 1 : 1 - (float)Season.currentStep / Season.maxStep;

    public void OnSeasonPassBuyOpenClicked()
    {
        if (!Season.paid && !IsOver())
            (_seasonPassPurchasePanel ??= seasonPassPurchaseTemplate.Create()).Show();
    }

    public void OnPointBuyOpenClicked()
    {
        if (IsOver())
            return;
        _seasonPointPurchasePanel ??= seasonPointPurchaseTemplate.Create();
        _seasonPointPurchasePanel.onBuySeasonPoint = OnPointsBought;
        _seasonPointPurchasePanel.Show();
    }

    /// <summary>Nothing is sold for a season that has ended, while the next one can't start yet.</summary>
    private bool IsOver()
    {
        if (notificationMask.ActiveSelf)
            Tell("UI/Notice", "SeasonPass/Offline");
        return notificationMask.ActiveSelf;
    }

    /// <summary>
    /// Purchases are heard only while the panel is enabled; one that completes at another time
    /// shows up with the refresh in PanelWillAppear.
    /// </summary>
    protected override void OnEnable() => IAPManager.onPurchaseSuccess += OnPurchaseSuccess;

    protected override void OnDisable() => IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;

    private void OnPurchaseSuccess(string? productId)
    {
        if (productId != Products.SeasonPass)
            return;
        buttonBuySeasonPass.SetActive(false);
        _seasonPassPurchasePanel?.Hide();
        // Must come before the effects: this refresh hides the premium locks, which
        // PlayUnlockEffect then shows again to animate them.
        RefreshRewardsUI();
        if (!rewardPanel.ActiveSelf)
            return;
        foreach (var level in items)
            level.PlayUnlockEffect();
    }

    private void OnPointsBought()
    {
        Hub.UpdateCashValue();
        if (rewardPanel.ActiveSelf)
            ScrollToCurrentRewardsStep();
        horizontalProgressBar.PlayAnimationAndLevelUp();
    }
}
