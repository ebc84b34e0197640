/*
 * Plays through the season tab as a player would: claiming missions and track rewards, crossing
 * midnight, going offline and buying the pass. Most tests call OpenSeason, which prepares the
 * save, starts a season and only then opens the menu and its mission tab. They act on the panel's
 * controllers, run the game for a while so that claims and animations can end, and compare the
 * season and mission data. PassADay moves the shared test clock, which makes the game roll its
 * daily and monthly records over.
 */
namespace Vortelin.Tests;

public sealed class SeasonScreenTests : MenuTest
{
    /// <summary>
    /// Key of an empty scene, used to be away from the menu when the day changes.
    /// </summary>
    private const string Elsewhere = nameof(Elsewhere);

    private static SeasonPassData Season => Player.seasonPassData;

    /// <summary>
    /// Fetched from the hub at each use, since reloading the menu builds another panel; the type
    /// check fails early if there is none.
    /// </summary>
    private static SeasonPassPanel Panel => Assert.IsType<SeasonPassPanel>(Hub.seasonPassPanel);

    /// <summary>
    /// Read afresh at each use, because midnight replaces the missions behind the cells.
    /// </summary>
    private static DailyMissionListRowController FirstDaily => Panel.missionController.missionTab.listDailyMissions[0];

    [Fact]
    public void A_cell_pays_once_however_often_it_is_tapped_and_can_claim_the_next_days_mission()
    {
        OpenSeason();
        for (var day = 1; day <= 2; day++)
        {
            FirstDaily.ForceFillData();
            FirstDaily.OnButtonClick();
            RunSeconds(1);
            // The second tap falls after the first claim has begun. The total of 10 points per day
            // shows that it adds nothing.
            FirstDaily.OnButtonClick();
            RunSeconds(4);
            Assert.Equal((true, 10 * day), (FirstDaily.missionDetail.isClaimedReward, Season.currentPoint));
            Assert.Equal($"{10 * day}/100", Panel.horizontalProgressBar.textCurrentPoint.Text);
            PassADay();
        }
    }

    [Fact]
    public void The_starter_missions_say_how_many_are_left_and_not_only_those_on_show()
    {
        MenuCheats.Advance(maps: 20, level: 8);
        OpenMenu();
        OpenTab();
        var hint = Panel.missionController.starterHint;
        var left = Data.missionData.currentMissions.Count;
        // The spaces around the number keep a 3 from being found inside 13.
        Assert.Contains($" {left} ", hint.Text);

        Panel.missionController.missionTab.listStarterMissions[0].OnClickButtonClaim();
        Assert.Contains($" {left - 1} ", hint.Text);

        Data.missionData.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        Panel.RefreshUI();
        Assert.False(hint.Node.IsActive);
    }

    [Fact]
    public void A_daily_cell_shows_the_gold_or_diamonds_that_it_pays()
    {
        OpenSeason();
        FirstDaily.ForceFillData();
        // The sum of both currencies lets the test ignore which one the drawn mission pays. Text
        // and balance are taken before the click, as the claim changes them.
        var (shown, balance) = (FirstDaily.textGoodsReward!.Text, Player.gold + Player.diamond);
        FirstDaily.OnButtonClick();
        RunSeconds(4);
        Assert.Equal(shown, $"{Player.gold + Player.diamond - balance}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Midnight_in_the_middle_of_a_claim_pays_the_old_mission_once_and_leaves_the_new_one_open(bool leavesTab)
    {
        OpenSeason();
        FirstDaily.ForceFillData();
        FirstDaily.OnButtonClick();
        if (leavesTab)
            Hub.GoToScreen(ScreenID.Home);
        // The day changes while the claim is still running. The 10 points must arrive for the
        // mission that was clicked, without marking one of the newly drawn missions as claimed,
        // whether or not the tab is still open.
        PassADay();
        RunSeconds(2);

        Assert.DoesNotContain(Data.missionData.dailyMissions, mission => mission.isClaimedReward);
        Assert.Equal(10, Season.currentPoint);
    }

    [Fact]
    public void Opening_the_missions_plays_what_was_done_since_the_last_look_once()
    {
        OpenSeason();
        var mission = Data
            .missionData.currentWeeklyMissions[0]
            .Single(it => it.IsOfType(MissionInfomation.MissionValueType.PlayEndless));
        List<string> heard = [];
        Sound.Started += heard.Add;

        // Three looks at the panel: progress 1 plays the progress sound, an unchanged 1 plays
        // nothing, and reaching the target plays the success sound.
        foreach (var progress in new[] { 1, 1, mission.GetRealTargetValue() })
        {
            mission.Progress = progress;
            Panel.PanelWillAppear();
            RunSeconds(1);
        }

        Assert.Equal(["missionProgress", "missionSuccess"], heard.Where(id => id.StartsWith("mission")));

        heard.Clear();
        // Imitates a save whose finished mission was never recorded as seen; after validation it
        // must not be announced as a fresh success.
        mission.seenProgress = 0;
        Data.ValidateDataAfterLoading();
        Panel.PanelWillAppear();
        Assert.DoesNotContain("missionSuccess", heard);
    }

    [Fact]
    public void Riders_who_are_spared_the_videos_are_not_asked_to_watch_any()
    {
        const int WatchVideos = 2013;
        var mission = new WSOrderedMissionDetail { missionId = WatchVideos, targetValue = 2 };
        Assert.Equal("Watch 2 videos.", mission.Description);

        // The mission and its target stay the same; only the wording follows the player's
        // exemption from videos.
        Player.CanRemoveAdsReward = true;
        Assert.Equal("Take 2 video rewards.", mission.Description);
    }

    [Theory]
    [InlineData(MissionInfomation.MissionValueType.PlayEndless, true)]
    [InlineData(MissionInfomation.MissionValueType.KillBoss, true)]
    [InlineData(MissionInfomation.MissionValueType.FeedPet, false)]
    public void Missions_of_endless_battles_introduce_them(MissionInfomation.MissionValueType type, bool introduces) =>
        Assert.Equal(introduces, SeasonPassMissionController.CanMissionTypeTriggersIntroduction(type));

    [Fact]
    public void A_finished_weekly_mission_stays_listed_and_shows_its_details()
    {
        OpenSeason();
        var tab = Panel.missionController.missionTab;
        var weekly = tab.listWeeklyMissions[0];
        weekly.ForceFillData();
        weekly.OnButtonClick();
        // The claim has to finish before the refresh, which is what lists the mission among the
        // finished ones.
        RunSeconds(5);
        tab.RefreshCompletedWeeklyMissionUI();

        tab.containerFinishedMissions.Children[0].GetInChildren<Button>()?.Click();
        RunSeconds(1);

        Assert.True(tab.missionDetailPanel.Node.IsActive);
    }

    [Fact]
    public void A_locked_week_is_worth_the_missions_that_it_will_hold()
    {
        OpenSeason();
        var weeks = Panel.missionController.missionTab.containerLockedMissions;

        // Passes only if there is at least one locked week and they all show the same total.
        Assert.Single(weeks.DistinctBy(week => week.textTotalRewardsCount.Text));
    }

    [Fact]
    public void Every_reward_of_the_track_can_be_claimed()
    {
        OpenSeason();
        Season.paid = true;
        // At 100 points a level this reaches level 30, so that no reward is held back by the
        // level.
        Season.AddPoints(3000);
        foreach (var level in Panel.items)
        {
            // A new egg store for each level keeps earlier egg rewards from filling the slots and
            // blocking later claims.
            Data.inventoryData.eggStoreData = new EggStoreData();
            foreach (var claim in new Action[] { level.OnClaimFree, level.OnClaimPremium })
            {
                claim();
                RunSeconds(0.1f);
                // A claim may open a popup; closing it keeps it from standing in the way of the
                // next one.
                PopupManager.Instance.UnActiveAllPopups();
            }
        }

        var left = Season
            .rewards?.SelectMany(slot => new[] { slot.freeReward, slot.premiumReward })
            .Where(reward => !reward.claim);
        // Random soul stones are the one kind that may remain unclaimed here; another leftover
        // means that its claim does not work.
        Assert.All(left ?? [], reward => Assert.Equal(ItemInfo.ItemID.RandomSoulStone, reward.reward));
        Assert.Equal(7, Hub.GetPerksList().Count);
    }

    [Fact]
    public void Every_reward_of_the_track_says_what_it_is()
    {
        OpenSeason();
        foreach (var level in Panel.items)
        {
            foreach (var ask in new Action[] { level.ShowFreeReward, level.ShowPremiumReward })
            {
                // Closing the popups first ensures that the one found afterwards was opened by
                // this request.
                PopupManager.Instance.UnActiveAllPopups();
                ask();
                Assert.NotNull(TopPopup);
            }
        }
    }

    [Fact]
    public void The_premium_row_pays_only_those_who_have_the_pass()
    {
        OpenSeason();
        Season.AddPoints(200);
        // The order matters: the try without the pass must come first, as the reward can't be
        // claimed again afterwards. Comparing the whole save before and after shows that a refused
        // claim changes nothing at all, not merely the claim flag.
        foreach (var hasPass in new[] { false, true })
        {
            Season.paid = hasPass;
            var held = DataManager.GenerateDataJsonString();
            Panel.items[0].OnClaimPremium();
            Assert.Equal(hasPass, Season.rewards?[0].premiumReward.claim);
            Assert.Equal(hasPass, held != DataManager.GenerateDataJsonString());
        }
    }

    [Fact]
    public void A_rare_pet_left_on_the_track_comes_by_mail_as_a_pet()
    {
        OpenSeason();
        // An empty mailbox lets Assert.Single pick out the mail that the next call sends.
        Data.mailBoxData.listMails.Clear();
        var pets = Data.petData.listPetDetail.Count;
        ApplicationManager.instance.SendSeasonPassRewardToMail(ItemInfo.ItemID.PetRare10, 1);
        Data.mailBoxData.ClaimMail(Assert.Single(Data.mailBoxData.listMails), _ => { });

        Assert.Equal(pets + 1, Data.petData.listPetDetail.Count);
    }

    [Fact]
    public void Offline_the_next_season_is_put_off()
    {
        Settings = Settings with { DeviceIsOffline = true };
        // The game starts after the setting is made, so it is offline from the outset. The reset
        // then keeps the season's id and hides the missions.
        StartGame();
        OpenSeason();
        var season = Player.seasonPassData.ID;
        ApplicationManager.instance.ResetSeasonPass();
        Assert.Equal((season, false), (Player.seasonPassData.ID, Panel.missionPanel.ActiveSelf));
    }

    [Fact]
    public void The_wheels_mission_says_from_which_level_it_can_be_done()
    {
        OpenSeason();
        var tab = Panel.missionController.missionTab;
        var mission = Info.dailyMissionInfos.First(info =>
            info.type == MissionInfomation.MissionValueType.RollLuckyWheel
        );
        // One level short of the wheel, so the button must answer with the required level instead
        // of leading there.
        Player.level = Info.luckyWheelUnlockLevel - 1;
        tab.missionDetailPanel.Show(new WSDailyMissionDetail(mission.id));
        tab.missionDetailPanel.OnClickButtonGo();
        RunSeconds(0.5f);
        Assert.True(Shows(string.Format(Constant.kRequireLevelLuckyWheelMission, Info.luckyWheelUnlockLevel)));
    }

    [Fact]
    public void A_season_that_is_due_offline_waits_behind_a_notice()
    {
        OpenSeason();
        Panel.ShowOffline();
        Assert.False(Panel.missionPanel.ActiveSelf || Panel.rewardPanel.ActiveSelf);
        // With the notice up, neither purchase button may open its dialog. Once a reset succeeds,
        // the missions return, the notice goes, and the same call for the pass opens one.
        Panel.OnSeasonPassBuyOpenClicked();
        Panel.OnPointBuyOpenClicked();
        Assert.Empty(Scenes.FindAll<SeasonPassPurchaseDetailController>());
        Assert.Empty(Scenes.FindAll<SeasonPointPurchaseDetailController>());

        ApplicationManager.instance.ResetSeasonPass();
        Assert.True(Panel.missionPanel.ActiveSelf && !Panel.notificationMask.ActiveSelf);
        Panel.OnSeasonPassBuyOpenClicked();
        Assert.Single(Scenes.FindAll<SeasonPassPurchaseDetailController>());
    }

    [Fact]
    public void Daily_missions_that_a_sign_in_switched_on_get_their_season()
    {
        MenuCheats.Advance(20, 12);
        // Brings the player to the state after the starter missions, but without
        // MenuCheats.StartSeason: opening the menu on the next day has to create season 1 with its
        // 30 levels.
        Data.missionData.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        Data.missionData.initializedNewMissions = true;
        Data.missionData.Init();
        TestClock.Move(TimeSpan.FromDays(1));
        OpenMenu();
        OpenTab();

        Assert.Equal((1, 30), (Season.ID, Season.rewards?.Count));
    }

    /// <summary>A player who stays in the menu, and one who is elsewhere at midnight and loads it anew.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Forty_days_roll_every_record_over_exactly_once_and_the_save_stops_growing(bool reloadsMenu)
    {
        OpenSeason();
        Scenes.Register(Elsewhere, _ => { });
        var (month, sizes) = (Now.Month, new List<int>());
        for (var day = 1; day <= 40; day++)
        {
            FirstDaily.ForceFillData();
            // Taken before midnight for comparison. The first mission is filled but not claimed,
            // so the change of day itself has to pay its 10 points, unless a new month sets the
            // total back to 0.
            var (daily, seasonId, points) = (Data.missionData.dailyMissions, Season.ID, TotalPoints());
            if (reloadsMenu)
                SceneLoader.Instance.LoadLevel(Elsewhere);
            RunUntil(() => !SceneLoader.isLoading);
            PassADay();
            if (reloadsMenu)
                OpenMenu();
            // Remembered before the panel appears, so that the later Assert.Same shows that
            // opening it does not draw the missions a second time.
            var drawn = Data.missionData.dailyMissions;
            Hub.seasonPassPanel?.PanelWillAppear();
            PopupManager.Instance.UnActiveAllPopups();

            sizes.Add(DataManager.GenerateDataJsonString().Length);
            var isNewMonth = Now.Month != month;
            month = Now.Month;
            Assert.NotSame(daily, drawn);
            Assert.Same(drawn, Data.missionData.dailyMissions);
            Assert.Equal(
                (Now.Date, isNewMonth ? seasonId + 1 : seasonId),
                (Data.missionData.currentDailyMissionDate.Date, Season.ID)
            );
            Assert.Equal(isNewMonth ? 0 : points + 10, TotalPoints());
            // Six missions open with each week of the month: day 1 gives (1 + 6) / 7 = 1 week, day
            // 8 gives 2, and day 29 would give 5 but is held at 4, so 24 missions. The tolerance
            // accepts a count that is off by one.
            Assert.Equal(
                6 * Math.Min(4, (Now.Day + 6) / 7),
                MissionTabController.OpenWeeklyMissions.Count(),
                tolerance: 1f
            );
            Assert.True(DailyLoginRewardController.CheckHasReward());
            Assert.Equal(Now.Date, Data.metaEvent_RoadGift?.LastResetDate.Date);
        }

        Assert.Equal(2, Season.ID);
        // Events come and go by the fortnight, so the peaks are compared, once the first road has left its record behind.
        Assert.InRange(sizes.TakeLast(14).Max(), 0, sizes.Skip(12).Take(14).Max() * 1.03);

        // Joins level and points into one number so that a payment that crosses a level still
        // counts as 10: level 3 with 40 points is 340.
        static int TotalPoints() => 100 * Season.currentStep + Season.currentPoint;
    }

    /// <summary>
    /// The save is advanced and the season started before the menu loads, so the panel is built
    /// from the finished state.
    /// </summary>
    private static void OpenSeason()
    {
        MenuCheats.Advance(20, Info.maxLevel);
        MenuCheats.StartSeason();
        OpenMenu();
        OpenTab();
    }

    private static void OpenTab()
    {
        Hub.GoToScreen(ScreenID.Mission);
        RunSeconds(2);
    }

    private void PassADay()
    {
        // Moving the clock alone runs no game code; a little over a second of play lets the game
        // notice the new date.
        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(1.1f);
    }
}
