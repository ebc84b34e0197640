using System.Globalization;

namespace Vortelin.Game;

/// <summary>
/// The ways in which times are written for the player. No time left goes below zero, though what is over may show for a
/// moment more.
/// </summary>
public static class TimeText
{
    /// <summary>As in "01:02:03". The hours go beyond a day.</summary>
    public static string Clock(TimeSpan left)
    {
        left = AtLeastZero(left);
        return $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <inheritdoc cref="Clock(TimeSpan)"/>
    public static string Clock(int seconds) => Clock(TimeSpan.FromSeconds(seconds));

    /// <summary>
    /// As in "2:03", or "1:2:03" from an hour on. A second that has begun counts whole, so that a wait reads "0:00" only
    /// when it is over.
    /// </summary>
    public static string Short(TimeSpan left)
    {
        left = TimeSpan.FromSeconds(Math.Ceiling(AtLeastZero(left).TotalSeconds));
        return left.TotalHours < 1
            ? $"{left.Minutes}:{left.Seconds:00}"
            : $"{(int)left.TotalHours}:{left.Minutes}:{left.Seconds:00}";
    }

    /// <summary>Less than a day, in the language's own form.</summary>
    public static string Hours(TimeSpan left)
    {
        left = AtLeastZero(left);
        return Loc.Format("UI/DateFormat24Hours", left.Hours, left.Minutes, left.Seconds);
    }

    /// <summary>As in "4d 01:02:03", in the language's own form.</summary>
    public static string Days(TimeSpan left)
    {
        left = AtLeastZero(left);
        return Loc.Format("UI/timeCountdown", left.Days, left.Hours, left.Minutes, left.Seconds);
    }

    /// <summary>As in "04d 01:02:03".</summary>
    public static string TwoDigitDays(TimeSpan left)
    {
        left = AtLeastZero(left);
        return $"{left:dd}{Loc.Format("UI/HireDurationFormat", "")} {left:hh':'mm':'ss}";
    }

    /// <summary>As in "4d:1h:2m", in the language's own form.</summary>
    /// <param name="key">A text that takes days, hours and minutes.</param>
    public static string ToTheMinute(TimeSpan left, string key = "UI/ExpireInDateFormat")
    {
        left = AtLeastZero(left);
        return Loc.Format(key, left.Days, left.Hours, left.Minutes);
    }

    /// <summary>As in "4 December, 18:05", with the year if it isn't the present one on the device.</summary>
    public static string Moment(DateTime time) =>
        time.ToString(
            time.Year == DateTimeHelper.Instance.LocalNow.Year ? "d MMMM, HH:mm" : "d MMMM yyyy, HH:mm",
            CultureInfo.InvariantCulture
        );

    private static TimeSpan AtLeastZero(TimeSpan left) => left > TimeSpan.Zero ? left : TimeSpan.Zero;
}
