/*
 * Pairs the status of a slot purchase with an optional service error; they stay Unknown and null
 * until Init sets both together.
 */
namespace Vortelin.Game;

/// <summary>How an attempt to buy more equipment slots ended.</summary>
public class ExtendEquipmentSlotResult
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

    public Status status;
    public WSError? error;

    public void Init(Status status, WSError? error)
    {
        this.status = status;
        this.error = error;
    }
}
