namespace Vortelin.Game;

public partial class ApplicationManager
{
    /// <summary>The percentage of a week's best score that the higher tiers carry into the next week.</summary>
    public float percentResetRank = 30;

    private const int LongestLeagueId = 100;

    private Action<LeaderboardDataV2>? onLoadLeaderboardFinished;

    /// <summary>Rebuilds the weekly league table, with the service's rows when they can be had.</summary>
    public void CheckAndLoadLeaderboard(Action<LeaderboardDataV2>? onFinished)
    {
        onLoadLeaderboardFinished = onFinished;
        if (!Services.Device.IsReachable)
        {
            GenerateLeaderboard(null);
            return;
        }

        var save = DataManager.Instance;
        WebserviceHelper.Instance.LoadLeagueLeaderboardV2(
            save.bestScoreInWeek2,
            Services.Device.UniqueId,
            save.playerData.accountId,
            GameConstant.Version,
            (_, _, reply) => GenerateLeaderboard(reply)
        );
    }

    /// <summary>A reply that arrives after this still rebuilds the table, but tells nobody.</summary>
    public void ClearLoadLeaderboardOnFinishedCallback() => onLoadLeaderboardFinished = null;

    /// <summary>Ends the week if it is over, then builds the table around the player's best score.</summary>
    public void GenerateLeaderboard(WSLeagueLeaderboardV2Response? reply)
    {
        var save = DataManager.Instance;
        var league = save.leaderboardDataV2;
        league.InitValueOfflineIfNeeded();
        if (!string.IsNullOrEmpty(reply?.leagueId))
        {
            league.hasNewVersion = reply.hasNewVersion;
            league.currentLeagueId = OutsideText.Line(reply.leagueId, LongestLeagueId);
        }

        if (league.IsOver)
            StartNewLeagueWeek(save, league);

        var rows = LeaderboardTable.ReadServiceRows(reply?.leaderboards, row => (row.score, row.team));
        save.bestScoreInWeek2 = LeaderboardTable.BestOwnScore(rows, save.bestScoreInWeek2);
        LeaderboardTable.Complete(rows, league.leaderboards, league.npcs, save.bestScoreInWeek2);
        LeaderboardTable.Number(rows);

        league.leaderboards = rows;
        onLoadLeaderboardFinished?.Invoke(league);
    }

    private void StartNewLeagueWeek(DataManager save, LeaderboardDataV2 league)
    {
        // The screen that shows the last result was left too soon, or not opened since.
        if (league.hasReward)
            UtilitiesForWebserviceOffline.CreateMail(
                Leagues.TierOfScore(league.scoreOfLastLeague).rewards,
                MailDetail.MailType.League
            );
        league.hasReward = true;
        league.scoreOfLastLeague = save.bestScoreInWeek2;
        league.leaderboards = [];
        league.isRankedUp = false;
        save.cachedBestTeam = null;

        // By the score, since the rank is only as new as the last look at the table.
        var reached = Leagues.TierOfScore(save.bestScoreInWeek2).id;
        var carriedScore = reached > LeagueV2.Hunters ? (int)(percentResetRank * save.bestScoreInWeek2 / 100) : 0;
        var tiers = GameInformation.instance.leagueInfo.seasonV2PrizeInfos.prizes;
        var tier = tiers.FindLast(tier => tier.minScore <= carriedScore);
        save.bestScoreInWeek2 = tier?.minScore ?? 0;
        league.currentLeagueRank = tier?.id ?? LeagueV2.Noob;

        league.leagueEndDate = DateTimeHelper.GetNextMondayOfWeek();
        league.GenerateNPC();
    }
}
