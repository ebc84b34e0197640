namespace Vortelin.Game;

// The shops, answered on the device. A purchase only answers the goods: its caller checks and takes the price, counts
// the pack and credits them.
public partial class WebserviceHelper
{
    public void GetShopData(Action<bool, WSError?, WSGetShopDataResponse>? onFinished) =>
        Answer(onFinished, new() { shopData = Data.shopData });

    public void GetCashShopData(Action<bool, WSError?, WSGetCashShopDataResponse> onFinished) =>
        Answer(onFinished, Data.cashShopData);

    public void BuyDailyShop(int index, Action<bool, WSError?, WSBuyDailyShopResponse>? onFinished) =>
        Answer(onFinished, new() { item = Opened(NextPack(Data.shopData.dailyShopV2.items[index])) });

    /// <param name="amount">The packs bought at once.</param>
    public void BuyGiftedRoadFeaturedExchange(
        int index,
        int amount,
        Action<bool, WSError?, WSBuyDailyShopResponse>? onFinished
    )
    {
        if (Data.metaEvent_RoadGift?.featuredExchangeData is not { } exchange)
            return;
        var goods = new WSRewardData(NextPack(exchange.items[index]));
        if (goods.AsItem is { } stack)
            stack.quantity *= amount;
        Answer(onFinished, new() { item = Opened(goods) });
    }

    /// <summary>An egg that would hatch in the nest comes as its pet here.</summary>
    public void BuyBossRaidItem(WSRewardData reward, Action<bool, WSError?, WSBuyDailyShopResponse>? onFinished)
    {
        var hatched = reward.AsItem
            is { infoId: >= ItemInfo.ItemID.silverEgg and <= ItemInfo.ItemID.SuperMagicalEgg } egg
            ? UtilitiesForWebserviceOffline.OpenChest(egg.infoId)
            : null;
        Answer(onFinished, new() { item = hatched ?? Opened(reward) });
    }

    public void BuyGiftRoadItem(EventRoadGiftTracker node, Action<bool, WSError?, List<WSRewardData>>? onFinished)
    {
        Answer(onFinished, node.Item);
        ApplicationManager.instance.LogEvent(
            "event_fortune_tree",
            new()
            {
                ["floor_id"] = $"{node.Node}",
                ["reward"] = string.Concat(node.Item.Select(reward => $"{reward.GetItemTypeStr()},")),
            }
        );
    }

    /// <summary>Restocks the daily shop; fails when no refresh is left. The caller stores the answered diamonds.</summary>
    /// <param name="bypassFreeRefreshCheck">For the season perk's refresh, which uses up nothing.</param>
    public void RefreshDailyShop(
        Action<bool, WSError?, WSRefreshDailyShopResponse>? onFinished,
        bool bypassFreeRefreshCheck = false
    )
    {
        var shop = Data.shopData.dailyShopV2;
        var reply = new WSRefreshDailyShopResponse { diamond = Player.diamond, dailyShop = shop };
        if ((bypassFreeRefreshCheck ? 0 : UseUpRefresh(shop)) is not { } price)
        {
            onFinished?.Invoke(false, null, reply);
            return;
        }
        reply.diamond -= price;
        shop.items = UtilitiesForWebserviceOffline.CreateNewDailyShopItemData();
        Answer(onFinished, reply);
        if (price > 0)
            ApplicationManager.instance.LogSpendDiamond("daily_refresh", price);
    }

    /// <summary>Changes both balances itself.</summary>
    public void ExchangeDiamondToGold(int package, Action<bool, WSError?, WSGeneralCashResponse> onFinished)
    {
        var pack = Info.cashShopInfo.goldPacks.First(pack => pack.packageId == package);
        Player.Diamond = Player.diamond - pack.diamond;
        Player.gold += pack.CurrentGold;
        Answer(onFinished, new() { gold = Player.gold, diamond = Player.diamond });
    }

    /// <summary>Changes the diamonds and the stamina itself.</summary>
    public void ExchangeDiamondToWing(int package, Action<bool, WSError?, WSExchangeDiamondToWingResponse> onFinished)
    {
        var pack = Info.cashShopInfo.wingPacks.First(pack => pack.packageId == package);
        Player.Diamond = Player.diamond - pack.CurrentPrice;
        Player.staminaInfo.stamina += pack.wing;
        Player.reCaculateStamina();
        Answer(onFinished, new() { diamond = Player.diamond, staminaInfo = Player.staminaInfo });
    }

    /// <summary>Takes the cheapest refresh left and returns its price in diamonds; null when there is none.</summary>
    private static int? UseUpRefresh(DailyShopData shop)
    {
        var info = Info.shopInfo.dailyShopInfo;
        if (Now > shop.refreshTime)
        {
            shop.refreshTimeLeft = info.refreshFreeTimeLeft;
            shop.remainingRefreshByDiamond = info.RemoteRefreshByDiamond;
            return 0;
        }
        if (shop.adsRefreshUsed < FirebaseInit.GetInt(RemoteKeys.freeDailyRefreshTurn))
        {
            shop.adsRefreshUsed++;
            return 0;
        }
        if (shop.remainingRefreshByDiamond < 1)
            return null;
        shop.remainingRefreshByDiamond--;
        return info.refreshPrice.price;
    }

    private static WSRewardData NextPack(DailyShopItemData row) =>
        row.listItems[row.CurrentPackIndex] ?? throw new InvalidOperationException("The shop row has no goods.");

    private static WSRewardData Opened(WSRewardData goods) =>
        UtilitiesForWebserviceOffline.OpenIfSingle(goods) ?? goods;
}
