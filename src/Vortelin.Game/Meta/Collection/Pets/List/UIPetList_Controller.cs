/*
 * Runs the pet list: two battle slots over a holder that shows either the grid of pets or that of
 * shards. Show brings the parts in and selects a tab, and OnTabToggleValueChanged empties the
 * holder and builds the chosen grid. A tap on a pet or shard goes through StartShowPet to
 * LeaveFor, which starts the hiding and opens the next screen, while closing goes to StartHide
 * directly. Two states steer this: isLeaving stops a second departure, and a non-null
 * petUsingActive turns a tap on a pet into the choice for that slot.
 */
namespace Vortelin.Game;

/// <summary>The two pets that fly beside the mount, over a grid of all the others or of the player's shards.</summary>
public sealed partial class UIPetList_Controller : PetScreen<PetListUIData>
{
    public const int PetsTab = 0;
    public const int ShardsTab = 1;

    private const string BackKeyEntry = "UIPetList_Controller_OnClickButtonClose";
    private const float AwayY = -1000;
    private const float SlideSeconds = 0.2f;
    private const float FadeSeconds = 0.4f;

    public required ITemplate<UIPetScrollViewController> assetScrollviewController;
    public required ITemplate<PetShardListController> assetPetShardListController;

    /// <summary>The lower half, which slides in.</summary>
    public required UiRect panelMain;
    public required Image scrollviewControllerHolder;
    public required CanvasGroup backgroundController;
    public required UIPetListUsingList_Controller petUsingListController;
    public required Button buttonClose;

    /// <summary>The title and its buttons.</summary>
    public required CanvasGroup header;
    public required Toggle tabPetList;
    public required Toggle tabShard;

    /// <summary>
    /// Set by StartHide and never cleared, since the screen is destroyed when the hiding ends.
    /// </summary>
    private bool isLeaving;

    /// <summary>
    /// Starts at -1, which matches neither tab, so the first call of OnTabToggleValueChanged builds
    /// a grid.
    /// </summary>
    public int selectedTabCur { get; private set; } = -1;

    /// <summary>
    /// Null while the shards are shown. At most one of the two grids exists at a time.
    /// </summary>
    public UIPetScrollViewController? petListController { get; private set; }

    public PetShardListController? petShardListController { get; private set; }

    /// <summary>The pets of the grid: those that aren't in a battle slot, locked ones first.</summary>
    public static List<PetDetail> listPetDetailAll =>
        [
            .. Pets
                .listPetDetail.Where(pet => !Pets.IsInBattleSlot(pet))
                .OrderByDescending(pet => pet.isLocked)
                .ThenByDescending(pet => pet.levelEvolution)
                .ThenByDescending(pet => pet.level),
        ];

    public void OnTabToggleValueChanged()
    {
        var tab = tabPetList.IsOn ? PetsTab : ShardsTab;
        // Keeps the grid when its tab is already shown, as when a slot change switches to the pets
        // tab from that same tab.
        if (tab == selectedTabCur)
            return;
        selectedTabCur = tab;
        // The references are dropped along with the nodes, so that StartRefresh and Hide don't
        // reach for a grid that has been cleared away.
        scrollviewControllerHolder.Node.ClearChildren();
        (petListController, petShardListController) = (null, null);
        if (tab == PetsTab)
            ShowPets();
        else
            ShowShards();
    }

    public void StartRefresh()
    {
        petUsingListController.Refresh();
        // With the shards tab up there is no pet grid, and only the slots are redrawn.
        petListController?.StartChange(listPetDetailAll, showExpandButton: true);
    }

    public void OnClickPet(PetDetail? petDetail)
    {
        if (petDetail == null)
            return;
        if (petUsingActive != null)
        {
            StartSelectPet(petUsingActive, petDetail);
            return;
        }
        SLog.Log($"Pet is clicked :{petDetail.id}");
        StartShowPet(new PetDetailUIData { petDetail = petDetail });
    }

    /// <summary>
    /// Puts a pet into the slot that is being changed, without the service and without counting for a mission.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void OnClickPetFake(PetDetail petDetail)
    {
        if (petUsingActive != null)
            StartSelectPet(petUsingActive, petDetail, isFakeService: true);
    }

    /// <summary>
    /// Passes a kind and no pet, which makes the pet's screen build a preview.
    /// </summary>
    public void OnClickPetShard(IPetInfo.PetType petType) => StartShowPet(new PetDetailUIData { petType = petType });

    public void OnClickButtonVudidodu() => LeaveFor(() => Hub.TriggerShowUI(UIKeys.Vudidodu));

    public void OnClickButtonClose()
    {
        Hub.homePanel.RefresheDataPet();
        // One press ends a slot change, and it takes another to close the list.
        if (petUsingActive != null)
            StartEndChangePet();
        else if (!isLeaving)
            StartHide(isToMainMenu: true);
    }

    /// <summary>
    /// Reached when StartShow is called on a list that is already up; the selected tab stays as it
    /// is.
    /// </summary>
    protected override void RefreshUncovered() => StartRefresh();

    protected override IEnumerator Show()
    {
        var data = _uiControllerData;
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnClickButtonClose);
        header.TweenAlpha(1, FadeSeconds).From(0);
        buttonClose.Node.TweenScale(1, FadeSeconds).From(Vector2.Zero);
        // A list that returns from another screen skips this fade, just as Hide skips it when
        // leaving for one.
        if (data.isFromMainMenu)
            backgroundController.TweenAlpha(1, FadeSeconds).From(0);
        petUsingListController.StartShow(data.isFromMainMenu);
        (data.selectedTab == ShardsTab ? tabShard : tabPetList).SetSilently(true);
        // The toggle was set silently, so the grid has to be built by a direct call.
        OnTabToggleValueChanged();
        Hub.noticeBadgeManager.SetBadge(tabShard, NoticeBadgeType.Green, Pets.CanSummonPet);
        yield return panelMain.TweenAnchoredY(0, SlideSeconds).From(AwayY).WaitForEnd();
    }

    private void ShowPets()
    {
        petListController = assetScrollviewController.Create(scrollviewControllerHolder);
        petListController.callbackOnClickPet = OnClickPet;
        petListController.callbackOnClickExpand = OnClickButtonExpand;
        petListController.StartShow(listPetDetailAll, showExpandButton: true);
    }

    private void ShowShards()
    {
        petShardListController = assetPetShardListController.Create(scrollviewControllerHolder);
        petShardListController.callbackOnClickItem = OnClickPetShard;
        petShardListController.Show();
    }

    private void StartShowPet(PetDetailUIData detail)
    {
        // Here the hub can open the pet's screen itself and later bring the list back from the
        // record that LeaveFor stores.
        if (!Hub.IsBusy || Hub.TopKey == UIKeys.PetList)
        {
            LeaveFor(() => Hub.TriggerShowUI(UIKeys.PetDetail, detail));
            return;
        }

        // A tutorial opens the list outside the hub's stack, so nobody else would bring it back.
        var list = RecordForReturning();
        detail.UIOrderLayer = list.UIOrderLayer;
        // The pet's screen calls this after it has destroyed itself, and the list reopens on the
        // tab that was left.
        detail.onClose = () => UIPetList_Manager.instance.StartShow(list);
        LeaveFor(() => UIPetDetail_Manager.instance.StartShow(detail));
    }

    /// <summary>Makes way for another screen. The list isn't reported hidden, since it returns when that one closes.</summary>
    private void LeaveFor(Action openNext)
    {
        // A second tap during the hiding is dropped, so openNext can't run twice.
        if (isLeaving)
            return;
        // Ended first, so that the back key entry of the slot change doesn't outlive the list.
        StartEndChangePet();
        Hub.UpdateStackUI(UIKeys.PetList, RecordForReturning());
        // Only starts the animation, so the next screen opens while this one is still sliding
        // away.
        StartHide(isToMainMenu: false);
        openNext();
    }

    private PetListUIData RecordForReturning()
    {
        // Edits a copy and leaves the present record alone. With isFromMainMenu false, the
        // returning slots move along Y and the background doesn't fade in.
        var data = (PetListUIData)_uiControllerData.Copy();
        (data.isFromMainMenu, data.selectedTab) = (false, selectedTabCur);
        return data;
    }

    private void StartHide(bool isToMainMenu)
    {
        isLeaving = true;
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        // Done on leaving, whichever tab is up, so the marks last for the whole visit.
        Pets.listPetDetail.ForEach(pet => pet.isNew = false);
        StartRoutine(ScreenOverlayCanvasManager.During(Hide(isToMainMenu)));
    }

    private IEnumerator Hide(bool isToMainMenu)
    {
        // Waits for the fade of whichever grid exists before the rest moves.
        yield return (petListController?.Hide() ?? petShardListController?.Hide())?.WaitForEnd();
        petUsingListController.StartHide(isToMainMenu);
        buttonClose.Node.TweenScale(0, SlideSeconds);
        header.TweenAlpha(0, SlideSeconds);
        panelMain.TweenAnchoredY(AwayY, SlideSeconds);
        if (isToMainMenu)
            backgroundController.TweenAlpha(0, SlideSeconds);
        yield return Wait.Seconds(SlideSeconds);

        // Destroyed before the callbacks run, so one that opens the list again doesn't meet this
        // screen.
        Node.Destroy();
        if (!isToMainMenu)
            yield break;
        _uiControllerData.newCallbackOnClose?.Invoke();
        _uiControllerData.ReportHidden();
    }
}
