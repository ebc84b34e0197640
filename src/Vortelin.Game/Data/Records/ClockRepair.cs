namespace Vortelin.Game;

/// <summary>Mends saved times that a clock turned back has left too far in the future.</summary>
public static class ClockRepair
{
    /// <summary>The time, pulled back to at most so many seconds after the game clock's now.</summary>
    public static DateTime AtMostAhead(DateTime time, double seconds)
    {
        var latest = DateTimeHelper.Instance.GetTimeNow().AddSeconds(seconds);
        return time > latest ? latest : time;
    }
}
