/*
 * Covers story progress: how a running map number maps to stages, when stars or a rescue open the
 * next stage, and how saved star lists grow with the story. It also pins the level-up reward and
 * the curve of enemy levels. Most tests set fields of the shared Story record and ask it for the
 * result, while UseStages swaps in a small story where the stage sizes matter.
 */
namespace Vortelin.Tests;

public class StoryTests : GameTest
{
    private static StoryModeData Story => Data.storyModeData;

    /// <summary>
    /// Stages of 3, 4 and 5 maps cover the indices 0-2, 3-6 and 7-11, so map 6 is the fourth map of
    /// stage 1. Map 12 lies past the end: it shows the last stage at sub-map 0, and the lookup
    /// gives -1.
    /// </summary>
    [Theory]
    [InlineData(6, 1, 3)]
    [InlineData(7, 2, 0)]
    [InlineData(11, 2, 4)]
    [InlineData(12, 2, 0)]
    public void A_map_index_splits_into_stage_and_sub_map(int map, int stage, int subMap)
    {
        UseStages(3, 4, 5);

        Story.currentMap = map;

        Assert.Equal((stage, subMap), (Story.currentStage, Story.subCurrentMap));
        Assert.Equal(map < 12 ? stage : -1, Story.GetStageIndexByMapIndex(map));
        Assert.Equal(-1, Story.GetMapIndexByStageIndexAndSubMapIndex(1, 4));
    }

    [Fact]
    public void A_stage_stays_locked_until_the_stars_suffice()
    {
        // Map 5 is the first of the second stage, so the first stage is cleared, but without stars
        // the call below must change nothing.
        Story.currentMap = 5;
        Story.UnlockStage();
        Assert.True(Story.HasClearedAllMapInStage() && !Story.IsIndexStageUnlock(1));

        (Story.stars[0], Story.stars[1], Story.stars[2]) = (3, 3, 3);
        Assert.True(Story.CanUnlockStage() && !Story.IsStageUnlocked(1));

        Story.UnlockStage();
        Assert.True(Story.IsStageUnlocked(1));
        // The log counts chapters from 1, so stage index 1 is chapter 2.
        Assert.Contains(ReadLog("attribution"), line => line.Contains("unlock_chapter_2"));
    }

    [Fact]
    public void A_rescue_that_was_opened_for_fewer_stars_stays_open()
    {
        Story.currentMap = 5;
        Assert.False(Story.CanUnlockStage());

        Data.minigameRescueData.unlockStage = 1;
        Assert.True(Story.CanUnlockStage() && !Story.CanUnlockStage(2, Story.GetTotalStars()));
        Story.UnlockStage();
        Assert.True(Story.IsStageUnlocked(1));
    }

    [Fact]
    public void Added_maps_get_star_flags_of_their_own_and_old_flags_are_kept()
    {
        (Story.stars, Story.listStarData) = ([2], [new() { stars = [true, false, true] }]);

        // The first restart fills both lists up to 60 entries; the second shows that the filled
        // lists load again without losing the old flags.
        RestartGame();
        Assert.Equal((60, 60), (Story.stars.Count, Story.listStarData.Count));
        RestartGame();

        Assert.Equal([true, false, true], Story.listStarData[0].stars);
    }

    [Fact]
    public void A_level_up_gives_the_starters_soul_stones_and_no_stamina_on_top_of_its_refill()
    {
        var rewards = GameInformation.instance.levelUpInfos.GenerateLevelUpReward(2, IMountInfo.MountType.Brivel_03);

        Assert.Equal(
            [(ItemInfo.ItemID.diamond, 10), (ItemInfo.ItemID.SoulStone_Brivel_03, 10)],
            rewards.Select(reward => (reward.infoId, reward.quantity))
        );
    }

    /// <summary>
    /// The expected levels fit min + (max - min) * (1 - e^(-k * wave)), rounded: wave 1 gives 1 +
    /// 99 * 0.095 = 10.4, so 10, and wave 10 gives 63.6, so 64. A range of 0 to 0 still yields
    /// level 1.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 0, 1)]
    [InlineData(1, 100, 1, 10)]
    [InlineData(1, 100, 10, 64)]
    [InlineData(0, 0, 5, 1)]
    public void Enemy_levels_approach_their_maximum(int min, int max, int wave, int level) =>
        Assert.Equal(
            level,
            new MapDetail.HpLevelGenerator
            {
                minEnemyHpLevel = min,
                maxEnemyHpLevel = max,
                k = 0.1f,
            }.GetCurrentHpLevel(wave)
        );

    /// <summary>
    /// Repeat puts the same MapInfo object in each place of a stage, so these maps differ by
    /// position only.
    /// </summary>
    private static void UseStages(params int[] mapCounts) =>
        GameInformation.instance.mapStoryModeInfo.listStageInfo = [
            .. mapCounts.Select(count => new StageMapStoryModeInfo
            {
                listMapInfo = [.. Enumerable.Repeat(new MapInfo(), count)],
            }),
        ];
}
