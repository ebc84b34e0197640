/*
 * Turns a reward profile from a shop pool into an actual reward. RandomRewardWithProfile sends
 * each profile to one of four sources: a weighted pool of the main shop, glowbits of a set star,
 * equipment of a set rarity, or a fixed item. Only the weighted pools use the caller's fraction,
 * so with an unchanged pool the same fraction gives the same shard or stone.
 */
namespace Vortelin.Game;

/// <summary>Rewards that a pool names by a profile instead of an item id, most of them drawn at random.</summary>
public static class DailyShopOptionalRandom
{
    /// <summary>The size in a name means nothing: the pool entry gives the quantity.</summary>
    public enum Type
    {
        /// <summary>
        /// The numbers follow from the order, starting at 0, so a name inserted in the middle
        /// shifts those after it.
        /// </summary>
        PetShardX20,
        PetShardX40,
        Glowbit3Star,
        Glowbit4Star,
        Glowbit5Star,
        Equipment3Star,
        Equipment4Star,
        Equipment5Star,
        GoldPackX10K,
        GoldPackX20K,
        RareEquipmentEgg,
        SoulStoneX5,
        SoulStoneX20,
        RarePetEgg,
        DadovuvShardX30,
        DadovuvShardX50,
        CommonEquipmentEgg,
        DadovuvShardX10,
        PetShardX10,
        DiamondX5,
        CommonPetEgg,
        /// <summary>
        /// Numbered by hand, so names added above don't move it. It reaches the default arm and
        /// yields an empty reward, not null.
        /// </summary>
        none = 99999,
    }

    /// <summary>
    /// The pools come from the main shop's table, whichever shop or exchange is being stocked.
    /// </summary>
    private static DailyShopInfo MainShop => GameInformation.instance.shopInfo.dailyShopInfo;

    /// <summary>Makes a profile's reward; nothing when its pool has nothing to give.</summary>
    /// <param name="randSeed">A fraction from 0 to 1 that picks the shard or soul stone.</param>
    public static WSRewardData? RandomRewardWithProfile(Type profile, int quantity, float randSeed)
    {
        return profile switch
        {
            Type.PetShardX10 or Type.PetShardX20 or Type.PetShardX40 => FromPool(MainShop.myPoolPetShard),
            Type.SoulStoneX5 or Type.SoulStoneX20 => FromPool(MainShop.myPoolSoulStone),
            Type.Glowbit3Star => Glowbits(3, quantity),
            Type.Glowbit4Star => Glowbits(4, quantity),
            Type.Glowbit5Star => Glowbits(5, quantity),
            Type.Equipment3Star => Equipment(Rarity.Magical, quantity),
            Type.Equipment4Star => Equipment(Rarity.Rare, quantity),
            Type.Equipment5Star => Equipment(Rarity.Legendary, quantity),
            Type.GoldPackX10K or Type.GoldPackX20K => Item(ItemInfo.ItemID.gold),
            Type.DiamondX5 => Item(ItemInfo.ItemID.diamond),
            Type.CommonPetEgg => Item(ItemInfo.ItemID.petEgg1),
            Type.RarePetEgg => Item(ItemInfo.ItemID.petEgg2),
            Type.CommonEquipmentEgg => Item(ItemInfo.ItemID.equipmentEgg1),
            Type.RareEquipmentEgg => Item(ItemInfo.ItemID.equipmentEgg2),
            Type.DadovuvShardX10 or Type.DadovuvShardX30 or Type.DadovuvShardX50 => Item(
                ItemInfo.ItemID.Shard_Riroravu_PetFoodSkill
            ),
            _ => new WSRewardData(),
        };

        WSRewardData Item(ItemInfo.ItemID id) => new(id, quantity);

        // With weights 1 and 3, a fraction of 0.5 aims at 2 of 4 and lands on the second entry. If
        // nothing is drawn, null is passed on to the caller.
        WSRewardData? FromPool(List<ItemDailyShopInfo> pool) =>
            DailyShopInfo.GetItemFromPool(pool, randSeed) is { } id ? Item(id) : null;
    }

    private static WSRewardData? Glowbits(int stars, int count)
    {
        var reward = UtilitiesForWebserviceOffline.CreateRewardPet(IPetInfo.PetType.PetFoodExp, stars, null);
        // The count is set after creation, and the assignment is skipped when no reward was made,
        // so null passes through.
        reward?.petCount = count;
        return reward;
    }

    private static WSRewardData? Equipment(Rarity rarity, int count)
    {
        // The kind is drawn from the rare egg's table for all three star profiles; the profile
        // fixes only the rarity.
        var kind = GameInformation.instance.listResourceInfo.shopRareEquipmentEggRewardInfo.GetEquipmentType(null);
        var reward = UtilitiesForWebserviceOffline.CreateRewardEquipment(kind, rarity, null);
        reward?.equipmentCount = count;
        return reward;
    }
}
