/*
 * Drives the Tower of Trials and Boss Raid screens through a running menu and checks what is left
 * of attempts, stamina, diamonds and coins. A typical test sets the stored records, opens the
 * panel with Show, calls its click handlers or taps, and runs the game for a while so that popups
 * and refreshes can act. TestClock is moved to bring on the daily and weekly resets. Screens and
 * tests work on the same stored records, so the asserts read either the record or the text drawn
 * from it.
 */
namespace Vortelin.Game.Tests;

public sealed class TowerAndRaidTests : MenuTest
{
    private static DungeonEvent_04_Data Tower => Data.dungeonTowerOfTrialsData;

    /// <summary>
    /// Looks the record up at each use, so the test that restarts the game reads the record in
    /// place after the restart, not a reference taken before it.
    /// </summary>
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    private static UITowerOfTrials_Controller TowerScreen =>
        Hub.GetScreen<UITowerOfTrials_Controller>(UIKeys.TowerTrialPanel);

    private static UIBossRaidPanelController RaidScreen =>
        Hub.GetScreen<UIBossRaidPanelController>(UIKeys.BossRaidPanel);

    /// <summary>
    /// xUnit builds the class anew for each test case, so the raid's level is reached everywhere; a
    /// test that needs the tower's level sets it itself.
    /// </summary>
    public TowerAndRaidTests() => Player.level = Info.bossRaidUnlockLevel;

    [Fact]
    public void The_towers_record_takes_nothing_from_an_events_description()
    {
        // The id and the end are noted before the foreign description with id 77 is fed in, since
        // they must come out unchanged.
        var (id, ends) = (Tower.eventId, Tower.timeToInActive);
        Tower.InitData(LiveEvents.Describe(IEventData.Type.DungeonEvent_04, "{}", id: "77"));
        Tower.InitDataFromJsonString();
        Assert.Equal((id, ends), (Tower.eventId, Tower.timeToInActive));
    }

    [Fact]
    public void A_floor_does_not_start_without_its_stamina()
    {
        OpenMenu();
        Show(UIKeys.TowerTrialPanel);
        var stamina = Data.playerData.staminaInfo.stamina = Tower.listMapInfo[0].staminaCost - 1;

        TowerScreen.OnClickButtonPlay();
        RunSeconds(1);

        Assert.Equal(stamina, Data.playerData.staminaInfo.stamina);
        Assert.Null(Data.currentDungeonEventData);
    }

    /// <summary>
    /// Spare is what the player holds beyond the price. At -1 the reset is refused and the diamonds
    /// and 3 resets stay; at 0 the price takes the diamonds to exactly 0 and 2 resets remain.
    /// </summary>
    [Theory]
    [InlineData(-1, 3)]
    [InlineData(0, 2)]
    public void A_paid_reset_takes_its_whole_price_or_is_refused(int spare, int resetsLeft)
    {
        OpenMenu();
        (Tower.canRefreshFree, Data.playerData.diamond) = (false, Tower.diamondNeedToRefresh + spare);
        Show(UIKeys.TowerTrialPanel);

        TowerScreen.OnClickButtonReset();
        // A dialog is confirmed if one is open; without one the step does nothing, so both rows
        // can share it.
        PopupManager.Instance.popupsActive.OfType<PopupDialogController>().FirstOrDefault()?.OnButtonYesClicked();
        RunSeconds(2);

        Assert.Equal(resetsLeft, Tower.currentKey);
        Assert.Equal(spare < 0 ? Tower.diamondNeedToRefresh + spare : 0, Data.playerData.diamond);
    }

    [Fact]
    public void The_tower_counts_down_to_its_refill()
    {
        Player.level = Info.towerOfTrialUnlockLevel;
        OpenMenu();
        (Tower.currentKey, Tower.canRefreshFree) = (0, false);
        // The clock goes to one hour before the next Monday, so the time left reads 00:59 and some
        // seconds, and the further hour below crosses the refill.
        TestClock.Move(DateTimeHelper.GetNextMondayOfWeek().AddHours(-1) - Now);
        Show(UIKeys.TowerTrialPanel);
        Assert.False(TowerScreen.towerInfo.buttonReset.Interactable);
        Assert.False(TowerScreen.towerInfo.textResetFree.ActiveSelf);
        Assert.Contains("00:59:", TowerScreen.towerInfo.txtTimeLeft.Text);

        TestClock.Move(TimeSpan.FromHours(1));
        RunSeconds(3);

        Assert.Equal("Resets: 3/3", TowerScreen.towerInfo.textDungeonResetCount.Text);
        Assert.True(TowerScreen.towerInfo.buttonReset.Interactable);
    }

    [Fact]
    public void A_day_that_turns_on_screen_brings_attempts_a_new_boss_and_a_running_clock()
    {
        OpenMenu();
        Raid.CheckForRefresh();
        Raid.CurrentAttempt = 0;
        Show(UIKeys.BossRaidPanel);
        var boss = RaidScreen.textBossName.Text;

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);
        // Read only after the day has turned, so a difference two seconds later shows that the
        // countdown runs on after the refresh.
        var time = RaidScreen._textClock.Text;
        RunSeconds(2);

        Assert.Equal("3/3", RaidScreen._attempt.Text);
        Assert.NotEqual(boss, RaidScreen.textBossName.Text);
        Assert.NotEqual(time, RaidScreen._textClock.Text);
    }

    [Fact]
    public void A_week_that_turns_in_the_shop_restocks_it_and_takes_the_coins()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        (Raid.BossCoin, Raid.ShopData.ListItem[0].numberOfPacks) = (500, 0);
        RaidScreen._toggles.Toggles[(int)UIBossRaidPanelController.BossRaidTab.DailyShop].IsOn = true;
        var shop = RaidScreen._bossRaidDailyShopController;
        Assert.Equal("500", shop._textBossPoint.Text);

        TestClock.Move(TimeSpan.FromDays(7));
        RunSeconds(3);

        Assert.Equal("0", shop._textBossPoint.Text);
        Assert.True(Raid.ShopData.ListItem[0].numberOfPacks > 0);
        Assert.True(Raid.NextRefresh > Raid.Now);
    }

    [Fact]
    public void A_week_of_middling_raids_pays_for_whatever_the_raids_shop_may_offer()
    {
        const int barsBroken = 3;
        var raid = Info.bossRaidInfo;
        // With 3 attempts a day this is 7 * 3 * 3 = 63 health bars' worth of coins. An offer
        // priced above that, or below 1, fails.
        var income = 7 * raid.AttempLimit * barsBroken * raid.BossCoinPerHealthBar;

        Assert.All(
            raid.ShopInfo.ListSlotItem.SelectMany(slot => slot.ItemPool),
            offer => Assert.InRange(offer.PricePerPack, 1, income)
        );
    }

    [Fact]
    public void A_double_click_that_closes_a_refusal_buys_no_other_offer()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        // Only slot 0 costs more than the 100 coins held. The others are affordable, so a second
        // click that fell through the closing popup onto a row would spend the coins.
        foreach (var (slot, offer) in Raid.ShopData.ListItem.Index())
            offer.price = new(PriceInfo.Currency.BossCoin, slot == 0 ? 200 : 100);
        Raid.BossCoin = 100;
        RaidScreen._toggles.Toggles[(int)UIBossRaidPanelController.BossRaidTab.DailyShop].IsOn = true;
        RunSeconds(1);
        var tooDear = Scenes.FindAll<ShopSoulstoneRowControllerOld>().Find(row => row.btnBuy.priceInfo.price == 200);
        tooDear?.Node.GetInParents<ScrollView>()?.VerticalPosition = 0;
        RunSeconds(0.1f);
        tooDear?.OnButtonBuyClickedBossRaid();
        RunSeconds(0.5f);

        Finger.DoubleClick(Assert.IsType<PopupMessageController>(TopPopup).textSubmitButton);

        Assert.Equal((null, 100), (TopPopup, Raid.BossCoin));
    }

    [Fact]
    public void Opening_the_raid_does_not_make_other_draws_repeat()
    {
        OpenMenu();
        // Two equal draws would mean that the refresh leaves the shared generator on a fixed seed.
        Assert.NotEqual(DrawAfterRefresh(), DrawAfterRefresh());

        static float DrawAfterRefresh()
        {
            Raid.CheckForRefresh();
            return Rng.Value;
        }
    }

    [Fact]
    public void Without_an_attempt_the_ticket_popup_comes_before_the_offer_of_stamina_and_lasts_until_midnight()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        (Raid.CurrentAttempt, Data.playerData.staminaInfo.stamina) = (0, 0);

        RaidScreen.OnButtonPlayClick();

        var popup = Assert.IsType<PopupBossRaidTicket>(Assert.Single(PopupManager.Instance.popupsActive));
        Assert.Equal("0/3", popup._textTicket.Text);
        RunFrames(2);
        var wait = popup.textMessage.Text;
        RunSeconds(2);
        // Arguments are evaluated from left to right, so the old text is compared with the text
        // just read.
        Assert.NotEqual(wait, wait = popup.textMessage.Text);

        // The window has no focus meanwhile, and the game stands still.
        TestClock.Set(TestClock.UtcNow.AddDays(1));
        RunSeconds(2);
        Assert.Equal((null, 3), (TopPopup, Raid.CurrentAttempt));
    }

    [Fact]
    public void The_open_shop_still_counts_its_packs_after_a_raid_was_refused()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        RaidScreen._toggles.Toggles[2].IsOn = true;
        (Raid.CurrentAttempt, Raid.BossCoin) = (0, 1000);
        RaidScreen.OnButtonPlayClick();
        PressBack();
        // Counted after the refusal and its closed popup, so the only change left to see is the
        // purchase.
        var packs = Raid.ShopData.ListItem[0].numberOfPacks;

        Scenes.FindAll<ShopSoulstoneRowControllerOld>()[0].OnButtonBuyClickedBossRaid();

        Assert.Equal(packs - 1, Raid.ShopData.ListItem[0].numberOfPacks);
    }

    [Fact]
    public void Pulling_the_raids_ranking_brings_it_up_to_date()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        RunSeconds(2);
        var ranking = Scenes.FindAll<UIBossRaidLeaderBoardController>().Single().ranking;
        ranking.dragToRefreshController.scrollRect.VerticalPosition = 1;
        // Changed while the ranking is already on screen: the new score must stay hidden until the
        // drag asks for fresh data.
        Raid.LeaderBoardData.HighScore = 777_777;
        RunSeconds(1);
        Assert.False(Shows("777,777"));

        Finger.Drag(Screen.Size / 2, new(0, -500));
        RunSeconds(2);

        Assert.True(Shows("777,777"));
        Assert.False(ranking.dragToRefreshController.isRefreshing);
    }

    [Theory]
    [InlineData(UIKeys.TowerTrialPanel)]
    [InlineData(UIKeys.BossRaidPanel)]
    public void Too_many_pets_lead_to_where_room_is_made(string mode)
    {
        // Pets are added until no slot is free, which is the state that must stop the start of
        // either mode.
        while (Data.petData.totalPetSlotsEmpty > 0)
            PetCheats.Add(6, stars: 1);
        Player.level = Info.towerOfTrialUnlockLevel;
        OpenMenu();
        Show(mode);
        if (mode == UIKeys.TowerTrialPanel)
            TowerScreen.OnClickButtonPlay();
        else
            RaidScreen.OnButtonPlayClick();
        PressBack();
        RunSeconds(2);
        Assert.Equal(UIKeys.PetList, Hub.TopKey);
    }

    [Fact]
    public void Two_clicks_pay_for_one_raid()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        var stamina = Data.playerData.staminaInfo.stamina;

        RaidScreen.OnButtonPlayClick();
        RunSeconds(0.2f);
        RaidScreen.OnButtonPlayClick();
        RunSeconds(0.2f);

        // Of 3 attempts one is gone, and 2 stamina is the price of one raid; a second paid start
        // would leave 1 attempt and take 4 stamina.
        Assert.Equal((2, stamina - 2), (Raid.CurrentAttempt, Data.playerData.staminaInfo.stamina));
    }

    [Fact]
    public void A_killed_game_costs_the_raid_and_its_loot_and_nothing_else()
    {
        OpenMenu();
        Show(UIKeys.BossRaidPanel);
        var (gold, stamina) = (Player.gold, Player.staminaInfo.stamina = Player.maxStamina);
        RaidScreen.OnButtonPlayClick();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(Screen.Size / 2);
        RunUntil(() => GamePlayManager.instance.IsPlaying);
        // Loot is put into the running battle and saved before the shutdown, so the unchanged gold
        // shows that the restart does not pay it out.
        GamePlayManager.instance.collectionInfo.gold = 50;
        DataManager.TrySave();

        GameLoop.Shutdown();
        StartGame();

        Assert.Equal((2, stamina - 2, gold), (Raid.CurrentAttempt, Player.staminaInfo.stamina, Player.gold));
        Assert.Null(TopPopup);
    }
}
