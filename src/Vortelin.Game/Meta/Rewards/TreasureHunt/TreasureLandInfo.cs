namespace Vortelin.Game;

public enum TreasureLandType
{
    fire = 0,
    ice = 1,
    wood = 2,
}

/// <summary>One kind of land: how long it takes to mine and what it pays.</summary>
public class TreasureLandInfo
{
    public TreasureLandType type;
    public string nameTerm = "";

    /// <summary>Mining time in seconds.</summary>
    public int time;
    public float defaultMiningPower;

    /// <summary>Three draws, in this order: soul stones, gold, diamonds. The payout relies on it.</summary>
    public List<TreasureLandRewardInfo> defaultReward = [];

    public string nameOfLand => Loc.Get(nameTerm);
}

/// <summary>One reward of a land, drawn by weight when the land is made.</summary>
public class TreasureLandRewardInfo
{
    public List<ItemInfoWithWeight> reward = [];

    public ItemInfo.ItemID GetItemType() =>
        WeightedPick.From(reward, entry => entry.weight)?.reward.id ?? ItemInfo.ItemID.none;
}
