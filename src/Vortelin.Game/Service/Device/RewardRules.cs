using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

/// <summary>What becomes of an item that the player is given.</summary>
public enum RewardFate
{
    /// <summary>It is no reward: nothing knows what to do with it.</summary>
    Unknown,

    /// <summary>It counts up in the player's records.</summary>
    Kept,

    /// <summary>What is in it takes its place.</summary>
    Opened,

    /// <summary>It takes a place in the nest, or goes to the mail box while that is full.</summary>
    Nested,

    /// <summary>The player picks what it is, in a popup that also credits it.</summary>
    Chosen,

    /// <summary>It switches something on.</summary>
    Unlocked,
}

/// <summary>The ways to give a reward. They differ in what they leave to the mail box.</summary>
public enum RewardRoute
{
    /// <summary>A claim, a mail, a shop's goods: everything is handed over that will keep.</summary>
    AtOnce,

    /// <summary>The end of a battle, where nobody can be asked to choose.</summary>
    Battle,
    StorePack,
    VideoOffer,
    EventExchange,
    PointExchange,

    /// <summary>A store pack that a mail restores.</summary>
    MailedPack,
}

/// <summary>
/// Decides whether an item is kept, opened or mailed. Every way of giving asks here, so that what arrives by one is not
/// lost by another.
/// </summary>
public static class RewardRules
{
    public static RewardFate FateOf(ItemID id) =>
        id switch
        {
            ItemID.RandomSoulStone => RewardFate.Chosen,
            _ when IsChestInShop(id) => GameInformation.instance.EnableStackChestInShop
                ? RewardFate.Kept
                : RewardFate.Opened,
            (>= ItemID.petLegendaryEgg and <= ItemID.petEggWater)
            or ItemID.petEgg3
            or ItemID.equipmentEgg3
            or ItemID.PetRare10
            or ItemID.Dadovuv
            or ItemID.Glowbit
            or (>= ItemID.Glowbit3 and <= ItemID.Glowbit5) => RewardFate.Opened,
            _ when IsItemAnEgg(id) => RewardFate.Nested,
            ItemID.battlePass or ItemID.endlessModeTicket => RewardFate.Unlocked,
            _ when IsItemAPerk(id) => RewardFate.Unlocked,
            _ when IsCounted(id) => RewardFate.Kept,
            _ => RewardFate.Unknown,
        };

    /// <summary>Whether this version can hand a reward over. One that names nothing counts: there is nothing to lose.</summary>
    public static bool Knows(WSRewardData reward) =>
        reward switch
        {
            { item: { infoId: not ItemID.none } item } => FateOf(item.infoId) != RewardFate.Unknown,
            { pet: { petType: not IPetInfo.PetType.None } pet } => GameInformation.instance.GetPetInfo(pet.petType)
                != null,
            { equipment: { infoId: not ItemID.none } piece } => GameInformation.instance.GetItemInfo(piece.infoId)
                is EquipmentInfo,
            { rewardMount: not IMountInfo.MountType.None } => GameInformation.instance.GetMountInfo(reward.rewardMount)
                != null,
            _ => true,
        };

    public static bool GoesByMail(ItemID id, RewardRoute route) =>
        route switch
        {
            RewardRoute.Battle => FateOf(id) == RewardFate.Chosen,
            RewardRoute.StorePack => FateOf(id) != RewardFate.Opened && !IsFiledAtOnce(id),
            RewardRoute.VideoOffer => !IsCurrency(id) && !(IsChestInShop(id) && FateOf(id) == RewardFate.Kept),
            RewardRoute.EventExchange => IsChestInShop(id) && FateOf(id) == RewardFate.Opened,
            RewardRoute.PointExchange => ItemTypeForId(id) == ItemType.Egg,
            RewardRoute.MailedPack => ItemTypeForId(id) == ItemType.Egg && !IsItemAnEquipmentEgg(id),
            _ => false,
        };

    private static bool IsCurrency(ItemID id) => id is ItemID.gold or ItemID.diamond or ItemID.vipPoint;

    private static bool IsFiledAtOnce(ItemID id) =>
        IsCurrency(id)
        || IsChestInShop(id)
        || id == ItemID.FortuneToken
        || (ItemTypeForId(id) is ItemType.MountSoulStone or ItemType.PetShard && FateOf(id) == RewardFate.Kept);

    private static bool IsCounted(ItemID id) =>
        id
            is ItemID.gold
                or ItemID.goldCollected
                or ItemID.diamond
                or ItemID.exp
                or ItemID.socialPoint
                or ItemID.stamina
                or ItemID.vipPoint
                or ItemID.medal
                or ItemID.SeasonPoint
                or ItemID.bossRaidCoin
                or ItemID.bossRaidTicket
                or ItemID.ConsumableX2Exp
                or ItemID.ConsumableSpecialSkill
                or ItemID.FortuneToken
        || ItemTypeForId(id) is ItemType.MountSoulStone or ItemType.PetShard;
}
