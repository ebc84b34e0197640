namespace Vortelin.Game;

/// <summary>What begins at midnight: a day or a week.</summary>
/// <param name="StartOf">The start of the one that a time lies in.</param>
/// <param name="Move">So many later, or earlier.</param>
internal sealed record Period(Func<DateTime, DateTime> StartOf, Func<DateTime, int, DateTime> Move)
{
    public static readonly Period Day = new(time => time.Date, (start, count) => start.AddDays(count));
    public static readonly Period Week = new(
        time => Constant.GetFirstDayOfWeek(time.Date),
        (start, count) => start.AddDays(7 * count)
    );
}

/// <summary>
/// The last days or weeks that have begun, with the computer's running time at each. So they can be moved to where they
/// belong when the clock turns out to have been wrong, until the computer is restarted. The fields are the save format.
/// </summary>
public sealed class BegunPeriods
{
    private const int Kept = 31;

    private List<BegunPeriod> _periods = [];

    private static double UptimeNow =>
        Clock.ComputerStart.Length > 0 ? DateTimeHelper.Instance.Uptime.TotalSeconds : BegunPeriod.Settled;

    public bool Contains(DateTime start) => _periods.Exists(period => period.start == start);

    public bool IsCorrectable(DateTime start) =>
        _periods.Exists(period => period.start == start && period.IsCorrectable);

    public bool HasAmongLast(int count, DateTime name) => _periods.TakeLast(count).Any(period => period.name == name);

    /// <summary>Answers the new one's name, which is its start unless another one goes by that.</summary>
    /// <param name="latest">No correction moves it beyond this time.</param>
    /// <param name="isSettled">No correction moves it at all.</param>
    internal DateTime Begin(Period period, DateTime now, DateTime latest, bool isSettled = false)
    {
        var start = period.StartOf(now);
        var name = start;
        while (_periods.Exists(other => other.name == name))
            name = period.Move(name, -1);
        BegunPeriod begun = new()
        {
            start = start,
            name = name,
            latest = period.StartOf(latest),
            uptime = isSettled ? BegunPeriod.Settled : UptimeNow,
        };
        _periods = [.. _periods.TakeLast(Kept - 1), begun];
        return name;
    }

    /// <summary>The computer's running time says nothing about them any more, but for the one that goes on.</summary>
    public void SettleAllBut(DateTime present) =>
        _periods.ForEach(period => period.uptime = period.start == present ? UptimeNow : BegunPeriod.Settled);

    /// <summary>Answers the new starts. One that a clock set ahead has brought early keeps the date that it had.</summary>
    /// <param name="others">Starts that are taken.</param>
    /// <param name="played">Starts of those in which the game was played. If too few have begun for them, the latest are left to begin.</param>
    internal List<DateTime> Correct(
        Period period,
        DateTime now,
        IEnumerable<DateTime> others,
        IEnumerable<DateTime> played
    )
    {
        var taken = _periods
            .Where(begun => !begun.IsCorrectable)
            .Select(begun => begun.start)
            .Concat(others)
            .ToHashSet();
        var correctable = _periods.FindAll(begun => begun.IsCorrectable);
        Queue<DateTime> missing = new(played.Where(start => !taken.Contains(start)));
        foreach (var begun in correctable)
        {
            if (!missing.TryDequeue(out begun.start))
                begun.start = period.StartOf(
                    now - (DateTimeHelper.Instance.Uptime - TimeSpan.FromSeconds(begun.uptime))
                );
            if (begun.start > begun.latest || taken.Contains(begun.start))
                begun.start = begun.latest;
            while (!taken.Add(begun.start))
                begun.start = period.Move(begun.start, 1);
        }
        return correctable.ConvertAll(begun => begun.start);
    }
}

/// <summary>The fields are the save format.</summary>
public sealed class BegunPeriod
{
    public const double Settled = -1;

    public DateTime start;
    public DateTime name;
    public DateTime latest;

    /// <summary>The <see cref="DateTimeHelper.Uptime"/> at its beginning, in seconds.</summary>
    public double uptime;

    /// <summary>No clock shows the last year that a date can hold, but a spoilt file can.</summary>
    public bool IsCorrectable =>
        uptime >= 0 && uptime <= DateTimeHelper.Instance.Uptime.TotalSeconds && latest.Year < DateTime.MaxValue.Year;
}
