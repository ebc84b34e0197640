namespace Vortelin.Game;

/// <summary>A live event as the service describes it.</summary>
public class WSEventData : WSBaseDataResponse
{
    public IEventData.Type eventType;
    public string? eventId;

    /// <summary>The JSON of the detail record that belongs to the event's type.</summary>
    public string? data;
    public string timeExpire = "";
    public string timeStart = "";
}
