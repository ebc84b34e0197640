/*
 * Carries an interstitial from the check after a battle to the callbacks that let the game go on.
 * CheckAndShowAdsStoryMode adds stage and defeat rules to CheckAndShowAds, which looks for an
 * obstacle and then calls ShowAds, directly or through the menu's notice. ShowAds mutes the music
 * and suspends saving until the ad service reports that the ad closed or failed. A closed ad may
 * earn a small gift, shown in a popup; a skipped or failed one goes straight to the callbacks.
 */
namespace Vortelin.Game;

/// <summary>Decides whether an interstitial follows a battle, shows it, and thanks the player afterwards.</summary>
public static class InterstitialAdHelper
{
    private const float MusicFadeSeconds = 0.3f;
    private const float SaveHoldSeconds = 0.01f;
    /// <summary>
    /// Compared with a draw from Rng.Range(0, 5): 0, 1 and 2 give diamonds, while 3 and 4 try for
    /// soulstones.
    /// </summary>
    private const int DiamondChanceInFive = 3;
    private const int MaxDiamonds = 10;
    private const int MaxSoulStones = 5;
    private const string TracePrefix = $"[{nameof(InterstitialAdHelper)}] ";
    private const string NotReady = "inter not ready";

    /// <summary>
    /// When the last ad was begun, not closed, on the Time.RealNow clock, so the time spent
    /// watching counts towards the pause before the next.
    /// </summary>
    private static double _timeBeginShowInterstitial;

    static InterstitialAdHelper() => GameLoop.ResetOnShutdown(() => _timeBeginShowInterstitial = 0);

    /// <summary>Whether the remote configuration lets any number of battles lead to an ad.</summary>
    public static bool AreEnabled => FirebaseInit.GetInt(RemoteKeys.ad_show_frequency_v2) < int.MaxValue;

    /// <summary>The check after a story battle, a tower floor or a rescue game.</summary>
    public static bool CheckAndShowAdsStoryMode(
        int stage,
        bool isWin,
        Action? onFinish,
        Action<Action?>? onClickRemoveAds
    )
    {
        var firstStage = FirebaseInit.GetInt(RemoteKeys.ad_begin_show_at_v2);
        // The first stage is included: set to 5, stage 4 is passed over and stage 5 goes on to the
        // other checks.
        if (stage < firstStage)
            return PassOver($"current stage {stage} < {firstStage}", onFinish);
        if (!isWin && FirebaseInit.GetInt(RemoteKeys.ad_show_if_failed_v2) == 0)
            return PassOver("game over", onFinish);
        return CheckAndShowAds(onFinish, onClickRemoveAds);
    }

    /// <returns>True when an ad is on its way; otherwise <paramref name="onFinish"/> has run.</returns>
    public static bool CheckAndShowAds(Action? onFinish, Action<Action?>? onClickRemoveAds)
    {
        // The pause between ads is not among these obstacles. ShowAds tests it later, so a check
        // that returns true can still end without an ad, with the callbacks run by Skip.
        if (FindObstacle() is { } obstacle)
            return PassOver(obstacle, onFinish);

        // The notice's closing tells the menu that the ad is over.
        if (MainMenuScreenController.Current is { } menu)
            menu.TriggerShowUI(
                UIKeys.AdsInterstitial,
                new GuiAdsNotifyData { OnShowAdsAction = close => ShowAds(null, onClickRemoveAds, close) }
            );
        else
            ShowAds(null, onClickRemoveAds, onFinish);
        return true;
    }

    /// <summary>
    /// Both callbacks run if the ad is skipped or fails. After a closed ad that earned a gift, only
    /// onHideAdsPopup is passed on, to the popup.
    /// </summary>
    public static void ShowAds(Action? onFinish, Action<Action?>? onClickRemoveAds, Action? onHideAdsPopup)
    {
        var ads = AdsMediation.Instance;
        var sinceLastAd = Time.RealNow - _timeBeginShowInterstitial;
        var pause = FirebaseInit.GetInt(RemoteKeys.delay_show_ad_v2);
        // Readiness is asked again because the notice may have stood open since FindObstacle
        // looked. With a pause of 60, an ad begun at 100 blocks another at 130 and no longer does
        // at 160.
        if (sinceLastAd < pause || !ads.HasInterstitial())
        {
            TraceSkip(sinceLastAd < pause ? $"delay time,{sinceLastAd} < {pause}" : NotReady);
            Skip(onFinish, onHideAdsPopup);
            return;
        }
        SLog.Log($"{TracePrefix}Call show interstitial");
        // Starts the count of battles over, so the full frequency must be reached again before the
        // next ad. This happens only once the ad is certain to be asked for; a skip keeps the
        // count.
        DataManager.Instance.countGamePlayToShowVideoAds = 0;
        DataManager.JustWatchRvBox = false;
        _timeBeginShowInterstitial = Time.RealNow;
        TrackEvent();

        // Held before the ad is asked for, since the service may report its end inside that call.
        AudioManager.instance.musicVolumeScale = 0;
        ApplicationManager.enableSave = false;
        // Assigned rather than added, so the handlers of an earlier ad, with their stale
        // callbacks, are replaced and cannot run again.
        ads.OnInterstitialAdClosed = () => AdsOnInterstitialClosed(onFinish, onClickRemoveAds, onHideAdsPopup);
        ads.OnInterstitialAdFailed = () =>
        {
            ReleaseMusicAndSaving();
            Skip(onFinish, onHideAdsPopup);
        };
        ads.ShowInterstitial();
    }

    public static void AdsOnInterstitialClosed(
        Action? finish,
        Action<Action?>? onClickRemoveAds,
        Action? onHideAdsPopup
    )
    {
        ReleaseMusicAndSaving();
        // The data is tested first because GrantThanks reads it. Without data or a gift there is
        // no popup to carry the callbacks on, so they run here.
        if (!DataManager.isInited || GrantThanks() is not { } thanks)
        {
            Skip(finish, onHideAdsPopup);
            return;
        }
        PopupManager.Instance.CreatePopupRewardAndCheckRemoveAds(
            thanks,
            Loc.Get("UI/Reward for watching ads"),
            onHideAdsPopup,
            () => onClickRemoveAds?.Invoke(onHideAdsPopup),
            IsCheckRemoveAds()
        );
        MainMenuScreenController.Current?.UpdateCashValue();
    }

    /// <summary>Whether the reward popup offers to remove the ads.</summary>
    public static bool IsCheckRemoveAds() =>
        !DataManager.Instance.playerData.CanRemoveAdsReward
        && DataManager.Instance.CheckFeatureAvailable("MonthlyPack");

    public static void TrackEvent()
    {
        const string eventName = "ad_interstitial_show";
        // Raised before logging, so the first ad is reported as 1.
        var count = ++CountAdjustStorage.Data.countAdInterstitialShow;
        ApplicationManager.instance.LogMilestone(eventName, count, 1, 10, 20, 50);
        ApplicationManager.instance.LogEvent(eventName);
    }

    /// <summary>Why no ad follows a battle now; null when one is due.</summary>
    private static string? FindObstacle()
    {
        var data = DataManager.Instance;
        var clock = DateTimeHelper.Instance;
        var battles = data.countGamePlayToShowVideoAds;
        var frequency = FirebaseInit.GetInt(RemoteKeys.ad_show_frequency_v2);
        var secondsPlayed = clock.GetTotalsSecondNow() - clock.StartGameTimestamp;
        var firstSecond = FirebaseInit.GetInt(RemoteKeys.ad_show_after_seconds_enter_game);
        var afterRevive = FirebaseInit.GetInt(RemoteKeys.ad_show_after_rv_revive);
        var afterBox = FirebaseInit.GetInt(RemoteKeys.ad_show_after_rv_box);
        // The first obstacle that applies is the one logged. For the revive and box settings, 0
        // means that having watched such a video bars the ad, and any other value lets it through.
        return data.isPayingUser ? "paid user"
            : battles < frequency ? $"enterBattle = {battles} < {frequency}"
            : secondsPlayed < firstSecond ? $"time from start = {secondsPlayed} < {firstSecond}"
            : afterRevive == 0 && data.didShowReviveVideoAd ? $"watch rv revive, {afterRevive}"
            : afterBox == 0 && DataManager.JustWatchRvBox ? $"watch rv box, {afterBox}"
            : !AdsMediation.Instance.HasInterstitial() ? NotReady
            : null;
    }

    /// <returns>False, for a check that ends here.</returns>
    private static bool PassOver(string obstacle, Action? onFinish)
    {
        TraceSkip(obstacle);
        onFinish?.Invoke();
        return false;
    }

    private static void TraceSkip(string obstacle) => SLog.Log($"{TracePrefix}Skip ad {obstacle}");

    /// <summary>
    /// Keeps the order fixed: the game's own continuation first, then the notice's closing.
    /// </summary>
    private static void Skip(Action? onFinish, Action? onHideAdsPopup)
    {
        onFinish?.Invoke();
        onHideAdsPopup?.Invoke();
    }

    /// <summary>
    /// Undoes what ShowAds did before the ad. Both the closed and the failed path must come through
    /// here, or the game would stay mute and unsaved.
    /// </summary>
    private static void ReleaseMusicAndSaving()
    {
        AudioManager.FadeMusic(MusicFadeSeconds, 1);
        ApplicationManager.instance.EnableSaveAfter(SaveHoldSeconds);
    }

    /// <summary>Credits a few diamonds or soulstones and answers what they were.</summary>
    private static StackableItemData? GrantThanks()
    {
        StackableItemData thanks;
        // Soulstones match the current mount's type. A player without a mount gets nothing on this
        // branch, not diamonds instead, and the null tells the caller to open no popup.
        if (Rng.Range(0, 5) < DiamondChanceInFive)
            thanks = new(ItemInfo.ItemID.diamond, Rng.Range(1, MaxDiamonds + 1));
        else if (DataManager.Instance.mountData.currentMountDetail is { } mount)
            thanks = new(ItemInfo.ItemIdFromMountType(mount.mountType), Rng.Range(1, MaxSoulStones + 1));
        else
            return null;
        // Credited before the popup is created, so the gift does not hang on how the popup is
        // closed.
        RewardClaim.Keep(new(thanks));
        return thanks;
    }
}
