/*
 * Ties a battle together by taking the managers of the field, the widgets of the HUD and the rules
 * of the modes into its own fields, and lets other code reach them through one static reference.
 * OnCreate sets that reference and the camera values, then OnStart runs StartBattle as a routine.
 * While the battle lasts, OnPhysicsStep refreshes the camera values and OnUpdate counts the time
 * played; OnDestroy takes down the callbacks, the rules, the partner list and the banner. How far
 * the battle has come is told by currentState, with currentSubState for interruptions such as a
 * pause.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>The root of a battle: it holds every manager and widget of the scene, and runs the start and the end.</summary>
public partial class GamePlayManager(BattleField battleField, CanvasGameplayController hud, BattleModes modes)
    : Component,
        ISceneRoot
{
    public enum State
    {
        none = 0,
        buyConsumableItem = 1,
        play = 2,
        endgame = 3,
    }

    /// <summary>
    /// Kept apart from State so that an interruption does not end the play phase: OpenPauseScreen
    /// sets only this, and IsPlaying stays true while the game is paused.
    /// </summary>
    public enum SubState
    {
        none = 0,
        pause = 1,
        changeMount = 2,
    }

    public enum EEnviroment
    {
        DEVELOPMENT,
        PRODUCTION,
    }

    public const float timeToShowOrHidePanel = 0.2f;
    public const float timeSlowMotionWhenRevive = 1;

    /// <summary>
    /// Set by OnCreate and left alone by OnDestroy. After a battle it therefore still points at the
    /// old root until the next battle or a shutdown replaces it; instance hands that root out,
    /// while Current passes it through OrNull first.
    /// </summary>
    private static GamePlayManager? ins;

    /// <summary>
    /// This field and those below are filled once, while the object is constructed. The parts of
    /// battleField, hud and modes must be in place by then, and a part exchanged there later would
    /// not be noticed here.
    /// </summary>
    public readonly CameraController MainCamera = battleField.MainCamera;
    public readonly ShakeController shakeController = battleField.shakeController;
    public readonly BackgroundManager backgroundManager = battleField.backgroundManager;
    public readonly CloudController cloudController = battleField.cloudController;
    public readonly TimeScaleManager timeScaleManager = battleField.timeScaleManager;
    public readonly PoolManagerForGamePlay poolManager = battleField.poolManager;
    public readonly PlayerManager playerManager = battleField.playerManager;
    public readonly WaveManager waveManager = battleField.waveManager;
    public readonly MapController MapController = battleField.MapController;
    public readonly EffectManager effectManager = battleField.effectManager;
    public readonly ExplosionManager explosionManager = battleField.explosionManager;
    public readonly ItemManager itemManager = battleField.itemManager;
    public readonly FloatingTextManager floatingTextManager = battleField.floatingTextManager;
    public readonly EventInGameManager eventManager = battleField.eventManager;
    public readonly EnemyContainerController enemyContainer = battleField.enemyContainer;
    public readonly ItemGoldContainerController itemGoldContainer = battleField.itemGoldContainer;
    public readonly PowerUpContainerController powerUpContainer = battleField.powerUpContainer;
    public readonly ItemContainerController itemContainer = battleField.itemContainer;
    public readonly StageTitle stageTitle = battleField.stageTitle;
    public readonly ITemplate<CountdownCircleController> countdownCirclePrefab = battleField.countdownCirclePrefab;

    public readonly Canvas myCanvas = hud.myCanvas;
    public readonly CollectInfoController collectObject = hud.collectObject;
    public readonly PanelLootItemsController lootItemIndicatorController = hud.lootItemIndicatorController;
    public readonly PanelComboInfoController comboCounter = hud.comboCounter;
    public readonly ButtonPauseController btnPause = hud.btnPause;
    public readonly ButtonSkillController btnSkill = hud.btnSkill;
    public readonly FightBossProgressBarController fightBossProgressBar = hud.fightBossProgressBar;
    public readonly BossHealthBarController bossHealthBar = hud.bossHealthBar;
    public readonly BossWarning bossWarning = hud.bossWarning;
    public readonly BossRaidHealthBarController bossRaidHealthBar = hud.bossRaidHealthBar;
    public readonly ConsumableItemPanelInGameController consumableItemPanel = hud.consumableItemPanel;
    public readonly PanelListPartnerController panelListPartnerController = hud.panelListPartnerController;
    public readonly PanelPartnerAppearController panelPartnerAppear = hud.panelPartnerAppear;
    public readonly MyProgressBarController timePartnerActiveBar = hud.timePartnerActiveBar;
    public readonly PanelAskForReviveController panelAskForRevive = hud.panelAskForRevive;
    public readonly PanelPauseManager panelPause = hud.panelPause;
    public readonly Panel_StoryModeVictoryController panelVictory = hud.panelVictory;
    public readonly PanelGiftBox_StartGameplay_Controller panelGiftBox = hud.panelGiftBox;
    public readonly UIBossRaidTimerController bossRaidTimer = hud.bossRaidTimer;
    public readonly Node panelPlayerHit = hud.panelPlayerHit;
    public readonly ITemplate<HandGuideController> handGuidePrefab = hud.handGuidePrefab;

    public readonly GamePlayModeInfo tutorialModeInfo = modes.tutorialModeInfo;
    public readonly GamePlayModeInfo endlessModeInfo = modes.endlessModeInfo;
    public readonly GamePlayModeInfo survivalDodgingModeInfo = modes.survivalDodgingModeInfo;
    public readonly GamePlayModeInfo interChangeModeInfo = modes.interChangeModeInfo;
    public readonly GamePlayModeInfo elementalFireLandModeInfo = modes.elementalFireLandModeInfo;
    public readonly GamePlayModeInfo elementalWaterLandModeInfo = modes.elementalWaterLandModeInfo;
    public readonly GamePlayModeInfo elementalWoodLandModeInfo = modes.elementalWoodLandModeInfo;
    public readonly GamePlayModeInfo tourTheSkyModeInfo = modes.tourTheSkyModeInfo;
    public readonly GamePlayModeInfo towerOfTrialsModeInfo = modes.towerOfTrialsModeInfo;
    /// <summary>
    /// Also read outside story mode: CheckAndSpawnTokens takes its drop limit per wave from here,
    /// and SpawnTokens its item template, whichever mode is being played. Without a template no
    /// token appears.
    /// </summary>
    public readonly GamePlayModeInfo storyModeInfo = modes.storyModeInfo;
    public readonly GamePlayModeInfo bossRaidModeInfo = modes.bossRaidModeInfo;

    /// <summary>
    /// Links parts that do not call each other directly. CameraController, for one, listens here
    /// for orders to stop, resume and shake, and reports the waypoints that it reaches.
    /// </summary>
    public readonly CallbackInGamePlay callbackManager = new();
    /// <summary>
    /// Lives as long as this root, so the power-ups counted in it last for one battle.
    /// GetLevelPowerUp keeps their count at nine or below.
    /// </summary>
    public readonly CollectionInfo collectionInfo = new();

    public State currentState;
    public SubState currentSubState;

    /// <summary>The battle music that is playing, as an index into the list of them.</summary>
    public int indexMusic;
    public bool letsMrVezaHelpToRevive;

    /// <summary>Whether the consumables are offered before the first touch.</summary>
    public bool allowConsumeBuy;

    /// <summary>
    /// The part of a second gathered since TimePlayBattleInDay last went up.
    /// </summary>
    private float _timerTracking;

    /// <summary>
    /// A static constructor runs once per type, so the reset is registered once, however many
    /// battles are played.
    /// </summary>
    static GamePlayManager() => GameLoop.ResetOnShutdown(() => ins = null);

    /// <summary>The battle, for code that only runs in one. It stays readable while its scene is torn down.</summary>
    public static GamePlayManager instance => ins ?? throw new InvalidOperationException("There is no battle.");

    /// <summary>The battle, or null outside one.</summary>
    public static GamePlayManager? Current => ins.OrNull();

    public static EEnviroment Enviroment =>
        GameLoop.Host.IsDeveloper ? EEnviroment.DEVELOPMENT : EEnviroment.PRODUCTION;

    public bool canShowScene { get; protected set; }

    /// <summary>The mount that is flying now; null until the team is built.</summary>
    public IMountController? Mount => playerManager.mountController.OrNull();

    /// <summary>The pets beside the mount that is flying now.</summary>
    public List<IPetController> Pets => [.. playerManager.dictPetControllers.Values.Where(pet => pet != null)];

    /// <summary>
    /// Stays true during a pause; code that must stand still then has to look at currentSubState or
    /// the time scale as well.
    /// </summary>
    public bool IsPlaying => currentState == State.play;

    public bool HasEnded => currentState == State.endgame;

    public bool IsChangingStage => waveManager.currentState == WaveManager.State.ChangeStage;

    /// <summary>
    /// Tutorial, StoryMode, Endless and BossRaid give false.
    /// </summary>
    public bool isPlayingDungeonEvent =>
        gamePlayMode
            is GamePlayMode.InterChange
                or GamePlayMode.ElementalLand
                or GamePlayMode.SurvivalDodging
                or GamePlayMode.TowerOfTrials
                or GamePlayMode.TourDeSky;

    /// <summary>The rules of the mode being played.</summary>
    public GamePlayModeInfo currentGamePlayInfo =>
        gamePlayMode switch
        {
            GamePlayMode.Tutorial => tutorialModeInfo,
            GamePlayMode.InterChange => interChangeModeInfo,
            GamePlayMode.ElementalLand => ElementalLandInfo,
            GamePlayMode.SurvivalDodging => survivalDodgingModeInfo,
            GamePlayMode.StoryMode => storyModeInfo,
            GamePlayMode.TowerOfTrials => towerOfTrialsModeInfo,
            GamePlayMode.TourDeSky => tourTheSkyModeInfo,
            GamePlayMode.BossRaid => bossRaidModeInfo,
            _ => endlessModeInfo,
        };

    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// The cast gives null when the current event is of another kind or there is none, and a null
    /// falls through to the last case. ElementalLand without DungeonEvent_02_Data is thus played by
    /// the endless rules instead of failing.
    /// </summary>
    private GamePlayModeInfo ElementalLandInfo =>
        (Data.currentDungeonEventData as DungeonEvent_02_Data)?.elementalLand switch
        {
            DungeonEvent_02_Data.ElementLand.Fire => elementalFireLandModeInfo,
            DungeonEvent_02_Data.ElementLand.Wood => elementalWoodLandModeInfo,
            DungeonEvent_02_Data.ElementLand.Water => elementalWaterLandModeInfo,
            _ => endlessModeInfo,
        };

    protected override void OnCreate()
    {
        // Has to happen before StartBattle runs, because the scenery and the camera reach their
        // neighbours through instance, which throws while this is null.
        ins = this;
        Layers.InstallMatrix();
        Constant.cachedCamPos();
    }

    protected override void OnStart() => StartRoutine(StartBattle());

    /// <summary>
    /// The camera rig glides in its own OnUpdate, so the values taken in OnCreate go stale as the
    /// view travels. A change of zoom does not wait for this step: CameraController refreshes them
    /// itself.
    /// </summary>
    protected override void OnPhysicsStep() => Constant.cachedCamPos();

    protected override void OnUpdate() => CountBattleTime();

    protected override void OnDestroy()
    {
        callbackManager.Destroy();
        // The rules are looked up again here, not remembered from the start. The mode, and for
        // ElementalLand the event data, must still be those of this battle, or the clean-up would
        // reach the rules of another mode.
        currentGamePlayInfo.DestroyAll();
        ListPartnerInfo.ClearList();
        RemoveBanner();
    }

    /// <summary>
    /// Adds one to the day's count for each second or so of battle. With frames of 0.25 the sum
    /// reaches 1 on the fourth, which counts, and then starts again from zero; a single frame adds
    /// one at most.
    /// </summary>
    private void CountBattleTime()
    {
        // Uses RealDelta, not the Delta by which the scenery and the camera move.
        _timerTracking += Time.RealDelta;
        if (_timerTracking < 1)
            return;
        _timerTracking = 0;
        Data.TimePlayBattleInDay++;
    }
}
