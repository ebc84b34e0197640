namespace Vortelin.Game;

// The time by a clock that the player cannot set.
public sealed partial class DateTimeHelper
{
    /// <summary>
    /// Holds the game up while it asks. Without an answer the device's own time has to do.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static DateTime GetInternetTimeNow() =>
        TimeZoneInfo.ConvertTimeFromUtc(Services.InternetTime.WaitForUtcNow() ?? Clock.UtcNow, DeviceZone);

    /// <summary>Holds the game up while it asks. Nothing in the game uses it at present.</summary>
    public static bool InternetReachability() => Services.InternetTime.WaitForUtcNow() != null;

    /// <summary>Answers the internet time in the device's zone, or the device's own time and false.</summary>
    public void GetInternetTimeNowAsync(Action<DateTime, bool> handler) =>
        Services.InternetTime.GetUtcNow(utc =>
            handler(TimeZoneInfo.ConvertTimeFromUtc(utc ?? Clock.UtcNow, DeviceZone), utc != null)
        );
}
