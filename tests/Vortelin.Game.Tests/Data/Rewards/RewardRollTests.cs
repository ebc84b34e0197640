/*
 * Checks what reward draws give: the weighted pick itself, the pets and stones from eggs and
 * chests, and the tables they draw from. Where chance can be removed, the weights leave one
 * possible result. Where it cannot, many rolls are made and each must keep the promise of its egg.
 * The expected odds and counts repeat the built-in tables and have to change with them.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class RewardRollTests : GameTest
{
    /// <summary>
    /// Rolls for each egg. A wrong pet that comes up once in a hundred rolls would escape 300 of
    /// them about one time in twenty.
    /// </summary>
    private const int Rolls = 300;

    private static ListResourceInfo Eggs => GameInformation.instance.listResourceInfo;

    /// <summary>
    /// The first weights add up to 3. A draw of 3 must not fall through to the last entry, which
    /// weighs nothing, and a draw of 1 already belongs to the second. Without any positive weight
    /// the result is -1.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 1, 2, 0 }, 3, 1)]
    [InlineData(new float[] { 1, 2, 0 }, 1, 1)]
    [InlineData(new float[] { 0, 1 }, 0, 1)]
    [InlineData(new float[] { 0, 0 }, 0, -1)]
    public void A_pick_lands_on_a_positive_weight_even_at_the_ends_of_the_draw(
        float[] weights,
        float draw,
        int expected
    ) => Assert.Equal(expected, WeightedPick.IndexAt(weights, weight => weight, draw));

    [Fact]
    public void Every_pet_egg_always_gives_a_pet_of_the_stars_and_element_it_promises()
    {
        foreach (var egg in Eggs.All.Where(roll => roll.rewardPetDropRate > 0))
        {
            var pets = Enumerable.Range(0, Rolls).Select(_ => egg.GetPetType()?.pet?.petType ?? IPetInfo.PetType.None);
            Assert.All(
                pets.Select(GameInformation.instance.GetPetInfo),
                pet =>
                    Assert.True(
                        pet != null
                            && egg.groupRarity[pet.rarityValue - 1] > 0
                            && pet.element == (egg.petElement ?? pet.element)
                    )
            );
        }
    }

    [Fact]
    public void The_festival_egg_keeps_its_odds_without_star_groups()
    {
        var pool = Eggs.shopEvent21EggRewardInfo.poolRewardPet;
        var byStars = pool.ToLookup(
            entry => GameInformation.instance.GetPetInfo(entry.petType)?.rarityValue,
            entry => entry.weight
        );

        // A lookup gives an empty group for a missing key, so stars without pets add up to 0.
        // Rounding absorbs float errors in the sums.
        Assert.Equal([0, 0, 82, 16, 2], Enumerable.Range(1, 5).Select(stars => Math.Round(byStars[stars].Sum())));
    }

    [Fact]
    public void A_soul_chest_splits_its_stones_and_falls_back_to_the_nearest_grade()
    {
        // Fixes the quantity at 10 for three types of stone. Each gets 10 / 3 = 3, and the
        // remaining one is not given out.
        SetRemoteValues(
            """
            { "shipShardChestReward": "{\"numTypePerOpen\":3,\"gradeRateInfo\":{\"levelValue\":[1]},\"quantityInfo\":{\"value\":[{\"weight\":1,\"rdValue\":{\"min\":10,\"max\":10}}]}}" }
            """
        );

        var stones = Eggs.shipShardChest1RewardInfo.GetShipShard(overrideRarity: [0, 0, 0, 0, 100, 0]);

        Assert.Equal([3, 3, 3], stones.Select(stone => stone.quantity));
        Assert.Equal(
            [3, 1, 1],
            stones.Select(stone => GameInformation.instance.GetMountInfoByItemId(stone.shipShard)?.basicLevelEvolution)
        );
        // The first stone already differs from these two by its grade, so this makes all three
        // different.
        Assert.NotEqual(stones[1].shipShard, stones[2].shipShard);
    }

    /// <summary>
    /// Entry 11 weighs nothing, which makes entry 12 certain. Empty or unreadable text falls back
    /// to the first stone.
    /// </summary>
    [Theory]
    [InlineData("11:0/12:5", ItemID.SoulStone_Brivel_02)]
    [InlineData("", ItemID.SoulStone_Brivel_00)]
    [InlineData("nonsense", ItemID.SoulStone_Brivel_00)]
    public void A_soul_stone_is_drawn_from_its_weight_text(string weights, ItemID expected) =>
        Assert.Equal(expected, new RewardCollectInfo { RewardSouldStoneWeight = weights }.GetRandomSoulStoneByWeight());

    [Fact]
    public void The_built_in_shard_pool_leaves_out_what_has_no_weight()
    {
        var wheel = new LuckyWheelInfo();
        wheel.GetMyPoolPetShardInfo();
        Assert.Equal(
            (ItemID.Shard_Riroravu_02, 44f),
            (wheel.myPoolPetShard[0].petShardInfoId, wheel.myPoolPetShard[0].weight)
        );
        Assert.Equal(43, wheel.myPoolPetShard.Count);
    }

    [Fact]
    public void Changing_a_deep_copy_leaves_the_table_alone()
    {
        // The change is made inside a nested list, where a shallow copy would still share its
        // entries with the table.
        Eggs.shopRareEquipmentEggRewardInfo.DeepCopy().poolRewardEquipment[0].weight = 99;

        Assert.All(Eggs.shopRareEquipmentEggRewardInfo.poolRewardEquipment, entry => Assert.Equal(1, entry.weight));
    }
}
