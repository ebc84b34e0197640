namespace Vortelin.Playtest;

internal sealed partial class Session
{
    public const int LongestRotaDays = 84;

    /// <summary>Moves the clock on by whole days until the shipped rota runs an event, in a turn with a text if one is given.</summary>
    public void MoveClockToEvent(string key, string text = "") =>
        MoveClockUntil(key, value => value != "" && value.Contains(text));

    public void MoveClockPastEvent(string key) => MoveClockUntil(key, value => value == "");

    /// <summary>Moves the clock on by whole days until the run under way has given way to another.</summary>
    public void MoveClockToNextRun(string key)
    {
        var current = RotaValue(key);
        MoveClockUntil(key, value => value != current);
    }

    private static string RotaValue(string key) => LiveRota.Load().GetValue(key, Engine.Clock.LocalNow) ?? "";

    private void MoveClockUntil(string key, Func<string, bool> isWanted)
    {
        for (var day = 0; !isWanted(RotaValue(key)); day++)
        {
            if (day == LongestRotaDays)
                throw Failure($"The rota never changes \"{key}\" as asked.");
            Clock.Move(TimeSpan.FromDays(1));
        }
    }
}
