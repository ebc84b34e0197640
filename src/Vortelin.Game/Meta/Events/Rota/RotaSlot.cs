using System.Globalization;
using System.Text.Json.Nodes;

namespace Vortelin.Game;

/// <summary>The turns of one remote key: a run of some days in every period.</summary>
public abstract class RotaSlot
{
    /// <summary>One run: its number, counted from the rota's epoch, and its local times.</summary>
    protected readonly record struct Run(int Number, DateTime Start, DateTime End);

    public required string key;
    public required int periodDays;

    /// <summary>Days from a period's beginning to its run.</summary>
    public int firstDay;
    public required int days;

    public string GetValue(DateTime epoch, DateTime now) =>
        LatestRun(epoch, now) is var run && now < run.End ? Describe(run) : "";

    /// <summary>The remote value while a run lasts.</summary>
    protected abstract string Describe(Run run);

    protected string IdOf(Run run) => $"{key}-{run.Number}";

    /// <summary>The entry whose turn a run is.</summary>
    protected static T TurnOf<T>(List<T> turns, Run run) =>
        turns[(run.Number % turns.Count + turns.Count) % turns.Count];

    /// <summary>That entry as JSON, to which the run's id and dates can be added.</summary>
    protected static JsonNode JsonOfTurn<T>(List<T> turns, Run run)
        where T : class => JsonNode.Parse(ServiceJson.Write(TurnOf(turns, run))) ?? new JsonObject();

    protected static string ToText(DateTime time) => time.ToString("s", CultureInfo.InvariantCulture);

    private Run LatestRun(DateTime epoch, DateTime now)
    {
        var firstStart = epoch.AddDays(firstDay);
        var number = (int)Math.Floor((now - firstStart).TotalDays / periodDays);
        var start = firstStart.AddDays(number * periodDays);
        return new Run(number, start, start.AddDays(days));
    }
}
