/*
 * Goes through the items three times: for their icons and texts, for the stats of equipment, and
 * for the weights of what gives rewards. The last pass finds its rows by reflection over
 * ListResourceInfo, so a new public field of type RewardCollectInfo is checked without a change
 * here.
 */
using static Vortelin.Game.EquipmentItemStatId;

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
        // The values are thrown away on purpose, as reading these properties is the whole check.
        foreach (var item in items)
            _ = (item.icon, item.myName, item.description);
        // Chosen by id and not by type, so that a row with such an id that isn't an EquipmentInfo
        // is reported too.
        foreach (var item in items.Where(item => $"{item.id}".StartsWith("Equipment_")))
        {
            if (item is not EquipmentInfo { primaryStat.rdValue.max: > 0, poolSecondaryStats.Count: >= 4 })
                Report($"{item.id} needs a $base of equipment-kinds.json and a primaryStat.");
        }
        foreach (var gear in items.OfType<EquipmentInfo>())
        {
            if (gear.poolSecondaryStats.Append(gear.primaryStat).Any(stat => stat.id == MonsterNumberIncrease))
                Report($"{gear.id} can have the stat {MonsterNumberIncrease}, which does nothing.");
        }

        foreach (var kind in typeof(ListResourceInfo).GetFields())
        {
            if (kind.GetValue(GameInformation.instance.listResourceInfo) is not RewardCollectInfo egg)
                continue;
            // Both or neither: a rate above 0 needs exactly 5 weights, and a rate of 0 needs none,
            // so leftover weights are reported as well.
            if (egg.groupRarity.Length != (egg.rewardPetDropRate > 0 ? Rarities : 0))
                Report($"{kind.Name} needs a rewardPetDropRate and {Rarities} weights in groupRarity, or neither.");
            if (egg.gradeEquipmentRateInfo.levelValue.Count != (egg.rewardEquipmentDropRate > 0 ? Rarities : 0))
                Report(
                    $"{kind.Name} needs a rewardEquipmentDropRate and {Rarities} weights in levelValue, or neither."
                );
        }
        return $"{items.Count} items";
    }
}
