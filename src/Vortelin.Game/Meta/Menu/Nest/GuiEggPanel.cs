namespace Vortelin.Game;

/// <summary>The nest, with a view for each of its slots.</summary>
public sealed class GuiEggPanel : GuiBase
{
    private const string BackKeyEntry = "GuiEggPanel_OnCloseClick";

    public required Label txtEggHatching;
    public required Label txtWhereToFind;
    public required Node buttonFind;
    public required List<EggController> eggControllers;

    private EggPanelUIData data = new();

    public bool IsShow { get; private set; }

    public override void InitData(IControllerData? controllerData)
    {
        data = controllerData as EggPanelUIData ?? new();
        ApplyOrderLayer(data);
    }

    public override void Show()
    {
        if (!IsShow)
        {
            IsShow = true;
            PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnHide);
            base.Show();
        }
        SetData();
    }

    public void SetData() => RefreshData(data.Data ?? DataManager.Instance.inventoryData.eggStoreData);

    public void RefreshData(EggStoreData store)
    {
        if (!IsShow)
            return;
        store.ReCalculateHatchTime();
        txtEggHatching.Text =
            $"{Loc.Get("EggDetail/EggHatchingAmount")} {store.numberOfHatchingEgg}/{store.maxNumberOfHatchingEgg}";
        txtWhereToFind.Text = store.canAddEgg
            ? $"{Loc.Get("EggDetail/WhereToFind")} {ModeLock.MessageFor(BattleController.Tab.Arcade)}".TrimEnd()
            : Loc.Get("EggDetail/NestFull");
        buttonFind.SetActive(store.canAddEgg);
        foreach (var (view, slot) in eggControllers.Zip(store.slots))
        {
            view.AssignEvent(data);
            view.SetData(slot);
        }
    }

    public void OnHide() => Close(null);

    // The VIP level that a purchase through the top bar brings can let more eggs hatch at once.
    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += SetData;

    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= SetData;

    /// <summary>Leads to the endless mode, where eggs are won.</summary>
    public void OnGoToBtn()
    {
        if (ModeLock.MessageFor(BattleController.Tab.Arcade) is { } message)
        {
            PopupManager.Instance.CreateToast(message);
            return;
        }
        Close(() =>
        {
            ModeSource.Current = ModeSource.Ranking;
            MainMenuScreenController.instance.GoToScreen(ScreenID.LeaderboardLeague);
        });
    }

    private void Close(Action? then)
    {
        if (!IsShow)
            return;
        IsShow = false;
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        eggControllers.ForEach(view => view.Dispose());
        Hide(() =>
        {
            data.ReportHidden();
            then?.Invoke();
        });
    }
}
