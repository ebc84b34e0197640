/*
 * Fills the daily shop with one row per slot and runs the restock button. NextRefresh decides how
 * the next restock is paid for, and the click, the button's look and the notice all follow it. A
 * restock goes to the service, and its reply replaces the shop data before the rows and the
 * countdown start again. The shop data is read through a property each time, so the new data is
 * picked up at once.
 */
namespace Vortelin.Game;

/// <summary>The daily shop: its slots, and the button that restocks them for free, for a video or for diamonds.</summary>
public sealed class ShopSoulstoneTabController : ShopTabController
{
    private const float RestockSeconds = 0.3f;

    public required ITemplate<ShopSoulstoneRowController> rowTemplate;
    public required Node rowContainer;
    public required Button btnRefresh;
    public required Node timeLeftContainer;
    public required Node refreshPriceContainer;
    public required Node freeRefreshContainer;
    public required Label freeDailyRefreshPerkContainer;
    public required Node adsRefreshContainer;
    public required Label txtTimeLeft;
    public required Label txtRefreshNow;

    /// <summary>
    /// Grows as slots need rows and never shrinks; rows without a slot are hidden and used again
    /// later.
    /// </summary>
    private readonly List<ShopSoulstoneRowController> rows = [];
    private Routine? countdown;

    private enum RefreshKind
    {
        Free,
        Perk,
        Video,
        Diamonds,
    }

    private static PlayerData Player => DataManager.Instance.playerData;
    private static DailyShopData Shop => DataManager.Instance.shopData.dailyShopV2;
    private static int SecondsLeft => ShopCounter.SecondsUntil(Shop.refreshTime);

    /// <summary>
    /// The order is the priority, worked out at each read. With 3600 seconds left, a usable perk
    /// comes before a video. Without a perk, and with 2 video turns allowed, 1 used gives Video and
    /// 2 used gives Diamonds.
    /// </summary>
    private static RefreshKind NextRefresh =>
        SecondsLeft < 1 ? RefreshKind.Free
        : Player.CanUseDailyRefreshPerk() ? RefreshKind.Perk
        : Shop.adsRefreshUsed < FirebaseInit.GetInt(RemoteKeys.freeDailyRefreshTurn) ? RefreshKind.Video
        : RefreshKind.Diamonds;

    public override int NumberOfGreenNotice() => NextRefresh == RefreshKind.Free ? 1 : 0;

    public override IEnumerator RefreshList()
    {
        // A save from before the shop grew gets its missing slots as a gift.
        if (Shop.items.Count < GameInformation.instance.shopInfo.dailyShopInfo.listDailyItemInfos.Count)
            WebserviceHelper.Instance.RefreshDailyShop(null, bypassFreeRefreshCheck: true);

        // Only making a row takes long enough to spread over frames.
        while (rows.Count < Shop.items.Count)
        {
            // Each new row is filled before the frame ends, so it isn't seen empty. The call after
            // the loop serves the case where no row had to be made.
            rows.Add(rowTemplate.Create(rowContainer));
            InitBasicData();
            yield return null;
        }
        InitBasicData();
    }

    public void InitBasicData()
    {
        txtRefreshNow.Text = $"{Shop.refreshPrice.price}";
        foreach (var (index, row) in rows.Index())
        {
            row.Node.SetActive(index < Shop.items.Count);
            if (!row.Node.ActiveSelf)
                continue;
            row.didBuyItem = InitBasicData;
            // Load hands the row its slot, which the row's own InitBasicData then draws, so the
            // two can't change places.
            row.Load(ShopSoulstoneRowController.ItemFor(index, Shop.items[index]), OnBuySuccess, OnBuyFailed);
            row.InitBasicData();
        }
    }

    public override void InitCountdownData()
    {
        // Stops the earlier countdown, so that two never update the same texts side by side.
        countdown?.Stop();
        countdown = StartRoutine(CountDown());
    }

    public void OnRefreshClick()
    {
        // The kind is worked out at the click, not taken from the last drawn text, which can be up
        // to a second old.
        switch (NextRefresh)
        {
            case RefreshKind.Free:
                LogRefresh("free");
                RefreshSoulstoneShopData();
                break;
            case RefreshKind.Perk:
                Player.UseFreeDailyRefresh(null);
                LogRefresh("perk");
                // The countdown is still running when a perk is used, so the service is told to
                // skip its check for a free restock.
                RefreshSoulstoneShopData(isForPerk: true);
                break;
            case RefreshKind.Video:
                // The restock waits for the callback of ShowVideo, so a click alone doesn't start
                // it.
                ShopCounter.ShowVideo(() => RefreshSoulstoneShopData());
                break;
            // If the player can't pay, the case doesn't match and the click ends with the prompt.
            // No diamonds are taken here; the new balance comes with the reply.
            case RefreshKind.Diamonds when ShopCounter.CanPayOrPrompt(Shop.refreshPrice):
                LogRefresh("diamond");
                RefreshSoulstoneShopData();
                break;
        }
    }

    private static void OnBuySuccess(ShopItemData item) => SLog.Log("OnBuySuccess: ");

    private static void OnBuyFailed(ShopItemData item, string message) => SLog.Log($"OnBuyFailed: {message}");

    private static void LogRefresh(string payType) =>
        ApplicationManager.instance.LogEvent("daily_shop_refresh", new() { ["pay_type"] = payType });

    private void RefreshSoulstoneShopData(bool isForPerk = false) =>
        WebserviceHelper.Instance.RefreshDailyShop(
            ServiceReply.BehindOverlay<WSRefreshDailyShopResponse>(Restock),
            bypassFreeRefreshCheck: isForPerk
        );

    private void Restock(WSRefreshDailyShopResponse reply)
    {
        Player.Diamond = reply.diamond;
        // Has to come before RefreshList and InitCountdownData, which both read the slots and the
        // refresh time from here.
        DataManager.Instance.shopData.dailyShopV2 = reply.dailyShop;
        DataManager.SaveOrDefer();
        StartRoutine(RefreshList());
        InitCountdownData();
        // Clicks are ignored for as long as the rows take to grow back to full size.
        UiPointer.IgnoreClicksFor(RestockSeconds);
        foreach (var row in rows)
            row.Node.TweenScale(1, RestockSeconds).From(new Vector2(0.7f)).Eased(Ease.OutBack);
        MainMenuScreenController.Current?.UpdateCashValue();
        onFreeStatusChanged?.Invoke();
    }

    /// <summary>
    /// Updates the texts once a second until the free restock is due, then lights the button and
    /// reports the change. If it is due already, the loop is skipped and the button lights at once.
    /// </summary>
    private IEnumerator CountDown()
    {
        HighlighterManager.StartHide(btnRefresh.Image);
        ShopCounter.SetBadge(btnRefresh, isDue: false);
        while (NextRefresh != RefreshKind.Free)
        {
            UpdateTextCountdown();
            yield return Wait.Seconds(1);
        }
        // The loop ends before it can draw the free state, so the texts need this last update.
        UpdateTextCountdown();
        HighlighterManager.StartShow(btnRefresh.Image);
        ShopCounter.SetBadge(btnRefresh, isDue: true);
        onFreeStatusChanged?.Invoke();
    }

    private void UpdateTextCountdown()
    {
        // Read once, so that exactly one of the four ways to pay is shown, even if the time runs
        // out in between.
        var kind = NextRefresh;
        timeLeftContainer.SetActive(kind != RefreshKind.Free);
        txtTimeLeft.Text = TimeText.Clock(SecondsLeft);
        freeRefreshContainer.SetActive(kind == RefreshKind.Free);
        freeDailyRefreshPerkContainer.Node.SetActive(kind == RefreshKind.Perk);
        freeDailyRefreshPerkContainer.Text = $"{Loc.Get("UI/Free")}: {Player.freeDailyRefreshUseCount}";
        adsRefreshContainer.SetActive(kind == RefreshKind.Video);
        refreshPriceContainer.SetActive(kind == RefreshKind.Diamonds);
        // Only the diamond restock has a limit that locks the button; the other kinds leave it
        // usable.
        btnRefresh.Interactable = kind != RefreshKind.Diamonds || Shop.remainingRefreshByDiamond > 0;
    }
}
