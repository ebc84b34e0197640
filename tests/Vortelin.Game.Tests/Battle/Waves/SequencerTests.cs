namespace Vortelin.Tests;

public sealed class SequencerTests : WaveTest
{
    private const string BossPath = "Waves/Bosses/Test";

    public SequencerTests()
    {
        RunUntil(() => !SceneLoader.isLoading);
        Catalog.Register(BossPath, Pattern("boss"));
    }

    private IEnumerable<string> Names => Released.Select(member => member.Name);

    [Fact]
    public void A_map_runs_through_its_stages_and_one_without_a_boss_just_changes()
    {
        var map = UseStages(Stage("a", waves: 3, BossPath), Stage("b", waves: 2, boss: ""), Stage("c", 1, BossPath));
        map.listWaveDataSetUpInfo = [new() { indexInWave = 2, listWaveControllers = [Pattern("by hand")] }];
        StartBattle();
        var (fights, finals) = (0, new List<int>());
        Battle.callbackManager.callbackFinishBoss += () => fights++;
        Battle.callbackManager.callbackFinalStage += () => finals.Add(Sequencer.indexWave);

        RunUntil(() => Sequencer.indexStage == 2 && fights == 2, 60);

        Assert.Equal(["a", "by hand", "boss", "b", "boss"], Names);
        Assert.Equal([6], finals);
        RunUntil(() => Battle.HasEnded, 30);
    }

    [Fact]
    public void No_chest_comes_during_the_last_words_about_a_won_map()
    {
        Catalog.Register("Waves/Bosses/Talkative", Pattern("boss", lasts: 30));
        var stage = Stage("a", waves: 1, "Waves/Bosses/Talkative");
        stage.timeToSummonWaveMagicChest = new(1, 1);
        UseStages(stage);
        StartBattle();
        RunUntil(() => Names.Contains("boss"), 30);
        Sequencer.subState = WaveManager.SubState.BossIsDying;
        RunSeconds(1);
        Sequencer.subState = WaveManager.SubState.None;
        var chests = Sequencer.indexMagicChest;

        RunSeconds(5);

        Assert.Equal(chests, Sequencer.indexMagicChest);
    }

    [Fact]
    public void The_next_wave_waits_for_a_fallen_mount()
    {
        UseStages(Stage("a", waves: 9, BossPath));
        StartBattle();
        RunUntil(() => Released.Count == 1, 15);
        Mount.HideAndWaitToRevive();
        RunSeconds(5);
        Assert.Single(Released);

        Mount.SetUpRevive();
        RunUntil(() => Released.Count == 2, 5);
    }

    [Fact]
    public void Featured_monsters_join_an_endless_run_and_the_bombers_of_a_mission_are_known()
    {
        Data.featuredMonsters = [(int)IEnemyController.TypeEnemy.Monster_45];
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.Endless });

        var patterns = Sequencer.GetAllWavePatterns([], null);

        Assert.Equal(MonsterTypeInfo.FromTable("Monster45").listWavePatternInfo, patterns);
        Assert.True(WaveManager.HasMonster21InWavePattern(MonsterTypeInfo.FromTable("Monster21")));
        Assert.False(WaveManager.HasMonster21InWavePattern(MonsterTypeInfo.FromTable("Monster45")));
    }

    [Fact]
    public void A_developer_reads_what_a_run_is_worked_out_from()
    {
        IsDeveloper = true;
        StartGame();
        BattlePlan.SkipMenu();
        List<string> traces = [];
        Log.Written += Record;

        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.Endless });
        Log.Written -= Record;

        Assert.Contains(traces, trace => trace.EndsWith($"Total DPS: {TeamPower.OfPlayer()}"));
        Assert.Contains("canModifyEggDropRate = False", traces);
        Assert.Contains(
            $"Monster 21's spawn rate will be altered during stage {Sequencer.indexStageToAdjustSpawnRate}!",
            traces
        );
        Assert.Contains(
            traces,
            trace => trace.StartsWith($"indexOfMagicChestContainEgg: {Sequencer.indexOfMagicChestContainEgg};")
        );

        void Record(LogEntry entry) => traces.Add(entry.Message);
    }

    [Fact]
    public void A_developer_reads_which_nested_waves_the_plan_passes_over()
    {
        IsDeveloper = true;
        StartGame();
        BattlePlan.SkipMenu();
        StartEmptyBattle();
        var outer = new Template<WaveController>(
            "Outer",
            node =>
            {
                var wave = node.Attach(new WaveController());
                WavePattern.AddSlot(wave, node, new WaveContainer(), Pattern("Inner"), Vector2.Zero);
                WavePattern.AddSlot(wave, node, new WaveContainer(), null, Vector2.Zero).prefabPoolName = "Waves";
                return wave;
            }
        );

        Sequencer.myUtility.GetListMonsterPrefabForTutorialMode([outer], _ => { });

        Assert.Collection(
            TakeDefects(),
            odd => Assert.Equal("SetUp Tao lao: Outer", odd.Message),
            lost => Assert.StartsWith("Xem Lai phan nay >>>>>>>>>> Outer ---- ", lost.Message)
        );
    }

    [Fact]
    public void The_boss_waits_for_the_last_event_monster()
    {
        UseStages(Stage("a", waves: 2, BossPath));
        StartBattle();
        Sequencer.CreateWaveEventMonster(Pattern("short", lasts: 1));
        Sequencer.CreateWaveEventMonster(Pattern("long", lasts: 8));

        RunSeconds(7);
        Assert.NotEqual(WaveManager.State.CreateWaveBoss, Sequencer.currentState);
        RunSeconds(2);
        Assert.Equal(WaveManager.State.CreateWaveBoss, Sequencer.currentState);
    }

    [Fact]
    public void A_hand_made_stage_starts_its_waves_in_turn_at_the_maps_levels()
    {
        var stage = Stage("generated", waves: 5, BossPath);
        stage.overideStage = new Template<StoryStageController>(
            "Stage",
            node =>
            {
                Pattern("held", lasts: 3).Create(node, new(0, 1)).waitUntilFinish = true;
                Pattern("next").Create(node, new(0, 2));
                return node.Attach(new StoryStageController());
            }
        );
        var map = UseStages(stage);
        StartBattle();

        RunUntil(() => Released.Count == 1, 15);
        var hand = Scenes.FindAll<StoryStageController>().Single();
        hand.Pause();
        RunSeconds(4);
        Assert.Equal(["held"], Names);
        hand.Resume();
        Assert.Equal(map.hpLevelGenerator.GetCurrentHpLevel(1), Sequencer.waveHpLevel);

        RunUntil(() => Released.Count == 3, 15);
        Assert.Equal(["held", "next", "boss"], Names);
        Assert.Equal(map.atkLevelGenerator.GetCurrentAtkLevel(1), Released[1].Level);
    }

    [Fact]
    public void A_stage_draws_as_many_kinds_as_its_range_allows()
    {
        StartEmptyBattle();
        var kinds = new[] { "Monster01", "Monster02", "Monster03" }.Select(SecondaryMonsterTypeInfo.FromTable);
        var group = new ListWaveTypeInfo { numTypesCanBeCreated = new(1, 2), listMonsterTypeInfo = [.. kinds] };
        foreach (var kind in group.listMonsterTypeInfo)
            kind.monsterTypeInfo.listWavePatternInfo = [new() { wavePattern = Pattern("a") }];

        var counts = Enumerable.Range(0, 40).Select(_ => Sequencer.GetAllWavePatterns([group], null).Count);

        Assert.Equal([1, 2], counts.Distinct().Order());
    }

    [Fact]
    public void What_is_still_on_the_field_outlives_a_change_of_stage()
    {
        UseStages(Stage("a", waves: 1, boss: ""), Stage("b", waves: 9, BossPath));
        StartBattle();
        var guest = Pools.Monsters.Spawn(Monsters.Of("Monster01"), new(0, 2));
        var pool = Pools.Monsters.For(Monsters.Of("Monster01"));

        RunUntil(() => Names.Contains("b"), 30);

        Assert.Same(pool, Pools.Monsters.For(Monsters.Of("Monster01")));
        Assert.Equal([guest.Node], pool.Spawned);
    }

    private static MapDetail UseStages(params List<LimitedStageInfo> stages)
    {
        var map = StoryMaps[0].mapDetail;
        stages.ForEach(stage => stage.pathBgs = map.listStagesInfo[0].pathBgs);
        (map.listStagesInfo, map.listWaveDataSetUpInfo) = (stages, []);
        return map;
    }

    private LimitedStageInfo Stage(string pattern, int waves, string boss)
    {
        var type = new MonsterTypeInfo
        {
            listWavePatternInfo = [new() { wavePattern = Pattern(pattern, weight: 0.1f) }],
        };
        return new()
        {
            listWaveTypeInfo = [new(1, [new() { monsterTypeInfo = type }])],
            numWaveToFightBoss = waves,
            pathWaveBoss = boss,
            timeToSummonWaveMagicChest = new(999, 999),
        };
    }
}
