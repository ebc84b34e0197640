/*
 * Takes the list of special monsters from the event's JSON, keeping the earlier list when
 * ReadValue gives null.
 */
namespace Vortelin.Game;

/// <summary>Special monsters may join a battle.</summary>
public class EventInGame_00_Data : IEventData
{
    public List<TypeSpecialEnemyAppearDetail>? listTypeSpecialEnemyAppear;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_00_Data>() is { } value)
            listTypeSpecialEnemyAppear = value.listTypeSpecialEnemyAppear;
    }
}
