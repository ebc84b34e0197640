namespace Vortelin.Game;

/// <summary>
/// The player's day, week and month. A date begins once, when the clock first comes forward to it, and with it its week and its
/// month; turning the clock back begins nothing. Whatever happens once in a period notes that period, and compares for equality.
/// The fields are the save format.
/// </summary>
public sealed class CalendarData
{
    private const int DaysKept = 62;

    private DateTime _today;
    private DateTime _thisWeek;
    private DateTime _thisMonth;

    /// <summary>The last dates that the clock has shown, the present one at the end.</summary>
    private List<DateTime> _days = [];

    public DateTime Today => _today;

    /// <summary>The Monday of the week.</summary>
    public DateTime ThisWeek => _thisWeek;

    public DateTime NextWeek => _thisWeek.AddDays(7);

    public DateTime ThisMonth => _thisMonth;

    /// <summary>No clock shows the last year that a date can hold, but a spoilt file can.</summary>
    private bool IsSpoilt => Math.Max(_today.Year, Math.Max(_thisWeek.Year, _thisMonth.Year)) == DateTime.MaxValue.Year;

    public static DateTime MonthOf(DateTime date) => new(date.Year, date.Month, 1);

    /// <summary>Moves on to a clock's date.</summary>
    public CalendarData At(DateTime now)
    {
        var date = now.Date;
        if (IsSpoilt)
            _days.Clear();
        if (_days.Count > 0 && _days[^1] == date)
            return this;
        if (_days.Count == 0 || date > _days[^1])
            ComeForwardTo(date);
        _days = [.. _days.Where(day => day != date).TakeLast(DaysKept - 1), date];
        return this;
    }

    private void ComeForwardTo(DateTime date)
    {
        if (_days.Contains(date))
            return;
        _today = date;
        if (IsNew(Constant.GetFirstDayOfWeek))
            _thisWeek = Constant.GetFirstDayOfWeek(date);
        if (IsNew(MonthOf))
            _thisMonth = MonthOf(date);

        bool IsNew(Func<DateTime, DateTime> startOf) => !_days.Exists(day => startOf(day) == startOf(date));
    }
}
