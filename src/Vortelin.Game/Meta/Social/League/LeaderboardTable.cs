using System.Text.Json;

namespace Vortelin.Game;

/// <summary>Builds a table of rivals around the player, for the weekly league and the boss raid alike.</summary>
public static class LeaderboardTable
{
    /// <summary>The most rows that a table holds before the player's own is added.</summary>
    public const int numberOfPlayerInLeaderboard = 16;

    private const int RivalsAbovePlayer = 3;

    /// <summary>Far more than any group has, and few enough to read within a frame or two.</summary>
    private const int MostServiceRows = 500;

    /// <summary>The team cards of a reply, highest score first; one that can't be read is left out.</summary>
    public static List<WSLeaderBoardItem> ReadServiceRows<TRow>(
        List<TRow>? serviceRows,
        Func<TRow, (int Score, string? Team)> open
    ) =>
        (serviceRows ?? [])
            .Where(row => row != null)
            .Select(open)
            .OrderByDescending(row => row.Score)
            .Take(MostServiceRows)
            .Select(row => ReadTeam(row.Team, row.Score))
            .OfType<WSLeaderBoardItem>()
            .ToList();

    /// <summary>The player's best score, known here or to the service.</summary>
    public static int BestOwnScore(List<WSLeaderBoardItem> rows, int knownScore) =>
        rows.Where(row => row.isMe()).Select(row => row.score).Append(knownScore).Max();

    /// <summary>
    /// Fills the service's rows up with earlier and generated rivals, sorts them and adds the player.
    /// </summary>
    public static void Complete(
        List<WSLeaderBoardItem> rows,
        List<WSLeaderBoardItem>? previousRows,
        List<WSLeaderBoardItem>? generatedRows,
        int playerScore
    )
    {
        foreach (var own in rows.Where(row => row.isMe()))
            own.score = playerScore;

        if (rows.Count < numberOfPlayerInLeaderboard)
        {
            var player = DataManager.Instance.playerData;
            var previousRivals = previousRows?.FindAll(row => !player.HasPlayedAs(row.playerId)) ?? [];
            previousRivals.ForEach(row => row.Tidy());
            MergeOldLeaderboardToNewLeaderboard(rows, Interleave(previousRivals, generatedRows ?? []), playerScore);
        }

        var kept = rows.OrderByDescending(row => row.score).TakeLast(numberOfPlayerInLeaderboard).ToList();
        rows.Clear();
        rows.AddRange(kept);

        AddPlayerIfMissing(rows, playerScore);
    }

    /// <summary>Puts the player's row before the first with a lower score.</summary>
    public static void AddPlayerIfMissing(List<WSLeaderBoardItem> rows, int playerScore)
    {
        if (rows.Exists(row => row.isMe()))
            return;

        var place = rows.TakeWhile(row => row.score >= playerScore).Count();
        rows.Insert(place, WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(playerScore));
    }

    /// <summary>
    /// Adds candidates around a score: three above it, the rest below, and more above if those run out.
    /// </summary>
    public static void MergeOldLeaderboardToNewLeaderboard(
        List<WSLeaderBoardItem> newLeaderboards,
        List<WSLeaderBoardItem> oldLeaderboards,
        int playerScore
    )
    {
        var candidates = oldLeaderboards.FindAll(old => !newLeaderboards.Exists(row => row.playerId == old.playerId));
        if (candidates.Count == 0)
            return;

        var firstBelow = candidates.FindIndex(row => row.score <= playerScore);
        if (firstBelow < 0)
            firstBelow = candidates.Count - 1;

        var upward = new Stack<WSLeaderBoardItem>(candidates[..firstBelow]);
        var above = newLeaderboards.Count(row => row.score > playerScore);
        while (upward.TryPop(out var rival))
        {
            newLeaderboards.Insert(0, rival);
            if (++above >= RivalsAbovePlayer || FreePlaces() <= 0)
                break;
        }

        // One rival below is added even to a full table, so that the player always has someone to stay ahead of.
        newLeaderboards.AddRange(candidates.Skip(firstBelow).Take(Math.Max(1, FreePlaces())));

        while (FreePlaces() > 0 && upward.TryPop(out var rival))
            newLeaderboards.Insert(0, rival);

        int FreePlaces() => numberOfPlayerInLeaderboard - newLeaderboards.Count;
    }

    /// <summary>Ranks sorted rows, from 1.</summary>
    public static void Number(List<WSLeaderBoardItem> rows)
    {
        foreach (var (index, row) in rows.Index())
            row.rank = index + 1;
    }

    public static WSLeaderBoardItem? ReadTeam(string? team, int score)
    {
        if (string.IsNullOrEmpty(team))
            return null;

        try
        {
            var row = ServiceJson.Read<WSLeaderBoardItem>(team);
            row.score = score;
            return row;
        }
        catch (JsonException error)
        {
            Log.Warning($"Skipped a leaderboard row that can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Merges two lists by taking the higher head each time; a rival in both comes once.</summary>
    private static List<WSLeaderBoardItem> Interleave(
        List<WSLeaderBoardItem> previous,
        List<WSLeaderBoardItem> generated
    )
    {
        var merged = new List<WSLeaderBoardItem>();
        var (nextPrevious, nextGenerated) = (0, 0);
        while (nextPrevious < previous.Count || nextGenerated < generated.Count)
        {
            var takePrevious =
                nextGenerated == generated.Count
                || nextPrevious < previous.Count && previous[nextPrevious].score > generated[nextGenerated].score;
            merged.Add(takePrevious ? previous[nextPrevious++] : generated[nextGenerated++]);
        }
        return merged.DistinctBy(row => row.playerId).ToList();
    }
}
