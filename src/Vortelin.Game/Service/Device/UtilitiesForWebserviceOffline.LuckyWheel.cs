using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// The prizes of the lucky wheel.
public static partial class UtilitiesForWebserviceOffline
{
    /// <summary>Draws a prize for each of the given slots; no pet's shards come twice on one wheel.</summary>
    public static List<StackableItemData> CreateRewardsWhenRefreshLuckyWheel(List<int> listSlotIndex)
    {
        var wheel = Info.luckyWheelInfo;
        var unusedShards = Enumerable.Range(0, wheel.myPoolPetShard.Count).ToList();
        var prizes = new List<StackableItemData>();
        foreach (var prize in wheel.GetListItemInfo(listSlotIndex))
        {
            var id = prize.myType switch
            {
                ItemLuckyWheelInfo.Type.Diamond => ItemID.diamond,
                ItemLuckyWheelInfo.Type.Gold => ItemID.gold,
                ItemLuckyWheelInfo.Type.Wing => ItemID.stamina,
                ItemLuckyWheelInfo.Type.PetShards => wheel.GetPetShardIdFromPool(unusedShards),
                ItemLuckyWheelInfo.Type.RareEquipmentChest => ItemID.equipmentEgg2,
                ItemLuckyWheelInfo.Type.VipPoints => ItemID.vipPoint,
                ItemLuckyWheelInfo.Type.ConsumableSkill => ItemID.ConsumableSpecialSkill,
                ItemLuckyWheelInfo.Type.ConsumableX2PetExp => ItemID.ConsumableX2Exp,
                _ => ItemID.none,
            };
            if (id != ItemID.none)
                prizes.Add(new StackableItemData(id, prize.quantity));
        }
        return prizes;
    }

    /// <summary>The reward for stopping at a position of the current wheel.</summary>
    public static WSRewardData? CreateRewardRollRoulet(int _indexSlot)
    {
        var prize = Data.luckyWheelData.rewards[_indexSlot];
        var reward = new WSRewardData(prize.infoId, prize.quantity);
        return OpenIfSingle(reward) ?? reward;
    }
}
