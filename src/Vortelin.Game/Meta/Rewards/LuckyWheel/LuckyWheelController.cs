/*
 * Draws the wheel from the saved LuckyWheelData and turns its buttons into spins and refreshes.
 * Show resets the spin state and calls RefreshUI, which redraws the panel and restarts its
 * countdowns; a finished spin and a new ring end in RefreshUI too. Spins go to StartRolling, and
 * while isRolling is set RefreshUI leaves the display alone. A refresh asks the web service for a
 * ring, which DealNewRing stores before it redraws.
 */
namespace Vortelin.Game;

/// <summary>The lucky wheel: a ring of rewards, round which a highlight runs until it stops on the prize.</summary>
public sealed partial class LuckyWheelController : BackKeyPanel, IFollowsEvents
{
    /// <summary>Covers the screen during a spin; a tap on it hurries the spin along.</summary>
    public required Node customOverlay;
    /// <summary>
    /// The order is the order of the ring: an index here is also the index in data.rewards and the
    /// position a spin's reply names.
    /// </summary>
    public required IReadOnlyList<RewardCellController> rewardCells;
    public required Image selectedReward;
    public required Button btnSpinDiamond;
    public required Label txtSpinDiamond;
    public Image? imgSpinCurrency;
    public required Button btnVideoSpin;
    public required Node videoSpinCountDownContainer;
    public required Label txtVideoSpinCountdown;
    public required Node videoSpinReadyContainer;
    public required Toggle toggleDontShowAgainToday;
    public required Node refreshPriceContainer;
    public required Node freeRefreshContainer;
    public required Label txtTimeLeft;
    public required Label labelTimeLeft;
    public required Label txtRefreshPrice;
    public required Label txtSpinLeft;

    private Routine? refreshCountdown;

    private static LuckyWheelData data => DataManager.Instance.luckyWheelData;
    private static LuckyWheelInfo info => data.myInfo;
    private static PlayerData Player => DataManager.Instance.playerData;
    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();
    /// <summary>
    /// Rounded up, so 0.2 seconds left still counts as 1 and the refresh turns free only when its
    /// time has come. Past times give 0 or less.
    /// </summary>
    private static int SecondsToFreeRefresh => (int)Math.Ceiling((data.refreshTime - Now).TotalSeconds);

    public override void Show()
    {
        base.Show();
        (isRolling, didRollLuckyWheelVideo) = (false, false);
        // Remembers that a video spin was on offer during this visit; Hide combines it with
        // didRollLuckyWheelVideo to see whether the offer was passed over.
        isVideoAdsReady = IsVideoSpinAvailable;
        // A saved position outside the ring would make UpdateSelectedPosition fail on its index.
        // The ring needs at least one cell, since Clamp throws when its upper bound is -1.
        currentSelectedPosition = Math.Clamp(data.currentSelectedPosition, 0, rewardCells.Count - 1);
        RefreshUI();
    }

    public override void Hide(Action? callback = null)
    {
        // Battles count this down. Nothing acts on it at present.
        data.gameCountLeft = isVideoAdsReady && !didRollLuckyWheelVideo ? Rng.Range(4, 7) : 0;

        base.Hide(callback);
    }

    public void OnEventsChanged()
    {
        // RefreshUI has its own check, but lifts the click block before it. Without this one, an
        // event during a spin would let clicks through.
        if (!isRolling)
            RefreshUI();
    }

    public void RefreshUI()
    {
        InGameNotiController.BlockingAllClicked = false;
        if (isRolling)
            return;

        // Zip stops at the shorter list, so cells beyond the last reward keep what they showed.
        foreach (var (cell, reward) in rewardCells.Zip(data.rewards))
            cell.SetData(reward);
        txtSpinLeft.Text = $"{Loc.Get("UI/Spins Left:")} {data.spinLeft}/{info.maxSpin}";
        txtRefreshPrice.Text = $"{data.refreshPrice}";
        txtSpinDiamond.Text = data.numberOfFreeRoll > 0 ? Loc.Get("UI/Free") : $"{info.spinCost}";
        imgSpinCurrency?.Node.SetActive(data.numberOfFreeRoll <= 0);
        toggleDontShowAgainToday.SetSilently(data.dontShowAgainToday);
        UpdateSelectedPosition();
        RefreshVideoSpinButton();
        SetBadge(btnSpinDiamond, data.numberOfFreeRoll > 0);

        // Each refresh replaces the countdown, or several would write to the same labels.
        refreshCountdown?.Stop();
        refreshCountdown = StartRoutine(CountDownToFreeRefresh());
    }

    /// <summary>The reminder that this silences is the wheel's badge on the home screen.</summary>
    public void OnClickToggle()
    {
        data.dontShowAgainToday = toggleDontShowAgainToday.IsOn;
        HomePanelController.Instance?.CalculateNotificationBadge();
    }

    public void OnButtonSpinDiamondClicked()
    {
        if (isRolling || RefusesForLackOfSpins())
            return;
        // A free spin needs no diamonds. Pay uses the same test when it books the spin, so the two
        // must change together.
        if (data.numberOfFreeRoll > 0 || Player.diamond >= info.spinCost)
            StartRolling(SpinType.DiamondOrFree);
        else
            ApplicationManager.instance.PromptForBuyDiamond(info.spinCost);
    }

    public void OnRefreshClicked()
    {
        // A free refresh goes ahead without asking; a paid one needs enough diamonds and then a
        // confirmation. With a price of 20, a player with 15 gets the offer to buy diamonds
        // instead.
        if (SecondsToFreeRefresh < 1)
            RefreshLuckyWheel();
        else if (Player.diamond < data.refreshPrice)
            ApplicationManager.instance.PromptForBuyDiamond(data.refreshPrice);
        else
            PopupManager.Confirm(Loc.Format("Error/RefreshNow", data.refreshPrice), RefreshLuckyWheel);
    }

    /// <summary>A tap on a notice can lead away in the middle of a spin, whose prize is credited by then.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        if (!isRolling)
            return;
        // These blocks reach beyond the panel, so leaving in mid-spin must lift them here or the
        // back button would stay disabled. Show clears isRolling on the next visit.
        SetInputBlocked(false);
        InGameNotiController.BlockingAllClicked = false;
    }

    private static bool RefusesForLackOfSpins()
    {
        // Warns as well as answers, so callers only have to return when it is true.
        if (data.spinLeft < 1)
            PopupManager.Warn(Loc.Get("UI/OutOfSpinMessage"));
        return data.spinLeft < 1;
    }

    private static void SetBadge(Node button, bool isDue) =>
        MainMenuScreenController.Current?.noticeBadgeManager.SetBadge(button, NoticeBadgeType.Green, isDue);

    private void RefreshLuckyWheel() =>
        WebserviceHelper.Instance.RefreshLuckyWheel(
            ServiceReply.BehindOverlay<WSRefreshLuckyWheelResponse>(DealNewRing)
        );

    private void DealNewRing(WSRefreshLuckyWheelResponse reply)
    {
        // The reply holds the balance after the refresh, so the price isn't subtracted here.
        Player.Diamond = reply.diamond;
        // Must come before RefreshUI, which reads the new rewards, price and refresh time. The
        // highlight's saved position isn't part of the reply and stays.
        data.InitData(reply.luckyWheelData);
        RefreshUI();
        MainMenuScreenController.Current?.CalculateBadgeForPanel(TabType.HOME);
        MainMenuScreenController.Current?.UpdateCashValue();
    }

    private IEnumerator CountDownToFreeRefresh()
    {
        // The rest is worked out from refreshTime on each turn, so late or uneven waits don't add
        // up to an error.
        while (SecondsToFreeRefresh > 0)
        {
            UpdateTextCountdown(SecondsToFreeRefresh);
            yield return Wait.Seconds(1);
        }
        // Reached at once when the refresh is already free; it swaps the price for the free sign.
        UpdateTextCountdown(0);
    }

    private void UpdateTextCountdown(int seconds)
    {
        var isFree = seconds <= 0;
        refreshPriceContainer.SetActive(!isFree);
        freeRefreshContainer.SetActive(isFree);
        labelTimeLeft.Text = isFree ? "" : Loc.Get("UI/Shop_FreeIn");
        txtTimeLeft.Text = isFree ? "" : TimeText.Clock(seconds);
    }
}
