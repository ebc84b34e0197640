/*
 * Handles the equipment side of the mount screen. A tapped piece opens in a detail panel over the
 * equipment tab, and closing that panel redraws both the worn pieces and the list. The upgrade
 * panel takes the place of the whole lower half, so showing it first clears that half and hiding
 * it builds it again. More room is bought through MoreRoom, which asks the player, and
 * OnSlotsExtended, which deals with the inventory's answer.
 */
namespace Vortelin.Game;

// Opening a piece of equipment and its upgrade, and buying room for more.
public sealed partial class UIMountDetail_Controller
{
    private static readonly SlotOffer MoreRoom = new(
        "MountPetDetail/Equipment Slot Expansion",
        "MountPetDetail/DialogueExpandEquipmentList",
        "UI/Buy",
        "Error/EquipmentSlotReachedLimit"
    );

    public required ITemplate<UIMountDetailEquipmentDetail_Controller> assetEquipmentDetail;
    public required ITemplate<UIMountDetailEquipmentUpgrade_Controller> assetEquipmentUpgrade;

    public UIMountDetailEquipmentDetail_Controller? mountDetailEquipmentDetail { get; private set; }

    public UIMountDetailEquipmentUpgrade_Controller? mountDetailEquipmentUpgrade
    {
        get => field.OrNull();
        private set;
    }

    private static PriceInfo SlotPrice => Inventory.basicSlotEquipmentInfo.priceInfoNeedToExtend;

    /// <summary>
    /// The detail panel is kept after it hides, so a test for null would not tell whether it is
    /// open.
    /// </summary>
    private bool IsEquipmentDetailOpen => mountDetailEquipmentDetail is { isShowing: true };

    /// <param name="equipmentData">Null for an empty slot, which only leads to the list.</param>
    public void OnClickEquipment(EquipmentItemData? equipmentData)
    {
        StartShowEquipment(equipmentData);
        // Comes after the piece is shown, so that the badge goes by the new marks as they then
        // stand.
        mountDetailStatus?.RefreshTabEquipmentBadge();
    }

    public void StartShowEquipment(EquipmentItemData? equipmentData)
    {
        if (!mountDetail.hasSummoned)
        {
            PopupManager.Toast("MountPetDetail/Brivel not summoned yet");
            return;
        }

        // Comes before the test for null, so that a tap on an empty slot opens the list as well.
        mountDetailStatus?.tabsController.tabEquip.IsOn = true;
        if (equipmentData == null)
            return;
        // Created at the first use and then kept. The callback and the piece are set each time.
        mountDetailEquipmentDetail ??= assetEquipmentDetail.Create(Node);
        mountDetailEquipmentDetail.callbackOnChange = OnCloseEquipmentDetail;
        mountDetailEquipmentDetail.Show(equipmentData);
    }

    public void StartHideEquipmentController()
    {
        if (IsEquipmentDetailOpen)
            mountDetailEquipmentDetail?.Hide(animated: true);
    }

    /// <summary>
    /// Also serves as the redraw after an expansion. The list exists only while the equipment tab
    /// is open; on another tab that call is skipped.
    /// </summary>
    public void OnCloseEquipmentDetail()
    {
        mountDetailEquipmentUsingList.StartChange();
        mountDetailStatus?.equipsController?.equipmentList.StartChange();
    }

    public Routine StartShowEquipmentUpgrade(EquipmentItemData newEquipmentDetail) =>
        StartRoutine(ShowEquipmentUpgrade(newEquipmentDetail));

    public Routine StartHideEquipmentUpgrade() => StartBlocking(HideEquipmentUpgrade());

    public void StartExpandEquipmentList()
    {
        // Asked before the dialogue opens, so that a player at the limit is not offered a
        // purchase.
        if (Inventory.equipmentSlotHasExtendedMax)
            MoreRoom.ShowLimit();
        else
            MoreRoom.Ask(
                Inventory.basicSlotEquipmentInfo,
                GameInformation.instance.extendSlotEquipmentInfo,
                OnClickButtonSubmitEquipmentExpansion
            );
    }

    public void OnClickButtonSubmitEquipmentExpansion() => Inventory.ExtendEquipmentSlot(OnSlotsExtended);

    private void OnSlotsExtended(ExtendEquipmentSlotResult result)
    {
        // The status tells which currency was short, while the amount comes from the same price in
        // both cases. The limit is handled here too, although it was tested before asking, because
        // the inventory has the last word.
        switch (result.status)
        {
            case ExtendEquipmentSlotResult.Status.Successful:
                ApplicationManager.instance.LogEvent("equipment_inv_extend", new() { ["player_lv"] = Player.level });
                OnCloseEquipmentDetail();
                RefreshMenu();
                break;
            case ExtendEquipmentSlotResult.Status.NotEnoughDiamond:
                ApplicationManager.instance.PromptForBuyDiamond(SlotPrice.price);
                break;
            case ExtendEquipmentSlotResult.Status.NotEnoughGold:
                ApplicationManager.instance.PromptForBuyGold(SlotPrice.price);
                break;
            case ExtendEquipmentSlotResult.Status.MaximumSlot:
                MoreRoom.ShowLimit();
                break;
            default:
                PopupManager.Warn(result.error?.message ?? Loc.Get("Error/Unknown"));
                break;
        }
    }

    private IEnumerator ShowEquipmentUpgrade(EquipmentItemData piece)
    {
        HideLowerHalf();
        // Its folding blocks the screen and then releases it altogether, so the next block starts after that.
        StartHideEquipmentController();
        // Waits for the node to go inactive, which is later than the call to hide. If no detail
        // panel was ever created, the wait ends at once.
        yield return Wait.While(() => mountDetailEquipmentDetail is { Node.IsActive: true });
        mountDetailEquipmentUpgrade ??= assetEquipmentUpgrade.Create(viewObject.panelEquipmentUpgradeHolder);
        yield return mountDetailEquipmentUpgrade.StartShow(piece);
        // Added once the panel is up, and at the front, so that the next tap on close folds this
        // panel and not the screen.
        listCallbackOnBack.Insert(0, () => StartHideEquipmentUpgrade());
    }

    private IEnumerator HideEquipmentUpgrade()
    {
        yield return mountDetailEquipmentUpgrade?.Hide();
        // The worn pieces return first, and the status panel follows once they have had time to
        // move. ShowStatus builds a new one, because HideLowerHalf destroyed the last.
        mountDetailEquipmentUsingList.StartShow();
        yield return Wait.Seconds(MoveSeconds);
        ShowStatus(MountDetailUIData.EquipmentTab);
    }
}
