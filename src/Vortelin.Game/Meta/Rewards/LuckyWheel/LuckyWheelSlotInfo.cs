namespace Vortelin.Game;

/// <summary>One slot of the wheel: what it can hold and how often a spin lands on it.</summary>
public class LuckyWheelSlotInfo
{
    public bool isRare;
    public List<ItemLuckyWheelInfo> poolItem = [];
    public float weight;

    public ItemLuckyWheelInfo? GetItem() => WeightedPick.From(poolItem, entry => entry.weight);
}

/// <summary>An item that a slot of the wheel can hold.</summary>
public class ItemLuckyWheelInfo : Weightable
{
    public enum Type
    {
        Diamond,
        Gold,
        Wing,
        PetShards,
        RareEquipmentChest,
        VipPoints,
        ConsumableSkill,
        ConsumableX2PetExp,
    }

    public Type myType;
    public int quantity;
}
