namespace Vortelin.Game;

/// <summary>The one rule for whatever ends at a saved time.</summary>
public static class Timers
{
    /// <summary>
    /// The time, pulled back to at most so many seconds from now. It lies further ahead if the clock was set back, or if waits have
    /// become shorter.
    /// </summary>
    public static DateTime AtMostAhead(this DateTime time, double seconds) =>
        time.NotAfter(DateTimeHelper.Instance.GetTimeNow().AddSeconds(seconds));

    public static DateTime NotAfter(this DateTime time, DateTime latest) => time < latest ? time : latest;
}
