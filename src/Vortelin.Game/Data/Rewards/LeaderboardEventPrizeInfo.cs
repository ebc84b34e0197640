namespace Vortelin.Game;

/// <summary>The icons of the event prize tiers.</summary>
public class LeaderboardEventPrizeInfo : DataObject<LeaderboardEventPrizeInfo>
{
    public List<EventPrizeInfo> prizeInfos = [];
}

/// <summary>The icon of one prize tier.</summary>
public class EventPrizeInfo
{
    public EventPrize prize;
    public Sprite? icon;
}
