/*
 * Taps through the shop in the player's stead, with the save deciding which taps are worthwhile.
 * CollectInShop, booked in the morning sitting, takes daily deals, free chests, free resources and
 * bonus cards; OpenHeldChests and SpendDiamonds run later, among the upgrades. TryBuy and TryVideo
 * tell the collecting loops whether anything was taken, and a false ends or skips the step. Steps
 * within the shop end in ReturnTo(InShop), while errands start from the home screen and end there.
 */
using Currency = Vortelin.Game.PriceInfo.Currency;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

// What the shop gives away, and what is worth buying there.
internal sealed partial class Career
{
    private const int DiamondsForShopping = 250;
    private const int FestivalEggs = 10;

    private static readonly Target InShop = "@GachaShelf";

    private static readonly (ItemID Item, string Row)[] ChestRows =
    [
        (ItemID.petEgg1, "GiftEgg"),
        (ItemID.petEgg2, "RoyalEgg"),
        (ItemID.equipmentEgg1, "GiftChest"),
        (ItemID.equipmentEgg2, "RoyalChest"),
        (ItemID.shipShardChest1, "SoulChest"),
    ];

    /// <summary>
    /// Counts the Royal purchases of SpendDiamonds over the whole career, eggs and chests alike, so
    /// that their rhythm carries on from one sitting to the next.
    /// </summary>
    private int chestsBought;

    /// <summary>
    /// True with 250 diamonds and two empty pet slots; with 249 diamonds or a single slot, both
    /// loops of SpendDiamonds end.
    /// </summary>
    private static bool CanShop => Player.diamond >= DiamondsForShopping && Pets.totalPetSlotsEmpty > 1;

    /// <summary>
    /// A video falls to the default case and counts as unpayable, so TryBuy has to deal with
    /// Currency.ads before it asks here.
    /// </summary>
    private static bool CanPay(PriceInfo price) =>
        price.currency switch
        {
            Currency.free => true,
            Currency.gold => Player.gold >= price.price,
            Currency.diamond => Player.diamond >= price.price,
            Currency.BossCoin => BossRaidStorage.Instance.Data.BossCoin >= price.price,
            Currency.fortuneToken => Player.GetStackableItemNum(ItemID.FortuneToken) >= price.price,
            _ => false,
        };

    private void CollectInShop()
    {
        Tap("@ShopTab");
        ReturnTo(InShop);
        BuyDailyDeals();
        CollectFreeChests();
        CollectFree("@DiamondShelf", ResourceType.Diamond);
        CollectFree("@GoldShelf", ResourceType.Gold);
        GoHome();
        PickSuperBonus();
    }

    /// <summary>Takes the gifts, and buys the mount's own soul stones.</summary>
    private void BuyDailyDeals()
    {
        Tap("@DailyShelf");
        foreach (var deal in Scenes.FindAll<ShopSoulstoneRowController>())
        {
            while (deal.itemData.numberOfPacks > 0 && IsWanted(deal) && TryBuy(deal.shopBuyButton))
                ReturnTo(InShop);
        }

        static bool IsWanted(ShopSoulstoneRowController deal) =>
            deal.CurrentPrice.currency is Currency.free or Currency.ads
            || deal.CurrentReward.AsItem?.infoId == ItemInfo.ItemIdFromMountType(Mount.mountType);
    }

    private void CollectFreeChests()
    {
        Tap("@GachaShelf");
        foreach (var row in Scenes.FindAll<ShopChestRow>())
        {
            var video = Target.Of(row.view.freeBuyBtn);
            if (row.isFreeWhiteEggAvailable() && Pets.totalPetSlotsEmpty > 0 && TryVideo(video))
                ReturnTo(InShop);
        }
    }

    private void CollectFree(Target shelf, ResourceType resource)
    {
        Tap(shelf);
        var row = Scenes.FindAll<FreeResourceRow>().First(row => row.type == resource);
        while (row.IsReady && TryBuy(row.shopBuyButton))
        {
            ReturnTo(InShop);
            if (IsKeen)
                session.Wait(3 * Glance);
        }
    }

    private void PickSuperBonus()
    {
        while (Data.shopData.superBonusData.CanPick)
        {
            Tap("@ShopTab", "@GachaShelf", "@Shop/ViewPrizes", "Pick a card");
            session.WaitUntil(() => new Target("Click one card!").IsShown, "the cards");
            Tap("@CardBack");
            // Waits for the prize so that GoHome closes it too, as the next round has to start
            // from the home screen.
            session.WaitUntil(() => PopupManager.Instance.popupsActive.Count > 0, "the card's prize");
            GoHome();
        }
    }

    /// <summary>Pays with what the button asks for, which may be a video.</summary>
    private bool TryBuy(ShopBuyButton offer)
    {
        var button = Target.Of(offer.buttonComponent);
        if (!IsEnabled(button))
            return false;
        if (offer.priceInfo.currency == Currency.ads)
            return TryVideo(button);
        if (CanPay(offer.priceInfo))
            Tap(button);
        else
            return false;
        return true;
    }

    private void OpenHeldChests()
    {
        foreach (var (item, row) in ChestRows)
        {
            // An empty pet slot is asked for on every row, equipment included, so held chests stay
            // closed while there is none.
            while (Player.GetStackableItemNum(item) > 0 && Pets.totalPetSlotsEmpty > 0)
                Errand("@ShopTab", "@GachaShelf", $"@{row}/Open");
        }
    }

    /// <summary>Buys Royal Eggs, and a Royal Chest now and then; the Festival Egg is the better bargain.</summary>
    private void SpendDiamonds()
    {
        // TryTap comes last because it acts: it opens the events only when the other conditions
        // hold, and Errand goes on from that screen.
        while (
            CanShop
            && Data.metaEvent_21_Data is { IsInForce: true, petBuyCount: < FestivalEggs }
            && session.TryTap(EventsButton)
        )
            Errand("Festival Egg", "@EggEvent/Buy");
        // A remainder of 1 picks the chest: with the counter at 0, 1, 2, 3, 4 the purchases are
        // egg, chest, egg, egg, chest.
        while (CanShop)
            Errand("@ShopTab", "@GachaShelf", chestsBought++ % 3 == 1 ? "@RoyalChest/BuyOne" : "@RoyalEgg/BuyOne");
    }
}
