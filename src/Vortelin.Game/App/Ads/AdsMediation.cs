namespace Vortelin.Game;

/// <summary>The game's one ad service: keeps ads loaded, shows them, and reports what became of them.</summary>
public sealed class AdsMediation : Singleton<AdsMediation>
{
    private const string RevenueSource = "mediation";
    private const int MaxRetryDoublings = 6;

    public Action? OnRewardedVideoAdRewarded;

    /// <summary>Raised for a video that could not be shown, too.</summary>
    public Action? OnRewardedVideoAdClosed;
    public Action? onRewardedVideoAdLoaded;
    public Action? OnInterstitialAdClosed;
    public Action? OnInterstitialAdFailed;
    public Action? onBannerLoaded;

    /// <summary>Raised only by <see cref="ToggleBannerVisibility"/>, as is <see cref="onHideBanner"/>.</summary>
    public Action? onBannerShowed;
    public Action? onHideBanner;

    private Action? oneTimeCallback;
    private bool isInterstitialVisible;
    private int interstitialRetryAttempt;
    private int rewardedRetryAttempt;

    /// <summary>Whether the remote configuration allows banners at all.</summary>
    public static bool BannersEnabled => FirebaseInit.GetInt(RemoteKeys.enable_banner_ads) != 0;

    /// <summary>Whether there are ads that the player doesn't choose to watch.</summary>
    public static bool HasUnwantedAds => BannersEnabled || InterstitialAdHelper.AreEnabled;

    /// <summary>Whether a purchase would rid the player of any.</summary>
    public static bool SellsSilence => HasUnwantedAds && !DataManager.Instance.isPayingUser;

    /// <summary>Whether a card spares the player the videos, and pays for them all the same.</summary>
    public static bool SkipsRewardedAds => DataManager.isInited && DataManager.Instance.playerData.CanRemoveAdsReward;

    public bool IsShowingBanner { get; private set; }

    public void RequestBanner() => Services.Ads.Load(AdFormat.Banner);

    public void ShowBanner()
    {
        if (DataManager.Instance.isPayingUser || !BannersEnabled)
            return;
        Services.Ads.Show(AdFormat.Banner);
        IsShowingBanner = true;
    }

    public void HideBanner()
    {
        Services.Ads.HideBanner();
        IsShowingBanner = false;
    }

    public void ToggleBannerVisibility()
    {
        IsShowingBanner = !IsShowingBanner;
        if (IsShowingBanner)
            Services.Ads.Show(AdFormat.Banner);
        else
            Services.Ads.HideBanner();
        (IsShowingBanner ? onBannerShowed : onHideBanner)?.Invoke();
    }

    public void LoadInterstitial() => Services.Ads.Load(AdFormat.Interstitial);

    public bool HasInterstitial() => Services.Ads.IsReady(AdFormat.Interstitial);

    /// <returns>False when none is loaded.</returns>
    public bool ShowInterstitial()
    {
        if (!HasInterstitial())
            return false;
        isInterstitialVisible = true;
        FreeMemory();
        Services.Ads.Show(AdFormat.Interstitial);
        return true;
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsInterstitialShowing() => isInterstitialVisible;

    public void LoadRewardedAd() => Services.Ads.Load(AdFormat.Rewarded);

    public bool IsRewardedVideoReady() => SkipsRewardedAds || Services.Ads.IsReady(AdFormat.Rewarded);

    /// <summary>Runs the action once the ad is watched to its end. Ask <see cref="IsRewardedVideoReady"/> first.</summary>
    public void ShowRewardedVideo(Action? onRewardCallback)
    {
        if (SkipsRewardedAds)
        {
            CountForMissions();
            onRewardCallback?.Invoke();
            return;
        }
        oneTimeCallback = onRewardCallback;
        ShowRewardedAd();
    }

    public void ShowRewardedVideo()
    {
        // An ad closed early leaves its action behind, which this one must not pay out.
        oneTimeCallback = null;
        ShowRewardedAd();
    }

    public void ShowRewardedAd()
    {
        if (!Services.Ads.IsReady(AdFormat.Rewarded))
            return;
        FreeMemory();
        Services.Ads.Show(AdFormat.Rewarded);
    }

    /// <summary>Whether a battle may offer a chest that is opened by an ad.</summary>
    public bool CanHaveAdditionalReward() => Services.Ads.IsInitialized;

    /// <summary>Makes room for the ad, in the background, so that the frame is not held up.</summary>
    private static void FreeMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

    protected override void OnStart()
    {
        Services.Ads.Reported += OnAdEvent;
        Services.Ads.Initialize(() =>
        {
            LoadInterstitial();
            LoadRewardedAd();
            Services.Ads.Load(AdFormat.Banner);
        });
    }

    private void OnAdEvent(AdEvent adEvent, AdInfo ad)
    {
        Log.Info(
            $"{(ad.Format == AdFormat.Interstitial ? "Interstitial" : $"{ad.Format} ad")} {Describe(adEvent)}{ad.Error}"
        );
        switch (adEvent)
        {
            case AdEvent.Loaded:
                OnLoaded(ad.Format);
                AdsAnalytics.LogAdLoaded(ad);
                break;
            case AdEvent.LoadFailed:
                OnLoadFailed(ad.Format);
                AdsAnalytics.LogAdLoadFailed(ad);
                break;
            case AdEvent.Displayed when ad.Format == AdFormat.Rewarded:
                AdsAnalytics.LogAdDisplayed(ad);
                break;
            case AdEvent.DisplayFailed when ad.Format != AdFormat.Banner:
                OnEnded(ad.Format, OnInterstitialAdFailed);
                AdsAnalytics.LogAdDisplayFailed(ad);
                break;
            case AdEvent.Clicked when ad.Format != AdFormat.Interstitial:
                AdsAnalytics.LogAdClicked(ad);
                break;
            case AdEvent.RewardReceived:
                GrantReward();
                AdsAnalytics.LogAdRewarded(ad);
                break;
            case AdEvent.Closed:
                OnEnded(ad.Format, OnInterstitialAdClosed);
                AdsAnalytics.LogAdClosed(ad);
                break;
            case AdEvent.RevenuePaid:
                AdsAnalytics.TrackAdRevenue(ad, RevenueSource);
                break;
        }
    }

    private static string Describe(AdEvent adEvent) =>
        adEvent switch
        {
            AdEvent.Loaded => "loaded",
            AdEvent.LoadFailed => "failed to load with error code: ",
            AdEvent.Displayed => "displayed",
            AdEvent.DisplayFailed => "failed to display with error code: ",
            AdEvent.Clicked => "clicked",
            AdEvent.RewardReceived => "received reward",
            AdEvent.Closed => "dismissed",
            _ => "revenue paid",
        };

    private void OnLoaded(AdFormat format)
    {
        if (format == AdFormat.Banner)
            onBannerLoaded?.Invoke();
        else if (format == AdFormat.Interstitial)
            interstitialRetryAttempt = 0;
        else
        {
            rewardedRetryAttempt = 0;
            onRewardedVideoAdLoaded?.Invoke();
            EventSystemServiceStatic.DispatchAll(EventNames.RewardedAdLoaded);
        }
    }

    private void OnLoadFailed(AdFormat format)
    {
        if (format == AdFormat.Interstitial)
            StartRoutine(RetryLoad(format, ++interstitialRetryAttempt));
        else if (format == AdFormat.Rewarded)
            StartRoutine(RetryLoad(format, ++rewardedRetryAttempt));
    }

    private static IEnumerator RetryLoad(AdFormat format, int attempt)
    {
        yield return Wait.Seconds(1 << Math.Min(MaxRetryDoublings, attempt));
        Services.Ads.Load(format);
    }

    private void OnEnded(AdFormat format, Action? onInterstitialEnded)
    {
        Services.Ads.Load(format);
        if (format == AdFormat.Interstitial)
            isInterstitialVisible = false;
        (format == AdFormat.Interstitial ? onInterstitialEnded : OnRewardedVideoAdClosed)?.Invoke();
    }

    /// <summary>Every video counts, whatever it is for.</summary>
    private static void CountForMissions() =>
        DataManager.Instance.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.WatchAd, 1);

    private void GrantReward()
    {
        CountForMissions();
        OnRewardedVideoAdRewarded?.Invoke();
        OneShot.Raise(ref oneTimeCallback);
    }
}
