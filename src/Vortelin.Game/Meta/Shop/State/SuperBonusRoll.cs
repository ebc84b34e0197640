/*
 * Turns a kind of prize into a concrete reward for the week's super bonus. SuperBonusData makes
 * one roll per new week and calls CreateReward for each configured kind in turn. Some kinds are
 * fixed, while pets, equipment and soul stones are drawn by weight from configured pools, after
 * the player's save has shifted the weights.
 */
namespace Vortelin.Game;

/// <summary>Makes the week's super-bonus prizes, leaning towards what the player lacks or has been buying.</summary>
internal sealed class SuperBonusRoll(ShopSuperBonusInfo info, SeededRandom stream)
{
    private const int Stars = 5;
    private const int SoulstonePrize = 100;
    private const int GoldPrize = 20000;
    private const int ManyPetShards = 100;
    private const int ManySoulstones = 30;

    private static DataManager Save => DataManager.Instance;

    /// <summary>
    /// Gives null for a kind not listed here, or when a pool yields no draw; a pick of that prize
    /// credits nothing.
    /// </summary>
    public WSRewardData? CreateReward(ShopSuperBonusRewardType kind) =>
        kind switch
        {
            ShopSuperBonusRewardType.Pet5Star => RollPet(),
            ShopSuperBonusRewardType.Equipment5Star => RollEquipment(),
            ShopSuperBonusRewardType.LegendaryChestOrEgg => new WSRewardData(
                stream.Range(0, 2) == 1 ? ItemInfo.ItemID.equipmentLegendaryEgg : ItemInfo.ItemID.petLegendaryEgg,
                1
            ),
            ShopSuperBonusRewardType.Dadovuv => CreatePet(IPetInfo.PetType.PetFoodSkill),
            ShopSuperBonusRewardType.Soulstone => RollSoulstones(),
            ShopSuperBonusRewardType.Glowbit => CreatePet(IPetInfo.PetType.PetFoodExp),
            ShopSuperBonusRewardType.DiamondX100 => new WSRewardData(ItemInfo.ItemID.diamond, 100),
            ShopSuperBonusRewardType.Gold => new WSRewardData(ItemInfo.ItemID.gold, GoldPrize),
            ShopSuperBonusRewardType.DiamondX50 => new WSRewardData(ItemInfo.ItemID.diamond, 50),
            _ => null,
        };

    private WSRewardData? CreatePet(IPetInfo.PetType petType) =>
        UtilitiesForWebserviceOffline.CreateRewardPet(petType, Stars, stream);

    private WSRewardData? RollPet()
    {
        // The entries are cloned because their weights change below. Changes to the shared
        // configuration would pile up from roll to roll.
        var pool = info.poolPets.ConvertAll(entry => entry.Clone());
        var purchases = Save.shopData.dailyShopV2.buyPetShardHistories;
        foreach (var entry in pool)
        {
            // Holds for each pet when myVudidodu is null, too. Both bonuses can apply: a weight of
            // 10 with bonuses of 5 and 20 becomes 35.
            if (Save.vudidoduData.myVudidodu?.Contains(entry.petType) != true)
                entry.weight += info.petNotUnlockedBonusWeight;
            if (purchases.Exists(bought => bought.petType == entry.petType && bought.quantity >= ManyPetShards))
                entry.weight += info.petPlayerBuyShardBonusWeight;
        }
        return Weightable.Randomize(pool, stream) is { } picked ? CreatePet(picked.petType) : null;
    }

    private WSRewardData? RollEquipment()
    {
        var pool = info.poolEquipments.ConvertAll(entry => entry.Clone());
        // The weight is multiplied here, so a multiplier below 1 makes unlocked equipment rarer
        // and one above 1 makes it likelier.
        foreach (var entry in pool.Where(entry => Save.inventoryData.unlockedEquipments.Contains(entry.itemId)))
            entry.weight *= info.unlockedEquipmentWeightMultiplier;

        return Weightable.Randomize(pool, stream) is { } picked
            ? UtilitiesForWebserviceOffline.CreateRewardEquipment(picked.itemId, Rarity.Legendary, stream)
            : null;
    }

    private WSRewardData? RollSoulstones()
    {
        var pool = info.poolMountSoulstones.ConvertAll(entry => entry.Clone());
        var purchases = Save.shopData.dailyShopV2.buyMountSoulstoneHistories;
        foreach (var entry in pool)
        {
            var mount = Save.mountData.GetMountDetail(entry.mountType);
            // A mount that the stones held could already summon gets no bonus, nor does one
            // without details.
            if (mount is { hasSummoned: false } && mount.soulStone < mount.numSoulStonesNeedToSummon)
                entry.weight += info.mountNotUnlockedBonusWeight;
            // The history adds up from purchase to purchase, and the limit itself counts: 30
            // stones earn the bonus, 29 do not.
            if (purchases.Exists(bought => bought.mountType == entry.mountType && bought.quantity >= ManySoulstones))
                entry.weight += info.mountPlayerBuySoulstoneBonusWeight;
        }
        return Weightable.Randomize(pool) is { } picked
            ? new WSRewardData(ItemInfo.ItemIdFromMountType(picked.mountType), SoulstonePrize)
            : null;
    }
}
