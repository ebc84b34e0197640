/*
 * Carries the status of a summoning attempt; MountDetail adds an error only when the status is
 * ErrorFromServer.
 */
namespace Vortelin.Game;

/// <summary>The outcome of summoning a mount.</summary>
public sealed record SummonMountResult(SummonMountResult.Status status, WSError? error = null)
{
    public enum Status
    {
        Unknown = 0,
        Successfull = 1,
        ErrorFromServer = 2,
        NotEnoughSoulStone = 3,
        NotEnoughGold = 4,
        HasSummoned = 5,
    }
}
