namespace Vortelin.Game;

/// <summary>Lists what a day of Tour de Sky wins, and marks the tier that the player has reached.</summary>
public sealed class TourTheSkyDailyPrizesController : BackKeyPanel
{
    public required ScrollViewOptimizer scrollViewOptimizer;

    /// <summary>The index of the player's tier, or -1.</summary>
    public int currentPrize { get; private set; } = -1;

    private static List<TourTheSkyDailyPrizeItem> Tiers =>
        GameInformation.instance.eventInfo.tourTheSkyDailyPrizeInfo.prizes;

    public void Show(EventStanding standing)
    {
        currentPrize = Tiers.FindIndex(tier =>
            standing.Reaches(tier.absoluteRank, tier.percentageRank, tier.minimumScore)
        );
        Show();
        scrollViewOptimizer.BeginUpdate(Tiers.Count);
        scrollViewOptimizer.ScrollTo(currentPrize);
    }

    public void OnScrollRectItemChange(Node row, int index) =>
        row.Require<EventPrizeRowController>().SetData(Tiers[index], index == currentPrize);
}
