using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>The wave sequencer: it steps a battle through its stages, each a run of monster waves and then a boss.</summary>
public partial class WaveManager : Component
{
    public enum State
    {
        None = 0,
        CreateWaveMonster = 1,
        CreateWaveBoss = 2,
        ChangeStage = 4,
    }

    public enum SubState
    {
        None = 0,
        BossIsDying = 1,
    }

    /// <summary>The class of the device, by its memory.</summary>
    public enum TypeDevice
    {
        Low = 0,
        Medium = 1,
        High = 2,
    }

    public required UtilityForWaveManager myUtility;
    public bool isInstalled;

    /// <summary>The number of waves begun, so the first wave is number 1.</summary>
    public int indexWave;
    public int indexBossWave;
    public int indexStage;

    /// <summary><see cref="indexWave"/> when this stage began.</summary>
    public int indexWaveOfLastStage;

    /// <summary>The number of this stage's boss wave.</summary>
    public int indexWaveToFightBoss;
    public int waveAttackLevel;
    public int waveHpLevel;

    /// <summary>The stage that favours the bomb monster while a weekly mission asks for its bombs.</summary>
    public int indexStageToAdjustSpawnRate;
    public float totalTeamPower;

    /// <summary>The factor on the weight budget of a stage's first wave.</summary>
    public float weightLimitShiftRate;
    public TypeDevice typeDevice;

    public Template? eggItem;
    public Template? additionalRewardChestItem;

    /// <summary>Both ends included.</summary>
    public Vector2Int randomIndexMagicChestContainAdditionalReward;

    /// <summary>Chests numbered above this may carry the additional reward.</summary>
    public int indexOfMagicChestContainAdditionalRewardChest;

    public State currentState
    {
        get;
        set
        {
            var wasFightingBoss = field == State.CreateWaveBoss;
            field = value;
            if (!wasFightingBoss && value == State.CreateWaveBoss)
                Log.Guard(Battle.callbackManager.callbackFightBoss);
            else if (wasFightingBoss && value != State.CreateWaveBoss)
                Log.Guard(Battle.callbackManager.callbackFinishBoss);
        }
    }

    public SubState subState
    {
        get;
        set
        {
            field = value;
            isStageCleared |= value == SubState.BossIsDying && currentState == State.CreateWaveBoss;
        }
    }

    /// <summary>
    /// The map's last boss has fallen, or its last monsters are gone. Only its end, and perhaps a conversation, is still to
    /// come.
    /// </summary>
    public bool HasWonMap => isStageCleared && Rules.CanFinishMap(indexStage + 1);

    public float percentDecreaseMagicalChestCountdown { get; set; }

    /// <summary>Brings the egg's chest forward, in percent.</summary>
    public float percentValueDropEggEarly { get; set; }

    public int indexOfMagicChestContainEgg { get; set; }

    /// <summary>The number that the next magic chest takes.</summary>
    public int indexMagicChest { get; set; }

    /// <summary>A chest has dropped the additional reward in this battle.</summary>
    public bool FirstHasAdditionalReward { get; set; }

    /// <summary>Whether a chest may drop the additional reward now. Every read rolls anew.</summary>
    public bool hasAdditionReward =>
        !IsTutorial
        && Data.gamePlayAdditionalRewardData.hasReward
        && FirebaseInit.GetFloat(RemoteKeys.ads_rewarded_box_appearance_rate) > Rng.Range(0f, 100f)
        && AdsMediation.Instance.CanHaveAdditionalReward()
        && Data.storyModeData.currentMap >= FirebaseInit.GetInt(RemoteKeys.enable_unlock_box_reward)
        && !FirstHasAdditionalReward;

    private bool isStageCleared;

    protected static GamePlayManager Battle => GamePlayManager.instance;

    protected static GamePlayModeInfo Rules => Battle.currentGamePlayInfo;

    private static DataManager Data => DataManager.Instance;

    private bool IsTutorial => myUtility.tutorialWaves != null;

    /// <summary>Sets the time scale that the battle returns to, and takes it up now unless something holds time.</summary>
    public static void SetPace(float timeScale)
    {
        Battle.timeScaleManager.currenTimeScale = timeScale;
        if (CheckLogicGamePlay.CheckIncreaseTimeScaleNow(Battle))
            TimeScaleManager.timeScale = timeScale;
    }

    public virtual void Install()
    {
        totalTeamPower = Rules.GetTotalTeamPowerInWaveManager();
        currentState = State.None;
        actionSummonWaveMagicChest = actionSummonWaveMeteor = null;
        hasCalledActionSummonEventWave = isStageCleared = false;
        waveAttackLevel = 1;
        indexWave = indexBossWave = indexStage = indexWaveOfLastStage = 0;
        weightLimitShiftRate = 1;
        indexWaveToFightBoss = Rules.GetNumWaveToFightBoss(0);

        indexOfMagicChestContainEgg = IsTutorial ? 0 : DrawEggChest();
        if (!IsTutorial && gamePlayMode is GamePlayMode.Endless or GamePlayMode.StoryMode)
        {
            var range = randomIndexMagicChestContainAdditionalReward;
            indexOfMagicChestContainAdditionalRewardChest = Rng.Range(range.x, range.y + 1);
        }

        var lastStageToAdjust = GameInformation.instance.endlessModeInfo.monster21OverrideStageIndexLimit;
        indexStageToAdjustSpawnRate = Rng.Range(0, lastStageToAdjust + 1);
        SLog.Log($"Monster 21's spawn rate will be altered during stage {indexStageToAdjustSpawnRate}!");
        var (egg, reward) = (indexOfMagicChestContainEgg, indexOfMagicChestContainAdditionalRewardChest);
        SLog.Log($"indexOfMagicChestContainEgg: {egg}; indexOfMagicChestContainAdditionalRewardChest: {reward}");
        typeDevice = Services.Device.Hardware.SystemMemory switch
        {
            < 600 => TypeDevice.Low,
            < 1100 => TypeDevice.Medium,
            _ => TypeDevice.High,
        };
        isInstalled = true;
    }

    private int DrawEggChest()
    {
        var mission = Data.missionData.GetActiveStarterMission(
            MissionInfomation.MissionValueType.CollectEggDuringEndless
        );
        var isEggWanted = mission != null && !mission.IsCompleted();
        SLog.Log($"canModifyEggDropRate = {isEggWanted}");
        var range = isEggWanted
            ? Rules.randomIndexMagicChestContainEggPrioritized
            : Rules.randomIndexMagicChestContainEgg;
        var number = range.RandomInt();
        return (int)(number - number * Math.Max(percentValueDropEggEarly, 0) / 100);
    }
}
