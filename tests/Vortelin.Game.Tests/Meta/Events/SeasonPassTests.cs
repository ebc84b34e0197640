/*
 * Pins the rules of the season pass without opening its screen: how points turn into levels, what
 * a reset does and in which order, and how the reward track of a later season is generated. The
 * first tests work on the player's own pass and the test clock. The last two build a small reward
 * table and call CreateTrack on it, so they don't depend on shipped rewards.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class SeasonPassTests : GameTest
{
    private static SeasonPassData Pass => Player.seasonPassData;

    /// <summary>
    /// A level takes 100 points: level 3 with 40 points plus 250 makes 290, which is two levels and
    /// 90 left over. Level 30 is the last; there the bar stays at 100 instead of falling to 0, and
    /// the surplus of the last row is dropped.
    /// </summary>
    [Theory]
    [InlineData(3, 40, 250, 5, 90)]
    [InlineData(5, 90, 70, 6, 60)]
    [InlineData(29, 99, 1, 30, 100)]
    [InlineData(28, 50, 970, 30, 100)]
    public void Points_fill_levels(int level, int points, int added, int levelAfter, int pointsAfter)
    {
        (Pass.currentStep, Pass.currentPoint) = (level, points);
        Pass.AddPoints(added);
        Assert.Equal((levelAfter, pointsAfter), (Pass.currentStep, Pass.currentPoint));
    }

    [Fact]
    public void A_reset_settles_the_old_season_first_and_runs_to_the_first_of_next_month()
    {
        Assert.False(Pass.IsExpired());
        (Pass.currentStep, Pass.paid) = (9, true);
        var settledLevel = 0;

        // The second callback must run while the old level is still in place, as it is where the
        // ending season is settled; it sees 9 although the pass stands at 0 afterwards.
        Pass.Reset(null, () => settledLevel = Pass.currentStep, null);
        // Claiming on the player's track must not mark the shared table, or a later season would
        // start with claimed rewards.
        Pass.rewards?[0].freeReward.claim = true;

        Assert.Equal((9, 0, false, 1), (settledLevel, Pass.currentStep, Pass.paid, Pass.ID));
        Assert.Equal(new DateTime(2027, 4, 1), Data.nextSeasonPassDate);
        Assert.False(GameInformation.instance.seasonPassRewardList.rewards[0].freeReward.claim);
        TestClock.Move(TimeSpan.FromDays(22));
        Assert.True(Pass.IsExpired());
    }

    [Fact]
    public void Offline_no_season_starts()
    {
        Settings = Settings with { DeviceIsOffline = true };
        RestartGame();
        var failed = false;

        // Only the first callback, the one for failure, is given; the id staying 0 shows that no
        // season began.
        Pass.Reset(() => failed = true, null, null);

        Assert.Equal((true, 0), (failed, Pass.ID));
    }

    /// <summary>
    /// Season 1 takes the fixed rewards. From season 2 the end month picks from the pool: month 4
    /// gives 20 diamonds, month 5 gives 10 stamina. The second slot copies only the type and keeps
    /// its own quantity of 2, the third copies both. The index to copy from counts from 1, and the
    /// source has to be generated before its copies.
    /// </summary>
    [Theory]
    [InlineData(1, 4, "gold 1, gold 2, gold 3")]
    [InlineData(2, 4, "diamond 20, diamond 2, diamond 20")]
    [InlineData(2, 5, "stamina 10, stamina 2, stamina 10")]
    public void Later_seasons_regenerate_the_track_in_order(int season, int endMonth, string freeRow)
    {
        var table = new SeasonPassRewardList
        {
            rewards =
            [
                new()
                {
                    freeReward = new(gold, 1),
                    rewardGenerationMode = RewardGenerationMode.RandomByMonth,
                    poolFreeReward = [new(stamina, 10), new(diamond, 20)],
                },
                new()
                {
                    freeReward = new(gold, 2),
                    rewardGenerationMode = RewardGenerationMode.CopyRewardTypeFromSlot,
                    indexToCopyRewardFrom = 1,
                },
                new()
                {
                    freeReward = new(gold, 3),
                    rewardGenerationMode = RewardGenerationMode.CopyWholeRewardFromSlot,
                    indexToCopyRewardFrom = 1,
                },
            ],
        };

        var track = table.CreateTrack(season, endMonth);

        Assert.Equal(
            freeRow,
            string.Join(", ", track.Select(slot => $"{slot.freeReward.reward} {slot.freeReward.quantity}"))
        );
    }

    [Fact]
    public void The_special_rule_gives_two_eggs_or_skill_food()
    {
        var table = new SeasonPassRewardList
        {
            rewards = [new() { rewardGenerationMode = RewardGenerationMode.SpecialRule1 }],
        };

        // Free and premium rewards are drawn as a pair. Fifty draws must show both pairs and no
        // mixture; sorting removes the influence of the draw order.
        var outcomes = Enumerable.Range(0, 50).Select(_ => table.CreateTrack(2, 4)[0]).ToList();

        Assert.Equal(
            [(petEgg2, petLegendaryEgg), (Shard_Riroravu_PetFoodSkill, Dadovuv)],
            outcomes.Select(slot => (slot.freeReward.reward, slot.premiumReward.reward)).Distinct().Order()
        );
    }
}
