/*
 * Moves the battle from wave to wave and from stage to stage. CreateWaves opens a stage, either a
 * hand-made one or through CreateWaveAtCurrentIndex, which raises indexWave, hands the wave's
 * patterns to a pooled leader and is called again by that leader's final callback. At
 * indexWaveToFightBoss the boss comes, once no event monster is left. EndAndChangeStage then ends
 * the game, or sets the bounds of the next stage, prepares its pools during a background change
 * and returns to CreateWaves. The stage change does not reset indexWave, so the stage bounds are
 * counted on one running number.
 */
using static Vortelin.Game.GameSetting;
using WaveTemplate = Vortelin.Engine.ITemplate<Vortelin.Game.WaveController>;

namespace Vortelin.Game;

// The main line: monster waves, the boss, and the change to the next stage.
public partial class WaveManager
{
    private const float PauseAfterMonsterWave = 0.5f;
    private const float PauseAfterBossWave = 2;

    /// <summary>A new stage opens with half its budget, which gives the player a breather.</summary>
    private const float ShiftRateOfLaterStages = 0.5f;

    private static LimitedModeInfo? StoryRules =>
        gamePlayMode == GamePlayMode.StoryMode ? Rules as LimitedModeInfo : null;

    /// <summary>Begins the current stage.</summary>
    public void CreateWaves()
    {
        if (StoryRules?.StageAt(indexStage)?.overideStage is { } handMade)
            RunHandMadeStage(handMade);
        else
            CreateWaveAtCurrentIndex();
        StartSideWaves();
    }

    /// <summary>Begins the next wave, whose end calls this again.</summary>
    public void CreateWaveAtCurrentIndex()
    {
        if (!isInstalled || Battle.playerManager.GetMount() == null)
            return;
        // Checked before AdvanceWave, so that waiting for a revival does not use up a wave number;
        // the routine calls this method again from the top.
        if (IsWaitingForRevive())
        {
            StartRoutine(WaitUntilPlayerReviveRoutine(CreateWaveAtCurrentIndex));
            return;
        }

        AdvanceWave();
        // With indexWaveOfLastStage at 6 and 6 waves to the boss, the bound is 12: numbers 7 to 11
        // are monster waves, and 12 is the boss, or the stage change when there is none.
        if (indexWave < indexWaveToFightBoss)
        {
            CreateWaveMonster(CreateWaveAtCurrentIndex);
        }
        else if (waveBossCached != null)
        {
            indexBossWave++;
            if (StoryRules is { } story && story.CanFinishMap(indexStage + 1))
                Battle.callbackManager.callbackFinalStage?.Invoke();
            StartRoutine(WaitUntilKilledEventMonsterRoutine(BringBoss));
        }
        else
        {
            EndAndChangeStage();
        }
        SetPaceOfWave();
    }

    /// <summary>
    /// Sets the state that the side-wave timers read. ForceCreateWaveMonster leaves it alone, so a
    /// boss fight stays marked as one.
    /// </summary>
    public void CreateWaveMonster(Action? onFinished)
    {
        currentState = State.CreateWaveMonster;
        LaunchWaveMonster(onFinished);
    }

    /// <summary>Lets a raid's boss throw in a monster wave. The fight against the boss goes on meanwhile.</summary>
    public void ForceCreateWaveMonster(Action? callback) => LaunchWaveMonster(callback);

    /// <summary>A group of an authored map has begun, and counts as the map's next wave.</summary>
    public void CountAuthoredWave(float hpLevel, float attackLevel)
    {
        indexWave++;
        (waveHpLevel, waveAttackLevel) = ((int)hpLevel, (int)attackLevel);
    }

    public void CreateWaveBoss(Action? onFinished)
    {
        if (waveBossCached == null)
        {
            onFinished?.Invoke();
            return;
        }

        currentState = State.CreateWaveBoss;
        var leader = TakeLeader();
        // The last callback runs as soon as the boss's pattern has ended, 2 seconds before
        // onFinished, so the side-wave timers already see ChangeStage during the pause.
        leader.InstallForInstanceWaveBoss(
            waveHpLevel,
            waveAttackLevel,
            PauseAfterBossWave,
            waveBossCached,
            onFinished,
            () => currentState = State.ChangeStage
        );
        leader.SetUpCreateWave();
    }

    /// <summary>Makes a raid's boss fiercer by one wave number.</summary>
    public void WaveLevelUp()
    {
        // The raid's boss is already in the fight, so the new attack level has to be installed
        // into it. Without a current boss, only the wave number, the levels and the pace change.
        AdvanceWave();
        SetPaceOfWave();
        BossRaidStorage.Instance.Data.CurrentBoss.OrNull()?.InstallAgain(waveAttackLevel);
    }

    public void EndAndChangeStage() => StartRoutine(EndAndChangeStageRoutine());

    private static bool IsWaitingForRevive() => Battle.Mount?.currentState == IMountController.State.waitToRevive;

    private static IEnumerator WaitUntilPlayerReviveRoutine(Action onFinished)
    {
        yield return Wait.While(IsWaitingForRevive);
        onFinished();
    }

    private IEnumerator WaitUntilKilledEventMonsterRoutine(Action onFinished)
    {
        yield return Wait.While(() => isFightingWithEventMonster);
        onFinished();
    }

    private void LaunchWaveMonster(Action? onFinished)
    {
        if (FindPatternsOfWave() is not { } patterns)
        {
            SLog.LogError("_listWaveController still null, go ahead anyway");
            onFinished?.Invoke();
            return;
        }

        // With the bounds 6 and 12 each wave is worth 1/6, so the 5 monster waves before the boss
        // bring the bar to 5/6.
        var share = 1f / (indexWaveToFightBoss - indexWaveOfLastStage);
        var leader = TakeLeader();
        // The last callback marks the stage as cleared when its final monster wave has ended and
        // no boss follows; |= keeps a mark that is already set.
        leader.InstallForInstanceWaveMonster(
            waveHpLevel,
            waveAttackLevel,
            PauseAfterMonsterWave,
            share,
            patterns,
            onFinished,
            () => isStageCleared |= waveBossCached == null && indexWave == indexWaveToFightBoss - 1
        );
        leader.SetUpCreateWave();
    }

    private WaveLeaderController TakeLeader() => Pools.WavesLeader.Spawn(waveLeaderPrefab);

    private void AdvanceWave()
    {
        indexWave++;
        UpdateLevels();
    }

    private void UpdateLevels()
    {
        waveHpLevel = Rules.GetWaveHpLevelInWaveManager(indexWave, totalTeamPower);
        waveAttackLevel = Rules.GetWaveAttackLevelInWaveManager(indexWave);
    }

    /// <summary>
    /// The pace grows in a straight line with the running wave number: an increase of 0.01 per wave
    /// gives 1.12 at wave 12.
    /// </summary>
    private void SetPaceOfWave() => SetPace(1 + Rules.timeScaleIncreasementPerWave * indexWave);

    /// <summary>
    /// Planned sources come first, and only null passes on to the next one. An empty list is
    /// returned as it is, and its leader then ends at once. FindLast lets the later of two entries
    /// with the same wave number win.
    /// </summary>
    private List<WaveTemplate>? FindPatternsOfWave() =>
        waveDataSetupDics.GetValueOrDefault(indexWave)
        ?? listWaveMonsterInfo?.FindLast(wave => wave.indexWave == indexWave)?.listWaveMonster
        ?? GetListWaveControllerManually();

    /// <summary>A raid plans no monster waves, so those that its boss calls for are drawn on the spot.</summary>
    private List<WaveTemplate>? GetListWaveControllerManually()
    {
        SLog.Log("_listWaveController is null, temporary get it manually");
        if (gamePlayMode != GamePlayMode.BossRaid)
        {
            SLog.LogError("oops, manual method definition was not found");
            return null;
        }

        var patterns = GetAllWavePatterns(Rules.GetWaveTypesOfStage(0), null);
        var wave = myUtility.DoActionGetListWaveMonsterInfoOnce(indexWave, weightLimitShiftRate, patterns);
        if (wave.listWaveMonster.Count == 0)
            SLog.LogError("_result is null");
        return wave.listWaveMonster;
    }

    private void BringBoss()
    {
        // The wait for event monsters may outlast the battle.
        if (!Battle.IsPlaying)
            return;
        Battle.backgroundManager.SetSpeedWhenFightBoss(1);
        CreateWaveBoss(EndAndChangeStage);
    }

    private void RunHandMadeStage(ITemplate<StoryStageController> template)
    {
        currentState = State.CreateWaveMonster;

        // The stage finds its own levels, but monster grades and magic chests go by the sequencer's.
        UpdateLevels();
        var stage = template.Create();
        stage.Install(indexWaveOfLastStage, totalTeamPower);
        // Hand-made waves take their numbers here, as each is about to begin; with 4 waves, each
        // adds 0.25 to the bar.
        stage.waveWillActive = _ =>
        {
            AdvanceWave();
            Battle.fightBossProgressBar.AddProgress(1f / stage.numberOfWave);
        };
        stage.OnFinished = FinishHandMadeStage;
        stage.Run();
    }

    private void FinishHandMadeStage()
    {
        if (waveBossCached == null)
        {
            EndAndChangeStage();
            return;
        }
        AdvanceWave();
        StartRoutine(WaitUntilKilledEventMonsterRoutine(BringBoss));
    }

    private IEnumerator EndAndChangeStageRoutine()
    {
        currentState = State.ChangeStage;
        Battle.callbackManager.callbackChangeStage?.Invoke();
        if (Rules.CanFinishMap(indexStage + 1) || gamePlayMode == GamePlayMode.BossRaid)
        {
            yield return null;
            Battle.backgroundManager.SetSpeedNormal(0);
            Battle.SetUpEndGame(true, false);
            yield break;
        }

        weightLimitShiftRate = ShiftRateOfLaterStages;
        isStageCleared = false;
        // The stage number is raised before the rules are asked, and the new bound builds on the
        // current wave number. At wave 12 with 8 waves to the next boss, the bounds become 12 and
        // 20.
        indexStage++;
        indexWaveOfLastStage = indexWave;
        indexWaveToFightBoss = Rules.GetNumWaveToFightBoss(indexStage) + indexWave;
        // The chest timer draws from a range chosen by stage, so it is stopped here and
        // StartSideWaves starts a new one. The meteor timer runs on.
        actionSummonWaveMagicChest?.Stop();
        actionSummonWaveMagicChest = null;
        Battle.backgroundManager.SetSpeedWhenAfterFightBoss(1.5f);

        yield return Wait.Seconds(0.5f);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.throughTheCloud);
        yield return Wait.Seconds(0.5f);
        FlyThroughClouds();
    }

    private void FlyThroughClouds()
    {
        Routine? preparation = null;
        // The local functions share preparation: Prepare stores the running pool work, and Begin
        // hands it on so that the new stage can wait for it. Begin reads the variable when it is
        // called, so Prepare has to run first.
        Routine? Prepare() => preparation = CreatePoolOfEnemies(false);
        Routine Begin() => StartRoutine(SetUpForNewStageAfterKilledBossRoutine(preparation));

        var backgrounds = Battle.backgroundManager;
        if (Rules is LimitedModeInfo map)
            backgrounds.SetUpChangeBackground(map.StageAt(0)?.GetRandomPathBg() ?? "", Prepare, Begin);
        else if (gamePlayMode == GamePlayMode.SurvivalDodging)
            backgrounds.SetUpChangeBackground(BackgroundManager.TypeBackground.SurvivalDodging, Prepare, Begin);
        else
            backgrounds.SetUpChangeBackground(BackgroundManager.TypeBackground.Begin, Prepare, Begin);
    }

    private IEnumerator SetUpForNewStageAfterKilledBossRoutine(Routine? preparation)
    {
        AudioManager.PlayMusic(DataAudioList.Instance.listAudioInGamePlay.listBGMGamePlay[Battle.indexMusic]);
        AudioManager.FadeMusic(0.5f, to: 1);
        yield return null;
        // CreateWaves below depends on waveBossCached and listWaveMonsterInfo, which the
        // preparation clears as it starts, so the stage must not begin before it is done.
        yield return preparation;

        Battle.btnPause.Show(false);
        Battle.btnSkill.Show(false, null);
        Battle.fightBossProgressBar.SetProgress(0, true);
        Battle.fightBossProgressBar.Show(false);
        Battle.callbackManager.callbackFinishChangeStage?.Invoke();
        CreateWaves();
    }
}
