namespace Vortelin.Game;

/// <summary>
/// A shop slot with one kind of pack, as the boss-raid shop has. The saved fields and their order are the save format.
/// </summary>
public class DailyShopItemDataOld
{
    public WSRewardData? item;
    public PriceInfo? price;

    [NonSerialized]
    public ItemInfo.ItemID rawItemID;

    /// <summary>Packs left.</summary>
    public int numberOfPacks;
}
