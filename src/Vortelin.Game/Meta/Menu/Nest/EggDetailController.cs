/*
 * Presents one egg and sends the player's choices to the home panel, which carries them out and
 * reports back through OnClickSuccess. OnOpening registers that callback and calls Refresh, which
 * picks the container for the egg's status and starts at most one routine of its own: a countdown
 * for a hatching egg, or a wait for room for a new one. Both routines end in another Refresh, so
 * the dialog follows the egg while it is open. Removal is left to a second dialog, which is given
 * the same slot object.
 */
namespace Vortelin.Game;

/// <summary>The dialog of one egg, with what can be done to it in its present state.</summary>
public sealed class EggDetailController : BackKeyPanel
{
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

    private EggRemoveController? removeDialog;
    private Routine? countdown;

    protected override string BackKeyEntry => "EggDetailController_OnButtonBackClicked";

    private static HomePanelController Home => MainMenuScreenController.instance.homePanel;

    private static EggStoreData Nest => DataManager.Instance.inventoryData.eggStoreData;

    private EggSlotData? Slot => (_uiControllerData as EggDetailUIData)?.slotData;

    /// <summary>
    /// For code that needs an egg: it throws where Slot would be null, so Refresh checks Slot
    /// before it reads this.
    /// </summary>
    private EggSlotData data => Slot ?? throw new InvalidOperationException("The dialog was given no egg.");

    public override void Show()
    {
        // The menu shows this dialog again whenever one over it closes.
        if (removeDialog is not { isShowing: true })
            base.Show();
    }

    public void Refresh()
    {
        // Refresh can run many times in one opening, so the routine of the earlier state is
        // stopped before another may start; otherwise both would go on.
        countdown?.Stop();
        if (Slot is null or { status: EggStatus.Empty })
        {
            SLog.LogError("Something Error Here!");
            return;
        }
        var egg = GameInformation.instance.GetItemInfo(data.egg);
        imgEgg.Sprite = egg?.icon;
        txtName.Text = egg?.myName ?? "";
        txtDescription.Text = egg?.description ?? "";
        txtDuration.Text = EggTime.Duration(data.HatchTime);
        // Prices the whole hatching time, while ShowTimeLeft prices what remains. With 600 seconds
        // to a diamond and no discount, 1500 seconds come to 2.5 and are rounded up to 3.
        txtOpenNowDiamond.Text = $"{EggTime.Price(data.HatchTime)}";
        ShowVipHint();

        // A new egg has two containers, chosen by whether the nest has room, so at most one of
        // these four is up at a time.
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

    public void OnButtonHatchClick() => Home.OnEggHatchClick(data);

    public void OnButtonHatchAdsClick() => MenuAd.Show(this, "egg_hatching", _ => OnButtonHatchClick());

    public void OnButtonInstantHatchClick() => Home.OnEggInstantHatchClick(data);

    public void OnButtonOpenClick()
    {
        DataManager.Instance.playerData.justBoughtIAPPackage = false;
        Home.OnEggOpenClick(data);
    }

    public void OnButtonOpenNowClick() => Home.OnEggOpenNowClick(data);

    public void OnButtonRemoveClick() => Fold(ShowRemoveDialog);

    public override void OnCloseClicked() => OnButtonBackClicked();

    public void OnButtonBackClicked() => Hide();

    /// <summary>
    /// Called by the home panel while registered; an action that wasn't done leaves the dialog open
    /// for another try.
    /// </summary>
    public void OnClickSuccess(bool isDone)
    {
        if (isDone)
            Hide();
    }

    protected override void OnOpening()
    {
        Home.RegisterClickEgg(OnClickSuccess);
        Refresh();
    }

    protected override void OnClosed()
    {
        Home.UnRegisterClickEgg();
        base.OnClosed();
    }

    private void ShowRemoveDialog()
    {
        // Created at the first use and then kept, since Show reads its isShowing to tell whether
        // it lies over this dialog.
        removeDialog ??= removeTemplate.Create();
        _uiControllerData.ApplyOrderTo(removeDialog.mainCanvas!);
        // Going back uses base.Show and so passes by the check on the remove dialog in this
        // class's own Show.
        removeDialog.onBack = base.Show;
        removeDialog.onEggRemoved = () =>
        {
            Home.RefreshEggData();
            OnClosed();
        };
        removeDialog.Show(data);
    }

    private void ShowVipHint()
    {
        var level = GameInformation.instance.vipInfo.FindNextVipLevelInfoWithHatchEggBonus(
            DataManager.Instance.playerData.vipData.vipLevel
        );
        // A level of -1 means that no further VIP level adds to hatching, so the hint is hidden.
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
        // Recalculating each second is what lets the nest notice that another egg is done; Refresh
        // then swaps the containers.
        while (!Nest.canHatchEgg)
        {
            yield return Wait.Seconds(1);
            Nest.ReCalculateHatchTime();
        }
        Refresh();
    }

    private void OnHatched()
    {
        // Must come before Refresh, which goes by the status: were the slot still hatching,
        // Refresh would start a countdown that ends at once and leads back here.
        Nest.ReCalculateHatchTime();
        Refresh();
    }
}
