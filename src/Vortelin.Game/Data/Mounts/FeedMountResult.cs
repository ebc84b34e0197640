namespace Vortelin.Game;

/// <summary>The outcome of feeding a mount.</summary>
public sealed record FeedMountResult(FeedMountResult.Status status, int newLevel, int newExp)
{
    public enum Status
    {
        NotEnoughGold = 2,
        NotBeSummonedYet = 3,
        MaxLevel = 4,
        Successful = 5,
    }
}
