/*
 * Reports the stages of an ad's life, and what it earned, to several services. The ad events run
 * through LogAd, which always logs an application event and adds a game analytics entry only for
 * those that carry an action. Revenue takes its own path to attribution, game analytics, the
 * application's log and general analytics. The class keeps no state itself; the running click
 * count lives in CountAdjustStorage.
 */
using System.Globalization;

namespace Vortelin.Game;

/// <summary>Turns the ad service's events into analytics, attribution and revenue reports.</summary>
public static class AdsAnalytics
{
    private const string RevenueEvent = "max_ad_revenue";

    public static void LogAdLoaded(AdInfo ad) => LogAd("adloaded_", ad, AdAction.Loaded);

    public static void LogAdLoadFailed(AdInfo ad) => LogAd("adfailedload_", ad);

    public static void LogAdDisplayed(AdInfo ad) => LogAd("addisplay_", ad, AdAction.Show);

    public static void LogAdDisplayFailed(AdInfo ad) => LogAd("adfailedshow_", ad, AdAction.FailedShow);

    public static void LogAdRewarded(AdInfo ad) => LogAd("adrewared_", ad, AdAction.RewardReceived);

    public static void LogAdClosed(AdInfo ad) => LogAd("adclosed_", ad);

    public static void LogAdClicked(AdInfo ad)
    {
        // Only clicks add the network's name, so their event ids differ by network.
        LogAd("adclicked_", ad, AdAction.Clicked, suffix: "_" + ad.NetworkName);
        LogAdClickMilestone();
    }

    public static void TrackAdRevenue(AdInfo adInfo, string source)
    {
        Services.Attribution.TrackAdRevenue(source, adInfo.Revenue, adInfo);
        var fields = new Dictionary<string, object>
        {
            ["usd"] = adInfo.Revenue,
            ["adUnitId"] = adInfo.AdUnitId,
            ["adNetwork"] = adInfo.NetworkName,
            ["placement"] = adInfo.Placement,
        };
        // One dictionary serves this call and the next; its "usd" keeps the revenue as it came,
        // while the event's value is narrowed to float.
        Services.GameAnalytics.LogDesign(RevenueEvent, (float)adInfo.Revenue, fields);
        ApplicationManager.instance.LogEvent(RevenueEvent, fields);
        // This service takes text only, and the invariant culture keeps 0.05 as "0.05" where the
        // device would write a decimal comma.
        Services.Analytics.LogEvent(
            "ad_impression",
            new Dictionary<string, string>
            {
                ["ad_platform"] = source,
                ["ad_source"] = adInfo.NetworkName,
                ["ad_unit_name"] = adInfo.AdUnitId,
                ["ad_format"] = adInfo.Format.ToString(),
                ["value"] = adInfo.Revenue.ToString(CultureInfo.InvariantCulture),
                ["currency"] = "USD",
            }
        );
    }

    private static void LogAdClickMilestone()
    {
        // The stored count goes up before it is passed on, so the click that makes 4 into 5
        // reports 5.
        ApplicationManager.instance.LogMilestone("ad_click", ++CountAdjustStorage.Data.countAdClick, 5, 10, 15, 20);
        ApplicationManager.instance.LogEvent("ad_click");
    }

    private static void LogAd(string prefix, AdInfo ad, AdAction? action = null, string suffix = "")
    {
        // Failed loads and closed ads pass no action and skip this entry.
        if (action != null)
            Services.GameAnalytics.LogAd(action.Value, ad.Format, ad.NetworkName, ad.Placement);
        // Lowercasing by the invariant culture gives a format the same event id in any device
        // language.
        ApplicationManager.instance.LogEvent($"{prefix}ad_{ad.Format.ToString().ToLowerInvariant()}{suffix}");
    }

    /// <summary>Notes that a rewarded video was asked for at some place of the game.</summary>
    public static void LogVideoStart(string placement) => LogVideo("ad_start", placement);

    /// <summary>Notes that it was watched to its end.</summary>
    public static void LogVideoComplete(string placement) => LogVideo("ad_complete", placement);

    private static void LogVideo(string eventName, string placement) =>
        ApplicationManager.instance.LogEvent(eventName, new() { ["placement"] = placement });
}
