/*
 * Checks how the raid's coin balance follows the calendar week while the clock jumps forwards and
 * backwards. The tests move the clock through GoTo, which also refreshes the raid, and then
 * compare BossCoin on the one shared BossRaidStorage record. One test sets the balance against a
 * simple ledger over random histories; the others pin single cases, among them records loaded from
 * JSON text. Keeping jump and refresh together means that a balance is compared only after the
 * raid could react to the new time.
 */
namespace Vortelin.Tests;

/// <summary>A wrong clock that is put right has neither taken raid coins nor brought expired ones back.</summary>
public sealed class RaidCoinsTests : GameTest
{
    private const int Visits = 60;

    /// <summary>
    /// Looked up at each use, so no test holds on to a record from before a reset or a load.
    /// </summary>
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    /// <summary>
    /// Plays random weeks against a plain rule: by a right clock, the coins are those that were earned in the present week.
    /// Only what a wrong clock has seen of the last day before it may be counted in.
    /// </summary>
    [Theory]
    [InlineData(7, 30)]
    [InlineData(8, 400)]
    public void Coins_are_those_of_the_week_after_any_history_of_wrong_clocks(int least, int most)
    {
        for (var seed = 1; seed <= 100; seed++)
        {
            // The seed fixes the whole history, so a failure can be replayed from the seed in its
            // message. An added or reordered draw changes the histories that follow it.
            var random = new Random(seed);
            var start = new DateTime(2027, 3, 1).AddDays(random.NextDouble() * 7);
            // Each third history starts with a clock that is already ahead, so its first coins are
            // earned under a wrong date.
            var (time, wrong) = (start, seed % 3 == 0 ? Days(least, most) : default);
            var earned = new List<(DateTime Time, int Coins)>();
            BossRaidStorage.Instance.ResetToDefaultValue();
            for (var visit = 0; visit < Visits; visit++)
            {
                var before = wrong;
                // The factor is -1 or 1, so a clock goes wrong in either direction. A clock that
                // is already wrong may drift further the same way, which the sign of its offset
                // decides.
                if (visit > 2 && random.Next(4) == 0)
                    wrong = wrong == default ? Days(least, most) * (random.Next(2) * 2 - 1) : default;
                else if (wrong != default && random.Next(4) == 0)
                    wrong += Days(least, most) * Math.Sign(wrong.Ticks);
                // When the clock was just changed, less than an hour of true time passes (0.04
                // days is about 58 minutes), so the jump seen by the raid is nearly all error.
                time += wrong == before ? Days(0, 2) : Days(0, 0.04);
                GoTo(time + wrong);

                var monday = Constant.GetFirstDayOfWeek(Now.Date);
                if (wrong == default)
                {
                    var rightly = earned.Where(entry => entry.Time >= monday).Sum(entry => entry.Coins);
                    // Coins spent on that last day count as 0 here, since a negative entry would
                    // lower the upper bound.
                    var doubtful = earned
                        .Where(entry => entry.Time < monday && entry.Time >= monday.AddDays(-1))
                        .Sum(entry => Math.Max(entry.Coins, 0));
                    Assert.True(
                        Raid.BossCoin >= rightly && Raid.BossCoin <= rightly + doubtful,
                        $"History {seed}, visit {visit}: {Raid.BossCoin} coins, not {rightly} to {rightly + doubtful}"
                    );
                }
                // Next excludes its bound, so 10 coins allow spending 0 to 9, and a balance of 0
                // gives a change of 0.
                var change = random.Next(3) == 0 ? -random.Next(Raid.BossCoin) : random.Next(20);
                if (change < 0 && wrong != default)
                    continue;
                Raid.BossCoin += change;
                // Taking the error off again files the entry under its true time, which the
                // ledger's week is measured by.
                earned.Add((Now - wrong, change));
            }

            TimeSpan Days(double from, double to) => TimeSpan.FromDays(from + random.NextDouble() * (to - from));
        }
    }

    /// <summary>
    /// The clock steps back one day, from 2.5 to 3.5 days before the week starts. The 50 coins are
    /// then earned 0.8 days before that start, which is 0.2 days into the week if the clock is
    /// still a day behind, so they have to stay.
    /// </summary>
    [Fact]
    public void Coins_of_this_week_stay_when_a_clock_that_was_behind_is_put_right_after_a_break()
    {
        var monday = Constant.GetFirstDayOfWeek(Now.Date).AddDays(7);
        GoTo(monday.AddDays(-2.5));
        GoTo(monday.AddDays(-3.5));
        // This break is longer than the clock is behind, so that it could have been put right here too.
        GoTo(monday.AddDays(-1.8));
        GoTo(monday.AddDays(-0.8));
        Raid.BossCoin += 50;
        GoTo(monday.AddDays(1));
        Assert.Equal(50, Raid.BossCoin);

        // Much later there is no such doubt.
        GoTo(monday.AddDays(34.5));
        Raid.BossCoin += 5;
        GoTo(monday.AddDays(35.6));
        Assert.Equal(0, Raid.BossCoin);
    }

    [Fact]
    public void A_save_that_kept_only_the_sum_keeps_it_for_its_week()
    {
        var monday = Constant.GetFirstDayOfWeek(Now.Date);
        BossRaidStorage.Instance.OnLoadDataJson($$"""{"_bossCoin":70,"_lastRefresh":"{{monday:s}}"}""");
        GoTo(monday.AddDays(6.5));
        Assert.Equal(70, Raid.BossCoin);

        GoTo(monday.AddDays(7.5));
        Assert.Equal(0, Raid.BossCoin);
    }

    /// <summary>
    /// Back in the first listed week, the balance is 70 + 20 + 5 = 95: that week's coins and those
    /// of later weeks. The 300 belong to the week before and stay out.
    /// </summary>
    [Fact]
    public void Coins_that_an_earlier_version_put_away_come_back_once_in_their_own_week()
    {
        var monday = Constant.GetFirstDayOfWeek(Now.Date);
        BossRaidStorage.Instance.OnLoadDataJson(
            $$"""
            {
              "_bossCoin":5, "_lastRefresh":"{{monday.AddDays(21):s}}",
              "_endedWeek":"{{monday.AddDays(-7):s}}", "_endedWeekCoins":300,
              "_endedWeeks":[{"week":"{{monday:s}}","coins":70}, {"week":"{{monday.AddDays(14):s}}","coins":20}]
            }
            """
        );
        GoTo(monday.AddDays(21.5));
        Assert.Equal(5, Raid.BossCoin);

        GoTo(monday.AddDays(1.5));
        Assert.Equal(95, Raid.BossCoin);

        // The balance is emptied before the record goes through JSON, so coins that were handed
        // back a second time would show up as more than 0.
        Raid.BossCoin = 0;
        BossRaidStorage.Instance.OnLoadDataJson(JsonFieldOnlyMapper.ToJson(Raid));
        GoTo(monday.AddDays(2.5));
        Assert.Equal(0, Raid.BossCoin);
    }

    private void GoTo(DateTime time)
    {
        TestClock.Set(time);
        Raid.CheckForRefresh();
    }
}
