namespace Vortelin.Game;

/// <summary>An event's ranking. It is loaded once and then held until it is dropped.</summary>
public sealed class EventLeaderboardTableController : Component
{
    /// <summary>Follows an event's id in the name of its overall ranking.</summary>
    public const string TopSuffix = "top";

    private const int LastNumberedTopRank = 100;

    public required ScrollViewOptimizer scrollViewOptimizer;
    public required Node txtNoInternet;

    /// <summary>Whether this is the overall ranking of an event that also ranks each day.</summary>
    public bool isTopBoard;

    /// <summary>Receives the line of a tapped row. Nothing in the game sets it at present.</summary>
    public Action<WSLeaderBoardItem>? onRowClicked;

    private WSEventLeaderboardResponse? leaderboard;
    private string boardId = "";

    /// <summary>Identifies the pending request; the answer to any other is ignored.</summary>
    private object? leaderboardRequest;

    private static Dictionary<string, List<WSLeaderBoardItem>> Remembered =>
        DataManager.Instance.leaderboardDataV2.leaderboardDic;

    private List<WSLeaderBoardItem> Rows => leaderboard?.leaderboard ?? [];

    public void LoadData(DungeonEventData dungeon)
    {
        boardId = isTopBoard ? dungeon.eventId + TopSuffix : dungeon.eventId;
        RefreshLeaderboard();
    }

    public void RefreshLeaderboard()
    {
        if (leaderboardRequest != null)
            return;
        if (leaderboard == null)
            LoadLeaderboard();
        else
            scrollViewOptimizer.FinishRefresh();
    }

    public void DropBoard()
    {
        ClearLoadLeaderboardRequest();
        leaderboard = null;
    }

    /// <param name="whole">What the last place's share of the board is: 1, or 100 for a percentage.</param>
    public EventStanding Standing(float whole) =>
        Rows.Find(row => row.isMe()) is { } own
            ? new(own.rank, own.rank * whole / Rows.Count, own.score)
            : EventStanding.Absent;

    /// <summary>Keeps the rows, so that the next load can mark who has moved.</summary>
    public void SaveLeagueRankData()
    {
        if (leaderboard != null)
            Remembered[boardId] = Rows;
    }

    protected override void OnCreate()
    {
        scrollViewOptimizer.onRefreshTriggered = RefreshLeaderboard;
        scrollViewOptimizer.onChange += OnScrollRectItemChange;
    }

    protected override void OnDestroy() => ClearLoadLeaderboardRequest();

    private void LoadLeaderboard()
    {
        scrollViewOptimizer.BeginUpdate(0);
        LoadingCanvas.Instance.Show();
        var request = leaderboardRequest = new object();
        EventStandings.Source.LoadBoard(
            boardId,
            (isSuccess, _, board) =>
            {
                if (leaderboardRequest == request)
                    HandleLoadLeaderboardResponse(isSuccess ? board : null);
            }
        );
    }

    private void HandleLoadLeaderboardResponse(WSEventLeaderboardResponse? board)
    {
        ClearLoadLeaderboardRequest();
        scrollViewOptimizer.FinishRefresh();
        leaderboard = board;
        txtNoInternet.SetActive(board == null);
        if (board == null)
            return;

        Rank(board);
        scrollViewOptimizer.BeginUpdate(Rows.Count);
        if (Rows.Count > 0)
            scrollViewOptimizer.ScrollTo(Rows.FindIndex(row => row.isMe()));
    }

    private void Rank(WSEventLeaderboardResponse board)
    {
        Rows.RemoveAll(row => row is null);
        board.PreprocessData();
        if (isTopBoard && Rows.Find(row => row.isMe()) is { rank: > LastNumberedTopRank } own)
            own.rank = int.MaxValue;
        board.GenerateRankChanged(Remembered.GetValueOrDefault(boardId));
        if (isTopBoard)
            SaveLeagueRankData();
    }

    private void ClearLoadLeaderboardRequest()
    {
        if (leaderboardRequest != null)
            LoadingCanvas.Current?.Hide();
        leaderboardRequest = null;
    }

    private void OnScrollRectItemChange(Node row, int index)
    {
        if (index >= Rows.Count)
            return;
        var line = row.Require<LeaderboardRowController>();
        line.onClick = onRowClicked;
        line.SetData(Rows[index], showTrophyForMe: false);
    }
}
