namespace Vortelin.Game;

/// <summary>A reply that carries leaderboard rows.</summary>
public class WSBaseLeaderboardResponse : WSBaseDataResponse
{
    private const int Unranked = int.MaxValue;

    public List<WSLeaderBoardItem> leaderboard = [];

    /// <summary>Sorts and numbers the rows, and adds one for the player to a board that lacks it.</summary>
    public void PreprocessData()
    {
        if (leaderboard is not { Count: > 0 })
            return;

        leaderboard.Sort(
            (a, b) => a.score != b.score ? b.score.CompareTo(a.score) : a.updatedAtTime.CompareTo(b.updatedAtTime)
        );
        LeaderboardTable.Number(leaderboard);
        if (leaderboard.Exists(row => row.isMe()))
            return;

        var player = DataManager.Instance.playerData;
        leaderboard.Add(
            new WSLeaderBoardItem
            {
                avatar = player.avatarUrl,
                name = player.name,
                playerId = player.userId,
                level = 1,
                rank = leaderboard.Count + 1,
            }
        );
    }

    /// <summary>Marks the rows whose rank differs from the one in an older list.</summary>
    public void GenerateRankChanged(List<WSLeaderBoardItem>? olderRows)
    {
        if (leaderboard == null || olderRows == null)
            return;

        foreach (var row in leaderboard)
        {
            var older = olderRows.Find(other => other.playerId == row.playerId);
            if (older == null || older.rank == row.rank || older.rank == Unranked || row.rank == Unranked)
                continue;
            row.rankChangedValue = row.rank - older.rank;
            row.isRankChanged = true;
        }
    }
}
