namespace Vortelin.Game;

/// <summary>
/// The player's day, week and month. Each begins once, when the clock first comes forward to it: a clock that is set
/// back, or put right again, comes to days that have been. Whatever happens once in a period notes the period in which
/// it did. Compare these for equality only, since after a clock was set wrong they can be later than its date. The
/// fields are the save format.
/// </summary>
public sealed class CalendarData
{
    private const int DaysKept = 62;
    private const int RecentDays = 14;
    private const int DaysToSettle = 2;

    private DateTime _today;
    private DateTime _thisWeek;
    private DateTime _thisMonth;

    /// <summary>The date on which the game was first played.</summary>
    private DateTime _firstDay;

    /// <summary>The dates that the clock has shown, the present one last.</summary>
    private List<DateTime> _days = [];

    /// <summary>The date under which a clock that was hours ahead began the day before. It is still to begin itself.</summary>
    private DateTime _broughtForward;

    public DateTime Today => _today;

    /// <summary>The Monday of the week.</summary>
    public DateTime ThisWeek => _thisWeek;

    public DateTime NextWeek => _thisWeek.AddDays(7);

    public DateTime ThisMonth => _thisMonth;

    /// <summary>The month that the clock shows, which may have been before.</summary>
    public DateTime ClockMonth => MonthOf(_days[^1]);

    /// <summary>How many days up to the present one the clock has shown without a gap.</summary>
    public int DaysInARow =>
        Enumerable.Range(0, DaysKept).TakeWhile(back => _days.Contains(_days[^1].AddDays(-back))).Count();

    /// <summary>No clock shows the last year that a date can hold, but a spoilt file can.</summary>
    private bool IsDamaged =>
        Math.Max(_today.Year, Math.Max(_thisWeek.Year, _thisMonth.Year)) == DateTime.MaxValue.Year;

    /// <summary>Whether a date is the present one or among those that the clock has shown just before it.</summary>
    public bool IsRecent(DateTime date) => _days.TakeLast(RecentDays).Contains(date);

    public static DateTime MonthOf(DateTime date) => new(date.Year, date.Month, 1);

    /// <summary>Moves on to a clock's date.</summary>
    public CalendarData At(DateTime now)
    {
        var date = now.Date;
        if (IsDamaged)
            _days = [];
        if (_days.Count > 0 && _days[^1] == date)
            return this;

        if (_days.Count == 0)
            _firstDay = date;
        var isNewYesterday =
            _days.Count > 1 && date == _days[^1].AddDays(-1) && date > _days[^2] && !_days.Contains(date);
        // A clock that goes back by seconds was right.
        if (isNewYesterday && now + ClockData.Noticeable < _days[^1])
            _broughtForward = _days[^1];
        if (_days.Count > 0 && date > _days[^1])
            MakeUpForMissedDays(date);
        if (_days.Count == 0 || date > _days[^1] && !_days.Contains(date))
        {
            _today = date;
            var (week, month) = (Constant.GetFirstDayOfWeek(date), MonthOf(date));
            if (!_days.Exists(day => Constant.GetFirstDayOfWeek(day) == week))
                _thisWeek = week;
            if (!_days.Exists(day => MonthOf(day) == month))
                _thisMonth = month;
        }
        else if (date > _days[^1] && date == _broughtForward)
            (_today, _broughtForward) = (date.AddDays(-1), default);
        _days.Remove(date);
        _days.Add(date);
        // Dates to come stay until then, however far ahead a wrong clock was.
        var oldest = _days.Count - DaysKept;
        _days = [.. _days.Where((day, index) => index >= oldest || day > date)];
        return this;
    }

    /// <summary>
    /// Days that a clock was ahead stood for those that passed meanwhile. When it comes to such a date again, dates that
    /// it skipped take the place of those to come, so that there are as many new days as days pass. The last few dates
    /// stay, as the clock may only have been set back.
    /// </summary>
    private void MakeUpForMissedDays(DateTime date)
    {
        var ahead = _days.SkipLast(DaysToSettle).Where(day => day >= date).Order().ToList();
        if (ahead.Count == 0 || ahead[0] != date)
            return;
        // If the clock was ahead from the first day on, nothing says when that was.
        var first = ahead.Contains(_firstDay) ? DateTime.MinValue : _days.Min();
        var missed = Enumerable
            .Range(1, DaysKept)
            .Select(back => date.AddDays(-back))
            .Where(day => day > first && !_days.Contains(day))
            .ToList();
        foreach (var (day, instead) in ahead.Zip(missed))
            _days[_days.IndexOf(day)] = instead;
    }
}
