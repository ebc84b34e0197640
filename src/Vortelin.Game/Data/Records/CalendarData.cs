namespace Vortelin.Game;

/// <summary>
/// The player's day, week and month. Each begins once, when the clock first comes forward to it: a clock that is set
/// back, or put right again, comes to days that have been. As long as the computer runs, its running time tells which days
/// those really were. Whatever happens once in a period notes the period in which it did. Compare these for equality only,
/// since after a clock was set wrong they can be other dates than the clock's. The fields are the save format.
/// </summary>
public sealed class CalendarData
{
    private const int DaysKept = 62;
    private const int RecentDays = 14;
    private const int DaysToSettle = 2;
    private const double LongestSetback = 100 * 365 * 86400.0;

    private DateTime _today;
    private DateTime _thisWeek;
    private DateTime _thisMonth;

    /// <summary>The date on which the game was first played.</summary>
    private DateTime _firstDay;

    /// <summary>The dates that the clock has shown, the present one last.</summary>
    private List<DateTime> _days = [];

    private ClockMark _lastLook = new();
    private BegunPeriods _begunDays = new();
    private BegunPeriods _begunWeeks = new();
    private PlayedTimes _playedTimes = new();

    /// <summary>
    /// Dates on which the game was played by a clock that was behind, and that still have no day of their own: those since
    /// the computer was started, and earlier ones.
    /// </summary>
    private List<DateTime> _missedDays = [];
    private List<DateTime> _missedBefore = [];

    /// <summary>The last months that the clock has shown. A season keeps to them, right or wrong.</summary>
    private List<DateTime> _months = [];

    /// <summary>By how much the clock has been set since the computer was started.</summary>
    private double _secondsSet;

    /// <summary>The date under which a clock that was hours ahead began the day before. It is still to begin itself.</summary>
    private DateTime _broughtForward;

    public DateTime Today => _today;

    /// <summary>The Monday of the week.</summary>
    public DateTime ThisWeek => _thisWeek;

    public DateTime NextWeek => _thisWeek.AddDays(7);

    public DateTime ThisMonth => _thisMonth;

    /// <summary>The month that the clock shows, which may have been before.</summary>
    public DateTime ClockMonth => MonthOf(_days[^1]);

    /// <summary>How many days up to the present one the game was played without a gap.</summary>
    public int DaysInARow =>
        Enumerable
            .Range(0, DaysKept)
            .Select(back => _days[^1].AddDays(-back))
            .TakeWhile(day => _days.Contains(day) || _missedDays.Contains(day) || _missedBefore.Contains(day))
            .Count();

    /// <summary>No clock shows the last year that a date can hold, but a spoilt file can.</summary>
    private bool IsDamaged =>
        Math.Max(_today.Year, Math.Max(_thisWeek.Year, _thisMonth.Year)) == DateTime.MaxValue.Year;

    /// <summary>Whether a day is the present one or among the last that have begun, or that the clock has shown.</summary>
    public bool IsRecent(DateTime day) =>
        day == _today || _begunDays.HasAmongLast(RecentDays, day) || _days.TakeLast(RecentDays).Contains(day);

    public static DateTime MonthOf(DateTime date) => new(date.Year, date.Month, 1);

    /// <summary>Moves on to a clock's date.</summary>
    public CalendarData At(DateTime now)
    {
        var date = now.Date;
        if (IsDamaged)
            (_days, _months, _begunDays, _begunWeeks, _missedDays, _missedBefore) = ([], [], new(), new(), [], []);
        var setBy = _lastLook.SetBy(now);
        var isSet = setBy?.Duration() >= ClockData.Noticeable;
        if (_days.Count == 0 || _days[^1] != date || isSet || !_lastLook.IsFromThisStart)
        {
            TakeMonth(date);
            _lastLook.Set(now);
            if (setBy == null)
                ForgetComputerStart(date);
            else if (isSet)
                Correct(now, setBy.Value);
            if (_days.Count == 0 || _days[^1] != date)
                ComeTo(now, isAfterRestart: setBy == null);
            else if (setBy > TimeSpan.Zero)
                ComeToWeek(now, now);
        }
        _playedTimes.Note();
        return this;
    }

    /// <summary>Begins a day that a clock behind has withheld, if there is one. That ends the present one.</summary>
    public void BeginMissedDay(DateTime now)
    {
        var isSettled = _missedBefore.Count > 0;
        var missed = isSettled ? _missedBefore : _missedDays;
        missed.RemoveAll(_days.Contains);
        if (missed.Count == 0)
            return;
        _days.Insert(_days.Count - 1, missed[0]);
        _today = _begunDays.Begin(Period.Day, missed[0], Latest(now), isSettled);
    }

    private void ComeTo(DateTime now, bool isAfterRestart)
    {
        var date = now.Date;
        if (_days.Count == 0)
            _firstDay = date;
        var isNewYesterday =
            isAfterRestart
            && _days.Count > 1
            && date == _days[^1].AddDays(-1)
            && date > _days[^2]
            && !_days.Contains(date);
        // A clock that goes back by seconds was right.
        if (isNewYesterday && now + ClockData.Noticeable < _days[^1])
            _broughtForward = _days[^1];
        if (_days.Count > 0 && date > _days[^1])
            MakeUpForMissedDays(date);
        if (_days.Count == 0 || date > _days[^1])
        {
            var latest = Latest(now);
            if (!_days.Contains(date))
                _today = _begunDays.Begin(Period.Day, now, latest);
            else if (date == _broughtForward)
                (_today, _broughtForward) = (date.AddDays(-1), default);
            ComeToWeek(now, latest);
        }
        _days.Remove(date);
        _days.Add(date);
        // Dates to come stay until then, however far ahead a wrong clock was.
        var oldest = _days.Count - DaysKept;
        _days = [.. _days.Where((day, index) => index >= oldest || day > date)];
    }

    /// <summary>
    /// The running time may leave out a long sleep, which then looks like a clock set ahead. It mustn't cost a day.
    /// </summary>
    private DateTime Latest(DateTime now) => now.AddSeconds(Math.Clamp(-_secondsSet, 0, LongestSetback));

    /// <summary>A day can have come without its week, early or by a clock that was behind.</summary>
    private void ComeToWeek(DateTime now, DateTime latest)
    {
        var week = Constant.GetFirstDayOfWeek(now.Date);
        if (!_begunWeeks.Contains(week) && !HadSettledDayIn(week))
            _thisWeek = _begunWeeks.Begin(Period.Week, now, latest);
    }

    /// <summary>A month is new if the clock comes forward to it and has never shown it.</summary>
    private void TakeMonth(DateTime date)
    {
        var month = MonthOf(date);
        if (_months.Contains(month) || _days.Exists(day => MonthOf(day) == month))
            return;
        if (_days.Count == 0 || date > _days[^1])
            _thisMonth = month;
        _months = [.. _months.TakeLast(DaysKept - 1), month];
    }

    /// <summary>Days that have begun since the computer was started may have been moved here from the week that they began.</summary>
    private bool HadSettledDayIn(DateTime week) =>
        _days.Exists(day => Constant.GetFirstDayOfWeek(day) == week && !_begunDays.IsCorrectable(day));

    private void ForgetComputerStart(DateTime date)
    {
        // Only what goes on: if the clock comes to a date again, it was set, and nothing tells by how much.
        var (last, week) = (_days.LastOrDefault(), Constant.GetFirstDayOfWeek(date));
        _begunDays.SettleAllBut(last == date ? date : default);
        _begunWeeks.SettleAllBut(Constant.GetFirstDayOfWeek(last) == week ? week : default);
        _missedBefore = [.. _missedBefore.Concat(_missedDays).TakeLast(RecentDays)];
        _missedDays.Clear();
        _playedTimes.Clear();
        _secondsSet = 0;
    }

    /// <summary>Moves what has begun since the computer was started to where it would have by the present clock.</summary>
    private void Correct(DateTime now, TimeSpan setBy)
    {
        var isPutRight = _secondsSet * setBy.TotalSeconds < 0;
        _secondsSet += setBy.TotalSeconds;
        var played = _playedTimes.Dates(now).ToList();
        _days.RemoveAll(_begunDays.IsCorrectable);
        var begun = _begunDays.Correct(Period.Day, now, _days, played);
        _days.AddRange(begun);
        _missedDays = isPutRight
            ? [.. played.Where(day => day < now.Date).Except(_days).SkipLast(begun.Except(played).Count())]
            : [];
        // Those to come go first, since the present one is the last.
        _days = [.. _days.OrderBy(day => day <= now).ThenBy(day => day)];
        _begunWeeks.Correct(Period.Week, now, [], []);
    }

    /// <summary>
    /// Days that a clock was ahead stood for those that passed meanwhile. When it comes to such a date again, dates that
    /// it skipped take the place of those to come, so that there are as many new days as days pass. The last few dates
    /// stay, as the clock may only have been set back.
    /// </summary>
    private void MakeUpForMissedDays(DateTime date)
    {
        var ahead = _days
            .SkipLast(DaysToSettle)
            .Where(day => day >= date && !_begunDays.IsCorrectable(day))
            .Order()
            .ToList();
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
