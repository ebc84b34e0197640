namespace Vortelin.Game;

/// <summary>The prize tables of the ranked dungeon events.</summary>
public class EventInfo
{
    public LeaderboardEventPrizeInfo eventPrizeInfo = new();
    public TourTheSkyDailyPrizeInfo tourTheSkyDailyPrizeInfo = new();
}
