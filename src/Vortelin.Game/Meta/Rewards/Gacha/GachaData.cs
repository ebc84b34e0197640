namespace Vortelin.Game;

/// <summary>The current gacha banners. The fields and their order are the save format.</summary>
public class GachaData
{
    private List<BannerData>? _listAllBanner;

    /// <summary>The pity counts of banners that have ended, for when a wrong clock was to blame.</summary>
    private List<PastPity>? _pastPities;

    public List<BannerData> ListAllBanner => _listAllBanner ??= [];

    /// <summary>Replaces the banners once the time is known; a running banner keeps its pity count.</summary>
    public void GachaDataInit(List<BannerData> bannerDatas) =>
        DateTimeHelper.Instance.GetInternetTimeNowAsync(
            (now, _) =>
            {
                PutPitiesAway();
                foreach (var banner in bannerDatas)
                {
                    banner.LogInSecond = (float)Clock.Uptime.TotalSeconds;
                    banner.LogInInternetTime = now;
                    if (banner.IsActive)
                        banner.CurrentPityPoint = TakePity(banner.BannerID);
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

    private void PutPitiesAway()
    {
        var calendar = DataManager.Instance.calendar;
        var counts = ListAllBanner
            .Where(banner => banner.CurrentPityPoint > 0)
            .Select(banner => new PastPity
            {
                bannerId = banner.BannerID,
                count = banner.CurrentPityPoint,
                day = calendar.Today,
            });
        _pastPities = [.. counts.Concat(_pastPities ?? []).Where(past => calendar.IsRecent(past.day))];
    }

    private int TakePity(string bannerId)
    {
        var count = _pastPities?.Find(past => past.bannerId == bannerId)?.count ?? 0;
        _pastPities?.RemoveAll(past => past.bannerId == bannerId);
        return count;
    }
}

/// <summary>The pity count of a banner that has ended. The fields and their order are the save format.</summary>
public class PastPity
{
    public string bannerId = "";
    public int count;

    /// <summary>The calendar's day on which it was put away.</summary>
    public DateTime day;
}
