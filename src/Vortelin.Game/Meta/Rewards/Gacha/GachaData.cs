namespace Vortelin.Game;

/// <summary>The current gacha banners. The fields and their order are the save format.</summary>
public class GachaData
{
    private List<BannerData>? _listAllBanner;

    public List<BannerData> ListAllBanner => _listAllBanner ??= [];

    /// <summary>Replaces the banners once the time is known; a running banner keeps its pity count.</summary>
    public void GachaDataInit(List<BannerData> bannerDatas) =>
        DateTimeHelper.Instance.GetInternetTimeNowAsync(
            (now, _) =>
            {
                foreach (var banner in bannerDatas)
                {
                    banner.LogInSecond = (float)Clock.Uptime.TotalSeconds;
                    banner.LogInInternetTime = now;
                    if (banner.IsActive)
                        banner.CurrentPityPoint = GetBannerDataByID(banner.BannerID)?.CurrentPityPoint ?? 0;
                }
                _listAllBanner = bannerDatas;
            }
        );

    public List<BannerData> GetListActivatingBanner() => ListAllBanner.FindAll(banner => banner.IsActive);

    public List<GachaControllerV2.TLDBBannerInfo> GetListActiveBannerForUI() =>
        GetListActivatingBanner().ConvertAll(banner => banner.CreateBannerUIInfo());

    public GachaControllerV2.PityInfo GetPlayerPityPointForBanner(string bannerID) =>
        FindActiveBanner(bannerID)?.GetPityPointPlayer() ?? new GachaControllerV2.PityInfo();

    /// <summary>False when no running banner has the id.</summary>
    public bool ResetPlayerPityPointForBanner(string bannerID)
    {
        var banner = FindActiveBanner(bannerID);
        banner?.ResetPityPointPlayer();
        return banner != null;
    }

    /// <summary>Adds to a banner's pity count; false when no running banner has the id.</summary>
    public bool UpdatePlayerPityPointForBanner(string bannerID, int value)
    {
        var banner = FindActiveBanner(bannerID);
        banner?.ChangePityPointPlayer(value);
        return banner != null;
    }

    /// <summary>Looks among all banners, running or not.</summary>
    public BannerData? GetBannerDataByID(string bannerID) => ListAllBanner.Find(banner => banner.BannerID == bannerID);

    private BannerData? FindActiveBanner(string bannerID) =>
        ListAllBanner.Find(banner => banner.BannerID == bannerID && banner.IsActive);
}
