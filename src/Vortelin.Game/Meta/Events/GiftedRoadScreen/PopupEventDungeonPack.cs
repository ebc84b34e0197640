/*
 * Shows the current pack of the ladder and sells it for money or for watched videos. RefreshUI
 * redraws everything from the player's record, and the events registered in OnEnable call it again
 * after a purchase or a video. Buy starts an in-app purchase and waits for the static success
 * event, whereas AdsOnRewardVideoRewarded counts the video and, at the required number, advances
 * the ladder and claims the rewards itself. The owner can set two callbacks, to react to a
 * purchase or to the lack of a pack.
 */
namespace Vortelin.Game;

/// <summary>The next pack of the road's ladder, for money or for a number of videos.</summary>
public sealed class PopupEventDungeonPack : Component
{
    private const float ProgressSeconds = 1;
    private const float BlinkSeconds = 0.1f;
    private const int Blinks = 10;
    /// <summary>
    /// Four ticks at 0.2 seconds end at 0.8, within the one second that the bar takes to fill.
    /// </summary>
    private const float TickSeconds = 0.2f;
    private const int Ticks = 4;

    public required Label _textTitle;
    public required Label _textPrice;
    public required Node badgetHolder;
    public required Label saleText;
    public required RewardCellList cellControllers;
    public required Node vipPoints;
    public required Label vipPointText;
    public required Node buyButtons;
    public required Node soldOutButtons;

    /// <summary>Everything about videos, which only some packs can be had for.</summary>
    public required Node goOr;
    public required Button btnUnlockByAds;
    public required ButtonCheckNotiAds notiAdsUnlock;
    public required Label txtRemainAds;
    public required Label txtAdsProgress;
    public required ProgressBar sliderAdsUnlock;
    public required Label txtUnlockAdsFreeIn;

    /// <summary>
    /// Raised for purchases with money, not for packs unlocked by videos.
    /// </summary>
    public Action? HandlePurchaseSuccess;
    /// <summary>
    /// Raised at each refresh that finds no pack or no record, not just when the last pack goes, so
    /// a handler must bear repeated calls.
    /// </summary>
    public Action? OnSoldOut;

    /// <summary>The pack on sale; null when the ladder is sold out.</summary>
    public static EventSubmarineVolcanoPackLevelInfo? CurrentLevel =>
        GiftedRoad.Record is { } road ? road.PackInfo?.levels.ElementAtOrDefault(road.PackData.currentLevel) : null;

    public void RefreshUI()
    {
        var level = CurrentLevel;
        buyButtons.SetActive(level != null);
        soldOutButtons.SetActive(level == null);
        badgetHolder.SetActive(level is { saleText.Length: > 0 });
        _textTitle.Text = Loc.Get("UI/EventPack");
        if (level == null || GiftedRoad.Record is not { } road)
        {
            OnSoldOut?.Invoke();
            return;
        }
        // The level counts from zero: level 0 is titled 1.
        _textTitle.Text += $" {road.PackData.currentLevel + 1}";
        _textPrice.Text = IAPManager.instance.localizedPriceStringForProduct(level.IAPPackId);
        saleText.Text = level.saleText;
        // VIP points are left out of the cells because they have their own label below.
        cellControllers.Show(level.rewards.WithoutVipPoints());
        var points = level.rewards.VipPoints();
        vipPoints.SetActive(points > 0);
        vipPointText.Text = $"+{points}";
        RefreshUnlockByAds(road, level);
    }

    public void Buy()
    {
        // A pack without a product id can't be bought with money.
        if (CurrentLevel is not { IAPPackId.Length: > 0 } level)
            return;
        // Removing the handler before adding it keeps a single subscription, however often the
        // button is pressed.
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        IAPManager.instance.InitiatePurchase(level.IAPPackId);
    }

    public void OnWatchAdsClick() => ShopCounter.ShowVideo(AdsOnRewardVideoRewarded);

    public void AdsOnRewardVideoRewarded()
    {
        if (CurrentLevel is not { } level || GiftedRoad.Record?.PackData is not { } progress)
            return;
        // The daily count limits the videos of one day, while the total below unlocks the pack.
        // With 3 required and 2 watched, this video makes 3 and unlocks it.
        progress.currentAdsWatchedToday++;
        var isUnlocked = ++progress.currentAdsWatched >= level.adsRequire;
        if (isUnlocked)
        {
            // The ladder moves on before the credit, so that no save holds one without the other.
            progress.OnBuy(level.packId);
            Scheduler.Run(UtilitiesForWebserviceOffline.ClaimReward(level.rewards, MailDetail.MailType.Event));
        }
        DataManager.Save();
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshEventPack);
        // Must follow the dispatch: RefreshUI kills the slider's tweens and would stop an
        // animation started earlier.
        if (!isUnlocked)
            PlayProgress(progress.currentAdsWatched, level.adsRequire);
    }

    /// <summary>
    /// Each subscription made here has its counterpart in OnDisable; a new one needs both.
    /// </summary>
    protected override void OnEnable()
    {
        EventSystemServiceStatic.AddListener(this, EventNames.RefreshEventPack, RefreshUI);
        EventSystemServiceStatic.AddListener(this, EventNames.BoughtPromoPack, RefreshUI);
        EventSystemServiceStatic.AddListener(this, EventNames.RefreshRoadGiftUi, RefreshUI);
        DateTimeHelper.Instance.OnClockToNewDay += ShowTimeToReset;
        RefreshUI();
    }

    protected override void OnDisable()
    {
        EventSystemServiceStatic.RemoveListener(this, EventNames.RefreshEventPack, RefreshUI);
        EventSystemServiceStatic.RemoveListener(this, EventNames.BoughtPromoPack, RefreshUI);
        EventSystemServiceStatic.RemoveListener(this, EventNames.RefreshRoadGiftUi, RefreshUI);
        DateTimeHelper.Current?.OnClockToNewDay -= ShowTimeToReset;
        // Drops the handler of a purchase still pending, as the static event would otherwise hold
        // on to this component.
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
    }

    private void OnPurchaseSuccess(string? productId)
    {
        // The handler serves one success and then removes itself; Buy adds it again.
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
        HandlePurchaseSuccess?.Invoke();
        EventSystemServiceStatic.DispatchAll(EventNames.BoughtPromoPack);
    }

    private void RefreshUnlockByAds(MetaEvent_RoadGiftData road, EventSubmarineVolcanoPackLevelInfo level)
    {
        goOr.SetActive(level.adsRequire > 0);
        // With 5 videos a day and 2 watched, the label reads (3). At zero the button is disabled
        // and the countdown to the new day appears.
        var remaining = road.MaxAdsEarnEventPackPerDay - road.PackData.currentAdsWatchedToday;
        txtRemainAds.Text = $"({remaining})";
        btnUnlockByAds.Interactable = remaining > 0;
        if (btnUnlockByAds.Interactable)
            notiAdsUnlock.CheckNotiForAds();
        else
            notiAdsUnlock.ForceSetEnableNoti(false, breakLoop: true);
        txtUnlockAdsFreeIn.Node.SetActive(!btnUnlockByAds.Interactable);
        ShowTimeToReset(DateTimeHelper.Instance.ClockCountDownNewDay);
        // A running tween would overwrite the value set next, so it is stopped first. The maximum
        // is assigned before the value.
        Tween.KillAll(sliderAdsUnlock);
        (sliderAdsUnlock.Max, sliderAdsUnlock.Value) = (level.adsRequire, road.PackData.currentAdsWatched);
        txtAdsProgress.Text = $"{road.PackData.currentAdsWatched}/{level.adsRequire}";
    }

    private void ShowTimeToReset(TimeSpan left)
    {
        // Under an hour shows minutes and seconds, such as 59:30; longer times go to
        // TimeText.Clock.
        var time = left.TotalHours < 1 ? $"{left:mm\\:ss}" : TimeText.Clock(left);
        txtUnlockAdsFreeIn.Text = $"{Loc.Get("Dungeons/New Reset In:")} {time}";
    }

    private void PlayProgress(int watched, int required)
    {
        // The refresh has already set the new count, so the bar starts again one step lower and
        // fills up to it.
        sliderAdsUnlock.TweenValue(watched, ProgressSeconds).From(watched - 1).Eased(Ease.InOutSine);
        sliderAdsUnlock.Fill.TweenAlpha(0.3f, BlinkSeconds).From(1).Yoyo(Blinks);
        txtAdsProgress.Text = $"{watched - 1}/{required}";
        var count = Tween.Sequence(sliderAdsUnlock);
        // The new count replaces the old one halfway through; the second call repeats the same
        // text for its punch.
        count.Rest(ProgressSeconds / 2).Then(ShowCount).Rest(ProgressSeconds / 2).Then(ShowCount);
        // A second sequence lets the ticks run beside the count. Both belong to the slider, so one
        // KillAll stops them.
        var ticks = Tween.Sequence(sliderAdsUnlock);
        for (var tick = 0; tick < Ticks; tick++)
            ticks
                .Rest(TickSeconds)
                .Then(() => AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxSkillUpgrade));

        void ShowCount()
        {
            txtAdsProgress.Text = $"{watched}/{required}";
            txtAdsProgress.Node.PunchScale(0.2f, 2 * BlinkSeconds);
        }
    }
}
