/*
 * Owns the mount on show and the panels around it, which read that mount from here and send their
 * taps back. StartShow brings the parts in step by step, StartHide takes them away and destroys
 * the node, and in between StartRefresh redraws whatever is there. The back list holds what the
 * close button does next: panels put their closing action at the front, and the entry that leaves
 * the screen stays at the end. SetCanvas has to come before InitData for the canvas order to be
 * applied.
 */
namespace Vortelin.Game;

/// <summary>The screen on which the player looks through the mounts and improves one. It owns the panels and runs the operations.</summary>
public sealed partial class UIMountDetail_Controller : MountScreenPart
{
    private const string BackKeyEntry = "UIMountDetail_Controller_OnClickButtonClose";
    private const float ShowStepSeconds = 0.4f;

    public required ITemplate<UIMountDetailStatus_Controller> assetMountDetailStatus;
    public required UIMountDetail_Panel viewObject;
    public required UIMountDetailBackground_Controller mounDetailbackground;
    public required UIMountDetailMain_Controller mountDetailMain;
    public required UIMountDetailEquipmentUsingList_Controller mountDetailEquipmentUsingList;

    /// <summary>What the close button and the back key do, the next first. The last entry closes the screen.</summary>
    private readonly List<Action> listCallbackOnBack = [];
    private MountDetailUIData? _uiControllerData;
    private Canvas? _mainCanvas;

    /// <summary>The mount on show, which every panel reads from here.</summary>
    public MountDetail mountDetail
    {
        // If no mount has been set, the main one is taken, or the first in the list, and then
        // kept. Choosing another main mount later does not change what is on show.
        get => field ??= Mounts.currentMountDetail ?? Mounts.listMountDetail[0];
        private set;
    }

    /// <summary>Null while an upgrade panel has its place.</summary>
    public UIMountDetailStatus_Controller? mountDetailStatus
    {
        // StartHide on the status panel destroys its node and leaves this property alone. OrNull
        // makes the destroyed panel read as null, so that ShowStatus creates a new one.
        get => field.OrNull();
        private set;
    }

    public bool isShowing { get; private set; }

    private static MountData Mounts => DataManager.Instance.mountData;

    public void InitData(IControllerData? data)
    {
        // Data of another type becomes null, and the screen then opens on the stats tab and
        // reports to nobody.
        _uiControllerData = data as MountDetailUIData;
        if (_mainCanvas != null)
            _uiControllerData?.ApplyOrderTo(_mainCanvas);
    }

    public void SetCanvas(Canvas canvas) => _mainCanvas = canvas;

    public Routine? StartShow(MountDetail newMountDetail, Action? callbackOnBack)
    {
        // A second call while the screen is open, or still closing, starts nothing and returns
        // null.
        if (isShowing)
            return null;
        (isShowing, mountDetail) = (true, newMountDetail);
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnClickButtonClose);
        return StartRoutine(Show(callbackOnBack));
    }

    public Routine StartHide()
    {
        // Key and list are cleared before the animation starts, so that no closing action can run
        // a second time while the screen leaves.
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        listCallbackOnBack.Clear();
        return StartRoutine(Hide());
    }

    public void OnClickButtonClose()
    {
        // The detail panel has no entry in the back list, so it is tested first. One tap closes
        // one thing.
        if (IsEquipmentDetailOpen)
        {
            StartHideEquipmentController();
        }
        else if (listCallbackOnBack is [var close, ..])
        {
            // Removed before it runs, so that a further tap finds the next entry. While the screen
            // is still coming in the list is empty and a tap does nothing.
            listCallbackOnBack.RemoveAt(0);
            close();
        }
    }

    public void OnChangeNextMount() => StartSwitchMount(1);

    public void OnChangePrevMount() => StartSwitchMount(-1);

    public Routine StartSwitchMount(int direction) => StartRoutine(SwitchMount(direction));

    /// <summary>The mount so many places from the one on show; the list is a circle.</summary>
    public MountDetail Neighbour(int offset)
    {
        var mounts = Mounts.listMountDetail;
        // Adding the count keeps the sum from going negative, as % in C# keeps the sign. With 5
        // mounts, one back from index 0 gives (0 - 1 + 5) % 5 = 4, and one on from index 4 gives
        // 10 % 5 = 0.
        return mounts[(mounts.IndexOf(mountDetail) + offset + mounts.Count) % mounts.Count];
    }

    public void OnChangeTab()
    {
        AudioManager.PlaySound(Sounds.switchTab);
        mountDetailStatus?.StartSwitchTab();
        // The detail panel belongs to the equipment tab and closes when another tab opens.
        if (mountDetailStatus is { tabsController.tabEquip.IsOn: false })
            StartHideEquipmentController();
    }

    public void OnClickButtonSelect()
    {
        if (mountDetail == Mounts.currentMountDetail)
        {
            PopupManager.Toast("MountPetDetail/Already main Brivel", mountDetail.myInfo.mountName);
            return;
        }

        // Effects and redraw sit in the callback, so they wait until the change has been made.
        Mounts.SetCurrentMount(
            mountDetail,
            () =>
            {
                GrowthEffects.PlayJoining();
                mountDetailMain.StartPlayFlashEffect();
                mountDetailMain.StartPlayGlowEffect();
                PopupManager.Toast("MountPetDetail/Is Main Brivel now", mountDetail.myInfo.mountName);
                StartRefresh();
            }
        );
    }

    public void OnClickBullet() => Explain("MountPetDetail/BulletInfo");

    public void OnClickLevel() => Explain("MountPetDetail/GrowthLevelInfo");

    public void OnClickSoulStone() => Explain("MountPetDetail/SoulStonesInfo");

    public void OnClickStars() => Explain("MountPetDetail/BrivelGrade");

    public void OnClickName() => Explain("MountPetDetail/Brivel");

    public void StartRefresh()
    {
        mountDetail.ResetStackFeed();
        RefreshMenu();
        mountDetailMain.StartRefresh();
        // Skipped while an upgrade panel is open. The status panel is created again when that one
        // closes, and so draws the new values.
        mountDetailStatus?.StartRefresh();
        mountDetailEquipmentUsingList.StartChange();
    }

    /// <summary>Catches up with whatever was bought on a screen that lay over this one.</summary>
    public void RefreshUncovered()
    {
        StartRefresh();
        // StartRefresh does not reach these panels, so each open one checks its price again.
        mountDetailevolution?.StartCheckEvolution();
        mountDetailSkillup?.OnCloseCashShop();
        mountDetailEquipmentUpgrade?.OnCloseCashShop();
    }

    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += RefreshAffordable;

    /// <summary>
    /// Mirrors OnEnable, so that a disabled screen no longer hears of balances.
    /// </summary>
    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= RefreshAffordable;

    private static void Explain(string key) => PopupManager.Instance.CreatePopupInfo(Loc.Get(key));

    private static void RefreshMenu() => MainMenuScreenController.Current?.UpdateCashValue();

    /// <summary>Gold can be bought through the top bar at any time, and the shines and badges follow it.</summary>
    private void RefreshAffordable()
    {
        mountDetailMain.RefreshBadges();
        mountDetailStatus?.RefreshAffordable();
    }

    private IEnumerator Show(Action? callbackOnBack)
    {
        yield return ScreenOverlayCanvasManager.During(BringIn());
        // Added at the end, while panels insert at the front, so it is the last to run. It comes
        // after the entrance, which keeps the screen from being closed halfway in.
        listCallbackOnBack.Add(() =>
        {
            // Leaving through the close button or the back key marks the pieces as seen, which
            // clears the badge for the next visit.
            Inventory.equipments.ForEach(piece => piece.isNew = false);
            callbackOnBack?.Invoke();
        });
        _uiControllerData?.onShowComplete?.Invoke();
    }

    private IEnumerator BringIn()
    {
        // Hidden at the start and grown back as the last step, when the other parts are in place.
        viewObject.buttonClose.Node.Scale = Vector2.Zero;
        mounDetailbackground.StartShow();
        yield return Wait.Seconds(ShowStepSeconds);

        mountDetailMain.Show();
        mountDetailEquipmentUsingList.StartShow();
        yield return Wait.Seconds(ShowStepSeconds);

        ShowStatus(_uiControllerData?.TabInit ?? MountDetailUIData.StatsTab);
        viewObject.buttonClose.Node.TweenScale(1, MoveSeconds);
        yield return null;
    }

    private IEnumerator Hide()
    {
        yield return ScreenOverlayCanvasManager.During(TakeAway());
        // Stays true until the animation is over, so StartShow is refused until then.
        isShowing = false;
        // Last, since the menu may answer by opening this screen again.
        Scheduler.Run(Scheduler.Delay(Wait.EndOfFrame, () => _uiControllerData?.ReportHidden()));
        // The report above is run by Scheduler and not by this screen, whose node is destroyed
        // here before the frame ends.
        Node.Destroy();
    }

    private IEnumerator TakeAway()
    {
        // Folds at once, without its animation, since the whole screen is leaving.
        mountDetailEquipmentDetail?.Hide(animated: false);
        HideLowerHalf();
        yield return mountDetailMain.StartHide();
        mounDetailbackground.Hide();
        yield return viewObject.buttonClose.Node.TweenScale(0, MoveSeconds).WaitForEnd();
    }

    private IEnumerator SwitchMount(int direction)
    {
        StartHideEquipmentController();
        // Set before the calls below, because the panels read the mount from here when they
        // redraw.
        mountDetail = Neighbour(direction);
        AudioManager.PlaySound(Sounds.buttonClicked);
        mounDetailbackground.StartSwitch(direction);
        mountDetailEquipmentUsingList.StartChange();
        // Together with the model, so that no button of the last mount is left to tap.
        mountDetailStatus?.StartSwitchMount();
        yield return mountDetailMain.StartSwitch(direction);
    }

    /// <summary>
    /// Reuses a panel that is still there and otherwise creates one, then switches on the tab.
    /// </summary>
    private void ShowStatus(int tab) =>
        (mountDetailStatus ??= assetMountDetailStatus.Create(viewObject.panelMountDetailStatusHolder)).StartShow(tab);

    /// <summary>
    /// Destroys the status panel, whereas the list of worn pieces is merely hidden. Whoever calls
    /// this to make room has to call ShowStatus and the list's StartShow afterwards.
    /// </summary>
    private void HideLowerHalf()
    {
        mountDetailStatus?.StartHide();
        mountDetailEquipmentUsingList.StartHide();
    }
}

/// <summary>The fixed parts of the mount screen.</summary>
public sealed class UIMountDetail_Panel : Component
{
    public required Button buttonClose;
    public required Node panelMountDetailStatusHolder;
    /// <summary>
    /// Shared by the evolution and the skill panel.
    /// </summary>
    public required Node panelUpgradeHolder;
    public required Node panelEquipmentUpgradeHolder;
}
