/*
 * Shows the event's overall ranking in a table of its own, apart from the daily one. Show stores
 * the event for the prize list before loading the table.
 */
namespace Vortelin.Game;

/// <summary>The ranking of Tour de Sky over all its days, loaded afresh at every opening.</summary>
public sealed class TourTheSkyTopLeaderboardController : BackKeyPanel
{
    public required ITemplate<EventPrizesController> eventPrizePrefab;
    public required EventLeaderboardTableController table;
    public required Label txtTitle;
    public required Label txtDescription;

    private EventPrizesController? prizeList;
    private DungeonEventData eventData = new();

    protected override string BackKeyEntry => "TourTheSkyTopLeaderboardController_OnButtonCloseClick";

    public void Show(DungeonEventData dungeon)
    {
        eventData = dungeon;
        (txtTitle.Text, txtDescription.Text) = (dungeon.myName, dungeon.myDescription);
        Show();
        table.LoadData(dungeon);
    }

    public void OnButtonPrizeClicked() => (prizeList ??= eventPrizePrefab.Create(Node)).Show(eventData, table);

    protected override void OnClosed()
    {
        base.OnClosed();
        // LoadData would otherwise keep the old rows at the next opening. Dropping also abandons a
        // pending request, so a late answer is ignored.
        table.DropBoard();
    }
}
