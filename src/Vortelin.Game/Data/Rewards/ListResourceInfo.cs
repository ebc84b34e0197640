/*
 * Holds one roll for each kind of egg or chest and completes them together from the pet and item
 * tables. FillPools goes through All and leaves the choice of what to fill to each roll. The
 * soul-stone chest is kept in a field and read through a property that first puts in the remote
 * value.
 */
namespace Vortelin.Game;

/// <summary>The reward roll of every egg and chest.</summary>
public class ListResourceInfo
{
    public RewardCollectInfo shopNormalPetEggRewardInfo = new();
    public RewardCollectInfo shopRarePetEggRewardInfo = new();
    public RewardCollectInfo shopEvent21EggRewardInfo = new();
    public RewardCollectInfo shopNormalEquipmentEggRewardInfo = new();
    public RewardCollectInfo shopRareEquipmentEggRewardInfo = new();
    public RewardCollectInfo shopEvent21EquipmentEggRewardInfo = new();
    public RewardCollectInfo silverEggRewardInfo = new();
    public RewardCollectInfo goldEggRewardInfo = new();
    public RewardCollectInfo magicalEggRewardInfo = new();
    public RewardCollectInfo superMagicalEggRewardInfo = new();
    public RewardCollectInfo woodEggRewardInfo = new();
    public RewardCollectInfo waterEggRewardInfo = new();
    public RewardCollectInfo fireEggRewardInfo = new();
    public RewardCollectInfo legendaryPetEggRewardInfo = new();
    public RewardCollectInfo legendaryEquipmentEggRewardInfo = new();
    public RewardCollectInfo shipShardChest1RewardInfoSO = new();

    /// <summary>The soul-stone chest's roll, which a remote value can replace.</summary>
    public RewardCollectInfo shipShardChest1RewardInfo
    {
        get
        {
            // This writes into the shared roll, not into a copy, so whoever holds the object sees
            // the change. When no remote value is found, the roll keeps what it had, including an
            // earlier remote value.
            if (FirebaseInit.GetJson<RewardShipShardInfo>(RemoteKeys.shipShardChestReward) is { } remote)
                shipShardChest1RewardInfoSO.shipShardItem = remote;
            return shipShardChest1RewardInfoSO;
        }
    }

    /// <summary>
    /// A new roll has to be added here as well, or FillPools passes it by. The last entry is the
    /// field and not the property, so listing the rolls reads no remote value.
    /// </summary>
    internal IEnumerable<RewardCollectInfo> All =>
        [
            shopNormalPetEggRewardInfo,
            shopRarePetEggRewardInfo,
            shopEvent21EggRewardInfo,
            shopNormalEquipmentEggRewardInfo,
            shopRareEquipmentEggRewardInfo,
            shopEvent21EquipmentEggRewardInfo,
            silverEggRewardInfo,
            goldEggRewardInfo,
            magicalEggRewardInfo,
            superMagicalEggRewardInfo,
            woodEggRewardInfo,
            waterEggRewardInfo,
            fireEggRewardInfo,
            legendaryPetEggRewardInfo,
            legendaryEquipmentEggRewardInfo,
            shipShardChest1RewardInfoSO,
        ];

    /// <summary>
    /// Needs the complete tables: a roll fills only an empty pool whose drop rate is above zero, so
    /// a second call with more pets adds nothing to a pool that already has entries.
    /// </summary>
    internal void FillPools(List<IPetInfo> pets, List<ItemInfo> items)
    {
        foreach (var roll in All)
            roll.FillPools(pets, items);
    }
}
