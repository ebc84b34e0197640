namespace Vortelin.Game;

// Feeding the mount and taking a pet along.
public sealed partial class StepByStepTutorialController
{
    private static bool CanFight(PetDetail? pet) => pet != null && !IPetInfo.IsFood(pet.petType);

    private IEnumerator FeedBrivel2()
    {
        // Whoever has no gold left by now has most likely fed the mount with it, and needs no lesson.
        if (!homePanel.CanFeed)
            yield break;
        yield return ReachHome();
        yield return Talk(feedingDialogue);
        Hub.UpdateCashValue();
        yield return FocusOnFeeding(homePanel.OnClickButtonFeedFake, tapAnywhere: true);
        Track("tutorial_step_brivel");
    }

    private IEnumerator ForceBrivelToLevel()
    {
        // The feeding lesson may have come first, and spent the gold; or the mount is to evolve next.
        if (!homePanel.CanFeed)
            yield break;
        yield return ReachHome();
        if (
            !Data.didShowDialogueFirstTimeFailedInStoryMode
            && GameInformation.instance.mapStoryModeInfo.dialogueFirstTimeFailed is { } comfort
        )
            yield return Talk(comfort, () => Data.didShowDialogueFirstTimeFailedInStoryMode = true);
        yield return FocusOnFeeding(homePanel.OnClickButtonUpgrade, tapAnywhere: false);
    }

    private IEnumerator FocusOnFeeding(Action feed, bool tapAnywhere)
    {
        // Another button has its place while the mount can evolve, or while gold is short.
        if (!homePanel.buttonUpgrade.Node.IsActive)
            yield break;
        forcedClickController.onFocusOnRectClicked = () =>
        {
            Log.Info("onFocusOnRectClicked triggered!");
            feed();
            homePanel.RefreshDataHome();
        };
        yield return forcedClickController.ShowFocusOnRectTransform(homePanel.buttonUpgrade, _forceClick: tapAnywhere);
        PlayClick();
        yield return Wait.Seconds(EndPause);
    }

    private IEnumerator EquipPet3()
    {
        var lists = UIPetList_Manager.instance;
        yield return Hub.ShowPetList(waitUntilClosed: false);
        Hub.SetOrderLayerUITop(Hub.CanvasUILayerOrder + 2);
        yield return Wait.Seconds(EndPause);
        yield return Talk(petDialogue);
        yield return EquipPet(lists);

        yield return Wait.Until(() => lists.controller != null);
        yield return Wait.Seconds(ScreenPause);
        if (lists.controller is { } list)
        {
            yield return ShowFocusOn(list.buttonClose);
            list.OnClickButtonClose();
        }
        yield return Wait.Seconds(EndPause);
        Hub.SetOrderLayerUITop(0);
        Track("tutorial_step_pet");
    }

    private IEnumerator EquipPet(UIPetList_Manager lists)
    {
        // Food can't be taken along, and may stand first in the grid.
        if (
            lists.controller?.petListController?.Cells.FirstOrDefault(cell => CanFight(cell.petDetail)) is not { } first
        )
            yield break;
        yield return FocusOn(first);
        first.OnClick();
        yield return Wait.Seconds(ScreenPause);

        if (UIPetDetail_Manager.instance.controller is not { statusController.statsController: { } stats } detail)
            yield break;
        var buttons = stats.buttonsController;
        yield return ShowFocusOn(buttons.buttonEquip.Node.IsActive ? buttons.buttonEquip : buttons.buttonUseLeft);
        detail.OnClickButtonUsePet(UIPetDetail_Controller.AnySlot);
    }
}
