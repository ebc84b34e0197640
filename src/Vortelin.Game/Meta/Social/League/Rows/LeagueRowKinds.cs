namespace Vortelin.Game;

/// <summary>A row of the weekly league or the boss raid's board.</summary>
public sealed class LeaderboardRowV2Controller : LeagueRow
{
    public required CanvasGroup canvasGroup;
    public required Node imgRankUp;

    public void SetData(WSLeaderBoardItem line, bool showRankUp)
    {
        SetData(line);
        if (line.isMe() && parts.txtName.Text.Contains("Guest"))
            parts.txtName.Text += $" ({Loc.Get("Leaderboard/Leaderboard_CurrentRank")})";
        imgRankUp.SetActive(showRankUp);
    }
}

/// <summary>A row of the trophy league or an event's board, with the places moved and the player's trophies.</summary>
public sealed class LeaderboardRowController : LeagueRow
{
    public required Label txtRanchanged;
    public required Node imgRankUp;
    public required Node imgRankDown;
    public required Node trophyContainer;
    public required Image iconTrophy;
    public required Label txtTrophy;

    /// <summary>Sends a friend stamina.</summary>
    public Button? btnSendEnergy;

    /// <summary>Marks a friend who can receive stamina.</summary>
    public Node? rightArrow;

    public enum RowType
    {
        League = 0,
        Friend = 1,
    }

    /// <summary>Offers to send a friend stamina. Nothing in the game uses it at present.</summary>
    public void SetData(RowType type, WSLeaderBoardItem line, bool showTrophyForMe)
    {
        var isFriend = type == RowType.Friend && !line.isMe();
        btnSendEnergy?.Node.SetActive(isFriend);
        if (isFriend)
        {
            btnSendEnergy?.Interactable = line.canReceiveStamina;
            rightArrow?.SetActive(line.canReceiveStamina);
        }
        SetData(line, showTrophyForMe);
    }

    public void SetData(WSLeaderBoardItem line, bool showTrophyForMe)
    {
        SetData(line);
        txtRanchanged.Text = line.isRankChanged ? $"{Math.Abs(line.rankChangedValue)}" : "";
        imgRankUp.SetActive(line is { isRankChanged: true, rankChangedValue: < 0 });
        imgRankDown.SetActive(line is { isRankChanged: true, rankChangedValue: > 0 });
        trophyContainer.SetActive(showTrophyForMe && line.isMe());
        txtTrophy.Text = $"{line.trophies:N0}";
        iconTrophy.Sprite = Leagues.Tier(line.currentSeasonLeague)?.icon;
    }
}

/// <summary>A row of the rank-up screen, or of a day's or an event's result.</summary>
public sealed class EndlessModeRankUpRowController : LeagueRow;

/// <summary>One of a season's first three, with trophies in the place of a score.</summary>
public sealed class SeasonResultRowController : LeagueRow
{
    public required Image imgLeague;

    public override void SetData(WSLeaderBoardItem line)
    {
        base.SetData(line);
        parts.txtPoint.Text = $"{line.trophies:N0}";
        imgLeague.Sprite = Leagues.Tier(line.currentSeasonLeague)?.icon;
    }
}

/// <summary>Fills a fixed set of rows.</summary>
public static class LeagueRowExtensions
{
    /// <summary>Shows as many lines as there are rows, and hides the rows that are left over.</summary>
    public static void ShowLines(this IReadOnlyList<LeagueRow> rows, List<WSLeaderBoardItem>? lines) =>
        rows.ShowEach(lines ?? [], (row, line) => row.SetData(line));
}
