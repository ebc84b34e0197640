/*
 * Buys and opens eggs and chests in the shop and checks the payment, the goods and what is saved.
 * Most tests open the shop, set the balance to an exact amount, refresh the rows and tap a button
 * found through Row or One. Many then call StartGame while the opening is still being shown, so
 * payment and goods must have been stored together beforehand. SetBanners supplies the limited
 * banners with known prices, rates and pity limits.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class ChestShopTests : ShopTabTest
{
    private static int Pets => Data.petData.listPetDetail.Count;
    /// <summary>
    /// Summed over all mounts, so a test need not know which of them a chest favours.
    /// </summary>
    private static int Stones => Data.mountData.listMountDetail.Sum(mount => mount.soulStone);
    private static List<BannerData> Banners => Data.GachaData.ListAllBanner;
    private static List<RowTimeLimitedDroneBoxController> BannerRows =>
        Scenes.FindAll<RowTimeLimitedDroneBoxController>();

    [Fact]
    public void Ten_eggs_on_sale_cost_nine_and_earn_tickets_and_points()
    {
        SetRemoteValues("""{ "pricePremiumDrone": "60" }""");
        OpenShop();
        Data.metaEvent_05_Data = new() { percentDecreasePetEgg = 25, timeToInActive = DateTime.MaxValue };
        Data.metaEvent_04_Data = new() { pointBonusWhenBuyRarePetEgg = 3, timeToInActive = DateTime.MaxValue };
        (Player.diamond, int pets) = (405, Pets);
        // The events were set after the shop had opened, so the rows have to be refreshed to show
        // the sale.
        RefreshShop();

        ScrollAndTap(Row<ShopPanelRowController>(ItemID.petEgg2).offers.btnBuy10Egg);
        // Ten eggs at 3 points each.
        Assert.Equal(30, Data.metaEvent_04_Data.totalPoint);
        StartGame();

        var bonus = Shop.superBonusData;
        Assert.Equal((0, pets + 10, 10 * bonus.info.ticketEarnedPerEgg.petEgg), (Player.diamond, Pets, bonus.ticket));
    }

    [Theory]
    [InlineData(ItemID.petEgg2, "iap_to_gacha_premium_box")]
    [InlineData(ItemID.equipmentEgg2, "iap_to_gacha_equipment")]
    public void An_opening_bought_right_after_a_store_purchase_is_logged_as_such(ItemID kind, string logged)
    {
        OpenShop();
        // The balance is set to the exact price, so 0 afterwards means one payment.
        var offer = Row<ShopPanelRowController>(kind).offers.btnBuyEgg;
        (Player.diamond, Player.justBoughtIAPPackage) = (offer.priceInfo.price, true);

        ScrollAndTap(offer);

        Assert.Contains(ReadLog("analytics"), line => line.Contains(logged));
        // The mark for a recent store purchase is used up by the opening, so a later one is not
        // logged in the same way.
        Assert.Equal((0, false), (Player.diamond, Player.justBoughtIAPPackage));
    }

    [Theory]
    [InlineData(ItemID.petEgg1)]
    [InlineData(ItemID.petEgg2)]
    public void Held_eggs_open_ten_at_a_time_and_survive_a_second_press_and_a_crash(ItemID egg)
    {
        OpenShop();
        var pets = Pets;
        Data.inventoryData.AddStackableItem(egg, 14);
        var row = Row<ShopChestRow>(egg);

        ScrollAndTap(row.view.openFreeMultiButton);
        // The second press comes while the first ten eggs are being opened. Of the 14 eggs 4 must
        // remain, since a press that counted would take them too.
        row.OpenFreeAll();
        Assert.Equal(4, row.GetFreeRemain());
        // The first nest picture belongs to the common egg and stays hidden for the other.
        Assert.Equal(egg == ItemID.petEgg1, MainMenuScreenController.instance.eggOpener.imgNest1.Node.ActiveSelf);
        StartGame();

        Assert.Equal((pets + 10, 4), (Pets, Player.GetStackableItemNum(egg)));
    }

    [Fact]
    public void A_double_click_that_closes_the_reward_buys_no_second_egg()
    {
        OpenShop();
        var offer = Row<ShopPanelRowController>(ItemID.petEgg2).offers.btnBuyEgg;
        // Enough for two eggs, so a wrongly accepted second purchase would go through and show in
        // the balance.
        Player.diamond = 2 * offer.priceInfo.price;
        ScrollAndTap(offer);
        var point = Input.PointerPosition;
        RunUntil(() => TopPopup is RewardDetailPanelController { isAnimating: false });

        // The first tap closes the reward panel, and the second lands a tenth of a second later on
        // the same point, where the buy button lies again.
        Finger.Tap(point);
        RunSeconds(0.1f);
        Finger.Tap(point);

        Assert.Equal((null, offer.priceInfo.price), (TopPopup, Player.diamond));
    }

    [Fact]
    public void A_double_click_that_breaks_off_a_video_buys_nothing()
    {
        OpenShop();
        var offer = Row<ShopPanelRowController>(ItemID.petEgg2).offers.btnBuy10Egg;
        Player.diamond = offer.priceInfo.price;
        TipCard.Open(isRewarded: true, _ => { });
        RunSeconds(0.5f);
        var cross = One<TipCard>().Node.GetAllInChildren<Button>().Single(button => button.Node.Name == "Close");
        var list = Panel._scrollRectComponent;
        // Scrolls the list by the difference in height, so that the button for ten eggs lies under
        // the cross of the video. The second click of the double click would then hit it.
        list.Offset += new Vector2(0, cross.Rect.ScreenArea.Center.Y - offer.Node.Rect.ScreenArea.Center.Y);
        RunFrames();

        Finger.DoubleClick(cross);

        Assert.Equal(offer.priceInfo.price, Player.diamond);
        RunSeconds(3);
        // The same point buys the eggs once some time has passed. This proves that the button
        // really was under the pointer and that the earlier click was held back.
        Finger.Tap(Input.PointerPosition);
        Assert.Equal(0, Player.diamond);
    }

    [Fact]
    public void One_held_chest_can_be_opened_alone()
    {
        OpenShop();
        Data.inventoryData.AddStackableItem(ItemID.equipmentEgg2, 3);
        var (row, pieces) = (Row<ShopChestRow>(ItemID.equipmentEgg2), Data.inventoryData.equipments.Count);

        row.OpenFreeX1();

        Assert.Equal((2, pieces + 1), (row.GetFreeRemain(), Data.inventoryData.equipments.Count));
    }

    [Fact]
    public void A_video_egg_is_saved_with_its_timer_before_the_animation_ends()
    {
        OpenShop();
        (Shop.nextFreeDroneChest, int pets) = (DateTimeHelper.Instance.GetTimeNow(), Pets);
        // One video short of the number needed, so that the next one brings the egg.
        Shop.currentOpenNormalDroneFromAds = RewardAdHelper.NumAddFreeNormalDroneChest - 1;
        RefreshShop();

        ScrollAndTap(Row<ShopChestRow>(ItemID.petEgg1).view.freeBuyBtn);
        WatchVideo();
        // The animation is still running when the game starts again, so both the egg and its timer
        // must already be saved.
        Assert.True(Hub.eggOpener.isShowing());
        StartGame();

        Assert.Equal(pets + 1, Pets);
        Assert.True(Shop.nextFreeDroneChest > DateTimeHelper.Instance.GetTimeNow());
    }

    [Theory]
    [InlineData(ItemID.petEgg2)]
    [InlineData(ItemID.equipmentEgg2)]
    public void A_royal_opening_is_free_once_its_wait_is_over(ItemID kind)
    {
        OpenShop();
        // Makes both royal openings free at once, so the same setup serves either row of the test.
        Shop.nextFreePremiumDroneChest = Shop.nextFreePremiumEquipmentChest = DateTimeHelper.Instance.GetTimeNow();
        (Player.diamond, int owned) = (7, Owned());
        RefreshShop();
        var row = Row<ShopPanelRowController>(kind);

        ScrollAndTap(row.view.freeBuyBtn);
        WatchVideo();

        Assert.Equal((owned + 1, 7, false), (Owned(), Player.diamond, row.isFreeWhiteEggAvailable()));

        // Counts pets and equipment together, as the prize is one or the other depending on the
        // egg.
        static int Owned() => Pets + Data.inventoryData.equipments.Count;
    }

    [Fact]
    public void A_common_egg_is_for_sale_where_the_table_gives_it_a_price()
    {
        // The price is put into the table before the shop opens, so the row is built with it. Of
        // 20 diamonds 5 are left.
        Shop.myInfo.priceInfoCommonChestDrone = new(PriceInfo.Currency.diamond, 15);
        OpenShop();
        (Player.diamond, var owned) = (20, Pets);
        var row = Row<ShopPanelFreeEggRowController>(ItemID.petEgg1);

        ScrollAndTap(row.shopBuyButton.Node);
        RunSeconds(1);

        Assert.Equal((owned + 1, 5), (Pets, Player.diamond));
    }

    [Fact]
    public void A_free_soul_chest_costs_nothing_and_then_waits()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        OpenShop();
        // Ends the wait for the free chest. The 7 diamonds only serve to show that nothing is
        // charged.
        Shop.nextFreeShipShardChest = DateTimeHelper.Instance.GetTimeNow();
        Player.diamond = 7;
        RefreshShop();
        var row = One<ShipShardChestRowShop>();
        Assert.True(row.isFreeWhiteEggAvailable());

        ScrollAndTap(row.view.freeBuyBtn);
        WatchVideo();

        Assert.Equal((7, false), (Player.diamond, row.isFreeWhiteEggAvailable()));
    }

    [Fact]
    public void A_soul_chest_can_be_opened_also_before_any_are_on_sale()
    {
        Shop.AddBoughtChapterPack(1);
        // The player has not been advanced here as in the other soul chest tests, but a held chest
        // must still give the row a button to open it.
        Data.inventoryData.AddStackableItem(ItemID.shipShardChest1, 1);
        OpenShop();
        var stones = Stones;

        ScrollAndTap(One<ShipShardChestRowShop>().view.openFreeMultiButton);

        Assert.True(Stones > stones);
    }

    [Fact]
    public void Soul_chests_are_all_credited_with_the_payment()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        OpenShop();
        var offer = One<ShipShardChestRowShop>().offers.btnBuy10Egg;
        (Player.diamond, int stones) = (offer.priceInfo.price, Stones);

        ScrollAndTap(offer);
        // Read right after the tap, before the chests have been shown. The number must be the same
        // after the game has started again.
        var credited = Stones;
        StartGame();

        // The contents vary, but ten chests hold at least ten stones.
        Assert.True(credited >= stones + 10);
        Assert.Equal((0, credited), (Player.diamond, Stones));
    }

    [Fact]
    public void A_prompt_for_diamonds_knows_that_the_soul_chest_led_to_it()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        OpenShop();
        Player.diamond = 0;

        ScrollAndTap(One<ShipShardChestRowShop>().offers.btnBuyEgg);

        // The prompt keeps the place that sent the player there, so the origin must be set before
        // it opens.
        Assert.Equal("ship_shard_chest", PromptForResourceController.purchased_from_ui);
    }

    [Fact]
    public void The_soul_chest_leaves_the_shop_with_its_event()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        OpenShop();
        var row = One<ShipShardChestRowShop>();
        Data.metaEvent_ShipShardChest = new()
        {
            buyX1Price = 7,
            timeToInActive = DateTimeHelper.Instance.LocalNow.AddSeconds(90),
        };
        // Takes over the price of the event that was just set, without reopening the shop.
        row.InitBasicData();
        Assert.Equal(7, row.offers.btnBuyEgg.priceInfo.price);

        // Passes the event's end at 90 seconds. The row must then hide itself while the shop stays
        // open.
        TestClock.Move(TimeSpan.FromMinutes(2));
        RunSeconds(1.5f);
        Assert.False(row.Node.ActiveSelf);
    }

    [Fact]
    public void Each_running_banner_has_exactly_one_row()
    {
        OpenShop();
        SetBanners("a", "b");
        RefreshShop();
        // Reports the end of one banner, which removes its row and leaves the other.
        One<ShopEggTabController>().OnChestEndDuration("a");
        Assert.Equal(["b"], BannerRows.Select(row => row.DroneBoxID));

        SetBanners("c");
        RefreshShop();

        // A refresh replaces the row of a banner that is gone and does not add to it.
        Assert.Equal(["c"], BannerRows.Select(row => row.DroneBoxID));

        // The window has no focus meanwhile, and the game stands still.
        var left = BannerRows[0]._txtClock.Text;
        TestClock.Move(TimeSpan.FromHours(5));
        RunSeconds(2);
        // Compares the first six characters alone, so a change further back in the text is not
        // enough.
        Assert.NotEqual(left[..6], BannerRows[0]._txtClock.Text[..6]);
    }

    [Fact]
    public void A_banner_tells_what_its_eggs_hold_besides_the_pets_shown()
    {
        OpenShop();
        SetBanners("a");
        RefreshShop();
        Assert.Equal(Loc.Format("Shop/BannerContents", 3, 5), BannerRows[0].txtContents.Text);
    }

    [Fact]
    public void The_back_key_closes_a_banners_explanation()
    {
        OpenShop();
        SetBanners("a");
        RefreshShop();
        One<ShopEggTabController>().OnTLDBHelp();
        RunSeconds(1);
        Assert.Contains(Loc.Get("Item/TLDBPopupDesc"), Texts);

        PressBack();
        RunSeconds(1);
        Assert.Empty(Scenes.FindAll<PanelTimeLimitedDroneBoxPopupController>());
    }

    /// <summary>
    /// No banner has the id that is asked for. The callback must still come, with an empty list,
    /// because a null count would mean that the caller is left waiting.
    /// </summary>
    [Fact]
    public void An_ended_banner_completes_with_nothing_paid_or_shown()
    {
        OpenShop();
        SetBanners("running");
        (Player.diamond, int pets) = (500, Pets);
        List<WSRewardData>? drawn = null;

        new TimeLimitedDroneBoxGachaController().GetGachaDrone("ended", 1, rewards => drawn = rewards);
        One<ShopEggTabController>().OnBuyTLDB("ended", 1);

        Assert.Equal((0, 500, pets, false), (drawn?.Count, Player.diamond, Pets, Hub.eggOpener.isShowing()));
    }

    /// <summary>
    /// The limit is 10 and the count starts at 8. The first draw makes it 9, and the second reaches
    /// 10, gives five stars and sets it back to 0. The eight draws left bring it to 8 again.
    /// </summary>
    [Fact]
    public void The_draw_that_fills_the_pity_counter_has_five_stars()
    {
        OpenMenu();
        SetBanners("a");
        (Player.diamond, Banners[0].CurrentPityPoint, int pets) = (90, 8, Pets);
        List<WSRewardData> drawn = [];

        new TimeLimitedDroneBoxGachaController().GetGachaDrone("a", 10, rewards => drawn = rewards);

        Assert.Equal([3, 5, 3, 3, 3, 3, 3, 3, 3, 3], drawn.Select(reward => reward.pet?.levelEvolution ?? 0));
        Assert.Equal((0, 8, pets + 10), (Player.diamond, Banners[0].CurrentPityPoint, Pets));
    }

    /// <summary>
    /// Finds the row of an egg and fails if there are none or several, so each use also checks that
    /// the row is unique.
    /// </summary>
    private static T Row<T>(ItemID egg)
        where T : ShopChestRow => Scenes.FindAll<T>().Single(row => row.eggId == egg);

    /// <summary>Banners on which a five-star pet only ever comes by pity.</summary>
    private static void SetBanners(params string[] ids)
    {
        Banners.Clear();
        foreach (var id in ids)
        {
            // A rate of 0.0001 against 100 makes a five-star pet by chance about one in a million
            // draws. Ten eggs cost 90 instead of 100.
            var value = new FirebaseBannerValue
            {
                bannerId = id,
                timeStart = "2020-01-01 00:00:00",
                expiredDays = 5,
                maxPityCount = 10,
                price = 10,
                priceX10 = 90,
                droprate3 = 100,
                droprate5 = 0.0001f,
            };
            // Sets the banner's own time to one day after its start, so it is running whatever the
            // test clock says at that moment.
            Banners.Add(new(value) { LogInInternetTime = new DateTime(2020, 1, 2) });
        }
    }
}
