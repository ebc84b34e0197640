/*
 * Checks the daily section of the shop by driving its screens: a test prepares balances and the
 * daily data, opens the shop, taps or calls a row, and reads the same data back. The two
 * properties look their target up at every use, so they follow a restart or a restock. Some tests
 * change values while the shop is open and then call RefreshShop or let time run, so that the
 * screen takes them in. A StartGame after a purchase acts as a restart and shows what was saved.
 * The last test builds a raid card by hand instead of opening the shop.
 */
using Vortelin.Platform;
using static Vortelin.Game.ShopPanelController;

namespace Vortelin.Tests;

public sealed class DailyShopTests : ShopTabTest
{
    private static DailyShopData Daily => Shop.dailyShopV2;
    private static Button Restock => One<ShopSoulstoneTabController>().btnRefresh;

    /// <summary>
    /// The discounted prices end in a half and pin the rounding to the even neighbour: 90 less 15%
    /// is 76.5 and costs 76, while 110 less 15% is 93.5 and costs 94. Cutting off would give 93 for
    /// the second, rounding halves up 77 for the first.
    /// </summary>
    [Theory]
    [InlineData(90, 0, 90)]
    [InlineData(90, 15, 76)]
    [InlineData(110, 15, 94)]
    public void A_pack_is_paid_and_credited_in_one_save(int price, int percentOff, int paid)
    {
        Daily.items[0] = new()
        {
            listItems = [new(ItemInfo.ItemID.gold, 500)],
            listPrices = [new(PriceInfo.Currency.diamond, price)],
            numberOfPacks = 1,
            maxPacks = 1,
        };
        OpenShop();
        (Player.gold, Player.diamond) = (0, paid);
        // The end date is out of reach, so the discount can't run out during the test.
        Data.metaEvent_05_Data = new() { percentDecreaseDailyShop = percentOff, timeToInActive = DateTime.MaxValue };
        RefreshShop();
        var row = Scenes.FindAll<ShopSoulstoneRowController>().Single(row => row.index == 0);

        ScrollAndTap(row.shopBuyButton);
        Assert.Equal((true, false), (row.sold.ActiveSelf, row.shopBuyButton.Node.ActiveSelf));
        // No time runs between the tap and this restart, so payment, goods and stock must have
        // been saved by the purchase itself.
        StartGame();

        Assert.Equal((500, 0, 0), (Player.gold, Player.diamond, Daily.items[0].numberOfPacks));
    }

    [Fact]
    public void A_developer_reads_why_a_pack_was_not_sold()
    {
        IsDeveloper = true;
        StartGame();
        OpenShop();
        Player.diamond = 30;
        List<string> traces = [];
        Log.Written += Record;

        // The price is one diamond above the balance, the smallest shortfall there is.
        Scenes.FindAll<ShopSoulstoneRowController>()[0].OnClickBuy(new(PriceInfo.Currency.diamond, 31));
        // The event is static and would keep the handler beyond this test. Removal works because
        // both method groups name the same local function with the same captured list.
        Log.Written -= Record;

        Assert.Contains("OnBuyFailed: insufficient balance", traces);

        void Record(LogEntry entry) => traces.Add(entry.Message);
    }

    /// <summary>
    /// The balance is 30, so 30 is the highest price that can be paid and 31 the first that can't.
    /// A price in ads passes whatever the diamonds are.
    /// </summary>
    [Theory]
    [InlineData(PriceInfo.Currency.diamond, 30, true)]
    [InlineData(PriceInfo.Currency.diamond, 31, false)]
    [InlineData(PriceInfo.Currency.ads, 1, true)]
    public void A_precheck_says_whether_the_player_could_pay_and_takes_nothing(
        PriceInfo.Currency currency,
        int price,
        bool canPay
    )
    {
        OpenShop();
        Player.diamond = 30;
        List<bool> answers = [];
        var row = Scenes.FindAll<ShopSoulstoneRowController>()[0];
        row.onPrecheckCallback = (_, success) => answers.Add(success);

        row.PrecheckBuy(new(currency, price));

        // Assert.Single also fails when the callback came twice or not at all; the 30 shows that a
        // positive answer took nothing.
        Assert.Equal((canPay, 30), (Assert.Single(answers), Player.diamond));
    }

    [Fact]
    public void For_real_money_a_precheck_is_the_purchase()
    {
        OpenShop();
        List<bool> answers = [];
        var row = Scenes.FindAll<ShopSoulstoneRowController>()[0];
        row.onPrecheckCallback = (_, success) => answers.Add(success);

        // With this currency the call starts a purchase of packId, and the answer is awaited only
        // after the player has agreed to buy.
        row.PrecheckBuy(new() { currency = PriceInfo.Currency.iap, packId = Products.PiggyBank });
        AgreeToBuy();

        Assert.Equal([true], answers);
    }

    [Fact]
    public void Skill_food_is_sold_as_a_pet_that_is_still_there_after_a_restart()
    {
        var food = Info.shopInfo.dailyShopInfo.listDailyItemInfos.Single(row => row.SlotIndex == 5);
        // Entries are separated by slashes, so the number of slashes is the zero-based index of
        // the last entry: "a/b/c" has two and its last entry is number 2.
        var lastEntry = food.randomPools[0].Count(letter => letter == '/');
        var (reward, price) = food.RandomRewardPoolAt(0, 0, ref lastEntry);
        Daily.items[0] = new()
        {
            listItems = [reward],
            listPrices = [price],
            numberOfPacks = 1,
            maxPacks = 1,
        };
        OpenShop();
        Player.diamond = 1000;
        RefreshShop();

        ScrollAndTap(Scenes.FindAll<ShopSoulstoneRowController>().Single(row => row.index == 0).shopBuyButton);
        StartGame();

        Assert.True(Data.petData.HaveOwnedPetType(IPetInfo.PetType.PetFoodSkill));
    }

    [Fact]
    public void Missing_slots_are_restocked_for_nothing()
    {
        var slots = Daily.items.Count;
        // One slot too few is what makes the opening restock. With no diamonds and the counters at
        // 99 and 2, a restock that charged for itself would show in one of the three values.
        Daily.items.RemoveAt(0);
        (Player.diamond, Daily.adsRefreshUsed, Daily.remainingRefreshByDiamond) = (0, 99, 2);

        OpenShop();

        Assert.Equal(
            (slots, 0, 99, 2),
            (Daily.items.Count, Player.diamond, Daily.adsRefreshUsed, Daily.remainingRefreshByDiamond)
        );
    }

    [Fact]
    public void A_video_closed_early_leaves_the_shop_as_it_was_and_usable()
    {
        OpenShop();
        // Holds the list object itself, because a restock puts another list in its place instead
        // of refilling this one.
        var slots = Daily.items;

        ScrollAndTap(Restock);
        RunSeconds(0.5f);
        One<TipCard>().Close();
        RunSeconds(1);

        Assert.Equal((slots, 0, false), (Daily.items, Daily.adsRefreshUsed, LoadingCanvas.Instance.IsShowing));
        // The probe finds a point only where a finger would reach the button, so nothing left over
        // from the video may cover it.
        Assert.NotNull(UiProbe.PointToTap(Restock));
    }

    [Fact]
    public void Without_ads_or_store_the_shop_opens_and_says_that_there_is_no_video()
    {
        Settings = new()
        {
            Services = new() { Ads = Availability.Unavailable, Store = Availability.Unavailable },
        };
        // The settings come before the start, so that the game comes up without either service.
        StartGame();
        OpenShop();

        ScrollAndTap(Restock);
        RunSeconds(0.3f);

        Assert.Contains(Loc.Get("Error/Video is not available"), Texts);
        Assert.Equal((0, false), (Daily.adsRefreshUsed, LoadingCanvas.Instance.IsShowing));
    }

    [Fact]
    public void Restocks_use_the_perk_then_diamonds_until_none_is_left()
    {
        // The free turns are set to zero, so the first restock can be free only through the perk.
        SetRemoteValues("""{ "freeDailyRefreshTurn": "0" }""");
        OpenShop();
        (Player.hasFreeDailyShopRefreshPerk, Player.freeDailyRefreshUseCount) = (true, 1);
        (Player.diamond, Daily.remainingRefreshByDiamond) = (100, 1);
        RefreshShop();

        // The first round is paid by the perk and leaves 100 diamonds; the second costs one
        // refresh price. The array is built before the first tap, so a price that changed later
        // would not move the expectation.
        foreach (var diamondsLeft in new[] { 100, 100 - Daily.refreshPrice.price })
        {
            var slots = Daily.items;
            ScrollAndTap(Restock);
            RunSeconds(1);
            Assert.NotSame(slots, Daily.items);
            Assert.Equal(diamondsLeft, Player.diamond);
        }
        Assert.False(Restock.Interactable);
        // The button is no longer interactable, yet a tap on it still has to be answered with the
        // reason.
        ScrollAndTap(Restock);
        RunSeconds(0.3f);
        Assert.True(Shows(Loc.Get("Shop/NoRestockLeft")));
    }

    [Fact]
    public void A_restock_replaces_also_the_gift_that_still_waits()
    {
        OpenShop();
        // Makes the timed restock due now. The balances then stay at zero, which shows that the
        // tap neither cost anything nor paid out the waiting gift.
        Daily.refreshTime = Now;
        (Player.gold, Player.diamond) = (0, 0);
        var slots = Daily.items;

        ScrollAndTap(Restock);
        RunSeconds(0.5f);

        Assert.NotSame(slots, Daily.items);
        Assert.Equal((0, 0), (Player.gold, Player.diamond));
    }

    [Fact]
    public void A_double_click_restocks_once()
    {
        OpenShop();
        (Player.diamond, Daily.adsRefreshUsed, Daily.remainingRefreshByDiamond) = (100, 99, 3);
        // RefreshShop isn't called here, so this time is what the open shop has to take in the new
        // counters.
        RunSeconds(1.1f);

        Finger.DoubleClick(Restock);

        // Three paid restocks were left and 100 diamonds at hand, so only the guard against the
        // second click keeps the price from being taken twice.
        Assert.Equal(100 - Daily.refreshPrice.price, Player.diamond);
    }

    [Fact]
    public void A_double_click_that_ends_the_video_of_a_restock_buys_nothing()
    {
        OpenShop();
        // The first pack is sold out and both balances are high, so a purchase set off by the
        // stray second click would go through and show in the balances.
        Daily.items[0].numberOfPacks = 0;
        (Player.gold, Player.diamond) = (100_000, 10_000);
        Finger.Tap(Restock);
        RunSeconds(TipCard.Duration + 0.5f);

        // The first click ends the video, and the second falls on whatever lies under the button
        // by then.
        Finger.DoubleClick(One<TipCard>().finishButton);

        Assert.Equal((1, 100_000, 10_000), (Daily.adsRefreshUsed, Player.gold, Player.diamond));
    }

    [Fact]
    public void A_jump_asked_for_before_the_first_opening_lands_on_its_section_once()
    {
        GoToTab(ShopTabId.Decoration);

        OpenShop();

        // The target is back at None once it has been used, so the next opening won't jump again.
        Assert.Equal((ShopTabId.Decoration, ShopTabId.None), (Panel.getCurrentTab().id, TargetShopTab));
    }

    [Fact]
    public void A_raid_offer_takes_coins_and_stock_once_and_needs_enough_coins()
    {
        OpenMenu();
        // Without this event there is no discount, and the card costs its plain 50 coins.
        Data.metaEvent_05_Data = null;
        (Player.gold, BossRaidStorage.Instance.Data.BossCoin) = (0, 70);
        var row = DailyShopSection.RaidCard.Create();
        row.SetData(
            new()
            {
                item = new(ItemInfo.ItemID.gold, 9),
                price = new(PriceInfo.Currency.BossCoin, 50),
                numberOfPacks = 2,
            }
        );
        row.InitBasicData();

        row.OnButtonBuyClickedBossRaid();
        // The first purchase leaves 70 - 50 = 20 coins, too few for a second. One pack is still in
        // stock, so it is the coins that stop it, and a message takes the place of the goods.
        row.OnButtonBuyClickedBossRaid();

        Assert.Equal((9, 20, 1), (Player.gold, BossRaidStorage.Instance.Data.BossCoin, row.itemData.numberOfPacks));
        Assert.IsType<PopupMessageController>(TopPopup);
    }
}
