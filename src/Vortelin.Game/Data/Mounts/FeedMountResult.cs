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
