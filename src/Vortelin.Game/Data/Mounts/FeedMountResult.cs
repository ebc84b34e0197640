namespace Vortelin.Game;

/// <summary>The outcome of feeding a mount.</summary>
public sealed record FeedMountResult(FeedMountResult.Status status, int newLevel, int newExp, WSError? error = null)
{
    public enum Status
    {
        Unknown = 0,
        NotEnoughSoulStone = 1,
        NotEnoughGold = 2,
        NotBeSummonedYet = 3,
        MaxLevel = 4,
        Successful = 5,
        ErrorFromServer = 6,
    }
}

/// <summary>A fed mount's level and experience, as the service has them.</summary>
public sealed record RefreshFeedMountResult(RefreshFeedMountResult.Status status, int newLevel, int newExp)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
    }
}
