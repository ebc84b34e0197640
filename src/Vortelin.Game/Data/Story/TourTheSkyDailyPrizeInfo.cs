namespace Vortelin.Game;

/// <summary>The prize tiers of the daily ranking.</summary>
public sealed class TourTheSkyDailyPrizeInfo
{
    public List<TourTheSkyDailyPrizeItem> prizes = [];
}

/// <summary>One prize tier of the daily ranking.</summary>
public sealed class TourTheSkyDailyPrizeItem
{
    public int absoluteRank;
    public float percentageRank;
    public int minimumScore;
    public List<StackableItemData> rewards = [];
    public Sprite? icon;
    public string topDescription = "";
}
