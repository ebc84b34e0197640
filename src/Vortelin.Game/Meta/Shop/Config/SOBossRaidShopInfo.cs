namespace Vortelin.Game;

/// <summary>The pools from which the boss-raid shop fills its slots each week.</summary>
public class SOBossRaidShopInfo
{
    public List<ShopSlotItemInfo> ListSlotItem = [];
}

/// <summary>What one slot of the boss-raid shop can hold.</summary>
public class ShopSlotItemInfo
{
    public List<ItemWithWeight> ItemPool = [];
}

/// <summary>An offer of the boss-raid shop, priced in boss coins.</summary>
public class ItemWithWeight
{
    public ItemInfo.ItemID ItemID;
    public int Weight = 1;

    /// <summary>Items in one pack.</summary>
    public int Quantity = 1;

    /// <summary>Packs on sale.</summary>
    public int Packs = 1;
    public int PricePerPack;
}
