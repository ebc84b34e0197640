namespace Vortelin.Game;

/// <summary>A leaderboard with the seconds left in its period.</summary>
public class WSLeaderboardResponse : WSBaseLeaderboardResponse
{
    public int timeLeft;
}

/// <summary>The board of the trophy league.</summary>
public class WSLeagueLeaderboardResponse : WSLeaderboardResponse
{
    public float timezoneOffset;
    public string? serverTime;
    public int trophy = 1000;

    /// <summary>In seconds; -1 when no next season is known.</summary>
    public int nextSeasonTimeLeft = -1;
    public bool isProcessingDailyPrize;
    public bool isProcessingSeasonPrize;
    public List<WSOfflineLeaderboardItem> leaderboardOffline = [];
}

/// <summary>The player's group in the weekly league.</summary>
public class WSLeagueLeaderboardV2Response : WSLeaderboardResponse
{
    public string? leagueId;
    public List<WSOfflineLeaderboardItemV2> leaderboards = [];
    public List<WSOfflineLeaderboardItemV2> leaderboardOffline = [];
}

/// <summary>The day's boss-raid board and the service's time.</summary>
public class WSBossRaidV2Response : WSLeaderboardResponse
{
    public DateTime currentDateTime;
    public DateTime now;
    public List<WSBossRaidLeaderboardItemV2> leaderboards = [];
}

/// <summary>The board of a dungeon event.</summary>
public class WSEventLeaderboardResponse : WSBaseLeaderboardResponse;

/// <summary>The teams that may join the player as a partner.</summary>
public class WSFriendLeaderboardResponse : WSBaseLeaderboardResponse;

/// <summary>A trophy-league row whose team is a <see cref="WSLeaderBoardItem"/> in JSON.</summary>
public class WSOfflineLeaderboardItem
{
    public int score;
    public string? team;
    public string? updatedAt;
    public int trophies;
    public League currentSeasonLeague;
}

/// <summary>A weekly-league row whose team is a <see cref="WSLeaderBoardItem"/> in JSON.</summary>
public class WSOfflineLeaderboardItemV2
{
    public int score;
    public string? team;
}

/// <summary>A boss-raid row whose team is a <see cref="WSLeaderBoardItem"/> in JSON.</summary>
public class WSBossRaidLeaderboardItemV2
{
    public int brScore;
    public string? brTeam;
}
