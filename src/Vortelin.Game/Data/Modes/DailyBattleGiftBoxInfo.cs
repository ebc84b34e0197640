namespace Vortelin.Game;

/// <summary>The gift box that endless battles fill a few times a day. Its ranges include both ends.</summary>
public sealed class DailyBattleGiftBoxInfo
{
    /// <summary>Boxes per day.</summary>
    public int max = 3;

    /// <summary>Points that fill one box.</summary>
    public int limitPoint = 500;
    public Vector2Int goldRange;
    public Vector2Int diamondRange;
    public Vector2Int soulstoneRange;
    public float soulstoneWeight;
    public float equipmentWeight;
    public List<EquipmentRarityWeight> equipmentRarities = [];
    public List<RewardEquipmentCollectInfo> poolRewardEquipment = [];

    /// <summary>Gold, perhaps diamonds, and either soul stones or a piece of equipment.</summary>
    public List<WSRewardData> GenerateRewards()
    {
        List<WSRewardData> rewards = [new(ItemInfo.ItemID.gold, Draw(goldRange))];
        if (Draw(diamondRange) is > 0 and var diamonds)
            rewards.Add(new(ItemInfo.ItemID.diamond, diamonds));

        if (Rng.Range(0f, soulstoneWeight + equipmentWeight) < soulstoneWeight)
            rewards.Add(new(IMountInfo.DrawSoulStone(), Draw(soulstoneRange)));
        else if (DrawEquipment() is { } equipment)
            rewards.Add(equipment);
        return rewards;
    }

    /// <summary>A weighted draw from the pool; <c>none</c> when it is empty.</summary>
    public ItemInfo.ItemID GetEquipmentType() =>
        WeightedPick.From(poolRewardEquipment, entry => entry.weight)?.equipmentType ?? ItemInfo.ItemID.none;

    private static int Draw(Vector2Int range) => Rng.Range(range.x, range.y + 1);

    private WSRewardData? DrawEquipment()
    {
        var rarity = Weightable.Randomize(equipmentRarities)?.rarity ?? Rarity.Common;
        return UtilitiesForWebserviceOffline.CreateRewardEquipment(GetEquipmentType(), rarity);
    }
}
