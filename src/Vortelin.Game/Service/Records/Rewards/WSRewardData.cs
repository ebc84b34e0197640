namespace Vortelin.Game;

/// <summary>One reward: a stack of an item, a pet, a piece of equipment or a mount. Its fields are saved by name.</summary>
public class WSRewardData
{
    public enum RewardType
    {
        item = 0,
        pet = 1,
        equipment = 2,
        battlePass = 3,
        mount = 4,
    }

    public StackableItemData? item;
    public int petCount;
    public WSPetDetail? pet;
    public int equipmentCount;
    public WSEquipmentDetail? equipment;
    public IMountInfo.MountType rewardMount;
    public string? extendData;
    public string? extendData2;

    public WSRewardData() { }

    public WSRewardData(ItemInfo.ItemID itemId, int quantity) => item = new StackableItemData(itemId, quantity);

    public WSRewardData(StackableItemData item) => this.item = item;

    /// <summary>A reward holding the empty record of the given kind.</summary>
    public WSRewardData(RewardType type)
    {
        switch (type)
        {
            case RewardType.item:
                item = new StackableItemData(ItemInfo.ItemID.none, 0);
                break;
            case RewardType.pet:
                pet = new WSPetDetail();
                break;
            case RewardType.mount:
                break;
            default:
                equipment = new WSEquipmentDetail();
                break;
        }
    }

    /// <summary>A copy with a stack of its own; the pet and the equipment are shared with the source.</summary>
    public WSRewardData(WSRewardData source)
    {
        item = source.item == null ? null : new StackableItemData(source.item.infoId, source.item.quantity);
        petCount = source.petCount;
        pet = source.pet;
        equipmentCount = source.equipmentCount;
        equipment = source.equipment;
        rewardMount = source.rewardMount;
        extendData = source.extendData;
        extendData2 = source.extendData2;
    }

    public RewardType type =>
        item is { infoId: not ItemInfo.ItemID.none } ? RewardType.item
        : pet is { petType: not IPetInfo.PetType.None } && Enum.IsDefined(pet.petType) ? RewardType.pet
        : rewardMount != IMountInfo.MountType.None ? RewardType.mount
        : RewardType.equipment;

    /// <summary>It names nothing, as one from a damaged save or reply may.</summary>
    public bool IsEmpty => type == RewardType.equipment && equipment == null;

    /// <summary>The stack, if this is an item reward.</summary>
    public StackableItemData? AsItem => type == RewardType.item ? item : null;

    /// <summary>The pet, if this is a pet reward.</summary>
    public WSPetDetail? AsPet => type == RewardType.pet ? pet : null;

    /// <summary>The piece, if this is an equipment reward.</summary>
    public WSEquipmentDetail? AsEquipment => type == RewardType.equipment ? equipment : null;

    public static WSRewardData OfPet(WSPetDetail pet, int count = 1) => new() { pet = pet, petCount = count };

    public static WSRewardData OfEquipment(WSEquipmentDetail equipment, int count = 1) =>
        new() { equipment = equipment, equipmentCount = count };

    /// <summary>How many of the given item this reward holds.</summary>
    public int QuantityOf(ItemInfo.ItemID id) => AsItem is { } stack && stack.infoId == id ? stack.quantity : 0;

    /// <summary>The name of the enumeration member that identifies the reward, for analytics.</summary>
    public string GetItemTypeStr() =>
        type switch
        {
            RewardType.item => $"{item?.infoId}",
            RewardType.pet => $"{pet?.petType}",
            RewardType.mount => $"{rewardMount}",
            _ => $"{equipment?.infoId ?? ItemInfo.ItemID.none}",
        };
}
