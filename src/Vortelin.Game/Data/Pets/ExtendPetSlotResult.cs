namespace Vortelin.Game;

/// <summary>The outcome of buying room for more pets.</summary>
public sealed record ExtendPetSlotResult(ExtendPetSlotResult.Status status, WSError? error = null)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        NotEnoughGold = 2,
        NotEnoughDiamond = 3,
        MaximumSlot = 4,
        ErrorFromServer = 5,
    }
}
