namespace Vortelin.Game;

/// <summary>Opens a battle.</summary>
public class WSStartGameResponse : WSBaseDataResponse
{
    public required string gameId;
    public required WSStaminaInfo staminaInfo;
    public int gold;
}

/// <summary>Opens a story battle.</summary>
public class WSStartGameStoryModeResponse : WSStartGameResponse
{
    public List<WSLeaderBoardItem>? tempoFriendLeaderboard;
}

/// <summary>The outcome of an endless battle; the high score is the one from before it.</summary>
public class WSPostScoreResponse : WSBaseDataResponse
{
    public int highScore;
    public ItemInfo.ItemID egg;
    public WSEndlessModeRewardData? rewardData;
    public WSRankChanged? rankChanged;
    public WSRankChanged? rankChangedFriend;
}

/// <summary>How far an endless battle filled the daily gift box, and what the box gave.</summary>
public class WSEndlessModeRewardData
{
    public int limitPoint;
    public int startPoint;
    public int endPoint;
    public bool canGetMoreReward;
    public bool canGetCurrentReward;
    public int rewardAvailableTimeLeft;
    public List<WSRewardData>? rewards;
}

/// <summary>The outcome of a story or boss-raid battle. The rewards are credited, the level-up rewards are not.</summary>
public class WSPostScoreStoryModeResponse : WSBaseDataResponse
{
    public List<WSRewardData>? rewards;
    public int highScore;
    public List<StackableItemData>? levelUpRewards;
}

/// <summary>The diamonds left after a revive; -1 when they aren't reported.</summary>
public class WSReviveResponse : WSBaseDataResponse
{
    public int diamond = -1;
}
