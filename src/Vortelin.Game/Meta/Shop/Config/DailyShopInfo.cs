namespace Vortelin.Game;

/// <summary>
/// The rows that stock the daily shop or an event's exchange. An event saves its copy, so the fields and their order
/// are the save format.
/// </summary>
public class DailyShopInfo
{
    private const int UseDesignerLimit = -1;

    /// <summary>Raising it restocks an exchange.</summary>
    public int Version;

    /// <summary>Seconds between two free refreshes.</summary>
    public int refreshFreeTimeLeft;
    public PriceInfo refreshPrice = new();
    public List<ItemDailyShopInfo> myPoolSoulStone = [];
    public List<ItemDailyShopInfo> myPoolPetShard = [];
    public List<ItemDailyShopPackInfo> listFeaturedItemInfos = [];
    public List<ItemDailyShopPackInfo> listDailyItemInfos = [];
    public int maxRefreshByDiamond;

    /// <summary>Refreshes for diamonds that one period allows.</summary>
    public int RemoteRefreshByDiamond =>
        FirebaseInit.GetInt(RemoteKeys.limitRefreshDailyShop) is var limit and not UseDesignerLimit
            ? limit
            : maxRefreshByDiamond;

    /// <summary>One slot per daily row; nothing when a row is misconfigured.</summary>
    public List<DailyShopItemData>? GenerateListDailyItemData() => GenerateSlots(listDailyItemInfos);

    /// <summary>One slot per featured row; nothing when a row is misconfigured.</summary>
    public List<DailyShopItemData>? GenerateListFeaturedItemData() => GenerateSlots(listFeaturedItemInfos);

    /// <summary>
    /// The item at a fraction of the way through a pool's weights, so that equal fractions give equal items.
    /// </summary>
    public static ItemInfo.ItemID? GetItemFromPool(List<ItemDailyShopInfo> pool, float randSeed)
    {
        var target = pool.Sum(entry => entry.weight) * randSeed;
        SLog.Log($"rand: {randSeed} _rdTyLe: {target}");
        var drawn = WeightedPick.IndexAt(pool, entry => entry.weight, target);
        return drawn < 0 ? null : pool[drawn].itemInfoId;
    }

    private static List<DailyShopItemData>? GenerateSlots(List<ItemDailyShopPackInfo> rows)
    {
        try
        {
            return rows.ConvertAll(row => row.GenerateSlot());
        }
        catch (Exception error) when (error is ArgumentException or FormatException or InvalidOperationException)
        {
            Log.Error($"A shop row can't be stocked: {error.Message}");
            return null;
        }
    }
}

/// <summary>A soul stone or pet shard that the shop can draw.</summary>
public class ItemDailyShopInfo : Weightable
{
    public ItemInfo.ItemID itemInfoId;
}
