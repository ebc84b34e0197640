namespace Vortelin.Game;

/// <summary>
/// When the game was played since the computer was started, by its running time. So once the clock is right, this tells on which
/// dates that was. The fields are the save format.
/// </summary>
public sealed class PlayedTimes
{
    private List<PlayedTime> _times = [];

    public void Note()
    {
        var uptime = DateTimeHelper.Instance.Uptime.TotalSeconds;
        // With less than a day between two visits, no date lies between them.
        if (_times.Count == 0 || uptime - _times[^1].end >= 86400)
            _times.Add(new() { start = uptime, end = uptime });
        else
            _times[^1].end = uptime;
    }

    public void Clear() => _times.Clear();

    /// <summary>The dates on which that was by the present clock, in their order.</summary>
    public IEnumerable<DateTime> Dates(DateTime now)
    {
        var uptime = DateTimeHelper.Instance.Uptime;
        var start = now - uptime;
        return _times
            .Where(time => time.start >= 0 && time.end >= time.start && time.end <= uptime.TotalSeconds)
            .SelectMany(time => Days(start.AddSeconds(time.start).Date, start.AddSeconds(time.end).Date))
            .Append(now.Date)
            .Distinct();
    }

    private static IEnumerable<DateTime> Days(DateTime first, DateTime last) =>
        Enumerable.Range(0, (last - first).Days + 1).Select(day => first.AddDays(day));
}

/// <summary>The fields are the save format.</summary>
public sealed class PlayedTime
{
    public double start;
    public double end;
}
