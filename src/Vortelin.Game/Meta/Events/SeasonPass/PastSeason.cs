namespace Vortelin.Game;

/// <summary>
/// A season after its end, settled. If a wrong clock ended it, or began it early, it goes on from there once the clock
/// shows its month. The fields are the save format.
/// </summary>
public sealed class PastSeason
{
    public DateTime month;
    public SeasonPassData pass = new();
    public List<List<WSWeeklyMissionDetail>> weeklyMissions = [];
}
