using System.Globalization;

namespace Vortelin.Game;

/// <summary>The date texts of live events, which run on the device's local clock.</summary>
public static class EventTime
{
    /// <summary>A text that names a zone is moved to the device's; one that doesn't is local time already.</summary>
    public static DateTime Parse(string text)
    {
        var time = DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal);
        return time.Kind == DateTimeKind.Utc ? TimeZoneInfo.ConvertTimeFromUtc(time, DateTimeHelper.DeviceZone) : time;
    }

    /// <summary>A time that is not marked as UTC counts as the device's local time.</summary>
    public static DateTime ToUtc(DateTime time) =>
        time.Kind == DateTimeKind.Utc ? time : time - DateTimeHelper.DeviceZone.GetUtcOffset(time);

    /// <summary>How long a local time is still to come, also when the clocks change until then.</summary>
    public static TimeSpan Until(DateTime localTime) => Between(DateTimeHelper.Instance.LocalNow, localTime);

    /// <summary>The time that passes from one local time to another, also when the clocks change in between.</summary>
    public static TimeSpan Between(DateTime from, DateTime to) =>
        to - from - (DateTimeHelper.DeviceZone.GetUtcOffset(to) - DateTimeHelper.DeviceZone.GetUtcOffset(from));

    public static string ToUtcText(DateTime localTime) =>
        ToUtc(localTime).ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
}
