/*
 * Stages the league's screens, announcements and result popups over a hub with fixed progress.
 * Screen triggers a screen by its key and may tap once in it, while Popup runs an action that
 * creates a popup directly. What the rank change and the results show is made up by ARankChange
 * and AResult, which share the rivals from Rivals and take the player's line from the current
 * user. Their scores and ranks have to fit together, or the tables would contradict themselves.
 */
namespace Vortelin.Playtest;

/// <summary>The leagues, with their tables, prizes and announcements.</summary>
internal sealed class LeagueGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Screen("league", UIKeys.LeaderboardLeague),
            Screen("league-card", UIKeys.LeaderboardLeague, "@WeeklyRow/Button[2]"),
            Screen("league-prizes", UIKeys.LeaderboardLeague, "@Prizes"),
            Screen("league-up", UIKeys.LeagueUp) with
            {
                SettleTime = 6,
            },
            Screen("league-versus", UIKeys.LeaderboardLeague, "@League/Play") with
            {
                SettleTime = 4,
            },
            Screen("league-trophy", LeagueLeaderboardPanelController.ScreenKey),
            Screen("league-trophy-daily", LeagueLeaderboardPanelController.ScreenKey, "@DailyPrizes"),
            Screen("league-trophy-season", LeagueLeaderboardPanelController.ScreenKey, "@SeasonPrizes"),
            new("league-rank-up", session => Open(session).TriggerShowUI(UIKeys.RankUp, ARankChange()))
            {
                SettleTime = 3,
            },
            new("league-rank-up-strike", session => Open(session).TriggerShowUI(UIKeys.RankUp, ARankChange()))
            {
                // The same staging as league-rank-up, caught 1.6 seconds earlier in its animation;
                // a change to the timing of that animation affects both.
                SettleTime = 1.4f,
            },
            Popup("league-week-over", () => LeaguePopups.WeeklyResult.Create().Show(score: 24_000)),
            Popup("league-day-over", () => LeaguePopups.DailyResult.Create().Show(AResult<WSDailyMatchResult>())),
            Popup("league-season-over", () => LeaguePopups.SeasonResult.Create().Show(AResult<WSSeasonResult>())),
            Popup("league-inactive", () => LeaguePopups.Inactivity.Create().Show(days: 4)),
        ];

    /// <summary>
    /// Opens a screen with a best score of 9000, set before the trigger so that the screen can read
    /// it.
    /// </summary>
    private static GalleryPicture Screen(string name, string key, string? thenTap = null) =>
        new(
            name,
            session =>
            {
                var hub = Open(session);
                DataManager.Instance.bestScoreInWeek2 = 9000;
                hub.TriggerShowUI(key);
                // Gives the screen time to come up, so that the tap finds its target.
                session.Wait(2);
                if (thenTap != null)
                    session.Tap(thenTap);
            }
        );

    /// <summary>
    /// The action runs only once the hub is open. Sample results must therefore be built inside it,
    /// since they include the current user.
    /// </summary>
    private static GalleryPicture Popup(string name, Action show) =>
        new(
            name,
            session =>
            {
                Open(session);
                show();
            }
        );

    private static MainMenuScreenController Open(Session session) => session.OpenMenu(maps: 20, level: 12);

    /// <summary>
    /// Scores fall by 700 a place: 8300, 7600 and 6900. ARankChange and AResult rely on that range
    /// for the player's own score.
    /// </summary>
    private static List<WSLeaderBoardItem> Rivals() =>
        [
            .. Enumerable
                .Range(1, 3)
                .Select(place => GeneratedRival.Create($"Rival{place}", place, 9000 - 700 * place, Rng.Shared)),
        ];

    /// <summary>
    /// Puts the player second with 9000, just above the best rival's 8300, so the rivals really do
    /// belong below.
    /// </summary>
    internal static RankUpUIData ARankChange() =>
        new()
        {
            wsRankChanged = new()
            {
                rankMe = 2,
                me = WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(9000),
                fourBelow = Rivals(),
                placesGained = 3,
            },
        };

    /// <summary>
    /// Makes a result of the wanted kind with the player fourth: 5000 lies below the last rival's
    /// 6900, which agrees with rankMe.
    /// </summary>
    private static T AResult<T>()
        where T : WSLastWeekResult, new()
    {
        var result = new T
        {
            top3 = Rivals(),
            rankMe = 4,
            me = WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(5000),
        };
        // Append leaves top3 itself at three lines and only adds the player to this walk, so the
        // rivals get ranks 1 to 3 and the player gets 4. The line after the loop gives rewards to
        // season results only; for other kinds the cast yields null and the assignment is skipped.
        foreach (var (index, line) in result.top3.Append(result.me).Index())
            (line.rank, line.currentSeasonLeague) = (index + 1, League.Hunters_I);
        (result as WSSeasonResult)?.rewards = Leagues.Tier(League.Hunters_I)?.rewards;
        return result;
    }
}
