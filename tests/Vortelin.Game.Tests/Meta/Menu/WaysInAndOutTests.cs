/*
 * Follows the player through the menu by buttons, missions, prompts and the back key, and checks
 * where they end up. A test usually sets progress with MenuCheats before opening the menu, moves
 * about, and lets time run so that transitions can finish. The results are read from the key of
 * the topmost screen, which is empty when none is open, from the current tab, and from the battle
 * button's text. ModeSource.Current is shared state that influences where a mode leads back to, so
 * tests that depend on it set it just before moving.
 */
namespace Vortelin.Tests;

/// <summary>Getting into a screen by whichever way, and out of it by the back key.</summary>
public sealed class WaysInAndOutTests : MenuTest
{
    [Theory]
    [InlineData(ScreenID.LeaderboardLeague)]
    [InlineData(ScreenID.Dungeon)]
    [InlineData(ScreenID.LuckyWheel)]
    [InlineData(ScreenID.EggCollectors)]
    public void What_is_locked_stays_shut_whichever_way_the_player_comes(ScreenID place)
    {
        MenuCheats.Advance(maps: 3, level: 2);
        OpenMenu();

        foreach (var source in new[] { ModeSource.Ranking, ModeSource.Battle })
        {
            ModeSource.Current = source;
            Hub.GoToScreen(place);
            RunSeconds(1.5f);
            // A refused visit may leave the player on the bare menu or on the battle screen, but
            // on no other screen, and the tab must still be the home one.
            Assert.Contains(Hub.TopKey, new[] { "", UIKeys.Battle });
            Assert.Equal(TabType.HOME, Hub.tabBarPanelController.currentTab);
        }
    }

    /// <summary>
    /// Stages come in groups of five: 20 finished maps fill four groups, so the next is stage 21,
    /// shown as 5-1. With all 60 finished there is no next stage and the button names the world
    /// map.
    /// </summary>
    [Theory]
    [InlineData(20, BattleDefaultTab.Story, "Stage 21 (5-1)", UIKeys.Battle)]
    [InlineData(20, BattleDefaultTab.BossRaid, "Boss Raid", UIKeys.BossRaidPanel)]
    [InlineData(60, BattleDefaultTab.Story, "World Map", UIKeys.Battle)]
    public void The_battle_button_says_what_it_opens(int maps, BattleDefaultTab last, string text, string screen)
    {
        MenuCheats.Advance(maps, level: 20);
        Data.battleDefaultTab = last;
        OpenMenu();
        Assert.Equal(text, Home.btnStoryMode.stageText?.Text);

        Finger.Tap(Home.btnStoryMode.Node);
        RunSeconds(1.5f);
        Assert.Equal(screen, Hub.TopKey);

        while (Hub.TopKey != "")
            PressBack();
        // Having gone back out, the button offers the story again, even where it had offered the
        // boss raid before.
        Assert.Equal(maps < 60 ? "Stage 21 (5-1)" : text, Home.btnStoryMode.stageText?.Text);
    }

    [Fact]
    public void After_signing_out_the_battle_button_forgets_how_far_the_last_player_was()
    {
        MenuCheats.Advance(maps: 20, level: 20);
        OpenMenu();
        DataManager.ResetToDefault();
        // The menu is loaded anew because the button has to be built from the reset data.
        LoadMenu();
        Assert.Equal("Stage 1 (1-1)", Home.btnStoryMode.stageText?.Text);
    }

    [Fact]
    public void While_a_rescue_bars_the_next_stage_the_battle_button_names_the_world_map()
    {
        MenuCheats.Advance(maps: 15, level: 10);
        // Setting this one back from where 15 finished maps put it leaves the next stage barred.
        Data.storyModeData.lastCurrentStage--;
        OpenMenu();
        Assert.Equal("World Map", Home.btnStoryMode.stageText?.Text);
    }

    [Fact]
    public void A_locked_mode_says_how_to_open_it()
    {
        MenuCheats.Advance(maps: 20, level: 4);
        OpenMenu();
        Finger.Tap("Arena");
        RunSeconds(1);
        var banners = Scenes.FindAll<ModeBanner>().Where(banner => banner.lockObject.ActiveSelf).ToList();
        // Without this check the loop below would pass with nothing locked.
        Assert.NotEmpty(banners);
        foreach (var banner in banners)
        {
            Finger.Tap(banner.lockObject);
            RunSeconds(0.3f);
            Assert.Equal(
                banner.lockMessage.Text,
                Assert.IsType<ToastController>(TopPopup).Node.GetInChildren<Label>()?.Text
            );
        }
    }

    /// <summary>
    /// Counting from zero, the last of 60 maps is 59, which is 11 groups of five plus 4, hence
    /// stage 11 and place 4 within it.
    /// </summary>
    [Fact]
    public void Quick_play_after_the_last_map_flies_the_last_again()
    {
        MenuCheats.Advance(maps: 60, level: 40);
        OpenMenu();
        Home.StartPlay();
        RunUntil(() => Scenes.CurrentName == SceneNames.GamePlay);
        Assert.Equal((59, 11, 4), Selected(Data.storyModeData));

        static (int, int, int) Selected(StoryModeData story) =>
            (story.currentMapSelected, story.currentStageSelected, story.subCurrentMapSelected);
    }

    [Fact]
    public void From_the_top_bar_one_prompt_gives_way_to_another_and_to_the_shop()
    {
        (Player.gold, Player.diamond) = (0, 0);
        OpenMenu();
        Show(UIKeys.MountDetail);
        // The layer order is noted while the mount screen is on top, to be compared after the
        // detour through the shop.
        var order = Hub.CanvasUILayerOrder;
        Hub.OnButtonBuyGoldClicked();
        RunSeconds(0.5f);
        Hub.OnButtonBuyDiamondClicked();
        RunSeconds(0.5f);
        // A count of 1 shows that the second prompt took the place of the first instead of opening
        // over it.
        Assert.Equal(1, Pool.Named("PromptForResourceDialog").SpawnedCount);
        // Nothing has been refused.
        Assert.Equal("Diamonds", Scenes.Find<PromptForResourceController>()?.txtTitle.Text);

        Hub.OnButtonBuyWingClicked();
        RunSeconds(1);
        Assert.Equal((UIKeys.CashShop, 0), (Hub.TopKey, Pool.Named("PromptForResourceDialog").SpawnedCount));

        PressBack();
        RunSeconds(1);
        Assert.Equal((UIKeys.MountDetail, order), (Hub.TopKey, Hub.CanvasUILayerOrder));
        PressBack();
        RunSeconds(1);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Theory]
    [InlineData(UIKeys.MountDetail)]
    [InlineData(UIKeys.PetList)]
    public void The_way_home_from_a_collection_over_the_battle_screen_closes_both(string collection)
    {
        MenuCheats.Advance(maps: 20, level: 20);
        OpenMenu();
        Show(UIKeys.Battle);
        Show(collection);
        // The callback is the signal that the way home is complete; the screens are checked only
        // after it has run.
        var hasArrived = false;
        PressBackKeyController.instance.NavigateToHomeScreen(() => hasArrived = true);
        RunUntil(() => hasArrived);
        Assert.Equal(("", true), (Hub.TopKey, PressBackKeyController.instance.IsOnHomeScreen()));
    }

    [Fact]
    public void The_shop_for_soul_stones_is_not_covered_by_what_the_mount_screen_was_opened_from()
    {
        MenuCheats.Advance(maps: 20, level: 20);
        OpenMenu();
        Show(UIKeys.LeaderboardLeague);
        Show(UIKeys.MountDetail);
        // If the screen's manager is missing, nothing is asked and the type check on the popup
        // fails.
        UIMountDetail_Manager.instance?.controller?.StartPromtForBuySoulstone();
        RunSeconds(0.5f);
        Assert.IsType<PopupDialogController>(TopPopup).OnButtonYesClicked();
        RunUntil(() => Hub.tabBarPanelController.currentTab == TabType.SHOP);
        // This holds on the shop tab too: it is about screens lying over the tabs, and neither the
        // mount screen nor the league below it may remain.
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Fact]
    public void Upgrade_leads_to_the_team_from_a_mode_that_a_mission_has_led_to()
    {
        MenuCheats.Advance(maps: 20, level: 20);
        OpenMenu();
        // The mission tab is the one left behind, so ending on the home tab shows that Upgrade
        // went to the team and did not merely close the mode.
        Hub.GoToScreen(ScreenID.Mission);
        RunSeconds(2);
        ModeSource.Current = ModeSource.Battle;
        Hub.GoToScreen(ScreenID.LeaderboardLeague);
        RunSeconds(2);
        Finger.Tap("Upgrade");
        RunSeconds(3);
        Assert.Equal(("", TabType.HOME), (Hub.TopKey, Hub.tabBarPanelController.currentTab));
    }

    [Fact]
    public void Of_two_places_chosen_on_the_way_home_the_player_comes_to_the_last()
    {
        OpenMenu();
        Show(UIKeys.MountDetail);
        PressBackKeyController.instance.NavigateToHomeScreen(() => Hub.TriggerShowUI(UIKeys.Setting));
        RunSeconds(0.1f);
        // The second request comes a tenth of a second after the first, while that one is still
        // under way. Only the later callback may take effect, and the single press of back at the
        // end shows that no settings screen lies underneath.
        PressBackKeyController.instance.NavigateToHomeScreen(() => Hub.TriggerShowUI(UIKeys.Achievement));
        RunSeconds(8);
        Assert.Equal(UIKeys.Achievement, Hub.TopKey);
        PressBack();
        RunSeconds(1);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Fact]
    public void Hasty_presses_of_the_back_key_on_a_new_level_never_ask_to_quit()
    {
        OpenMenu();
        Player.levelsReached.Add(2);
        Hub.TriggerShowUI(UIKeys.LevelUp, new LevelUpUIData { Level = 2 });
        // The presses follow each other without any added waiting. The limit of 30 ends the loop
        // if the screen refuses to close, and the last check then reports it.
        for (var presses = 0; presses < 30 && Hub.TopKey != ""; presses++)
        {
            PressBack();
            Assert.IsNotType<PopupDialogController>(TopPopup);
        }
        Assert.Equal("", Hub.TopKey);
    }
}
