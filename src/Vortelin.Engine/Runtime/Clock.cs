namespace Vortelin.Engine;

/// <summary>A source of the date and time.</summary>
public interface IClock
{
    DateTime UtcNow { get; }

    TimeZoneInfo Zone { get; }

    /// <summary>
    /// The time passed since some moment. It runs on while the game is paused or the computer sleeps, and setting the date leaves
    /// it be.
    /// </summary>
    TimeSpan Uptime { get; }
}

/// <summary>The date and time, from the clock that the host handed in.</summary>
public static class Clock
{
    public static DateTime UtcNow => GameLoop.Host.Clock.UtcNow;

    /// <summary>The device's time zone.</summary>
    public static TimeZoneInfo Zone => GameLoop.Host.Clock.Zone;

    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <inheritdoc cref="IClock.Uptime"/>
    public static TimeSpan Uptime => GameLoop.Host.Clock.Uptime;
}

/// <summary>A clock that passes with the game's frames, however fast those run, and can be moved.</summary>
public sealed class SimulatedClock(DateTime startUtc) : IClock
{
    private DateTime start = DateTime.SpecifyKind(startUtc, DateTimeKind.Utc);
    private TimeSpan away;

    /// <summary>Starts in the afternoon of an ordinary Wednesday.</summary>
    public SimulatedClock()
        : this(new DateTime(2027, 3, 10, 16, 0, 0)) { }

    public DateTime UtcNow => start.AddSeconds(Time.RealNow);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public TimeSpan Uptime => away + TimeSpan.FromSeconds(Time.RealNow);

    /// <summary>Lets time pass without a frame.</summary>
    public void Move(TimeSpan by)
    {
        start += by;
        away += by;
    }

    /// <summary>Sets the date and time wrong, or right again, without any time passing.</summary>
    public void Set(DateTime utc) => start += utc - UtcNow;
}
