namespace Vortelin.Game;

/// <summary>The podium of a finished period and the player's place in it.</summary>
public class WSLastWeekResult
{
    public List<WSOfflineLeaderboardItem>? top3Offline;
    public WSOfflineLeaderboardItem? meOffline;
    public List<WSLeaderBoardItem>? top3;
    public int rankMe;
    public WSLeaderBoardItem? me;
}

/// <summary>The result of one day of the trophy league.</summary>
public class WSDailyMatchResult : WSLastWeekResult;

/// <summary>The result of a season of the trophy league.</summary>
public class WSSeasonResult : WSLastWeekResult
{
    public List<WSRewardData>? rewards;
}

/// <summary>The result of a finished dungeon event.</summary>
public class WSEventResult : WSLastWeekResult
{
    public string? eventId;
    public string? name;
    public EventPrize prize;
    public DungeonEventPrize? prizeInfo;
}

/// <summary>The league results and mails that wait for the player.</summary>
public class WSLeagueRewardResponse : WSBaseDataResponse
{
    public float timezoneOffset;
    public string? serverTime;

    /// <summary>The reward version to send with the next request.</summary>
    public int? version;
    public int numberOfInactiveDay;
    public WSDailyMatchResult? dailyMatchResult;
    public WSSeasonResult? seasonResult;
    public List<WSMail>? mails;

    public bool HasResults => dailyMatchResult?.me != null || seasonResult?.me != null || numberOfInactiveDay > 0;
}

/// <summary>A mail as the service sends it.</summary>
public class WSMail
{
    public string? id;
    public string? name;
    public MailDetail.MailType kind;
    public string? avatar;
    public WSRewardData? reward;
    public bool hasSeen;
    public int timeLeft;
    public string? friendName;
    public string? eventName;
    public string? message;
}

/// <summary>The player's place after a battle, with the four rows below it.</summary>
public class WSRankChanged
{
    public int rankMe;
    public WSLeaderBoardItem? me;
    public List<WSLeaderBoardItem>? fourBelow;

    /// <summary>How many rivals were overtaken. Those further below had been beaten before.</summary>
    [NonSerialized]
    public int placesGained;
}
