/*
 * Checks what a battle leaves in the player's data when it ends: stars, gold, loot, story
 * progress, gift box points, mission progress, rank and event tokens. Many tests write the Tally
 * by hand instead of fighting, then end the battle. Finish takes the full route through
 * SetUpEndGame to the menu, and Summary reduces its story result to a comparable tuple. Others
 * call the closing steps of UtilitiesForGamePlayManager directly, with SetDataEndGame before
 * AddValueToMissionData where both are used. GiveMission supplies a mission of a wanted type.
 */
using static Vortelin.Game.GameSetting;
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Tests;

public class BattleResultTests : BattleTest
{
    [Fact]
    public void Letters_are_credited_once()
    {
        Data.eventInGame_04_Data = new();
        StartEmptyBattle();
        Tally.wordEventCollected = "BAA";
        Battle.SetUpEndGame(true);
        RunUntilMenu();

        // Quantities follow the alphabet, not the order of collection: "BAA" holds two A, one B
        // and nothing of the third letter. Crediting twice would give 4 and 2.
        Assert.Equal([2, 1, 0], Data.eventInGame_04_Data.listGlobalQuantity.Take(3));
    }

    [Fact]
    public void Coins_caught_once_the_victory_shows_are_neither_credited_nor_listed()
    {
        StartEmptyBattle(new() { Map = 6 });
        var gold = Player.gold;
        Battle.SetUpEndGame(true);
        RunUntil(() => Battle.IsSettled);
        // The coin is placed on the mount itself so that it would be caught at once. The battle is
        // settled by then, so neither the player's gold nor the tally may change.
        Battle.itemManager.CreateItem(Items.Gold02, Mount.Position);
        RunUntilMenu();

        Assert.Equal((gold, 0), (Player.gold, Tally.gold));
    }

    /// <summary>
    /// Wins map 6 twice. The first win has 9 of 10 kills and no hit, which gives two stars, a gift
    /// box filled to 100 of 100 and a best score. The replay scores 50 and loses health, yet must
    /// still report two stars. It adds nothing to the gift box and doesn't advance the story, but
    /// its 70 gold is paid.
    /// </summary>
    [Fact]
    public void A_first_win_advances_the_story_and_a_weaker_replay_keeps_its_stars()
    {
        StartEmptyBattle(new() { Map = 6, IsFirstVisit = true });
        (Tally.score, Tally.numEnemiesKilled, Tally.totalNumberOfEnemies) = (100, 9, 10);
        var first = Finish(isWin: true);
        Assert.Equal((2, 100, 100, false, true), Summary(first));
        Assert.Equal(7, Data.storyModeData.currentMap);

        StartEmptyBattle(new() { Map = 6 });
        (Tally.score, Tally.gold, Tally.mountLostHp) = (50, 70, true);
        var goldBefore = Player.gold;
        // The first mission info is turned into a PassStage task in place, and the mission is then
        // created from its id.
        var task = Info.missionInfos[0];
        (task.type, task.valueTarget) = (MissionValueType.PassStage, 100);
        var mission = new WSOrderedMissionDetail(task.id);
        Data.missionData.currentMissions = [mission];
        var replay = Finish(isWin: true);
        // The progress equals the story's current map, 7, and not the single win just played.
        Assert.Equal(7, mission.Progress);

        Assert.Equal((2, 0, 0, true, false), Summary(replay));
        Assert.Equal((7, goldBefore + 70), (Data.storyModeData.currentMap, Player.gold));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void Only_a_win_without_a_scratch_earns_the_second_star(bool isHit, int stars)
    {
        StartEmptyBattle(new() { Map = 6, IsFirstVisit = true });
        (Tally.score, Tally.totalNumberOfEnemies) = (100, 10);
        if (isHit)
            Mount.SetUpHitByEnemy();

        // A win gives one star and staying unhit gives the second. No kills are tallied out of 10.
        Assert.Equal(stars, Finish(isWin: true).gamePlayCollectInfo.stars);
    }

    /// <summary>
    /// Uses the same score and kills as the first win on map 6, which earned two stars there. Here
    /// 9 of 10 kills bring three, because an authored map is judged by its own goals.
    /// </summary>
    [Fact]
    public void An_authored_map_earns_the_stars_that_its_own_goals_show()
    {
        StartEmptyBattle(new() { Map = 7, IsFirstVisit = true });
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.SPAWN_MONSTER);
        (Tally.score, Tally.numEnemiesKilled, Tally.totalNumberOfEnemies) = (100, 9, 10);

        Assert.Equal((3, 100, 100, false, true), Summary(Finish(isWin: true)));
        Assert.Equal(3, Data.storyModeData.stars[7]);
    }

    [Fact]
    public void An_endless_run_brings_home_the_egg_and_the_diamonds_that_it_found()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });
        Tally.score = 100;
        // The items are created on the mount so that it picks them up without steering.
        foreach (var item in (Template[])[Items.Egg, Items.Gem, Items.Gem])
            Battle.itemManager.CreateItem(item, Mount.Position);
        RunUntil(() => Tally is { numberOfEgg: 1, diamond: 2 }, timeLimit: 1);
        // The expected totals are worked out before the battle ends, while the loot is still only
        // in the tally. The run is then lost, and the loot must be paid all the same.
        var loot = (Data.inventoryData.eggStoreData.numberOfNewEgg + 1, Player.diamond + 2);

        Battle.SetUpEndGame(false);
        RunUntilMenu();
        Assert.Equal(loot, (Data.inventoryData.eggStoreData.numberOfNewEgg, Player.diamond));
    }

    [Fact]
    public void A_loss_on_the_newest_map_fills_the_gift_box_by_the_waves_cleared()
    {
        StartEmptyBattle(new() { Map = 6, IsFirstVisit = true });
        // A map without details counts as one stage. The limit is waves times stages, so 10 waves
        // in three stages would give 7 of 30.
        var stages = ((LimitedModeInfo)Battle.currentGamePlayInfo).myMapDetail?.listStagesInfo.Count ?? 1;
        (Tally.totalWave, Tally.numWaveCleared) = (10, 7);

        Assert.Equal((0, 7, 10 * stages, false, false), Summary(Finish(isWin: false)));
        Assert.Equal(6, Data.storyModeData.currentMap);
    }

    [Fact]
    public void Progress_reports_the_stars_of_the_map_that_is_played()
    {
        (Data.storyModeData.stars[0], Data.storyModeData.stars[1]) = (2, 3);

        StartEmptyBattle();
        Battle.SetUpEndGame(true);

        // Index 0 holds 2 stars and index 1 holds 3, so reading the neighbouring map would show up
        // as score=3.
        Assert.Equal(2, ReadLog("analytics").Count(line => line.EndsWith("STORY:stage_1 score=2")));
    }

    /// <summary>
    /// Both mission types need a real gain. 5000 kills in story mode lift the pet above its
    /// starting level of 5, while no kills, or the same kills in SurvivalDodging, leave both the
    /// level and the mission untouched.
    /// </summary>
    [Theory]
    [InlineData(MissionValueType.LevelUpPet, GamePlayMode.StoryMode, 5000, true)]
    [InlineData(MissionValueType.LevelUpPetInBattle, GamePlayMode.StoryMode, 5000, true)]
    [InlineData(MissionValueType.LevelUpPetInBattle, GamePlayMode.StoryMode, 0, false)]
    [InlineData(MissionValueType.LevelUpPetInBattle, GamePlayMode.SurvivalDodging, 5000, false)]
    public void Only_levels_that_pets_really_gained_count_for_missions(
        MissionValueType type,
        GamePlayMode mode,
        int kills,
        bool gains
    )
    {
        StartEmptyBattle(
            new()
            {
                Mode = mode,
                Pets = [IPetInfo.PetType.Pet_11],
                Level = 5,
            }
        );
        var mission = GiveMission(type);
        (Tally.score, Tally.numMonstersKilled) = (1, kills);

        UtilitiesForGamePlayManager.SetDataEndGame(Battle);
        UtilitiesForGamePlayManager.AddValueToMissionData(Battle);

        Assert.Equal(gains, Data.petData.currentPetOnLeftDetail?.level > 5);
        Assert.Equal(gains, mission.Progress > 0);
    }

    [Fact]
    public void A_battle_counts_nine_level_ups_at_most()
    {
        StartEmptyBattle();
        var mission = GiveMission(MissionValueType.CollectPowerUp);

        // Twelve power-ups are taken, but the tally and the mission both have to stop at nine.
        for (var count = 0; count < 12; count++)
            Battle.GetLevelPowerUp();
        UtilitiesForGamePlayManager.AddValueToMissionData(Battle);

        Assert.Equal((9, 9), (Tally.teamPowerUpCollectedCount, mission.Progress));
    }

    [Fact]
    public void Kinds_of_monster_count_for_a_weekly_mission_too()
    {
        StartEmptyBattle();
        MenuCheats.StartSeason();
        var mission = Data
            .missionData.currentWeeklyMissions[0]
            .Single(it => it.IsOfType(MissionValueType.KillXTypeOfMonster));
        (Tally.KillsOfMonster(3), Tally.KillsOfMonster(17)) = (1, 4);

        UtilitiesForGamePlayManager.SetDataEndGame(Battle);
        UtilitiesForGamePlayManager.AddValueToMissionData(Battle);

        // Five kills of two kinds make 2, because the mission counts kinds and not kills.
        Assert.Equal(2, mission.Progress);
    }

    [Fact]
    public void A_score_names_the_kinds_of_monster_only_while_a_mission_asks_for_them()
    {
        StartEmptyBattle();
        Data.missionData.currentMissions = [];
        Tally.typeMonstersKilled = [3, 17];
        Assert.Empty(Kinds());
        Data.missionData.currentMissions = [GiveMission(MissionValueType.KillXTypeOfMonster)];
        Assert.Equal([3, 17], Kinds());

        // Builds the statistic afresh on each call, so it reflects the missions set just before.
        // Entries without kinds count as empty.
        static IEnumerable<int> Kinds() =>
            UtilitiesForGamePlayManager
                .GenerateMissionStatistic(Battle)
                .Where(count => count.type == (int)MissionValueType.KillXTypeOfMonster)
                .SelectMany(count => count.typeMonsters ?? []);
    }

    [Fact]
    public void Gold_in_one_battle_counts_for_its_mission_without_the_bonuses()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });
        MenuCheats.StartSeason();
        TestClock.Move(TimeSpan.FromDays(14));
        // The perk makes a gold bonus available, which the mission must not count.
        Player.UnlockPerk(ItemInfo.ItemID.GoldPerk);
        var missions = Data.missionData.currentWeeklyMissions.SelectMany(week => week);
        var mission = missions.Single(it => it.IsOfType(MissionValueType.CollectGoldPerSession));
        var target = mission.GetRealTargetValue();

        // One coin short of the target must leave the mission open, and the exact target must
        // complete it. Only basicGold is set, the amount before bonuses.
        foreach (var (gold, isDone) in new[] { (target - 1, false), (target, true) })
        {
            Tally.basicGold = gold;
            UtilitiesForGamePlayManager.AddValueToMissionData(Battle);
            Assert.Equal(isDone, mission.IsCompleted());
        }
    }

    [Fact]
    public void The_tally_closes_with_its_bonuses_raised_once_and_its_kills_listed()
    {
        StartEmptyBattle();
        (Tally.gold, Tally.KillsOfMonster(3), Tally.KillsOfMonster(17), Tally.KillsOfMonster(53)) = (100, 1, 4, 1);
        // The callback adds 30 to the 100 collected, so basicGold keeps 100 and gold ends at 130.
        Battle.callbackManager.callbackBonusGold += () => Tally.gold += 30;
        // No score is set in this battle, so the score bonus must not be raised at all.
        Battle.callbackManager.callbackBonusScore += () => Assert.Fail("A battle without score has no bonus.");

        UtilitiesForGamePlayManager.SetDataEndGame(Battle);

        Assert.Equal((100, 130), (Tally.basicGold, Tally.gold));
        // The callback is dropped after use, so closing the tally again can't add the bonus a
        // second time.
        Assert.Null(Battle.callbackManager.callbackBonusGold);
        // Three counters were filled but two kinds are listed, and their numbers aren't the
        // indices given to KillsOfMonster.
        Assert.Equal([13, 27], Tally.typeMonstersKilled);
    }

    /// <summary>
    /// The player stands second with 800, behind a rival with 900. A score of 850 passes nobody and
    /// 900 only draws level, so both give null. 950 gains one place and leaves 900, 700 and 600
    /// below.
    /// </summary>
    [Theory]
    [InlineData(850, null)]
    [InlineData(900, null)]
    [InlineData(950, new[] { 900, 700, 600 })]
    public void The_rank_changes_only_by_passing_somebody(int score, int[]? below)
    {
        var me = WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(800);
        (me.playerId, me.rank) = (Player.userId, 2);
        List<WSLeaderBoardItem> board =
        [
            new() { playerId = "rival", score = 900 },
            me,
            new() { playerId = "rival", score = 700 },
            new() { playerId = "rival", score = 600 },
        ];

        var change = UtilitiesForGamePlayManager.GenerateRankChanged(board, score);

        Assert.Equal(below, change?.fourBelow?.Select(rival => rival.score));
        Assert.Equal(below == null ? null : 1, change?.placesGained);
        // Working out the change must not write the new score into the board's own entry.
        Assert.Equal(800, me.score);
    }

    /// <summary>
    /// A limit is tested before a drop and doesn't trim it. With 2 per wave, a monster still gives
    /// 3, then 0 in the same wave, then 3 in the next. The magic chest isn't held by the wave
    /// limit: it gives 4 and 4, and the 8 reached then exceeds the daily 5, so the third roll gives
    /// 0. A daily limit of -1 doesn't restrict anything.
    /// </summary>
    [Theory]
    [InlineData(EventTokenDrops.Monster, -1, new[] { 3, 0, 3 })]
    [InlineData(EventTokenDrops.Boss, -1, new[] { 2, 0, 2 })]
    [InlineData(EventTokenDrops.MagicChest, 5, new[] { 4, 4, 0 })]
    public void Token_drops_keep_to_the_limits_of_the_wave_and_the_day(int source, int perDay, int[] expected)
    {
        var rule = new EventItemDropConfig
        {
            ItemID = (int)ItemInfo.ItemID.FortuneToken,
            limitPerWave = 2,
            limitPerDay = perDay,
        };
        var odds = rule.DropConfig;
        // Every chance is 1, so the limits alone decide the outcome.
        odds.bossDropPercent = odds.monsterPercent = odds.magicChestDropPercent = 1;
        (odds.bossDropLimit, odds.monsterDropLimit, odds.magicChestDropLimit) = (new(2, 2), new(3, 3), new(4, 4));
        var drops = new EventTokenDrops();

        // One EventTokenDrops serves all three rolls because it carries the counts from one to the
        // next.
        Assert.Equal(expected, new[] { 1, 1, 2 }.Select(wave => drops.Roll(rule, source, wave, 0)).ToArray());
    }

    /// <summary>
    /// The middle group of the config, 1:2:2, is the one that gives a killed monster's two tokens,
    /// as the other groups are all zero. A rule for the league must drop nothing in a story battle.
    /// </summary>
    [Theory]
    [InlineData("league", 0)]
    [InlineData("story", 2)]
    public void A_killed_monster_drops_the_gifted_roads_tokens(string mode, int tokens)
    {
        StartEmptyBattle(new() { Map = 16 });
        Data.metaEvent_RoadGift = new()
        {
            timeToActive = DateTime.MinValue,
            timeToInActive = DateTime.MaxValue,
            EventDropConfig =
            [
                new()
                {
                    ItemID = (int)ItemInfo.ItemID.FortuneToken,
                    mode = mode,
                    config = "0:0:0/1:2:2/0:0:0",
                    limitPerWave = 9,
                    timeBattle = "0/999",
                },
            ],
        };

        Dummy.Place(0, 3).DropItemWhenDie(1);

        Assert.Equal(tokens, Battle.itemContainer.listItem.OfType<ItemEventToken>().Count());
    }

    /// <summary>
    /// Ends the battle and waits for the menu before reading the result. IsType also fails on null,
    /// so a missing result is reported here.
    /// </summary>
    private static DataSubmitScoreStoryMode Finish(bool isWin)
    {
        Battle.SetUpEndGame(isWin);
        RunUntilMenu();
        return Assert.IsType<DataSubmitScoreStoryMode>(Data.dataSubmitScoreStoryMode);
    }

    private static (int Stars, int End, int Limit, bool WasCleared, bool IsBest) Summary(
        DataSubmitScoreStoryMode result
    ) =>
        (
            result.gamePlayCollectInfo.stars,
            result.giftBoxEndPoint,
            result.giftBoxLimitPoint,
            result.hadClearedBefore,
            result.gamePlayCollectInfo.hasBestScore
        );

    /// <summary>
    /// Changes the first shared mission info in place, so a second call in the same test also
    /// changes the type behind the earlier mission. It sets the story's current map to 30 as well,
    /// so don't use it where story progress is asserted.
    /// </summary>
    private static WSOrderedMissionDetail GiveMission(MissionValueType kind)
    {
        var info = GameInformation.instance.missionInfos[0];
        info.type = kind;
        var mission = new WSOrderedMissionDetail(info.id);
        Data.missionData.currentStarterMissions.Add(mission);
        Data.storyModeData.currentMap = 30;
        return mission;
    }
}
