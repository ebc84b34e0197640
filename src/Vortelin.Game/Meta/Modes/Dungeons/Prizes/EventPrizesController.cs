/*
 * Show takes the player's standing from the leaderboard, then either reuses the prizes already
 * loaded for this event or asks for them. Both ways end in RefreshData, which finds the player's
 * tier before it starts the list, because OnScrollRectItemChange reads the prizes and that index
 * to fill a row.
 */
namespace Vortelin.Game;

/// <summary>Lists an event's prize tiers, and marks the one that the player has reached.</summary>
public sealed class EventPrizesController : BackKeyPanel
{
    public required ScrollViewOptimizer scrollViewOptimizer;
    public required Label txtTitle;
    public required Node txtNoPrizes;

    private List<DungeonEventPrize> prizes = [];
    private EventStanding standing;

    /// <summary>The event whose prizes have arrived.</summary>
    private string? loadedEventId;

    /// <summary>The index of the player's tier, or -1.</summary>
    public int currentPrize { get; private set; } = -1;

    public void Show(DungeonEventData dungeon, EventLeaderboardTableController board)
    {
        standing = board.Standing(EventStanding.Percent);
        txtTitle.Text = dungeon.myName;
        Show();
        if (dungeon.eventId == loadedEventId)
            RefreshData();
        else
            LoadDungeonEventPrize(dungeon.eventId);
    }

    public void OnScrollRectItemChange(Node row, int index) =>
        row.Require<EventPrizeRowController>().SetData(prizes[index], index == currentPrize);

    private void LoadDungeonEventPrize(string eventId)
    {
        // Clears the rows of an earlier event while the new prizes are on their way.
        scrollViewOptimizer.BeginUpdate(0);
        LoadingCanvas.Instance.Show();
        EventStandings.Source.LoadPrizes(
            eventId,
            tiers =>
            {
                // The answer can come after this panel is destroyed, so the loading screen is
                // hidden before that check. A null answer leaves no event marked as loaded, and
                // the next Show asks again.
                LoadingCanvas.Instance.Hide();
                (prizes, loadedEventId) = (tiers ?? [], tiers == null ? null : eventId);
                if (!isDestroy)
                    RefreshData();
            }
        );
    }

    private void RefreshData()
    {
        // The first match wins, so the order of the tiers matters: with rank limits of 1, 3 and
        // 10, rank 4 gives index 2.
        currentPrize = prizes.FindIndex(tier =>
            standing.Reaches(tier.absoluteRank, tier.percentageRank, tier.minimumScore)
        );
        txtNoPrizes.SetActive(prizes.Count == 0);
        scrollViewOptimizer.BeginUpdate(prizes.Count);
        if (prizes.Count > 0)
            scrollViewOptimizer.ScrollTo(currentPrize);
    }
}
