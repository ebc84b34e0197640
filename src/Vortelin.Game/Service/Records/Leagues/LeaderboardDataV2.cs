namespace Vortelin.Game;

/// <summary>The weekly league's table and its generated opponents. The names and order of its fields are the save format.</summary>
public class LeaderboardDataV2
{
    public const string defaultLeagueId = "league_id";

    private const int OpponentCount = 50;
    private const int FirstOpponentNumber = 1001;
    private const int LowestScore = 50;

    public List<WSLeaderBoardItem> leaderboards = [];
    public string? currentLeagueId;
    public DateTime leagueEndDate;
    public LeagueV2 currentLeagueRank = LeagueV2.Noob;

    /// <summary>The week's generated opponents, highest score first.</summary>
    public List<WSLeaderBoardItem>? npcs;
    public bool hasReward;
    public int scoreOfLastLeague;

    [NonSerialized]
    public bool hasNewVersion;

    [NonSerialized]
    public bool isRankedUp;

    [NonSerialized]
    private Dictionary<string, List<WSLeaderBoardItem>>? _leaderboardDic;

    public bool IsOver => leagueEndDate < DateTimeHelper.Instance.GetTimeNow();

    /// <summary>Rows seen in this run, by league or event id.</summary>
    public Dictionary<string, List<WSLeaderBoardItem>> leaderboardDic => _leaderboardDic ??= [];

    /// <summary>Starts a league on the device when the player is in none yet.</summary>
    public void InitValueOfflineIfNeeded()
    {
        if (!string.IsNullOrEmpty(currentLeagueId))
            return;
        currentLeagueId = defaultLeagueId;
        currentLeagueRank = LeagueV2.Noob;
        leagueEndDate = DateTimeHelper.GetNextMondayOfWeek();
        GenerateNPC();
    }

    public void GenerateNPC()
    {
        npcs = [];
        var floor = LowestScore;
        var score = 0;
        for (var i = 0; i < OpponentCount; i++)
        {
            score = Rng.Range(Math.Max(score, floor), 2 * floor);
            npcs.Insert(0, GeneratedRival.Create($"NPC{FirstOpponentNumber + i}", i, score, Rng.Shared));
            floor = (int)MathF.Round((floor * 1.1f + 50) / 100) * 100;
        }
    }
}
