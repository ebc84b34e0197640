namespace Vortelin.Game;

/// <summary>
/// A live event's record after its end. If a wrong clock ended it, it goes on from there when that is put right. The
/// fields are the save format.
/// </summary>
public sealed class PastEvent
{
    public IEventData.Type type;
    public string eventId = "";

    /// <summary>Tells runs apart that were given the same id.</summary>
    public DateTime start;

    /// <summary>The calendar's day on which it ended.</summary>
    public DateTime day;
    public string record = "";

    public bool IsSameRunAs(PastEvent other) => (type, eventId, start) == (other.type, other.eventId, other.start);

    public bool IsOf(WSEventData description) =>
        type == description.eventType
        && eventId == description.eventId
        && !string.IsNullOrEmpty(description.timeStart)
        && start == EventTime.Parse(description.timeStart);
}
