/*
 * Checks what purchases bring to the player by sending them through IAPManager to TestStore, an
 * in-memory store whose switches make it cancel, defer, stay silent or be out of reach. The
 * constructor puts that store into the game's services and restarts the game, so each test begins
 * in an open menu with the store connected. A payment goes into the store's Pending list, is
 * reported to the game's listener, and leaves the list when the game confirms it. Holdings and
 * ContentsOf turn the player's state and a product's configured rewards into the same
 * name-to-quantity form, so that the two can be compared as text. The store object outlives
 * restarts, which is how purchases left over from an earlier run are tested.
 */
using static Vortelin.Game.ItemInfo;

namespace Vortelin.Tests;

public sealed class PurchaseTests : MenuTest
{
    private const string SmallPack = "co.tallowfern.brivel.pack1";

    /// <summary>
    /// One instance serves the whole test, so purchases left in Pending are still there after a
    /// restart.
    /// </summary>
    private readonly TestStore store = new();

    public PurchaseTests()
    {
        // Has to be set before the restart, because the restarted game is the one that gets this
        // store.
        AdjustServices = services => services with { Store = store };
        RestartGame();
        OpenMenu();
    }

    /// <summary>
    /// Buys the whole catalogue in one game. Holdings are read afresh for each product, so what
    /// earlier products brought is part of the starting point and only the difference made by this
    /// one counts.
    /// </summary>
    [Fact]
    public void Every_product_has_a_price_and_grants_exactly_its_contents_once()
    {
        (Data.metaEvent_DoubleFirstBuyDiamond, Data.metaEvent_18_Data, Data.metaEvent_20_Data) = (null, null, null);
        foreach (var product in Products.Catalogue())
        {
            Assert.NotEqual("", Info.IapPriceDefault.GetIAPPriceDefault(product));
            // Holdings() builds a new dictionary that Add then changes in place, so the
            // expectation is fixed before the purchase and does not move with the player's data.
            var expected = ContentsOf(product).Aggregate(Holdings(), Add);

            IAPManager.instance.InitiatePurchase(product);
            // Hands over the same purchase object a second time. A game that did not recognise it
            // would grant the contents twice and miss the expected text.
            store.DeliverAgain();

            // The product stands in both strings only so that a failure names it.
            Assert.Equal($"{product}: {Text(expected)}", $"{product}: {Text(Holdings())}");
            Assert.Empty(store.Pending);
        }
        Assert.True(
            Player.seasonPassData.paid
                && Player.StarterPackData.Paid
                && Player.MonthlyPackData.SuperMonthlyCardData.IsValid()
        );
    }

    /// <param name="steps">By how many days the clock is set, one visit after the other, before the card runs its time.</param>
    [Theory]
    [InlineData]
    [InlineData(20, -20)]
    [InlineData(-1, 1)]
    [InlineData(-400, 400)]
    [InlineData(400, -400)]
    public void A_card_of_30_days_brings_its_gifts_32_times_however_the_clock_is_set(params int[] steps)
    {
        // Midnight plus 39 hours is 15:00 on the next day, so the card is bought at a known time
        // of day whatever the clock showed before.
        TestClock.Move(Now.Date.AddHours(39) - Now);
        IAPManager.instance.InitiatePurchase(Products.MonthlyCard);
        // Without arguments the array is empty and the clock is never shifted. In the other cases
        // the steps add up to zero, such as 20 and then -20, so the clock is back at the time of
        // purchase afterwards.
        foreach (var days in steps)
            Visit(TimeSpan.FromDays(days));
        // From 15:00 this leads to 10:00 on the following day, so the daily visits below come at
        // an earlier hour than the purchase did.
        Visit(TimeSpan.FromHours(19));
        // Forty days outlast the card's 30, so the count below also shows that the gifts stop.
        for (var day = 0; day < 40; day++)
            Visit(TimeSpan.FromDays(1));

        // A day's gifts arrive as one mail for each daily reward, hence the multiplication by
        // their number.
        var gifts = Info.MonthlyPackConfig.monthlyPackConfigData.GetDailyRewards().Count;
        Assert.Equal(
            32 * gifts,
            Data.mailBoxData.listMails.Count(mail => mail.kind == MailDetail.MailType.MonthlyPack)
        );
        Assert.False(Player.MonthlyPackData.MonthlyCardData.Paid);

        // The clock moves first, because SetServerDate is given the new Now, and that call is how
        // the game learns of the date.
        void Visit(TimeSpan away)
        {
            TestClock.Move(away);
            ApplicationManager.instance.SetServerDate(Now);
        }
    }

    /// <summary>
    /// The card is marked as paid but has the largest possible expiry and no last reward date.
    /// Loading has to give it real dates again, or the second purchase would have nothing sensible
    /// to extend.
    /// </summary>
    [Fact]
    public void A_card_whose_dates_a_spoilt_file_has_lost_runs_and_can_be_bought_again()
    {
        var card = Player.MonthlyPackData.MonthlyCardData;
        (card.Paid, card.ExpiredDay, card.LastReceivedRewardDate) = (true, DateTime.MaxValue, default);
        RestartGame(TimeSpan.FromHours(1));
        OpenMenu();

        IAPManager.instance.InitiatePurchase(Products.MonthlyCard);
        RestartGame(TimeSpan.FromDays(1));
        OpenMenu();

        // Fetched again instead of reusing the variable, since two restarts lie in between.
        card = Player.MonthlyPackData.MonthlyCardData;
        Assert.True(card.Paid);
        // Two runs of 30 days make 60, and one day has passed since the second purchase, which
        // leaves 59. The tolerance of 0.1 day is 2.4 hours.
        Assert.Equal(59, (card.ExpiredDay - Now).TotalDays, 0.1);
        Assert.Equal(Now.Date, card.LastReceivedRewardDate);
    }

    [Fact]
    public void A_packs_popups_tell_what_is_at_hand_from_what_waits_in_the_mail()
    {
        IAPManager.instance.InitiatePurchase("com.tallowfern.brivel.playgameoffer1");

        RunSeconds(1);
        List<string> popups = [];
        // The pattern fails on null, which ends the loop once no reward popup is active. Each turn
        // must really close its popup, or the same one would be found and listed again.
        while (PopupManager.Instance.popupsActive.OfType<RewardDetailPanelController>().FirstOrDefault() is { } popup)
        {
            popups.Add($"{popup.txtTitle.Text}: {popup.txtRewardQuantity.Text} {popup.txtReward.Text}");
            popup.OnButtonOKClicked();
            popup.OnButtonOKClicked();
            RunSeconds(1);
        }
        // The order is checked as well: what was mailed comes before what was credited directly.
        Assert.Equal(
            [
                "In your mail: 60 Stamina",
                "In your mail: 8 Skill Potion",
                "You got: 100 Diamonds",
                "You got: 40 VIP Points",
            ],
            popups
        );
    }

    /// <summary>
    /// Covers two ways to fail: a store that answers with a cancellation, and one that cannot be
    /// reached at all. Both must answer the buyer with false, leave the balance alone and leave
    /// saving enabled.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purchase_that_is_cancelled_or_finds_no_store_grants_nothing_and_is_forgotten(bool isReachable)
    {
        (store.IsReachable, store.Cancels) = (isReachable, true);
        // The game has to start against the store as it was just set up, since the constructor
        // connected it while the store was still reachable.
        RestartGame();
        OpenMenu();
        var (diamonds, answers, connections) = (Player.diamond, new List<bool>(), new List<bool>());
        IAPManager.onInitSuccess += () => connections.Add(true);
        IAPManager.onInitFailed += () => connections.Add(false);
        // Fails the test if anything is rewarded. The last assertion expects null here, so the
        // game must also have dropped this handler along with the purchase.
        IAPManager.onRewarded = _ => Assert.Fail("Rewarded.");

        IAPManager.instance.InitiatePurchase(SmallPack, (isPaid, _) => answers.Add(isPaid));
        (store.IsReachable, store.Cancels) = (true, false);
        // The store now works and no longer cancels, so a purchase that the game still remembered
        // would be paid at this point.
        IAPManager.instance.InitializePurchasing(silentInit: false, isRefreshFromSetting: true);

        Assert.Equal([false], answers);
        // The unreachable store adds one failed connection during the purchase itself, and the
        // later call adds the successful one in both cases.
        Assert.Equal(isReachable ? [true] : [false, true], connections);
        Assert.Equal((diamonds, true, null), (Player.diamond, ApplicationManager.enableSave, IAPManager.onRewarded));
    }

    [Fact]
    public void A_purchase_paid_just_before_the_game_ended_is_granted_once_at_the_next_start_and_recorded()
    {
        var purchase = new StorePurchase(SmallPack, "lost", Clock.UtcNow);
        // Put straight into the list without telling the listener, so the game first hears of it
        // when it next initializes the store.
        store.Pending.Add(purchase);

        RestartGame();
        LoadMenu();
        RunSeconds(1);

        Assert.True(Player.diamond > 0);
        Assert.Equal([SmallPack], Player.listPurchasedIAP?.Select(bought => bought.iapId));
        Assert.Empty(store.Pending);

        // A kill between the grant's save and its confirmation.
        var diamonds = Player.diamond;
        // The same purchase returns after it has been recorded. It must bring no diamonds, yet
        // still be confirmed, or the store would deliver it at every start.
        store.Pending.Add(purchase);
        StartGame();
        LoadMenu();
        RunSeconds(1);
        Assert.Equal(diamonds, Player.diamond);
        Assert.Empty(store.Pending);
    }

    /// <summary>
    /// A silent store calls neither success nor failure, so only a time limit of the game's own can
    /// end the wait. One second must not be enough to reach it.
    /// </summary>
    [Fact]
    public void A_store_that_never_answers_is_given_up()
    {
        store.IsSilent = true;
        var failures = 0;
        IAPManager.onInitFailed += () => failures++;
        IAPManager.instance.InitializePurchasing(silentInit: false, isRefreshFromSetting: false);
        RunSeconds(1);
        Assert.Equal(0, failures);

        RunUntil(() => failures == 1, timeLimit: 120);
        Assert.True(Shows(Loc.Get("Error/CantConnectToAppStore")));
    }

    /// <summary>
    /// Deferring only notifies the listener and puts nothing into Pending. The later Pay delivers
    /// the purchase without a new request from the game.
    /// </summary>
    [Fact]
    public void A_deferred_purchase_grants_nothing_until_it_is_paid()
    {
        var diamonds = Player.diamond;
        store.Defers = true;
        IAPManager.instance.InitiatePurchase(SmallPack);
        Assert.Equal(diamonds, Player.diamond);

        store.Pay(SmallPack);
        Assert.True(Player.diamond > diamonds);
    }

    /// <summary>
    /// Ownership reaches the game through the last argument of GetProduct. The small pack is listed
    /// too, to show that owning a product grants nothing by itself.
    /// </summary>
    [Fact]
    public void A_starter_pack_that_the_store_knows_to_be_owned_is_offered_no_more_and_grants_nothing()
    {
        var holdings = Text(Holdings());
        store.Owned.AddRange([Products.StarterPack, SmallPack]);

        IAPManager.instance.InitializePurchasing(silentInit: false, isRefreshFromSetting: true);

        Assert.True(Player.StarterPackData.IsPaid());
        Assert.Equal(holdings, Text(Holdings()));
    }

    [Fact]
    public void A_purchase_brings_what_is_on_sale_when_the_store_answers()
    {
        var sale = LiveEvents.Describe(IEventData.Type.MetaEvent_18, """{"percentDiamondBonus":50}""");
        (sale.timeStart, sale.timeExpire) = ("2027-03-01T00:00:00Z", "2027-04-01T00:00:00Z");
        Data.InitEventData([]);
        // Comes after InitEventData, so that the event is gone whatever that call has set up.
        Data.metaEvent_DoubleFirstBuyDiamond = null;
        var diamonds = Player.diamond;
        IAPManager.instance.InitiatePurchase(SmallPack);
        var plain = Player.diamond - diamonds;

        // Runs inside the store's Purchase, after the game has asked and before the payment is
        // reported, so the sale begins in the middle of the purchase.
        store.WhileAsking = () => Data.InitEventData([sale]);
        IAPManager.instance.InitiatePurchase(SmallPack);
        // The starting balance was read before both purchases, so the difference holds the plain
        // one and the one on sale: 1 + 1.5 = 2.5 times the plain amount. The tolerance absorbs
        // rounding.
        Assert.Equal(plain * 2.5, Player.diamond - diamonds, tolerance: 1);
    }

    [Fact]
    public void A_node_of_the_road_that_is_delivered_late_opens_those_after_it()
    {
        var road = Data.metaEvent_RoadGift!;
        // Items without a price give null here, which the currency check below passes over.
        var offers = road.PathConfig.SelectMany(layout => layout).Select(item => item.GetConvertedPrice()?[0]);
        var price = offers.First(price => price?.currency == PriceInfo.Currency.iap)!;
        var node = road.Data.Find(node => node.Status == MetaEvent_RoadGiftData.STATUS.AVAILABLE)!;
        // Gives the node that is open now a price in real money, so that a store product can
        // unlock it.
        node.Price = price;

        // Paid without InitiatePurchase, as when a delivery arrives that this session never asked
        // for. The product alone must lead the game to the node.
        store.Pay(price.FormattedPackId);

        Assert.Equal(MetaEvent_RoadGiftData.STATUS.PURCHASED, node.Status);
        Assert.All(
            road.Data.Where(next => node.NextNode.Contains(next.Node)),
            next => Assert.Equal(MetaEvent_RoadGiftData.STATUS.AVAILABLE, next.Status)
        );
    }

    [Fact]
    public void A_grant_that_fails_stays_with_the_store()
    {
        // The null entry makes the grant fail while the pack is looked up. Confirmation must not
        // follow, so the purchase is still in Pending afterwards.
        Info.cashShopInfo.diamondPacks.Insert(0, null!);

        IAPManager.instance.InitiatePurchase(SmallPack);

        Assert.Single(store.Pending);
    }

    /// <summary>All that a pack can add to, by name: the currencies, the kept and the mailed items, and the hatched ones' sum.</summary>
    private static SortedDictionary<string, int> Holdings()
    {
        // Ordinal sorting gives every snapshot the same order, which the comparison as text relies
        // on.
        var held = new SortedDictionary<string, int>(StringComparer.Ordinal)
        {
            [$"{ItemID.gold}"] = Player.gold,
            [$"{ItemID.diamond}"] = Player.diamond,
            [$"{ItemID.FortuneToken}"] = DataHelper.BalanceOf(Player, PriceInfo.Currency.fortuneToken) ?? 0,
            [$"{ItemID.vipPoint}"] = Player.vipData.vipPoint,
            ["hatched"] = Data.petData.listPetDetail.Count + Data.inventoryData.equipments.Count,
        };
        foreach (var mount in Data.mountData.listMountDetail)
            held[$"{ItemIdFromMountType(mount.mountType)}"] = mount.soulStone;
        foreach (var stack in Player.stackableItemNums ?? [])
            held[$"{stack.itemId}"] = stack.quantity;
        // Mail of the Vip kind is left out, so it does not count towards what a pack brought. The
        // rest is added under the item's name to what is already held, so it makes no difference
        // whether a reward was credited or mailed.
        return Data
            .mailBoxData.listMails.Where(mail => mail.kind != MailDetail.MailType.Vip)
            .Select(mail => mail.reward ?? new())
            .Aggregate(held, (sum, reward) => Add(sum, reward.AsItem!, reward.GetItemTypeStr()));
    }

    /// <summary>
    /// Names a reward the way Holdings does. Eggs and the two listed items turn up as pets or
    /// equipment, which Holdings counts under one sum, so their quantities go to "hatched". The
    /// range depends on the order of the ItemID values.
    /// </summary>
    private static SortedDictionary<string, int> Add(SortedDictionary<string, int> held, WSRewardData reward) =>
        Add(
            held,
            reward.AsItem!,
            reward.AsItem!.infoId
                is (>= ItemID.petLegendaryEgg and <= ItemID.petEggWater)
                    or ItemID.Glowbit
                    or ItemID.Dadovuv
                ? "hatched"
                : reward.GetItemTypeStr()
        );

    /// <summary>
    /// Changes the given dictionary and returns the same one, which lets Aggregate chain the calls.
    /// A name not yet held starts from zero.
    /// </summary>
    private static SortedDictionary<string, int> Add(
        SortedDictionary<string, int> held,
        StackableItemData stack,
        string name
    )
    {
        held[name] = held.GetValueOrDefault(name) + stack.quantity;
        return held;
    }

    /// <summary>
    /// Zero entries are dropped, so an item held zero times equals one that is missing: gold 0 and
    /// diamond 80 read "diamond=80".
    /// </summary>
    private static string Text(SortedDictionary<string, int> held) =>
        string.Join(' ', held.Where(entry => entry.Value != 0).Select(entry => $"{entry.Key}={entry.Value}"));

    /// <summary>
    /// Asks one source after another, and the first that is not null wins, even if its list is
    /// empty. A source that does not know the product must therefore give null. A product that none
    /// of them knows is expected to grant nothing.
    /// </summary>
    private static List<WSRewardData> ContentsOf(string product) =>
        Data.metaEvent_RoadGift?.PackInfo?.levels.Find(level => level.IAPPackId == product)?.rewards
        ?? ContentsOf(Data.metaEvent_RoadGift?.NodeSoldAs(product))
        ?? Info.cashShopInfo.diamondPacks.Concat(Info.cashShopInfo.weeklyPacks)
            .Concat(Info.cashShopInfo.EventGiftedRoadTokenPacks)
            .FirstOrDefault(pack => pack.packageId == product)
            ?.rewards
        ?? Info.specialOfferInfo.GetItem(product)?.rewards
        ?? Info.GetchapterPackInfos().Find(pack => pack.FullPackId == product)?._rewards
        ?? product switch
        {
            Products.MonthlyCard => ContentsOf(Info.MonthlyPackConfig.monthlyPackConfigData),
            Products.SuperMonthlyCard => ContentsOf(Info.MonthlyPackConfig.superMonthlyPackConfigData),
            Products.StarterPack => ContentsOf(StarterPackType.StarterPack),
            Products.UpgradePack => ContentsOf(StarterPackType.UpgradePack_8),
            _ => [],
        };

    /// <summary>
    /// Gives null for a missing node or one without a price, so that the search goes on. The VIP
    /// points are worked out from the price, as the node's own items do not list them.
    /// </summary>
    private static List<WSRewardData>? ContentsOf(EventRoadGiftTracker? node) =>
        node?.Price is { } price
            ? [.. node.Item, new WSRewardData(ItemID.vipPoint, RoadGiftItemView.VipPointsOf(price))]
            : null;

    /// <summary>
    /// The first day's gifts arrive with the purchase, so they count beside the instant ones.
    /// </summary>
    private static List<WSRewardData> ContentsOf(MonthlyPackConfigData card) =>
        [.. card.GetInstantRewards(), .. card.GetDailyRewards()];

    private static List<WSRewardData> ContentsOf(StarterPackType pack) =>
        Info.GetStarterPackConfig(pack)?.ItemDatas.ConvertAll(item => item.RewardData) ?? [];

    /// <summary>A store that needs no confirmation, and outlives a restart of the game.</summary>
    private sealed class TestStore : IStore
    {
        /// <summary>
        /// Belongs to the game that initialized the store last. A restarted game replaces it, and
        /// deliveries then go to the new one.
        /// </summary>
        private IStoreListener? listener;
        private StorePurchase? last;
        /// <summary>
        /// Numbers the payments, so that two purchases of one product get different ids, such as
        /// "payment 1" and "payment 2".
        /// </summary>
        private int payments;

        /// <summary>
        /// Paid but not yet confirmed purchases, delivered at each successful Initialize until
        /// Confirm removes them.
        /// </summary>
        public List<StorePurchase> Pending { get; } = [];
        public List<string> Owned { get; } = [];
        public bool IsReachable { get; set; } = true;
        /// <summary>
        /// Checked before IsReachable, so a silent store does not report being out of reach either.
        /// </summary>
        public bool IsSilent { get; set; }
        public bool Cancels { get; set; }
        public bool Defers { get; set; }
        public Action? WhileAsking { get; set; }

        public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
        {
            this.listener = listener;
            if (IsSilent)
                return;
            if (!IsReachable)
            {
                listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, "");
                return;
            }
            listener.OnInitialized();
            // Delivery comes after OnInitialized, and from a copy, because the listener may
            // confirm during the call. That removes from Pending, and a list changed while it is
            // being walked throws.
            Pending.ToList().ForEach(listener.OnPurchaseCompleted);
        }

        /// <summary>
        /// Every id is known and costs the same; only ownership differs between products.
        /// </summary>
        public StoreProduct? GetProduct(string productId) =>
            new(productId, "", "$1", "USD", 1, Owned.Contains(productId));

        /// <summary>
        /// Cancelling takes precedence over deferring, and neither leaves a trace in Pending.
        /// </summary>
        public void Purchase(string productId)
        {
            WhileAsking?.Invoke();
            if (Cancels)
            {
                listener?.OnPurchaseFailed(new(productId, PurchaseFailureReason.UserCancelled));
                return;
            }
            if (Defers)
                listener?.OnPurchaseDeferred(productId);
            else
                Pay(productId);
        }

        public void Pay(string productId)
        {
            // Added before the listener is told, because Confirm can come back within that very
            // call. The other way round it would find nothing to remove, and the purchase would
            // stay pending.
            Pending.Add(last = new StorePurchase(productId, $"payment {++payments}", Clock.UtcNow));
            listener?.OnPurchaseCompleted(last);
        }

        /// <summary>As a store does whose confirmation got lost.</summary>
        public void DeliverAgain()
        {
            // Does nothing before the first payment. The purchase is not put back into Pending, so
            // a second Confirm finds nothing there and changes nothing.
            if (last != null)
                listener?.OnPurchaseCompleted(last);
        }

        public void Confirm(StorePurchase purchase) => Pending.Remove(purchase);
    }
}
