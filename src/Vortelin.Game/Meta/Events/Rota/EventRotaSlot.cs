namespace Vortelin.Game;

/// <summary>A live event on the rota.</summary>
public sealed class EventRotaSlot : RotaSlot
{
    /// <summary>An event carries these as finished texts; the table gives their keys.</summary>
    private static readonly string[] TextFields = ["eventName", "eventSlogan", "eventDescription"];

    /// <summary>The event's configurations, taken in turn; the rota adds the id and the dates.</summary>
    public required List<FireBase_Event_Value> turns;

    protected override string Describe(Run run)
    {
        var value = JsonOfTurn(turns, run);
        value["eventId"] = IdOf(run);
        value["timeStart"] = ToText(run.Start);
        value["timeExpire"] = ToText(run.End);
        foreach (var field in TextFields)
        {
            if (value[field]?.ToString() is { Length: > 0 } textKey)
                value[field] = Loc.Get(textKey);
        }
        return value.ToJsonString();
    }
}
