namespace Vortelin.Playtest;

internal sealed partial class Session
{
    public const int LongestRotaDays = 84;

    /// <summary>Moves the clock on by whole days until the shipped rota runs an event, or no longer does.</summary>
    public void MoveClockToEvent(string key, bool isOn = true)
    {
        var rota = LiveRota.Load();
        for (var day = 0; string.IsNullOrEmpty(rota.GetValue(key, Engine.Clock.LocalNow)) == isOn; day++)
        {
            if (day == LongestRotaDays)
                throw Failure($"The rota never switches \"{key}\" {(isOn ? "on" : "off")}.");
            Clock.Move(TimeSpan.FromDays(1));
        }
    }
}
