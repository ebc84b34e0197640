namespace Vortelin.Game;

/// <summary>Names the monsters whose defeat earns an event's currency.</summary>
public class EventInGame_01_Data : IEventData
{
    public List<IEnemyController.TypeEnemy>? listTypeEnemyCheckToAddEventCurrency;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_01_Data>() is { } value)
            listTypeEnemyCheckToAddEventCurrency = value.listTypeEnemyCheckToAddEventCurrency;
    }
}
