namespace Vortelin.Playtest;

/// <summary>
/// Every item has its icon and texts, whose paths follow from its id, so no table spells them out. Eggs and chests weigh
/// each rarity that they could hold.
/// </summary>
internal sealed class ItemCheck : ContentCheck
{
    private const int Rarities = 5;

    public override string Run()
    {
        var items = GameInformation.instance.itemInfos;
        foreach (var item in items)
            _ = (item.icon, item.myName, item.description);

        foreach (var kind in typeof(ListResourceInfo).GetFields())
        {
            if (kind.GetValue(GameInformation.instance.listResourceInfo) is not RewardCollectInfo egg)
                continue;
            if (egg.rewardPetDropRate > 0 && egg.groupRarity.Length != Rarities)
                Report($"{kind.Name} must weigh pets of 1 to {Rarities} stars in groupRarity.");
            if (egg.rewardEquipmentDropRate > 0 && egg.gradeEquipmentRateInfo.levelValue.Count != Rarities)
                Report($"{kind.Name} must weigh all {Rarities} grades of equipment in levelValue.");
        }
        return $"{items.Count} items";
    }
}
