/*
 * Passes the current events to the card list and opens the screen that fits the one clicked.
 * OnCreate sets the click handler before any card exists, since cards copy it when they are
 * created. OnOpened hides the old cards, and Refresh fills them again, also on the way back from a
 * leaderboard.
 */
namespace Vortelin.Game;

/// <summary>The list of dungeon events, from which each one's own screen opens.</summary>
public sealed class UIDungeonEvent_Controller : StackedScreen
{
    public required ITemplate<EventLeaderboardController> eventLeaderboardTemplate;
    public required ITemplate<TourTheSkyLeaderboardController> tourTheSkyTemplate;
    public required UIDungeonEventList_Controller dungeonEventListController;
    public required Node txtListEmpty;

    private EventLeaderboardController? _eventLeaderboard;
    private TourTheSkyLeaderboardController? _tourTheSkyLeaderboard;

    private static List<DungeonEventData> Events => Data.listDungeonEventData ?? [];

    protected override string BackKeyEntry => "UIDungeonEvent_Controller_OnClickButtonBack";

    public void OnClickButtonEnter(DungeonEventData dungeon)
    {
        // This type has a screen of its own, opened through the hub, and needs no leaderboard
        // here.
        if (dungeon.myType == IEventData.Type.DungeonEvent_04)
        {
            Hub.TriggerShowUI(UIKeys.TowerTrialPanel);
            return;
        }

        // Each board is created when first needed and then kept, so later clicks show the same one
        // with another event.
        BaseEventLeaderboardController board =
            dungeon.myType == IEventData.Type.DungeonEvent_03
                ? _tourTheSkyLeaderboard ??= tourTheSkyTemplate.Create(Node)
                : _eventLeaderboard ??= eventLeaderboardTemplate.Create(Node);
        board.onBack = Refresh;
        board.Show(dungeon);
    }

    protected override void OnCreate() => dungeonEventListController.callbackOnClickEnter = OnClickButtonEnter;

    protected override void OnOpened()
    {
        Data.didOpenDungeon = true;
        dungeonEventListController.StartInit();
    }

    protected override void Refresh()
    {
        txtListEmpty.SetActive(Events.Count == 0);
        dungeonEventListController.StartShow(Events);
    }
}
