/*
 * Leads the player through the menu to the endless mode and to the missions. Both routines open a
 * tab through LeadToTab, focus the next control and then carry out its action in code, because the
 * focus keeps the tap from reaching the control. They stop early when a screen or button they need
 * isn't there.
 */
namespace Vortelin.Game;

// The way to the endless sky and to the missions.
public sealed partial class StepByStepTutorialController
{
    private IEnumerator EndlessModeTutorial()
    {
        yield return LeadToTab(TabType.EVENT, ScreenID.Ranking);
        // Without the panel only this focus is left out; the league screen is opened below all the
        // same.
        if (Hub.tabBarPanelController.GetRankingPanel() is { } arena)
            yield return ShowFocusOn(arena.btnEndLess.button);
        if (Data.needShowEndlessModeTutorial)
            yield return Talk(GameInformation.instance.dialogueLeagueTutorial);

        Hub.TriggerShowUI(UIKeys.LeaderboardLeague, new LeagueLeaderboardUIData { source = ModeSource.Ranking });
        // Gives the screen time to open before it is looked up.
        yield return Wait.Seconds(ScreenPause);
        if (Hub.FindScreen<LeagueLeaderboardPanelV2Controller>(UIKeys.LeaderboardLeague) is not { } lobby)
            yield break;
        // Whoever can't fly yet has seen the way.
        if (!BattleStart.IsPossible(GameInformation.instance.endlessModeInfo.energyCost))
            yield break;
        yield return ShowFocusOn(lobby.buttonPlay);
        lobby.OnButtonPlayClick();
    }

    private IEnumerator IntroduceMissionTutorial()
    {
        yield return LeadToTab(TabType.MISSION, ScreenID.Mission);
        if (!Data.didShowDialogueIntroduceStarterMission)
        {
            yield return Wait.Seconds(ScreenPause);
            yield return Hub.seasonPassPanel?.ShowStarterMissionDialogue();
        }

        // A mission that is done comes first, and has another button in the same place.
        if (
            Hub.seasonPassPanel?.GetMissionTutorialTransform() is not { } row
            || (row.missionDetail.IsClaimable ? row.buttonClaim : row.buttonGo) is not { } button
        )
            yield break;
        // Must end before the click below, which performs the row's action for the player.
        yield return ShowFocusOn(button);
        row.OnTutorialClick();
    }

    private IEnumerator LeadToTab(TabType tab, ScreenID destination)
    {
        yield return ShowFocusOn(Hub.tabBarPanelController.tabButtons[tab]);
        Hub.GoToScreen(destination);
        // Lets the new screen settle before the caller looks for controls on it.
        yield return Wait.Seconds(ScreenPause);
    }
}
