namespace Vortelin.Game;

/// <summary>
/// Mends what ends at a saved time when the device's clock turns out to have been set. Each record passes its own times
/// through <see cref="Mend"/>, always in the same order, and <see cref="ClockData"/> knows what has happened to the clock.
/// </summary>
public static class ClockRepair
{
    private static Func<DateTime, TimeSpan, DateTime>? rule;

    /// <summary>The time as it has to be by the present clock.</summary>
    /// <param name="seconds">For how long it runs when it is started.</param>
    public static DateTime Mend(DateTime end, double seconds) =>
        rule == null ? AtMostAhead(end, seconds) : rule(end, TimeSpan.FromSeconds(seconds));

    /// <summary>The time, pulled back to at most so many seconds after the game clock's now.</summary>
    public static DateTime AtMostAhead(DateTime time, double seconds) =>
        Earlier(time, DateTimeHelper.Instance.GetTimeNow().AddSeconds(seconds));

    internal static DateTime Earlier(DateTime first, DateTime second) => first < second ? first : second;

    /// <summary>Applies one rule to all times. It gets a time and for how long that runs.</summary>
    internal static void MendAll(Action passTimes, Func<DateTime, TimeSpan, DateTime> rule)
    {
        ClockRepair.rule = rule;
        try
        {
            passTimes();
        }
        finally
        {
            ClockRepair.rule = null;
        }
    }
}
