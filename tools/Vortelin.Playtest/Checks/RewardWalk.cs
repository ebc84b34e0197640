/*
 * Follows the fields and collections of the given roots by reflection and gathers pairs of item
 * and quantity. Over starts a fresh walk, visits each root and filters the result. Visit calls
 * itself for whatever an object holds, and stops at the reward types it knows, whose pairs go into
 * a shared set. A second set remembers visited objects, so that circular references come to an
 * end.
 */
using System.Reflection;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

/// <summary>Finds every item reward, with its quantity, in whatever an object refers to.</summary>
internal sealed class RewardWalk
{
    /// <summary>
    /// DeclaredOnly, as Visit climbs to the base types itself. It has to, because GetFields on a
    /// derived type leaves out the private fields of its bases.
    /// </summary>
    private const BindingFlags Fields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What pools name in place of an item: nothing, or one that the entry describes.</summary>
    private static readonly ItemID[] StandIns =
    [
        ItemID.none,
        ItemID.TargetEquipment,
        ItemID.TargetPet,
        ItemID.TargetMount,
    ];

    /// <summary>
    /// Compares by reference, so two records that merely equal each other are both visited.
    /// </summary>
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<(ItemID Id, int Quantity)> found = [];

    public static IReadOnlySet<(ItemID Id, int Quantity)> Over(params ReadOnlySpan<object> roots)
    {
        var walk = new RewardWalk();
        foreach (var root in roots)
            walk.Visit(root);
        // Done once at the end, so that the cases of Visit can add whatever they find.
        walk.found.RemoveWhere(stack => StandIns.Contains(stack.Id) || stack.Quantity < 1);
        return walk.found;
    }

    private void Visit(object? thing)
    {
        if (thing is null or string or Node or Sprite || thing.GetType().IsPrimitive || !seen.Add(thing))
            return;
        // The first case that fits wins and returns, so the fields of a known reward are not
        // walked as well.
        switch (thing)
        {
            case StackableItemData stack:
                found.Add((stack.infoId, stack.quantity));
                return;
            case RewardInfo reward:
                found.Add((reward.reward, reward.quantity));
                return;
            case MissionRewardInfo reward:
                // A mission, an achievement or a talk asks nobody to choose.
                if (RewardRules.FateOf(reward.item) == RewardFate.Chosen)
                    Log.Missing("a way to choose", $"{reward.item}, which a mission, an achievement or a talk gives");
                // Added even after the complaint above, so the caller still gets the stack.
                found.Add((reward.item, reward.numberOfRewardItem));
                return;
            case EventRewardData reward:
                found.Add((reward.rewardId, reward.quantity));
                return;
            case ItemWithWeight goods:
                found.Add((goods.ItemID, goods.Quantity));
                return;
            case ItemDailyShopPackInfo slot:
                // Takes the converted pool of every index instead of the raw fields. A pool that
                // is null adds nothing.
                var pools = Enumerable
                    .Range(0, slot.randomPools.Count)
                    .SelectMany(pack => slot.GetConvertedPool(pack) ?? []);
                found.UnionWith(pools.Select(entry => (entry.itemInfoId, entry.quantity)));
                return;
            case EventRoadGiftPathItem node:
                // Two parallel lists, paired by position: ids [a, b] with quantities [1, 3] give
                // (a, 1) and (b, 3). Zip drops what has no partner.
                found.UnionWith(node.GetConvertedPool().SelectMany(row => row.listItemId.Zip(row.listItemQuantity)));
                return;
            case EventSubmarineVolcanoPackLevelInfo pack:
                Visit(pack.rewards);
                return;
            // Has to precede IEnumerable, which dictionaries implement too. Their entries would
            // then be visited as pairs of a System type, where the walk stops. Keys are not
            // visited.
            case IDictionary dictionary:
                foreach (object? value in dictionary.Values)
                    Visit(value);
                return;
            case IEnumerable items:
                foreach (object? item in items)
                    Visit(item);
                return;
        }
        // Ends at the first type outside this exact namespace, so objects of the platform are not
        // searched.
        for (var type = thing.GetType(); type is { Namespace: "Vortelin.Game" }; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Fields))
                Visit(field.GetValue(thing));
        }
    }
}
