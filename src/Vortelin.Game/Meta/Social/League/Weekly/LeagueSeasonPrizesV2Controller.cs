/*
 * Shows the weekly tiers in a scroll view that asks for its rows by index. Show(league) fills both
 * fields before it starts the list, because OnScrollRectItemChange reads them for each row.
 */
namespace Vortelin.Game;

/// <summary>Lists the weekly league's tiers with their prizes, highest first, and marks the player's.</summary>
public sealed class LeagueSeasonPrizesV2Controller : BackKeyPanel
{
    public required ScrollViewOptimizer scrollViewOptimizer;

    private List<SeasonV2PrizeItem> prizes = [];
    private LeagueV2 currentLeague;

    public void Show(LeagueV2 league)
    {
        (currentLeague, prizes) = (league, [.. Enumerable.Reverse(Leagues.WeeklyTiers)]);
        Show();
        scrollViewOptimizer.BeginUpdate(prizes.Count);
        // The list is reversed, so the index must be looked up here: of five tiers, the lowest is
        // 0 in WeeklyTiers but 4 in `prizes`.
        scrollViewOptimizer.ScrollTo(prizes.FindIndex(tier => tier.id == league));
    }

    public void OnScrollRectItemChange(Node row, int index) =>
        row.Require<LeagueSeasonPrizesRowController>()
            .SetData(prizes[index], prizes[index].minScore, prizes[index].rewards, prizes[index].id == currentLeague);
}
