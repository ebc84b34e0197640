using System.Globalization;
using System.Text.Json.Nodes;

namespace Vortelin.Tests;

/// <summary>Everything that comes once a day, a week or a month does so once, wherever the player is and however the clock is set.</summary>
public class CalendarTests : GameTest
{
    private const string Elsewhere = "Elsewhere";

    private static readonly Dictionary<string, (Action UseUp, Func<bool> IsFresh)> Days = new()
    {
        ["battles"] = (() => Data.todayGamePlayCount++, () => Data.todayGamePlayCount == 0),
        ["time in battle"] = (() => Data.TimePlayBattleInDay++, () => Data.TimePlayBattleInDay == 0),
        ["gift boxes"] = (
            () => Data.endlessModeRewardData.receivedRewardToday++,
            () => Data.endlessModeRewardData.receivedRewardToday == 0
        ),
        ["revives"] = (() => Player.usedFreeReviveCount++, () => Player.usedFreeReviveCount == 0),
        ["videos"] = (() => Data.videoAdData.earnedGoldCount++, () => Data.videoAdData.earnedGoldCount == 0),
        ["counted videos"] = (
            () => CountAdjustStorage.Data.countAdRewardCompleted++,
            () => CountAdjustStorage.Data.countAdRewardCompleted == 0
        ),
        ["wheel"] = (() => Data.luckyWheelData.numberOfFreeRoll = 0, () => Data.luckyWheelData.numberOfFreeRoll > 0),
        ["shop claim"] = (
            () => Data.FreeDailyData.Minus(FreeDailyType.GoldShop, 1),
            () => Data.FreeDailyData.IsFreeDaily(FreeDailyType.GoldShop)
        ),
        ["battle chests"] = (
            () => Data.gamePlayAdditionalRewardData.LogReceivedReward(),
            () => Data.gamePlayAdditionalRewardData.numberOfRewardReceived == 0
        ),
        ["token drops"] = (
            () => Data.ListDropTokenDailyTracker.Add(new() { Key = "", Count = 1 }),
            () => Data.ListDropTokenDailyTracker.Count == 0
        ),
        ["login gift"] = (
            () => Data.dailyLoginRewardData.lastReceiveRewardDate = Data.calendar.Today,
            DailyLoginRewardController.CheckHasReward
        ),
        ["missions"] = (
            () => Data.missionData.dailyMissions.ForEach(mission => mission.isClaimedReward = true),
            () => !Data.missionData.dailyMissions.Exists(mission => mission.isClaimedReward)
        ),
        ["road"] = (() => Road.countMaxRefreshDaily = 0, () => Road.countMaxRefreshDaily == Road.maxRefreshDaily),
        ["raid"] = (
            () => Refreshed(Raid).CurrentAttempt = 0,
            () => Refreshed(Raid).CurrentAttempt == Raid.TotalAttempt
        ),
        ["offer"] = (
            () => Offer(SpecialOfferPackType.DailyOffer).MarkBought("x"),
            () => !Offer(SpecialOfferPackType.DailyOffer).HasBought("x")
        ),
    };

    private static readonly Dictionary<string, (Action UseUp, Func<bool> IsFresh)> Weeks = new()
    {
        ["super bonus"] = (
            () => Data.shopData.superBonusData.numberOfRewardCollected = 1,
            () => Data.shopData.superBonusData.numberOfRewardCollected == 0
        ),
        ["tower"] = (
            () => (Data.dungeonTowerOfTrialsData.currentKey, Data.dungeonTowerOfTrialsData.canRefreshFree) = (0, false),
            () => Data.dungeonTowerOfTrialsData.CanReset
        ),
        ["league"] = (
            () =>
            {
                ApplicationManager.instance.GenerateLeaderboard(null);
                Data.bestScoreInWeek2 = 77;
            },
            () =>
            {
                ApplicationManager.instance.GenerateLeaderboard(null);
                return Data.bestScoreInWeek2 != 77;
            }
        ),
        ["raid coins"] = (() => Refreshed(Raid).BossCoin = 40, () => Refreshed(Raid).BossCoin == 0),
        ["weekly offer"] = (
            () => Offer(SpecialOfferPackType.WeeklyOffer).MarkBought("x"),
            () => !Offer(SpecialOfferPackType.WeeklyOffer).HasBought("x")
        ),
    };

    private readonly int season;

    public CalendarTests()
    {
        Scenes.Register(Elsewhere, _ => { });
        MenuCheats.Advance(20, 12);
        MenuCheats.StartSeason();
        season = Player.seasonPassData.ID;
        ComeBack();
        UseUp();
    }

    private static MetaEvent_RoadGiftData Road =>
        Data.metaEvent_RoadGift ?? throw new InvalidOperationException("There is no road.");

    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    private static string Fresh =>
        string.Join(", ", Days.Concat(Weeks).Where(entry => entry.Value.IsFresh()).Select(entry => entry.Key));

    /// <summary>The running events with the player's progress.</summary>
    private static string Events =>
        string.Join('\n', (Data.listGlobalEventData ?? []).Select(record => JsonFieldOnlyMapper.ToJson(record)));

    private static string AllDays => string.Join(", ", Days.Keys);

    private static string Everything => string.Join(", ", Days.Keys.Concat(Weeks.Keys));

    /// <summary>From a Wednesday over a Monday and into the next month, looking in several times a day.</summary>
    [Theory]
    [InlineData("Asia/Shanghai", "2027-03-10")]
    [InlineData("America/Los_Angeles", "2027-03-10")]
    [InlineData("Pacific/Kiritimati", "2027-10-27")]
    [InlineData("Europe/London", "2027-10-27")]
    public void Each_day_week_and_month_turns_once_in_any_zone_and_across_its_clock_changes(string zone, string start)
    {
        TestClock.Zone = TimeZoneInfo.FindSystemTimeZoneById(zone);
        TestClock.Set(DateTime.Parse(start, CultureInfo.InvariantCulture).AddHours(16));
        ComeBack();
        UseUp();
        var (day, seasonNow) = (Now.Date, Player.seasonPassData.ID);

        for (var hour = 0; hour < 24 * 24; hour += 5)
        {
            if (hour % 3 == 0)
                ComeBack(TimeSpan.FromHours(5));
            else
                LookAway(TimeSpan.FromHours(5));

            var expected =
                Now.Date == day ? ""
                : Now.DayOfWeek == DayOfWeek.Monday ? Everything
                : AllDays;
            if (Now.Month != day.Month)
                seasonNow++;
            day = Now.Date;
            Assert.Equal((day, expected, seasonNow), (day, Fresh, Player.seasonPassData.ID));
            UseUp();
        }
    }

    /// <summary>By so many hours the clock is ahead at the start of an evening's visit, the first of its day.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(4, true)]
    [InlineData(24, true)]
    public void A_clock_that_turned_midnight_early_costs_no_day(int hours, bool isGameClosed)
    {
        TestClock.Set(TestClock.UtcNow + (Now.Date.AddHours(46) - Now));
        var right = TestClock.UtcNow;
        TestClock.Set(right.AddHours(hours));
        ComeBack();
        Assert.Equal(AllDays, Fresh);
        UseUp();
        TestClock.Set(right);
        if (isGameClosed)
            ComeBack();
        else
        {
            LookAway(TimeSpan.FromMinutes(1));
            Assert.Equal("", Fresh);
        }

        for (var day = 0; day < 2; day++)
        {
            ComeBack(TimeSpan.FromDays(1));
            Assert.Equal(AllDays, Fresh);
            UseUp();
            ComeBack(TimeSpan.FromMinutes(1));
            Assert.Equal("", Fresh);
        }
    }

    [Fact]
    public void A_correction_by_seconds_over_midnight_begins_no_day_twice()
    {
        LookAway(Now.Date.AddDays(2).AddSeconds(5) - Now);
        Assert.Equal(AllDays, Fresh);
        UseUp();

        TestClock.Set(TestClock.UtcNow.AddSeconds(-20));
        RunSeconds(30);

        Assert.Equal("", Fresh);
        ComeBack(TimeSpan.FromDays(1));
        Assert.Equal(AllDays, Fresh);
    }

    /// <summary>The day on which it is put right has been used up, and one more may have come early.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(7, false)]
    [InlineData(7, true)]
    [InlineData(31, false)]
    public void After_ten_days_with_a_clock_ahead_there_are_as_many_new_days_as_days_pass(int ahead, bool isRestarted)
    {
        var right = TestClock.UtcNow;
        var newDays = 0;
        for (var day = 1; day <= 50; day++)
        {
            TestClock.ComputerStart = isRestarted ? $"{day}" : "";
            TestClock.Set(right.AddDays(day <= 10 ? day + ahead : day));
            ComeBack();
            newDays += Days["login gift"].IsFresh() ? 1 : 0;
            UseUp();
        }
        Assert.Equal(49, newDays);
    }

    /// <summary>One that is hours ahead shows the next date in the evening already.</summary>
    [Theory]
    [InlineData(4, 1, false)]
    [InlineData(4, 1, true)]
    [InlineData(24, 2, false)]
    [InlineData(24, 3, true)]
    [InlineData(7 * 24, 10, false)]
    [InlineData(365 * 24, 3, true)]
    public void No_day_is_lost_or_comes_twice_when_a_clock_is_put_right_before_the_computer_is_restarted(
        int hours,
        int days,
        bool isPutRightInTheGame
    )
    {
        TestClock.ComputerStart = "first";
        var (wrong, newDays, today) = (TimeSpan.FromHours(hours), 0, default(DateTime));
        TestClock.Move(Now.Date.AddHours(22) - Now);
        Look();
        for (var day = 1; day <= 30; day++)
        {
            TestClock.Move(TimeSpan.FromDays(1));
            if (day == 10)
                TestClock.Set(TestClock.UtcNow + wrong);
            if (day == 10 + days && !isPutRightInTheGame)
                TestClock.Set(TestClock.UtcNow - wrong);
            Look();
            if (day == 9 + days && isPutRightInTheGame)
            {
                TestClock.Set(TestClock.UtcNow - wrong);
                Look();
            }
            Assert.InRange(newDays, day < 10 + days ? 1 : day + 1, day + 1);
        }

        void Look()
        {
            newDays += Data.calendar.Today == today ? 0 : 1;
            today = Data.calendar.Today;
        }
    }

    /// <summary>By that clock it is the day before, until its midnight at noon.</summary>
    [Fact]
    public void A_clock_half_a_day_behind_costs_no_day_once_it_is_put_right()
    {
        TestClock.ComputerStart = "first";
        TestClock.Move(Now.Date.AddHours(11) - Now);
        UseUp();

        TestClock.ComputerStart = "second";
        ComeBack(TimeSpan.FromDays(1));
        UseUp();
        TestClock.Set(TestClock.UtcNow.AddHours(-12));
        ComeBack(TimeSpan.FromDays(1));
        Assert.Equal("", Fresh);
        ComeBack(TimeSpan.FromDays(1));
        Assert.Equal(AllDays, Fresh);
        UseUp();
        LookAway(TimeSpan.FromHours(2));
        Assert.Equal(AllDays, Fresh);
        UseUp();

        TestClock.Set(TestClock.UtcNow.AddHours(12));
        ComeBack(TimeSpan.FromMinutes(1));
        Assert.Equal("", Fresh);
        ComeBack(TimeSpan.FromHours(20));
        Assert.Equal(AllDays, Fresh);
    }

    /// <summary>
    /// After a restart of the computer, the clock is set three times and then put right. The visits take some minutes, and many
    /// go on over midnight.
    /// </summary>
    /// <param name="least">How many hours it is ahead at least.</param>
    /// <param name="most">How many hours it is ahead at most.</param>
    [Theory]
    [InlineData(-23, -1)]
    [InlineData(1, 23)]
    [InlineData(-600, 600)]
    public void Each_date_brings_its_day_after_any_history_of_wrong_clocks(int least, int most)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            TestClock.ComputerStart = $"{seed}";
            var (random, calendar, ahead) = (new Random(seed), new CalendarData(), TimeSpan.Zero);
            var (newDays, today, first) = (0, default(DateTime), Now.Date);
            HashSet<DateTime> played = [];
            HashSet<DateTime> withNewDay = [];
            for (var visit = 0; visit < 80; visit++)
            {
                TestClock.Move(TimeSpan.FromHours(random.Next(1, 40)));
                if (random.Next(3) == 0)
                    TestClock.Move(RightDate().AddDays(2).AddMinutes(-random.Next(1, 30)) - (Now - ahead));
                if (visit == 3)
                    TestClock.ComputerStart += " again";
                if (visit is 5 or 10 or 15 or 20)
                {
                    var next = TimeSpan.FromHours(visit == 20 ? 0 : random.Next(least, most + 1));
                    TestClock.Set(TestClock.UtcNow + next - ahead);
                    ahead = next;
                }
                for (var look = random.Next(1, 8); look > 0; look--)
                {
                    TestClock.Move(TimeSpan.FromMinutes(random.Next(1, 12)));
                    played.Add(RightDate());
                    if (calendar.At(Now).Today == today)
                        continue;
                    (newDays, today) = (newDays + 1, calendar.Today);
                    withNewDay.Add(RightDate());
                }
                // A clock that was ahead may have brought it before.
                if (visit >= 20)
                    Assert.True(withNewDay.Contains(RightDate()) || newDays >= played.Count, $"{seed}: {Now}");
            }
            Assert.InRange(newDays, 1, (Now.Date - first).Days + 1);

            DateTime RightDate() => (Now - ahead).Date;
        }
    }

    /// <summary>A day that the clock has withheld comes once the present one is used up.</summary>
    [Theory]
    [InlineData(-23, -1)]
    [InlineData(-60, -1)]
    [InlineData(1, 23)]
    [InlineData(24, 100)]
    public void A_clock_that_was_wrong_for_some_days_costs_none_once_it_is_put_right(int least, int most)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            TestClock.ComputerStart = $"{seed}";
            var (random, calendar, ahead) = (new Random(seed), new CalendarData(), TimeSpan.Zero);
            var (newDays, today, first) = (0, default(DateTime), Now.Date);
            HashSet<DateTime> played = [];
            for (var visit = 0; visit < 25; visit++)
            {
                TestClock.Move(TimeSpan.FromHours(random.Next(1, 40)));
                if (visit is 5 or 10)
                {
                    var next = TimeSpan.FromHours(visit == 5 ? random.Next(least, most + 1) : 0);
                    TestClock.Set(TestClock.UtcNow + next - ahead);
                    ahead = next;
                }
                for (var look = 0; look < 3; look++)
                {
                    TestClock.Move(TimeSpan.FromMinutes(5));
                    played.Add((Now - ahead).Date);
                    if (calendar.At(Now).Today == today)
                        calendar.BeginMissedDay(Now);
                    newDays += calendar.Today == today ? 0 : 1;
                    today = calendar.Today;
                }
            }
            Assert.InRange(newDays, played.Count, (Now.Date - first).Days + 1);
        }
    }

    [Fact]
    public void A_clock_that_was_behind_and_is_put_right_on_a_Monday_begins_the_week()
    {
        TestClock.ComputerStart = "first";
        var calendar = new CalendarData();
        for (; Now.DayOfWeek != DayOfWeek.Monday; TestClock.Move(TimeSpan.FromDays(1)))
        {
            if (Now.DayOfWeek == DayOfWeek.Saturday)
                TestClock.ComputerStart = "second";
            calendar.At(Now);
        }
        var week = Now.Date;

        TestClock.Set(TestClock.UtcNow.AddDays(-6));
        Assert.NotEqual(week, calendar.At(Now).ThisWeek);
        TestClock.Set(TestClock.UtcNow.AddDays(6));
        Assert.Equal(week, calendar.At(Now).ThisWeek);
    }

    [Theory]
    [InlineData(40)]
    [InlineData(365)]
    public void One_visit_by_a_clock_far_ahead_brings_no_more_days_than_pass(int ahead)
    {
        var (right, calendar, newDays) = (Now.Date, new CalendarData(), -1);
        int[] visits = [0, ahead, .. Enumerable.Range(0, ahead + 10)];
        var today = default(DateTime);
        foreach (var day in visits)
        {
            newDays += calendar.At(right.AddDays(day)).Today == today ? 0 : 1;
            today = calendar.Today;
        }
        Assert.Equal(visits[^1], newDays);
    }

    [Fact]
    public void Four_first_days_by_a_clock_a_week_ahead_cost_no_day_but_that_on_which_it_is_put_right()
    {
        var (first, calendar, newDays, today) = (Now.Date, new CalendarData(), 0, default(DateTime));
        for (var day = 0; day < 30; day++)
        {
            newDays += calendar.At(first.AddDays(day < 4 ? day + 7 : day)).Today == today ? 0 : 1;
            today = calendar.Today;
        }
        Assert.Equal(29, newDays);
    }

    [Fact]
    public void One_visit_by_a_wrong_clock_doesnt_break_the_days_in_a_row()
    {
        for (var day = 0; day < 3; day++)
            ComeBack(TimeSpan.FromDays(1));
        var right = TestClock.UtcNow;
        TestClock.Set(right.AddDays(30));
        ComeBack();
        Assert.Equal(1, Streak());

        TestClock.Set(right);
        ComeBack();
        Assert.Equal(4, Streak());
        ComeBack(TimeSpan.FromDays(1));
        Assert.Equal(5, Streak());
        ComeBack(TimeSpan.FromDays(2));
        Assert.Equal(1, Streak());
    }

    [Fact]
    public void Midnight_comes_in_a_battle_that_is_paused()
    {
        Scenes.Register(SceneNames.GamePlay, _ => { });
        Scenes.Load(SceneNames.GamePlay);
        RunFrames();
        Time.Scale = 0;

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);

        Assert.Equal(AllDays, Fresh);
    }

    [Fact]
    public void What_a_video_brings_counts_for_the_day_on_which_it_began()
    {
        TestClock.Move(Now.Date.AddDays(1).AddSeconds(-2) - Now);
        AdsMediation.Instance.ShowRewardedVideo(UseUp);
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();
        RunSeconds(2);
        Assert.Equal(AllDays, Fresh);
    }

    /// <summary>The window can lose the focus over it, or the computer be put to sleep.</summary>
    [Fact]
    public void A_video_that_is_left_open_for_hours_neither_begins_a_day_twice_nor_costs_one()
    {
        TestClock.ComputerStart = "first";
        LookAway(Now.Date.AddDays(2).AddMinutes(10) - Now);
        UseUp();

        AdsMediation.Instance.ShowRewardedVideo(() => { });
        GameLoop.SetPaused(true);
        TestClock.Move(TimeSpan.FromHours(3));
        GameLoop.SetPaused(false);
        RunSeconds(1);
        Assert.Equal("", Fresh);
        RunSeconds(TipCard.Duration);
        PressBack();
        RunSeconds(2);
        Assert.Equal("", Fresh);

        LookAway(TimeSpan.FromDays(1));
        Assert.Equal(AllDays, Fresh);
    }

    [Fact]
    public void A_season_that_ended_while_the_game_was_closed_pays_its_unclaimed_missions()
    {
        Data.missionData.currentWeeklyMissions.ForEach(week => week.ForEach(mission => mission.ForceComplete()));
        Assert.DoesNotContain(Data.mailBoxData.listMails, IsSeasonReward);
        Data.missionData.dailyMissions.ForEach(mission => mission.isClaimedReward = false);
        Data.missionData.dailyMissions[0].ForceComplete();

        ComeBack(TimeSpan.FromDays(31));

        // Yesterday's missions paid into the old season.
        Assert.Equal((season + 1, 0), (Player.seasonPassData.ID, Player.seasonPassData.currentPoint));
        Assert.Contains(Data.mailBoxData.listMails, IsSeasonReward);
        Assert.All(Data.missionData.currentWeeklyMissions[0], mission => Assert.False(mission.IsCompleted()));

        static bool IsSeasonReward(MailDetail mail) => mail.kind == MailDetail.MailType.SeasonPassReward;
    }

    /// <summary>A banner knows the internet's time from its load, and goes on from there.</summary>
    [Fact]
    public void Banners_age_while_the_window_lacks_the_focus_and_not_when_the_clock_is_set()
    {
        var banner = Data.GachaData.GetListActivatingBanner()[0];
        var left = banner.CountDownTime;

        GameLoop.SetPaused(true);
        TestClock.Move(TimeSpan.FromHours(3));
        GameLoop.SetPaused(false);
        TestClock.Set(TestClock.UtcNow.AddDays(-100));

        Assert.Equal(3, (left - banner.CountDownTime).TotalHours, 0.01);
    }

    [Fact]
    public void A_save_that_noted_the_devices_date_is_not_refilled()
    {
        Data.lastLogedInDate = Data.lastLogedInDateByServerTime = Now.Date.AddDays(1);
        var save = JsonNode.Parse(DataManager.GenerateDataJsonString())!.AsObject();
        Assert.True(save.Remove("_calendar"));
        Assert.Null(DataManager.TryInstall(DataManager.Load(save.ToJsonString())));

        ApplicationManager.instance.SetServerDate(Now);

        Assert.Equal("", Fresh);
    }

    private static T Refreshed<T>(T raid)
        where T : BossRaidStorage.BossRaidData
    {
        raid.CheckForRefresh();
        return raid;
    }

    private static WSSpecialOfferPack Offer(SpecialOfferPackType type)
    {
        Data.specialOfferPackData.GenerateSpecialOffer();
        return Data.specialOfferPackData.specialOffers.Single(offer => offer.type == type);
    }

    /// <summary>The progress of the achievement for seven days in a row.</summary>
    private static int Streak() =>
        Data
            .achievementData.achievements.Last(entry =>
                entry.GetAchievementInfo()?.type == AchievementValueType.LoginContinuous
            )
            .currentValue;

    private static void UseUp()
    {
        foreach (var (useUp, _) in Days.Concat(Weeks).Select(entry => entry.Value))
            useUp();
        Assert.Equal("", Fresh);
    }

    /// <summary>Time passes without the focus.</summary>
    private void LookAway(TimeSpan away)
    {
        GameLoop.SetPaused(true);
        TestClock.Move(away);
        GameLoop.SetPaused(false);
        RunSeconds(1.1f);
        RemoteEvents.InitEventData();
    }

    /// <summary>Time passes with the game closed.</summary>
    private void ComeBack(TimeSpan away = default)
    {
        BossRaidStorage.Instance.Save();
        CountAdjustStorage.Instance.Save();
        RestartGame(away);
        StorageHelper.LoadData();
        WebserviceHelper.Instance.Login("guest", "", "", (_, _, reply) => LoginManager.LoadDataFromServer(reply));
        RemoteEvents.InitEventData();
        RemoteEvents.InitGachaBannerData();
    }
}
