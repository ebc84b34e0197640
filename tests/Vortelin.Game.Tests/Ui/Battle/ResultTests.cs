/*
 * Checks what follows a battle: the result screen, its loot, the videos that multiply gold or
 * tokens, the bonus chest and the way back to the menu. Many tests play no battle: they fill the
 * tally, wrap it with Outcome in the Data field of the mode and call ReturnFrom, which loads the
 * menu and waits for the result to come up. Tally and field must therefore be filled before that
 * call. ShowStoryResult does this for story mode, and OpenChest goes on from there to the chest's
 * video. A few tests launch a BattlePlan and end it through GamePlayManager instead.
 */
using static Vortelin.Game.GameSetting;
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class ResultTests : MenuTest
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so the tally starts fresh. Within one test
    /// it is shared by successive results, so a value such as the number of chests has to be reset
    /// by hand.
    /// </summary>
    private readonly CollectionInfo tally = new();

    /// <summary>
    /// Found at each use through Single, which throws unless exactly one result screen is loaded.
    /// </summary>
    private static PanelItemCollectedController Loot => Scenes.FindAll<IGameOverUIController>().Single().panelReward;

    /// <summary>
    /// Reports a win in every case; a lost battle is tested by passing false to SetUpEndGame. The
    /// tally is handed over as the same object.
    /// </summary>
    private BattleOutcome Outcome() =>
        new(Data.mountData.currentMountDetail, null, null, tally, IsWin: true, HadPets: true);

    [Theory]
    [InlineData(GamePlayMode.StoryMode, true)]
    [InlineData(GamePlayMode.StoryMode, false)]
    [InlineData(GamePlayMode.Endless, false)]
    [InlineData(GamePlayMode.TowerOfTrials, true)]
    [InlineData(GamePlayMode.BossRaid, true)]
    [InlineData(GamePlayMode.SurvivalDodging, false)]
    public void Every_mode_leads_through_its_result_to_a_free_menu(GamePlayMode mode, bool isWin)
    {
        OpenMenu();
        // At the highest level there is no further one to reach, so no level-up page should come
        // between the result and the menu.
        Player.level = Info.maxLevel;
        var hasFanfare = false;
        // The handler is added before the battle, and "|=" keeps the flag set when other sounds
        // follow.
        Sound.Started += id => hasFanfare |= id == "showResult";
        new BattlePlan { Mode = mode }.Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(Screen.Size / 2);
        // Ends the battle at once, whatever the mode would normally require for a win or a loss.
        GamePlayManager.instance.SetUpEndGame(isWin);
        RunUntil(() => ApplicationManager.IsShowingGameOver);

        TapWhenReady("Next");

        RunUntil(() => Hub.IsFree);
        Assert.False(ApplicationManager.IsShowingGameOver);
        Assert.True(hasFanfare);
        Assert.Equal(1, Time.Scale);
    }

    [Theory]
    [InlineData("Next")]
    [InlineData("Back")]
    public void Every_way_out_of_a_won_battle_returns_to_the_map(string button)
    {
        ShowStoryResult();
        TapWhenReady(button);
        RunUntil(() => Hub.IsFree);
        Assert.Equal(UIKeys.Battle, Hub.TopKey);
    }

    /// <summary>
    /// One goal is met in this battle. With 1 star in all nothing is left over from before; with 2
    /// stars one must be older, and the "so far" mark appears.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Stars_of_earlier_battles_are_marked(int stars, bool isMarked)
    {
        (tally.stars, tally.goalsMet) = (stars, [true]);
        ShowStoryResult();
        RunUntil(() => Shows("Next"));
        Assert.Equal(isMarked, Shows("so far"));
    }

    [Fact]
    public void Whatever_was_collected_says_what_it_is()
    {
        (tally.numberOfEgg, tally.diamond, tally.basicGold, tally.numberOfAdditionalRewardChest) = (1, 3, 30, 1);
        (tally.DictEventTokenCollected[FortuneToken], tally.wordEventCollected) = (4, "EVE");
        ShowStoryResult();
        RunUntil(() => Texts.Contains("Next"));
        RunSeconds(1);

        // Six fields of the tally are filled, yet seven cells are expected, so the cells are not
        // simply one per field.
        Assert.Equal(7, Loot.content.Children.Count);
        foreach (var cell in Loot.content.GetAllInChildren<CollectedCellController>())
        {
            // A cell without a button throws here, so it cannot slip through untested. The back
            // key then closes the popup before the next cell is tapped.
            Finger.Tap(cell.Node.GetInChildren<Button>() ?? throw new InvalidOperationException());
            RunSeconds(0.5f);
            Assert.NotNull(TopPopup);
            PressBack();
            RunSeconds(0.5f);
        }
    }

    [Fact]
    public void The_notice_of_collected_tokens_waits_until_a_level_up_has_been_seen()
    {
        MenuCheats.Advance(maps: 30, level: 12);
        tally.DictEventTokenCollected[FortuneToken] = 4;
        // Makes a level-up due, so that its page and the token notice compete for the same moment
        // after the result.
        Player.levelsReached.Add(50);
        ShowStoryResult();
        TapWhenReady("Next");
        RunUntil(() => Hub.TopKey == UIKeys.LevelUp);
        RunSeconds(1);
        var notice = Assert.IsType<InGameNotiController>(InGameNotiController.Instance).fortuneTreeView;
        // The tokens are already collected at this point, but their notice has to hold back until
        // the level-up page has been left through "Collect".
        Assert.False(notice.IsShowing);

        TapWhenReady("Collect");
        RunUntil(() => notice.IsShowing);
        Assert.NotEqual(UIKeys.LevelUp, Hub.TopKey);
    }

    [Fact]
    public void The_fireflies_of_a_dungeon_say_what_they_are()
    {
        // The loot panel is built on a canvas of its own, so the test needs no result screen.
        // Event items are its only content, which is why a single cell is expected.
        var loot = LootPanels.Collected();
        Kit.Canvas(Node.Create("Loot"), order: 90).With(loot.On(Anchor.Center));
        loot.Install(new BattleLoot { EventItems = 12 });
        loot.StartRoutine(loot.Show());
        RunSeconds(2);
        var cell = Assert.Single(loot.content.GetAllInChildren<ItemEventCollectedController>());
        Assert.Equal("12", cell.txtQuantity.Text);
        Finger.Tap(cell.Node.GetInChildren<Button>() ?? throw new InvalidOperationException());
        RunSeconds(0.5f);
        Assert.True(Shows(Loc.Get("UI/Firefly Desc")));

        loot.StartRoutine(loot.AnimateAdditionalRewardItemsFrom(5));
        // The wait is kept very short to catch the cell while it is still growing; a longer one
        // could find it at full size.
        RunSeconds(0.03f);
        Assert.InRange(cell.Node.Scale.X, 0, 0.99f);
    }

    [Fact]
    public void A_long_list_scrolls_to_what_its_chest_held()
    {
        var loot = LootPanels.Collected();
        Kit.Canvas(Node.Create("Loot"), order: 90).With(loot.On(Anchor.Center));
        // Ten rewards make the list longer than its view, so the chest's three cells at the end
        // are visible only if the panel scrolls to them.
        List<WSRewardData> rewards = [.. Enumerable.Repeat(new WSRewardData(gold, 5), 10)];
        loot.Install(new BattleLoot { Rewards = rewards });
        loot.StartRoutine(loot.Show());
        RunSeconds(3);

        loot.ReplaceAddtionalChestWithRewardReceived(rewards[..3], isAdsPhase: false);
        RunSeconds(4);

        var view = loot.Node.GetInChildren<ScrollView>()!.Viewport.ScreenArea;
        Assert.True(view.Contains(loot.content.Children[^1].Rect.ScreenArea.Center));
    }

    [Fact]
    public void A_flight_that_ended_on_the_next_day_says_that_it_does_not_count()
    {
        // The reply carries isDayEnded, which is what brings up the message after "Next". The back
        // key closes it, and the way to the menu must then be free.
        Data.dataSubmitScoreDungeonEvent = new(Outcome(), new() { isDayEnded = true });
        ReturnFrom(GamePlayMode.TourDeSky);
        TapWhenReady("Next");
        RunSeconds(1);
        Assert.Contains(Loc.Get("Leaderboard/NewDayResultNotCount"), Texts);
        PressBack();
        RunUntil(() => Hub.IsFree);
        Assert.False(ApplicationManager.IsShowingGameOver);
    }

    [Fact]
    public void A_tap_hurries_the_result_until_its_buttons_rise()
    {
        (tally.diamond, tally.numberOfEgg) = (3, 1);
        ShowStoryResult();
        var buttons = Scenes.FindAll<IGameOverUIController>().Single().panelButton;

        // The tap speeds up time only until the buttons are up. Within a second the area has to be
        // gone and the scale back at 1, or the menu would run too fast.
        TapWhenReady("Click to hurry");
        Assert.True(Time.Scale > 1);
        RunSeconds(1);

        Assert.Equal((false, 1), (buttons.hurryArea.Node.IsActive, Time.Scale));
    }

    [Fact]
    public void A_chest_gives_what_it_showed_also_after_a_video_that_was_broken_off()
    {
        // Returns with the first video running. One second is too short for it to count, so the
        // back key breaks it off and nothing is credited.
        var shown = OpenChest("Don't ask again today");
        RunSeconds(1);
        PressBack();
        RunSeconds(1);
        Assert.Equal(0, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);

        var goldBefore = Player.gold;
        // The chest has to be offered again after the broken video. This time seven seconds let
        // the video finish before the back key closes it.
        TapWhenReady("Next");
        TapWhenReady("Open");
        RunSeconds(7);
        PressBack();
        RunSeconds(1);

        Assert.InRange(shown.Count, 1, 3);
        // Exactly one of the rewards holds gold, and no less than 200 of it.
        Assert.InRange(Assert.Single(shown, reward => reward.QuantityOf(gold) > 0).QuantityOf(gold), 200, int.MaxValue);
        // The sum uses the rewards read before the first video, so it also proves that the second
        // attempt did not draw new ones.
        Assert.Equal(goldBefore + shown.Sum(reward => reward.QuantityOf(gold)), Player.gold);
        Assert.Equal(
            shown.Count,
            Loot.content.GetAllInChildren<RewardCellController>().Count(cell => cell.imgADS.Node.ActiveSelf)
        );
        Assert.Equal(1, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);
        // The choice not to be asked again was made before the broken video and must have outlived
        // it.
        Assert.True(Data.gamePlayAdditionalRewardData.dontShowNoticeAgainToday);
    }

    /// <summary>
    /// After four seconds the video is unfinished and the chest pays nothing; after seven it has
    /// been watched to the end and pays once. The factor chests turns the expected gold on or off.
    /// </summary>
    [Theory, InlineData(4, 0), InlineData(7, 1)]
    public void A_window_closed_over_a_video_collects_what_was_watched_to_the_end(int seconds, int chests)
    {
        var goldBefore = Player.gold;
        var shown = OpenChest();
        RunSeconds(seconds);
        // The game is restarted without the video being closed, so the reward has to be found from
        // what was saved.
        RestartGame();
        Assert.Equal(goldBefore + chests * shown.Sum(reward => reward.QuantityOf(gold)), Player.gold);
        Assert.Equal(chests, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);
    }

    [Fact]
    public void An_endless_flight_tells_of_the_weeks_best()
    {
        tally.hasBestScore = true;
        Data.dataSubmitScoreEndlessMode = new(Outcome(), new()) { endlessModeRewardData = new(new()) };
        ReturnFrom(GamePlayMode.Endless);
        // There is no assertion because the wait is the check: the text must appear before
        // RunUntil reaches its limit.
        RunUntil(() => Texts.Contains("This week's best!"));
    }

    [Fact]
    public void An_endless_chests_video_is_counted_apart()
    {
        tally.numberOfAdditionalRewardChest = 1;
        Data.dataSubmitScoreEndlessMode = new(Outcome(), new()) { endlessModeRewardData = new(new()) };
        ReturnFrom(GamePlayMode.Endless);
        TapWhenReady("Next");
        TapWhenReady("Open");
        // Three seconds are less than a whole video, so the log line must be written without
        // waiting for the end.
        RunSeconds(3);
        Assert.Contains(ReadLog("analytics"), line => line.Contains("additional_reward_endless"));
    }

    [Fact]
    public void A_chest_waits_while_there_is_no_video()
    {
        // Uses up the videos one by one, playing each for its full duration, until none is ready
        // when the chest is opened.
        while (AdsMediation.Instance.IsRewardedVideoReady())
        {
            AdsMediation.Instance.ShowRewardedVideo();
            RunSeconds(TipCard.Duration + 0.1f);
            PressBack();
        }
        OpenChest();
        RunSeconds(1);
        Assert.Contains(Loc.Get("Error/Video is not available"), Texts);

        // Time passes in two ways: the clock jumps ahead six minutes, then the game runs for 70
        // seconds. Afterwards the same chest must still be there and open with a video.
        TestClock.Move(TimeSpan.FromMinutes(6));
        RunSeconds(70);
        TapWhenReady("Open");
        RunSeconds(7);
        PressBack();
        RunSeconds(1);
        Assert.Equal(1, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);
    }

    [Fact]
    public void A_chest_whose_result_the_window_closed_on_waits_at_the_next_until_it_is_declined()
    {
        tally.numberOfAdditionalRewardChest = 1;
        ShowStoryResult();
        TapWhenReady("Next");
        var contents = Contents();
        RestartGame();
        Assert.False(Data.gamePlayAdditionalRewardData.hasReward); // The next battle drops none, as one of the two would be lost.

        // The second battle brings no chest of its own, so the one offered after it can only be
        // the one left from before, and its contents must match.
        tally.numberOfAdditionalRewardChest = 0;
        ShowStoryResult();
        TapWhenReady("Next");
        RunSeconds(3);
        Assert.Equal(contents, Contents());
        PressBack();
        RunUntil(() => !ApplicationManager.IsShowingGameOver);
        RestartGame();

        // The back key has declined the chest, and the restart must not revive it: "Next" now
        // leads out without an offer.
        ShowStoryResult();
        TapWhenReady("Next");
        RunUntil(() => !ApplicationManager.IsShowingGameOver);

        // Turns the rewards into plain tuples, which compare by value and so can be matched across
        // a restart. A reward that is no item becomes a pair of nulls.
        static List<(ItemInfo.ItemID?, int?)> Contents() =>
            Scenes
                .FindAll<AdditionalRewardNoticePanelController>()
                .Single()
                .GetRewards()
                .ConvertAll(reward => (reward.AsItem?.infoId, reward.AsItem?.quantity));
    }

    [Fact]
    public void What_lies_beside_a_chest_stays_there_as_the_chest_is_offered()
    {
        (tally.diamond, tally.numberOfAdditionalRewardChest) = (3, 1);
        ShowStoryResult();
        RunUntil(() => Scenes.FindAll<PanelItemCollectedController>().Count == 1);
        var cells = Scenes.FindAll<PanelItemCollectedController>()[0].content.Children;
        // ToList takes the positions now. Left as a query it would be evaluated only in the last
        // assertion, and the positions would be compared with themselves.
        var places = cells.Select(cell => cell.Rect.AnchoredPosition).ToList();

        TapWhenReady("Next");
        Assert.Single(Scenes.FindAll<AdditionalRewardNoticePanelController>());
        Assert.Equal(places, cells.Select(cell => cell.Rect.AnchoredPosition));
    }

    [Fact]
    public void Hasty_presses_of_the_back_key_decline_no_chest_unseen()
    {
        tally.numberOfAdditionalRewardChest = 1;
        ShowStoryResult();
        RunUntil(() => PressBackKeyController.instance.NextAction != null);
        // Four presses without a wait carry the player past the result, but must stop at the
        // chest; Single on the notice shows that it is still open.
        for (var press = 0; press < 4; press++)
            PressBack();
        var notice = Scenes.FindAll<AdditionalRewardNoticePanelController>().Single();

        // The back key declines the chest only after its cells have grown to full size and a short
        // while has passed, hence both waits before the next press.
        RunUntil(() => notice.panelReward.content.Children.All(cell => cell.Scale.X >= 1));
        RunSeconds(0.5f);
        PressBack();
        RunUntil(() => !ApplicationManager.IsShowingGameOver);
    }

    [Fact]
    public void A_chest_that_closes_by_itself_counts_down_first()
    {
        tally.numberOfAdditionalRewardChest = 1;
        ShowStoryResult();
        TapWhenReady("Next");
        var notice = Scenes.FindAll<AdditionalRewardNoticePanelController>().Single();

        // The countdown is started directly with 2.5 seconds. The label rounds up to "3", reaches
        // "0" and is still readable then; the notice goes only afterwards.
        notice.StartRoutine(GameOverWithChestController.AutoHidePanel(notice, 2.5f));
        Assert.Equal("3", notice.txtTimer.Text);
        RunSeconds(3.2f);
        Assert.Equal("0", notice.txtTimer.Text);

        RunSeconds(1);
        Assert.Empty(Scenes.FindAll<AdditionalRewardNoticePanelController>());
        // Closing by itself counts as declining, not as opening.
        Assert.Equal(0, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void A_VIP_chest_opens_once_by_itself_even_for_a_hasty_player(bool hasHadGold, int rewards)
    {
        // A first gold chest is drawn beforehand. Without it the player's first chest holds a
        // single reward, the 200 gold checked below; with it the chest holds three.
        if (hasHadGold)
            Data.gamePlayAdditionalRewardData.info.GenerateGoldRewards(0);
        Player.vipData.vipLevel = Info.vipInfo.FindFirstVipLevelWithFreeVideoRewardBox();
        tally.numberOfAdditionalRewardChest = 1;
        var goldBefore = Player.gold;
        ShowStoryResult();

        // It is credited before it is shown, so that a game that closes meanwhile loses nothing.
        var gold = Player.gold;
        if (!hasHadGold)
            Assert.Equal(goldBefore + 200, gold);
        // Taps at the first moment the button can be hit, without the pause that TapWhenReady
        // makes, to imitate a hasty player. Find gives the default value as long as there is no
        // match.
        Tappable next = default;
        RunUntil(() => (next = UiProbe.Tappables().Find(target => target.Text == "Next")) != default);
        Finger.Tap(next.Point);
        RunSeconds(2);

        // The chest was credited before the tap, so neither the tap nor the opening shown
        // afterwards may add to the gold again.
        Assert.Equal(gold, Player.gold);
        Assert.Equal(
            rewards,
            Loot.content.GetAllInChildren<RewardCellController>().Count(cell => cell.imgVIP.Node.ActiveSelf)
        );
        Assert.Equal(1, Data.gamePlayAdditionalRewardData.numberOfRewardReceived);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_egg_from_the_chest_that_a_full_nest_sends_to_the_mail_box_is_announced(bool isVip)
    {
        MenuCheats.Advance(maps: 20, level: 12);
        // Only eggs remain among the possible rewards, so that the chest has to hold one instead
        // of leaving it to chance.
        Data.gamePlayAdditionalRewardData.info.additionalRewards.RemoveAll(reward =>
            reward.type != GamePlayAdditionalReward.Type.Egg
        );
        // One egg for each slot fills the nest, so there is no room for the one from the chest.
        Data.inventoryData.AddStackableItem(silverEgg, Data.inventoryData.eggStoreData.slots.Count);
        if (isVip)
        {
            // Gets the gold-only first chest out of the way, as it would hold no egg.
            Data.gamePlayAdditionalRewardData.info.GenerateGoldRewards(0);
            Player.vipData.vipLevel = Info.vipInfo.FindFirstVipLevelWithFreeVideoRewardBox();
            tally.numberOfAdditionalRewardChest = 1;
            ShowStoryResult();
        }
        else
        {
            OpenChest();
            RunSeconds(7);
            PressBack();
        }

        RunUntil(() => Shows(Loc.Get("UI/checkMailBox")), timeLimit: 10);
        Assert.True(Home.homeScreenResponse.newMailCount > 0);
    }

    [Fact]
    public void A_full_nest_takes_no_egg_from_a_flight_and_the_result_says_so()
    {
        OpenMenu();
        // Adds just as many eggs as there are empty slots, so the nest is full before the battle
        // begins.
        Data.inventoryData.AddStackableItem(silverEgg, Data.inventoryData.eggStoreData.numberOfEmptySlot);
        new BattlePlan { Mode = GamePlayMode.Endless }.Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(Screen.Size / 2);
        // This battle is really running, so the egg goes into its own collection and not into the
        // tally of this class.
        GamePlayManager.instance.collectionInfo.numberOfEgg = 1;
        GamePlayManager.instance.SetUpEndGame(false);

        RunUntil(() => Shows(Loc.Get("Result/NestFull")));
        // Unlike an egg from a chest, one from a flight is not sent to the mail box when the nest
        // is full.
        Assert.Empty(Data.mailBoxData.listMails);
    }

    [Fact]
    public void A_video_multiplies_the_gold_once()
    {
        (tally.basicGold, tally.gold) = (300, 360);
        var goldBefore = Player.gold;
        ShowStoryResult();

        TapWhenReady("+360");
        RunSeconds(7);
        PressBack();

        // The gold is noted before the result comes up, so the rise of exactly 360 is the video's
        // alone. With the offer gone from the screen it cannot be taken twice.
        Assert.Equal(goldBefore + 360, Player.gold);
        Assert.Equal(1, Data.videoAdData.coinDropRVCount);
        Assert.DoesNotContain("+360", Texts);
    }

    [Fact]
    public void The_raid_box_counts_every_bar()
    {
        tally.BossRaidMultiplier = 6;
        Data.dataSubmitScoreBossRaid = new(Outcome(), new());
        ReturnFrom(GamePlayMode.BossRaid);

        // The waits follow one another, so the texts have to be met in this order while the count
        // climbs to 6.
        foreach (var count in new[] { "x1", "x2", "x6" })
            RunUntil(() => Texts.Contains(count));
        Scenes.FindAll<PanelGiftBox_BossRaid>().Single().ShowWhenClearMap();
        Assert.True(Texts.Contains("Cleared") && !Texts.Contains("x6"));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void A_raid_names_the_days_best_and_lists_its_coins(int barsBroken, bool hasCoins)
    {
        OpenMenu();
        (tally.score, tally.hasBestScore, tally.BossRaidMultiplier) = (900, true, barsBroken);
        WSPostScoreStoryModeResponse? reply = null;
        // The answer arrives later through the callback, so the result may be built only once
        // reply is set; the "!" below relies on that wait.
        WebserviceHelper.Instance.PostScoreBossRaid(tally, (_, _, answer) => reply = answer);
        RunUntil(() => reply != null);
        Data.dataSubmitScoreBossRaid = new(Outcome(), reply!);

        ReturnFrom(GamePlayMode.BossRaid);
        // The condition has a side effect: it presses the back key each time it is checked, to get
        // past whatever comes before the buttons.
        RunUntil(() =>
        {
            PressBack();
            return Shows("Next");
        });

        Assert.Contains("Today's best!", Texts);
        // One broken bar pays coins and leaves a reward cell; with none broken the list is empty
        // and the explaining text takes its place.
        Assert.Equal(hasCoins, Loot.content.GetAllInChildren<RewardCellController>().Any());
        Assert.Equal(!hasCoins, Shows("Nothing this time.\nEach health bar that you break pays boss coins."));
    }

    [Fact]
    public void A_filled_daily_box_opens_and_the_last_one_leaves_a_countdown()
    {
        var limit = Info.endlessModeInfo.dailyBattleGiftBoxInfo.limitPoint;
        // The points run from 20 below the limit up to the limit, so this battle is the one that
        // fills the box. The 3600 seconds match the hour by which the clock is moved below.
        var reply = new WSEndlessModeRewardData
        {
            limitPoint = limit,
            startPoint = limit - 20,
            endPoint = limit,
            canGetCurrentReward = true,
            rewardAvailableTimeLeft = 3600,
            rewards = [new(diamond, 5)],
        };
        Data.dataSubmitScoreEndlessMode = new(Outcome(), new()) { endlessModeRewardData = new(reply) };
        var diamonds = Player.diamond;
        ReturnFrom(GamePlayMode.Endless);

        RunUntil(() => TopPopup is RewardDetailPanelController);
        RunSeconds(2);
        PressBack();

        RunUntil(() => Texts.Contains("More gifts in"));
        // The popup shows five diamonds but must not add them to the balance by itself.
        Assert.Equal(diamonds, Player.diamond);

        TestClock.Move(TimeSpan.FromHours(1));
        RunUntil(() => !Texts.Contains("More gifts in"));
    }

    [Fact]
    public void The_raid_clock_runs_out_once()
    {
        new BattlePlan { Mode = GamePlayMode.BossRaid }.Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        var (timer, endings) = (GamePlayManager.instance.bossRaidTimer, 0);

        timer.StartCountdown(12, () => endings++);
        RunSeconds(11.5f);
        // After 11.5 of 12 seconds half a second is left, which the clock rounds up to "1". The
        // further three seconds run well past zero to show that the ending is not called again.
        Assert.Equal(("1", 0), (timer._textClock.Text, endings));
        RunSeconds(3);
        Assert.Equal(1, endings);
    }

    [Fact]
    public void A_video_multiplies_the_tokens_that_a_battle_brought()
    {
        OpenMenu();
        // Set by hand, since no battle has been played that would have chosen the mode.
        gamePlayMode = GamePlayMode.Endless;
        var offer = ResultLayout.TokenOffer();
        (offer.gamePlayMode, offer.tokenId) = (GamePlayMode.Endless, FortuneToken);
        Kit.Canvas(Node.Create("Offer"), order: 90).With(offer);

        // The fields named after gold carry tokens here. 30 and a bonus of 6 make 36; times 4 that
        // is 144, so the video adds 108. With 9 of 10 videos used, "(1)" is left.
        offer.Load(goldCollected: 30, bonusGold: 6, bonusMultiplier: 4, collected: 9, maxTimes: 10);
        Assert.Equal(
            ("x4", "+108", "(1)"),
            (offer.txtGoldMultiplier.Text, offer.txtBonusGold.Text, offer.txtLimit.Text)
        );
        offer.Show();
        RunSeconds(2);
        TapWhenReady("x4");
        RunSeconds(7);
        PressBack();
        RunSeconds(1);
        Assert.Equal((108, false), (Player.GetStackableItemNum(FortuneToken), offer.watchAdsHolder.ActiveSelf));
        Assert.Equal(("36", true), (offer.goldCollected.txtQuantity.Text, offer.txtBonusPostGold.Node.IsActive));

        // At 10 of 10 the limit is reached and the video is no longer offered.
        offer.Load(30, 6, bonusMultiplier: 4, collected: 10, maxTimes: 10);
        Assert.False(offer.watchAdsHolder.ActiveSelf);
        offer.TestAnim();
        Assert.Equal("0", offer.goldCollected.txtQuantity.Text);
        // The number runs up from 0 to the multiplied 144, and a little over a second is enough
        // for it to arrive.
        RunSeconds(1.1f);
        Assert.Equal("144", offer.goldCollected.txtQuantity.Text);
    }

    [Fact]
    public void The_raid_that_comes_up_where_Next_was_leaves_a_second_to_notice()
    {
        MenuCheats.Advance(maps: 40, level: 25);
        OpenMenu();
        WSPostScoreStoryModeResponse? reply = null;
        (tally.score, tally.hasBestScore, tally.BossRaidMultiplier) = (900, true, 1);
        WebserviceHelper.Instance.PostScoreBossRaid(tally, (_, _, answer) => reply = answer);
        RunUntil(() => reply != null);
        Data.dataSubmitScoreBossRaid = new(Outcome(), reply!);
        ReturnFrom(GamePlayMode.BossRaid);
        RunUntil(() =>
        {
            PressBack();
            return Shows("Next");
        });
        TapWhenReady("Next");
        // The pointer has not moved since "Next" was tapped, and "Play" now lies beneath it.
        RunUntil(() => UiPointer.HitTest(Input.PointerPosition)?.Name == "Play");
        RunSeconds(0.6f);
        // HitTest already finds the button, but HearerAt returns nothing until about a second has
        // passed, so a second quick tap cannot start the raid by accident.
        Assert.Null(UiPointer.HearerAt(Input.PointerPosition));
        RunSeconds(0.4f);
        Assert.Equal("Play", UiPointer.HearerAt(Input.PointerPosition)?.Name);
    }

    /// <summary>
    /// Takes the first tappable node whose text contains the given part, so a short text may match
    /// more than intended. The node is looked up again after the pause, as the screen may have
    /// changed meanwhile.
    /// </summary>
    private static void TapWhenReady(string text)
    {
        RunUntil(() => UiProbe.Tappables().Exists(target => UiProbe.TextOf(target.Node).Contains(text)));
        RunSeconds(0.3f);
        Finger.Tap(UiProbe.Tappables().First(target => UiProbe.TextOf(target.Node).Contains(text)).Node);
    }

    /// <summary>
    /// Needs the Data field for the mode to be filled beforehand. The mode and the tally's chest
    /// are put in place before LoadMenu, as the menu picks them up on loading; it returns once the
    /// result is showing.
    /// </summary>
    private void ReturnFrom(GamePlayMode mode)
    {
        (gamePlayMode, Data.mainMenuDefaultScreen) = (mode, MainMenuDefaultScene.Home);
        BonusChest.Keep(tally);
        MenuCheats.SkipIntroductions();
        LoadMenu();
        RunUntil(() => ApplicationManager.IsShowingGameOver);
    }

    private void ShowStoryResult()
    {
        Data.dataSubmitScoreStoryMode = new(Outcome(), new());
        ReturnFrom(GamePlayMode.StoryMode);
    }

    /// <summary>
    /// Returns the rewards as they were shown before opening and leaves the video running, so that
    /// the caller decides whether to finish it, break it off or restart the game. The optional
    /// first tap is made on the notice before "Open".
    /// </summary>
    private List<WSRewardData> OpenChest(string? firstTap = null)
    {
        tally.numberOfAdditionalRewardChest = 1;
        ShowStoryResult();
        TapWhenReady("Next");
        var shown = Scenes.FindAll<AdditionalRewardNoticePanelController>().Single().GetRewards();
        if (firstTap != null)
            TapWhenReady(firstTap);
        TapWhenReady("Open");
        return shown;
    }
}
