/*
 * Runs the timed drone box banners of the egg tab: builds their rows, sells from them and counts
 * those not yet seen. RebuildBanners reloads the list from the gacha controller, fills a row for
 * each banner and hands it the callbacks for buying, help and expiry. A purchase goes from
 * OnBuyTLDB to the gacha controller, which is given ShowPets to present the result, and the
 * banners are rebuilt afterwards.
 */
namespace Vortelin.Game;

public sealed partial class ShopEggTabController
{
    /// <summary>The banners that the player has seen in this run, and which no longer badge the shop's tab.</summary>
    private static readonly HashSet<string> showedPack = [];

    public required ITemplate<RowTimeLimitedDroneBoxController> bannerTemplate;
    public required ITemplate<PanelTimeLimitedDroneBoxPopupController> infoTemplate;
    public required Node _rowContainerBanner;
    public required Sprite? _imageDroneBox;

    private readonly List<RowTimeLimitedDroneBoxController> _listTLDBBanner = [];

    /// <summary>
    /// The set is static and so outlives any one tab; it is emptied when the game loop shuts down,
    /// to start the next run with nothing seen.
    /// </summary>
    static ShopEggTabController() => GameLoop.ResetOnShutdown(showedPack.Clear);

    /// <summary>
    /// Made on first use and then kept, with RebuildBanners attached so that the controller can ask
    /// for a redraw.
    /// </summary>
    private TimeLimitedDroneBoxGachaController tldbGachaController =>
        field ??= new() { onNeedToRefeshBannerData = RebuildBanners };

    public void OnBuyTLDB(string bannerID, int quantity)
    {
        if (MainMenuScreenController.instance.eggOpener.isShowing())
            return;
        LogPurchaseAfterStore(bannerID);
        tldbGachaController.GetGachaDrone(bannerID, quantity, ShowPets);
    }

    public void OnTLDBHelp()
    {
        infoTemplate.Create().SetDataForPanelTLDBInfo();
        ApplicationManager.instance.LogEvent("banner_drone_info_open");
    }

    /// <summary>
    /// Only hides the row. It stays in the list, where the next rebuild can use it again.
    /// </summary>
    public void OnChestEndDuration(string bannerID) =>
        _listTLDBBanner.FindAll(row => row.DroneBoxID == bannerID).ForEach(row => row.Node.SetActive(false));

    private static void LogPurchaseAfterStore(string bannerID)
    {
        var player = DataManager.Instance.playerData;
        // Logs only a draw that follows a store purchase, and only if the banner's id is still
        // known.
        if (
            !player.justBoughtIAPPackage || DataManager.Instance.GachaData.GetBannerDataByID(bannerID) is not { } banner
        )
            return;
        var parameters = TimeLimitedDroneBoxGachaController.DescribeBanner(banner);
        parameters["iap_id"] = player.idIAPPackageBoughtRecent;
        ApplicationManager.instance.LogEvent("iap_to_gacha_drone_banner", parameters);
    }

    private void ShowPets(List<WSRewardData> pets)
    {
        // With no pets there is no animation to call RefreshAfterPurchase at its end, so the
        // banners are rebuilt at once.
        if (pets.Count > 0)
            ChestOpening.Play(_imageDroneBox, PopupManager.Instance.ShowInTurn(pets), RefreshAfterPurchase);
        else
            RebuildBanners();
    }

    /// <summary>
    /// Counting also refreshes each row's own badge. A banner counts as unseen until RebuildBanners
    /// has added its id to showedPack.
    /// </summary>
    private int CountUnseenBanners()
    {
        _listTLDBBanner.ForEach(row => row.CalculateNotificationBadge());
        return DataManager
            .Instance.GachaData.GetListActivatingBanner()
            .Count(banner => !showedPack.Contains(banner.BannerID));
    }

    /// <summary>Shows exactly one row for each running banner.</summary>
    private void RebuildBanners()
    {
        var gacha = tldbGachaController;
        gacha.GetListGachaInfoInstant();
        _listTLDBBanner.GrowTo(gacha.BannerInfo.Count, bannerTemplate, _rowContainerBanner);
        _listTLDBBanner.ConvertAll(row => row.Node).ShowFirst(gacha.BannerInfo.Count);
        _rowContainerBanner.SetActive(gacha.BannerInfo.Count > 0);

        // Zip stops at the shorter list, so rows left over from a longer set of banners are not
        // filled.
        foreach (var (row, banner) in _listTLDBBanner.Zip(gacha.BannerInfo))
        {
            var bannerID = banner.droneBoxID;
            row.SetCallBackForBanner(OnBuyTLDB, OnTLDBHelp, OnChestEndDuration);
            row.SetDataForBanner(banner, gacha.GetPlayerPityForBanner(bannerID));
            row.SetPriceForBanner(
                gacha.GetPriceForDroneBox(bannerID, 1),
                gacha.GetPriceForDroneBox(bannerID, TimeLimitedDroneBoxGachaController.BundleSize)
            );
            showedPack.Add(bannerID);
        }
    }
}
