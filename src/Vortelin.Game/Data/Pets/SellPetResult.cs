namespace Vortelin.Game;

/// <summary>The outcome of selling a pet.</summary>
public sealed record SellPetResult(SellPetResult.Status status, WSError? error = null)
{
    public enum Status
    {
        Unknown = 0,
        PetIsBeingLocked = 1,
        Successful = 2,
        ErrorFromServer = 3,
    }
}
