/*
 * Checks the data behind the reward loops without opening their screens: the lucky wheel's slots,
 * weighted draws, the treasure hunt's lands and a stored rescue game. The tests set up state in
 * Data or build small tables by hand, call the data classes and compare the result. Time passes
 * through the test clock.
 */
namespace Vortelin.Tests;

public class RewardLoopTests : GameTest
{
    private static TreasureHuntData Hunt => Data.treasureHuntData;

    [Fact]
    public void Every_wheel_alternates_its_slots_and_fills_each_without_repeating_a_shard()
    {
        var wheel = Data.luckyWheelData;
        // The wheel is filled at random, so many fillings are tried.
        for (var attempt = 0; attempt < 50; attempt++)
        {
            wheel.InitData();

            var rare = wheel.listSlotIndex.ConvertAll(slot => wheel.myInfo.listSlot[slot].isRare);
            // Pairs each slot with the one after it: 0 with 1, 1 with 2 and so on. The last and
            // the first are not compared.
            Assert.All(rare.Zip(rare.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
            Assert.Equal(wheel.myInfo.listSlot.Count, wheel.rewards.Count);
            // Other items may come up twice; the check covers pet shards alone.
            Assert.Distinct(wheel.rewards.Select(reward => reward.infoId).Where(ItemInfo.IsItemAPetShard));
        }
    }

    /// <summary>Against the smallest weight there is, half of all draws round up to the total.</summary>
    [Fact]
    public void A_draw_that_reaches_the_total_weight_still_gives_an_item()
    {
        var slot = new LuckyWheelSlotInfo { poolItem = [new() { quantity = 7, weight = float.Epsilon }, new()] };
        var land = new TreasureLandRewardInfo
        {
            reward =
            [
                new()
                {
                    reward = new() { id = ItemInfo.ItemID.diamond },
                    weight = float.Epsilon,
                },
            ],
        };
        // If half the draws reach the total, the chance that 20 in a row miss it is about one in a
        // million.
        for (var draw = 0; draw < 20; draw++)
            Assert.Equal((7, ItemInfo.ItemID.diamond), (slot.GetItem()?.quantity, land.GetItemType()));
    }

    [Fact]
    public void A_refresh_keeps_hunts_and_locks_and_stays_on_its_grid()
    {
        var hunted = Hunt.treasureLandDatas[0];
        hunted.StartHunting(
            IMountInfo.MountType.Brivel_00,
            1000,
            Hunt.GetTimeTimeMining(hunted.id, IMountInfo.MountType.Brivel_00)
        );
        Hunt.treasureLandDatas[1].isUnlocked = true;
        var period = Hunt.myInfo.refreshTime;

        TestClock.Move(TimeSpan.FromSeconds(period * 3.5));
        Hunt.RefreshData();
        Hunt.RefreshTreasureLand();

        // The hunted land keeps its id 1, and the other three get the ids 5 to 7. Three periods
        // have passed, but the lands were renewed a single time, or the ids would be higher. The
        // unlocked second place stays unlocked under its new id.
        Assert.Equal(
            ["1 True", "5 True", "6 False", "7 False"],
            Hunt.treasureLandDatas.Select(land => $"{land.id} {land.isUnlocked}")
        );
        // Refreshes stay on multiples of the period: after 3.5 periods the next is due at 4, half
        // a period away.
        Assert.Equal(period / 2, (Hunt.refreshTime - Now).TotalSeconds, 2.0);
        Assert.Equal(TreasureLandData.Status.FinishHunting, hunted.status);
        // The mount stays taken although its hunt has finished.
        Assert.True(Hunt.isBrivelHunting(IMountInfo.MountType.Brivel_00));
    }

    [Fact]
    public void Every_land_pays_soul_stones_gold_and_diamonds_in_that_order()
    {
        foreach (var type in Enum.GetValues<TreasureLandType>())
        {
            var land = new TreasureLandData();
            land.InitData("1", type);
            Assert.Equal(ItemType.MountSoulStone, ItemInfo.ItemTypeForId(land.rewards[0]));
            Assert.Equal([ItemInfo.ItemID.gold, ItemInfo.ItemID.diamond], land.rewards[1..]);
        }
    }

    [Theory]
    [InlineData(0, false, false, false)]
    [InlineData(1, false, true, true)]
    [InlineData(1, true, false, true)]
    public void A_stored_rescue_game_knows_after_a_restart_whether_it_is_over(
        int line,
        bool isDead,
        bool isWon,
        bool isOver
    )
    {
        Data.minigameRescueData.currentGameData = new()
        {
            currentPlayerPos = new(0, line),
            isDie = isDead,
            cacheNodes =
            [
                new()
                {
                    NodePos = new(1, 1),
                    rewardData = new() { RewardIndex = 2 },
                },
                new() { NodePos = new(0, 1) },
                new(),
            ],
        };

        RestartGame();

        var game = Data.minigameRescueData.currentGameData;
        Assert.Equal((isWon, isOver), (game?.IsWin, Data.minigameRescueData.IsGameEndedWithoutConclusion));
        Assert.Equal([-1, 2], game?.GetCacheNodesMap()[1].Select(node => node.rewardData.RewardIndex));
    }
}
