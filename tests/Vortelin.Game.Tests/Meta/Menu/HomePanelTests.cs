/*
 * Tests the home screen and the menu parts around it: feeding and evolving the mount, earning or
 * buying gold and soul stones, notices, badges and the start of a battle. A test usually sets up
 * the save, opens the menu, then taps through Finger or calls the panel's handlers directly.
 * Running the game for a moment afterwards lets delayed effects arrive before the data and the
 * visible controls are compared. Where data is changed behind an open panel, RefreshDataHome
 * brings the buttons up to date.
 */
namespace Vortelin.Tests;

public sealed class HomePanelTests : MenuTest
{
    /// <summary>
    /// Follows the mount currently in use and throws if the save has none.
    /// </summary>
    private static MountDetail Mount => Data.mountData.currentMountDetail ?? throw new InvalidOperationException();

    /// <summary>
    /// A mount at its level cap needs soul stones: without any it offers to get them, with enough
    /// it offers to evolve, and at evolution 5 it offers gear instead. Below the cap it offers
    /// feeding, or getting gold.
    /// </summary>
    [Theory]
    [InlineData(3, true, 0, 0, "GetStones")]
    [InlineData(3, true, 9999, 0, "Evolve")]
    [InlineData(5, true, 9999, 0, "Gear")]
    [InlineData(5, false, 9999, 4, "Feed")]
    [InlineData(5, false, 0, 5, "GetGold")]
    public void The_mount_block_offers_the_next_step(int evolution, bool isCapped, int stones, int maps, string control)
    {
        MenuCheats.Advance(maps, level: 1);
        (Mount.levelEvolution, Mount.soulStone) = (evolution, stones);
        Mount.level = isCapped ? Mount.levelMax : 1;
        OpenMenu();

        Node[] controls = [Home.buttonUpgrade, Home.buttonEvol, Home.buttonEvolMax, Home.btnWatchADS, Home.btnSoulsADS];
        // Assert.Single also fails if two of the controls are active together, so the block has to
        // settle on exactly one step.
        Assert.Equal(control, Assert.Single(controls, node => node.IsActive).Name);
        Assert.Equal(isCapped, Home.txtMax.IsActive);
    }

    [Fact]
    public void Feeding_takes_its_price_once_and_frees_the_input_even_when_refused()
    {
        Player.gold = 1_000_000;
        OpenMenu();
        // Read before the tap, so that the assertion uses the price of level 1 and not that of the
        // level reached.
        var price = Mount.expLimit;

        Finger.Tap(Home.buttonUpgrade);
        RunSeconds(0.5f);
        Assert.Equal((2, 1_000_000 - price), (Mount.level, Player.gold));

        Mount.level = Mount.levelMax;
        // Called directly at the level cap, where feeding is refused. The overlay must be gone
        // afterwards, or it would go on blocking the player's input.
        Home.OnClickButtonUpgrade();
        RunSeconds(0.5f);
        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    [Fact]
    public void Quick_clicks_feed_on()
    {
        OpenMenu();
        Player.gold = 9 * Mount.expLimit;
        // Both clicks have to count: the level goes from 1 to 3, with gold in hand for more than
        // that.
        Finger.DoubleClick(Home.buttonUpgrade);
        RunSeconds(1);
        Assert.Equal(3, Mount.level);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_pays_gold_and_counts_for_the_missions_also_for_those_who_skip_ads(bool skipsAds)
    {
        const int WatchVideos = 2013;
        MenuCheats.Advance(maps: 9, level: 3);
        MenuCheats.StartSeason();
        // A single video mission makes the counted progress easy to read, and both kinds of player
        // must bring it to 1.
        Data.missionData.dailyMissions = [new(WatchVideos)];
        OpenMenu();
        Player.CanRemoveAdsReward = skipsAds;

        Home.OnWatchClick();
        // Only a player who sees ads has to sit through the card and close it; the other is paid
        // by the click alone.
        if (!skipsAds)
        {
            RunSeconds(TipCard.Duration + 0.5f);
            PressBack();
        }
        Assert.Equal(
            (GameInformation.instance.videoAdInfo.goldEarnedPerVideo + 1000 + 50, 1),
            (Player.gold, Data.missionData.dailyMissions[0].Progress)
        );
    }

    [Theory]
    [InlineData(0, false, "Watch for gold")]
    [InlineData(0, true, "Free gold")]
    [InlineData(20, false, "Buy gold")]
    public void The_button_for_gold_says_what_it_costs(int watchedToday, bool skipsAds, string caption)
    {
        MenuCheats.Advance(maps: 9, level: 3);
        OpenMenu();
        (Player.gold, Player.CanRemoveAdsReward) = (0, skipsAds);
        // Twenty videos are the day's limit, after which the caption turns from watching to
        // buying. The caption and the icon are checked separately, as the icon depends only on
        // whether ads are skipped.
        CountAdjustStorage.Data.countAdRewardCompleted = watchedToday;

        Home.RefreshDataHome();
        RunSeconds(0.1f);

        var (button, icon) = (Home.btnWatchADS, Home.btnWatchADS.adsImg.Get<Image>());
        Assert.Equal((true, caption), (button.Node.IsActive, button.caption.Text));
        Assert.Equal(skipsAds ? UiIcon.Gift : UiIcon.Video, icon?.Sprite?.Path);
    }

    [Fact]
    public void What_the_service_refuses_in_the_menu_is_told_and_costs_nothing_but_a_feed_stays()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        (Player.gold, Player.diamond) = (50_000, 500);
        var nest = Data.inventoryData.eggStoreData;
        Data.inventoryData.AddStackableItem(ItemInfo.ItemID.silverEgg, 1);
        OpenMenu();
        Home.OnEggHatchClick(nest.slots[0]);
        TestClock.Move(TimeSpan.FromHours(1));
        RunSeconds(2);
        // Installed only after the egg has been laid in the nest and an hour has passed, so that
        // the preparation itself is not refused.
        RefusingService.Install();
        var (gold, level, spins) = (Player.gold, Mount.level, Data.luckyWheelData.spinLeft);

        Home.OnClickButtonUpgrade();
        RunSeconds(1);
        // Feeding is the exception: its 400 gold and the new level stay although the service
        // refuses, and the input is free again.
        Assert.Equal(
            (gold - 400, level + 1, false),
            (Player.gold, Mount.level, ScreenOverlayCanvasManager.Instance.IsVisible())
        );

        Home.OnEggOpenClick(nest.slots[0]);
        AssertTold();
        Assert.Equal(ItemInfo.ItemID.silverEgg, nest.slots[0].egg);

        Show(UIKeys.LuckyWheel);
        var wheel = Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel);
        // The second attempt proves that a refusal leaves the wheel ready to spin: had it stayed
        // rolling, no new message would appear.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            wheel.OnButtonSpinDiamondClicked();
            AssertTold();
            Assert.Equal((spins, false, 500), (Data.luckyWheelData.spinLeft, wheel.isRolling, Player.diamond));
        }

        Show(UIKeys.BossRaidPanel);
        Finger.Tap("PLAY 2");
        AssertTold();

        static void AssertTold()
        {
            RunSeconds(1);
            Assert.True(Shows($"{WSError.Maintenance}-"));
            // Closes the message so that the next check can't be satisfied by an old one.
            PressBack();
            RunSeconds(1);
        }
    }

    [Fact]
    public void A_notice_can_be_swiped_away()
    {
        OpenMenu();
        var notices = Assert.IsType<InGameNotiController>(InGameNotiController.Instance);
        notices.TestShow();
        RunSeconds(1.5f);
        Assert.True(notices.piggyView.IsShowing);

        // The gesture is spread over three frames and then released; the notice must be gone right
        // after that, without further waiting.
        Finger.Press(Assert.IsType<Vector2>(UiProbe.PointToTap(notices.piggyView.Node)));
        Finger.Move(new(0, 150), frames: 3);
        Finger.Release();

        Assert.False(notices.piggyView.IsShowing);
    }

    [Fact]
    public void An_ad_pays_a_few_of_the_mounts_soul_stones_once_the_player_has_agreed()
    {
        OpenMenu();
        // Skipping ads removes the video from the path, which leaves the confirmation as the only
        // step between the tap and the stones.
        Player.CanRemoveAdsReward = true;
        var stonesBefore = Mount.soulStone;

        Home.ShowConfirmWatchSoulAds();
        RunSeconds(1);
        // Merely showing the question must not pay yet.
        Assert.Equal(stonesBefore, Mount.soulStone);
        Finger.Tap(Loc.Get(VideoWords.KeyFor("UI/Watch")));
        RunSeconds(0.5f);

        Assert.InRange(Mount.soulStone - stonesBefore, 1, 5);
        Assert.IsType<RewardDetailPanelController>(TopPopup);
    }

    [Fact]
    public void Once_the_days_videos_are_used_up_gold_and_stones_are_for_sale()
    {
        MenuCheats.Advance(maps: 9, level: 3);
        OpenMenu();
        (Player.gold, Player.CanRemoveAdsReward) = (0, true);
        Home.RefreshDataHome();
        Finger.Tap(Home.btnWatchADS);
        RunSeconds(1);
        // The tap only asks; gold arrives after the player chooses to watch.
        Assert.Equal(0, Player.gold);
        Finger.Tap(Loc.Get(VideoWords.KeyFor("UI/Watch")));
        RunSeconds(0.5f);
        Assert.True(Player.gold > 0);
        PopupManager.Instance.UnActiveAllPopups();
        RunSeconds(0.5f);

        // With 20 videos counted the same button leads to the prompt for missing gold instead of a
        // video.
        CountAdjustStorage.Data.countAdRewardCompleted = 20;
        Player.gold = 0;
        Home.RefreshDataHome();
        Finger.Tap(Home.btnWatchADS);
        RunSeconds(1);
        Assert.Equal(Loc.Get("UI/NotEnoughGold"), Scenes.Find<PromptForResourceController>()?.txtTitle.Text);
        PressBack();

        // The cap switches the block from gold to soul stones, whose button now asks for a
        // purchase; agreeing leads to the shop tab.
        Mount.level = Mount.levelMax;
        Home.RefreshDataHome();
        RunSeconds(1);
        Finger.Tap(Home.btnSoulsADS);
        RunSeconds(1);
        Finger.Tap(Constant.kYes);
        RunSeconds(1);
        Assert.Equal(TabType.SHOP, Hub.tabBarPanelController.currentTab);
    }

    [Fact]
    public void The_home_tabs_badge_follows_what_waits_there()
    {
        // Exactly one feeding is affordable, so the tap uses the gold up and the badge loses its
        // reason. The mailbox is emptied because mail could light the badge too.
        Player.gold = Mount.expLimit;
        Data.mailBoxData.listMails.Clear();
        OpenMenu();
        var tab = Hub.tabBarPanelController.badgeContainers[(int)TabType.HOME];
        Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));

        Finger.Tap(Home.buttonUpgrade);
        RunSeconds(0.5f);
        Assert.False(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));
    }

    /// <summary>
    /// Both conditions must hold: 99 shards are one too few, and 100 shards without gold are not
    /// marked either.
    /// </summary>
    [Theory]
    [InlineData(100, 10_000, true)]
    [InlineData(99, 10_000, false)]
    [InlineData(100, 0, false)]
    public void The_way_to_shards_is_marked_once_they_summon_a_pet(int shards, int gold, bool isMarked)
    {
        OpenMenu();
        Player.gold = gold;
        Data.petData.petShards.Add(new PetShard(IPetInfo.PetType.Pet_03, shards));
        Show(UIKeys.PetList);
        RunSeconds(1);
        var tab = UIPetList_Manager.instance.controller!.tabShard;
        Assert.Equal(isMarked, Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));
    }

    [Fact]
    public void What_gets_ready_while_home_is_open_shows_on_its_tab()
    {
        MenuCheats.Advance(maps: 20, level: Info.treasureHuntUnlockLevel);
        Data.didShowTreasureHuntTutorial = true;
        // All lands are busy for another hour, so nothing is ready when the menu opens and the tab
        // starts without a badge.
        foreach (var land in Data.treasureHuntData.treasureLandDatas)
            (land.status, land.endTime) = (TreasureLandData.Status.Hunting, Now.AddHours(1));
        OpenMenu();
        var tab = Hub.tabBarPanelController.badgeContainers[(int)TabType.TREASURE_HUNT];
        Assert.False(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));

        // The menu is not reopened or refreshed by the test; the badge has to appear by itself
        // while the game runs.
        TestClock.Move(TimeSpan.FromHours(2));
        RunSeconds(1.5f);
        Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(tab));
    }

    [Fact]
    public void What_a_video_pays_for_is_marked_while_there_is_one()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        Data.videoAdData.nextEarnDiamondTime = Now;
        OpenMenu();
        RunSeconds(1.5f);
        Node[] marked = [Home.btnSpecialOffer, Hub.btnBuyDiamond];
        Assert.All(marked, button => Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(button)));

        // Uses up the videos that are ready, closing each after its card has run, until none is
        // left and both badges must go.
        while (AdsMediation.Instance.IsRewardedVideoReady())
        {
            AdsMediation.Instance.ShowRewardedVideo();
            RunSeconds(TipCard.Duration + 0.1f);
            PressBack();
            RunSeconds(1.5f);
        }
        Assert.All(marked, button => Assert.False(Hub.noticeBadgeManager.IsShowingBadgeForPanel(button)));

        TestClock.Move(TimeSpan.FromMinutes(6));
        // Moving the clock is not enough by itself, as the game also needs time to get a video
        // ready; the limit keeps the test from waiting forever.
        RunUntil(AdsMediation.Instance.IsRewardedVideoReady, timeLimit: 70);
        RunSeconds(1.5f);
        Assert.All(marked, button => Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(button)));
    }

    [Fact]
    public void A_battle_begun_before_the_queue_has_ended_still_leads_to_its_result()
    {
        OpenMenu();
        // Cleared first, so that the Home found after the menu has gone must come from starting
        // the battle.
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;

        Home.StartPlay();
        RunUntil(() => MainMenuScreenController.Current == null);

        Assert.Equal(MainMenuDefaultScene.Home, Data.mainMenuDefaultScreen);
    }

    [Fact]
    public void The_mail_badge_moves_into_the_side_menu_while_that_is_open()
    {
        OpenMenu();
        Hub.FakeNewMailIndicator();
        Assert.Equal((true, false), Badges());

        Finger.Tap(Home.btnShow);
        RunSeconds(0.5f);
        Assert.Equal((false, true), Badges());
        PressBack();
        Assert.Equal((true, false), Badges());

        // Gives the badge on the button that opens the side menu first, then the one on the mail
        // button inside it; exactly one of them is lit at a time.
        static (bool, bool) Badges() =>
            (
                Hub.noticeBadgeManager.IsShowingBadgeForPanel(Home.btnShow),
                Hub.noticeBadgeManager.IsShowingBadgeForPanel(Home.btnMails)
            );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quick_play_starts_the_first_map_without_a_star_unless_the_pets_are_full(bool hasAllRoom)
    {
        MenuCheats.Advance(maps: 3, level: 2);
        OpenMenu();
        Data.storyModeData.CurrentMapSelected = 1;
        // The slots have to be extended before the loop fills them, or the pets would only fill
        // the smaller number. With the last extension in use, the popup can no longer suggest
        // making more room but still says that one slot is missing.
        if (hasAllRoom)
            Data.petData.basicSlotPetInfo.Init(Info.extendSlotPetInfo[^1]);
        while (Data.petData.totalPetSlotsEmpty > 0)
            Data.petData.AddNewPet(IPetInfo.PetType.Pet_06);

        Home.OnClickButtonPlay();
        Assert.Equal((!hasAllRoom, true), (Shows("make more room"), Shows("1 more slot:")));
        Assert.IsType<PopupMessageController>(TopPopup);

        // Freeing one slot is enough to play. The battle then goes to map 3, although map 1 had
        // been selected.
        Data.petData.RemovePet(Data.petData.listPetDetail[^1]);
        Home.OnClickButtonPlay();
        Assert.Equal(
            (3, SceneNames.GamePlay),
            (Data.storyModeData.currentMapSelected, SceneLoader.Instance.RequestedScene)
        );
    }
}
