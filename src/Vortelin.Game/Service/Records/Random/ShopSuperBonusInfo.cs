namespace Vortelin.Game;

/// <summary>The tuning of the shop's weekly super-bonus roll.</summary>
public class ShopSuperBonusInfo
{
    public TicketEarnedPerEgg ticketEarnedPerEgg = new();

    /// <summary>The tickets that each roll in turn needs.</summary>
    public List<int> ticketRequiredForRolling = [];
    public List<ShopSuperBonusRewardInfo> rewardInfos = [];
    public float petNotUnlockedBonusWeight;
    public float petPlayerBuyShardBonusWeight;
    public List<PetTypeAndWeight> poolPets = [];
    public float mountNotUnlockedBonusWeight;
    public float mountPlayerBuySoulstoneBonusWeight;
    public List<MountTypeAndWeight> poolMountSoulstones = [];
    public float unlockedEquipmentWeightMultiplier;
    public List<ItemIdAndWeight> poolEquipments = [];
}

/// <summary>The super-bonus tickets that each kind of purchase earns.</summary>
public class TicketEarnedPerEgg
{
    public int videoEgg;
    public int equipmentChest;
    public int petEgg;
}

/// <summary>One kind of super-bonus reward in the weighted draw.</summary>
public class ShopSuperBonusRewardInfo : Weightable
{
    public ShopSuperBonusRewardType rewardType;
}

/// <summary>The kinds of super-bonus reward.</summary>
public enum ShopSuperBonusRewardType
{
    Pet5Star = 0,
    Equipment5Star = 1,
    LegendaryChestOrEgg = 2,
    Dadovuv = 3,
    Soulstone = 4,
    Glowbit = 5,
    DiamondX100 = 6,
    Gold = 7,
    DiamondX50 = 8,
}
