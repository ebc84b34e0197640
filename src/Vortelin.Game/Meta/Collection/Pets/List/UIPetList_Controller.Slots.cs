/*
 * Lets the player change the pet of a battle slot and buy room for more. A non-null petUsingActive
 * means that a slot is being changed: StartBeginChangePet sets it, a tap in the grid then goes
 * through OnClickPet to StartSelectPet, and StartEndChangePet clears it. Equipping, removing and
 * buying are calls on Pets that answer through a callback, and StartRefresh then redraws the slots
 * and the grid.
 */
namespace Vortelin.Game;

// Changing the pet of a battle slot, and buying room for more pets.
public sealed partial class UIPetList_Controller
{
    private const string ChangeBackKeyEntry = "UIPetList_Controller_SelectExitCallback";
    private const float FlashStrength = 0.2f;

    private static readonly SlotOffer MoreRoom = new(
        "MountPetDetail/Riroravu Slot Expansion",
        "MountPetDetail/DialogueExpandPetList",
        "UI/Ok",
        "Error/PetSlotReachedLimit"
    );

    /// <summary>Dims all of the upper half but the slot that is being changed.</summary>
    public required Image imageDark;
    public required Label textGuide;

    /// <summary>The slot that is being changed; null otherwise.</summary>
    public UIPetListUsingListItem_Controller? petUsingActive { get; private set; }

    public void OnClickPetUsing(UIPetListUsingListItem_Controller item)
    {
        // During a change, a tap on a slot's pet is ignored; only the grid and the buttons count.
        if (petUsingActive != null)
            return;
        if (item.petDetail is { } pet)
            OnClickPet(pet);
        else
            StartBeginChangePet(item);
    }

    /// <summary>Begins to change a slot. On the slot that is being changed, it takes the pet out or else cancels.</summary>
    public void OnClickButtonChangePet(UIPetListUsingListItem_Controller item)
    {
        // The button of the other slot does nothing during a change, so the target can't switch
        // midway.
        if (petUsingActive == null)
            StartBeginChangePet(item);
        else if (petUsingActive == item)
        {
            // Ends the mode first. This refreshes the slot but leaves its pet in the data, so the
            // pet can still be read and removed below.
            StartEndChangePet();
            if (item.petDetail is { } pet)
                StartRemovePet(pet);
        }
    }

    public void StartRemovePet(PetDetail petDetail)
    {
        if (petDetail == Pets.currentPetOnLeftDetail)
            Pets.SetUnEquipPetOnLeft(StartRefresh);
        else if (petDetail == Pets.currentPetOnRightDetail)
            Pets.SetUnEquipPetOnRight(StartRefresh);
        else
            PopupManager.Toast("MountPetDetail/NoPetEquipped");
    }

    public void OnClickButtonExpand()
    {
        if (Pets.petSlotHasExtendedMax)
            MoreRoom.ShowLimit();
        else
            MoreRoom.Ask(
                Pets.basicSlotPetInfo,
                GameInformation.instance.extendSlotPetInfo,
                OnClickButtonSubmitPetExpansion
            );
    }

    public void OnClickButtonSubmitPetExpansion() => Pets.ExtendPetSlot(OnExtended);

    private void OnExtended(ExtendPetSlotResult result)
    {
        var app = ApplicationManager.instance;
        switch (result.status)
        {
            case ExtendPetSlotResult.Status.Successful:
                app.LogEvent("pet_inv_extend", new() { ["player_lv"] = DataManager.Instance.playerData.level });
                StartRefresh();
                // The purchase has cost the player currency, so the counter has to follow.
                Hub.UpdateCashValue();
                break;
            // One price serves both currencies; the status tells which of them ran short.
            case ExtendPetSlotResult.Status.NotEnoughDiamond:
                app.PromptForBuyDiamond(Pets.basicSlotPetInfo.priceInfoNeedToExtend.price);
                break;
            case ExtendPetSlotResult.Status.NotEnoughGold:
                app.PromptForBuyGold(Pets.basicSlotPetInfo.priceInfoNeedToExtend.price);
                break;
            case ExtendPetSlotResult.Status.MaximumSlot:
                MoreRoom.ShowLimit();
                break;
            default:
                PopupManager.Warn(result.error);
                break;
        }
    }

    private void StartBeginChangePet(UIPetListUsingListItem_Controller item)
    {
        // Has its own key beside the list's entry, so ending the change removes this one and
        // leaves the other. Both call OnClickButtonClose, which ends a change before it closes the
        // list.
        PressBackKeyController.instance.RegisterCallback(ChangeBackKeyEntry, OnClickButtonClose);
        // The tabs are about to be locked, and the choice is among the pets.
        tabPetList.IsOn = true;
        SetChanging(item);
        // The order matters: the dark image covers what lies beside it, then the slot is lifted
        // above the image. The other way round, the active slot would be dimmed too.
        imageDark.Node.MoveToLast();
        item.Node.MoveToLast();
        StartFlash();
    }

    /// <summary>
    /// LeaveFor calls this even when no slot is being changed. petUsingActive is null then, and the
    /// steps only restore the resting state.
    /// </summary>
    private void StartEndChangePet()
    {
        PressBackKeyController.instance.RemoveCallback(ChangeBackKeyEntry);
        SetChanging(null);
        StopFlash();
    }

    private void StartFlash()
    {
        scrollviewControllerHolder.TweenFlash(FlashStrength, FadeSeconds).Yoyo();
        textGuide.TweenAlpha(0.1f, FadeSeconds).From(0.75f).Eased(Ease.InQuad).Yoyo();
    }

    private void StopFlash()
    {
        // The tweens go first, since one still running would overwrite the zero set below.
        Tween.KillAll(scrollviewControllerHolder);
        Tween.KillAll(textGuide);
        scrollviewControllerHolder.FlashAmount = 0;
    }

    private void SetChanging(UIPetListUsingListItem_Controller? item)
    {
        // The previous slot is released before the next is marked, so at most one is in the
        // changing state.
        petUsingActive?.SetChanging(false);
        petUsingActive = item;
        item?.SetChanging(true);
        tabPetList.Interactable = tabShard.Interactable = item == null;
        imageDark.Node.SetActive(item != null);
        // The hint to choose makes sense only if some pet is outside the slots.
        textGuide.Node.SetActive(item != null && DataManager.Instance.petData.totalPetNotUsed > 0);
    }

    private void StartSelectPet(UIPetListUsingListItem_Controller slot, PetDetail pet, bool isFakeService = false)
    {
        // Refused before the change ends, so the player can go straight on to pick another pet.
        if (IPetInfo.IsFood(pet.petType))
        {
            PopupManager.Toast("MountPetDetail/UnableToEquipPet");
            return;
        }
        // Clears petUsingActive, which is why the slot comes in as a parameter and is still known
        // below.
        StartEndChangePet();
        // Welcome adds the mission count and the joining effect before the refresh; the fake path
        // skips both.
        var onEquipped = isFakeService ? StartRefresh : Welcome(StartRefresh);
        if (slot.side == UIPetListUsingListItem_Controller.Side.Left)
            Pets.SetPetOnLeftSlot(pet, onEquipped, isFakeService);
        else
            Pets.SetPetOnRightSlot(pet, onEquipped, isFakeService);
    }
}
