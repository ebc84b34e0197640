namespace Vortelin.Game;

/// <summary>
/// Notices when the device's clock is set wrong, and when it is put right again, and has the timers follow. Time that passes
/// unseen may be a wait or a clock set ahead, and ends timers either way. Only when the clock comes back is it known to have
/// been wrong: then whatever was taken early has to make up for it. The fields are the save format.
/// </summary>
public sealed class ClockData
{
    /// <summary>Clocks are corrected by less all the time.</summary>
    internal static readonly TimeSpan Noticeable = TimeSpan.FromMinutes(1);

    /// <summary>How long a leap is remembered in preference to shorter ones, which every night brings.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromDays(2);

    /// <summary>What was taken early again and again makes the next wait at most so many times as long.</summary>
    private const int LongestWait = 3;

    private DateTime _lastSeen;

    /// <summary>The last long time that passed unseen.</summary>
    private ClockStep? _leap;

    /// <summary>The last time that the clock went back.</summary>
    private ClockStep? _setback;

    /// <summary>The last time that passed unseen since <see cref="_leap"/>, however short.</summary>
    private ClockStep? _shortLeap;

    private ClockMark _lastLook = new();

    /// <summary>The clock has been looked at since the game was started.</summary>
    [NonSerialized]
    private bool isFollowing;

    /// <summary>What the clock would show if it hadn't been set since it was last looked at, unless the computer was restarted.</summary>
    public DateTime? Unset(DateTime now) => now - _lastLook.SetBy(now);

    /// <summary>Answers the time for which the clock was behind, if that has just been put right.</summary>
    /// <param name="passTimers">Passes all timers through <see cref="ClockRepair.Mend"/>.</param>
    public WrongTime? Follow(DateTime now, Action passTimers)
    {
        // A wait that the computer has counted is no step of the clock.
        var unset = Unset(now);
        var step = new ClockStep { from = unset ?? _lastSeen, to = now };
        WrongTime? wrongTime = null;
        _lastSeen = now;
        _lastLook.Set(now);
        if (step.from == default)
            passTimers();
        else if (step.Length >= Noticeable)
            wrongTime = Advance(step, mayBeWait: unset == null, passTimers);
        else if (-step.Length >= Noticeable)
            GoBack(step, passTimers);
        else
            ClockRepair.MendAll(passTimers, static (end, _) => end);
        isFollowing = true;
        return wrongTime;
    }

    /// <summary>Nothing changes after a wait. A clock that was behind gives the timers their former ends back.</summary>
    private WrongTime? Advance(ClockStep step, bool mayBeWait, Action passTimers)
    {
        // A clock that stays set back for so long is right, and later waits of the same length are waits.
        if (mayBeWait && _setback != null && step.from - _setback.to > -_setback.Length)
            _setback = null;
        var setback = _setback?.IsUndoneBy(step) == true ? _setback : null;
        step.isReturn = setback != null;
        step.Change(
            passTimers,
            (end, _, index) =>
                setback == null ? end
                : index < setback.after.Count && setback.after[index] == end ? setback.before[index]
                : end > step.from ? end + step.Length
                : end
        );
        if (setback != null)
            _setback = null;
        if (_leap == null || step.isReturn || step.Length >= _leap.Length || step.to - _leap.to > Memory)
            (_leap, _shortLeap) = (step, null);
        else
            _shortLeap = step;
        return setback?.TimeUntil(step);
    }

    /// <summary>Timers that ran before the clock was set ahead run on. Those started since keep what they have left.</summary>
    private void GoBack(ClockStep step, Action passTimers)
    {
        var isShort = _shortLeap?.IsExactlyUndoneBy(step) == true;
        var leap =
            isShort ? _shortLeap
            : _leap?.IsUndoneBy(step) == true ? _leap
            : null;
        // A computer that starts behind has done so before the game.
        step.isReturn = leap != null || isFollowing;
        step.Change(
            passTimers,
            (end, time, index) =>
            {
                var due = leap?.before.ElementAtOrDefault(index) ?? default;
                if (leap?.after.ElementAtOrDefault(index) == end)
                    end = due;
                else if (end <= step.from)
                    return ClockRepair.Earlier(end, step.to);
                else
                {
                    end += step.Length;
                    // What was taken before it was due by the right clock makes up for that. It was early by no more than the
                    // clock was ahead, or else it was hurried along.
                    var early = due - (end - time);
                    if (leap != null && early > TimeSpan.Zero)
                        end += early < -step.Length ? early : -step.Length;
                }
                return ClockRepair.Earlier(end, step.to + LongestWait * time);
            }
        );
        // The longer one may have been a clock set ahead, too.
        (_leap, _shortLeap) = (isShort ? _leap : null, null);
        if (_setback?.TryRepeat(step) != true)
            _setback = step;
    }
}

/// <summary>A time that went by a wrong clock, in its own dates, and by how much these have to move.</summary>
public sealed record WrongTime(DateTime Start, DateTime End, TimeSpan Correction);

/// <summary>A step of the clock that no play accounts for, and all timers' ends around it. Saved.</summary>
public sealed class ClockStep
{
    /// <summary>How long the game may have been closed while the clock was set again.</summary>
    private static readonly TimeSpan ShortBreak = TimeSpan.FromMinutes(15);

    /// <summary>Nobody stays away for as long as a clock is behind that starts with an old date, as one without power does.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromDays(60);

    /// <summary>How long the computer may have been off before.</summary>
    private static readonly TimeSpan LongBreak = TimeSpan.FromDays(30);

    /// <summary>A clock is wrong by half a day when morning and evening were mistaken. Nights are as long.</summary>
    private static readonly TimeSpan LongestNight = TimeSpan.FromHours(13);

    /// <summary>How long the computer may have been off before its clock starts some days behind.</summary>
    private static readonly TimeSpan DaysOff = TimeSpan.FromDays(2);

    public DateTime from;
    public DateTime to;
    public List<DateTime> before = [];
    public List<DateTime> after = [];

    /// <summary>How far the clock had come before it started with the same old date again.</summary>
    public DateTime latest;

    /// <summary>The clock came back to where it had been before it was set, or went back while the game ran.</summary>
    public bool isReturn;

    /// <summary>Negative when the clock went back.</summary>
    public TimeSpan Length => to - from;

    /// <summary>
    /// A plain leap may be part wait, part clock. So may the way back after the clock started behind. Any other step is undone
    /// only by one of its own length.
    /// </summary>
    internal bool IsUndoneBy(ClockStep next)
    {
        var isPlainLeap = Length > TimeSpan.Zero && !isReturn;
        var longestBreak =
            -Length > LongestAbsence ? LongBreak
            : -Length > LongestNight && !isReturn ? TimeSpan.FromTicks(Math.Min(-Length.Ticks, DaysOff.Ticks))
            : ShortBreak;
        return isPlainLeap && -next.Length < Length || IsUndoneBy(next, longestBreak);
    }

    internal bool IsExactlyUndoneBy(ClockStep next) => IsUndoneBy(next, ShortBreak);

    private bool IsUndoneBy(ClockStep next, TimeSpan longestBreak)
    {
        var rest = Length + next.Length;
        return rest > -ClockData.Noticeable && rest < longestBreak;
    }

    /// <summary>The time for which the clock was behind. Of several starts with the same old date, the last may be the shortest.</summary>
    internal WrongTime TimeUntil(ClockStep next) => new(to, next.from > latest ? next.from : latest, next.Length);

    /// <summary>Takes in a later start with the same old date, and answers whether it was one.</summary>
    internal bool TryRepeat(ClockStep start)
    {
        if (-Length < LongestNight || (start.to - to).Duration() > TimeSpan.FromDays(1))
            return false;
        latest = start.from > latest ? start.from : latest;
        for (var index = 0; index < Math.Min(after.Count, start.before.Count); index++)
        {
            if (after[index] == start.before[index])
                after[index] = start.after[index];
        }
        return true;
    }

    /// <param name="rule">Gets an end, for how long such a timer runs, and its index.</param>
    internal void Change(Action passTimers, Func<DateTime, TimeSpan, int, DateTime> rule) =>
        ClockRepair.MendAll(
            passTimers,
            (end, time) =>
            {
                var changed = rule(end, time, before.Count);
                before.Add(end);
                after.Add(changed);
                return changed;
            }
        );
}
