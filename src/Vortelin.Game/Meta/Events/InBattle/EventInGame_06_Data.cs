namespace Vortelin.Game;

/// <summary>Bosses drop more gold.</summary>
public class EventInGame_06_Data : IEventData
{
    public float percentNumGoldItemDropBonusFromBoss;

    public EventInGame_06_Data() { }

    public EventInGame_06_Data(WSEventData description)
        : base(description) { }

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_06_Data>() is { } value)
            percentNumGoldItemDropBonusFromBoss = value.percentNumGoldItemDropBonusFromBoss;
    }
}
