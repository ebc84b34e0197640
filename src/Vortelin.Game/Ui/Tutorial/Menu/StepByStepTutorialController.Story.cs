namespace Vortelin.Game;

// The way to the first maps and to the first rescue.
public sealed partial class StepByStepTutorialController
{
    private static UIStoryMode_Controller? StoryScreen =>
        Hub.FindScreen<BattleController>(UIKeys.Battle)?.storyModeController as UIStoryMode_Controller;

    private static bool IsMenuAnimating =>
        LoadingCanvas.Instance.IsShowing || ScreenOverlayCanvasManager.Instance.IsVisible();

    private IEnumerator GoToBattle(int map)
    {
        yield return ReachHome();
        TrackOnFirstMap("tutorial_step_mainmenu");
        yield return ShowFocusOn(homePanel.btnStoryMode);
        Hub.GoToScreen(ScreenID.StoryMode);
        yield return Wait.Seconds(ScreenPause);
        yield return Wait.While(() => IsMenuAnimating);
        if (StoryScreen is not { } story)
            yield break;

        var items = story.worldMapController;
        yield return Wait.Until(() => items.listItemController.Count > map);
        TrackOnFirstMap("tutorial_step_open_storymode");
        yield return ShowFocusOn(items.listItemController[map].button);
        items.listItemController[map].OnClick();

        // A map may open with a conversation of its own.
        yield return Wait.Seconds(EndPause);
        // The pointer's shade follows the conversation's in the same frame, or the screen would flash up between them.
        while (Dialogue_Manager.instance.IsPlaying)
            yield return Wait.EndOfFrame;
        TrackOnFirstMap("tutorial_step_open_storymode_detail");
        if (story.mapDetails is { } details)
            yield return ShowFocusOn(details.viewObject.buttonBattle);
        homePanel.StartPlayTutorial(map);

        void TrackOnFirstMap(string step)
        {
            if (map == 0)
                Track(step);
        }
    }

    private IEnumerator GoToMiniGame()
    {
        yield return Wait.While(() => IsMenuAnimating);
        var stage = Data.storyModeData.currentStage;
        if (
            StoryScreen is not { Node.IsActive: true } story
            || story.worldMapController.listStageLockerController.FirstOrDefault(locker => locker.stageIndex == stage)
                is not { } gate
        )
            yield break;

        yield return gate.ScrollToCage();
        yield return ShowFocusOn(gate.petRescuePoint);
        gate.OnClick();
        yield return Wait.Seconds(ScreenPause);
        // Short of stars, the gate says so instead of offering the rescue.
        if (story.popupGotoMiniGameController is not { Node.IsActive: true } offer)
            yield break;
        yield return ShowFocusOn(offer.buttonStart);
        offer.OnClickConfirm();
    }
}
