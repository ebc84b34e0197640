/*
 * Reads the pet experience bonus from the event's JSON, and keeps the last one on null.
 */
namespace Vortelin.Game;

/// <summary>Pets earn more experience.</summary>
public class EventInGame_03_Data : IEventData
{
    public float percentPetExpBonus;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_03_Data>() is { } value)
            percentPetExpBonus = value.percentPetExpBonus;
    }
}
