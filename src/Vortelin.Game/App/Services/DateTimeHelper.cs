using System.Globalization;

namespace Vortelin.Game;

/// <summary>
/// The game's clock, and the only reader of the device's. It runs in the server's zone, so that a day starts at one
/// moment for every player. <see cref="CalendarData"/> says which days have begun.
/// </summary>
public sealed partial class DateTimeHelper : Singleton<DateTimeHelper>
{
    public const int BASE_UTC_HOUR_OFFSET = -4;
    public const string DEFAULT_SERVER_TIME_ZONE_ID = "Atlantic Standard Time";
    public const string FORMAT_SAVE_DATE = "dd/MM/yy HH:mm:ss";

    private const string LastLoginKey = "key_save_last_date_login";
    private const int DaysInWeek = 7;

    public static readonly TimeZoneInfo serverTimeZone = TimeZoneInfo.CreateCustomTimeZone(
        DEFAULT_SERVER_TIME_ZONE_ID,
        TimeSpan.FromHours(BASE_UTC_HOUR_OFFSET),
        DEFAULT_SERVER_TIME_ZONE_ID,
        ""
    );

    /// <summary>Raised whenever the clock shows another day, also when it was set, as are the two that follow.</summary>
    public event Action? OnChangeToNewDay;
    public event Action? OnChangeToNewWeek;
    public event Action? OnChangeToNewMonth;

    /// <summary>Raised every second with the time left, as are the two that follow.</summary>
    public event Action<TimeSpan>? OnClockToNewDay;
    public event Action<TimeSpan>? OnClockToNewWeek;
    public event Action<TimeSpan>? OnClockToNewMonth;

    public DateTime LastDateLogin { get; set; }

    /// <summary><see cref="GetTotalsSecondNow"/> when the game started.</summary>
    public double StartGameTimestamp { get; private set; }

    public TimeSpan ClockCountDownNewDay { get; private set; }

    public TimeSpan clockCountDownNewWeek { get; private set; }

    /// <summary>The device's own time, by which live events run.</summary>
    public DateTime LocalNow => CalculateTimeFromNowToTimeZone(DeviceZone);

    public static TimeZoneInfo DeviceZone => Clock.Zone;

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsLoginInNewDay => GetTimeNow().Date != LastDateLogin.Date;

    /// <summary>What the device's clock showed at a time by the game's.</summary>
    public static DateTime ToDeviceTime(DateTime time) => TimeZoneInfo.ConvertTime(time, serverTimeZone, DeviceZone);

    /// <summary>Weeks are blocks of the month's days: 1 to 7, 8 to 14 and so on, with a short fifth.</summary>
    public static int GetWeekByDay(int day) => (day - 1) / DaysInWeek + 1;

    /// <summary>
    /// Counts the month's calendar weeks up to a date, one ahead on a Sunday.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static int GetWeekByDate(DateTime date) =>
        (date.Day + (date.DayOfWeek == DayOfWeek.Sunday ? 1 : DaysInWeek + 1 - (int)date.DayOfWeek)) / DaysInWeek;

    /// <summary>The start of the next Monday; on a Monday, of the one a week later.</summary>
    public static DateTime GetNextMondayOfWeek() =>
        Constant.GetFirstDayOfWeek(Instance.GetTimeNow().Date).AddDays(DaysInWeek);

    public DateTime GetTimeNow() => CalculateTimeFromNowToTimeZone(serverTimeZone);

    public DateTime CalculateTimeFromNowToTimeZone(TimeZoneInfo zone) =>
        isSimulateDateTime ? simulatedTime : TimeZoneInfo.ConvertTimeFromUtc(Clock.UtcNow, zone);

    public double GetTotalsSecondNow() => (GetTimeNow() - DateTime.MinValue).TotalSeconds;

    public int GetCurrentWeek() => GetWeekByDay(GetTimeNow().Day);

    public DateTime CalculateNextDay() => GetTimeNow().Date.AddDays(1);

    public DateTime CalculateNextWeek()
    {
        var today = GetTimeNow().Date;
        var nextBlock = today.AddDays(GetWeekByDay(today.Day) * DaysInWeek + 1 - today.Day);
        return nextBlock.Month == today.Month ? nextBlock : CalculateNextMonth();
    }

    public DateTime CalculateNextMonth()
    {
        var now = GetTimeNow();
        return new DateTime(now.Year, now.Month, 1).AddMonths(1);
    }

    /// <summary>Takes over the last login of a save that came from an account.</summary>
    public void LoadTimeFromAccount(DateTime savedTime)
    {
        if (savedTime != DateTime.MinValue)
            LastDateLogin = savedTime;
        WriteDate(LastLoginKey, LastDateLogin);
    }

    public void SaveLastDateLogin() => LoadTimeFromAccount(GetTimeNow());

    protected override void OnRegistered()
    {
        LastDateLogin = ReadDate(LastLoginKey) ?? GetTimeNow();
        OnChangeToNewDay += () => LastDateLogin = GetTimeNow().AddMinutes(-1);
        OnChangeToNewDay += () => SLog.Log("OnChangeToNewDay was triggered");
        OnChangeToNewWeek += () => SLog.Log("OnChangeToNewWeek was triggered");
        OnChangeToNewMonth += () => SLog.Log("OnChangeToNewMonth was triggered");
        LoadSimulateTime();
        StartGameTimestamp = GetTotalsSecondNow();
    }

    protected override void OnStart() => RefreshSimulateTime();

    protected override void OnQuit()
    {
        SaveLastDateLogin();
        SaveSimulateTime();
    }

    private static DateTime? ReadDate(string key) =>
        DateTime.TryParseExact(
            Preferences.GetText(key),
            FORMAT_SAVE_DATE,
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var date
        )
            ? date
            : null;

    private static void WriteDate(string key, DateTime date) =>
        Preferences.SetText(key, date.ToString(FORMAT_SAVE_DATE, CultureInfo.InvariantCulture));

    private void StartCountdowns()
    {
        StartRoutine(CountDown(CalculateNextDay, ReportDay, () => OnChangeToNewDay?.Invoke()));
        StartRoutine(CountDown(CalculateNextWeek, ReportWeek, () => OnChangeToNewWeek?.Invoke()));
        StartRoutine(
            CountDown(CalculateNextMonth, left => OnClockToNewMonth?.Invoke(left), () => OnChangeToNewMonth?.Invoke())
        );
    }

    private void ReportDay(TimeSpan left)
    {
        ClockCountDownNewDay = left;
        OnClockToNewDay?.Invoke(left);
    }

    private void ReportWeek(TimeSpan left)
    {
        clockCountDownNewWeek = left;
        OnClockToNewWeek?.Invoke(left);
    }

    /// <summary>
    /// Looks at the clock in every frame, so that the new day has begun before any other countdown to midnight ends. The
    /// target is worked out anew each time, since the clock may have been set.
    /// </summary>
    private IEnumerator CountDown(Func<DateTime> nextTarget, Action<TimeSpan> report, Action onChange)
    {
        var (target, nextReport) = (nextTarget(), 0.0);
        while (true)
        {
            var hasChanged = target != nextTarget();
            if (hasChanged || Time.RealNow >= nextReport)
            {
                nextReport = Time.RealNow + 1 - Time.Tolerance;
                target = nextTarget();
                report(hasChanged ? TimeSpan.Zero : target - GetTimeNow());
            }
            if (hasChanged)
                onChange();
            yield return null;
        }
    }
}
