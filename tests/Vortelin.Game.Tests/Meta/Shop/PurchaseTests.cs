using static Vortelin.Game.ItemInfo;

namespace Vortelin.Tests;

public sealed class PurchaseTests : MenuTest
{
    private const string SmallPack = "co.tallowfern.brivel.pack1";

    private readonly TestStore store = new();

    public PurchaseTests()
    {
        AdjustServices = services => services with { Store = store };
        RestartGame();
        OpenMenu();
    }

    [Fact]
    public void Every_product_has_a_price_and_grants_exactly_its_contents_once()
    {
        (Data.metaEvent_DoubleFirstBuyDiamond, Data.metaEvent_18_Data) = (null, null);
        foreach (var product in Products.Catalogue())
        {
            Assert.NotEqual("", Info.IapPriceDefault.GetIAPPriceDefault(product));
            var contents = ContentsOf(product);
            var (gold, diamonds, pets) = (Player.gold, Player.diamond, Data.petData.listPetDetail.Count);

            IAPManager.instance.InitiatePurchase(product);
            store.DeliverAgain();

            Assert.Equal(
                (
                    product,
                    contents.Sum(reward => reward.QuantityOf(ItemID.gold)),
                    contents.Sum(reward => reward.QuantityOf(ItemID.diamond))
                ),
                (product, Player.gold - gold, Player.diamond - diamonds)
            );
            Assert.True(
                Data.petData.listPetDetail.Count - pets >= contents.Count(reward => reward.AsPet != null),
                product
            );
            Assert.Empty(store.Pending);
        }
        Assert.True(
            Player.seasonPassData.paid
                && Player.StarterPackData.Paid
                && Player.MonthlyPackData.SuperMonthlyCardData.IsValid()
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_purchase_that_is_cancelled_or_finds_no_store_grants_nothing_and_is_forgotten(bool isReachable)
    {
        (store.IsReachable, store.Cancels) = (isReachable, true);
        RestartGame();
        OpenMenu();
        var (diamonds, answers) = (Player.diamond, new List<bool>());
        IAPManager.onRewarded = _ => Assert.Fail("Rewarded.");

        IAPManager.instance.InitiatePurchase(SmallPack, (isPaid, _) => answers.Add(isPaid));
        (store.IsReachable, store.Cancels) = (true, false);
        IAPManager.instance.InitializePurchasing(silentInit: false, isRefreshFromSetting: true);

        Assert.Equal([false], answers);
        Assert.Equal((diamonds, true, null), (Player.diamond, ApplicationManager.enableSave, IAPManager.onRewarded));
    }

    [Fact]
    public void A_purchase_paid_just_before_the_game_ended_is_granted_at_the_next_start_and_recorded()
    {
        store.Pending.Add(new StorePurchase(SmallPack, "lost", Clock.UtcNow));

        RestartGame();
        LoadMenu();
        RunSeconds(1);

        Assert.Equal((true, SmallPack), (Player.diamond > 0, Player.idIAPPackageBoughtRecent));
        Assert.Empty(store.Pending);
    }

    [Fact]
    public void A_deferred_purchase_answers_its_own_caller_and_no_other_purchase_does()
    {
        var answers = new List<string>();
        store.Defers = true;
        IAPManager.instance.InitiatePurchase(SmallPack, (_, product) => answers.Add(product));
        store.Defers = false;
        IAPManager.instance.InitiatePurchase(Products.RemoveAds);
        Assert.Empty(answers);

        store.Pay(SmallPack);
        Assert.Equal([SmallPack], answers);
    }

    [Fact]
    public void A_grant_that_fails_stays_with_the_store()
    {
        Info.cashShopInfo.diamondPacks.Insert(0, null!);

        IAPManager.instance.InitiatePurchase(SmallPack);

        Assert.Single(store.Pending);
    }

    private static List<WSRewardData> ContentsOf(string product) =>
        Data.metaEvent_RoadGift?.PackInfo?.levels.Find(level => level.IAPPackId == product)?.rewards
        ?? Data.metaEvent_RoadGift?.NodeSoldAs(product)?.Item
        ?? Info.cashShopInfo.diamondPacks.Concat(Info.cashShopInfo.weeklyPacks)
            .Concat(Info.cashShopInfo.EventGiftedRoadTokenPacks)
            .FirstOrDefault(pack => pack.packageId == product)
            ?.rewards
        ?? Info.specialOfferInfo.GetItem(product)?.rewards
        ?? Info.GetchapterPackInfos().Find(pack => pack.FullPackId == product)?._rewards
        ?? product switch
        {
            Products.MonthlyCard => Info.MonthlyPackConfig.monthlyPackConfigData.GetInstantRewards(),
            Products.SuperMonthlyCard => Info.MonthlyPackConfig.superMonthlyPackConfigData.GetInstantRewards(),
            Products.StarterPack => Info.GetStarterPackConfig(StarterPackType.StarterPack)
                ?.ItemDatas.ConvertAll(item => item.RewardData)
                ?? [],
            _ => [],
        };

    /// <summary>A store that needs no confirmation, and outlives a restart of the game.</summary>
    private sealed class TestStore : IStore
    {
        private IStoreListener? listener;
        private StorePurchase? last;

        public List<StorePurchase> Pending { get; } = [];
        public bool IsReachable { get; set; } = true;
        public bool Cancels { get; set; }
        public bool Defers { get; set; }
        public bool IsPractice => false;

        public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
        {
            this.listener = listener;
            if (!IsReachable)
            {
                listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, "");
                return;
            }
            listener.OnInitialized();
            Pending.ToList().ForEach(listener.OnPurchaseCompleted);
        }

        public StoreProduct? GetProduct(string productId) => new(productId, "", "$1", "USD", 1);

        public void Purchase(string productId)
        {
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
            Pending.Add(last = new StorePurchase(productId, $"paid for {productId}", Clock.UtcNow));
            listener?.OnPurchaseCompleted(last);
        }

        /// <summary>As a store does whose confirmation got lost.</summary>
        public void DeliverAgain()
        {
            if (last != null)
                listener?.OnPurchaseCompleted(last);
        }

        public void Confirm(StorePurchase purchase) => Pending.Remove(purchase);
    }
}
