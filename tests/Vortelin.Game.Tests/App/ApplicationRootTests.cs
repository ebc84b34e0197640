/*
 * Exercises the application's central manager: the turn of the day, saving on leaving, reminders,
 * reports, and the rewards of levels and seasons. Most tests change the player's data directly,
 * call the manager or let the clock run, and then read the data or the logs. The game is already
 * running when a test begins, so one that replaces a service calls StartGame again. Mails are the
 * usual evidence of a reward, which is why their number is noted or the box emptied beforehand.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class ApplicationRootTests : GameTest
{
    private static ApplicationManager App => ApplicationManager.instance;

    [Fact]
    public void Days_are_applied_once_and_a_midnight_that_was_slept_through_at_the_next_look()
    {
        var arrivals = 0;
        ApplicationManager.onNewDayArrived += () => arrivals++;
        App.SetServerDate(Now);
        Assert.Equal(new DateTime(2027, 3, 10), Data.lastLogedInDate);
        Assert.Equal(new DateTime(2027, 3, 11), App.newDayServerInLocal);

        // Marks the day as partly used. The same date applied again must neither clear the 4
        // battles nor refill the spent refresh.
        Data.todayGamePlayCount = 4;
        (Player.hasFreeDailyShopRefreshPerk, Player.freeDailyRefreshUseCount) = (true, 0);
        App.SetServerDate(Now);
        Assert.Equal((4, false), (Data.todayGamePlayCount, Player.CanUseDailyRefreshPerk()));

        // Two midnights pass in one jump, yet the new day arrives once and the date goes straight
        // to the 12th.
        TestClock.Move(TimeSpan.FromDays(2));
        RunSeconds(2);
        Assert.Equal((1, 0, new DateTime(2027, 3, 12)), (arrivals, Data.todayGamePlayCount, Data.lastLogedInDate));
        Assert.Equal(Info.dailyShopFreeRefreshCount, Player.freeDailyRefreshUseCount);

        // With the countdown stopped, the midnight to the 13th goes unnoticed. After it starts
        // again, the next one brings a single arrival and the 14th.
        App.StopCountdownNewDay();
        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);
        Assert.Equal((1, false), (arrivals, App.IsCountdownNewDayActive()));
        App.StartCountdownNewDay();
        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);
        Assert.Equal((2, new DateTime(2027, 3, 14)), (arrivals, Data.lastLogedInDate));
    }

    [Theory, InlineData(SceneNames.MainMenu, true), InlineData(SceneNames.GamePlay, false)]
    public void A_press_sparkles_outside_battles(string scene, bool sparkles)
    {
        // An empty scene under the real name is enough, since the effect depends on which scene is
        // loaded.
        Scenes.Register(scene, _ => { });
        Scenes.Load(scene);
        RunFrames();

        Input.SendPress(new(200, 900));
        RunFrames(2);

        Assert.Equal(sparkles, App._fxTouch.sparkle.Count > 0);
        // The effect must stand within 1 of the press, and where presses don't sparkle it must not
        // have moved there.
        Assert.Equal(sparkles, Vector2.Distance(App._fxTouch.Node.Rect.ScreenArea.Center, new(200, 900)) < 1);
    }

    /// <summary>
    /// A pause saves in the menu, and only while saving is enabled. Quitting saves even when it is
    /// disabled or a battle runs, but not in the tutorial.
    /// </summary>
    [Theory]
    [InlineData(SceneNames.MainMenu, true, true, true)]
    [InlineData(SceneNames.MainMenu, false, false, true)]
    [InlineData(SceneNames.GamePlay, true, false, true)]
    [InlineData(SceneNames.Tutorial, true, false, false)]
    public void Leaving_saves_where_it_is_safe(string scene, bool enableSave, bool savesOnPause, bool savesOnQuit)
    {
        var network = new SocialScreens();
        AdjustServices = services => services with { Social = network };
        StartGame();

        // Raises the gold in memory, leaves, and starts the game anew from what was stored. The
        // new amount comes back only if leaving wrote it.
        bool IsSavedBy(Action leave)
        {
            Scenes.Register(scene, _ => { });
            Scenes.Load(scene);
            RunFrames();
            // The network tells the game whether it is visible again, and a false here stands for
            // a screen that still covers it.
            network.ShowGame(enableSave);
            var gold = ++Player.gold;
            leave();
            StartGame();
            return Player.gold == gold;
        }

        Assert.Equal(savesOnPause, IsSavedBy(() => GameLoop.SetPaused(true)));
        Assert.Equal(savesOnQuit, IsSavedBy(QuitGame));
    }

    [Fact]
    public void Reminders_keep_ten_minutes_apart_and_only_eggs_may_repeat()
    {
        (ENUM_NOTI Kind, int Delay, string Name)[] reminders =
        [
            (ENUM_NOTI.EGG_HATCHED, 1000, "sent"),
            (ENUM_NOTI.EGG_HATCHED, 1599, "near"),
            (ENUM_NOTI.EGG_HATCHED, 1600, "sent"),
            (ENUM_NOTI.TREASURE_HUNT, 3000, "sent"),
            (ENUM_NOTI.TREASURE_HUNT, 9000, "second"),
        ];
        foreach (var (kind, delay, name) in reminders)
            App.ScheduleNotification(kind, name, "", delay, checkScheduleOverlap: true);

        var scheduled = ReadLog("notifications").Where(line => line.Contains(" in ")).ToList();
        Assert.Equal(3, scheduled.Count);
        Assert.All(scheduled, line => Assert.Contains("sent", line));
    }

    [Fact]
    public void Lifetime_minutes_are_reported_up_to_the_thirtieth()
    {
        // 1790 seconds are 10 short of minute 30. The run of 75 goes on past 1860, so minute 31 is
        // reached as well and must not be reported.
        Data.timeSpentInSecond = 1790;
        RunSeconds(75);
        Assert.EndsWith(
            "value_minute=30",
            Assert.Single(ReadLog("analytics"), line => line.Contains("event lifetime"))
        );
    }

    [Fact]
    public void Vip_points_bring_the_gifts_and_stamina_of_every_level_crossed()
    {
        var levels = GameInformation.instance.vipInfo.levels;
        var (mails, stamina) = (Data.mailBoxData.listMails.Count, Player.staminaInfo.stamina);
        // The points lead from level 0 to level 2 in one step, so the gifts of level 1 must not be
        // skipped. Each gift is a mail of its own, and the stamina grows by the difference between
        // the two limits.
        App.ReceiveReward(new WSRewardData(ItemID.vipPoint, levels[2].vipPoint));

        Assert.Equal(2, Player.vipData.vipLevel);
        Assert.Equal(mails + levels[1].gift.Count + levels[2].gift.Count, Data.mailBoxData.listMails.Count);
        Assert.Equal(stamina + levels[2].staminaLimitBonus - levels[0].staminaLimitBonus, Player.staminaInfo.stamina);
    }

    [Fact]
    public void A_rollover_mails_what_was_reached_and_draws_six_new_missions_a_week()
    {
        // The first reset gives a known season, and the second, below, is the rollover under test.
        App.ResetSeasonPass();
        var pass = Player.seasonPassData;
        pass.paid = true;
        pass.currentStep = 5;
        // Five levels with a free and a premium reward make ten at most. They are worked out
        // before the reset, which replaces the pass.
        var reached = (pass.rewards ?? []).Take(5).SelectMany(level => new[] { level.freeReward, level.premiumReward });
        var due = reached.Count(reward => ItemInfo.IsItemACollectibleReward(reward.reward));
        Data.mailBoxData.listMails.Clear();

        App.ResetSeasonPass();
        // Makes sure that the count below compares real rewards and not zero with zero.
        Assert.InRange(due, 5, 10);
        Assert.Equal(due, Data.mailBoxData.listMails.Count);
        var weeks = Data.missionData.currentWeeklyMissions;
        Assert.All(weeks, week => Assert.InRange(week.Count, 5, 6));
        // The ids are compared across the weeks, so a mission may not return later in the season
        // either.
        Assert.Distinct(weeks.SelectMany(week => week).Select(mission => mission.missionId));
    }

    [Fact]
    public void Each_reward_of_a_seasons_unclaimed_missions_comes_in_a_mail()
    {
        App.ResetSeasonPass();
        // Copied to a list, because the reset draws new missions while the old ones are still
        // needed for the comparison.
        var missions = Data.missionData.currentWeeklyMissions.SelectMany(week => week).ToList();
        missions.ForEach(mission => mission.ForceComplete());
        var rewards = missions.SelectMany(mission => mission.GetMissionInfo()!.rewards);

        App.ResetSeasonPass();

        // The amounts of experience are compared one by one and in order, so rewards merged into
        // one mail would fail. Mails without experience count as 0 and are left out.
        Assert.Equal(
            rewards.Where(reward => reward.item == ItemInfo.ItemID.exp).Select(reward => reward.numberOfRewardItem),
            Data.mailBoxData.listMails.Select(mail => mail.reward?.QuantityOf(ItemInfo.ItemID.exp) ?? 0)
                .Where(exp => exp > 0)
        );
    }

    /// <summary>A social network whose own screens can cover the game.</summary>
    private sealed class SocialScreens : ISocialNetwork
    {
        public Action<bool> ShowGame { get; private set; } = _ => { };

        public bool IsInitialized { get; private set; }

        public bool IsLoggedIn => false;

        public string UserId => "";

        public string AccessToken => "";

        public void Init(Action? onInitComplete, Action<bool>? onGameShown)
        {
            IsInitialized = true;
            // Keeps the game's callback for the test to call. If none is given, the earlier one
            // stays, which at first does nothing.
            ShowGame = onGameShown ?? ShowGame;
            onInitComplete?.Invoke();
        }

        public void ActivateApp() { }

        public void LogIn(string permission, Action<FBAPILoginResult> onResult) { }

        public void LogOut() { }

        public void GetFirstName(Action<string?> onResult) => onResult(null);

        public void GetAvatarUrl(string userId, float width, Action<string?> onResult) => onResult(null);
    }
}
