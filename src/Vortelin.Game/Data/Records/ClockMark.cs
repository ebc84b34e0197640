namespace Vortelin.Game;

/// <summary>
/// When the clock was last looked at, both by itself and by the time for which the computer has been running, which setting the
/// clock leaves be. The fields are the save format.
/// </summary>
public sealed class ClockMark
{
    private DateTime _time;
    private double _uptime;
    private string _computerStart = "";

    /// <summary>How long ago that was, unless the computer was restarted since.</summary>
    private TimeSpan? Age =>
        _computerStart.Length > 0
        && _computerStart == Clock.ComputerStart
        && _uptime >= 0
        && _uptime <= DateTimeHelper.Instance.Uptime.TotalSeconds
        && _time.Year < DateTime.MaxValue.Year
            ? DateTimeHelper.Instance.Uptime - TimeSpan.FromSeconds(_uptime)
            : null;

    public bool IsFromThisStart => _computerStart == Clock.ComputerStart;

    /// <summary>By how much the clock has been set since then, unless the computer was restarted.</summary>
    public TimeSpan? SetBy(DateTime now) => now - _time - Age;

    public void Set(DateTime now) =>
        (_time, _uptime, _computerStart) = (now, DateTimeHelper.Instance.Uptime.TotalSeconds, Clock.ComputerStart);
}
