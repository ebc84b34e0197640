namespace Vortelin.Game;

/// <summary>The dialog of one egg, with what can be done to it in its present state.</summary>
public sealed class EggDetailController : Component
{
    private const string BackKeyEntry = "EggDetailController_OnButtonBackClicked";

    public required Canvas mainCanvas;
    public required Node panelContents;
    public required Image imageBackground;
    public required Button buttonBack;
    public required ITemplate<EggRemoveController> removeTemplate;
    public required Image imgEgg;
    public required Label txtName;
    public required Label txtDescription;
    public required Node newEggContainer;
    public required Label txtDuration;
    public required Node anotherEggIsBeingHatchedContainer;
    public required Label txtVipBenefit;
    public required Label txtOpenNowDiamond;
    public required Node hatchingInProgressContainer;
    public required Label txtCountdown;
    public required ClockController clock;
    public required Label txtSpeedUpDiamond;
    public required Node hatchedContainer;
    public required ButtonInstantHatchController buttonInstantHatch;

    private EggDetailUIData uiData = new();
    private EggRemoveController? removeDialog;
    private Routine? countdown;
    private bool isShowing;

    private static EggStoreData Nest => DataManager.Instance.inventoryData.eggStoreData;

    private EggSlotData data => uiData.slotData ?? throw new InvalidOperationException("The dialog was given no egg.");

    public void InitData(EggDetailUIData controllerData)
    {
        uiData = controllerData;
        uiData.ApplyOrderTo(mainCanvas);
    }

    public void Show()
    {
        if (isShowing)
            return;
        isShowing = true;
        HomePanelController.Instance?.RegisterClickEgg(OnClickSuccess);
        Unfold();
    }

    public void Hide() => Fold(Finish);

    public void Refresh()
    {
        countdown?.Stop();
        if (uiData.slotData is null or { status: EggStatus.Empty })
        {
            SLog.LogError("Something Error Here!");
            return;
        }
        var egg = GameInformation.instance.GetItemInfo(data.egg);
        imgEgg.Sprite = egg?.icon;
        txtName.Text = egg?.myName ?? "";
        txtDescription.Text = egg?.description ?? "";
        txtDuration.Text = EggTime.Duration(data.HatchTime);
        txtOpenNowDiamond.Text = $"{EggTime.Price(data.HatchTime)}";
        ShowVipHint();

        newEggContainer.SetActive(data.status == EggStatus.NewEgg && Nest.canHatchEgg);
        anotherEggIsBeingHatchedContainer.SetActive(data.status == EggStatus.NewEgg && !Nest.canHatchEgg);
        hatchingInProgressContainer.SetActive(data.status == EggStatus.Hatching);
        hatchedContainer.SetActive(data.status == EggStatus.Hatched);
        if (data.status == EggStatus.Hatched)
            buttonInstantHatch.Hide();
        else
            buttonInstantHatch.RefreshUI(Refresh);
        if (data.status == EggStatus.Hatching)
            countdown = StartRoutine(EggTime.Tick(data, ShowTimeLeft, OnHatched));
        else if (data.status == EggStatus.NewEgg && !Nest.canHatchEgg)
            countdown = StartRoutine(AwaitRoomToHatch());
    }

    public void OnButtonHatchClick() => uiData.onClickHatch?.Invoke(data);

    public void OnButtonHatchAdsClick() => MenuAd.Show(this, "egg_hatching", _ => OnButtonHatchClick());

    public void OnButtonInstantHatchClick() => uiData.onClickInstantHatch?.Invoke(data);

    public void OnButtonOpenClick()
    {
        DataManager.Instance.playerData.justBoughtIAPPackage = false;
        uiData.onClickOpen?.Invoke(data);
    }

    public void OnButtonOpenNowClick() => uiData.onClickOpenNow?.Invoke(data);

    public void OnButtonRemoveClick() => Fold(ShowRemoveDialog);

    public void OnButtonBackClicked() => Hide();

    public void OnClickSuccess(bool isDone)
    {
        if (isDone)
            Hide();
    }

    private void Unfold()
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, Hide);
        Node.SetActive(true);
        Refresh();
        StartRoutine(CommonTweenFunction.Show(panelContents, imageBackground, buttonBack));
    }

    private void Fold(Action then)
    {
        StopAllRoutines();
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        StartRoutine(
            CommonTweenFunction.Hide(
                panelContents,
                imageBackground,
                buttonBack,
                () =>
                {
                    Node.SetActive(false);
                    then();
                }
            )
        );
    }

    private void Finish()
    {
        HomePanelController.Instance?.UnRegisterClickEgg();
        isShowing = false;
        uiData.ReportHidden();
    }

    private void ShowRemoveDialog()
    {
        removeDialog ??= removeTemplate.Create();
        uiData.ApplyOrderTo(removeDialog.mainCanvas);
        removeDialog.onBack = Unfold;
        removeDialog.onEggRemoved = () =>
        {
            uiData.onEggRemoved?.Invoke();
            Finish();
        };
        removeDialog.Show(data);
    }

    private void ShowVipHint()
    {
        var level = GameInformation.instance.vipInfo.FindNextVipLevelInfoWithHatchEggBonus(
            DataManager.Instance.playerData.vipData.vipLevel
        );
        txtVipBenefit.Node.SetActive(level != -1);
        txtVipBenefit.Text = Loc.Format("Vip/VipBenefitEggScreen", level);
    }

    private void ShowTimeLeft(int seconds)
    {
        txtCountdown.Text = TimeText.Clock(seconds);
        txtSpeedUpDiamond.Text = $"{EggTime.Price(seconds)}";
        clock.Tick();
    }

    /// <summary>The egg that is in the way may hatch while this one is being looked at.</summary>
    private IEnumerator AwaitRoomToHatch()
    {
        while (!Nest.canHatchEgg)
        {
            yield return Wait.Seconds(1);
            Nest.ReCalculateHatchTime();
        }
        Refresh();
    }

    private void OnHatched()
    {
        Nest.ReCalculateHatchTime();
        Refresh();
    }
}
