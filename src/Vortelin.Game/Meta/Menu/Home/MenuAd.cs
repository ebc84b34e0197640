namespace Vortelin.Game;

/// <summary>A rewarded ad of the home screen or the nest, with its analytics.</summary>
internal static class MenuAd
{
    private static readonly TimeSpan ShortestAd = TimeSpan.FromSeconds(5);

    /// <param name="onRewarded">Runs if the owner is still up; told false when the ad ended too soon to be real.</param>
    public static void Show(Component owner, string placement, Action<bool> onRewarded)
    {
        if (!AdsMediation.Instance.IsRewardedVideoReady())
        {
            SayUnavailable();
            return;
        }
        var startVideoTime = Clock.Uptime;
        var skipsAds = DataManager.Instance.playerData.CanRemoveAdsReward;
        AdsAnalytics.LogVideoStart(placement);
        AdsMediation.Instance.ShowRewardedVideo(() =>
        {
            if (owner == null || !owner.Node.IsActive)
                return;
            AdsAnalytics.LogVideoComplete(placement);
            onRewarded(skipsAds || Clock.Uptime - startVideoTime >= ShortestAd);
        });
    }

    public static void SayUnavailable() => PopupManager.Toast("Error/Video is not available");
}
