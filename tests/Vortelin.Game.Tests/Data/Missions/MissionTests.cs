/*
 * Exercises missions and achievements from definition to payout: how a target is fixed, how
 * progress is added, replaced or capped, and when sets are drawn or reset. Tests first put
 * definitions into Info, since a mission finds its own by id, and then drive the shared mission or
 * achievement data. Calls that depend on the day move TestClock and run Init again. Several tests
 * cut a pool down to one candidate, so that a random draw can only succeed or fail on the rule
 * being tested.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Tests;

public class MissionTests : GameTest
{
    /// <summary>
    /// xUnit builds a new instance for each test, so every test starts with the player logged in
    /// today, and the day changes only when a test moves the clock.
    /// </summary>
    public MissionTests() => Data.lastLogedInDate = Now;

    private static MissionData Missions => Data.missionData;

    [Fact]
    public void A_single_step_mission_knows_its_real_target_before_anything_else_is_read()
    {
        Info.missionInfos =
        [
            new()
            {
                id = 1,
                valueTarget = 5,
                countAsASingleValue = true,
            },
        ];
        var mission = new WSOrderedMissionDetail(1);

        // The tuple is evaluated from left to right, so GetRealTargetValue runs before
        // fixedTargetValue has been read. The real target stays 5 while the counted target is 1,
        // as the five steps count as one.
        Assert.Equal((5, 1, false), (mission.GetRealTargetValue(), mission.fixedTargetValue, mission.IsCompleted()));
    }

    [Fact]
    public void A_mission_that_starts_over_keeps_its_target()
    {
        Info.missionInfos = [new() { id = 1, valueTarget = 5 }];
        // The fixed target of 8 differs on purpose from the table's 5: a reset that read the
        // definition again would show 5.
        var mission = new WSOrderedMissionDetail(1)
        {
            fixedTargetValue = 8,
            currentValue = 8,
            isClaimedReward = true,
        };
        Assert.True(mission.IsCompleted());

        mission.Reset();

        Assert.Equal(
            (0, 8, false, false),
            (mission.Progress, mission.fixedTargetValue, mission.isClaimedReward, mission.IsCompleted())
        );
    }

    [Fact]
    public void A_mission_to_evolve_holds_nothing_up_once_no_mount_can()
    {
        Info.missionInfos =
        [
            new()
            {
                id = 1,
                valueTarget = 5,
                type = MissionValueType.EvolveBrivel,
            },
        ];
        Missions.currentMissions = [new(1)];
        Assert.False(Missions.finishedMainMission);

        // The mission itself gets no progress. It stops holding up the main missions only because
        // every mount is summoned and at its last evolution.
        foreach (var mount in Data.mountData.listMountDetail)
            (mount.hasSummoned, mount.levelEvolution) = (true, mount.levelEvolutionMax);
        Assert.True(Missions.finishedMainMission);
    }

    [Fact]
    public void A_scaled_target_stays_as_first_read_even_in_a_saved_daily_mission()
    {
        Info.dailyMissionInfos =
        [
            new()
            {
                // At level 6 the entry for level 5 applies and 12.9 is cut to 12; the plain target
                // of 3 is not used. A mission created at level 9 would use 20 instead, so the
                // saved one must carry its 12 through the JSON round trip.
                id = 2000,
                valueTarget = 3,
                scaledData = [new(5, 12.9f), new(9, 20)],
            },
        ];
        Player.level = 6;
        var mission = new WSDailyMissionDetail(2000);
        Assert.Equal(12, mission.fixedTargetValue);

        Player.level = 9;

        Assert.Equal(
            12,
            JsonFieldOnlyMapper.ToObject<WSDailyMissionDetail>(JsonFieldOnlyMapper.ToJson(mission)).fixedTargetValue
        );
    }

    /// <summary>
    /// Each row starts from a progress of 3. Adding 4 gives 7, and adding 9 stops at the target of
    /// 10. Without additive, 2 replaces 3 although it is lower. A high score ignores additive and
    /// keeps the larger value: 2 leaves 3, and 8 gives 8 rather than 11.
    /// </summary>
    [Theory]
    [InlineData(false, true, 4, 7)]
    [InlineData(false, true, 9, 10)]
    [InlineData(false, false, 2, 2)]
    [InlineData(true, true, 2, 3)]
    [InlineData(true, true, 8, 8)]
    public void Progress_after_three_is_added_replaced_or_raised(
        bool isHighScore,
        bool additive,
        int value,
        int progress
    )
    {
        var mission = Begin(
            new()
            {
                id = 1,
                type = MissionValueType.PassStage,
                valueTarget = 10,
                countAsHighScore = isHighScore,
            }
        );

        Missions.AddValueToOrderedMission(MissionValueType.PassStage, 3);
        Missions.AddValueToOrderedMission(MissionValueType.PassStage, value, additive: additive);

        Assert.Equal(progress, mission.Progress);
    }

    [Fact]
    public void Monster_kinds_count_once_each_and_only_after_endless_mode_is_open()
    {
        var mission = Begin(
            new()
            {
                id = 1,
                type = MissionValueType.KillXTypeOfMonster,
                valueTarget = 10,
            }
        );

        // This kill comes before endless mode is open and is dropped. The later lists hold 3, 5, 5
        // and 7, which make three distinct kinds; the value argument is 0 because the list alone
        // does the counting.
        Missions.AddValueToOrderedMission(MissionValueType.KillXTypeOfMonster, 0, [1]);
        Data.storyModeData.currentMap = Data.endlessUnlockStage;
        Missions.AddValueToOrderedMission(MissionValueType.KillXTypeOfMonster, 0, [3, 5]);
        Missions.AddValueToOrderedMission(MissionValueType.KillXTypeOfMonster, 0, [5, 7]);

        Assert.Equal(3, mission.currentValue);
    }

    [Fact]
    public void New_definitions_are_open_after_the_last_known_one_and_claimed_before_it()
    {
        Info.missionInfos =
        [
            .. Enumerable.Range(1, 5).Select(id => new MissionInfomation { id = id, valueTarget = 2 }),
        ];
        // Mission 77 has no definition and is dropped. The last known id is 3, so 4 and 5 are
        // added as open missions, while 2 lies before it and goes to the end, already claimed and
        // with its full value. A returning player thus never has to go back to a mission inserted
        // earlier.
        Missions.currentMissions = [new(1), new(77), new(3)];

        Missions.Init();

        Assert.Equal([1, 3, 4, 5, 2], Missions.currentMissions.Select(mission => mission.missionId));
        Assert.True(Missions.currentMissions[^1] is { isClaimedReward: true, currentValue: 2 });
        Assert.Equal([1, 3, 4], Missions.currentStarterMissions.Select(mission => mission.missionId));
        Assert.Equal(5, Missions.getNewStarterMissionAndAddToCurrentList()?.missionId);
    }

    [Fact]
    public void Each_day_after_the_main_missions_draws_six_and_pays_what_was_left_unclaimed()
    {
        // Daily missions wait until the main ones are claimed, and even then the set is drawn on
        // the next day, not on this one.
        Missions.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        Missions.Init();
        Assert.Empty(Missions.dailyMissions);
        TestClock.Move(TimeSpan.FromDays(1));
        Missions.Init();
        var firstSet = Missions.dailyMissions;
        // Completed but not claimed, so its reward has to be paid out when the next day replaces
        // the set.
        firstSet[1].ForceComplete();
        Player.gold = 0;

        Missions.Init();
        // A second Init on the same day must keep the very same list, or the player's progress
        // would be lost.
        Assert.Same(firstSet, Missions.dailyMissions);

        TestClock.Move(TimeSpan.FromDays(1));
        Missions.Init();
        // A backup mission may already be complete when drawn, so it counts in either state; any
        // other completed mission would be a leftover from the first set.
        Assert.Equal(
            6,
            Missions.dailyMissions.Count(mission =>
                !mission.IsCompleted() || mission.IsOfType(MissionValueType.BackupData)
            )
        );
        Assert.Equal((600, 10), (Player.gold, Player.seasonPassData.currentPoint));
    }

    [Fact]
    public void The_treasure_hunt_mission_is_drawn_as_soon_as_the_hunt_unlocks()
    {
        // With one kind left in this pool, whether mission 2005 appears depends on the unlock
        // level and not on luck.
        Info.poolRetentionMissionInfos.RemoveAll(info => info.type != MissionValueType.StartTreasureHunt);
        Missions.ResetDailyMission();
        Assert.DoesNotContain(Missions.dailyMissions, mission => mission.missionId == 2005);

        Player.level = Info.treasureHuntUnlockLevel;
        Missions.ResetDailyMission();
        Assert.Contains(Missions.dailyMissions, mission => mission.missionId == 2005);
    }

    /// <summary>
    /// Only the starter is summoned, and mounts stop at level 50. At 48 two levels are left and the
    /// mission is drawn; at 49 only one is left, which is less than it asks for.
    /// </summary>
    [Theory, InlineData(1, true), InlineData(48, true), InlineData(49, false), InlineData(50, false)]
    public void A_mission_to_raise_mounts_is_drawn_only_while_the_summoned_ones_can_grow_as_much(
        int level,
        bool isDrawn
    )
    {
        Info.poolResourceProgressMissionInfos.RemoveAll(info => info.id != 2008);
        Data.mountData.currentMountDetail!.level = level;
        Missions.ResetDailyMission();
        Assert.Equal(isDrawn, Missions.dailyMissions.Exists(mission => mission.missionId == 2008));
    }

    [Fact]
    public void Achievements_are_capped_and_fall_only_when_forced()
    {
        Info.achievementInfos =
        [
            new()
            {
                id = 1,
                type = AchievementValueType.HatchEgg,
                valueTarget = 10,
            },
        ];
        var achievements = Data.achievementData;
        var values = new List<int>();

        // An unforced 2 leaves 8 and a forced one lowers it. The 99 is cut to the target of 10,
        // and from then on even a forced 0 changes nothing, because a completed achievement stays
        // complete.
        foreach (var (value, isForced) in new[] { (8, false), (2, false), (2, true), (99, false), (0, true) })
        {
            achievements.SetValueToAchievement(AchievementValueType.HatchEgg, value, isForced);
            values.Add(Assert.Single(achievements.achievements).currentValue);
        }

        Assert.Equal([8, 8, 2, 10, 10], values);
    }

    [Fact]
    public void What_a_mission_has_reached_is_lowered_only_by_force()
    {
        const MissionValueType Kind = MissionValueType.CollectPowerUp;
        var mission = Begin(new() { type = Kind, valueTarget = 10 });
        List<int> values = [];
        foreach (var (value, isForced) in new[] { (8, false), (2, false), (2, true) })
        {
            Missions.SetValueToOrderedMission(Kind, value, isForced);
            values.Add(mission.Progress);
        }
        Assert.Equal([8, 8, 2], values);
    }

    [Fact]
    public void Only_a_weekly_mission_to_watch_videos_starts_over_each_day()
    {
        MenuCheats.StartSeason();
        var (videos, other) = (Missions.currentWeeklyMissions[0][0], Missions.currentWeeklyMissions[0][1]);
        // The kind belongs to the definition, not to the mission, so the table's record is
        // changed. Both missions get target 5 and progress 1, which leaves the kind as the
        // difference that matters.
        videos.GetMissionInfo()?.type = MissionValueType.WatchAd;
        (videos.fixedTargetValue, other.fixedTargetValue) = (5, 5);
        (videos.Progress, other.Progress) = (1, 1);

        Missions.ResetDailyMission();

        Assert.Equal((0, 1), (videos.Progress, other.Progress));
    }

    [Fact]
    public void Clearing_the_tower_counts_in_the_run_in_which_it_was_unlocked()
    {
        static bool IsTower(WSAchievementDetail detail) =>
            detail.GetAchievementInfo()?.type == AchievementValueType.ClearToT;
        // Init runs below the unlock level and leaves the tower achievement out. It is not run
        // again after the level rises, so AddValueToAchievement has to add the missing record
        // itself before counting.
        Data.achievementData.Init();
        Assert.DoesNotContain(Data.achievementData.achievements, IsTower);

        Player.level = Info.towerOfTrialUnlockLevel;
        Data.achievementData.AddValueToAchievement(AchievementValueType.ClearToT, 1);

        Assert.True(Data.achievementData.achievements.Single(IsTower).IsCompleted());
    }

    /// <summary>
    /// Makes info the only definition, rebuilds the missions from it and returns the live record,
    /// so that later calls on Missions show in the returned object. The definitions must be
    /// replaced before InitFirstMission reads them.
    /// </summary>
    private static WSOrderedMissionDetail Begin(MissionInfomation info)
    {
        Info.missionInfos = [info];
        Missions.InitFirstMission();
        return Assert.Single(Missions.LoadStarterMissions());
    }
}
