namespace Vortelin.Game;

public partial class ApplicationManager
{
    /// <summary>The boss raid's day turns this long after midnight UTC.</summary>
    private static readonly TimeSpan BossRaidClockLag = TimeSpan.FromHours(3);

    /// <summary>The service may set a clock right, but not end the week, and with it the boss coins, at will.</summary>
    private static readonly TimeSpan LargestCorrection = TimeSpan.FromDays(1);

    /// <summary>Rebuilds the boss raid's daily table, with the service's rows when they can be had.</summary>
    public void LoadBossRaidLeaderBoardData(Action? onFinished = null)
    {
        if (!Services.Device.IsReachable)
        {
            SetUpBossRaidLeaderBoardData(null, onFinished);
            return;
        }

        WebserviceHelper.Instance.RequestBossRaidLeaderBoardData(
            BossRaidStorage.Instance.Data.LeaderBoardData.HighScore,
            Services.Device.UniqueId,
            DataManager.Instance.playerData.accountId,
            GameConstant.Version,
            (success, _, reply) => SetUpBossRaidLeaderBoardData(success ? reply : null, onFinished)
        );
    }

    /// <summary>Sets the boss-raid clock from the reply and builds the table around today's high score.</summary>
    public void SetUpBossRaidLeaderBoardData(WSBossRaidV2Response? reply, Action? onFinished)
    {
        var raid = BossRaidStorage.Instance.Data;
        if (ServiceTimeOf(reply) is { } serviceTime)
            raid.ServerOffset = serviceTime - BossRaidClockLag - DateTimeHelper.Instance.GetTimeNow();

        var board = raid.LeaderBoardData;
        var rows = LeaderboardTable.ReadServiceRows(reply?.leaderboards, row => (row.brScore, row.brTeam));
        var bestScore = LeaderboardTable.BestOwnScore(rows, board.HighScore);
        if (bestScore > board.HighScore)
            board.HighScore = bestScore;

        var freePlaces = LeaderboardTable.numberOfPlayerInLeaderboard - rows.Count;
        if (board.NPCs.Count < freePlaces)
            board.GenerateNPC(freePlaces);

        LeaderboardTable.Complete(rows, board.Leaderboards, board.NPCs, bestScore);
        board.Leaderboards = rows;
        onFinished?.Invoke();
    }

    /// <summary>The service's time in UTC; nothing when the reply has none or one that can't be right.</summary>
    private static DateTime? ServiceTimeOf(WSBossRaidV2Response? reply)
    {
        if (reply == null)
            return null;

        var time = reply.now.Year > 1 ? reply.now : reply.currentDateTime;
        if (time.Year == 1)
            return null;
        var utc = EventTime.ToUtc(time);
        return (utc - EventTime.ToUtc(DateTimeHelper.Instance.LocalNow)).Duration() <= LargestCorrection ? utc : null;
    }
}
