/*
 * Runs the upgrade of one piece, from choosing sacrifices to showing the outcome. Each change of
 * choice refills the grid, redraws the estimate and checks the upgrade again; the check arrives in
 * RefreshButtonUpgrade, which stores it for the buttons to act on. Upgrade sends the request,
 * plays the charge while the answer is pending, and then shows the outcome or an error. StartShow
 * must come first, since the other methods work on the piece that it sets.
 */
using MissionValueType = Vortelin.Game.MissionInfomation.MissionValueType;
using Status = Vortelin.Game.UpgradeEquipmentResult.Status;

namespace Vortelin.Game;

/// <summary>Upgrades a piece of equipment. Gold, diamonds and the pieces sacrificed are spent whether it works or not.</summary>
public sealed class UIMountDetailEquipmentUpgrade_Controller : MountScreenPart
{
    private const float HiddenY = -1200;
    private const float ChanceSeconds = 0.4f;
    private const float ResultSeconds = 3;
    private const float NoticesBlockedSeconds = 6;

    public required UIMountDetailEquipmentUpgrade_Panel viewObject;
    public required UIMountDetailEquipmentUpgradeSelectedList_Controller upgradeSelectedList;
    public required UIMountDetailEquipmentUpgradeScrollview_Controller upgradeScrollview;
    public required UIMountDetailEquipmentUpgradeEstimate_Controller upgradeEstimate;

    /// <summary>
    /// The last check, or null before the first. It decides what a click on the upgrade button does
    /// and which error the disabled button names.
    /// </summary>
    private UpgradeEquipmentResult? upgradeResult;

    public EquipmentItemData equipmentDetail { get; private set; } = new();

    /// <summary>
    /// The selected list's own list and not a copy, so it is empty as soon as the slots are started
    /// again.
    /// </summary>
    private List<EquipmentItemData> Sacrifices => upgradeSelectedList.listEquipmentDetail;

    private static float PerkBonus =>
        Player.HasPerk(ItemInfo.ItemID.IncreaseUpgradeEquipmentSuccessRatePerk)
            ? GameInformation.instance.upgradeRateIncreasePercentage
            : 0;

    public Routine StartShow(EquipmentItemData newEquipmentDetail)
    {
        equipmentDetail = newEquipmentDetail;
        return StartBlocking(Show());
    }

    /// <summary>
    /// Slides the panel out and then destroys the node, so a new one is needed to show the upgrade
    /// again.
    /// </summary>
    public IEnumerator Hide()
    {
        yield return viewObject.panelMain.Rect.TweenAnchoredY(HiddenY, MoveSeconds).WaitForEnd();
        Node.Destroy();
    }

    public void StartAddEquipment(EquipmentItemData piece)
    {
        // Checked before the list is touched, so a refused piece stays in the grid and the choice
        // doesn't change.
        if (Sacrifices.Count >= EquipmentItemData.MaxSacrifices || equipmentDetail.IsLevelMax())
        {
            PopupManager.Toast("Error/CantAddMoreEquipment");
            return;
        }
        upgradeSelectedList.StartAddEquipment(piece);
        OnChoiceChanged();
    }

    public void StartRemoveEquipment(EquipmentItemData piece)
    {
        upgradeSelectedList.StartRemoveEquipment(piece);
        OnChoiceChanged();
    }

    /// <summary>
    /// Has to run after each change to the sacrifices, the piece or the balances, as the chance and
    /// the button aren't updated otherwise.
    /// </summary>
    public void StartCheckUpgrade()
    {
        RefreshChance();
        equipmentDetail.CheckUpgrade(Sacrifices, RefreshButtonUpgrade);
    }

    public Routine StartUpgrade() => StartBlocking(Upgrade());

    public void OnClickButtonUpgrade()
    {
        // The bar of currencies stays in reach, so the balances may have changed since the last check.
        StartCheckUpgrade();
        // This relies on CheckUpgrade calling back before it returns, as the switch would
        // otherwise act on the check before. Statuses without a case, and null, do nothing.
        switch (upgradeResult?.status)
        {
            case Status.Successful:
                StartUpgrade();
                break;
            case Status.NotEnoughGold:
                ApplicationManager.instance.PromptForBuyGold(equipmentDetail.GoldNeedToUpgrade(), OnCloseCashShop);
                break;
            case Status.NotEnoughDiamond:
                ApplicationManager.instance.PromptForBuyDiamond(
                    equipmentDetail.DiamondNeedToUpgrade(),
                    OnCloseCashShop
                );
                break;
        }
    }

    public void OnClickButtonUpgradeDisabled()
    {
        if (upgradeResult != null)
            PopupManager.Toast($"Error/{upgradeResult.status}");
    }

    public void OnCloseCashShop()
    {
        // The shop can close after this panel has been switched off, and then there is nothing to
        // refresh.
        if (IsActiveAndEnabled)
            StartCheckUpgrade();
    }

    /// <summary>Counts the attempt with its outcome, since the player may leave while that is being shown.</summary>
    private static void Count(UpgradeEquipmentResult result)
    {
        var missions = DataManager.Instance.missionData;
        missions.AddValueToOrderedMission(MissionValueType.UpgradeEquipment, 1);
        if (result.upgradeSuccessfully)
            missions.AddValueToOrderedMission(MissionValueType.UpgradeEquipmentSuccess, 1);
    }

    /// <summary>The pieces that may still be chosen.</summary>
    private List<EquipmentItemData> Candidates() =>
        [.. EquipmentListing.Unworn().Where(piece => piece != equipmentDetail && !Sacrifices.Contains(piece))];

    private IEnumerator Show()
    {
        upgradeSelectedList.StartShow();
        upgradeEstimate.StartShow(equipmentDetail);
        StartCheckUpgrade();
        yield return viewObject.panelMain.Rect.TweenAnchoredY(0, MoveSeconds).From(HiddenY).WaitForEnd();
        // The grid is filled only once the panel has arrived, so its cells unfold in view and not
        // during the slide.
        upgradeScrollview.StartShow(Candidates());
    }

    private void OnChoiceChanged()
    {
        // Candidates leaves out the sacrifices, so the selected list must have been changed before
        // this.
        upgradeScrollview.StartChange(Candidates());
        upgradeEstimate.StartShow(equipmentDetail);
        StartCheckUpgrade();
    }

    private void RefreshChance()
    {
        var chance = equipmentDetail.UpgradeSuccessRate(Sacrifices);
        var (bar, guide) = (viewObject.barSuccessRate, viewObject.textUpgradeGuide);
        // Both tests read the state from before SetActive below, so the bar or the guide is
        // animated only when it appears and not on each refresh. With the chance going from 0 to
        // 20 the bar grows in; from 20 to 40 it just changes its value.
        if (chance > 0 && !bar.Node.IsActive)
            bar.Node.TweenScale(1, ChanceSeconds).From(Vector2.Zero);
        if (chance == 0 && !guide.Node.IsActive)
            guide.TweenAlpha(1, ChanceSeconds).From(0);
        bar.Node.SetActive(chance > 0);
        guide.Node.SetActive(chance == 0);

        // The chance is in percent: 35 fills 0.35 of the bar, and anything above 100 fills it
        // whole.
        bar.imageValue.FillAmount = Maths.Clamp01(chance / 100f);
        bar.textValue.Text = Loc.Format("UI/SuccessRate", chance);
        if (PerkBonus > 0)
            bar.textValue.Text += $" <color=lime>+{PerkBonus}%</color>";
    }

    private void RefreshButtonUpgrade(UpgradeEquipmentResult check)
    {
        upgradeResult = check;
        // A lack of gold or diamonds leaves the button on, because the click then offers to buy
        // them. The other statuses turn it off.
        viewObject.buttonSubmit.Interactable =
            check.status is Status.Successful or Status.NotEnoughGold or Status.NotEnoughDiamond;
        viewObject.panelButtonUpgradeMaxedLevel.SetActive(check.status == Status.MaxLevel);
        viewObject.panelButtonUpgradeCost.SetActive(check.status != Status.MaxLevel);
        viewObject.textCostGold.Text = StringUtils.FormatNumberCurrency(equipmentDetail.GoldNeedToUpgrade());
        viewObject.textCostDiamond.Text = StringUtils.FormatNumberCurrency(equipmentDetail.DiamondNeedToUpgrade());
    }

    private IEnumerator Upgrade()
    {
        InGameNotiController.BlockingAllClicked = true;
        // Cuts off the display of an earlier result and puts the present stats back before the
        // charge begins.
        upgradeEstimate.StartShow(equipmentDetail);
        // The answer is kept until the charge effect has played, however early it comes. Count
        // stands first in the combined callback, so the missions are counted before the answer is
        // passed on. The sacrifices go in as the live list, which is cleared only in ShowOutcome,
        // after the answer.
        var result = new PendingResult<UpgradeEquipmentResult>(answer =>
            equipmentDetail.Upgrade(Sacrifices, Count + answer)
        );
        yield return upgradeEstimate.estimateEquipment.StartShowChargeEffectBegin();
        yield return result;
        upgradeEstimate.estimateEquipment.StartShowChargeEffectEnd();

        // Successful means here that the request went through; whether the piece was improved is
        // in upgradeSuccessfully. A request that failed shows its error and leaves the choice of
        // sacrifices as it was.
        if (result.Value.status == Status.Successful)
            ShowOutcome(result.Value.upgradeSuccessfully);
        else
            PopupManager.ShowError(result.Value.error?.message ?? Loc.Get("Error/Unknown"));

        // The timer runs beside the routine: touches are blocked for 3 more seconds, but notices
        // for 6, both counted from the answer in real time.
        Tween.After(NoticesBlockedSeconds, () => InGameNotiController.BlockingAllClicked = false).InRealTime();
        yield return Wait.RealSeconds(ResultSeconds);
    }

    private void ShowOutcome(bool isSuccess)
    {
        MainMenuScreenController.Current?.UpdateCashValue();
        AudioManager.PlaySound(isSuccess ? Sounds.sfxEquipmentUpgradeSuccessfull : Sounds.sfxEquipmentUpgradeFailed);
        upgradeEstimate.estimateEquipment.StartShowUpgradeEffect(isSuccess);
        PopupManager.Toast(isSuccess ? "UI/UpgradeSuccessfully" : "UI/UpgradeFailed");
        if (isSuccess)
        {
            upgradeEstimate.StartShowUpgradeResult(equipmentDetail);
            ApplicationManager.instance.LogEvent(
                "equipment_upgrade",
                new()
                {
                    ["equipment_type"] = equipmentDetail.infoId,
                    ["level"] = equipmentDetail.level,
                    ["player_lv"] = Player.level,
                }
            );
        }

        // Clears the sacrifices whether the piece was improved or not. It has to come before
        // Candidates and the check, which both read that list.
        upgradeSelectedList.StartShow();
        upgradeScrollview.StartChange(Candidates());
        StartCheckUpgrade();
    }
}

/// <summary>The fixed parts of the equipment upgrade.</summary>
public sealed class UIMountDetailEquipmentUpgrade_Panel : Component
{
    public required Node panelMain;
    public required Node panelButtonUpgradeCost;
    public required Node panelButtonUpgradeMaxedLevel;
    public required Label textCostGold;
    public required Label textCostDiamond;
    public required UIEstimateControllerBar barSuccessRate;
    public required Label textUpgradeGuide;
    public required Button buttonSubmit;
}
