namespace Vortelin.Engine;

/// <summary>A source of the date and time.</summary>
public interface IClock
{
    DateTime UtcNow { get; }

    TimeZoneInfo Zone { get; }
}

/// <summary>The date and time, from the clock that the host handed in.</summary>
public static class Clock
{
    public static DateTime UtcNow => GameLoop.Host.Clock.UtcNow;

    /// <summary>The device's time zone.</summary>
    public static TimeZoneInfo Zone => GameLoop.Host.Clock.Zone;

    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);
}

/// <summary>The computer's own clock.</summary>
public sealed class SystemClock : IClock
{
    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}

/// <summary>A clock that passes with the game's frames, however fast those run, and can be moved.</summary>
public sealed class SimulatedClock(DateTime startUtc) : IClock
{
    private DateTime start = DateTime.SpecifyKind(startUtc, DateTimeKind.Utc);

    /// <summary>Starts in the afternoon of an ordinary Wednesday.</summary>
    public SimulatedClock()
        : this(new DateTime(2027, 3, 10, 16, 0, 0)) { }

    public DateTime UtcNow => start.AddSeconds(Time.RealNow);

    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;

    public void Move(TimeSpan by) => start += by;
}
