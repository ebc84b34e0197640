namespace Vortelin.Game;

/// <summary>Opens a dungeon battle.</summary>
public class WSStartDungeonEventResponse : WSBaseDataResponse
{
    public required string gameId;
    public required WSStaminaInfo staminaInfo;
}

/// <summary>The outcome of a dungeon battle; the high score is the one from before it.</summary>
public class WSPostScoreDungeonEventResponse : WSBaseDataResponse
{
    public int highScore;
    public bool isDayEnded;
}

/// <summary>The outcome of a tower battle. The rewards are already credited.</summary>
public class WSPostScoreEventTowerOfTrialsResponse : WSPostScoreDungeonEventResponse
{
    public List<WSRewardData>? rewards;
}

/// <summary>The diamonds left after a revive in a dungeon.</summary>
public class WSReviveInDungeonEventResponse : WSBaseDataResponse
{
    public int diamond;
}

/// <summary>A new tower, with the diamonds and keys left after paying for it.</summary>
public class WSResetTowerOfTrialsResponse : WSBaseDataResponse
{
    public required List<int> listIdMapInfo;
    public required List<WSRewardData> currentRewards;
    public int diamond;
    public int currentKey;
}
