/*
 * Keeps menu screens open while a day, week, month or event ends and checks that they show and do
 * what the new time asks for. The constructor opens the menu for an advanced player in a started
 * season. A test usually opens a screen, lets time pass with PassDay or End, and reads the same
 * screen again without reopening it. AwaitEvent passes days until an event is in force, so it
 * normally comes before the screen is opened. Moving TestClock changes only the time; the
 * RunSeconds after it gives the screens their chance to react.
 */
using System.Text.RegularExpressions;

namespace Vortelin.Tests;

/// <summary>A screen that is open when the day, the week or a live event turns.</summary>
public class OvernightTests : MenuTest
{
    public OvernightTests()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        MenuCheats.StartSeason();
        OpenMenu();
    }

    [Theory]
    [InlineData(UIKeys.DailyLogin)]
    [InlineData(UIKeys.LuckyWheel)]
    [InlineData(UIKeys.SpecialOffer)]
    [InlineData(UIKeys.EventList)]
    [InlineData(UIKeys.EventGiftedRoad)]
    [InlineData(UIKeys.PiggyBank)]
    [InlineData(UIKeys.BossRaidPanel)]
    [InlineData(UIKeys.TowerTrialPanel)]
    [InlineData(UIKeys.LeaderboardLeague)]
    [InlineData(UIKeys.Mailbox)]
    public void Any_screen_outlasts_a_fortnight_in_which_everything_has_turned(string key)
    {
        Show(key);
        // Remembered so that the test can prove that the season and the events really changed;
        // otherwise outlasting the fortnight would mean nothing.
        var (season, events) = (Data.metaEvent_RoadGift?.OperatingSeason, EventIds());

        // Goes day by day instead of in one jump, so that the open screen meets each midnight.
        for (var day = 0; day < 14; day++)
        {
            TestClock.Move(TimeSpan.FromDays(1));
            RunSeconds(1.2f);
        }

        Assert.NotEqual(season, Data.metaEvent_RoadGift?.OperatingSeason);
        Assert.NotEqual(events, EventIds());
        // The league may present last week's result first.
        for (var popups = 0; popups < 3 && Hub.TopKey == key; popups++)
        {
            // A press may be used up by a popup that lies over the screen while the top key stays
            // the same, hence up to three.
            PressBack();
            RunSeconds(1);
        }
        // The screen must still obey the back key after all the changes.
        Assert.NotEqual(key, Hub.TopKey);

        static string EventIds() => string.Join(',', Data.listGlobalEventData?.Select(record => record.eventId) ?? []);
    }

    /// <summary>A screen's own countdown can look at the clock at any moment of the second in which the month ends.</summary>
    [Theory]
    [InlineData("prompt")]
    [InlineData("premium pass")]
    [InlineData(UIKeys.Achievement)]
    [InlineData(UIKeys.CashShop)]
    [InlineData(UIKeys.SpecialOffer)]
    public void An_open_screen_shows_after_midnight_what_it_shows_when_opened_anew(string screen)
    {
        // Each phase shifts midnight by a quarter of a second against the screen's own ticking,
        // and each uses up one month's end.
        foreach (var phase in new[] { 0, 0.25, 0.5, 0.75 })
        {
            // Stops a minute before the month ends, which leaves time to prepare the day and open
            // the screen while it is still the old month.
            TestClock.Move(Data.calendar.ThisMonth.AddMonths(1) - Now - TimeSpan.FromMinutes(1));
            RunSeconds(2);
            // Has to happen before midnight: with the day's limits used up, a screen that fails to
            // refresh shows other texts than a fresh one.
            UseUpTheDay();
            Open(screen);
            // With a phase of 0.25 the clock stands 1.25 seconds before midnight, and the four
            // seconds that follow carry the open screen across it.
            TestClock.Move(Now.Date.AddDays(1) - Now - TimeSpan.FromSeconds(1 + phase));
            RunSeconds(4);
            var shown = TextsButTimes();

            // Clears away the screen and its popups, so that the second reading comes from a
            // screen that was opened after midnight.
            Hub.GoToScreen(ScreenID.Home);
            PopupManager.Instance.UnActiveAllPopups();
            GoHome();
            Open(screen);
            RunSeconds(2);
            Assert.Equal(TextsButTimes(), shown);
            // The next phase has to start from the home screen too.
            GoHome();
        }

        // Takes two names that are not screen keys, for dialogs that are reached by a call of
        // their own; everything else goes through Show.
        static void Open(string screen)
        {
            switch (screen)
            {
                case "prompt":
                    ApplicationManager.instance.PromptForBuyGold(1);
                    break;
                case "premium pass":
                    Hub.seasonPassPanel!.OnSeasonPassBuyOpenClicked();
                    break;
                default:
                    Show(screen);
                    break;
            }
            // Brings up the daily offer, which is the one that midnight replaces.
            if (screen == UIKeys.SpecialOffer)
                Hub.GetScreen<SpecialOfferListController>(screen).ShowTab(SpecialOfferPackType.DailyOffer);
            RunSeconds(1);
        }

        // Leaves out texts with a colon, as countdowns differ between the two readings simply
        // because seconds have passed.
        static string TextsButTimes() => string.Join('\n', TextsOfScreen().Where(text => !text.Contains(':')));
    }

    [Fact]
    public void A_seasons_perks_leave_the_open_home_screen_with_it()
    {
        Player.UnlockPerk(ItemInfo.ItemID.GoldPerk);
        // Makes the home screen take in the perk just unlocked, so that there is something to
        // disappear.
        Hub.SetPerksData();
        Assert.Contains(Hub.listPerkPreviewers, perk => perk.Node.ActiveSelf);

        TestClock.Move(Data.calendar.ThisMonth.AddMonths(1) - Now);
        RunSeconds(3);
        Assert.DoesNotContain(Hub.listPerkPreviewers, perk => perk.Node.ActiveSelf);
    }

    [Fact]
    public void An_open_login_calendar_offers_the_next_gift_at_midnight()
    {
        Show(UIKeys.DailyLogin);
        var gifts = Hub.GetScreen<DailyLoginRewardController>(UIKeys.DailyLogin);
        gifts.OnClaimClick();
        // The claim hides the button, so its return after a day can only come from the open
        // calendar noticing the new date.
        Assert.False(gifts.buttonClaim.ActiveSelf);

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);

        Assert.True(gifts.buttonClaim.ActiveSelf);
    }

    [Theory]
    [InlineData("shop")]
    [InlineData("prompt")]
    [InlineData(UIKeys.CashShop)]
    [InlineData(UIKeys.EventList)]
    public void The_bonus_of_an_event_is_promised_until_its_end(string key)
    {
        // Comes before the screen is opened, so that the screen starts out with the bonus.
        AwaitGoldBonus();
        if (key == "shop")
            Hub.OnButtonBuyGoldClicked();
        else if (key == "prompt")
            ApplicationManager.instance.PromptForBuyGold(1);
        else
            Show(key);
        if (key == UIKeys.CashShop)
            Hub.GetScreen<CashShopManager>(key).tabs.Toggles[1].IsOn = true;
        RunSeconds(2);
        // Worked out while the event is in force and not again afterwards, so the last assertion
        // looks for the old amount. The event list shows no amount, only the event's name.
        var promise = key == UIKeys.EventList ? "Golden Days" : $"{Info.cashShopInfo.goldPacks[0].CurrentGold:N0}";
        Assert.True(Shows(promise));

        End(Data.metaEvent_19_Data!);

        Assert.False(Shows(promise));
    }

    [Fact]
    public void A_sold_daily_offer_is_replaced_on_screen()
    {
        // Single also demands that there is exactly one daily offer. The object is kept to be
        // compared by identity, as a new offer could look much the same.
        var sold = Data.specialOfferPackData.specialOffers.Single(offer =>
            offer.type == SpecialOfferPackType.DailyOffer
        );
        Show(UIKeys.SpecialOffer);
        var list = Hub.GetScreen<SpecialOfferListController>(UIKeys.SpecialOffer);
        list.ShowTab(SpecialOfferPackType.DailyOffer);
        Assert.Same(sold, list.Shown);

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);

        Assert.NotSame(sold, list.Shown);
        Assert.NotNull(list.Shown);
    }

    [Fact]
    public void The_chapter_pack_that_is_looked_at_stays_over_midnight()
    {
        Hub.GoToScreen(ScreenID.ShopSoulstone);
        RunSeconds(2);
        // There may be several such sections in the scene, and only an active one can be the one
        // looked at.
        var packs = Scenes.FindAll<ChapterPackShopController>().First(section => section.IsActiveAndEnabled);
        packs.pages.Next();
        RunSeconds(1);

        PassDay();

        // Next turned to page 1; a rebuild at midnight that starts over would show page 0.
        Assert.Equal(1, packs.pages.Page);
    }

    [Fact]
    public void A_video_left_by_the_back_key_after_midnight_is_one_of_the_new_days()
    {
        // Without a video that is ready, the click below would have nothing to play.
        RunUntil(AdsMediation.Instance.IsRewardedVideoReady);
        Show(UIKeys.PiggyBank);
        Scenes.Find<PiggyBankRowController>()?.OnWatchRVClick();
        RunSeconds(TipCard.Duration + 0.5f);
        // Midnight passes while the video is still open, before the back key closes it.
        TestClock.Move(TimeSpan.FromDays(1));

        PressBack();
        RunSeconds(1);

        // The view counts for the day on which it ends. Were the daily limit 5, the label would
        // read "(4)".
        Assert.Equal(1, Data.videoAdData.piggyRVCount);
        Assert.Equal(
            $"({GameInformation.instance.videoAdInfo.MaxPiggyAdsPerDay - 1})",
            Scenes.Find<PiggyBankRowController>()?.txtTimeRVLeft.Text
        );
    }

    [Fact]
    public void An_open_piggy_bank_goes_over_to_the_next_run()
    {
        Player.UpdatePiggyBalance(1000);
        Show(UIKeys.PiggyBank);
        // Read before the run ends and used for both texts, so the next run is expected to have
        // the same limit.
        var limit = $"{Data.metaEvent_20_Data!.DiamondLimit}";
        // The 1000 added above must fill the bank: the label shows the limit on both sides of the
        // slash.
        Assert.True(Shows($"{limit}/{limit}"));

        End(Data.metaEvent_20_Data);

        Assert.True(Shows($"0/{limit}"));
    }

    [Fact]
    public void An_open_token_shop_and_world_map_go_over_to_the_next_festival()
    {
        Show(UIKeys.Battle);
        RunSeconds(2);
        Show(UIKeys.BuyFortuneToken);
        RunSeconds(1);
        // The two controllers are kept, so the later texts come from the same open screens, with
        // the shop lying over the map.
        var (map, shop) = (Scenes.Find<UIStoryMode_Controller>()!, Scenes.Find<PopupBuyTokenEvent>()!);
        var (name, title) = (map.featureName.Text, shop.txtMedalTitle.Text);

        End(Data.metaEvent_RoadGift!);

        Assert.NotEqual(name, map.featureName.Text);
        Assert.NotEqual(title, shop.txtMedalTitle.Text);
    }

    [Fact]
    public void The_result_of_the_week_takes_the_place_of_an_open_prompt()
    {
        Show(UIKeys.LeaderboardLeague);
        RunSeconds(2);
        // Gives the player a score, so that there is a result to present when the week is over.
        Data.bestScoreInWeek2 = 40000;
        ApplicationManager.instance.PromptForBuyGold(1);

        TestClock.Move(TimeSpan.FromDays(7));
        RunSeconds(3);
        var title = Loc.Get("Leaderboard/WeekOver");
        Assert.True(Shows(title));
        // A single press must be enough to dismiss the result.
        PressBack();
        RunSeconds(1);

        Assert.False(Shows(title));
    }

    [Fact]
    public void The_festivals_button_comes_and_goes_with_it()
    {
        // Seen from day 0, the festival lasts from the start of day 2 to the start of day 3. The
        // three checks fall on days 1, 2 and 3 and so expect hidden, shown and hidden.
        var (start, end) = (Now.Date.AddDays(2), Now.Date.AddDays(3));
        SetRemoteValues(
            $$"""
            {
              "fortune_tree_config": [
                { "Season": 900, "TreeID": 2, "AliasTitle": "UI/Beach Party", "timeStart": "{{start:s}}", "timeEnd": "{{end:s}}" }
              ]
            }
            """
        );
        // Drops the festival that is already running, whose button would otherwise be in play on
        // the first day.
        Data.metaEvent_RoadGift = null;

        // The elements are evaluated from left to right, and each call lets a day pass before it
        // looks.
        bool[] isShown = [IsShownNextDay(), IsShownNextDay(), IsShownNextDay()];

        Assert.Equal([false, true, false], isShown);

        bool IsShownNextDay()
        {
            PassDay();
            return Shows(Loc.Get("UI/Beach Party"));
        }
    }

    [Theory]
    [InlineData(IEventData.Type.MetaEvent_21)]
    [InlineData(IEventData.Type.MetaEvent_22)]
    public void An_event_egg_keeps_its_featured_odds_past_midnight(IEventData.Type type)
    {
        AwaitEvent(type);
        Show(UIKeys.EventList);
        Scenes.FindAll<EventListRowController>().First(row => row.eventData.myType == type).OnClick();
        RunSeconds(1);

        PassDay();
        // Set after midnight, just before the purchase, so that the balance is known whatever the
        // day change brought.
        Player.diamond = 60;
        Scenes.Find<EventEggShopController>()?.OnButtonBuyEgg();

        // The count comes from the pet weights if there is a MetaEvent_21 record and from the
        // equipment weights if not; either way two must be left after midnight.
        Assert.Equal(2, Data.metaEvent_21_Data?.petWeights.Count ?? Data.metaEvent_22_Data?.equipmentWeights.Count);
    }

    [Fact]
    public void An_event_egg_is_not_sold_by_a_panel_that_has_outlasted_the_event()
    {
        AwaitEvent(IEventData.Type.MetaEvent_21);
        Show(UIKeys.EventList);
        Scenes.FindAll<EventListRowController>().First(row => row.eventData == Data.metaEvent_21_Data).OnClick();
        RunSeconds(1);

        End(Data.metaEvent_21_Data!);
        Player.diamond = 60;
        var shop = Scenes.Find<EventEggShopController>()!;
        Assert.False(shop.buttonOpenEgg.IsActive);
        // Called although the button is hidden, so the handler itself has to refuse the sale and
        // leave all 60 diamonds.
        shop.OnButtonBuyEgg();

        Assert.Equal(60, Player.diamond);
    }

    [Fact]
    public void A_tower_floor_that_is_entered_as_the_events_change_has_its_enemies()
    {
        Show(UIKeys.TowerTrialPanel);
        // No seconds are run before the click, so the floor is entered by a panel that has had no
        // time to react to the new day.
        TestClock.Move(TimeSpan.FromDays(1));
        Hub.GetScreen<UITowerOfTrials_Controller>(UIKeys.TowerTrialPanel).OnClickButtonPlay();
        RunUntil(() => Scenes.CurrentName == SceneNames.GamePlay);

        // Checks for the very same object: the running game must use the tower's current data and
        // not a copy or a record from before the change.
        Assert.Same(Data.dungeonTowerOfTrialsData, Data.currentDungeonEventData);
    }

    /// <summary>
    /// Does nothing when home is already on top. It has no limit, so a screen that ignores the back
    /// key would keep it going.
    /// </summary>
    private static void GoHome()
    {
        for (; !PressBackKeyController.instance.IsOnHomeScreen(); RunSeconds(1))
            PressBack();
    }

    /// <summary>The tabs lie behind, with a ticker that runs on.</summary>
    private static IEnumerable<string> TextsOfScreen() =>
        UiProbe
            .VisibleLabels()
            .Where(label => label.Node.GetInParents<TabbarPanelController>() == null)
            .Select(label => label.PlainText);

    /// <summary>
    /// Leaves the day in a state that the next midnight must change: the gold videos are at their
    /// limit and the free gold is taken.
    /// </summary>
    private static void UseUpTheDay()
    {
        RunUntil(AdsMediation.Instance.IsRewardedVideoReady);
        Data.videoAdData.earnedGoldCount = Info.videoAdInfo.MaxEarnGoldPerDay;
        Data.FreeDailyData.Minus(FreeDailyType.GoldShop, 1);
        var streak = Data.achievementData.achievements.Find(it =>
            it.GetAchievementInfo()?.type == AchievementValueType.LoginContinuous && !it.IsCompleted()
        );
        // One short of the target, for example 6 of 7, so that the coming day can complete it.
        // Without an unfinished streak nothing is set.
        streak?.currentValue = (streak.GetAchievementInfo()?.valueTarget ?? 0) - 1;
    }

    [Fact]
    public void The_details_of_a_daily_mission_close_with_its_day()
    {
        Hub.GoToScreen(ScreenID.Mission);
        RunSeconds(2);
        var missions = Hub.seasonPassPanel!.missionController;
        // Needs a mission that is not yet completed; First throws if there is none.
        missions.OnClickOnMissionDetailPanel(
            missions.missionTab.listDailyMissions.First(row => !row.missionDetail.IsCompleted())
        );
        RunSeconds(1);
        Assert.True(missions.missionTab.missionDetailPanel.isShowing);

        PassDay();

        Assert.False(missions.missionTab.missionDetailPanel.isShowing);
    }

    [Fact]
    public void The_roads_exchange_asks_its_full_prices_once_a_sale_has_ended()
    {
        AwaitEvent(IEventData.Type.MetaEvent_05);
        Show(UIKeys.EventGiftedRoad);
        var road = Hub.GetScreen<RoadGiftUIController>(UIKeys.EventGiftedRoad);
        road.TabController.ChangeTab(1);
        var offer = road.PromoTab.exchangePnl.packControllers[1];
        // A plain number taken during the sale, while the controller is kept and asked again after
        // the end.
        var onSale = offer.shopItemData.priceInfo.price;

        End(Data.metaEvent_05_Data!);

        Assert.True(offer.shopItemData.priceInfo.price > onSale);
    }

    [Fact]
    public void The_raids_open_shop_goes_over_to_a_sale_and_back()
    {
        Show(UIKeys.BossRaidPanel);
        Hub.GetScreen<UIBossRaidPanelController>(UIKeys.BossRaidPanel)._toggles.Toggles[2].IsOn = true;
        // Relies on no sale being in force yet; the shop is opened first and must take up the sale
        // while it is open.
        var fullPrice = Price();

        AwaitEvent(IEventData.Type.MetaEvent_05);
        Assert.True(Price() < fullPrice);
        End(Data.metaEvent_05_Data!);
        Assert.Equal(fullPrice, Price());

        // Finds the row afresh on each call, so the price is right even if the list has been
        // rebuilt in between.
        static int Price() => Scenes.FindAll<ShopSoulstoneRowControllerOld>()[0].btnBuy.priceInfo.price;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_events_open_exchange_pays_until_its_end(bool hasEnded)
    {
        AwaitEvent(IEventData.Type.MetaEvent_04);
        var record = Data.metaEvent_04_Data!;
        // Just enough points for one exchange, so that only the end of the event can stand in its
        // way.
        record.totalPoint = record.pointNeedToClaimReward;
        Show(UIKeys.EventList);
        Scenes.FindAll<EventListRowController>().First(row => row.eventData == record).OnClick();
        RunSeconds(1);

        if (hasEnded)
            End(record);
        else
            PassDay();
        RunSeconds(2);
        var exchange = Scenes.Find<EventExchangeController>()!;
        Assert.Equal(!hasEnded, exchange.btnClaimReward.Interactable);
        Assert.Equal(hasEnded, Shows(Loc.Get("Error/EventExpired")));
        // Called in both cases, even when the button is disabled, so the record itself shows
        // whether the exchange was paid.
        exchange.OnBtnClaimRewardClicked();
        RunSeconds(1);

        Assert.Equal(hasEnded ? 0 : 1, record.exchangedRewardCount);
    }

    private void AwaitGoldBonus() => AwaitEvent(IEventData.Type.MetaEvent_19);

    /// <summary>
    /// Returns at once if the event is already in force. A missing record counts as not in force,
    /// and the loop has no limit, so the event must come round at some time.
    /// </summary>
    private void AwaitEvent(IEventData.Type type)
    {
        while (Data.GetAvailableMetaEventWithType(type) is not { IsInForce: true })
            PassDay();
    }

    /// <summary>
    /// The extra 1.2 seconds let checks that run about once a second see the new day.
    /// </summary>
    private void PassDay()
    {
        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(1.2f);
    }

    /// <summary>Leaves no time in which a player could still buy by the old promise.</summary>
    private void End(IEventData record)
    {
        // Counts from the present moment: with three hours left, the clock moves by three hours
        // and one minute.
        TestClock.Move(record.timeToInActive - Now + TimeSpan.FromMinutes(1));
        RunSeconds(2);
    }
}
