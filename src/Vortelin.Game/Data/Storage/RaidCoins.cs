namespace Vortelin.Game;

/// <summary>
/// Says which of the boss raid's coins are of the present week, however the clock has been set. It keeps the visits with
/// what they earned, and works out from the present clock which of the steps between them were waits. So nothing has to be
/// undone when a wrong clock is put right. The fields are the save format.
/// </summary>
public sealed class RaidCoins
{
    private const int VisitsKept = 60;

    /// <summary>Players come by more often, so that this was a clock set ahead, if the clock went back at all.</summary>
    private static readonly TimeSpan Leap = TimeSpan.FromDays(7);

    /// <summary>A clock that went back may have stayed behind for so long.</summary>
    private static readonly TimeSpan Doubt = TimeSpan.FromDays(28);

    /// <summary>In the order in which they happened, one for each date.</summary>
    private List<RaidVisit> _visits = [];

    public void Visit(DateTime now)
    {
        if (_visits.Count == 0 || now < _visits[^1].to || now.Date != _visits[^1].to.Date)
            _visits = [.. _visits.TakeLast(VisitsKept - 1), new RaidVisit { from = now }];
        _visits[^1].to = now;
    }

    /// <summary>Earns coins at the last visit, or spends the ones that were earned last.</summary>
    public void Change(int amount)
    {
        for (var visit = _visits.Count - 1; visit >= 0 && amount != 0; visit--)
        {
            var change = Math.Max(amount, -_visits[visit].coins);
            _visits[visit].coins += change;
            amount -= change;
        }
    }

    /// <summary>The coins that were earned no longer ago than this.</summary>
    public int EarnedWithin(TimeSpan time)
    {
        var coins = 0;
        for (var visit = _visits.Count - 1; visit >= 0 && LeastAge(visit) <= time; visit--)
            coins += _visits[visit].coins;
        return coins;
    }

    /// <summary>How long ago a visit was at least.</summary>
    private TimeSpan LeastAge(int visit)
    {
        var (age, waits) = (TimeSpan.Zero, Waits(visit));
        for (var later = visit + 1; later < _visits.Count; later++)
            age += waits[later] + (_visits[later].to - _visits[later].from);
        return age;
    }

    /// <summary>
    /// How long the player was away before each visit. Where the clock went back, it had been set ahead before or was put
    /// right after: that step and the way there or back cancel each other. In doubt it was put right by the longest step after
    /// the given visit, so that this was a short time ago and its coins stay.
    /// </summary>
    private TimeSpan[] Waits(int visit)
    {
        TimeSpan[] steps = [.. _visits.Select((visit, i) => visit.from - (i == 0 ? default : _visits[i - 1].to))];
        for (var back = steps.Length - 1; back > 0; back--)
        {
            var length = -steps[back];
            if (length < ClockData.Noticeable)
            {
                steps[back] = length > TimeSpan.Zero ? TimeSpan.Zero : steps[back];
                continue;
            }
            var leap = length < Leap ? length : Leap;
            var before = Enumerable.Range(1, back - 1).Reverse();
            var mayBeBehind = _visits[visit].to - _visits[back].from <= Doubt;
            var after = Enumerable
                .Range(back + 1, steps.Length - back - 1)
                .OrderByDescending(step => mayBeBehind && step > visit ? steps[step] : TimeSpan.Zero);
            _ =
                Cancel(steps, back, after, length)
                || Cancel(steps, back, before, leap)
                || Cancel(steps, back, after, leap)
                || Cancel(steps, back, before, TimeSpan.Zero)
                // The clock was ahead from the first visit on, before which any time may have passed.
                || Cancel(steps, back, before.Append(0), leap);
        }
        return steps;
    }

    /// <summary>Sets a step back off against the next steps forward of some length. What is left of those was a wait.</summary>
    private static bool Cancel(TimeSpan[] steps, int back, IEnumerable<int> others, TimeSpan least)
    {
        var (rest, used) = (steps[back], new List<int> { back });
        foreach (var step in others.Where(step => steps[step] >= least - ClockData.Noticeable))
        {
            rest += steps[step];
            used.Add(step);
            if (rest <= -ClockData.Noticeable)
                continue;
            used.ForEach(step => steps[step] = TimeSpan.Zero);
            steps[used.Min()] = rest > TimeSpan.Zero ? rest : TimeSpan.Zero;
            return true;
        }
        return false;
    }
}

/// <summary>A date on which the player came to the boss raid, by the game's clock. Saved: the fields' names and order are the format.</summary>
public sealed class RaidVisit
{
    public DateTime from;
    public DateTime to;

    /// <summary>What is left of the coins that it earned.</summary>
    public int coins;
}
