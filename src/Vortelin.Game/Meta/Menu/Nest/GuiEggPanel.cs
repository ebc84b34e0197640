/*
 * Fills the nest's slot views from an egg store and shows how many eggs are hatching and whether
 * there is room for more. Show, a change of the cash value and outside callers all end in
 * RefreshData, which recalculates the store before reading it. Hide stops the views' countdowns.
 */
namespace Vortelin.Game;

/// <summary>The nest, with a view for each of its slots.</summary>
public sealed class GuiEggPanel : BackKeyPanel
{
    public required Label txtEggHatching;
    public required Label txtWhereToFind;
    public required Node buttonFind;
    public required List<EggController> eggControllers;

    protected override string BackKeyEntry => "GuiEggPanel_OnCloseClick";

    public override void Show()
    {
        base.Show();
        // Has to follow base.Show, because RefreshData does nothing while the panel isn't showing.
        SetData();
    }

    public override void Hide(Action? callback = null)
    {
        eggControllers.ForEach(view => view.Dispose());
        base.Hide(callback);
    }

    public void SetData() =>
        RefreshData((_uiControllerData as EggPanelUIData)?.Data ?? DataManager.Instance.inventoryData.eggStoreData);

    public void RefreshData(EggStoreData store)
    {
        // CashValueUpdated can arrive while the panel is hidden, and filling the views then would
        // start countdowns nobody sees.
        if (!isShowing)
            return;
        store.ReCalculateHatchTime();
        txtEggHatching.Text =
            $"{Loc.Get("EggDetail/EggHatchingAmount")} {store.numberOfHatchingEgg}/{store.maxNumberOfHatchingEgg}";
        // An open mode gives a null message, which leaves a trailing space for TrimEnd to remove.
        txtWhereToFind.Text = store.canAddEgg
            ? $"{Loc.Get("EggDetail/WhereToFind")} {ModeLock.MessageFor(BattleController.Tab.Arcade)}".TrimEnd()
            : Loc.Get("EggDetail/NestFull");
        buttonFind.SetActive(store.canAddEgg);
        // Zip stops at the shorter list, so a view without a slot keeps its earlier look.
        foreach (var (view, slot) in eggControllers.Zip(store.slots))
        {
            view.AssignEvent(MainMenuScreenController.instance.homePanel.OnEggFinishCountdown);
            view.SetData(slot);
        }
    }

    public override void OnCloseClicked() => OnHide();

    public void OnHide() => Hide();

    /// <summary>Leads to the endless mode, where eggs are won.</summary>
    public void OnGoToBtn()
    {
        if (ModeLock.MessageFor(BattleController.Tab.Arcade) is { } message)
        {
            PopupManager.Instance.CreateToast(message);
            return;
        }
        // The screen change waits in the callback of Hide, and the source is set before the screen
        // opens.
        Hide(() =>
        {
            ModeSource.Current = ModeSource.Ranking;
            MainMenuScreenController.instance.GoToScreen(ScreenID.LeaderboardLeague);
        });
    }

    // The VIP level that a purchase through the top bar brings can let more eggs hatch at once.
    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += SetData;

    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= SetData;
}
