/*
 * Loads the trophy league's table and prepares it for the panel. RefreshLeaderboard sends the
 * request, and its reply sets the dates and the ranked lines. The season's prizes are then
 * requested only if the season still runs and they have not been loaded yet. Success and failure
 * both lead to EndLoad, which gives each line its tier and redraws through RefreshUI.
 */
using System.Globalization;

namespace Vortelin.Game;

public sealed partial class LeagueLeaderboardPanelController
{
    private const int MostLines = 200;
    private const int LongestSeasonName = 60;

    private WSLeagueLeaderboardResponse? leaderboard;
    private List<WSLeaderBoardItem> lines = [];
    private ServiceRequest? leaderboardRequest;
    private ServiceRequest? loadSeasonPrizeRequest;
    private DateTime seasonEndDate;
    private DateTime nextSeasonStartDate;

    /// <summary>The end of today's match.</summary>
    private DateTime newDate;

    protected override void OnDisable()
    {
        leaderboardRequest?.Abort();
        loadSeasonPrizeRequest?.Abort();
    }

    private void RefreshLeaderboard()
    {
        StopCountdowns();
        if (!Services.Device.IsReachable)
        {
            // Offline, the lines of the last load are shown again; if there was none, RefreshUI
            // picks the no-internet panel.
            EndLoad();
            return;
        }
        leaderboardRequest?.Abort();
        leaderboardRequest = WebserviceHelper.Instance.LoadLeagueLeaderboard(
            Data.playerData.level,
            Services.Device.UniqueId,
            Data.playerData.accountId,
            GameConstant.Version,
            ServiceReply.Split<WSLeagueLeaderboardResponse>(HandleLoadLeaderboardResponse, _ => EndLoad())
        );
    }

    private void HandleLoadLeaderboardResponse(WSLeagueLeaderboardResponse reply)
    {
        leaderboard = reply;
        // Seconds left in a cached reply were counted from an earlier moment, so adding them to
        // the present would move the ends too late. The dates read before stay in force.
        if (!reply.isLoadedFromCache)
            ReadDates(reply);
        lines = ReadLines(reply);

        if (seasonEndDate <= Now || DataManager.didLoadSeasonPrize)
            EndLoad();
        else
            loadSeasonPrizeRequest = WebserviceHelper.Instance.LoadSeasonPrize(
                ServiceReply.Split<WSLeagueSeasonPrizeResponse>(ApplySeasonPrizes, _ => EndLoad())
            );
    }

    private void ReadDates(WSLeagueLeaderboardResponse reply)
    {
        seasonEndDate = Now.AddSeconds(reply.timeLeft);
        // A value of -1 leaves the earlier date alone; a date that is unset or past counts as not
        // announced in CountDownToNextSeason.
        if (reply.nextSeasonTimeLeft != -1)
            nextSeasonStartDate = Now.AddSeconds(reply.nextSeasonTimeLeft);

        // A time that names its zone is brought into the service's own; one that doesn't is in it already.
        if (
            !DateTime.TryParse(
                reply.serverTime,
                CultureInfo.InvariantCulture,
                DateTimeStyles.AdjustToUniversal,
                out var serverTime
            )
        )
            serverTime = Now;
        var zoneHours = serverTime.Kind == DateTimeKind.Utc ? Math.Clamp(reply.timezoneOffset, -24, 24) : 0;
        double hours = serverTime.TimeOfDay.TotalHours + zoneHours;
        // At 22:30 UTC with an offset of 7 the sum is 29.5, which wraps to 5.5, so the day ends in
        // 18.5 hours.
        newDate = Now.AddHours(24 - Maths.Repeat((float)hours, 24));
    }

    private static List<WSLeaderBoardItem> ReadLines(WSLeagueLeaderboardResponse reply)
    {
        var table = new List<WSLeaderBoardItem>();
        var compactRows = (reply.leaderboardOffline ?? []).OfType<WSOfflineLeaderboardItem>();
        // This order decides the ranks, and equal scores go to the smaller updatedAt text. The cap
        // applies before the rows are read, so a skipped row shortens the table instead of letting
        // a lower one in.
        foreach (
            var row in compactRows
                .OrderByDescending(row => row.score)
                .ThenBy(row => row.updatedAt, StringComparer.Ordinal)
                .Take(MostLines)
        )
        {
            if (LeaderboardTable.ReadTeam(row.team, row.score) is not { } line)
                continue;
            line.trophies = row.trophies;
            table.Add(line);
        }

        // This also covers a player whose row lies beyond the first 200. The added line goes last,
        // so the table has at least one line.
        if (!table.Exists(line => line.isMe()))
        {
            table.Add(WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(score: 0));
            table[^1].trophies = reply.trophy;
        }
        Data.bestScoreInWeek2 = LeaderboardTable.BestOwnScore(table, Data.bestScoreInWeek2);

        foreach (var (index, line) in table.Index())
        {
            line.rank = index + 1;
            // Moving from saved rank 7 to rank 3 gives -4, so a negative value is a climb. A
            // player without a saved line is compared with the new rank and counts as unchanged.
            var rankBefore =
                Data.leaderboardDataV2.leaderboards.Find(saved => saved.playerId == line.playerId)?.rank ?? line.rank;
            (line.rankChangedValue, line.isRankChanged) = (line.rank - rankBefore, line.rank != rankBefore);
        }
        return table;
    }

    private void ApplySeasonPrizes(WSLeagueSeasonPrizeResponse reply)
    {
        string? NameIn(string language) => reply.names?.Find(name => name?.hl == language)?.content;

        var season = GameInformation.instance.leagueInfo.seasonPrizeInfo;
        // With no name in the player's language or the default one, the season keeps the name it
        // had.
        if ((NameIn(Loc.Language) ?? NameIn(Loc.DefaultLanguage)) is { } name)
            season.seasonName = TextMarkup.Escape(OutsideText.Line(name, LongestSeasonName));
        foreach (var tier in season.prizes)
        {
            if (reply.prizeBoard?.Find(entry => entry.id == tier.id) is not { } served)
                continue;
            // The tiers belong to the shared GameInformation, so these changes reach its other
            // readers too. A field that the reply leaves null keeps its present value.
            tier.rewards = served.rewards == null ? tier.rewards : Leagues.Sound(served.rewards);
            tier.minTrophy = served.minTrophy ?? tier.minTrophy;
        }
        // Later refreshes skip the prize request until CountDownTheSeason clears this.
        DataManager.didLoadSeasonPrize = true;
        EndLoad();
    }

    private void EndLoad()
    {
        // Tiers are assigned last because ApplySeasonPrizes may just have changed the trophies
        // that a tier requires.
        foreach (var line in lines)
            line.currentSeasonLeague = Leagues.TierOfTrophies(line.trophies).id;
        scrollViewOptimizer.FinishRefresh();
        myLoadingView.SetActive(false);
        RefreshUI();
    }
}
