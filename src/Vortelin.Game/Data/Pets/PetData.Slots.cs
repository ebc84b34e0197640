/*
 * Manages the two battle slots for pets and the inventory room for the rest. Each slot is an id
 * plus a cached pet, and both change together through the slot's property. Equipping and
 * unequipping go through Equip or UnEquip, which ask the service and call Place once it agrees.
 * Pets in battle slots take no inventory room, so taking one out needs a free place. ExtendPetSlot
 * buys more room and takes the new slot data and balances from the reply.
 */
namespace Vortelin.Game;

public sealed partial class PetData
{
    private const int LeftSlot = 0;
    private const int RightSlot = 1;

    public PetDetail? currentPetOnLeftDetail
    {
        // The id decides whether the slot is filled. The pet is looked up on first read and then
        // kept, so changing petOnLeftId directly would leave the old pet cached.
        get => petOnLeftId == NoPet ? null : _currentPetOnLeftDetail ??= GetPetDetail(petOnLeftId);
        set => (_currentPetOnLeftDetail, petOnLeftId) = (value, value?.id ?? NoPet);
    }

    public PetDetail? currentPetOnRightDetail
    {
        get => petOnRightId == NoPet ? null : _currentPetOnRightDetail ??= GetPetDetail(petOnRightId);
        set => (_currentPetOnRightDetail, petOnRightId) = (value, value?.id ?? NoPet);
    }

    /// <summary>
    /// The total is worked out on each read, so it follows the player's current VIP level as well
    /// as the room bought.
    /// </summary>
    public int limitPetSlot => basicSlotPetInfo.currentSlot + Player.vipData.GetCurrentLevelInfo().inventoryLimitBonus;

    /// <summary>The pets that take up inventory room: those in battle slots do not.</summary>
    public int totalPetNotUsed =>
        listPetDetail.Count == 0
            ? 0
            : listPetDetail.Count - (petOnLeftId == NoPet ? 0 : 1) - (petOnRightId == NoPet ? 0 : 1);
    /// <summary>
    /// Can be negative when the list is over its limit. With a limit of 20 and 22 pets outside
    /// battle it is -2, and FullMessage then names 3, the places to free for one more pet.
    /// </summary>
    public int totalPetSlotsEmpty => limitPetSlot - totalPetNotUsed;
    public bool petSlotHasExtendedMax => basicSlotPetInfo.IsLastStep;

    /// <summary>What to do about a full list. It speaks of more room only while there is some to buy.</summary>
    public string FullMessage =>
        Loc.Format(petSlotHasExtendedMax ? "Error/FullPetSlot_Largest" : "Error/FullPetSlot", 1 - totalPetSlotsEmpty);

    /// <summary>
    /// An empty slot holds NoPet, so a pet with that id would otherwise count as being in it.
    /// </summary>
    public bool IsInBattleSlot(PetDetail pet) => pet.id != NoPet && (pet.id == petOnLeftId || pet.id == petOnRightId);

    /// <summary>Puts a pet into a free battle slot, or else in place of the less evolved pet.</summary>
    public void SetEquipPetSlot(PetDetail petDetail, Action? onEquipPetSuccessfully = null) =>
        Equip(petDetail, SlotToFill(), onEquipPetSuccessfully);

    public void SetPetOnLeftSlot(
        PetDetail petDetail,
        Action? onEquipPetSuccessfully = null,
        bool isFakeService = false
    ) => Equip(petDetail, LeftSlot, onEquipPetSuccessfully, isFakeService);

    public void SetPetOnRightSlot(
        PetDetail petDetail,
        Action? onEquipPetSuccessfully = null,
        bool isFakeService = false
    ) => Equip(petDetail, RightSlot, onEquipPetSuccessfully, isFakeService);

    public void SetUnEquipPetOnLeft(Action? onUnEquipPetSuccessfully = null) =>
        UnEquip(currentPetOnLeftDetail, LeftSlot, onUnEquipPetSuccessfully);

    public void SetUnEquipPetOnRight(Action? onUnEquipPetSuccessfully = null) =>
        UnEquip(currentPetOnRightDetail, RightSlot, onUnEquipPetSuccessfully);

    /// <summary>Buys the next step of inventory room.</summary>
    public void ExtendPetSlot(Action<ExtendPetSlotResult>? result)
    {
        // A null answer means that the purchase may go ahead; otherwise the reason goes to the
        // caller and no request is made.
        if (basicSlotPetInfo.WhyNotExtend() is { } refusal)
        {
            result?.Invoke(new(refusal));
            return;
        }
        WebserviceHelper.Instance.ExtendPetSlot(
            ServiceReply.BehindOverlay<WSExtendPetSlot>(
                reply =>
                {
                    // The slot data and both balances are replaced before the callback runs, so a
                    // screen that redraws in it shows the new limit and the remaining money.
                    basicSlotPetInfo = reply.basicSlotPetInfo;
                    Player.gold = reply.gold;
                    Player.Diamond = reply.diamond;
                    DataManager.Instance.achievementData.AddValueToAchievement(
                        AchievementValueType.ExpandPetInventory,
                        1
                    );
                    result?.Invoke(new(ExtendPetSlotResult.Status.Successful));
                },
                error => result?.Invoke(new(ExtendPetSlotResult.Status.ErrorFromServer, error))
            )
        );
    }

    /// <summary>
    /// The left slot is filled first, then the right. When both are taken, the less evolved pet
    /// gives way: with evolution 3 on the left and 2 on the right, the right is replaced. A tie
    /// replaces the left.
    /// </summary>
    private int SlotToFill()
    {
        if (currentPetOnLeftDetail is not { } left)
            return LeftSlot;
        return currentPetOnRightDetail is not { } right || right.levelEvolution < left.levelEvolution
            ? RightSlot
            : LeftSlot;
    }

    /// <param name="isFakeService">Places the pet without asking the service.</param>
    private void Equip(PetDetail pet, int slot, Action? onDone, bool isFakeService = false)
    {
        if (isFakeService)
            Place(pet, slot, onDone);
        else if (!IPetInfo.IsFood(pet.petType))
            WebserviceHelper.Instance.EquipPet(ServiceReply.BehindOverlay(() => Place(pet, slot, onDone)));
    }

    private void UnEquip(PetDetail? pet, int slot, Action? onDone)
    {
        if (pet == null)
            return;
        // The pet goes back to the inventory, which must have at least one free place. Otherwise
        // the player is warned and the pet stays where it is.
        if (totalPetSlotsEmpty < 1)
            PopupManager.Warn(FullMessage);
        else
            WebserviceHelper.Instance.UnEquipPet(ServiceReply.BehindOverlay(() => Place(null, slot, onDone)));
    }

    /// <summary>
    /// A null pet empties the slot. The property setter updates id and cache together, and onDone
    /// runs last so that it sees the new state.
    /// </summary>
    private void Place(PetDetail? pet, int slot, Action? onDone)
    {
        if (slot == LeftSlot)
            currentPetOnLeftDetail = pet;
        else
            currentPetOnRightDetail = pet;
        onDone?.Invoke();
    }
}
