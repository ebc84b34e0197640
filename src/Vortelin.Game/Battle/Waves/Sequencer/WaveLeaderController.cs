/*
 * Drives a queue of wave patterns from installation to the final report, and is reused through a
 * pool. One of the Install methods fills the queue and the callbacks, SetUpCreateWave starts a
 * routine that spawns the patterns one after another, and each pattern reports to
 * OnPatternFinished. Once the queue is empty and the launched patterns have ended, SetUpFinish
 * calls onJustFinished, waits lifeTimeBonus seconds, calls onFinished and releases the node.
 * SetUpCreateWave does nothing before an installation, and OnDespawned clears the leader for its
 * next use.
 */
using WaveTemplate = Vortelin.Engine.ITemplate<Vortelin.Game.WaveController>;

namespace Vortelin.Game;

/// <summary>Runs one wave of a stage: summons its patterns in turn, and reports when the last of them has ended.</summary>
public sealed partial class WaveLeaderController : Component, IDespawnListener
{
    public enum State
    {
        none = 0,
        createWave = 1,
        finish = 2,
    }

    public enum TypePattern
    {
        monster = 0,
        magicChest = 1,
        boss = 2,
        eventMonster = 3,
        meteor = 4,
    }

    /// <summary>Draws the side waves below the monsters of the main line.</summary>
    private const int SideWaveIndex = 10;

    private static readonly RandomValue DropScatterX = new(-2, 2);
    private static readonly RandomValue DropScatterY = new(-5, 5);

    public State currentState;
    public TypePattern currentTypePattern;
    public float timeDelaySummonNextWave;

    /// <summary>The power-ups that may follow a monster wave's last pattern.</summary>
    public List<ItemTypeDrop> listItemCanDrop = [];

    /// <summary>The upper end is never drawn.</summary>
    public RandomValue numItemCanDrop = new();
    public float timeDelayToCreateItemAtLastPatern;

    private readonly Queue<WaveTemplate> listWaveCanSummon = [];

    /// <summary>The share of the progress bar that each pattern adds.</summary>
    private float dPercent;
    private Action? onFinished;
    private Action? onJustFinished;

    /// <summary>Seconds between the two callbacks.</summary>
    private float lifeTimeBonus;
    private bool isInstalled;
    private int hpLvWave;
    private int atkLvWave;
    /// <summary>
    /// Patterns launched so far. Read before the launch, it is also the index given to a main-line
    /// pattern: 0, 1, 2 and so on.
    /// </summary>
    private int waveSummoned;
    private int numWaveFinished;

    private static GamePlayManager Battle => GamePlayManager.instance;

    private static bool HasMount => Battle.playerManager.GetMount() != null;

    private bool IsMainLine => currentTypePattern is TypePattern.monster or TypePattern.boss;

    public void InstallForInstanceWaveMonster(
        int _hpLvWave,
        int _atkLvWave,
        float _lifeTimeBonus,
        float _totalPercent,
        List<WaveTemplate> _listWaveMonster,
        Action? _onFinished,
        Action? _onJustFinished = null
    )
    {
        // The bonus is set after Install because Install zeroes it. A wave worth 0.2 of the bar
        // with 4 patterns adds 0.05 per pattern.
        if (Install(TypePattern.monster, _listWaveMonster, _hpLvWave, _atkLvWave, _onFinished, _onJustFinished))
            (lifeTimeBonus, dPercent) = (_lifeTimeBonus, _totalPercent / _listWaveMonster.Count);
    }

    public void InstallForInstanceWaveBoss(
        int _hpLvWave,
        int _atkLvWave,
        float _lifeTimeBonus,
        WaveTemplate _waveController,
        Action? _onFinished,
        Action? _onJustFinished
    )
    {
        if (Install(TypePattern.boss, [_waveController], _hpLvWave, _atkLvWave, _onFinished, _onJustFinished))
            lifeTimeBonus = _lifeTimeBonus;
    }

    /// <summary>
    /// One pattern of the list is drawn at random. A null or empty list leaves the queue empty, and
    /// SetUpCreateWave then reports the end at once.
    /// </summary>
    public void InstallForWaveMagicChest(
        List<WaveTemplate>? _lisWaveMonsterMagicChest,
        int _hpLvWave,
        int _atkLvWave,
        Action? _onFinished = null,
        Action? _onJustFinished = null
    ) =>
        Install(
            TypePattern.magicChest,
            OneOf(_lisWaveMonsterMagicChest),
            _hpLvWave,
            _atkLvWave,
            _onFinished,
            _onJustFinished
        );

    public void InstallForWaveEventMonster(
        WaveTemplate _waveController,
        int _hpLvWave,
        int _atkLvWave,
        Action? _onFinished,
        Action? _onJustFinished = null
    ) => Install(TypePattern.eventMonster, [_waveController], _hpLvWave, _atkLvWave, _onFinished, _onJustFinished);

    public void InstallForWaveMeteor(
        List<WaveTemplate>? _lisWaveMeteor,
        int _hpLevel,
        int _atkLevel,
        Action? _onFinished,
        Action? _onJustFinished = null
    ) => Install(TypePattern.meteor, OneOf(_lisWaveMeteor), _hpLevel, _atkLevel, _onFinished, _onJustFinished);

    /// <summary>Starts summoning.</summary>
    public void SetUpCreateWave()
    {
        if (!isInstalled || !HasMount || currentState != State.none)
            return;

        if (listWaveCanSummon.Count == 0)
        {
            // The wave loop only goes on through these callbacks.
            Log.Error("listWaveCanSummon is Null >> Auto Destroy!");
            // Both callbacks run inside this call and without the lifeTimeBonus pause, so a caller
            // must be ready for them before SetUpCreateWave returns.
            onJustFinished?.Invoke();
            ReportAndLeave();
            return;
        }

        currentState = State.createWave;
        StartRoutine(currentTypePattern == TypePattern.boss ? DoActionCreatePatternWaveBoss() : SummonPatterns());
    }

    public void SetUpFinish()
    {
        if (!isInstalled || currentState == State.finish)
            return;

        // The state changes first, so that a repeated call stops at the guard above. The summoning
        // routine may still be in its delay; it is stopped before the finish routine starts, or
        // that one would be stopped as well.
        currentState = State.finish;
        StopAllRoutines();
        StartRoutine(DoActionFinish());
    }

    public void SelfDestruction() => Pool.Release(Node);

    public void ResetData()
    {
        currentState = State.none;
        listWaveCanSummon.Clear();
        onFinished = onJustFinished = null;
        isInstalled = false;
    }

    public void OnDespawned() => ResetData();

    private static List<WaveTemplate> OneOf(List<WaveTemplate>? waves) =>
        waves is { Count: > 0 } ? [Rng.Pick(waves)] : [];

    private bool Install(
        TypePattern kind,
        List<WaveTemplate> patterns,
        int hpLevel,
        int atkLevel,
        Action? finished,
        Action? justFinished
    )
    {
        // A leader in use keeps its first installation, and false tells the caller to leave its
        // extra values alone.
        if (isInstalled)
            return false;

        ResetData();
        patterns.ForEach(listWaveCanSummon.Enqueue);
        currentTypePattern = kind;
        (hpLvWave, atkLvWave) = (hpLevel, atkLevel);
        (onFinished, onJustFinished) = (finished, justFinished);
        lifeTimeBonus = 0;
        waveSummoned = numWaveFinished = 0;
        return isInstalled = true;
    }

    private IEnumerator SummonPatterns()
    {
        while (listWaveCanSummon.Count > 0 && HasMount)
        {
            // The pattern is only peeked at while it installs. Patterns launched earlier may end
            // in the meantime, and the non-empty queue keeps OnPatternFinished from ending the
            // wave too soon.
            var wave = Pools.Waves.Spawn(listWaveCanSummon.Peek());
            yield return wave.InstallMe(hpLvWave, atkLvWave, IsMainLine ? waveSummoned : SideWaveIndex);
            Launch(wave);

            if (currentTypePattern == TypePattern.monster)
            {
                Battle.fightBossProgressBar.AddProgress(dPercent);
                if (listWaveCanSummon.Count == 0)
                    DropPowerUps();
            }
            yield return Wait.Seconds(timeDelaySummonNextWave);
        }
    }

    private void Launch(WaveController wave)
    {
        listWaveCanSummon.Dequeue();
        waveSummoned++;
        // Set before Run, so that a pattern which ends at once is still reported.
        wave.OnFinished = OnPatternFinished;
        wave.Run();
    }

    private void DropPowerUps()
    {
        var sequencer = Battle.waveManager;
        var isLimited = Battle.currentGamePlayInfo.myType == GamePlayModeInfo.TypeGamePlay.Limited;
        // An empty list rules out the drop in every mode, the wave number only in a limited one,
        // since && binds tighter than ||.
        if (listItemCanDrop.Count == 0 || isLimited && sequencer.indexWave >= sequencer.indexWaveToFightBoss)
            return;

        var count = numItemCanDrop.RandomIntBelowMax();
        Battle.itemManager.CreateItemsAfterWaveLeaderFinished(
            listItemCanDrop,
            count,
            1,
            timeDelayToCreateItemAtLastPatern,
            DropScatterX,
            DropScatterY
        );
    }

    private void OnPatternFinished(IWaveController wave)
    {
        numWaveFinished++;
        // Side waves do not count as cleared, nor does a pattern that ends while the mount is dead
        // or missing.
        if (IsMainLine && Battle.Mount is { currentState: not IMountController.State.die })
            Battle.collectionInfo.numWaveCleared++;
        // With 3 patterns, the end of the first two while the third is still queued changes
        // nothing. Once the third has been launched and has ended, 3 >= 3 with an empty queue
        // finishes the wave.
        if (numWaveFinished >= waveSummoned && listWaveCanSummon.Count == 0)
            SetUpFinish();
    }

    private IEnumerator DoActionFinish()
    {
        onJustFinished?.Invoke();
        yield return Wait.Seconds(lifeTimeBonus);
        ReportAndLeave();
    }

    private void ReportAndLeave()
    {
        // The report comes before the release, because OnDespawned drops onFinished through
        // ResetData. A next wave begun inside the callback therefore takes a different leader from
        // the pool.
        onFinished?.Invoke();
        SelfDestruction();
    }
}
