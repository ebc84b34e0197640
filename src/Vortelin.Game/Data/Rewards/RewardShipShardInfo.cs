namespace Vortelin.Game;

/// <summary>The roll of a soul-stone chest. Its grades are the mounts' stars at summoning.</summary>
public class RewardShipShardInfo
{
    /// <summary>How many mounts share the stones of one opening.</summary>
    public int numTypePerOpen;

    /// <summary>1 when a mount may come up twice in one opening.</summary>
    public int allowDuplicate;
    public GradeRateInfo gradeRateInfo = new();
    public QuantityRewardInfo quantityInfo = new();
}

/// <summary>The soul stones of one mount out of a chest.</summary>
public class ResultShipShardRandom
{
    public int star;
    public ItemInfo.ItemID shipShard;
    public int quantity;

    public WSRewardData ToReward() => new(shipShard, quantity);
}
