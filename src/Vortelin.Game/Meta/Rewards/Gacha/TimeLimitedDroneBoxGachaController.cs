/*
 * Turns a purchase on a running banner into pets. GetGachaDrone reloads BannerInfo, finds the
 * banner's display copy and its saved BannerData record, and hands both to Buy, which checks pool
 * and price, charges once, calls Draw for each pull, then credits and saves. The pity count sits
 * in the saved data, so it carries over from one purchase to the next; Draw reads it first, then
 * resets or raises it. BannerInfo stays empty until GetListGachaInfoInstant has run, and prices
 * are looked up in it.
 */
using static Vortelin.Game.GachaControllerV2;

namespace Vortelin.Game;

/// <summary>Sells draws on the time-limited banners: it takes the price, draws under the pity rule and adds the pets.</summary>
public sealed class TimeLimitedDroneBoxGachaController
{
    /// <summary>The number of draws that has a price of its own.</summary>
    public const int BundleSize = 10;

    private const int TopStars = 5;
    /// <summary>
    /// Analytics round the pity count up to a multiple of this: 0 stays 0, 1 to 10 give 10, and 11
    /// gives (11 + 9) / 10 * 10 = 20.
    /// </summary>
    private const int PityBucket = 10;

    /// <summary>Called when a purchase finds its banner gone.</summary>
    public Action? onNeedToRefeshBannerData;

    private readonly GachaControllerV2 gachaHandle = new();

    /// <summary>The running banners as last loaded.</summary>
    public List<TLDBBannerInfo> BannerInfo { get; private set; } = [];

    private static DataManager Data => DataManager.Instance;

    /// <summary>The parameters that the analytics of a banner's purchases share.</summary>
    public static Dictionary<string, object> DescribeBanner(BannerData banner) =>
        new()
        {
            ["banner_id"] = banner.BannerID,
            ["banner_time_left"] = banner.GetTimeLeftForAnalytic(),
            ["banner_pity_count"] = (banner.CurrentPityPoint + PityBucket - 1) / PityBucket * PityBucket,
            ["player_lv"] = Data.playerData.level,
        };

    public void GetListGachaInfoInstant() => BannerInfo = Data.GachaData.GetListActiveBannerForUI();

    /// <summary>
    /// The result is the price of the whole purchase, not of one draw: Buy charges it once, before
    /// its loop. An id missing from BannerInfo gives a default PriceInfo.
    /// </summary>
    public PriceInfo GetPriceForDroneBox(string droneBoxID, int quantity) =>
        Find(droneBoxID) is { } banner
            ? new(PriceInfo.Currency.diamond, quantity == BundleSize ? banner.priceBuyTen : banner.priceBuyOne)
            : new();

    public int GetPlayerPityForBanner(string bannerID) =>
        Data.GachaData.GetPlayerPityPointForBanner(bannerID).pityCount;

    /// <summary>Always completes: with the pets drawn, or with none when nothing was bought.</summary>
    public void GetGachaDrone(string bannerID, int quantity, Action<List<WSRewardData>> onComplete)
    {
        // A banner can end while its panel is open, so the list is reloaded before the id is
        // looked up.
        GetListGachaInfoInstant();
        if (Find(bannerID) is { } banner && Data.GachaData.GetBannerDataByID(bannerID) is { } record)
        {
            onComplete(Buy(banner, record, quantity));
            return;
        }
        // With no running banner at all the player is told of the connection; if others still run,
        // that this banner is over.
        PopupManager.Toast(BannerInfo.Count == 0 ? "Item/TLDBInternetOut" : "Item/TLDBBannerOut");
        onNeedToRefeshBannerData?.Invoke();
        onComplete([]);
    }

    private static IEnumerable<IPetInfo.PetType> TopFeatured(TLDBBannerInfo banner) =>
        banner.listDroneFeatureDisplay.Where(pet => pet.levelEvolution == TopStars).Select(pet => pet.petID);

    private static void SendBannerDroneBuyEvent(TLDBBannerInfo banner, BannerData record)
    {
        var parameters = DescribeBanner(record);
        // Counts the featured five-star pets not yet drawn from this banner: with two featured and
        // one collected it is 1. Buy sends this before the first draw, so the purchase's own pets
        // don't affect it.
        parameters["first_acquire"] = TopFeatured(banner).Count(pet => !record.List5StarDroneCollected.Contains(pet));
        ApplicationManager.instance.LogEvent("banner_drone_buy", parameters);
    }

    private static void SendBannerGot5StarEvent(
        TLDBBannerInfo banner,
        BannerData record,
        IPetInfo.PetType pet,
        bool isMaxPity
    ) =>
        ApplicationManager.instance.LogEvent(
            "banner_drone_got_5stars",
            new()
            {
                ["banner_id"] = banner.droneBoxID,
                ["off_rate"] = TopFeatured(banner).Contains(pet) ? 0 : 1,
                ["at_max_pity"] = isMaxPity ? 1 : 0,
                ["number_of_tries"] = record.NumberOfTries,
                ["total_5_stars_earned"] = record.List5StarDroneCollected.Count,
            }
        );

    private TLDBBannerInfo? Find(string bannerID) => BannerInfo.Find(banner => banner.droneBoxID == bannerID);

    private List<WSRewardData> Buy(TLDBBannerInfo banner, BannerData record, int quantity)
    {
        var price = GetPriceForDroneBox(banner.droneBoxID, quantity);
        var pool = gachaHandle.CreatePoolGachaForTLDBBanner(banner);
        // Both checks come before the payment, so an empty pool or too small a balance costs
        // nothing and yields an empty list.
        if (pool.Count == 0 || !Data.inventoryData.CanBuyWithPrice(price))
            return [];

        Data.inventoryData.ConsumeCash(price);
        SendBannerDroneBuyEvent(banner, record);
        var rewards = new List<WSRewardData>();
        for (var i = 0; i < quantity; i++)
        {
            // A draw without a pet is skipped, so the list, and the mission progress taken from
            // its length, can be shorter than quantity.
            if (Draw(banner, record, pool) is { } pet)
                rewards.Add(WSRewardData.OfPet(pet));
        }
        rewards.ForEach(RewardClaim.Keep);
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.BuyPet, rewards.Count);
        DataManager.Save();
        return rewards;
    }

    private WSPetDetail? Draw(TLDBBannerInfo banner, BannerData record, List<GroupPetGacha> pool)
    {
        record.NumberOfTries++;
        // CurrentPityPoint counts the draws since the last five-star pet. With bannerPity 50 and a
        // count of 49, this is the 50th draw and is forced: 49 + 1 >= 50. If the pool has no
        // five-star group the draw falls back to the weights, and the count goes on rising.
        var isGuaranteed = record.CurrentPityPoint + 1 >= banner.bannerPity;
        if (gachaHandle.GachaLimitedDroneBoxBanner(pool, isGuaranteed).AsPet is not { } drawn)
            return null;

        if (drawn.levelEvolution >= TopStars)
        {
            // A five-star pet drawn by luck also restarts the count. isGuaranteed was worked out
            // before this reset, so the event still reports it correctly.
            Data.GachaData.ResetPlayerPityPointForBanner(banner.droneBoxID);
            SendBannerGot5StarEvent(banner, record, drawn.petType, isGuaranteed);
            // Added after the event, whose total therefore leaves out this pet, while its number
            // of tries includes this draw.
            record.List5StarDroneCollected.Add(drawn.petType);
        }
        else
        {
            Data.GachaData.UpdatePlayerPityPointForBanner(banner.droneBoxID, 1);
        }
        // Stars and pet were already rolled on the shop egg stream; this one serves only to build
        // the pet's details.
        var stream = RandomProvider.Stream(RandomProvider.TLDBLimitedEgg);
        return UtilitiesForWebserviceOffline.CreateNewPetDetail(drawn.petType, drawn.levelEvolution, stream);
    }
}
