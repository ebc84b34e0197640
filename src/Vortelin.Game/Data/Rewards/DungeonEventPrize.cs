namespace Vortelin.Game;

/// <summary>The prize tiers of an event's leaderboard.</summary>
public enum EventPrize
{
    None = -1,
    Prize1 = 0,
    Prize2 = 1,
    Prize3 = 2,
}

/// <summary>One prize tier of a dungeon event, and the rank or score that earns it.</summary>
public class DungeonEventPrize
{
    public EventPrize prize;
    public List<WSRewardData> rewards = [];
    public int absoluteRank;
    public float percentageRank;
    public int minimumScore;
}
