/*
 * Tries out ads, popups, the drag threshold and screens chosen by name. The ad actions pass
 * straight to the one AdsMediation instance, whose state OpenTestSuite reports. Typed keys wait in
 * UIKey and UIControllerKey until their show action sends them to ShowScreen, which the other
 * options of this class use too.
 */
namespace Vortelin.Game;

// Trying out the ads, the dialogs and the pointer.
public sealed partial class DebugOptions
{
    private const string Ads = "Ads";
    private const string Test = "Test";
    private const string UI = "UI";

    [Option(Utils, 9)]
    public bool ShowEventSystemDebug { get; set; }

    [Option(Test, 3)]
    public string UIControllerKey { get; set; } = "";

    [Option(UI)]
    public string UIKey { get; set; } = "Setting";

    [Option(Ads)]
    public int AdAmount { get; set; } = 5;

    private static AdsMediation Mediation => AdsMediation.Instance;

    /// <summary>
    /// Only writes the name to the log, at error level; it doesn't call the dispatcher.
    /// </summary>
    [Option]
    public void CheckDispatcher() => Log.Error(nameof(MainThread));

    /// <summary>The desktop's ad network has no test screen of its own, so this tells what it has ready.</summary>
    [Option(Ads)]
    public void OpenTestSuite() =>
        PopupManager.Instance.CreatePopupMessage(
            Ads,
            $"Interstitial ready: {Mediation.HasInterstitial()}\nVideo ready: {Mediation.IsRewardedVideoReady()}\nBanner showing: {Mediation.IsShowingBanner}",
            Constant.kOk
        );

    [Option(Ads)]
    public void LoadInterstitial() => Mediation.LoadInterstitial();

    [Option(Ads)]
    public void ShowInterstitial() => Mediation.ShowInterstitial();

    /// <summary>
    /// No callback is passed, so this option does nothing of its own when the video ends.
    /// </summary>
    [Option(Ads)]
    public void ShowRV() => Mediation.ShowRewardedVideo(null);

    [Option(Ads)]
    public void RequestBanner() => Mediation.RequestBanner();

    [Option(Ads)]
    public void ShowBanner() => Mediation.ShowBanner();

    [Option(Ads)]
    public void HideBanner() => Mediation.HideBanner();

    [Option(Ads)]
    public void ToggleBanner() => Mediation.ToggleBannerVisibility();

    /// <summary>
    /// Called for what it logs; the answer itself is dropped.
    /// </summary>
    [Option(Ads)]
    public void LogBannerRule() => BannerAdHelper.CanShowInBattle(showLog: true);

    /// <summary>
    /// Adds to the stored count rather than setting it: two presses at the default of 5 add 10.
    /// </summary>
    [Option(Ads)]
    public void CheatAdsAmount() => CountAdjustStorage.Data.countAdRewardCompleted += AdAmount;

    [Option("Dialog")]
    public void CreatePopupDialog() =>
        PopupManager.Instance.CreatePopupDialog(
            "Title",
            "Message",
            Constant.kYes,
            Constant.kNo,
            () => Log.Info("Submit!"),
            null
        );

    [Option(Test, 1)]
    public void ResetDragThreshold() => UiPointer.DragThreshold = 10;

    /// <summary>
    /// At 0 there is no distance to cover before a press can count as a drag; ResetDragThreshold
    /// sets it to 10.
    /// </summary>
    [Option(Test, 2)]
    public void ZeroDragThreshold() => UiPointer.DragThreshold = 0;

    [Option(Test, 4)]
    public void TestShowUI() => ShowScreen(UIControllerKey);

    [Option(Test, 5)]
    public void DebugTimeNow() => Log.Info($"<@@@@@@> Time now: {Now}");

    [Option(UI)]
    public void ShowUI() => ShowScreen(UIKey);

    /// <summary>
    /// The key is checked first, so a mistyped one is reported even when no main menu is open. A
    /// known key without a main menu does nothing and logs nothing.
    /// </summary>
    private static void ShowScreen(string key)
    {
        if (MenuContent.HasScreen(key))
            MainMenuScreenController.Current?.TriggerShowUI(key);
        else
            Log.Error($"There is no screen \"{key}\".");
    }
}
