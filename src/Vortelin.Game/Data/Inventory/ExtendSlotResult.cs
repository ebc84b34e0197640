namespace Vortelin.Game;

/// <summary>How an attempt to buy more slots ended.</summary>
public abstract record ExtendSlotResult(ExtendSlotResult.Status status, WSError? error)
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

/// <summary>The result for equipment slots.</summary>
public sealed record ExtendEquipmentSlotResult(ExtendSlotResult.Status status, WSError? error = null)
    : ExtendSlotResult(status, error);

/// <summary>The result for pet slots.</summary>
public sealed record ExtendPetSlotResult(ExtendSlotResult.Status status, WSError? error = null)
    : ExtendSlotResult(status, error);
