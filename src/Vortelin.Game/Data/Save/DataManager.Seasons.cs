namespace Vortelin.Game;

// The seasons of the pass. Each serves its own month, also when the clock shows that again or too early.
public partial class DataManager
{
    private const int PastSeasonsKept = 5;

    /// <summary>The running season's month; the minimum date before the first.</summary>
    private DateTime SeasonMonth =>
        nextSeasonPassDate == default ? default : CalendarData.MonthOf(nextSeasonPassDate.AddDays(-1));

    /// <summary>Whether the clock shows the month of another season, which has begun before.</summary>
    public bool IsPastSeasonBack => calendar.ClockMonth != SeasonMonth && HasPastSeason(calendar.ClockMonth);

    /// <summary>A month that has no season gets one only when it is new: setting a clock back brings none.</summary>
    public bool IsSeasonOver =>
        SeasonMonth != default
        && calendar.ClockMonth != SeasonMonth
        && (
            HasPastSeason(calendar.ClockMonth)
            || (calendar.ThisMonth != SeasonMonth && !HasPastSeason(calendar.ThisMonth))
        );

    /// <summary>Keeps a copy of the running season, once that is settled.</summary>
    public void PutSeasonAway()
    {
        if (playerData.seasonPassData.rewards == null)
            return;
        var (month, seasons) = (SeasonMonth, _pastSeasons ??= []);
        seasons.RemoveAll(season => season.month == month);
        if (seasons.Count >= PastSeasonsKept)
            seasons.Remove(
                seasons
                    .Where(season => season.month != calendar.ClockMonth) // That one is about to go on.
                    .MinBy(season => (season.month > calendar.ClockMonth, season.pass.paid))!
            );
        seasons.Add(
            new()
            {
                month = month,
                pass = playerData.seasonPassData.Copy(),
                weeklyMissions = missionData.currentWeeklyMissions.ConvertAll(week => week.ToList()),
            }
        );
    }

    /// <summary>Goes on with the season whose month the clock shows.</summary>
    public void TakeSeasonUpAgain()
    {
        if (_pastSeasons?.Find(season => season.month == calendar.ClockMonth) is not { } past)
            return;
        _pastSeasons.Remove(past);
        nextSeasonPassDate = past.month.AddMonths(1);
        past.pass.ValidateData();
        past.pass.onPointsChanged = playerData.seasonPassData.onPointsChanged;
        playerData.seasonPassData = past.pass;
        playerData.HoldPerks(past.pass.ClaimedPerks);
        missionData.currentWeeklyMissions = past.weeklyMissions;
        missionData.MarkProgressAsSeen();
    }

    private bool HasPastSeason(DateTime month) => _pastSeasons?.Exists(season => season.month == month) == true;
}
