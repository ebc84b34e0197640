/*
 * Tests how the weekly league board and the boss raid board are built, merged and renewed, by
 * handing replies straight to ApplicationManager and reading the stored data afterwards. A null
 * reply stands for no service, and the board is then made of generated rivals. Both boards come to
 * 17 rows, the player among them, when few or no rows arrive. Many tests build a board twice or
 * move the clock by weeks, since repeated builds and changes of week must neither double rows nor
 * lose prizes.
 */
using Vortelin.Platform;

namespace Vortelin.Tests;

public class LeaderboardTests : GameTest
{
    private static LeaderboardDataV2 League => Data.leaderboardDataV2;
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    /// <summary>
    /// Sixteen rivals and the player make 17 rows: a score of 0 comes last, 9000 comes fourth and
    /// 200000 leads.
    /// </summary>
    [Theory]
    [InlineData(0, 17)]
    [InlineData(9000, 4)]
    [InlineData(200000, 1)]
    public void Generated_rivals_surround_the_player(int score, int rank)
    {
        Data.bestScoreInWeek2 = score;

        // The second build merges the first one's rows with the same rivals again.
        ApplicationManager.instance.GenerateLeaderboard(null);
        ApplicationManager.instance.GenerateLeaderboard(null);

        Assert.Equal(17, League.leaderboards.DistinctBy(row => row.playerId).Count());
        Assert.Equal(rank, League.leaderboards.Single(row => row.isMe()).rank);
    }

    /// <summary>
    /// Twenty rows lose the top four, so place 10 becomes rank 6 of 16. A player in first place is
    /// among those four and stays, so only three go and 17 are left.
    /// </summary>
    [Theory]
    [InlineData(10, 6, 16)]
    [InlineData(1, 1, 17)]
    public void A_long_reply_loses_its_highest_rows_but_never_the_player(int place, int rank, int rows)
    {
        var reply = new WSLeagueLeaderboardV2Response();
        for (var at = 1; at <= 20; at++)
            reply.leaderboards.Add(
                new() { score = 2100 - 100 * at, team = Team(at == place ? Player.userId : $"rival{at}") }
            );

        ApplicationManager.instance.GenerateLeaderboard(reply);

        Assert.Equal((rank, rows), (League.leaderboards.Single(row => row.isMe()).rank, League.leaderboards.Count));
        // The player's score is taken from the reply: 1100 for place 10.
        Assert.Equal(2100 - 100 * place, Data.bestScoreInWeek2);
    }

    /// <summary>
    /// The last two cases differ only in the stored tier and end alike, so the score decides what
    /// is carried over.
    /// </summary>
    [Theory]
    [InlineData(LeagueV2.Hunters, 5000, LeagueV2.Noob, 0)]
    [InlineData(LeagueV2.Paladin_II, 40000, LeagueV2.Hunters, 8000)]
    [InlineData(LeagueV2.Noob, 40000, LeagueV2.Hunters, 8000)]
    public void A_new_week_carries_only_the_higher_tiers_over(LeagueV2 tier, int score, LeagueV2 newTier, int newScore)
    {
        // Starts a league in the current week, so that there is one to end.
        ApplicationManager.instance.GenerateLeaderboard(null);
        (League.currentLeagueRank, Data.bestScoreInWeek2) = (tier, score);

        TestClock.Move(TimeSpan.FromDays(15));
        ApplicationManager.instance.GenerateLeaderboard(null);
        // The second build after the change of week must not end the new league as well, which
        // would overwrite the old result.
        ApplicationManager.instance.GenerateLeaderboard(null);

        Assert.Equal((true, score), (League.hasReward, League.scoreOfLastLeague));
        Assert.Equal((newTier, newScore), (League.currentLeagueRank, Data.bestScoreInWeek2));
    }

    [Fact]
    public void A_result_that_nobody_looked_at_is_mailed_before_the_next_week_s_takes_its_place()
    {
        ApplicationManager.instance.GenerateLeaderboard(null);
        Data.bestScoreInWeek2 = 40000;
        var prizes = Leagues.TierOfScore(40000).rewards.Count;
        var mails = Data.mailBoxData.listMails.Count;

        for (var week = 0; week < 2; week++)
        {
            // In the second round this shows that the first week's end has sent no mail: its
            // result still waits to be seen.
            Assert.Equal(mails, Data.mailBoxData.listMails.Count);
            TestClock.Move(TimeSpan.FromDays(7));
            ApplicationManager.instance.GenerateLeaderboard(null);
        }

        // Each prize brings at least one mail. There is no upper limit, as one prize can be sent
        // as several mails.
        Assert.InRange(Data.mailBoxData.listMails.Count, mails + prizes, int.MaxValue);
        Assert.True(prizes > 0 && League.hasReward);
    }

    [Theory]
    [InlineData("{ broken")]
    [InlineData("null")]
    [InlineData("""{ "level": "high" }""")]
    public void An_unreadable_row_is_skipped_on_both_boards(string team)
    {
        var finished = false;

        ApplicationManager.instance.GenerateLeaderboard(
            new() { leaderboards = [new() { score = 9, team = team }, new() { score = 7, team = Team("Ann") }] }
        );
        ApplicationManager.instance.SetUpBossRaidLeaderBoardData(
            new()
            {
                leaderboards = [new() { brScore = 9, brTeam = team }, new() { brScore = 7, brTeam = Team("Ann") }],
            },
            () => finished = true
        );

        // The callback must run although a row couldn't be read, or whoever waits for the board
        // would wait on.
        Assert.True(finished);
        // The readable row survives with its score, and generated rivals fill the board up to 17.
        Assert.All(
            [League.leaderboards, Raid.LeaderBoardData.Leaderboards],
            (List<WSLeaderBoardItem> rows) =>
                Assert.Equal((17, 7), (rows.Count, rows.Single(row => row.playerId == "Ann").score))
        );
    }

    [Fact]
    public void The_raid_s_rivals_stay_for_the_week()
    {
        // The second round repeats the checks on the rivals that the change of week has brought.
        for (var week = 0; week < 2; week++)
        {
            Raid.CheckForRefresh();
            var rivals = Rivals();
            ApplicationManager.instance.SetUpBossRaidLeaderBoardData(null, null);
            // Setting up the board may add rivals but must keep those already there.
            Assert.Superset(rivals, Rivals());

            // As a backup leaves them.
            rivals = Rivals();
            Raid.LeaderBoardData.Leaderboards.Clear();
            Raid.LeaderBoardData.NPCs.Clear();
            Raid.LeaderBoardData.InitDefaultDataIfNeeded();
            // Rebuilding from nothing within the week may only bring back rivals with the same ids
            // and scores.
            Assert.Subset(rivals, Rivals());

            TestClock.Move(TimeSpan.FromDays(7));
            Raid.CheckForRefresh();
            Assert.Empty(rivals.Intersect(Rivals()));
        }

        // Pairs the id with the score, so a rival whose score changes counts as another one.
        static HashSet<(string?, int)> Rivals() =>
            [.. Raid.LeaderBoardData.Leaderboards.Where(row => !row.isMe()).Select(row => (row.playerId, row.score))];
    }

    [Fact]
    public void Only_a_reply_with_a_time_sets_the_raid_clock()
    {
        var serviceTime = Clock.UtcNow.AddMinutes(10);

        ApplicationManager.instance.SetUpBossRaidLeaderBoardData(new() { currentDateTime = serviceTime }, null);
        // A reply without a time must leave the clock as the first reply set it.
        ApplicationManager.instance.SetUpBossRaidLeaderBoardData(new(), null);

        // The raid's clock runs three hours behind the service's time.
        Assert.Equal(serviceTime.AddHours(-3), Raid.Now);
    }

    /// <summary>
    /// The first is the last second a DateTime can hold, so adding to it could overflow; the second
    /// lies near the other end, and the third is an ordinary date.
    /// </summary>
    [Theory]
    [InlineData("12/31/9999 23:59:59")]
    [InlineData("01/01/0002 00:00:00")]
    [InlineData("06/01/2031 00:00:00")]
    public void No_date_in_a_reply_ends_the_raid_s_week(string date)
    {
        StorageHelper.LoadData();
        Raid.CheckForRefresh();
        (Raid.BossCoin, Raid.LeaderBoardData.HighScore) = (300, 4000);

        ApplicationManager.instance.SetUpBossRaidLeaderBoardData(
            ServiceJson.Read<WSBossRaidV2Response>($$"""{ "now": "{{date}}" }"""),
            null
        );
        Raid.CheckForRefresh();

        // The end of a raid week would change these, so their staying shows that it goes on.
        Assert.Equal((300, 4000), (Raid.BossCoin, Raid.LeaderBoardData.HighScore));
    }

    [Fact]
    public void A_stranger_with_the_same_profile_name_is_a_rival()
    {
        Player.socialId = "local-rider";
        // The player's own profile name, and a user id that differs in its last character only.
        string[] ids = [Player.socialId, Player.userId[..^1] + "?"];

        ApplicationManager.instance.GenerateLeaderboard(
            new()
            {
                leaderboards = [.. ids.Select(id => new WSOfflineLeaderboardItemV2 { score = 9000, team = Team(id) })],
            }
        );

        // Neither row counts as the player's, so their 9000 is not taken over as the own score.
        Assert.Equal(0, Data.bestScoreInWeek2);
        Assert.Equal(ids, League.leaderboards.Where(row => row.score == 9000).Select(row => row.playerId));
    }

    [Fact]
    public void Linking_an_account_makes_no_rival_of_the_player()
    {
        Data.bestScoreInWeek2 = 9000;
        // Goes from no account to a linked one and back. A row left from an earlier pass under
        // another id would be a second one with 9000.
        foreach (var account in new[] { "", "local-rider", "" })
        {
            Player.socialId = account;
            ApplicationManager.instance.GenerateLeaderboard(null);

            var own = Assert.Single(League.leaderboards, row => row.score == 9000);
            Assert.Equal(Player.userId, own.playerId);
        }
    }

    [Fact]
    public void A_rival_s_texts_are_cut_before_they_are_saved()
    {
        var rival = new WSLeaderBoardItem
        {
            playerId = new string('7', 1_000_000),
            name = "Eve\n\u202e   \ud83d" + new string('x', 1_000_000),
            avatar = "http://" + new string('a', 1_000_000),
        };

        // The overlong name also goes in as the league's id, so that text has to be cut too.
        ApplicationManager.instance.GenerateLeaderboard(
            new() { leagueId = rival.name, leaderboards = [new() { score = 1, team = ServiceJson.Write(rival) }] }
        );

        Assert.InRange(JsonFieldOnlyMapper.ToJson(League).Length, 0, 60_000);
        // The line break, the direction mark and the lone surrogate are gone, the spaces have
        // become one, and the long run of x is cut.
        Assert.Contains(League.leaderboards, row => row.name == "Eve xxxxxxxxxxxxxxxxxxxx");
    }

    [Theory]
    [InlineData(false, Availability.Available)]
    [InlineData(false, Availability.Unavailable)]
    [InlineData(true, Availability.Available)]
    public void Both_boards_always_finish_loading(bool isOffline, Availability service)
    {
        Settings = Settings with
        {
            DeviceIsOffline = isOffline,
            Services = new() { WebService = service },
        };
        // The game has to start again to run with the new settings.
        RestartGame();
        var loaded = 0;

        ApplicationManager.instance.CheckAndLoadLeaderboard(_ => loaded++);
        ApplicationManager.instance.LoadBossRaidLeaderBoardData(() => loaded++);
        // Each load must call back, whether it got an answer or not.
        RunUntil(() => loaded == 2);

        Assert.Equal(17, League.leaderboards.Count);
        Assert.InRange(Raid.ServerOffset.TotalHours, 0, 1.01);
    }

    [Fact]
    public void A_raid_high_score_lasts_its_day_across_a_restart()
    {
        StorageHelper.LoadData();
        Raid.LeaderBoardData.HighScore = 4000;

        RestartGame(TimeSpan.FromHours(1));
        Assert.Equal(4000, Raid.LeaderBoardData.HighScore);

        TestClock.Move(TimeSpan.FromDays(1));
        // No refresh is asked for in between: the score must read as zero once the day is over.
        Assert.Equal(0, Raid.LeaderBoardData.HighScore);
    }

    /// <summary>
    /// Replies carry each row's player as JSON inside a string, so the tests write it the same way.
    /// </summary>
    private static string Team(string playerId) => ServiceJson.Write(new WSLeaderBoardItem { playerId = playerId });
}
