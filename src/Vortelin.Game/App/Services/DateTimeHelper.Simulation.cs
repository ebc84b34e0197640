namespace Vortelin.Game;

// A developer's clock that replaces the real one and keeps running while the game is closed.
public sealed partial class DateTimeHelper
{
    private const string IsSimulatingKey = "key_save_is_simulate_time";
    private const string SimulatedTimeKey = "key_save_simulated_time";
    private const string LastRealTimeKey = "key_save_last_real_date_login";

    private DateTime simulatedTime;

    public bool isSimulateDateTime { get; private set; }

    private static DateTime RealNow => TimeZoneInfo.ConvertTimeFromUtc(Clock.UtcNow, serverTimeZone);

    /// <summary>Moves the game to another time, raising the changes of day, week and month that the move crosses.</summary>
    public void SimulateTime(DateTime time)
    {
        var before = GetTimeNow();
        isSimulateDateTime = true;
        simulatedTime = time;

        if ((before.Year, before.Month) != (time.Year, time.Month))
            OnChangeToNewMonth?.Invoke();
        if ((before.Month, GetWeekByDay(before.Day)) != (time.Month, GetWeekByDay(time.Day)))
            OnChangeToNewWeek?.Invoke();
        if (before.Date != time.Date)
            OnChangeToNewDay?.Invoke();
        RefreshSimulateTime();
    }

    public void StopSimulateTime()
    {
        isSimulateDateTime = false;
        RefreshSimulateTime();
    }

    /// <summary>Forgets the last login and the simulated time. Nothing in the game uses it at present.</summary>
    public static void ClearPlayerPref()
    {
        foreach (var key in (string[])[LastLoginKey, IsSimulatingKey, SimulatedTimeKey, LastRealTimeKey])
            Preferences.Delete(key);
    }

    /// <summary>Starts the countdowns afresh on whichever clock is in use.</summary>
    private void RefreshSimulateTime()
    {
        StopAllRoutines();
        StartCountdowns();
        if (isSimulateDateTime)
            StartRoutine(TickSimulatedTime());
    }

    private IEnumerator TickSimulatedTime()
    {
        while (true)
        {
            yield return Yielders.GetRealTime(1);
            simulatedTime = simulatedTime.AddSeconds(1);
        }
    }

    private void LoadSimulateTime()
    {
        isSimulateDateTime = Preferences.GetInt(IsSimulatingKey) != 0;
        var timeAway = RealNow - ReadDate(LastRealTimeKey) ?? TimeSpan.Zero;
        simulatedTime = ReadDate(SimulatedTimeKey) + timeAway ?? RealNow;
    }

    private void SaveSimulateTime()
    {
        Preferences.SetInt(IsSimulatingKey, isSimulateDateTime ? 1 : 0);
        WriteDate(SimulatedTimeKey, simulatedTime);
        WriteDate(LastRealTimeKey, RealNow);
    }
}
