namespace Vortelin.Game;

/// <summary>An item that an egg gives with its own chance.</summary>
public class RewardItemCollectInfo
{
    public ItemInfo.ItemID itemType;

    /// <summary>In percent.</summary>
    public float rewardItemDropRate;
    public RandomValue rewardItemRdValue = new();
}

/// <summary>A pet that an egg can give. Events with pity move its weight from a base by a step for each miss.</summary>
public class RewardPetCollectInfo
{
    public IPetInfo.PetType petType;
    public float weight = 1;
    public float weightBase;
    public float weightDelta;
}

/// <summary>A kind of equipment that a chest can give. Events with pity move its weight as they do a pet's.</summary>
public class RewardEquipmentCollectInfo
{
    public ItemInfo.ItemID equipmentType;
    public float weight = 1;
    public float weightBase;
    public float weightDelta;
}
