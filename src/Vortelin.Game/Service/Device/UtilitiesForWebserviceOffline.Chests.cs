/*
 * Turns an egg or chest into the rewards inside it; crediting and saving them is left to callers
 * such as RewardClaim. ContentsOf finds an item's reward table, and DrawPet or CreatePiece draws
 * from it. Opened items come through GetOpenRewardData, which picks a random stream or a fixed
 * pet, while nest eggs go through CreateRewardsWhenOpenEgg with the caller's randomizer. An item
 * without a table yields null or an empty list.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Opening eggs and chests that the player already has: no events and no guarantees count here.
public static partial class UtilitiesForWebserviceOffline
{
    private const int RarePetPoolWeight = 10;
    private const int RarePetStars = 4;

    /// <summary>The pet or piece in one egg or chest; null when the item doesn't open or was empty.</summary>
    public static WSRewardData? GetOpenRewardData(ItemID itemId) =>
        itemId switch
        {
            ItemID.petEgg1 or ItemID.petEgg2 => OpenChest(itemId, RandomProvider.ShopEgg),
            ItemID.equipmentEgg1 or ItemID.equipmentEgg2 => OpenChest(itemId, RandomProvider.ShopEquipment),
            ItemID.petLegendaryEgg => OpenChest(itemId, RandomProvider.MailBoxLegendaryEgg),
            ItemID.equipmentLegendaryEgg => OpenChest(itemId, RandomProvider.MailBoxLegendaryChest),
            ItemID.petEggFire or ItemID.petEggWood or ItemID.petEggWater => OpenChest(itemId),
            ItemID.petEgg3 or ItemID.equipmentEgg3 => OpenChest(itemId),
            ItemID.Glowbit => CreateRewardPet(IPetInfo.PetType.PetFoodExp, 1),
            ItemID.Glowbit3 => CreateRewardPet(IPetInfo.PetType.PetFoodExp, 3),
            ItemID.Glowbit4 => CreateRewardPet(IPetInfo.PetType.PetFoodExp, 4),
            ItemID.Glowbit5 => CreateRewardPet(IPetInfo.PetType.PetFoodExp, 5),
            ItemID.Dadovuv => CreateRewardPet(IPetInfo.PetType.PetFoodSkill, 1),
            ItemID.PetRare10 => DrawRarePet(),
            _ => null,
        };

    /// <summary>Opens every unit of an item reward.</summary>
    public static List<WSRewardData> GetOpenRewardDatas(WSRewardData rewardData)
    {
        var opened = new List<WSRewardData>();
        // Each unit is drawn on its own, and a draw that gives null is skipped, so three eggs give
        // at most three rewards. A reward that is no item, or a quantity of 0, gives an empty
        // list.
        for (var i = 0; rewardData.AsItem is { } stack && i < stack.quantity; i++)
        {
            // One such chest holds a list of shards, which the single result of GetOpenRewardData
            // can't carry. The two nulls mean no stream and no forced rarity.
            if (ItemInfo.IsShipShardChest(stack.infoId))
                opened.AddRange(
                    Info.listResourceInfo.shipShardChest1RewardInfo.GetShipShard(null, null)
                        .Select(shard => shard.ToReward())
                );
            else if (GetOpenRewardData(stack.infoId) is { } content)
                opened.Add(content);
        }
        return opened;
    }

    /// <summary>The contents of an egg hatched in the nest: items, then soulstones, then a pet.</summary>
    public static List<WSRewardData> CreateRewardsWhenOpenEgg(EggSlotData _eggData, SeededRandom? randomizer)
    {
        var rewards = new List<WSRewardData>();
        if (!ItemInfo.IsItemAnEgg(_eggData.egg) || ContentsOf(_eggData.egg) is not { } contents)
            return rewards;

        // A chance of 0 returns before drawing, so it uses up no number of the randomizer. With
        // 25, a draw of 24.9 drops and 25 doesn't.
        bool Drops(float percent) => percent > 0 && randomizer.Range(0f, 100f) < percent;

        // The filter is lazy: each item's drop roll comes just before its amount is drawn.
        // Filtering into a list first would reorder the draws and change what a given seed yields.
        foreach (var extra in contents.mainRewardItem.Where(extra => Drops(extra.rewardItemDropRate)))
        {
            // Adding 1 comes before the cut to a whole number: min 1 and max 3 ask for Range(1,
            // 4). An amount of 0 adds no reward.
            var amount = randomizer.Range((int)extra.rewardItemRdValue.min, (int)(extra.rewardItemRdValue.max + 1));
            if (amount > 0)
                rewards.Add(new WSRewardData(extra.itemType, amount));
        }
        // The roll stands before the mount check, so it is drawn even for an egg without a mount;
        // swapping them would shift the later draws.
        if (Drops(contents.rewardSoulStoneDropRate) && _eggData.mountType != IMountInfo.MountType.None)
        {
            // Without a weight list the stone belongs to the mount stored with the egg, which
            // PlaceNestEggs takes from the player's current mount.
            var soulStone = string.IsNullOrEmpty(contents.RewardSouldStoneWeight)
                ? ItemInfo.ItemIdFromMountType(_eggData.mountType)
                : contents.GetRandomSoulStoneByWeight();
            var range = contents.rewardSoulStoneRdValue;
            rewards.Add(new WSRewardData(soulStone, randomizer.Range((int)range.min, (int)range.max)));
        }
        if (DrawPet(contents, randomizer) is { } pet)
            rewards.Add(pet);
        return rewards;
    }

    /// <summary>What a single egg or chest turns into when it is given; null for anything that is handed over as it is.</summary>
    internal static WSRewardData? OpenIfSingle(WSRewardData reward) =>
        reward.AsItem is { quantity: 1 } egg && RewardRules.FateOf(egg.infoId) == RewardFate.Opened
            ? GetOpenRewardData(egg.infoId)
            : null;

    /// <summary>The pet that a <see cref="ItemID.PetRare10"/> turns out to be.</summary>
    private static WSRewardData? DrawRarePet()
    {
        // The weight only selects the candidates here; the pick among them goes by index. At least
        // one entry must match, as an empty pool has nothing to index.
        var pool = Info.shopInfo.superBonusInfo.poolPets.FindAll(pet => (int)pet.weight == RarePetPoolWeight);
        return CreateRewardPet(pool[Rng.Range(0, pool.Count)].petType, RarePetStars);
    }

    /// <summary>Draws the pet or piece of any egg or chest from the named stream, or from the shared generator.</summary>
    internal static WSRewardData? OpenChest(ItemID id, string? streamName = null)
    {
        // ContentsOf does have a table for shipShardChest1, so without this check such a chest
        // would go on to a pet or piece draw.
        if (ItemInfo.IsShipShardChest(id) || ContentsOf(id) is not { } contents)
            return null;
        var randomizer = streamName == null ? null : RandomProvider.Stream(streamName);
        return ItemInfo.IsItemAnEquipmentEgg(id)
            ? CreatePiece(contents.GetEquipmentType(randomizer), contents, null, randomizer)
            : DrawPet(contents, randomizer);
    }

    /// <summary>
    /// Only the pet's type is taken from the draw; the evolution level is set to NaturalEvolution,
    /// unlike RollPet, which keeps the drawn level. Gives null when the table yields no pet.
    /// </summary>
    private static WSRewardData? DrawPet(RewardCollectInfo contents, SeededRandom? randomizer) =>
        contents.GetPetType(randomizer, null)?.AsPet is { } drawn
            ? CreateRewardPet(drawn.petType, NaturalEvolution, randomizer)
            : null;

    private static WSRewardData? CreatePiece(
        ItemID kind,
        RewardCollectInfo contents,
        int? forcedGrade,
        SeededRandom? randomizer
    )
    {
        if (kind == ItemID.none)
            return null;
        // A forced grade, which RollEquipment passes for a due guarantee, skips the grade draw.
        // Grades start at 1 and Rarity at 0, so grade 5 becomes (Rarity)4.
        var grade = forcedGrade ?? contents.gradeEquipmentRateInfo.GetGrade(randomizer);
        return CreateRewardEquipment(kind, (Rarity)(grade - 1), randomizer);
    }

    /// <summary>
    /// Hands out the shared table itself, so a caller that changes weights must copy it first, as
    /// CreateRewardsWhenBuyEgg does. Callers take null as nothing to open.
    /// </summary>
    private static RewardCollectInfo? ContentsOf(ItemID id)
    {
        var tables = Info.listResourceInfo;
        return id switch
        {
            ItemID.petEgg1 => tables.shopNormalPetEggRewardInfo,
            ItemID.petEgg2 => tables.shopRarePetEggRewardInfo,
            ItemID.petEgg3 => tables.shopEvent21EggRewardInfo,
            ItemID.equipmentEgg1 => tables.shopNormalEquipmentEggRewardInfo,
            ItemID.equipmentEgg2 => tables.shopRareEquipmentEggRewardInfo,
            ItemID.equipmentEgg3 => tables.shopEvent21EquipmentEggRewardInfo,
            ItemID.shipShardChest1 => tables.shipShardChest1RewardInfo,
            ItemID.petLegendaryEgg => tables.legendaryPetEggRewardInfo,
            ItemID.equipmentLegendaryEgg => tables.legendaryEquipmentEggRewardInfo,
            ItemID.petEggFire => tables.fireEggRewardInfo,
            ItemID.petEggWood => tables.woodEggRewardInfo,
            ItemID.petEggWater => tables.waterEggRewardInfo,
            ItemID.silverEgg => tables.silverEggRewardInfo,
            ItemID.goldEgg => tables.goldEggRewardInfo,
            ItemID.MagicalEgg => tables.magicalEggRewardInfo,
            ItemID.SuperMagicalEgg => tables.superMagicalEggRewardInfo,
            _ => null,
        };
    }
}
