/*
 * Shows a dungeon event's result and decides where leaving it leads. Install records whether the
 * event's day has ended, and both NextScene and TryToLeave go by that, so it must run before them.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>The result of a dungeon event.</summary>
public sealed class ControlUIGameOver_DungeonEventMode : IGameOverUIController
{
    /// <summary>The event's day ended during the battle, whose score then doesn't count.</summary>
    private bool isDayEnded;

    /// <summary>
    /// Once the day has ended both guards fail, so either event falls through to Home.
    /// </summary>
    protected override MainMenuDefaultScene NextScene =>
        gamePlayMode switch
        {
            GamePlayMode.TourDeSky when !isDayEnded => MainMenuDefaultScene.Dungeon_TourDeSky,
            GamePlayMode.SurvivalDodging when !isDayEnded => MainMenuDefaultScene.Dungeon_SurvivalDodging,
            _ => MainMenuDefaultScene.Home,
        };

    public void Install(DataSubmitScoreDungeonEvent result)
    {
        var tally = result.gamePlayCollectInfo;
        isDayEnded = result.response.isDayEnded;
        // Of copies eggs and the chest from the tally, so they are cleared here, and it leaves the
        // event items at 0, so they are filled in.
        var loot = BattleLoot.Of(tally) with { Eggs = 0, HasChest = false, EventItems = tally.totalEventItemCollected };
        InstallPanels(result, loot, result.canShowPet);
    }

    protected override void TryToLeave(bool goesOn)
    {
        if (!isDayEnded)
        {
            HandleCloseUI(goesOn);
            return;
        }
        // The screen isn't closed here but in the warning's callback, which passes on the same
        // goesOn.
        var warning = Loc.Get("Leaderboard/NewDayResultNotCount");
        PopupManager.Warn(warning, () => HandleCloseUI(goesOn));
    }
}
