/*
 * Opens dungeon, league and stage screens directly, and shows or hides the piggy notice. Screens
 * are opened by key through ShowScreen, which logs an error for an unknown key, while the dungeon
 * options first prepare sample data through DungeonCheats.
 */
namespace Vortelin.Game;

// The ways into screens to which no button of the game leads.
public sealed partial class DebugOptions
{
    private const string HiddenScreens = "Hidden screens";

    [Option(HiddenScreens)]
    public void TimedDungeons()
    {
        // Leaves before any sample data is set when there is no main menu to show it in.
        if (MainMenuScreenController.Current == null)
            return;
        // The standings and the four events are in place before the panel that shows them is asked
        // for.
        DungeonCheats.UseSampleStandings();
        DungeonCheats.Open(IEventData.Type.DungeonEvent_03);
        DungeonCheats.Open(IEventData.Type.DungeonEvent_02);
        DungeonCheats.Open(IEventData.Type.DungeonEvent_01);
        DungeonCheats.Open(IEventData.Type.DungeonEvent_00);
        ShowScreen(UIKeys.DungeonEvent);
    }

    [Option(HiddenScreens)]
    public void DungeonResult()
    {
        if (MainMenuScreenController.Current != null)
            DungeonCheats.ShowSampleResult();
    }

    [Option(HiddenScreens)]
    public void TrophyLeague() => ShowScreen(LeagueLeaderboardPanelController.ScreenKey);

    [Option(HiddenScreens)]
    public void StageList() => ShowScreen(StageListPopup.ScreenKey);

    [Option(HiddenScreens)]
    public void ShowPiggyNotice() => InGameNotiController.Instance?.TestShow();

    [Option(HiddenScreens)]
    public void HidePiggyNotice() => InGameNotiController.Instance?.TestHide();

    [Option(Mount)]
    public void SummonEveryMount() => DungeonCheats.SummonEveryMount();
}
