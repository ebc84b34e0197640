/*
 * Checks the menu's Hub as the place where everything meets: the stack of screens and their
 * drawing orders, the queue of things shown on the way back from a battle, and the notices, badges
 * and balances around them. Most tests prepare the player's data first, then open the menu with
 * OpenMenu or LoadMenu and let game time run before they look. Where a FakeScreens is made for
 * some keys, it is made before the menu opens; it records what is opened under them, and
 * ReportHidden plays the part of the player closing the screen. Hub.TopKey, empty when the stack
 * is, and Hub.IsFree, which tells that the queue has run out, are what most tests wait for or
 * compare.
 */
namespace Vortelin.Tests;

public sealed class MenuHubTests : MenuTest
{
    [Fact]
    public void Closing_a_screen_shows_the_one_beneath_again_and_restores_the_orders()
    {
        var screens = new FakeScreens(UIKeys.BossRaidPanel, UIKeys.Setting);
        Player.level = Info.bossRaidUnlockLevel;
        OpenMenu();
        Action upgrade = () => { };

        Hub.TriggerShowUI(
            UIKeys.BossRaidPanel,
            new BossRaidUIData { source = ModeSource.Ranking, OnUpgradeClicked = upgrade }
        );
        // A second request for the screen already on top must not open it again, so the count
        // stays at 1.
        Hub.TriggerShowUI(UIKeys.BossRaidPanel);
        // The raid screen lies at order 1 with the currency bar just above it, at 2. Its record
        // has also set the current mode source, and the home panel is hidden.
        Assert.Equal((1, 1, 2), (screens.Opened.Count, screens.Last.UIOrderLayer, Hub.uiTopCanvas.SortingOrder));
        Assert.Equal(ModeSource.Ranking, ModeSource.Current);
        Assert.False(Home.isVisible);

        Hub.TriggerShowUI(UIKeys.Setting);
        // The settings open at 11, above the bar, which keeps its 2.
        Assert.Equal((11, 2), (screens.Last.UIOrderLayer, Hub.uiTopCanvas.SortingOrder));

        screens.Last.ReportHidden();
        // The screen beneath comes back with the record it was first opened with, down to the same
        // delegate, and at its old order.
        Assert.Same(upgrade, Assert.IsType<BossRaidUIData>(screens.Last).OnUpgradeClicked);
        Assert.Equal(1, screens.Last.UIOrderLayer);

        screens.Last.ReportHidden();
        // With the last screen gone the bar falls back to 0 and the home panel is visible again.
        Assert.Equal(("", 0), (Hub.TopKey, Hub.uiTopCanvas.SortingOrder));
        Assert.True(Home.isVisible && Hub.tabBarPanelController.GetHomePanel() == Home);
    }

    [Fact]
    public void A_balance_too_long_for_the_top_bar_is_told_in_millions()
    {
        (Player.gold, Player.diamond) = (99_999_999, 123_456_789);
        OpenMenu();
        // Eight digits still fit in full. The ninth switches to millions with one decimal, which
        // is cut and not rounded: 123,456,789 gives 123.4M, where rounding would give 123.5M.
        Assert.Equal(("99,999,999", "123.4M"), (Hub.txtGold.label.Text, Hub.txtDiamond.label.Text));
    }

    [Fact]
    public void A_screen_that_is_given_another_s_record_reports_it_and_opens_with_its_own()
    {
        var screens = new FakeScreens(UIKeys.Mailbox);
        OpenMenu();

        // A mailbox opened with a battle's record is a programming error: it is reported once, and
        // the screen opens with a record of its own type instead.
        Hub.TriggerShowUI(UIKeys.Mailbox, new BattleUIData());

        Assert.IsType<MailboxUIData>(screens.Last);
        Assert.Contains("not a BattleUIData", Assert.Single(TakeDefects()).ToString());
    }

    [Fact]
    public void Upgrade_leads_from_the_arena_s_screens_to_the_team()
    {
        var screens = new FakeScreens(UIKeys.BossRaidPanel, UIKeys.LeaderboardLeague);
        Player.level = Info.bossRaidUnlockLevel;
        Data.storyModeData.currentMap = 20;
        OpenMenu();
        foreach (var key in new[] { UIKeys.BossRaidPanel, UIKeys.LeaderboardLeague })
        {
            // Starts both rounds from the event tab, so that the change to the home tab at the end
            // can only come from the upgrade action.
            Hub.GoToScreen(ScreenID.Ranking);
            RunUntil(() => Hub.tabBarPanelController.currentTab == TabType.EVENT);
            RunSeconds(1);
            Hub.TriggerShowUI(key);
            // The two screens keep the action in records of different types. The raid's is tried
            // first, and for the league the cast gives null and the next line takes over.
            var upgrade = (screens.Last as BossRaidUIData)?.OnUpgradeClicked;
            upgrade ??= Assert.IsType<LeagueLeaderboardUIData>(screens.Last).OnUpgradeClicked;

            // The screen is closed before its action runs, so the action has to find its way
            // without it.
            screens.Last.ReportHidden();
            upgrade?.Invoke();
            RunUntil(() => Hub.tabBarPanelController.currentTab == TabType.HOME);
            RunSeconds(1);
        }
    }

    [Fact]
    public void A_dialog_over_a_whole_screen_leaves_the_bar_of_currencies_under_both()
    {
        var screens = new FakeScreens(UIKeys.Setting, UIKeys.Achievement);
        OpenMenu();
        Hub.TriggerShowUI(UIKeys.Setting);
        var settingsOrder = screens.Last.UIOrderLayer;
        Hub.TriggerShowUI(UIKeys.Achievement);
        // The range includes both ends, so the bar must lie strictly below the settings, the lower
        // of the two screens.
        Assert.InRange(Hub.uiTopCanvas.SortingOrder, 0, settingsOrder - 1);
    }

    /// <summary>
    /// The first case meets every condition: a gift received a day ago, two logins and six maps.
    /// Each of the others lowers one of the three by one, which is enough to hold the gift back.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 6, true)]
    [InlineData(0, 2, 6, false)]
    [InlineData(1, 1, 6, false)]
    [InlineData(1, 2, 5, false)]
    public void A_login_gift_waits_for_players_who_came_back_and_know_the_game(
        int days,
        int logins,
        int maps,
        bool isWaiting
    )
    {
        OpenMenu();
        // The values are set after the menu has opened and the check is called directly, so the
        // menu's own start has no part in the answer.
        Data.dailyLoginRewardData.lastReceiveRewardDate = Now.AddDays(-days);
        (Data.loginCount, Data.storyModeData.currentMap) = (logins, maps);
        Assert.Equal(isWaiting, Hub.CheckShowDailyLoginReward());
    }

    [Fact]
    public void A_developer_reads_the_players_way_through_the_menu()
    {
        // Set before StartGame, so the game starts up with the developer's traces.
        IsDeveloper = true;
        StartGame();
        List<string> traces = [];
        Log.Written += Record;
        OpenMenu();
        // The four jumps follow one another without a frame between them, and the time after them
        // lets them take effect.
        Hub.GoToScreen(ScreenID.BossRaid);
        Hub.GoToScreen(ScreenID.LeaderboardLeague);
        Hub.GoToScreen(ScreenID.TreasureHunt);
        Hub.GoToScreen(ScreenID.Settings);
        RunSeconds(2);
        Hub.ShowNotificationUpdate(isForce: false);
        Log.Written -= Record;

        string[] expected =
        [
            $"[Special Offer] Disabled - Stage < {Info.specialOfferUnlockLevel}",
            $"[Piggy bank] skip show button, not reached stage: {Info.piggyBankIconUnlockStage}",
            "[League rewards] no more mails",
            "[Test] BossRaid",
            "[Leaderboard] Here",
            "Home PanelWillDisappear",
            "Has Update",
        ];
        // Looks just for expected messages that are missing. Further messages and their order
        // don't matter.
        Assert.Empty(expected.Except(traces));

        void Record(LogEntry entry) => traces.Add(entry.Message);
    }

    [Fact]
    public void The_league_is_explained_on_request()
    {
        OpenMenu();
        var talk = Hub.StartRoutine(Hub.ShowEndlessModeDialog());
        RunSeconds(1);
        // The routine lasts as long as the talk, so a caller can wait for it.
        Assert.True(Dialogue_Manager.instance.IsSpeaking && talk.IsRunning);
    }

    [Fact]
    public void A_player_who_resets_everything_starts_over_at_the_title()
    {
        OpenMenu();
        (Player.gold, Player.name) = (77, "Ada");
        // A mark of the test's own: if it is gone, the stored preferences were cleared as well as
        // the player's data.
        Preferences.SetText("kept", "no");

        Hub.ResetData();
        // The title comes with a change of scene, so the test waits for it before it reads the new
        // player.
        RunUntil(() => Scenes.CurrentName == SceneNames.Login);

        Assert.NotEqual((77, "Ada"), (Player.gold, Player.name));
        Assert.False(Preferences.Has("kept"));
    }

    [Fact]
    public void A_key_without_a_screen_is_reported_and_leaves_nothing_on_the_stack()
    {
        OpenMenu();
        // A key that has no screen must not stay on the stack, where the back key would have
        // nothing to close.
        Hub.TriggerShowUI("Nowhere");
        Assert.Equal("", Hub.TopKey);
        Assert.Single(TakeDefects());
    }

    [Fact]
    public void A_screen_that_is_opened_again_over_another_has_the_back_key()
    {
        OpenMenu();
        // The shop is opened twice with the settings between, and the second opening counts as a
        // screen of its own. Going back therefore passes the settings and then the first shop
        // before the stack is empty.
        foreach (var key in new[] { UIKeys.CashShop, UIKeys.Setting, UIKeys.CashShop })
        {
            Hub.TriggerShowUI(key);
            RunSeconds(1);
            Assert.Equal(key, Hub.TopKey);
        }
        foreach (var beneath in new[] { UIKeys.Setting, UIKeys.CashShop, "" })
        {
            PressBack();
            RunSeconds(1);
            Assert.Equal(beneath, Hub.TopKey);
        }
    }

    [Fact]
    public void A_resource_prompt_opens_over_the_screen_and_gives_its_order_back()
    {
        var screens = new FakeScreens(UIKeys.Mailbox);
        OpenMenu();
        Show(UIKeys.Mailbox);

        ApplicationManager.instance.PromptForBuyGold(1000);
        RunSeconds(0.5f);
        // The mailbox had order 1 and the bar 2. The prompt takes 3 and lifts the bar to 4, so the
        // balance stays in view, and closing it restores both.
        Assert.Equal((3, 4), (Hub.CanvasUILayerOrder, Hub.uiTopCanvas.SortingOrder));
        PressBack();
        Assert.Equal((1, 2), (Hub.CanvasUILayerOrder, Hub.uiTopCanvas.SortingOrder));
        // The mailbox stayed open beneath the prompt, so it wasn't opened a second time.
        Assert.Single(screens.Opened);
    }

    [Theory]
    [InlineData(UIKeys.PetList)]
    [InlineData(UIKeys.MountDetail)]
    [InlineData(UIKeys.EggPanel)]
    public void The_room_that_a_VIP_level_brings_shows_on_the_open_screen(string key)
    {
        MenuCheats.Advance(maps: 8, level: 4);
        OpenMenu();
        // The mount screen shows the number of places on its equipment tab, so it has to open
        // there. The other two need no record.
        Show(
            key,
            key == UIKeys.MountDetail ? new MountDetailUIData { TabInit = MountDetailUIData.EquipmentTab } : null
        );
        // Reads the limits anew at each call, so after the VIP level rises it gives the new text,
        // which the screen doesn't show yet.
        string Room() =>
            key switch
            {
                UIKeys.PetList => $"/ {Data.petData.limitPetSlot}",
                UIKeys.MountDetail => $"/ {Data.inventoryData.limitEquipmentSlot}",
                _ => $"Hatching 0/{Data.inventoryData.eggStoreData.maxNumberOfHatchingEgg}",
            };
        Assert.True(Shows(Room()));

        UtilitiesForWebserviceOffline.AddVipPointAndCheckHasReward(100_000);
        // Proves two things at once: the limit has really changed, and the open screen still shows
        // the old one until UpdateCashValue refreshes it.
        Assert.False(Shows(Room()));
        Hub.UpdateCashValue();
        Assert.True(Shows(Room()));
    }

    [Fact]
    public void After_a_battle_the_queue_shows_the_result_then_the_level_up_then_a_new_feature()
    {
        // These screens are recorded rather than played through. The level-up screen is not among
        // them, so its refusal of an early back key can be tested below.
        var screens = new FakeScreens(
            UIKeys.GameplayResult,
            UIKeys.Setting,
            UIKeys.CashShop,
            UIKeys.StoryBook,
            UIKeys.StarterPack
        );
        MenuCheats.SkipIntroductions();
        MenuCheats.Advance(maps: 14, level: 5);
        // The features were taken as known by the calls above. Removing this one makes it new
        // again, so the queue has something to present.
        Data.RemoveFeatureUnlock(FeatureKeys.StarterPack);
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.Story;
        // Rewards of a level reached in the battle, waiting to be paid. The balance must be 7 once
        // the level-up screen is up.
        Data.tmpLevelUpRewards = [new(ItemInfo.ItemID.diamond, 7)];
        Data.isPayingUser = true;
        LoadMenu();

        // Screens opened from the result must not bring on a second result.
        var result = screens.Last;
        Hub.TriggerShowUI(UIKeys.Setting);
        Hub.TriggerShowUI(UIKeys.CashShop);
        // Closes the shop and then the settings, which brings the result back to the top.
        screens.Last.ReportHidden();
        screens.Last.ReportHidden();
        Assert.Single(screens.Keys, UIKeys.GameplayResult);

        result.ReportHidden();
        Assert.Equal((UIKeys.LevelUp, 7), (Hub.TopKey, Player.diamond));
        // The first press comes as soon as the screen has opened and is ignored. A second later
        // the same key closes it.
        PressBack();
        Assert.Equal(UIKeys.LevelUp, Hub.TopKey);
        RunSeconds(1);
        PressBack();
        // Next in the queue is the story book, which is asked to play its unlocking effect because
        // the player came from the story.
        RunUntil(() => screens.Last is StoryBookUIData { PlaysUnlockEffect: true });

        screens.Last.ReportHidden();
        RunSeconds(1.5f);
        Finger.Tap("Click to continue");
        RunUntil(() => screens.Last is GuiStarterPackData);
        // The presentation has to leave the feature recorded and its button fully visible, or it
        // would come again or lead nowhere.
        Assert.Contains(FeatureKeys.StarterPack, Data.FeatureUnlock);
        Assert.Equal(1, Hub.GetShortcutButton(FeatureKeys.StarterPack)?.mainGroup.Alpha);

        screens.Last.ReportHidden();
        RunUntil(() => Hub.IsFree);
        // The wish to return to the story has been used up, and the back key is left with nothing
        // but the entry for the home screen.
        Assert.Equal(MainMenuDefaultScene.Home, Data.mainMenuDefaultScreen);
        Assert.Equal(PressBackKeyController.HomeEntry, PressBackKeyController.instance.GetCurrentKeyBackStack());
    }

    /// <summary>
    /// Brings the player back from a pet rescue with an interstitial that can be shown at once. The
    /// limits on how often and how soon are set to zero and the advertisement is loaded before the
    /// menu, whose queue looks for it on the way in.
    /// </summary>
    private void ReturnWithAnInterstitialDue()
    {
        SetRemoteValues(
            """{ "ad_show_frequency_v2": "0", "ad_show_after_seconds_enter_game": "0", "delay_show_ad_v2": "0" }"""
        );
        MenuCheats.SkipIntroductions();
        (Data.mainMenuDefaultScreen, GameSetting.gamePlayMode) = (
            MainMenuDefaultScene.Home,
            GameSetting.GamePlayMode.PetRescue
        );
        MenuCheats.Advance(maps: 4, level: 2);
        AdsMediation.Instance.LoadInterstitial();
        LoadMenu();
    }

    [Fact]
    public void A_revive_video_spares_the_player_the_next_interstitial()
    {
        // Set before the return, because the queue reads it when it decides about the
        // interstitial.
        Data.didShowReviveVideoAd = true;
        ReturnWithAnInterstitialDue();

        Assert.NotEqual(UIKeys.AdsInterstitial, Hub.TopKey);
        // The flag is cleared when it has done its work, so it spares the player one interstitial
        // and not those after it.
        Assert.False(Data.didShowReviveVideoAd);
    }

    [Fact]
    public void An_interstitial_holds_the_queue_until_its_thanks_are_collected()
    {
        ReturnWithAnInterstitialDue();
        Assert.Equal(UIKeys.AdsInterstitial, Hub.TopKey);

        // Waits out the tip card and three seconds more before the back key closes the
        // advertisement.
        RunSeconds(3 + TipCard.Duration);
        PressBack();
        RunUntil(() => TopPopup != null);
        // The advertisement is gone, but the queue goes on only when the thanks have been
        // collected.
        Assert.True(Hub.IsBusy);
        RunSeconds(3);
        PressBack();
        RunUntil(() => Hub.IsFree);
    }

    [Fact]
    public void The_thanks_for_an_interstitial_lead_to_the_card_that_ends_them()
    {
        ReturnWithAnInterstitialDue();
        // Puts the player at the map where the monthly pack becomes available, as the remote
        // values give it. This comes after the menu has opened but before the thanks, which then
        // offer the card.
        Data.storyModeData.currentMap = FirebaseInit.GetInt(RemoteKeys.enable_monthly_pack);
        RunSeconds(3 + TipCard.Duration);
        PressBack();
        RunUntil(() => Shows("Remove ads"));
        RunSeconds(1);

        Finger.Tap("Remove ads");
        RunSeconds(1);
        Assert.Equal(UIKeys.MonthlyPack, Hub.TopKey);

        // After the card is closed the queue must still run to its end, and not wait for thanks
        // that were left behind.
        PressBack();
        RunUntil(() => Hub.IsFree);
    }

    [Fact]
    public void The_treasure_hunt_is_presented_by_its_tab()
    {
        MenuCheats.Advance(maps: 20, level: Info.treasureHuntUnlockLevel);
        MenuCheats.SkipIntroductions();
        // Removed again after the introductions were skipped, so that this one is still due.
        Data.RemoveFeatureUnlock(FeatureKeys.TreasureHunt);
        LoadMenu();
        RunUntil(() => Shows("Click to continue"));
        RunSeconds(0.5f);
        Finger.Tap("Click to continue");
        // The presentation ends by changing to the tab itself, without another tap.
        RunUntil(() => Hub.tabBarPanelController.currentTab == TabType.TREASURE_HUNT);
        Assert.NotNull(Hub.tabBarPanelController.GetTreasureHuntPanel());
    }

    /// <summary>
    /// A won battle opens the map again when the result is closed, and a lost one leaves the player
    /// on the home screen.
    /// </summary>
    [Theory]
    [InlineData(true, UIKeys.Battle)]
    [InlineData(false, "")]
    public void Only_a_won_story_battle_leads_back_to_the_map(bool isWin, string screen)
    {
        var screens = new FakeScreens(UIKeys.GameplayResult, UIKeys.Battle);
        MenuCheats.SkipIntroductions();
        (Data.mainMenuDefaultScreen, GameSetting.gamePlayMode) = (
            MainMenuDefaultScene.Story,
            GameSetting.GamePlayMode.StoryMode
        );
        Data.dataSubmitScoreStoryMode = new(new(null, null, null, new CollectionInfo(), isWin, false), new());
        LoadMenu();

        screens.Last.ReportHidden();
        // Checked straight after the result has closed, so the map must open in the same call.
        Assert.Equal(screen, Hub.TopKey);

        // A rescue leads back in any case.
        Data.ResetDataSubmitScore();
        // The battle's data was cleared just before, so the mode alone decides here, with no win
        // to speak for it.
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.PetRescue;
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        RunUntil(() => Hub.TopKey == UIKeys.Battle);
    }

    [Fact]
    public void The_mode_played_last_gives_way_to_what_the_player_has_chosen()
    {
        var screens = new FakeScreens(UIKeys.GameplayResult, UIKeys.LeaderboardLeague, UIKeys.PiggyBank);
        MenuCheats.SkipIntroductions();
        MenuCheats.Advance(maps: 16, level: Info.towerOfTrialUnlockLevel);
        PetCheats.Add(kind: 5, stars: 3);
        (Data.mainMenuDefaultScreen, Data.isPayingUser) = (MainMenuDefaultScene.Home, true);
        // The endless mode was played last, so the league's leaderboard would be the place to
        // return to.
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.Endless;
        LoadMenu();
        screens.Last.ReportHidden();
        RunUntil(() => Hub.TopKey == UIKeys.PetList);
        RunSeconds(1);

        // The player leaves for the home screen and then the piggy bank while the return is still
        // pending. The journey chosen by the player must win, and the leaderboard must not open
        // even in passing.
        PressBackKeyController.instance.NavigateToHomeScreen(() => Hub.TriggerShowUI(UIKeys.PiggyBank));
        RunSeconds(3);

        Assert.Equal(UIKeys.PiggyBank, Hub.TopKey);
        Assert.DoesNotContain(UIKeys.LeaderboardLeague, screens.Keys);
    }

    [Fact]
    public void The_gifted_roads_top_bar_follows_the_players_tokens()
    {
        // Making the object is enough to put the recorded screen in place, so it isn't kept.
        _ = new FakeScreens(UIKeys.EventGiftedRoad);
        OpenMenu();
        Show(UIKeys.EventGiftedRoad);

        Player.SetStackableItemNum(ItemInfo.ItemID.FortuneToken, 1500);
        // Gives the display a moment to catch up with the new amount.
        RunSeconds(0.6f);
        Assert.Equal(
            "1,500",
            Hub.topBarController.ResourceDics[ItemInfo.ItemID.FortuneToken]
                .Require<ResourceDisplayController>()
                .txtResource.label.Text
        );
    }

    [Fact]
    public void A_veteran_without_tutorial_records_sees_no_tutorial()
    {
        MenuCheats.Advance(maps: 16, level: 5);
        LoadMenu();
        // The list is compared in full and in order, and it is filled by loading the menu alone.
        Assert.Equal(["stage11", "feedBrivi", "equipPet", "endlessMode", "startMission"], Data.TutorialComplete);
    }

    [Fact]
    public void A_mode_is_reopened_where_it_was_opened_from()
    {
        var screens = new FakeScreens(UIKeys.GameplayResult, UIKeys.TowerTrialPanel);
        MenuCheats.SkipIntroductions();
        // The level is taken from the unlocking rule, so the tower is open however that rule is
        // set.
        MenuCheats.Advance(maps: 16, level: Info.towerOfTrialUnlockLevel);
        (Data.mainMenuDefaultScreen, Data.isPayingUser) = (MainMenuDefaultScene.TowerOfTrials, true);
        (GameSetting.gamePlayMode, ModeSource.Current) = (GameSetting.GamePlayMode.TowerOfTrials, ModeSource.Ranking);
        LoadMenu();

        screens.Last.ReportHidden();
        RunUntil(() => Hub.TopKey == UIKeys.TowerTrialPanel);
        // The source was the ranking, so the tower reopens over the event tab and not over the
        // home screen.
        Assert.Equal(TabType.EVENT, Hub.tabBarPanelController.currentTab);
    }

    [Fact]
    public void The_battle_screen_opens_the_tab_that_each_opening_asks_for()
    {
        var screens = new FakeScreens(UIKeys.LeaderboardLeague, UIKeys.TowerTrialPanel);
        MenuCheats.Advance(maps: 16, level: Info.towerOfTrialUnlockLevel);
        OpenMenu();

        // Both buttons open a mode over the battle screen, which comes to light when the mode
        // closes.
        foreach (var open in new Action[] { Home.OnButtonArcadeClicked, Home.OnButtonTrialsClicked })
        {
            open();
            RunSeconds(3);
            screens.Last.ReportHidden();
            Assert.Equal(UIKeys.Battle, Hub.TopKey);
            // The battle screen is closed before the next round, or the second button would find
            // it still open from the first.
            PressBack();
            RunUntil(() => Hub.TopKey == "");
        }
        // Two openings in all: coming back to the battle screen didn't open the mode again.
        Assert.Equal([UIKeys.LeaderboardLeague, UIKeys.TowerTrialPanel], screens.Keys);

        Home.OnButtonBattleClicked();
        RunSeconds(2);
        Assert.Equal(UIKeys.Battle, Hub.TopKey);
        // The plain battle button comes last, and must show the story although the tabs of the
        // other two modes were asked for before.
        Assert.NotNull(Hub.GetScreen<BattleController>(UIKeys.Battle).storyModeController);
    }

    [Fact]
    public void Stamina_catches_up_and_its_clock_stops_at_a_full_bar()
    {
        OpenMenu();
        var period = TimeSpan.FromSeconds(GameInformation.instance.levelUpInfos.timeFor1Stamina);
        // Starting from a full bar, 13 points are spent and 10 given back, which leaves 3 missing.
        // Two periods on the clock restore two of them, so the bar must read one below the
        // maximum.
        Player.ConsumeStamina(13);
        Hub.Gain10Energy();
        Hub.StartCountDownEnergy();
        TestClock.Move(period * 2);
        // A little over a second, so that a display renewed once a second has changed.
        RunSeconds(1.1f);
        Assert.Equal($"{Player.maxStamina - 1}/{Player.maxStamina}", Hub.txtEnergy.Text);

        TestClock.Move(period);
        RunSeconds(1.1f);
        // The third period fills the bar, and the countdown disappears with it.
        Assert.False(Hub.txtEnergyCountdown.Node.ActiveSelf);
        // Ten periods pass with the bar full. They must not be saved up: after 3 points are spent
        // exactly 3 are missing, and no old periods fill them at once.
        TestClock.Move(period * 10);
        Player.ConsumeStamina(3);
        Hub.StartCountDownEnergy();
        Assert.Equal(Player.maxStamina - 3, Player.staminaInfo.stamina);
    }

    [Fact]
    public void Stamina_won_on_a_full_bar_shows_in_the_top_bar()
    {
        OpenMenu();
        DataManager.Instance.inventoryData.AddStackableItem(ItemInfo.ItemID.stamina, 3);
        RunSeconds(1.1f);

        // A gift may go beyond the maximum, and the bar shows it as it is instead of cutting it
        // off.
        Assert.Equal($"{Player.maxStamina + 3}/{Player.maxStamina}", Hub.txtEnergy.Text);
    }

    [Theory]
    [InlineData("ValueEventInGame04")]
    [InlineData("ValueMetaEvent06")]
    [InlineData("ValueMetaEvent21")]
    [InlineData("ValueMetaEvent22")]
    [InlineData("ValueMetaEvent_ShipShardChest")]
    [InlineData("Rotating_Banner_03")]
    public void A_malformed_remote_value_costs_only_its_own_event(string key)
    {
        // The outer document is valid, and the broken part is the text stored under the key. The
        // values arrive, and reading this one of them fails.
        SetRemoteValues($$"""{ "{{key}}": "{ not json" }""");
        OpenMenu();

        // The shard chest's data is missing exactly when its own value was the broken one. The
        // other events and the banners are there in every case.
        Assert.Equal(key == "ValueMetaEvent_ShipShardChest", Data.metaEvent_ShipShardChest == null);
        Assert.NotNull(Data.metaEvent_20_Data);
        Assert.NotEmpty(Data.GachaData.ListAllBanner);
    }

    [Fact]
    public void A_notice_keeps_its_place_against_a_lesser_one_until_it_has_hidden()
    {
        MenuCheats.Advance(maps: 30, level: 12);
        OpenMenu();
        // The lookup returns null if the menu has no notices, and the test then stops here with a
        // clear error.
        var notices = Scenes.Root.GetInChildren<InGameNotiController>() ?? throw new InvalidOperationException();

        Player.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, 5);
        RunSeconds(2);
        // The tokens' notice ranks higher and is still up, so the piggy bank's is dropped. The
        // saving itself is kept.
        Player.UpdatePiggyBalance(10);
        Assert.Equal((true, false), (notices.fortuneTreeView.IsShowing, notices.piggyView.IsShowing));

        RunSeconds(4);
        Player.UpdatePiggyBalance(10);
        RunSeconds(2);
        // Shows 20 and not 10: the first 10 went in although no notice told of them.
        Assert.StartsWith("20/", notices.piggyView.txtSlider.Text);
        // The higher notice replaces the lower one at once, without waiting for it to hide.
        Player.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, 5);
        Assert.Equal((true, false), (notices.fortuneTreeView.IsShowing, notices.piggyView.IsShowing));
    }

    /// <summary>
    /// From 298 there is still room for something to go in, and at 300 there is none. A share of
    /// 0.4 is too small to be told, and with 7 maps no notice appears whatever is saved.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 100, true)]
    [InlineData(30, 0, 0.4f, false)]
    [InlineData(30, 298, 100, true)]
    [InlineData(30, 300, 100, false)]
    [InlineData(7, 0, 100, false)]
    public void The_piggy_banks_notice_shows_only_what_goes_in(int maps, float saved, float share, bool isShown)
    {
        MenuCheats.Advance(maps, level: 12);
        OpenMenu();
        // One entry replaces the whole list, so the amount already saved is exactly the one given.
        Player.listPiggySpent = [new() { piggySpent = saved }];

        Player.UpdatePiggyBalance(share);

        Assert.Equal(isShown, InGameNotiController.Instance?.piggyView.IsShowing);
    }

    /// <summary>
    /// Each case uses one of the two amounts and leaves the other at 0, which picks the notice that
    /// appears.
    /// </summary>
    [Theory]
    [InlineData(5, 0, UIKeys.EventGiftedRoad)]
    [InlineData(0, 10, UIKeys.PiggyBank)]
    public void A_notice_leads_from_any_screen_to_its_own(int tokens, int savedDiamonds, string screen)
    {
        MenuCheats.Advance(maps: 30, level: 12);
        OpenMenu();
        Show(UIKeys.Setting);
        if (tokens > 0)
            Player.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, tokens);
        else
            Player.UpdatePiggyBalance(savedDiamonds);
        RunSeconds(2);

        // Fails if two notices are showing at once, as it wouldn't be clear which one to tap.
        Finger.Tap(Scenes.FindAll<InGameNotiView>().Single(view => view.IsShowing).Node);
        RunSeconds(3);
        Assert.Equal(screen, Hub.TopKey);
        // The settings are closed on the way and aren't left beneath the new screen.
        Assert.False(Hub.CheckContainStack(UIKeys.Setting));
    }

    [Fact]
    public void The_home_screens_reply_can_set_the_balances_once()
    {
        OpenMenu();
        (Player.diamond, Player.gold) = (1, 70);
        // Gold is left out of the reply, so the 70 must stay, while the diamonds and the VIP level
        // are taken over.
        Home.homeScreenResponse.resourceData = new()
        {
            diamond = 55,
            vipData = new() { vipLevel = 2 },
        };
        Hub.CheckModeReturn();
        Assert.Equal((55, 70, 2), (Player.diamond, Player.gold, Player.vipData.vipLevel));

        // A value changed since then must survive a second call. If the reply were applied again,
        // 3 would turn back into 55.
        Player.diamond = 3;
        Hub.CheckModeReturn();
        Assert.Equal(3, Player.diamond);
    }

    [Fact]
    public void Nothing_closes_the_notice_of_a_forced_update()
    {
        OpenMenu();
        Hub.ShowNotificationUpdate(isForce: true);
        RunSeconds(1);
        // Neither the back key nor the update button itself may take the notice away, and there is
        // no button for later.
        PressBack();
        Finger.Tap(Loc.Get("UI/UpdateNow"));
        RunSeconds(1);
        Assert.NotNull(TopPopup);
        Assert.False(Shows(Loc.Get("UI/Remind_RatingUs_Button_Later")));
    }

    [Fact]
    public void A_new_version_can_be_looked_at_later()
    {
        OpenMenu();
        Home.OnButtonNoticeClicked();
        RunSeconds(0.5f);
        Assert.True(Shows(Loc.Get("UI/NotifyUpdateDesc")));

        // Unlike a forced update, this notice has a button that puts it off and closes it.
        Finger.Tap(Loc.Get("UI/Remind_RatingUs_Button_Later"));
        RunSeconds(0.5f);
        Assert.Null(TopPopup);
    }

    [Fact]
    public void New_features_have_their_buttons_though_the_player_goes_shopping_during_their_presentation()
    {
        string[] features = [FeatureKeys.FortuneTree, FeatureKeys.MonthlyPack, FeatureKeys.StarterPack];
        MenuCheats.Advance(maps: 30, level: 12);
        MenuCheats.SkipIntroductions();
        // Makes the three features new again after SkipIntroductions, so that the queue presents
        // them.
        Data.FeatureUnlock.RemoveAll(features.Contains);
        // Offers are let through, since this test depends on what they bring up.
        MainMenuScreenController.holdsBackOffers = false;
        LoadMenu();
        Data.metaEvent_RoadGift?.givedFirstReward = true;
        // Closes whatever the queue brings until the gifted road opens. More than 20 closings fail
        // the test, so a queue that doesn't get there can't keep it running.
        for (var closed = 0; Hub.TopKey != UIKeys.EventGiftedRoad; closed++)
        {
            Assert.InRange(closed, 0, 20);
            PressBack();
            RunSeconds(2);
        }

        // The shop is opened in the middle of the presentation, before the features have had their
        // turn.
        Finger.Tap(Hub.btnBuyCoin);
        RunSeconds(1);
        Assert.All(features, key => Assert.Equal(1, Hub.GetShortcutButton(key)?.mainGroup.Alpha));
        // The outline marks the fortune tree alone, the feature whose event screen was open. The
        // other two have their buttons without it.
        Assert.Equal([true, false, false], features.Select(key => Hub.GetShortcutButton(key)?.outline.Enabled));
    }

    [Fact]
    public void On_the_way_to_a_notices_screen_the_choice_of_soulstones_stays_with_the_player()
    {
        MenuCheats.Advance(maps: 30, level: 12);
        OpenMenu();
        Player.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, 5);
        RunSeconds(1);
        // The notice is looked up before the settings open, so that the tap comes straight after
        // them.
        var notice = Scenes.FindAll<InGameNotiView>().Single(view => view.IsShowing).Node;
        Show(UIKeys.Setting);
        Finger.Tap(notice);
        // The choice appears while the tap on the notice is already leading away, which closes
        // screens on its way.
        PopupManager.Instance.CreatePopupSelectSoulstone(new(ItemInfo.ItemID.RandomSoulStone, 7));
        RunSeconds(4);

        // Four seconds later the choice must still be on top. The third soulstone is picked, so
        // the third mount has to receive all 7.
        Finger.Tap(Assert.IsType<PopupRewardSelectSoul>(TopPopup).Node.GetAllInChildren<SoulstoneChoice>()[2].button);
        Finger.Tap(Loc.Get("Reward/Collect"));
        RunSeconds(4);
        // The way to the gifted road was held up, not given up: it ends there once the choice is
        // collected.
        Assert.Equal((7, UIKeys.EventGiftedRoad), (Data.mountData.listMountDetail[2].soulStone, Hub.TopKey));
    }

    [Fact]
    public void A_mission_notice_leads_to_the_missions_unless_its_taps_are_blocked()
    {
        MenuCheats.Advance(maps: 30, level: 12);
        OpenMenu();
        var notices = Scenes.Root.GetInChildren<InGameNotiController>() ?? throw new InvalidOperationException();
        var view = notices.battlePassView;
        // The view is loaded through the callback, so it gets its text when it is really brought
        // up.
        notices.SpawnView(view, () => view.Load("Win 10 battles", progress: 3, target: 10));
        RunSeconds(1.2f);
        Assert.Equal(("Win 10 battles", "3/10"), (view.txtMissionDesc.Text, view.txtSlider.Text));

        // A blocked tap does nothing at all: the notice stays up and the tab stays the same.
        notices.SetBlockingClick(IN_GAME_NOTI.BATTLE_PASS, true);
        Finger.Tap(view.Node);
        RunSeconds(1);
        Assert.Equal((true, TabType.HOME), (view.IsShowing, Hub.tabBarPanelController.currentTab));

        // Lifting the block for all kinds also lifts the one set above for the missions, and the
        // same tap now leads there and hides the notice.
        notices.SetBlockingAllNoti(false);
        Finger.Tap(view.Node);
        RunSeconds(2);
        Assert.Equal((false, TabType.MISSION), (view.IsShowing, Hub.tabBarPanelController.currentTab));
    }

    /// <summary>
    /// Zero stands for closing the prompt without rating. Two stars end the reminders just as five
    /// do.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    [InlineData(5, false)]
    public void Any_rating_ends_the_reminders_and_closing_puts_them_off(int stars, bool remindsAgain)
    {
        Settings = new() { StorePageAddress = "https://example.com/vortelin" };
        StartGame();
        MenuCheats.SkipIntroductions();
        Data.minigameRescueData.lastClearedStageIndex = 0;
        // Makes the prompt due on the next visit to the menu, without the usual waiting.
        Data.remindRatingData.forcedRemind = true;
        LoadMenu();
        RunSeconds(1);
        var prompt = Hub.GetScreen<RateAppController>(UIKeys.RateApp);

        if (stars == 0)
        {
            PressBack();
        }
        else
        {
            // The stars are counted from 1 and the list from 0, so 5 stars tap the entry at index
            // 4.
            Finger.Tap(prompt.stars[stars - 1]);
            Finger.Tap(prompt.btnRate);
        }
        RunUntil(() => Hub.IsFree);
        Assert.Equal(remindsAgain, Data.remindRatingData.remindAgain);
        // False in the closed case too: a reminder will come again, but not right away.
        Assert.False(Data.remindRatingData.CanShowPopupRemindRating());
    }

    [Fact]
    public void Only_a_red_badge_moves()
    {
        OpenMenu();
        var badges = Hub.noticeBadgeManager;
        // Puts a badge on a new row and reads its size half a second later. A badge that is moving
        // has left its normal scale by then, and a still one hasn't.
        Vector2 ScaleOf(NoticeBadgeType type)
        {
            var badge = badges.ShowBadgeOnPanel(Home.content.AddChild("Row"), type);
            RunSeconds(0.5f);
            return badge!.imgBackground.Node.Scale;
        }

        Assert.NotEqual(Vector2.One, ScaleOf(NoticeBadgeType.Red));
        badges.HideAllBadges();
        Assert.Equal(Vector2.One, ScaleOf(NoticeBadgeType.Green));
        // Asks for a red badge once more after a green one, to show that the stillness of the one
        // doesn't pass to the other.
        Assert.NotEqual(Vector2.One, ScaleOf(NoticeBadgeType.Red));
    }

    [Fact]
    public void A_node_keeps_its_first_badge_and_one_that_is_destroyed_is_forgotten()
    {
        OpenMenu();
        var (badges, row) = (Hub.noticeBadgeManager, Home.content.AddChild("Row"));

        var badge = badges.ShowBadgeOnPanel(row, NoticeBadgeType.Red, 3);
        // A node that already has a badge gets no second one. The call returns null and the first
        // keeps its number.
        Assert.Null(badges.ShowBadgeOnPanel(row, NoticeBadgeType.Green));
        Assert.Equal("3", badge?.txtNumber?.Text);

        row.Destroy();
        // Setting a badge elsewhere after the row is destroyed also shows that the leftover entry
        // doesn't get in the way.
        badges.SetBadge(Home.btnShow, NoticeBadgeType.Green, isDue: true);
        Assert.False(badges.IsShowingBadgeForPanel(row));
        Assert.True(badges.IsShowingBadgeForPanel(Home.btnShow));
        badges.HideBadge(badges.BadgeOn(Home.btnShow) ?? throw new InvalidOperationException());
        Assert.False(badges.IsShowingBadgeForPanel(Home.btnShow));

        var news = NotificationSpecialOffer.Instance ?? throw new InvalidOperationException();
        // The same offer is announced twice and taken back once, which leaves one announcement, so
        // the badge has to stay.
        news.AddNotify(SpecialOfferPackType.DailyOffer);
        news.AddNotify(SpecialOfferPackType.DailyOffer);
        news.RemoveNotify(SpecialOfferPackType.DailyOffer);
        Assert.True(badges.IsShowingBadgeForPanel(news.Node));
        badges.HideAllBadges();
        Assert.False(badges.IsShowingBadgeForPanel(news.Node));
    }

    [Fact]
    public void The_menu_can_be_locked_against_taps()
    {
        OpenMenu();
        Hub.LockInteraction();
        // While the menu is locked there is no point on the button that a tap would reach.
        Assert.Null(UiProbe.PointToTap(Home.btnPet));
        Hub.UnlockInteraction();
        Finger.Tap(Home.btnPet);
        RunSeconds(1);
        Assert.Equal(UIKeys.PetList, Hub.TopKey);
    }

    [Fact]
    public void A_pet_shown_outside_the_stack_can_be_waited_for()
    {
        OpenMenu();
        var pet = PetCheats.Add(6, stars: 2);
        var visit = Hub.StartRoutine(Hub.ShowPetDetail(pet, waitUntilClosed: true));
        RunSeconds(1);
        // The pet's screen is open, yet TopKey stays empty because it isn't on the stack. The
        // running routine is the sign that it is still there.
        Assert.Equal((true, ""), (visit.IsRunning, Hub.TopKey));
        // The back key reaches the screen even so, and closing it lets the routine end.
        PressBack();
        RunSeconds(1);
        Assert.False(visit.IsRunning);
    }
}
