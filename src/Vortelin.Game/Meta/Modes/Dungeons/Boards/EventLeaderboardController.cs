/*
 * Adds the prize list and the play button to the shared event screen. Most events go straight to
 * battle, but an interchange event first opens a panel of its own, and the ranking is loaded again
 * when the player comes back from it.
 */
namespace Vortelin.Game;

/// <summary>The screen of an ordinary dungeon event.</summary>
public sealed class EventLeaderboardController : BaseEventLeaderboardController
{
    public required ITemplate<EventPrizesController> eventPrizePrefab;
    public required ITemplate<InterchangeEventPanelController> interchangePrefab;

    private EventPrizesController? prizeList;
    private InterchangeEventPanelController? interchangePanel;

    public void OnButtonPlayClick()
    {
        if (!CanStartGame())
            return;
        if (eventData is not DungeonEvent_01_Data interchange)
        {
            LoadGamePlay();
            return;
        }
        // LoadGamePlay is bypassed here, so the rows are saved by hand. That must come before the
        // drop, as there is nothing to save afterwards.
        leaderboardPanel.SaveLeagueRankData();
        leaderboardPanel.DropBoard();
        (interchangePanel ??= interchangePrefab.Create(Node)).StartShow(interchange, OnBackFromInterchange);
    }

    public void OnButtonPrizeClicked() =>
        (prizeList ??= eventPrizePrefab.Create(Node)).Show(eventData, leaderboardPanel);

    private void OnBackFromInterchange()
    {
        // The event may have run out while the panel was open, and then this screen closes too.
        if (eventData.isStillActive)
            leaderboardPanel.LoadData(eventData);
        else
            OnButtonCloseClicked();
    }
}
