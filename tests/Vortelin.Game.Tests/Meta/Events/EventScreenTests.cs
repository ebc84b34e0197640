/*
 * Drives the event screens through a running menu: the login calendar, the event list with its
 * exchange, and the gifted road with its pack and token exchange. A test opens the menu, adjusts
 * the records in Data or installs event descriptions, shows a screen, and then acts by finger or
 * by calling the click handler. TestClock.Move shifts the date while RunSeconds lets the screens
 * play on, so a change that depends on both needs the two in that order. Results are read from the
 * saved records as well as from what the screen shows. OpenRoad, Offer and Buy hold the steps
 * shared by the road's tests.
 */
using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Tests;

public sealed class EventScreenTests : MenuTest
{
    /// <summary>
    /// Looked up anew at each use, so a test that has caused the record to be replaced doesn't go
    /// on reading the old one. A missing record fails as an assertion.
    /// </summary>
    private static MetaEvent_RoadGiftData Road => Assert.IsType<MetaEvent_RoadGiftData>(Data.metaEvent_RoadGift);

    private static RoadGiftUIController RoadScreen => Hub.GetScreen<RoadGiftUIController>(UIKeys.EventGiftedRoad);

    [Fact]
    public void A_login_day_is_marked_with_its_credit_and_a_new_round_starts_with_clean_cells()
    {
        OpenMenu();
        var record = Data.dailyLoginRewardData;
        // Six gifts received make the next claim the seventh, the one that completes the round.
        record.numberOfRewardReceived = 6;
        Show(UIKeys.DailyLogin);
        var screen = Hub.GetScreen<DailyLoginRewardController>(UIKeys.DailyLogin);
        screen.OnClaimClick();
        // The day is already claimed when this arrives, so it must neither count an eighth day nor
        // add a second egg.
        screen.OnRewardVideoRewarded();
        Assert.Equal((7, 1), (record.numberOfRewardReceived, Player.GetStackableItemNum(ItemInfo.ItemID.petEgg2)));

        ShowAgain(isFull: true);
        TestClock.Move(TimeSpan.FromDays(1));
        ShowAgain(isFull: false);

        // Closes the calendar, gives it a second to go, and opens it again, because the check
        // marks are to be those of a newly shown screen. After the seventh gift they are all set;
        // a day later the new round has none.
        void ShowAgain(bool isFull)
        {
            screen.Hide();
            RunSeconds(1);
            Show(UIKeys.DailyLogin);
            Assert.All(
                screen.cellContainer.Children,
                day => Assert.Equal(isFull, day.Require<DailyLoginRewardCellController>().imgCheck.ActiveSelf)
            );
        }
    }

    [Fact]
    public void Whoever_clicks_on_after_claiming_the_days_gift_leaves_the_calendar()
    {
        OpenMenu();
        Show(UIKeys.DailyLogin);
        Finger.Tap("Claim");
        // The taps repeat at the spot of the claim button without looking for it, so they hit
        // whatever has come to lie there, such as a reward on show. The calendar must not trap
        // such a player or stay on top.
        for (var clicks = 0; clicks < 10; clicks++)
        {
            RunSeconds(0.3f);
            Finger.Tap(Input.PointerPosition);
        }
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void A_click_on_the_highlighted_day_claims_it()
    {
        OpenMenu();
        Show(UIKeys.DailyLogin);
        var screen = Hub.GetScreen<DailyLoginRewardController>(UIKeys.DailyLogin);
        // Nothing has been received yet, so the first cell is today's.
        var today = screen.cellContainer.Children[0].Require<DailyLoginRewardCellController>();
        // A tap at screen coordinates has to find its target as a finger would, so this also fails
        // if something lies over the cell and swallows the touch.
        Finger.Tap(today.rewardCell.icon.Rect.ScreenArea.Center);
        Assert.False(DailyLoginRewardController.CheckHasReward());
    }

    [Fact]
    public void A_video_that_runs_over_midnight_doubles_the_new_days_gift()
    {
        OpenMenu();
        var record = Data.dailyLoginRewardData;
        record.numberOfRewardReceived = 6;
        Show(UIKeys.DailyLogin);
        var screen = Hub.GetScreen<DailyLoginRewardController>(UIKeys.DailyLogin);
        Finger.Tap(screen.buttonClaimX2);
        // Lands exactly on midnight while the doubled claim is still under way.
        TestClock.Move(Now.Date.AddDays(1) - Now);
        // Outlasts a TipCard before Back is pressed. The claim then has to carry the new date,
        // count one day from 6 to 7, and give two eggs for one.
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();

        Assert.Equal((7, 2), (record.numberOfRewardReceived, Player.GetStackableItemNum(ItemInfo.ItemID.petEgg2)));
        Assert.Equal(Now.Date, record.lastReceiveRewardDate);
        Assert.False(DailyLoginRewardController.CheckHasReward());
    }

    [Fact]
    public void A_doubled_gift_of_chests_is_opened_chest_by_chest()
    {
        // Switches off the stacking of chests, so that they are opened singly. Both this and the
        // changed gift are in place before the menu opens.
        SetRemoteValues("""{ "enableStackChestInShop": "0" }""");
        Info.loginRewardInfo.rewards[0] = new(ItemInfo.ItemID.equipmentEgg2, 2);
        OpenMenu();
        Show(UIKeys.DailyLogin);
        var pieces = Data.inventoryData.equipments.Count;

        Hub.GetScreen<DailyLoginRewardController>(UIKeys.DailyLogin).OnRewardVideoRewarded();

        // Two chests doubled are four, and each must add one piece of equipment. They are opened
        // over time, hence the wait in place of an immediate check.
        RunUntil(() => Data.inventoryData.equipments.Count == pieces + 4, timeLimit: 5);
    }

    [Fact]
    public void A_chest_that_is_traded_for_points_is_shown_and_waits_in_a_mail_from_the_event()
    {
        OpenMenu();
        Data.InitEventData([
            LiveEvents.Describe(
                IEventData.Type.MetaEvent_04,
                """{ "maxExchangeReward": 1, "rewards": [{ "rewardId": 1003, "quantity": 1 }] }"""
            ),
        ]);
        // Emptied so that the single mail found at the end can only be the one from this trade.
        Data.mailBoxData.listMails.Clear();
        Show(UIKeys.EventList);
        Scenes.FindAll<EventListRowController>().First(row => row.eventData is MetaEvent_04_Data).OnClick();
        RunSeconds(1);

        Finger.Tap(Scenes.Find<EventExchangeController>()!.btnClaimReward);
        RunSeconds(1);

        Assert.Equal("Reward/InMail", Assert.IsType<RewardDetailPanelController>(TopPopup).txtTitle.Key);
        Assert.Equal("Event Reward", Assert.Single(Data.mailBoxData.listMails).name);
    }

    [Fact]
    public void Whoever_clicks_on_at_one_spot_makes_one_trade_after_another()
    {
        OpenMenu();
        Data.InitEventData([
            LiveEvents.Describe(
                IEventData.Type.MetaEvent_04,
                """{ "maxExchangeReward": 5, "rewards": [{ "rewardId": 0, "quantity": 5 }] }"""
            ),
        ]);
        Show(UIKeys.EventList);
        Scenes.FindAll<EventListRowController>().First(row => row.eventData is MetaEvent_04_Data).OnClick();
        RunSeconds(1);

        Finger.Tap(Scenes.Find<EventExchangeController>()!.btnClaimReward);
        // Some of these taps dismiss the reward just shown and others trade again. Twenty taps in
        // six seconds must manage at least three trades, and the configured maximum of 5 bounds
        // them from above.
        for (var clicks = 0; clicks < 20; clicks++)
        {
            RunSeconds(0.3f);
            Finger.Tap(Input.PointerPosition);
        }

        Assert.InRange(Data.metaEvent_04_Data!.exchangedRewardCount, 3, 5);
    }

    [Fact]
    public void An_event_is_marked_while_a_prize_can_be_traded()
    {
        OpenMenu();
        Data.InitEventData([
            LiveEvents.Describe(
                IEventData.Type.MetaEvent_04,
                """{ "maxExchangeReward": 1, "rewards": [{ "rewardId": 0, "quantity": 5 }] }"""
            ),
        ]);
        Show(UIKeys.EventList);
        Assert.True(IsMarked(Row().Node));

        Row().OnClick();
        RunSeconds(1);
        // The one permitted trade is used up here, so no prize is left to announce.
        Scenes.Find<EventExchangeController>()!.OnBtnClaimRewardClicked();
        // Back may first have to close the reward that lies over the exchange, so it is pressed
        // until the exchange itself is gone, with a second for each closing.
        for (RunSeconds(2); Scenes.Find<EventExchangeController>() != null; RunSeconds(1))
            PressBack();

        Assert.False(IsMarked(Row().Node));

        // Searches the scene at each call, so the row that is checked after the exchange has
        // closed is the one then on show.
        static EventListRowController Row() =>
            Scenes.FindAll<EventListRowController>().First(row => row.eventData is MetaEvent_04_Data);
        static bool IsMarked(Node node) => Hub.noticeBadgeManager.IsShowingBadgeForPanel(node);
    }

    [Fact]
    public void A_node_is_paid_in_full_during_a_sale_keeps_its_price_and_opens_the_next()
    {
        OpenRoad();
        Data.InitEventData([LiveEvents.Describe(IEventData.Type.MetaEvent_05, """{"percentDecreaseDailyShop":20}""")]);
        var node = Road.Data[0];
        (node.Price, node.Item, Player.diamond) = (
            new(PriceInfo.Currency.diamond, 50),
            [new(ItemInfo.ItemID.gold, 7)],
            120
        );
        // The price and item were written straight into the record; the views have to be refreshed
        // before the clicks so that they sell the new offer.
        RoadScreen.RefreshViews();
        // The second node is still locked and this click must do nothing. Of the two clicks on the
        // first node only one may count: 120 less the full 50 leaves 70, whereas the 20 percent
        // sale would have left 80.
        Buy(Road.Data[1]);
        Buy(node);
        Buy(node);

        Assert.Equal((70, 7, 50), (Player.diamond, Player.gold, node.Price.price));
        Assert.Equal(
            [STATUS.PURCHASED, STATUS.AVAILABLE, STATUS.LOCKED],
            Road.Data.Take(3).Select(tracker => tracker.Status)
        );
    }

    /// <summary>
    /// Missing tokens lead straight to the screen that sells them. Missing diamonds or gold keep
    /// the road on top and raise a prompt over it. The node stays available in each case, so a
    /// failed purchase doesn't use it up.
    /// </summary>
    [Theory]
    [InlineData(PriceInfo.Currency.fortuneToken, UIKeys.BuyFortuneToken, false)]
    [InlineData(PriceInfo.Currency.diamond, UIKeys.EventGiftedRoad, true)]
    [InlineData(PriceInfo.Currency.gold, UIKeys.EventGiftedRoad, true)]
    public void A_node_that_is_too_dear_leads_to_where_the_means_are_sold(
        PriceInfo.Currency currency,
        string screen,
        bool isPrompted
    )
    {
        OpenRoad();
        Road.Data[0].Price = new(currency, 9000);
        RoadScreen.RefreshViews();

        Buy(Road.Data[0]);
        RunSeconds(1);

        Assert.Equal(
            (screen, isPrompted, STATUS.AVAILABLE),
            (Hub.TopKey, Scenes.Find<PromptForResourceController>() is { Node.IsActive: true }, Road.Data[0].Status)
        );
    }

    /// <summary>
    /// From season 0, the first case opens two roads for 20 diamonds in total. In the second case
    /// one road opens and the next purchase finds none to come, so the season stops at 1 and the
    /// 100 diamonds are untouched.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 80)]
    [InlineData(1, 1, 100)]
    public void The_end_node_charges_only_for_a_road_that_comes_and_each_layout_gets_its_own_map(
        int lastRoad,
        int reached,
        int diamonds
    )
    {
        OpenRoad();
        (Road.SeasonLoop, Player.diamond) = (lastRoad, 100);
        for (var round = 0; round < 2; round++)
        {
            // Reached by marking it available instead of buying the way there. The last node is
            // looked up in each round, since a new road brings its own nodes.
            Road.Data[^1].Status = STATUS.AVAILABLE;
            Buy(Road.Data[^1]);
        }

        Assert.Equal((reached, diamonds), (Road.SeasonNum, Player.diamond));
        // Diamonds spent must also be booked as piggySpent, and a road that cost nothing must not
        // be.
        Assert.Equal(diamonds < 100, Player.listPiggySpent?.Sum(level => level.piggySpent) > 0);
        // Assert.Same demands that the view holds this very record. A map left over from the
        // previous layout would lack a view or show an old node.
        Assert.All(Road.Data, node => Assert.Same(node, RoadScreen.GetNodeView(node.Node)?.itemData));
        Assert.Single(Data.ShopItemTrackers ?? []);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void With_the_days_roads_used_up_the_end_opens_again_at_midnight(bool gameCountsDays)
    {
        // Not on the festival's last day, which closes the road.
        TestClock.Move(TimeSpan.FromDays(2));
        OpenRoad();
        // With the game's own countdown stopped, the refill at midnight can't come from there, so
        // the second case proves that the open road notices the new day without it.
        if (!gameCountsDays)
            ApplicationManager.instance.StopCountdownNewDay();
        Road.Data[^1].Status = STATUS.AVAILABLE;
        Road.countMaxRefreshDaily = 0;
        var end = (RoadGiftEndPath)RoadScreen.GetNodeView(Road.Data[^1].Node)!;
        // The counter was set behind the view's back, so the end node is loaded again to show that
        // no roads are left and to disable its button.
        end.Load(Road.Data[^1], Road);
        Assert.False(end.shopBuyButton.buttonComponent.Interactable);

        // Stops one second short of midnight, so that the day changes while the screens are
        // running and not in a jump between two frames.
        TestClock.Move(Now.Date.AddDays(1) - Now - TimeSpan.FromSeconds(1));
        RunSeconds(3);

        Assert.Equal(Road.maxRefreshDaily, Road.countMaxRefreshDaily);
    }

    [Fact]
    public void The_last_video_moves_the_ladder_on_with_its_credit_and_only_the_next_packs_rewards_show()
    {
        OpenRoad();
        Road.PackData.currentAdsWatched = 4;
        // Gives the second pack known rewards. It is the one the ladder moves to, so its content
        // is what should show at the end.
        Road.PackInfo?.levels[1].rewardText = "6:10&0:5";
        Show(UIKeys.EventGiftedRoadPack);
        var view = Hub.GetScreen<PopupEventGiftedRoadPack>(UIKeys.EventGiftedRoadPack).view;
        view.AdsOnRewardVideoRewarded();
        // The label still reads 4 right after the video and reaches 5 about half a second later,
        // together with the credit.
        Assert.Equal("4/6", view.txtAdsProgress.Text);
        RunSeconds(0.6f);
        Assert.Equal("5/6", view.txtAdsProgress.Text);

        // The sixth of six videos completes the first pack: the level goes from 0 to 1, its 150
        // tokens are paid, and the cells of the finished pack have to be gone.
        view.AdsOnRewardVideoRewarded();

        Assert.Equal((1, 150), (Road.PackData.currentLevel, Player.GetStackableItemNum(ItemInfo.ItemID.FortuneToken)));
        var cell = Assert.Single(view.Node.GetAllInChildren<RewardCellController>());
        Assert.Equal(ItemInfo.ItemID.gold, cell.item?.infoId);
    }

    [Fact]
    public void A_pack_can_be_bought_after_videos_for_it()
    {
        OpenRoad();
        // One video short of the six that would earn the pack, so the purchase is what moves the
        // ladder on. It must also clear the count, or the next pack would start with five videos.
        Road.PackData.currentAdsWatched = 5;
        Show(UIKeys.EventGiftedRoadPack);
        Hub.GetScreen<PopupEventGiftedRoadPack>(UIKeys.EventGiftedRoadPack).view.Buy();
        AgreeToBuy();
        RunUntil(() => Road.PackData is { currentLevel: 1, currentAdsWatched: 0 });
    }

    [Fact]
    public void The_packs_video_button_carries_a_notice_only_while_videos_are_left_today()
    {
        OpenRoad();
        Show(UIKeys.EventGiftedRoadPack);
        var view = Hub.GetScreen<PopupEventGiftedRoadPack>(UIKeys.EventGiftedRoadPack).view;
        RunUntil(() => view.notiAdsUnlock.badge.IsActive);

        // One below the daily maximum, so the next video is the last one allowed today and the
        // notice has to go. The new day resets the count, and refreshing the view brings the
        // notice back.
        Road.PackData.currentAdsWatchedToday = Road.MaxAdsEarnEventPackPerDay - 1;
        view.AdsOnRewardVideoRewarded();
        RunSeconds(3);
        Assert.False(view.notiAdsUnlock.badge.IsActive);

        Road.ResetOnNewDay();
        view.RefreshUI();
        Assert.True(view.notiAdsUnlock.badge.IsActive);
    }

    [Fact]
    public void The_exchange_sells_its_mount_at_the_sale_price_and_then_offers_its_stones()
    {
        OpenRoad();
        Data.InitEventData([
            LiveEvents.Describe(IEventData.Type.MetaEvent_05, """{"percentDecreaseEventFortuneTree":10}"""),
        ]);
        // Exactly what a price of 300 comes to after 10 percent off, so the purchase succeeds only
        // with the sale applied and leaves nothing.
        Player.SetStackableItemNum(ItemInfo.ItemID.FortuneToken, 270);
        RoadScreen.TabController.ChangeTab(1);
        var rows = RoadScreen.PromoTab.exchangePnl.packControllers;
        rows[0].shopBuyButton.OnClick();

        Assert.Equal(0, Player.GetStackableItemNum(ItemInfo.ItemID.FortuneToken));
        // The player already has one summoned mount, which makes the bought one the second.
        Assert.Equal(2, Data.mountData.listMountDetail.Count(mount => mount.hasSummoned));
        Assert.Equal([false, true, true, true], rows.Select(row => row.Node.ActiveSelf));
        Assert.True(rows[3].imgIcon.Node.ActiveSelf);
    }

    [Fact]
    public void The_exchange_delivers_items_pets_and_gear()
    {
        OpenRoad();
        WSRewardData[] goods =
        [
            new(ItemInfo.ItemID.gold, 9),
            WSRewardData.OfPet(new() { petType = IPetInfo.PetType.Pet_06, levelEvolution = 3 }),
            WSRewardData.OfEquipment(new() { infoId = ItemInfo.ItemID.Equipment_Weapon_00, rarity = Rarity.Rare }),
        ];
        foreach (var reward in goods)
        {
            Offer(reward);
            // Offer changes the data but not the cards on show. Leaving the tab and returning
            // makes the exchange load the new reward.
            RoadScreen.TabController.ChangeTab(0);
            RoadScreen.TabController.ChangeTab(1);
            RoadScreen.PromoTab.exchangePnl.packControllers[1].shopBuyButton.OnClick();
            RunSeconds(1);
            // Clears the reward on show before the next round, so that it doesn't lie over the
            // following purchase.
            PopupManager.Instance.UnActiveAllPopups();
        }

        Assert.Equal(
            (9, 3, Rarity.Rare),
            (
                Player.gold,
                Assert.Single(Data.petData.listPetDetail).levelEvolution,
                Assert.Single(Data.inventoryData.equipments).rarity
            )
        );
    }

    [Fact]
    public void A_mount_that_the_exchange_sells_evolved_arrives_with_its_skills()
    {
        OpenRoad();
        var kind = IMountInfo.MountType.Brivel_07;
        // The text "5" in extendData carries the evolution level at which the mount is delivered.
        Offer(new(WSRewardData.RewardType.mount) { rewardMount = kind, extendData = "5" });
        RoadScreen.TabController.ChangeTab(0);
        RoadScreen.TabController.ChangeTab(1);
        RoadScreen.PromoTab.exchangePnl.packControllers[1].shopBuyButton.OnClick();
        RunSeconds(1);

        var mount = Data.mountData.GetMountDetail(kind);
        Assert.Equal((true, 5), (mount?.hasSummoned, mount?.levelEvolution));
        // An absent mount would pass here with an empty list, but the assertion before it has
        // already ruled that out.
        Assert.All(mount?.passiveSkills ?? [], skill => Assert.True(skill.unLocked));
        var feat = Data.achievementData.achievements?.Find(detail =>
            detail.GetAchievementInfo()?.type == AchievementValueType.Brivel5Stars
        );
        // Delivery by purchase must count toward the achievement just as evolving the mount to
        // five stars would.
        Assert.Equal(1, feat?.currentValue);
    }

    [Fact]
    public void A_road_without_an_end_node_is_followed_by_a_new_one_once_all_is_bought()
    {
        OpenRoad();
        // Marks the end node as bought too, so no end is left to lead on. The free first node then
        // becomes the last purchase of the road.
        Road.Data.ForEach(node => node.Status = STATUS.PURCHASED);
        (Road.Data[0].Status, Road.Data[0].Price) = (STATUS.AVAILABLE, new(PriceInfo.Currency.free, 1));
        RoadScreen.RefreshViews();

        Buy(Road.Data[0]);
        RunSeconds(1);
        // One press of Back for each reward on show. The list is copied first because closing a
        // popup changes the collection being walked.
        PopupManager.Instance.popupsActive.OfType<RewardDetailPanelController>().ToList().ForEach(_ => PressBack());
        RunSeconds(1);
        // Buying the last node doesn't change the season by itself; the player has to confirm
        // first.
        Assert.Equal(0, Road.SeasonNum);
        Finger.Tap(Constant.kOk);

        Assert.Equal((1, STATUS.AVAILABLE), (Road.SeasonNum, Road.Data[0].Status));
    }

    [Fact]
    public void Eggs_from_the_exchange_hatch_together_and_are_shown_one_after_the_other()
    {
        OpenRoad();
        var slot = Offer(new(ItemInfo.ItemID.petEggFire, 2));
        var card = DailyShopSection.EggCard.Create();
        card.Load(ShopSoulstoneRowController.ItemFor(1, slot));
        card.InitBasicData();
        // Runs after a purchase and sets the card up again, which is how it comes to show itself
        // as sold.
        card.didBuyItem = card.InitBasicData;

        card.shopBuyButton.OnClick();
        // A second click with no time in between must not hatch further eggs: the pack of 2 gives
        // two pets and the 50 tokens are spent once.
        card.shopBuyButton.OnClick();
        Assert.Equal(
            (2, 0),
            (Data.petData.listPetDetail.Count, Player.GetStackableItemNum(ItemInfo.ItemID.FortuneToken))
        );
        // Both eggs have hatched by now, but their rewards are queued. Back closes the first, the
        // second follows within a second, and after that nothing is left on top.
        for (var shown = 0; shown < 2; shown++)
        {
            RunSeconds(1);
            Assert.IsType<RewardDetailPanelController>(TopPopup);
            PressBack();
        }
        Assert.Null(TopPopup);
        Assert.True(card.sold.ActiveSelf);
    }

    [Fact]
    public void The_exchange_plays_its_entry_once_and_sparkles_only_while_nothing_covers_it()
    {
        OpenRoad();
        var (tabs, promo) = (RoadScreen.TabController, RoadScreen.PromoTab);

        // The scale is read directly after the change of tab, before time passes. It is 0 on the
        // first visit because the entry is about to grow the pack, and 1 on the return because the
        // entry isn't played again.
        foreach (var (tab, packScale) in new[] { (1, 0), (0, 1), (1, 1) })
        {
            tabs.ChangeTab(tab);
            Assert.Equal(packScale, promo.giftedRoadPackView.Node.Scale.X);
            RunSeconds(1);
        }
        Assert.Equal(RoadScreen.CDTimeView.txtTimer.Text, promo.exchangePnl.CDTimer.txtTimer.Text);

        Show(UIKeys.BuyFortuneToken);
        // The effect has to stop at once when a dialog covers the exchange, and resume within a
        // second of its closing.
        Assert.False(promo.exchangePnl.squadronEffect.IsActive);
        PressBack();
        RunSeconds(1);
        Assert.True(promo.exchangePnl.squadronEffect.IsActive);
    }

    [Theory]
    [InlineData(UIKeys.BuyFortuneToken)]
    [InlineData(UIKeys.EventGiftedRoadPack)]
    public void Whoever_is_offered_tokens_for_money_sees_how_long_they_can_be_spent(string screen)
    {
        OpenRoad();
        TestClock.Move(TimeSpan.FromDays(2));
        Show(screen);
        RunSeconds(1);
        // Single also fails when two limits are active, for instance one on the dialog and one on
        // a screen beneath it.
        var limit = Scenes.FindAll<TokenTimeLimit>().Single(limit => limit.IsActiveAndEnabled);
        Assert.Equal(RoadScreen.CDTimeView.txtTimer.Text, limit.countdown.txtTimer.Text);

        // Blanked so that text found afterwards can only have been written in answer to the
        // refresh event.
        limit.label.Text = "";
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshRoadGiftUi);
        Assert.NotEqual("", limit.label.Text);
    }

    [Fact]
    public void The_festivals_explanation_counts_the_days_tokens_whose_number_is_limited()
    {
        OpenRoad();
        const ItemInfo.ItemID Token = ItemInfo.ItemID.FortuneToken;
        // Puts a count of the day's tokens on record, so that the explanation has to take its 173
        // from this tracker.
        Data.ListDropTokenDailyTracker.Add(
            new()
            {
                Key = $"{Token}",
                ItemId = Token,
                Count = 173,
            }
        );

        RoadScreen.OnButtonEventInfo();
        Assert.Contains("173", Assert.IsType<PopupMessageController>(TopPopup).textMessage.Text);
    }

    [Fact]
    public void The_events_end_closes_the_road_after_the_dialog_over_it()
    {
        OpenRoad();
        Show(UIKeys.BuyFortuneToken);
        TestClock.Move(TimeSpan.FromDays(15));
        RunSeconds(2);
        // One press is meant for the dialog alone. The road beneath, whose event ended with the
        // move of the clock, has to close without a press of its own.
        PressBack();
        RunSeconds(2);

        Assert.Equal(("", false), (Hub.TopKey, RoadScreen.Node.IsActive));
    }

    [Fact]
    public void A_new_season_is_presented_explained_and_offers_its_pack_and_then_frees_the_menu()
    {
        MenuCheats.Advance(20, 12);
        MenuCheats.SkipIntroductions();
        // The first session of a day, in which no pack opens by itself.
        (MainMenuScreenController.holdsBackOffers, Data.countSessionOnPerDay) = (false, 1);
        LoadMenu();
        // Taps through the presentation at one fixed spot and uses Back for a special offer that
        // comes in between. The limit of 30 turns a presentation that gets stuck into a failed
        // assertion instead of an endless loop.
        for (var taps = 0; taps < 30 && Hub.TopKey != UIKeys.EventGiftedRoadPack; taps++)
        {
            if (Hub.TopKey == UIKeys.SpecialOffer)
                PressBack();
            else
                Finger.Tap(new Vector2(740, 700));
            RunSeconds(1);
        }
        Assert.Equal((true, UIKeys.EventGiftedRoadPack), (Road.givedFirstReward, Hub.TopKey));

        // However many screens are stacked by now, eight presses of Back must be enough to leave
        // the menu free with the road closed.
        for (var presses = 0; presses < 8 && !Hub.IsFree; presses++)
        {
            PressBack();
            RunSeconds(1);
        }
        Assert.True(Hub.IsFree && !RoadScreen.Node.IsActive);
    }

    private static void OpenRoad()
    {
        MenuCheats.Advance(20, 12);
        OpenMenu();
        // Set before the road is shown, so that it opens as for a player who has already had the
        // first reward and the season's presentation.
        Road.givedFirstReward = true;
        Show(UIKeys.EventGiftedRoad);
    }

    /// <summary>Puts a reward on the exchange's second card, for all the tokens that the player has.</summary>
    private static DailyShopItemData Offer(WSRewardData reward)
    {
        // Sets the tokens to the price of 50, so a completed purchase leaves exactly 0. Calling
        // this again restores them for the next one.
        Player.SetStackableItemNum(ItemInfo.ItemID.FortuneToken, 50);
        var slot = Road.featuredExchangeData?.items[1] ?? throw new InvalidOperationException();
        slot.numberOfPacks = 1;
        (slot.listItems[slot.CurrentPackIndex], slot.listPrices[slot.CurrentPackIndex]) = (
            reward,
            new PriceInfo(PriceInfo.Currency.fortuneToken, 50)
        );
        return slot;
    }

    /// <summary>
    /// Calls the button's handler directly, without a touch. A node that has no view is skipped in
    /// silence, so callers must check the outcome of the purchase.
    /// </summary>
    private static void Buy(EventRoadGiftTracker node) => RoadScreen.GetNodeView(node.Node)?.shopBuyButton.OnClick();
}
