/*
 * Draws thousands of times and compares the share of each index with its share of the weights.
 * Three tests hand AssertFollows the weights and a function that makes one draw and returns the
 * index drawn. The fourth draws nothing: it checks that the pets favoured on lucky days are named
 * in the event's text and have a weight above zero in their egg.
 */
namespace Vortelin.Tests;

/// <summary>The shipped tables are drawn from as often as their weights say. The margin is over five deviations.</summary>
public class DrawWeightTests : GameTest
{
    private const int Draws = 5000;
    /// <summary>
    /// The widest spread is that of an even chance: sqrt(0.25 / 5000) is about 0.007, and 0.04 is
    /// more than five times that.
    /// </summary>
    private const double Margin = 0.04;

    [Fact]
    public void The_wheel_lands_on_its_slots_by_their_weights()
    {
        var wheel = Data.luckyWheelData;
        wheel.InitData();

        AssertFollows(
            wheel.myInfo.listSlot.Select(slot => slot.weight),
            () =>
            {
                // The reply must come before RollRoulet returns; otherwise position stays -1 and
                // the lookup below fails.
                var position = -1;
                WebserviceHelper.Instance.RollRoulet(0, (_, _, reply) => position = reply.position);
                return wheel.listSlotIndex[position];
            }
        );
    }

    [Fact]
    public void The_royal_egg_gives_its_stars_by_their_weights()
    {
        var egg = GameInformation.instance.listResourceInfo.shopRarePetEggRewardInfo;

        // Stars count from 1 and weights from 0. A draw without a pet becomes -1, which matches no
        // index and so lowers the measured shares.
        AssertFollows(egg.groupRarity, () => egg.GetPetType()?.pet?.levelEvolution - 1 ?? -1);
    }

    [Fact]
    public void A_node_of_the_road_takes_its_rows_by_their_weights()
    {
        var node = new EventRoadGiftPathItem
        {
            randomPools = "0:1:6/<1:1,5:1>:3/5:1:1",
            price = "free:0/free:0/free:0",
        };

        // The last number of each pool in the string is its weight, 6 + 3 + 1 = 10, so the rows
        // expect shares of 0.6, 0.3 and 0.1.
        AssertFollows(
            [6, 3, 1],
            () =>
            {
                var row = -1;
                node.RandomRewardPoolAt(Rng.Value, ref row);
                return row;
            }
        );
    }

    [Fact]
    public void Lucky_days_favour_the_pets_that_they_name_in_an_egg_that_can_give_them()
    {
        var (info, eggs) = (GameInformation.instance, GameInformation.instance.listResourceInfo);
        var turns = LiveRota.Load().slots.OfType<EventRotaSlot>().SelectMany(slot => slot.turns);

        foreach (var turn in turns.OfType<FireBase_MetaEvent_06_Value>())
        {
            AssertFavoured(turn.listRewardsConfigInNormalPetEgg, eggs.shopNormalPetEggRewardInfo);
            AssertFavoured(turn.listRewardsConfigInRarePetEgg, eggs.shopRarePetEggRewardInfo);

            void AssertFavoured(List<RewardPetCollectInfo>? pets, RewardCollectInfo egg) =>
                Assert.All(
                    pets ?? [],
                    entry =>
                    {
                        var pet = Assert.IsAssignableFrom<IPetInfo>(info.GetPetInfo(entry.petType));
                        Assert.Contains(pet.petName, Loc.Get(turn.eventDescription));
                        Assert.True(egg.groupRarity[pet.rarityValue - 1] > 0);
                    }
                );
        }
    }

    private static void AssertFollows(IEnumerable<float> weights, Func<int> draw)
    {
        var drawn = Enumerable.Range(0, Draws).Select(_ => draw()).ToList();
        foreach (var (index, weight) in weights.Index())
            Assert.Equal(weight / weights.Sum(), drawn.Count(index.Equals) / (double)Draws, Margin);
    }
}
