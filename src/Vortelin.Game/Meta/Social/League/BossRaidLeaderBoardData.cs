using System.Globalization;

namespace Vortelin.Game;

/// <summary>
/// The boss raid's table and the player's best score of the day. The fields and their order are the save format.
/// </summary>
public class BossRaidLeaderBoardData
{
    private const int LowestRivalScore = 500;
    private const int ScoreLimit = 100000;
    private const int LowestRivalNumber = 10000;
    private const int RivalNumberLimit = 100000;

    /// <summary>A table with fewer rows than this looks deserted, and is filled up.</summary>
    private const int FewestRows = 10;

    private List<WSLeaderBoardItem>? _leaderboards;
    private List<WSLeaderBoardItem>? _npcs;
    private int _highScore;
    private string? _lastRefresh;
    private int _oldScore;
    private bool _isRankUp;

    public List<WSLeaderBoardItem> Leaderboards
    {
        get => _leaderboards ??= [];
        set => _leaderboards = value;
    }

    /// <summary>The generated rivals, in no order of score.</summary>
    public List<WSLeaderBoardItem> NPCs => _npcs ??= [];

    /// <summary>The high score was raised and the climb has not been shown yet.</summary>
    public bool IsRankUp
    {
        get => _isRankUp;
        set => _isRankUp = value;
    }

    /// <summary>The day of the raid on which the high score was made.</summary>
    public DateTime LastRefresh
    {
        get => DateTime.TryParse(_lastRefresh, CultureInfo.InvariantCulture, out var time) ? time : DateTime.MinValue;
        set => _lastRefresh = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A high score counts only on the day it was made.</summary>
    public int HighScore
    {
        get => _highScore > 0 && LastRefresh.Date == Today ? _highScore : 0;
        set
        {
            _isRankUp = true;
            _oldScore = _highScore;
            _highScore = value;
            LastRefresh = Today;
        }
    }

    /// <summary>A week has the same rivals whenever they are drawn, and however many.</summary>
    private static RandomSource WeeksRandom => new(BossRaidStorage.Instance.Data.CurrentSeed);

    private static DateTime Today => BossRaidStorage.Instance.Data.Calendar.Today;

    /// <summary>Makes sure that the table has the player's row and looks populated.</summary>
    public void InitDefaultDataIfNeeded(RandomSource? random = null)
    {
        random ??= WeeksRandom;
        LeaderboardTable.AddPlayerIfMissing(Leaderboards, HighScore);

        var freePlaces = LeaderboardTable.numberOfPlayerInLeaderboard - Leaderboards.Count;
        if (NPCs.Count < freePlaces)
            GenerateNPC(freePlaces, random);
        if (Leaderboards.Count < FewestRows)
            Leaderboards.AddRange(NPCs.OrderBy(_ => random.Value).Take(freePlaces));
    }

    /// <summary>Replaces the generated rivals.</summary>
    public void GenerateNPC(int count, RandomSource? random = null)
    {
        random ??= WeeksRandom;
        _npcs = [];
        for (var index = 0; index < count; index++)
        {
            var score = random.Range(LowestRivalScore, ScoreLimit);
            var name = $"GuEst{index + random.Range(LowestRivalNumber, RivalNumberLimit)}";
            _npcs.Insert(0, GeneratedRival.Create(name, index, score, random));
        }
    }
}
