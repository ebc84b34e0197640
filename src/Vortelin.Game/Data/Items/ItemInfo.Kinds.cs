/*
 * Sorts item ids into families and converts between the ids of items, pets and mounts, working on
 * the numbers behind the enums. ItemTypeForId is the central rule: the record's ItemType property
 * reads it, and through that OnLoaded picks the icon folder. The conversions shift a number by a
 * fixed offset and name the exceptions one by one. Renumbering an id, or adding one inside a
 * range, therefore changes its family or its partner without any change here.
 */
namespace Vortelin.Game;

public partial class ItemInfo
{
    /// <summary>
    /// The distance between a shard's number and its pet's. One offset serves every ordinary pet,
    /// so both enums must list them in the same order with the same gaps.
    /// </summary>
    private const int PetShardOffset = (int)ItemID.Shard_Riroravu_00 - (int)IPetInfo.PetType.Pet_00;
    private const int SoulStoneOffset = (int)ItemID.SoulStone_Brivel_00 - (int)IMountInfo.MountType.Brivel_00;

    /// <summary>
    /// The ranges go by hundreds, with the lower bound included and the upper one not: 199 is a
    /// weapon, 200 is clothes, and 450 falls in a gap and becomes Other. The pet food shards are
    /// asked about last, because they count as shards whatever their number.
    /// </summary>
    public static ItemType ItemTypeForId(ItemID id) =>
        (int)id switch
        {
            >= 10 and < 100 => ItemType.MountSoulStone,
            >= 100 and < 200 => ItemType.Weapon,
            >= 200 and < 300 => ItemType.Clothes,
            >= 300 and < 400 => ItemType.Jewelry,
            >= 500 and < 600 => ItemType.Letter,
            >= 1000 and < 1100 => ItemType.Egg,
            >= 2000 and < 2100 => ItemType.PetShard,
            _ => IsPetFoodShard(id) ? ItemType.PetShard : ItemType.Other,
        };

    /// <summary>Nothing in the game uses it at present.</summary>
    public static ItemID ItemIdFromPetType(IPetInfo.PetType petType) =>
        petType switch
        {
            IPetInfo.PetType.PetFoodExp => ItemID.Shard_Riroravu_PetFoodExp,
            IPetInfo.PetType.PetFoodSkill => ItemID.Shard_Riroravu_PetFoodSkill,
            _ => (ItemID)((int)petType + PetShardOffset),
        };

    /// <summary>
    /// Food shards are matched by name as the offset does not hold for them. Nothing checks that
    /// the id is a shard, so any other item yields a number that may match no pet.
    /// </summary>
    public static IPetInfo.PetType PetTypeFromItemId(ItemID id) =>
        id switch
        {
            ItemID.Shard_Riroravu_PetFoodExp => IPetInfo.PetType.PetFoodExp,
            ItemID.Shard_Riroravu_PetFoodSkill => IPetInfo.PetType.PetFoodSkill,
            _ => (IPetInfo.PetType)((int)id - PetShardOffset),
        };

    /// <summary>True for the soul stones of the ordinary mounts, which are numbered alike.</summary>
    public static bool IsSoulStoneOfMount(ItemID id) =>
        id is >= ItemID.SoulStone_Brivel_00 and <= ItemID.SoulStone_Brivel_09;

    /// <summary>
    /// The shifted number is accepted only if it lands among the ordinary stones. A mount outside
    /// them gets the first stone, except the legendary one named here.
    /// </summary>
    public static ItemID ItemIdFromMountType(IMountInfo.MountType mountType) =>
        (ItemID)((int)mountType + SoulStoneOffset) is var stone && IsSoulStoneOfMount(stone) ? stone
        : mountType == IMountInfo.MountType.BrivelLegendary_06 ? ItemID.mountLegendary00SoulStone
        : ItemID.SoulStone_Brivel_00;

    /// <summary>The mount of a soul stone; the first mount for any other item.</summary>
    public static IMountInfo.MountType MountTypeFromItemId(ItemID id) =>
        IsSoulStoneOfMount(id) ? (IMountInfo.MountType)((int)id - SoulStoneOffset) : IMountInfo.MountType.Brivel_00;

    public static bool IsItemAConsumable(ItemID id) => id is ItemID.ConsumableSpecialSkill or ItemID.ConsumableX2Exp;

    public static bool IsItemAPerk(ItemID id) =>
        id is >= ItemID.GoldPerk and <= ItemID.IncreaseUpgradeEquipmentSuccessRatePerk;

    /// <summary>
    /// Excludes only the empty id and perks; currencies, eggs and packs all pass.
    /// </summary>
    public static bool IsItemACollectibleReward(ItemID id) => id != ItemID.none && !IsItemAPerk(id);

    /// <summary>True for the four eggs that hatch in the nest.</summary>
    public static bool IsItemAnEgg(ItemID id) => id is >= ItemID.silverEgg and <= ItemID.SuperMagicalEgg;

    public static bool IsItemAnEquipmentEgg(ItemID id) =>
        id is ItemID.equipmentEgg1 or ItemID.equipmentEgg2 or ItemID.equipmentLegendaryEgg or ItemID.equipmentEgg3;

    public static bool IsItemSelectableSoulstone(ItemID id) => id == ItemID.RandomSoulStone;

    public static bool IsItemAPetShard(ItemID id) => ItemTypeForId(id) == ItemType.PetShard;

    /// <summary>
    /// The first test is a range, so any id numbered between the two eggs counts as a shop chest
    /// too.
    /// </summary>
    public static bool IsChestInShop(ItemID id) =>
        id is >= ItemID.petEgg1 and <= ItemID.equipmentEgg2 || IsShipShardChest(id);

    public static bool IsShipShardChest(ItemID id) => id == ItemID.shipShardChest1;

    private static bool IsPetFoodShard(ItemID id) =>
        id is ItemID.Shard_Riroravu_PetFoodExp or ItemID.Shard_Riroravu_PetFoodSkill;
}
