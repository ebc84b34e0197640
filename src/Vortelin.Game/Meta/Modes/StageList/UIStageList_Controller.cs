/*
 * Keeps the story's stage strip in step with the player's progress. StartShow derives the locked
 * stage and the selection, fills the items, then either selects a stage or plays the unlocking of
 * the next one. The lock, glow and indicator are single nodes carried from item to item. Taps pass
 * through OnClickStage, which refuses shut stages with a toast and hands open ones to the host.
 * Refresh redraws the name and arrows after each change of selection.
 */
namespace Vortelin.Game;

/// <summary>
/// The story's stages side by side, with a selection and a lock on the first one that is shut. It reports the stage
/// that was tapped; its host moves the selection with <see cref="StartChange"/>.
/// </summary>
public sealed class UIStageList_Controller : Component
{
    private const float ScrollDuration = 0.2f;

    public required ScrollView scrollRect;
    public required Label textStageName;
    public required Button buttonLeft;
    public required Button buttonRight;
    public required UIStageListLock_Controller lockController;
    public required Node indicatorController;
    public required Node itemGlowController;
    public required List<UIStageListItem_Controller> listItem;

    private Action<int>? callbackOnChange;

    /// <summary>The first stage that is not open.</summary>
    private int lockedStageIndex = -1;

    public int selectedStageIndex { get; private set; }

    /// <summary>
    /// Held to the last item: with 10 stages and a story at 10, this gives 9.
    /// </summary>
    public int currentStage => Math.Min(Story.currentStage, listItem.Count - 1);

    public bool clearedAllStages => Story.currentStage >= listItem.Count;

    public bool isNewStage => Story.HasClearedAllMapInStage();

    private static StoryModeData Story => DataManager.Instance.storyModeData;

    public Routine StartShow(Action<int> newCallbackOnChange)
    {
        callbackOnChange = newCallbackOnChange;
        var unlocks = Story.CanUnlockStage();
        // Normally the stage after the current one is shut: at stage 3 the lock is on 4. When the
        // current stage is itself waiting to be opened, the lock is on 3. With all cleared the
        // index lies past the list and no lock is shown.
        lockedStageIndex = clearedAllStages || isNewStage ? Story.currentStage : currentStage + 1;
        // An unlocking starts on the stage about to open. Otherwise the remembered selection is
        // kept below the lock: with the lock on 4, a remembered 7 becomes 3.
        selectedStageIndex = unlocks
            ? lockedStageIndex
            : Math.Clamp(Story.currentStageSelected, 0, lockedStageIndex - 1);

        foreach (var (index, item) in listItem.Index())
            item.StartShow(
                UIInformations.singleton?.stageInfoData.GetStageInfoByIndex(index),
                setInactive: index >= lockedStageIndex
            );
        // Follows the loop, because the name is read from the info that the items have just been
        // given.
        Refresh();
        ShowLock();
        return StartRoutine(unlocks ? Unlock() : Select());
    }

    /// <summary>
    /// Moves the selection without calling callbackOnChange, so a host can call it from that
    /// callback without a loop.
    /// </summary>
    public Routine StartChange(int newSelectedStageIndex)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.switchTab);
        selectedStageIndex = newSelectedStageIndex;
        Refresh();
        return StartRoutine(Select());
    }

    public void OnClickButtonLeft() => OnClickStage(selectedStageIndex - 1);

    public void OnClickButtonRight() => OnClickStage(selectedStageIndex + 1);

    public void OnClickStage(int newIndex)
    {
        // While the lock shakes, taps select nothing; one on the locked stage cuts the shake
        // short, and the unlocking goes on.
        if (lockController.isShaking)
        {
            if (newIndex == lockedStageIndex)
                lockController.StartEndShake();
            return;
        }
        // Also covers the arrows, which ask for -1 or one past the end when at either edge.
        if (newIndex < 0 || newIndex == selectedStageIndex || newIndex >= listItem.Count)
            return;

        // A shut stage has two messages: with enough stars it is reported as locked, otherwise as
        // short of stars.
        if (Story.IsIndexStageUnlock(newIndex))
            callbackOnChange?.Invoke(newIndex);
        else if (Story.CanUnlockStage(newIndex, Story.GetTotalStars()))
            PopupManager.Toast("Error/StageIsLocked");
        else
            PopupManager.Toast("Error/NotEnoughStar");
    }

    private void Refresh()
    {
        textStageName.Text = listItem[selectedStageIndex].uiStageInfo?.stageName ?? "";
        buttonLeft.Node.SetActive(selectedStageIndex > 0);
        buttonRight.Node.SetActive(selectedStageIndex < listItem.Count - 1);
        // At either end the neighbour asked about doesn't exist, but that button is hidden.
        buttonLeft.Interactable = Story.IsIndexStageUnlock(selectedStageIndex - 1);
        buttonRight.Interactable = Story.IsIndexStageUnlock(selectedStageIndex + 1);
    }

    private void ShowLock()
    {
        // Off first, so that no lock is left on an earlier stage when the index falls outside the
        // list.
        lockController.Node.SetActive(false);
        if (listItem.ElementAtOrDefault(lockedStageIndex) is not { } item)
            return;
        item.Carry(lockController.Node);
        lockController.StartShow(Story.GetTotalStars(), Story.GetStarRequiredToUnlockStage(lockedStageIndex));
    }

    /// <summary>
    /// Moves both markers to the selected item, then scrolls to it.
    /// </summary>
    private IEnumerator Select()
    {
        var item = listItem[selectedStageIndex];
        item.Carry(itemGlowController);
        itemGlowController.MoveToFirst();
        item.Carry(indicatorController);

        // The strip has its width once the frame is laid out.
        yield return null;
        scrollRect.TweenScroll(scrollRect.PositionOf(item.Node), ScrollDuration);
    }

    private IEnumerator Unlock()
    {
        const float ShakeTime = 1;
        ShowLock();
        textStageName.Text = "";
        // The name and arrows stay blank and disabled until StartChange calls Refresh, which sets
        // them again.
        buttonLeft.Interactable = buttonRight.Interactable = false;
        yield return Select();
        yield return lockController.StartBeginShake(ShakeTime);
        yield return lockController.StartUnlock();

        // Uses the old index, so it must come before the lock moves on below.
        listItem[lockedStageIndex].StartUnlock();
        // Must come before StartChange, since currentStage reads the story's progress.
        Story.UnlockStage();
        yield return StartChange(currentStage);
        // With the last stage just opened, this equals the length of the list and ShowLock leaves
        // the lock off.
        lockedStageIndex = currentStage + 1;
        ShowLock();
    }
}
