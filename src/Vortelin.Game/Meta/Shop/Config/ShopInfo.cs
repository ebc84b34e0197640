/*
 * Holds the shop's settings, some of which SyncRemoteConfig overwrites in place from remote
 * configuration. The premium chests' prices are written into the matching entries of eggInfos, so
 * that list has to be filled before the sync. Countdowns can be read in two ways: as the synced
 * fields, or through the getters, which ask RewardAdHelper.
 */
namespace Vortelin.Game;

/// <summary>The shop's chests, countdowns and daily shop. A "drone" chest is a pet egg; times are seconds.</summary>
public class ShopInfo
{
    public bool chestPremiumCountdownAtBeginning;
    public bool chestCommonCountdownAtBeginning;
    public int freeEggCountdownTime;
    public int freeEggDroneCountdownTime;
    public int freeEggEquipmentCountdownTime;
    public int freePremiumEggEquipmentCountdownTime;
    public int freePremiumEggDroneCountdownTime;
    public List<ItemIdAndWeight> freeEggIdAndWeights = [];
    public List<EggInShopInfo> eggInfos = [];
    public DailyShopInfo dailyShopInfo = new();
    public ShopSuperBonusInfo superBonusInfo = new();
    /// <summary>
    /// SyncRemoteConfig leaves the two common chest prices as they were set.
    /// </summary>
    public PriceInfo priceInfoCommonChestDrone = new();
    public PriceInfo priceInfoCommonChestEquipment = new();

    /// <summary>
    /// The getters don't read the fields with similar names, so a change to how a countdown is
    /// found may concern both.
    /// </summary>
    public int GetFreeEggDroneCountdownTime => RewardAdHelper.TimeChestDroneNormal;
    public int GetFreeEggEquipmentCountdownTime => RewardAdHelper.TimeChestEquipmentNormal;
    public int GetFreePremiumEggDroneCountdownTime => RewardAdHelper.TimeChestDronePremium;
    public int GetFreePremiumEggEquipmentCountdownTime => RewardAdHelper.TimeChestEquipmentPremium;
    public int GetFreeShipShardCountdownTime => RewardAdHelper.TimeChestShipShard;

    /// <summary>Takes the countdowns and the premium chests' prices from remote configuration.</summary>
    public void SyncRemoteConfig()
    {
        SLog.Log("SyncRemoteConfig!");
        freeEggCountdownTime = FirebaseInit.GetInt(RemoteKeys.freeEggCountdownTime);
        freeEggDroneCountdownTime = FirebaseInit.GetInt(RemoteKeys.freeEggDroneCountdownTime);
        freeEggEquipmentCountdownTime = FirebaseInit.GetInt(RemoteKeys.freeEggEquipmentCountdownTime);
        freePremiumEggEquipmentCountdownTime = FirebaseInit.GetInt(RemoteKeys.freePremiumEggEquipmentCountdownTime);
        freePremiumEggDroneCountdownTime = FirebaseInit.GetInt(RemoteKeys.freePremiumEggDroneCountdownTime);
        // A flag is on only when the remote value is exactly 1; 0, 2 or a negative number turns it
        // off.
        chestPremiumCountdownAtBeginning = FirebaseInit.GetInt(RemoteKeys.shopChestPremiumCoutdownAtBegin) == 1;
        chestCommonCountdownAtBeginning = FirebaseInit.GetInt(RemoteKeys.shopChestCommonCoutdownAtBegin) == 1;
        SyncPrice(ItemInfo.ItemID.petEgg2, RemoteKeys.pricePremiumDrone);
        SyncPrice(ItemInfo.ItemID.equipmentEgg2, RemoteKeys.pricePremiumEquipment);
    }

    /// <summary>
    /// Changes the amount and keeps the currency. Only the first entry for the chest is updated,
    /// and a chest that isn't on sale is skipped without a log line.
    /// </summary>
    private void SyncPrice(ItemInfo.ItemID chest, RemoteKey key)
    {
        if (eggInfos.Find(egg => egg.itemId == chest) is { } egg)
            egg.priceInfo.price = FirebaseInit.GetInt(key);
    }
}

/// <summary>A chest on sale.</summary>
public class EggInShopInfo
{
    public ItemInfo.ItemID itemId;
    public PriceInfo priceInfo = new();

    /// <summary>Ten chests cost this many times the price of one.</summary>
    public float x10MultiPrice;
}
