/*
 * Checks the random rewards offered after a battle and in the daily gift box. Randomness is tamed
 * in three ways: ranges with equal ends, weights so lopsided that the draw is all but certain, and
 * enough draws for a statistical bound.
 */
using Kind = Vortelin.Game.GamePlayAdditionalReward.Type;

namespace Vortelin.Tests;

public class BattleRewardTests : GameTest
{
    /// <summary>
    /// 1.25 times 100 is 125, which is lifted to 200. The other rows sit on a half and round to the
    /// even number: 252.5 gives 252 and 353.5 gives 354.
    /// </summary>
    [Theory]
    [InlineData(1.25f, 100, 200)]
    [InlineData(2.5f, 101, 252)]
    [InlineData(3.5f, 101, 354)]
    public void The_gold_offer_comes_first_and_has_a_floor(float factor, int earned, int offered)
    {
        var info = new GamePlayAdditionalRewardInfo { goldRange = new(factor, factor) };

        Assert.Equal(offered, Assert.Single(info.GenerateGoldRewards(earned)).QuantityOf(ItemInfo.ItemID.gold));
        Assert.Equal(3, info.GenerateRewards(earned).Count);
        info.ResetGoldGeneration();
        Assert.Empty(info.GenerateRewards(earned));
    }

    /// <summary>
    /// The egg outweighs the other entry a million to one, so it is practically always drawn first
    /// and has to be replaced. When the pool holds nothing but eggs, the replacement is stamina.
    /// </summary>
    [Theory]
    [InlineData(Kind.Soulstone, "SoulStone_")]
    [InlineData(Kind.Equipment, "Equipment_")]
    [InlineData(Kind.PetShard, "Shard_")]
    [InlineData(Kind.Egg, "stamina")]
    public void An_egg_drawn_too_early_becomes_a_real_reward(Kind other, string expected)
    {
        var info = new GamePlayAdditionalRewardInfo
        {
            additionalRewards =
            [
                new() { type = Kind.Egg, weight = 1e6f },
                new()
                {
                    type = other,
                    weight = 1,
                    min = 1,
                    max = 1,
                },
            ],
        };

        Assert.StartsWith(expected, info.Generate1AdditionReward().GetItemTypeStr());
    }

    /// <summary>
    /// Gold makes one reward. Soul stones add a second, but equipment adds none here, since no
    /// equipment pool is set and the empty draw must be left out.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(0, 1, 1)]
    public void A_gift_box_holds_no_empty_reward(float soulStones, float equipment, int count)
    {
        var box = new DailyBattleGiftBoxInfo
        {
            goldRange = new(5, 5),
            soulstoneWeight = soulStones,
            equipmentWeight = equipment,
        };

        Assert.Equal(count, box.GenerateRewards().Count);
    }

    [Fact]
    public void A_gift_boxs_equipment_is_drawn_by_its_weights()
    {
        var (rare, common) = (ItemInfo.ItemID.Equipment_Weapon_02, ItemInfo.ItemID.Equipment_Weapon_03);
        var box = new DailyBattleGiftBoxInfo
        {
            poolRewardEquipment =
            [
                new() { equipmentType = rare, weight = 1 },
                new() { equipmentType = common, weight = 3 },
                new() { equipmentType = ItemInfo.ItemID.Equipment_Weapon_01, weight = 0 },
            ],
        };

        var drawn = Enumerable.Range(0, 4000).Select(_ => box.GetEquipmentType()).CountBy(kind => kind).ToDictionary();

        // Both counts together make up all draws, so the entry with weight 0 never came up.
        Assert.Equal(4000, drawn[rare] + drawn[common]);
        // A weight of 1 in 4 means about 1000 of 4000 draws. The standard deviation is about 27,
        // so the margin of 150 is over five of them and a chance failure is very unlikely.
        Assert.InRange(drawn[rare], 850, 1150);
    }
}
