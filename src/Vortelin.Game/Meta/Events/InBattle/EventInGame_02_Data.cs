/*
 * Reads the partner's time bonus from the event's JSON; a null reading leaves the earlier bonus
 * standing.
 */
namespace Vortelin.Game;

/// <summary>A partner stays longer.</summary>
public class EventInGame_02_Data : IEventData
{
    public float percentTimePartnerActiveBonus;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_02_Data>() is { } value)
            percentTimePartnerActiveBonus = value.percentTimePartnerActiveBonus;
    }
}
