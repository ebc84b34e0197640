using WaveTemplate = Vortelin.Engine.ITemplate<Vortelin.Game.WaveController>;

namespace Vortelin.Game;

/// <summary>
/// The wave builder: it works out what a stage will hold before the stage runs. Each operation answers through its
/// callback a frame later, and returns a routine that can be waited on.
/// </summary>
public sealed class UtilityForWaveManager : Component
{
    /// <summary>After a stage change the budget is held down, and recovers by this share with each wave.</summary>
    private const float ShiftRecoveryPerWave = 0.1f;

    /// <summary>Set in the tutorial battle only.</summary>
    public TutorialWaves? tutorialWaves;

    private static GamePlayManager Battle => GamePlayManager.instance;

    private static GamePlayModeInfo Rules => Battle.currentGamePlayInfo;

    /// <summary>Draws patterns by their appearance rates until none is left that fits the budget.</summary>
    public static List<WaveTemplate> PickWithinBudget(IEnumerable<WavePatternInfo> patterns, float limit)
    {
        var open = patterns.Select(pattern => new Candidate(pattern.wavePattern)).ToList();
        var picks = new List<WaveTemplate>();
        var total = 0f;
        while (true)
        {
            open.RemoveAll(candidate => candidate.Wave.weight > limit - total);
            if (open.Count == 0)
                return picks;

            var chosen = WeightedPick.From(open, candidate => candidate.Wave.appearanceRate) ?? open[0];
            picks.Add(chosen.Template);
            total += chosen.Wave.weight;
            if (--chosen.CopiesLeft <= 0)
                open.Remove(chosen);
        }
    }

    /// <summary>Picks the patterns of every wave after <paramref name="_indexWave"/>, up to the stage's boss.</summary>
    public Routine GetListWaveMonsterInfoInStage(
        int _indexWave,
        float _weightLimitShiftRate,
        List<WavePatternInfo> patterns,
        Action<List<WaveMonsterInfo>> _result
    )
    {
        var waves = new List<WaveMonsterInfo>();
        var shift = _weightLimitShiftRate;
        for (var index = _indexWave; index < Battle.waveManager.indexWaveToFightBoss; index++)
        {
            waves.Add(DoActionGetListWaveMonsterInfoOnce(index, shift, patterns));
            shift = Math.Min(shift + ShiftRecoveryPerWave, 1);
        }
        return Answer(() => _result(waves));
    }

    /// <summary>Picks the patterns of the wave after <paramref name="_indexWave"/>, at once.</summary>
    public WaveMonsterInfo DoActionGetListWaveMonsterInfoOnce(
        int _indexWave,
        float _weightLimitShiftRate,
        List<WavePatternInfo> patterns
    )
    {
        var number = _indexWave + 1;
        var limit = Rules.GetWeightLimitOfWaveManager(number, _weightLimitShiftRate);
        return new WaveMonsterInfo { indexWave = number, listWaveMonster = PickWithinBudget(patterns, limit) };
    }

    /// <summary>The most copies of each pattern that any one wave needs.</summary>
    public Routine GetListWaveMonsterFromListWaveMonsterInfo(
        List<WaveMonsterInfo>? _listWaveMonsterInfo,
        Action<TemplateCounts> _result
    )
    {
        var counts = new TemplateCounts();
        foreach (var wave in _listWaveMonsterInfo ?? [])
            counts.Cover(wave.listWaveMonster.SelectMany(WithNestedWaves));
        return Answer(() => _result(counts));
    }

    /// <summary>The most copies of each monster that any one wave needs.</summary>
    public Routine GetListMonsterPrefabFromListWaveMonsterInfo(
        List<WaveMonsterInfo>? _listWaveMonsterInfo,
        float _totalTeamPower,
        Action<TemplateCounts> _result
    )
    {
        var counts = new TemplateCounts();
        foreach (var wave in _listWaveMonsterInfo ?? [])
        {
            wave.listWaveMonster.ForEach(ReportOddMembers);
            var level = Rules.GetWaveHpLevelInWaveManager(wave.indexWave, _totalTeamPower);
            counts.Cover(MonstersOf(wave.listWaveMonster.SelectMany(WithNestedWaves), level));
        }
        return Answer(() => _result(counts));
    }

    public Routine GetListWaveMonsterForTutorialMode(Action<List<WaveTemplate>, TemplateCounts> _result)
    {
        List<WaveTemplate> waves =
            tutorialWaves == null ? [] : [.. tutorialWaves.listFirstWaveMonster, tutorialWaves.waveMonsterFinal];
        var counts = new TemplateCounts(waves);
        foreach (var wave in waves)
            counts.Cover(NestedWavesOf(wave));
        return Answer(() => _result([.. waves.SelectMany(WithNestedWaves)], counts));
    }

    public Routine GetListMonsterPrefabForTutorialMode(
        List<WaveTemplate> _listWaveControllerCatched,
        Action<TemplateCounts> _result
    )
    {
        var level = Rules.GetWaveHpLevelInWaveManager(1, 1);
        var counts = new TemplateCounts();
        foreach (var wave in _listWaveControllerCatched)
        {
            ReportOddMembers(wave);
            counts.Cover(MonstersOf(WithNestedWaves(wave), level));
        }
        return Answer(() => _result(counts));
    }

    public Routine GetListWaveAndPrefabMonsterMagicChestInStage(Action<List<WaveTemplate>, List<ITemplate>> _result)
    {
        List<WaveTemplate> waves =
            !Rules.canSummonMagicChest ? []
            : tutorialWaves != null ? [tutorialWaves.waveMonsterMagicChest]
            : Load(Rules.pathsWaveMagicChest);
        return Answer(() => _result(waves, MonstersOf(waves, 1)));
    }

    public Routine GetListWaveAndPrefabMeteorInStage(Action<List<WaveTemplate>, List<ITemplate>> _result)
    {
        var waves = Rules.canSummonMeteor ? Load(Rules.pathsWaveMeteor) : [];
        return Answer(() => _result(waves, MonstersOf(waves, 1)));
    }

    public Routine GetListWaveEventMonsterInStage(
        Action<List<WaveEventInfo>, List<WaveTemplate>, List<ITemplate>> _result
    )
    {
        var plans = Battle.eventManager
            is { haveEventSummonSpecialMonster: true, eventSummonSpecialMonsterManager: { } summoner }
            ? summoner.listWaveEventMonster.FindAll(plan => plan.canSummon)
            : [];
        var waves = plans.Select(plan => plan.currentWaveController).OfType<WaveTemplate>().ToList();
        return Answer(() => _result(plans, waves, MonstersOf(waves, 1)));
    }

    /// <summary>The stage's boss wave and its boss; both null when it has none.</summary>
    public Routine GetWaveAndPrefabBossInStage(int _indexStage, Action<WaveTemplate?, ITemplate?> _result)
    {
        var wave = Rules.canSummonBoss ? Constant.GetAssest<WaveTemplate>(Rules.GetPathWaveBoss(_indexStage)) : null;
        var boss = wave?.Prototype.monsters[0].TemplateAt(1);
        return Answer(() => _result(boss == null ? null : wave, boss));
    }

    /// <summary>A boss built of parts is fought at a pace that grows by bosses met, not by waves.</summary>
    public void SetTimeScaleForMegaBoss() =>
        WaveManager.SetPace(1 + Rules.timeScaleIncreasementPerBossWave * Battle.waveManager.indexBossWave);

    /// <summary>Names the waves that hold a wave that isn't there, or whose inner wave holds more than monsters.</summary>
    private static void ReportOddMembers(WaveTemplate wave)
    {
        foreach (var slot in wave.Prototype.monsters.Where(slot => slot.prefabPoolName == WaveContainer.WavePool))
        {
            // "Look at this again" and "carelessly set up".
            if (slot.NestedWave is not { } nested)
                SLog.LogError($"Xem Lai phan nay >>>>>>>>>> {wave.Name} ---- {slot.Node.Name}");
            else
                foreach (var _ in nested.Prototype.monsters.Where(inner => !inner.HoldsMonster))
                    SLog.LogError($"SetUp Tao lao: {wave.Name}");
        }
    }

    private static List<WaveTemplate> Load(List<string> paths) =>
        [.. paths.Select(Constant.GetAssest<WaveTemplate>).OfType<WaveTemplate>()];

    private static IEnumerable<WaveTemplate> NestedWavesOf(WaveTemplate wave) =>
        wave.Prototype.monsters.Select(slot => slot.NestedWave).OfType<WaveTemplate>();

    private static IEnumerable<WaveTemplate> WithNestedWaves(WaveTemplate wave) => NestedWavesOf(wave).Prepend(wave);

    private static List<ITemplate> MonstersOf(IEnumerable<WaveTemplate> waves, int hpLevel) =>
        [
            .. waves
                .SelectMany(wave => wave.Prototype.monsters)
                .Where(slot => slot.HoldsMonster)
                .Select(slot => slot.TemplateAt(hpLevel))
                .OfType<ITemplate>(),
        ];

    private Routine Answer(Action callback) => StartRoutine(Scheduler.Delay(null, callback));

    /// <summary>A pattern that the wave being picked may still take.</summary>
    private sealed class Candidate(WaveTemplate template)
    {
        public WaveTemplate Template => template;

        public WaveController Wave => template.Prototype;

        public int CopiesLeft { get; set; } = template.Prototype.numberOfConcurrentWave;
    }
}
