/*
 * Proves that daily, weekly and monthly things renew at the right moment and no more than once.
 * Two tables pair a way to use something up with a check whether it is fresh, and Fresh lists the
 * names that have renewed. A test uses up the lot, moves or resets the clock, looks in again with
 * ComeBack (the game was closed) or LookAway (it lacked the focus), and compares that list with
 * the one it expects. TestClock.Move lets time pass, while TestClock.Set only changes what the
 * clock shows.
 */
using System.Globalization;

namespace Vortelin.Tests;

/// <summary>Everything that comes once a day, a week or a month does so once, wherever the player is and however the clock is set.</summary>
public class CalendarTests : GameTest
{
    private const string Elsewhere = "Elsewhere";

    /// <summary>
    /// Things that renew each day. An entry's check must turn false as soon as its action has run,
    /// which UseUp verifies. The functions look the data up on each call, because a restart loads
    /// new objects. The key is the name shown when a test fails.
    /// </summary>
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

    /// <summary>
    /// Things that renew on a Monday, under the same rules as the daily ones.
    /// </summary>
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
                // The week is brought up to date before the score is written. Otherwise a turn
                // still due would wipe the 77 later and look like a second renewal.
                ApplicationManager.instance.GenerateLeaderboard(null);
                Data.bestScoreInWeek2 = 77;
            },
            () =>
            {
                // The score is cleared when the leaderboard is generated in a new week, so it is
                // generated before looking.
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

    /// <summary>
    /// The season's number when the test began, against which later turns are counted.
    /// </summary>
    private readonly int season;

    public CalendarTests()
    {
        Scenes.Register(Elsewhere, _ => { });
        // Progress and a season come first, then a restart that stores and reloads them, and last
        // the spending, so that each test begins with nothing fresh.
        MenuCheats.Advance(20, 12);
        MenuCheats.StartSeason();
        season = Player.seasonPassData.ID;
        ComeBack();
        UseUp();
    }

    /// <summary>
    /// Fails loudly without a road, since a missing one would otherwise pass for an entry that
    /// never renews.
    /// </summary>
    private static MetaEvent_RoadGiftData Road =>
        Data.metaEvent_RoadGift ?? throw new InvalidOperationException("There is no road.");

    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    /// <summary>
    /// The names of what has renewed, or an empty text if nothing has. Days come before weeks, as
    /// in AllDays and Everything, so the texts can be compared directly. Reading it isn't passive:
    /// some checks refresh the raid, the offers or the leaderboard first.
    /// </summary>
    private static string Fresh =>
        string.Join(", ", Days.Concat(Weeks).Where(entry => entry.Value.IsFresh()).Select(entry => entry.Key));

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
        // The date is read from the game's clock and not from the start given, because the zone
        // can shift it to a neighbouring day.
        var (day, seasonNow) = (Now.Date, Player.seasonPassData.ID);

        // Steps of 5 hours over 24 days look in at least four times a day, so no date is jumped
        // over and a second renewal within a day would show.
        for (var hour = 0; hour < 24 * 24; hour += 5)
        {
            // Each third step closes the game and the others only take the focus away, so
            // midnights fall into both kinds of absence.
            if (hour % 3 == 0)
                ComeBack(TimeSpan.FromHours(5));
            else
                LookAway(TimeSpan.FromHours(5));

            // On an unchanged date nothing may renew. A new Monday renews both tables, and another
            // new date the daily one.
            var expected =
                Now.Date == day ? ""
                : Now.DayOfWeek == DayOfWeek.Monday ? Everything
                : AllDays;
            // Compares with the date of the previous look, so it must stand before that is
            // replaced.
            if (Now.Month != day.Month)
                seasonNow++;
            day = Now.Date;
            // The date is compared with itself so that a failure message shows on which day it
            // happened.
            Assert.Equal((day, expected, seasonNow), (day, Fresh, Player.seasonPassData.ID));
            UseUp();
        }
    }

    /// <summary>The dates of a month that the clock shows in turn.</summary>
    [Theory]
    [InlineData("10 11 11 12", "10 11 12")]
    [InlineData("10 20 10 11 19 20 21", "10 20 11 19 21")]
    [InlineData("10 5 6 10 11", "10 6 11")]
    public void A_date_begins_when_the_clock_first_comes_forward_to_it(string shown, string begun)
    {
        var calendar = new CalendarData();

        var days = shown
            .Split(' ')
            .Select(day => calendar.At(new DateTime(2027, 3, int.Parse(day)).AddHours(9)).Today.Day);

        // Dropping repeats leaves the dates in the order they first counted as today. In "10 5 6
        // 10 11" the step back to 5 begins nothing, the step forward to 6 does, and the return to
        // 10 isn't new.
        Assert.Equal(begun, string.Join(' ', days.ToList().Distinct()));
    }

    /// <summary>
    /// Covers a clock that is set back, one day ahead, past a Monday, and past more than a year.
    /// </summary>
    [Theory]
    [InlineData(-2)]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(400)]
    public void A_clock_set_wrong_and_put_right_pays_nothing_again_and_blocks_nothing(int days)
    {
        ComeBack(TimeSpan.FromDays(1));
        UseUp();
        TestClock.Set(TestClock.UtcNow.AddDays(days));
        ComeBack();
        // A clock set back brings nothing. One day ahead brings the daily things, while 8 or 400
        // days also pass a Monday.
        Assert.Equal(
            days < 0 ? ""
                : days < 5 ? AllDays
                : Everything,
            Fresh
        );
        UseUp();

        TestClock.Set(TestClock.UtcNow.AddDays(-days));
        LookAway(TimeSpan.FromMinutes(1));
        // The road has ended by that clock, and another has begun.
        if (days == 400)
            Road.countMaxRefreshDaily = 0;
        // Checked after a mere look and again after a restart, since stored dates are read anew
        // then.
        Assert.Equal("", Fresh);
        ComeBack();
        Assert.Equal("", Fresh);

        // A day that the wrong clock brought early has been used up by now.
        LookAway(TimeSpan.FromDays(days == 1 ? 2 : 1));
        // With one day ahead, tomorrow has already been spent, so the next fresh date is the day
        // after. In the other cases it is tomorrow, even though the clock once showed later dates.
        Assert.Equal(AllDays, Fresh);
        UseUp();
        LookAway(TimeSpan.FromDays(14));
        Assert.Equal(Everything, Fresh);
        // Read again here, because the wrong clock may have turned the season since the
        // constructor noted it. The 14 days that follow pass the first of a month once.
        var season = Player.seasonPassData.ID;
        LookAway(TimeSpan.FromDays(14));
        Assert.Equal(season + 1, Player.seasonPassData.ID);
    }

    [Fact]
    public void Midnight_comes_in_a_battle_that_is_paused()
    {
        Scenes.Register(SceneNames.GamePlay, _ => { });
        Scenes.Load(SceneNames.GamePlay);
        RunFrames();
        // The new day must arrive although game time stands still.
        Time.Scale = 0;

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);

        Assert.Equal(AllDays, Fresh);
    }

    [Fact]
    public void What_a_video_brings_after_midnight_counts_for_the_new_day()
    {
        // Puts the clock two seconds before midnight. The card runs longer than that, so its
        // reward is paid on the new day.
        TestClock.Move(Now.Date.AddDays(1).AddSeconds(-2) - Now);
        AdsMediation.Instance.ShowRewardedVideo(UseUp);
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();
        RunSeconds(2);
        // If the day turned only after the reward, what the reward used up would be fresh again
        // here.
        Assert.Equal("", Fresh);
    }

    [Fact]
    public void A_clock_behind_for_a_visit_ends_nothing()
    {
        (Player.seasonPassData.paid, Data.bestScoreInWeek2) = (true, 77);
        Player.MonthlyPackData.MonthlyCardData.SetIsPaid(true);
        Data.frameData.frames.Add(
            new()
            {
                id = FrameId.Gold,
                availableState = FrameAvailableState.Hired,
                timeLeft = Info.frameInfo.hireDuration,
            }
        );
        // The restart lets the hire and the offers settle their end dates before these are noted.
        ComeBack();
        var ends = Ends();
        // A visit 400 days in the past, then a return to the same moment.
        ComeBack(TimeSpan.FromDays(-400));
        ComeBack(TimeSpan.FromDays(400));

        // Would clear the 77 if the visit had made the week look like a new one.
        ApplicationManager.instance.GenerateLeaderboard(null);
        Assert.Equal((season, true, 77), (Player.seasonPassData.ID, Player.seasonPassData.paid, Data.bestScoreInWeek2));
        Assert.Equal(ends, Ends());

        // Reads the four end dates from the current data, so the second call sees what the
        // restarts loaded.
        static (DateTime Card, DateTime Hire, DateTime Day, DateTime Week) Ends() =>
            (
                Player.MonthlyPackData.MonthlyCardData.ExpiredDay,
                Data.frameData.frames[0].expiredDate,
                Offer(SpecialOfferPackType.DailyOffer).expireTime,
                Offer(SpecialOfferPackType.WeeklyOffer).expireTime
            );
    }

    [Fact]
    public void A_night_played_on_a_clock_that_is_behind_takes_nothing_from_a_card()
    {
        var card = Player.MonthlyPackData.MonthlyCardData;
        card.SetIsPaid(true);
        var end = card.ExpiredDay.Date;
        ComeBack(TimeSpan.FromDays(-400));
        ComeBack(TimeSpan.FromDays(1));
        // The steps add up to zero: -400 + 1 + 399. The night spent on the late clock must not be
        // taken off the card.
        ComeBack(TimeSpan.FromDays(399));
        Assert.Equal(end, Player.MonthlyPackData.MonthlyCardData.ExpiredDay.Date);
    }

    [Fact]
    public void A_season_that_ended_while_the_game_was_closed_pays_its_unclaimed_missions()
    {
        Data.missionData.currentWeeklyMissions.ForEach(week => week.ForEach(mission => mission.ForceComplete()));
        // Shows that no such mail exists yet, so one found later comes from the season's end.
        Assert.DoesNotContain(Data.mailBoxData.listMails, IsSeasonReward);
        // The constructor has marked the daily missions as claimed. They are opened again, and one
        // is completed, so that a day's reward is also still owed.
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
        // Three hours have really passed, and then the clock is merely set back 100 days. The
        // banner must have lost 3 hours, give or take 0.01, which is 36 seconds.
        TestClock.Set(TestClock.UtcNow.AddDays(-100));

        Assert.Equal(3, (left - banner.CountDownTime).TotalHours, 0.01);
    }

    /// <summary>
    /// Refreshes before handing the raid over, so both spending and checking see the current day
    /// and week.
    /// </summary>
    private static T Refreshed<T>(T raid)
        where T : BossRaidStorage.BossRaidData
    {
        raid.CheckForRefresh();
        return raid;
    }

    private static WSSpecialOfferPack Offer(SpecialOfferPackType type)
    {
        // Generates first, so that an expired offer is replaced before it is looked up. Single
        // also fails if a type is missing or offered twice.
        Data.specialOfferPackData.GenerateSpecialOffer();
        return Data.specialOfferPackData.specialOffers.Single(offer => offer.type == type);
    }

    /// <summary>
    /// Spends both tables and confirms that nothing looks fresh. What Fresh lists later has
    /// therefore been renewed by the clock.
    /// </summary>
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
        // The game gets a little over a second to notice the new time before the events are set up
        // again.
        RunSeconds(1.1f);
        RemoteEvents.InitEventData();
    }

    /// <summary>Time passes with the game closed.</summary>
    private void ComeBack(TimeSpan away = default)
    {
        // These two storages are written explicitly, so the restart finds what has been spent and
        // not an older state.
        BossRaidStorage.Instance.Save();
        CountAdjustStorage.Instance.Save();
        // Without an argument no time passes, and the restart only stores and reloads.
        RestartGame(away);
        // The order is that of a real start: local data, then the login whose reply fills the
        // player's data, then the events and banners that build on it.
        StorageHelper.LoadData();
        WebserviceHelper.Instance.Login("guest", "", "", (_, _, reply) => LoginManager.LoadDataFromServer(reply));
        RemoteEvents.InitEventData();
        RemoteEvents.InitGachaBannerData();
    }
}
