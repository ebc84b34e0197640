/*
 * Runs three kinds of side waves beside the main line, each from a routine that counts down and
 * then hands its pattern to a pooled leader. CreateWaves calls StartSideWaves at each stage, which
 * starts only the timers that are not running yet. The timers stand still outside their fighting
 * conditions, and the main line in turn reads isFightingWithEventMonster to hold back the boss.
 */
using static Vortelin.Game.GameSetting;
using WaveTemplate = Vortelin.Engine.ITemplate<Vortelin.Game.WaveController>;

namespace Vortelin.Game;

// Magic chests, meteors and event monsters, each on a timer of its own beside the main line.
public partial class WaveManager
{
    private static readonly RandomValue TimeBetweenMeteorWaves = new(3, 5);

    private Routine? actionSummonWaveMagicChest;
    private Routine? actionSummonWaveMeteor;
    private bool hasCalledActionSummonEventWave;
    /// <summary>
    /// A count rather than a flag: when one of two overlapping event waves ends, 1 is left and the
    /// boss still waits.
    /// </summary>
    private int runningEventWaves;

    /// <summary>While true, a boss that is due waits.</summary>
    public bool isFightingWithEventMonster => runningEventWaves > 0;

    /// <summary>
    /// The wave number is tested too, because it reaches the bound while the boss still waits for
    /// event monsters and the state is not yet CreateWaveBoss.
    /// </summary>
    private bool IsFightingMonsterWaves =>
        currentState is not (State.CreateWaveBoss or State.ChangeStage) && indexWave < indexWaveToFightBoss;

    /// <summary>A chest that came during the last words about a won map could still cost its third star.</summary>
    private bool IsChestTimerRunning =>
        gamePlayMode is GamePlayMode.StoryMode or GamePlayMode.TowerOfTrials or GamePlayMode.BossRaid
            ? currentState != State.ChangeStage && subState != SubState.BossIsDying && !HasWonMap
            : IsFightingMonsterWaves;

    public void CreateWaveMagicChest()
    {
        var leader = TakeLeader();
        leader.InstallForWaveMagicChest(listWaveMonsterMagicChestCached, waveHpLevel, waveAttackLevel);
        leader.SetUpCreateWave();
    }

    public void CreateWaveEventMonster(WaveTemplate _waveController)
    {
        runningEventWaves++;
        waveAttackLevel = Rules.GetWaveAttackLevelInWaveManager(indexWave);
        var leader = TakeLeader();
        leader.InstallForWaveEventMonster(_waveController, waveHpLevel, waveAttackLevel, () => runningEventWaves--);
        leader.SetUpCreateWave();
    }

    private void StartSideWaves()
    {
        if (Rules.canSummonMagicChest)
            actionSummonWaveMagicChest ??= StartRoutine(CreateWavesMagicChestRoutine());
        if (Rules.canSummonMeteor)
            actionSummonWaveMeteor ??= StartRoutine(CreateWavesMeteorRoutine());
        if (hasCalledActionSummonEventWave)
            return;

        // Keeps later stages from starting the event timers a second time; those already running
        // count on across stages.
        hasCalledActionSummonEventWave = true;
        foreach (var plan in listWaveEventInfoCached ?? [])
            StartRoutine(CreateWavesEventMonsterRoutine(plan));
    }

    private IEnumerator CreateWavesMagicChestRoutine()
    {
        // The range and the factor stay fixed for the life of this routine, so a new stage's range
        // takes effect only through a new routine.
        var range = Rules.GetTimeToSummonWaveMagicChest(Rules.GetIndexStageFromWaveManager(indexStage));
        var factor = 1 - percentDecreaseMagicalChestCountdown / 100;
        var timeLeft = range.Random() * factor;
        yield return null;

        while (!Battle.HasEnded)
        {
            // The && pauses the countdown itself, not just the summoning, while the timer must not
            // run.
            if (IsChestTimerRunning && (timeLeft -= Time.Delta) <= 0)
            {
                CreateWaveMagicChest();
                timeLeft = range.Random() * factor;
            }
            yield return null;
        }
        actionSummonWaveMagicChest = null;
    }

    private IEnumerator CreateWavesMeteorRoutine()
    {
        while (true)
        {
            yield return CountFightingTime(TimeBetweenMeteorWaves.Random());
            if (Battle.HasEnded)
                break;

            var isOver = false;
            var leader = TakeLeader();
            leader.InstallForWaveMeteor(listWaveMeteorCached, waveHpLevel, waveAttackLevel, () => isOver = true);
            leader.SetUpCreateWave();
            // The next countdown begins only when this wave is over, so the meteor waves of this
            // timer do not overlap.
            yield return Wait.Until(() => isOver);
        }
        actionSummonWaveMeteor = null;
    }

    private IEnumerator CreateWavesEventMonsterRoutine(WaveEventInfo _tmpWaveEventInfo)
    {
        yield return CountFightingTime(_tmpWaveEventInfo.timeSummon);
        if (!Battle.HasEnded && _tmpWaveEventInfo.currentWaveController is { } wave)
            CreateWaveEventMonster(wave);
    }

    /// <summary>Waits for that many seconds of monster waves, or for the battle's end.</summary>
    private IEnumerator CountFightingTime(float seconds)
    {
        // At a step of 0.02, 4 seconds take about 200 steps of monster waves; a boss fight in
        // between lengthens the wait but takes nothing off.
        while (seconds > 0 && !Battle.HasEnded)
        {
            yield return Wait.PhysicsStep;
            if (IsFightingMonsterWaves)
                seconds -= Time.FixedDelta;
        }
    }
}
