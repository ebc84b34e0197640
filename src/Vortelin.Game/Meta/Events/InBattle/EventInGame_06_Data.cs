/*
 * Reads the bonus to bosses' gold drops from the event's JSON; if that yields null, the old figure
 * remains.
 */
namespace Vortelin.Game;

/// <summary>Bosses drop more gold.</summary>
public class EventInGame_06_Data : IEventData
{
    public float percentNumGoldItemDropBonusFromBoss;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_06_Data>() is { } value)
            percentNumGoldItemDropBonusFromBoss = value.percentNumGoldItemDropBonusFromBoss;
    }
}
