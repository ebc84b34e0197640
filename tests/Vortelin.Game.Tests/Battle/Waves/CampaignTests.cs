using static Vortelin.Game.GameSetting;

namespace Vortelin.Tests;

public sealed class CampaignTests : WaveTest
{
    public CampaignTests() => RunUntil(() => !SceneLoader.isLoading);

    private static List<MapInfo> Tower => GameInformation.instance.mapTowerOfTrialsInfo.listMapInfo;

    [Fact]
    public void Every_wave_of_every_map_has_a_pattern_within_its_budget()
    {
        foreach (var map in StoryMaps.Concat(Tower).Select(map => map.mapDetail).Where(map => !map.IsCustomMapDetail()))
        {
            foreach (var (index, stage) in map.listStagesInfo.Index().Where(it => it.Item.overideStage == null))
            {
                var leanest = map.weightLimitGenerator.GetCurrentWeightLimit(1) * (index == 0 ? 1 : 0.5f);
                Assert.Contains(PatternsOf(stage.listWaveTypeInfo), pattern => pattern.Prototype.weight <= leanest);
            }
        }
    }

    [Fact]
    public void Every_hand_set_wave_has_the_number_of_a_monster_wave()
    {
        foreach (var map in StoryMaps.Concat(Tower).Select(map => map.mapDetail))
        {
            var isMonsterWave = map.listStagesInfo.SelectMany(stage =>
                Enumerable.Range(1, stage.numWaveToFightBoss).Select(number => number < stage.numWaveToFightBoss)
            );
            Assert.All(
                map.listWaveDataSetUpInfo,
                wave => Assert.True(isMonsterWave.ElementAtOrDefault(wave.indexInWave - 1))
            );
        }
    }

    [Fact]
    public void Every_monster_and_boss_appears_in_the_story()
    {
        var maps = StoryMaps.Select(map => map.mapDetail).ToList();
        var stages = maps.SelectMany(map => map.listStagesInfo).ToList();
        var met = stages
            .SelectMany(stage => PatternsOf(stage.listWaveTypeInfo))
            .Concat(maps.SelectMany(map => map.listWaveDataSetUpInfo).SelectMany(wave => wave.listWaveControllers))
            .SelectMany(pattern => pattern.Prototype.monsters.Select(slot => slot.NestedWave ?? pattern))
            .Select(pattern => MonsterTypeInfo.Folder + pattern.Name.Split('/')[0])
            .Concat(stages.Select(stage => stage.pathWaveBoss));
        var all = Catalog.All.Keys.Where(path =>
            path.StartsWith(MonsterTypeInfo.Folder + "M")
            || BossWaves.All.Any(wave => BossWaves.Folder + wave.Name == path) && !path.Contains("Raid")
        );

        // The last boss fights in the wave that also ends the tale.
        Assert.Contains("Waves/Bosses/Finale", met);
        Assert.Equal(["Waves/Bosses/Boss08", "Waves/Types/MagicChest"], all.Except(met).Order());
    }

    [Fact]
    public void Where_nobody_shoots_every_pattern_ends_by_itself()
    {
        var dodging = Tables.Load<List<PathOfEndLessStagesInfo>>("waves/dodging");
        var burning = Tower.Where(map => map.styleMap == MapInfo.StyleMap.BurningLife);
        var groups = dodging
            .SelectMany(stage => stage.endlessStageInfo?.listWaveTypeInfo ?? [])
            .Concat(
                burning.SelectMany(map => map.mapDetail.listStagesInfo).SelectMany(stage => stage.listWaveTypeInfo)
            );
        StartEmptyBattle(new() { Mode = GamePlayMode.SurvivalDodging });

        var waves = PatternsOf(groups).Distinct().Select(pattern => Pools.Waves.Spawn(pattern)).ToList();
        foreach (var wave in waves)
        {
            wave.Install(1, 50, 0);
            wave.Run();
        }
        for (var frame = 0; frame < 40 / FrameTime && waves.Exists(wave => Pool.IsSpawned(wave)); frame++)
        {
            Mount.hp = 1000;
            RunFrames();
        }

        Assert.Empty(waves.Where(wave => Pool.IsSpawned(wave)).Select(wave => wave.Node.Name));
    }

    [Fact]
    public void An_authored_map_carries_the_mount_along_and_is_won_by_its_last_group()
    {
        StartBattle(new() { Map = 17, Level = 30 });
        var (battle, map) = (Battle, Battle.MapController);
        FightUntil(() => CameraController.CameraPosition.Y > 6);
        RunSeconds(0.2f);

        var (camera, placeInView) = (CameraController.CameraPosition, Mount.Position - CameraController.CameraPosition);
        RunSeconds(1);
        Assert.True(CameraController.CameraPosition.Y > camera.Y + 1);
        Assert.Equal(placeInView.Y, Mount.Position.Y - CameraController.CameraPosition.Y, 0.01);

        FightUntil(() => map.Start1Target?.IsComplete() == true);
        Assert.True(battle.isWin);
        Assert.True(battle.waveManager is { indexWave: > 3, waveHpLevel: > 50, waveAttackLevel: > 10 });
    }

    [Fact]
    public void Ambushes_and_guards_that_nobody_beats_let_the_map_go_on()
    {
        StartBattle(new() { Map = 42, Level = 30 });
        var groups = Assert
            .IsType<LE_MapContent>(Battle.MapController.MapEditor)
            .Node.GetAllInChildren<LE_GameplayContent>()
            .Single()
            .ListEnemyGroup;
        var left = groups.Count;

        // Two ambushes, the guards, and an ambush.
        RunUntil(
            () =>
            {
                Mount.hp = 1000;
                Battle.enemyContainer.listEnemies.ForEach(enemy => enemy.canBeDamaged = false);
                return groups.Count == left - 4;
            },
            timeLimit: 200
        );
        // The guards' last order is to end themselves.
        Assert.InRange(Tally.numEnemiesKilled, 0, 8);
    }

    [Fact]
    public void A_map_called_up_by_its_numbers_leaves_the_camera_alone()
    {
        StartEmptyBattle();
        var map = Battle.MapController;
        map.InitMap(4, 3);
        map.BeginGame();
        RunSeconds(2);

        Assert.Equal(
            (Vector2.Zero, false),
            (CameraController.CameraPosition, map.MapEditor?._cameraEditor.Node.IsActive)
        );
        Assert.NotNull(map.Start3Target);
    }

    [Fact]
    public void An_authored_map_begins_at_the_waypoint_set_as_its_start()
    {
        StartEmptyBattle();
        var template = new Template<LE_MapContent>(
            "Map",
            node =>
            {
                var map = new MapBuilder(node, "Forest", GradeType.Grade1)
                    .Fly(3)
                    .Passing(EnemyType.Monster01, Formations.Lone)
                    .Finish(EStarTarget.DONT_LOST_HP, EStarTarget.CLEAR_ALL_MONSTER);
                map._cameraEditor._currentActiveIndex = 1;
                return map;
            }
        );

        Battle.MapController.InitMap(new MapCustomDetail { mapEditorPrefab = template });

        Assert.Equal(new(0, 3), CameraController.CameraPosition);
    }

    [Fact]
    public void A_group_that_ends_leaves_the_camera_to_the_one_that_holds_it()
    {
        StartEmptyBattle();
        var map = new Node("Map");
        new MapBuilder(map, "Forest", GradeType.Grade1)
            .Passing(EnemyType.Monster01, Formations.Lone)
            .Blockade(EnemyType.Monster31);
        Scenes.Root.Add(map);
        var content = Assert.Single(map.GetAllInChildren<LE_GameplayContent>());
        var (passing, frees) = (content.ListEnemyGroup[0], 0);
        content.OnFreeCamera += () => frees++;

        content.ImmediatelyActivate(100_000, new() { initialValue = 50 }, 0);
        RunUntil(() => Battle.enemyContainer.listEnemies.Count > 1);
        Battle.enemyContainer.listEnemies.Find(enemy => enemy is Monster01Controller)?.SetUpDie();
        RunUntil(() => passing.IsFinished);
        Assert.Equal(0, frees);

        Battle.enemyContainer.listEnemies.ToList().ForEach(enemy => enemy.SetUpDie());
        RunUntil(() => frees == 1);
    }

    [Fact]
    public void A_blockade_that_is_too_strong_makes_way_in_time()
    {
        StartEmptyBattle();
        var map = new Node("Map");
        new MapBuilder(map, "Forest", GradeType.Grade1).Blockade(EnemyType.Monster31);
        Scenes.Root.Add(map);
        var content = Assert.Single(map.GetAllInChildren<LE_GameplayContent>());

        content.ImmediatelyActivate(100_000, new() { initialValue = 0 }, 0);
        RunUntil(() => Battle.enemyContainer.listEnemies.Count > 0);
        RunUntil(() => content.ListEnemyGroup[0].IsFinished, timeLimit: 70);
        Assert.Empty(Battle.enemyContainer.listEnemies);
    }

    [Fact]
    public void A_word_event_keeps_its_first_word_and_drops_its_letters_at_its_rates()
    {
        StartEmptyBattle();
        var words = Node.Create("Words").Attach(new WordEventManager { itemWordEventPrefab = Items.WordLetter });
        words.Install("a a", 0, 100);
        words.Install("other", 100, 100);

        words.CreateItemWordEvent(Vector2.Zero, isBoss: false);
        words.CreateItemWordEvent(Vector2.Zero, isBoss: true);

        Assert.Equal("A", Assert.Single(Pools.Items.Node.GetAllInChildren<ItemWordEventController>()).myContent);
    }

    private static IEnumerable<ITemplate<WaveController>> PatternsOf(IEnumerable<ListWaveTypeInfo> groups) =>
        groups
            .SelectMany(group => group.listMonsterTypeInfo)
            .SelectMany(entry => entry.monsterTypeInfo.listWavePatternInfo)
            .Select(pattern => pattern.wavePattern);
}
