using Vortelin.Platform;
using static Vortelin.Game.ShopPanelController;

namespace Vortelin.Tests;

public sealed class DailyShopTests : ShopTabTest
{
    private static DailyShopData Daily => Shop.dailyShopV2;
    private static Button Restock => One<ShopSoulstoneTabController>().btnRefresh;

    [Theory]
    [InlineData(90, 0, 90)]
    [InlineData(90, 15, 76)]
    [InlineData(110, 15, 94)]
    public void APackIsPaidAndCreditedInOneSave(int price, int percentOff, int paid)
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
        Data.metaEvent_05_Data = new() { percentDecreaseDailyShop = percentOff, timeToInActive = DateTime.MaxValue };
        RefreshShop();
        var row = Scenes.FindAll<ShopSoulstoneRowController>().Single(row => row.index == 0);

        ScrollAndTap(row.shopBuyButton);
        Assert.Equal((true, false), (row.sold.ActiveSelf, row.shopBuyButton.Node.ActiveSelf));
        StartGame();

        Assert.Equal((500, 0, 0), (Player.gold, Player.diamond, Daily.items[0].numberOfPacks));
    }

    [Fact]
    public void MissingSlotsAreRestockedForNothing()
    {
        int slots = Daily.items.Count;
        Daily.items.RemoveAt(0);
        (Player.diamond, Daily.adsRefreshUsed, Daily.remainingRefreshByDiamond) = (0, 99, 2);

        OpenShop();

        Assert.Equal(
            (slots, 0, 99, 2),
            (Daily.items.Count, Player.diamond, Daily.adsRefreshUsed, Daily.remainingRefreshByDiamond)
        );
    }

    [Fact]
    public void AVideoClosedEarlyLeavesTheShopAsItWasAndUsable()
    {
        OpenShop();
        var slots = Daily.items;

        ScrollAndTap(Restock);
        RunSeconds(0.5f);
        One<TipCard>().Close();
        RunSeconds(1);

        Assert.Equal((slots, 0, false), (Daily.items, Daily.adsRefreshUsed, LoadingCanvas.Instance.IsShowing));
        Assert.NotNull(UiProbe.PointToTap(Restock));
    }

    [Fact]
    public void WithoutAdsOrStoreTheShopOpensAndSaysThatThereIsNoVideo()
    {
        Settings = new()
        {
            Services = new() { Ads = Availability.Unavailable, Store = Availability.Unavailable },
        };
        StartGame();
        OpenShop();

        ScrollAndTap(Restock);
        RunSeconds(0.3f);

        Assert.Contains(Loc.Get("Error/Video is not available"), Texts);
        Assert.Equal((0, false), (Daily.adsRefreshUsed, LoadingCanvas.Instance.IsShowing));
    }

    [Fact]
    public void RestocksUseThePerkThenDiamondsUntilNoneIsLeft()
    {
        SetRemoteValues("""{ "freeDailyRefreshTurn": "0" }""");
        OpenShop();
        (Player.hasFreeDailyShopRefreshPerk, Player.freeDailyRefreshUseCount) = (true, 1);
        (Player.diamond, Daily.remainingRefreshByDiamond) = (100, 1);
        RefreshShop();

        foreach (int diamondsLeft in new[] { 100, 100 - Daily.refreshPrice.price })
        {
            var slots = Daily.items;
            ScrollAndTap(Restock);
            RunSeconds(0.5f);
            Assert.NotSame(slots, Daily.items);
            Assert.Equal(diamondsLeft, Player.diamond);
        }
        Assert.False(Restock.Interactable);
    }

    [Fact]
    public void AJumpAskedForBeforeTheFirstOpeningLandsOnItsSectionOnce()
    {
        GoToTab(ShopTabId.Decoration);

        OpenShop();

        Assert.Equal((ShopTabId.Decoration, ShopTabId.None), (Panel.getCurrentTab().id, TargetShopTab));
    }

    [Fact]
    public void ARaidOfferTakesCoinsAndStockOnceAndNeedsEnoughCoins()
    {
        OpenMenu();
        Data.metaEvent_05_Data = null;
        (Player.gold, BossRaidStorage.Instance.Data.BossCoin) = (0, 70);
        var row = DailyShopSection.RaidCard.Create();
        row.SetData(
            0,
            new()
            {
                item = new(ItemInfo.ItemID.gold, 9),
                price = new(PriceInfo.Currency.BossCoin, 50),
                numberOfPacks = 2,
            }
        );
        row.InitBasicData();

        row.OnButtonBuyClickedBossRaid();
        row.OnButtonBuyClickedBossRaid();

        Assert.Equal((9, 20, 1), (Player.gold, BossRaidStorage.Instance.Data.BossCoin, row.itemData.numberOfPacks));
        Assert.IsType<PopupMessageController>(TopPopup);
    }
}
