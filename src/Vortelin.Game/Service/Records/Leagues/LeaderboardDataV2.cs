namespace Vortelin.Game;

/// <summary>The weekly league's table and its generated opponents. The names and order of its fields are the save format.</summary>
public class LeaderboardDataV2
{
    public const string defaultLeagueId = "league_id";

    private const int OpponentCount = 50;
    private const int FirstOpponentNumber = 1001;
    private const int OpponentsPerLevel = 10;
    private const int OpponentsPerEvolution = 20;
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
        var pets = GameInformation.instance.GetAllValidPetInfos();
        var floor = LowestScore;
        var score = 0;
        for (var i = 0; i < OpponentCount; i++)
        {
            score = Rng.Range(Math.Max(score, floor), 2 * floor);
            npcs.Insert(0, GenerateOpponent(i, score, pets));
            floor = (int)MathF.Round((floor * 1.1f + 50) / 100) * 100;
        }
    }

    private static WSLeaderBoardItem GenerateOpponent(int index, int score, IReadOnlyList<IPetInfo> pets)
    {
        var name = $"NPC{FirstOpponentNumber + index}";
        var evolution = index / OpponentsPerEvolution + 1;
        var mounts = GameInformation.instance.mountInfos.FindAll(mount =>
            mount.canEnable && mount.basicLevelEvolution <= evolution
        );
        int DrawLevel() => Math.Max(1, index / 2 + 1 + Rng.Range(-2, 3));
        int DrawPet() => (int)pets[Rng.Range(0, pets.Count)].petType;
        return new WSLeaderBoardItem
        {
            name = name,
            playerId = name,
            score = score,
            level = index / OpponentsPerLevel + 1,
            brivelLevelEvolution = evolution,
            brivelType = (int)mounts[Rng.Range(0, mounts.Count)].mountType,
            brivelLevel = DrawLevel(),
            leftPetType = DrawPet(),
            leftPetLevelEvolution = evolution,
            leftPetLevel = DrawLevel(),
            rightPetType = DrawPet(),
            rightPetLevelEvolution = evolution,
            rightPetLevel = DrawLevel(),
        };
    }
}
