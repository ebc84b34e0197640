/*
 * Rolls one bought egg or chest on a private copy of its reward table. CreateRewardsWhenBuyEgg
 * lets the live events adjust that copy, counts the roll in the saved guarantee counters, and
 * passes both to RollShipShards, RollEquipment or RollPet. Each of these honours a due guarantee
 * and then resets the counters of the stars that came out.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Rolling a bought egg or chest, with the live events' weights and the star guarantees.
public static partial class UtilitiesForWebserviceOffline
{
    /// <summary>The contents of one bought egg or chest. The caller credits them and saves.</summary>
    /// <param name="useGuarantee">Whether the roll counts towards a guaranteed star; a shard chest's always does.</param>
    public static List<WSRewardData> CreateRewardsWhenBuyEgg(
        ItemID chestId,
        SeededRandom? randomizer,
        bool useGuarantee
    )
    {
        var isSold = ItemInfo.IsChestInShop(chestId) || chestId is ItemID.petEgg3 or ItemID.equipmentEgg3;
        // The events change weights, which must not reach the designer's table.
        if (!isSold || ContentsOf(chestId)?.DeepCopy() is not { } contents)
            return [];

        if (Data.metaEvent_06_Data is { IsInForce: true } changedPools)
            changedPools.SetUpRewardCollectInfoAgain(contents, chestId);
        var hasPetPity = ApplyPity(Data.metaEvent_21_Data, contents);

        if (ItemInfo.IsShipShardChest(chestId))
            return RollShipShards(contents, StarGuarantees.CountRoll(chestId), randomizer);

        // CountRoll raises the saved counters at once, before anything is drawn, so it must run
        // once per roll. A counter at 9 with openNeed 10 becomes 10 and is due in this very roll.
        var guarantees = useGuarantee ? StarGuarantees.CountRoll(chestId) : StarGuarantees.None;
        var reward = ItemInfo.IsItemAnEquipmentEgg(chestId)
            ? RollEquipment(contents, guarantees, randomizer)
            : RollPet(contents, guarantees, hasPetPity, randomizer);
        return reward == null ? [] : [reward];
    }

    /// <summary>
    /// Changes contents in place, so it has to run before the draw. False means that no event takes
    /// rolls and contents is untouched.
    /// </summary>
    private static bool ApplyPity(IPityEvent? featured, RewardCollectInfo contents)
    {
        if (featured is not { TakesRolls: true })
            return false;
        featured.ApplyWeightModifier();
        featured.LoadWeightData(contents);
        return true;
    }

    private static List<WSRewardData> RollShipShards(
        RewardCollectInfo contents,
        StarGuarantees guarantees,
        SeededRandom? randomizer
    )
    {
        var shards = contents.GetShipShard(randomizer, guarantees.Due?.CreateRarityArray());
        foreach (var shard in shards)
            guarantees.ResetStar(shard.star);
        // Sent after the resets, so that listeners find the final counters.
        EventSystemServiceStatic.DispatchAll(EventNames.UpdateChestShipShardGuarantee);
        return shards.ConvertAll(shard => shard.ToReward());
    }

    private static WSRewardData? RollPet(
        RewardCollectInfo contents,
        StarGuarantees guarantees,
        bool hasPity,
        SeededRandom? randomizer
    )
    {
        // A due guarantee goes before the event's draw, which takes no rarity array and so
        // couldn't honour it.
        var drawn =
            hasPity && guarantees.Due == null
                ? new WSPetDetail
                {
                    petType = contents.GetPetTypeEvent21(randomizer),
                    levelEvolution = NaturalEvolution,
                }
                : contents.GetPetType(randomizer, guarantees.Due?.CreateRarityArray())?.pet;
        // Leaving here resets nothing, so a due guarantee stays due for the next roll.
        if (drawn == null || drawn.petType == IPetInfo.PetType.None)
            return null;

        var reward = CreateRewardPet(drawn.petType, drawn.levelEvolution, randomizer);
        if (reward?.pet is { } pet)
            guarantees.ResetStar(pet.levelEvolution);
        return reward;
    }

    private static WSRewardData? RollEquipment(
        RewardCollectInfo contents,
        StarGuarantees guarantees,
        SeededRandom? randomizer
    )
    {
        var kind = ApplyPity(Data.metaEvent_22_Data, contents)
            ? contents.GetEquipmentTypeEvent21(randomizer)
            : contents.GetEquipmentType(randomizer);
        var reward = CreatePiece(kind, contents, guarantees.Due?.star, randomizer);
        // Undoes the shift in CreatePiece: a due star of 5 gives (Rarity)4, and adding 1 resets
        // the counters for star 5.
        if (reward?.equipment is { } piece)
            guarantees.ResetStar((int)piece.rarity + 1);
        return reward;
    }
}
