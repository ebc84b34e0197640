/*
 * Show stores the prizes and the rank before it starts the list update, because
 * OnScrollRectItemChange reads both for each row it fills. A league without daily prizes gives an
 * empty list.
 */
namespace Vortelin.Game;

/// <summary>Lists what each rank of a tier's daily match wins, and marks the player's rank.</summary>
public sealed class LeagueDailyPrizesController : BackKeyPanel
{
    public required Image imgLeague;
    public required Label txtLeagueName;
    public required ScrollViewOptimizer scrollViewOptimizer;

    private List<LeagueDailyPrizeitem> prizes = [];
    private int currentRank;

    public void Show(League league, int rank)
    {
        (prizes, currentRank) = (Leagues.DailyPrizes(league)?.prizes ?? [], rank);
        Show();
        imgLeague.Sprite = Leagues.Tier(league)?.icon;
        txtLeagueName.Text = Leagues.Tier(league)?.myName ?? "";
        scrollViewOptimizer.BeginUpdate(prizes.Count);
        // FindIndex gives -1 when no prize has this rank, and then no row is marked either.
        scrollViewOptimizer.ScrollTo(prizes.FindIndex(prize => prize.rank == rank));
    }

    public void OnScrollRectItemChange(Node row, int index) =>
        row.Require<LeagueSeasonPrizesRowController>().SetData(prizes[index], prizes[index].rank == currentRank);
}
