/*
 * Holds the references a battle works with, in three plain classes without any logic. Since each
 * field is required, code that builds a holder with an object initializer must name them all, or
 * it does not compile. GamePlayManager reads the first two while it installs, opens and ends a
 * battle. The third carries one rules object per mode.
 */
namespace Vortelin.Game;

/// <summary>The managers of a battle's field, as its scene hands them to the <see cref="GamePlayManager"/>.</summary>
public sealed class BattleField
{
    public required CameraController MainCamera;
    public required ShakeController shakeController;
    public required BackgroundManager backgroundManager;
    public required CloudController cloudController;
    /// <summary>
    /// InstallBackground gives its particles the sprite of the land clouds when there is one, and
    /// StartBattle ties its Stop to the mount's onShot.
    /// </summary>
    public required FogController mist;
    public required TimeScaleManager timeScaleManager;
    public required PoolManagerForGamePlay poolManager;
    public required PlayerManager playerManager;
    public required WaveManager waveManager;
    public required MapController MapController;
    public required EffectManager effectManager;
    public required ExplosionManager explosionManager;
    public required ItemManager itemManager;
    public required FloatingTextManager floatingTextManager;
    public required EventInGameManager eventManager;
    public required EnemyContainerController enemyContainer;
    public required ItemGoldContainerController itemGoldContainer;
    public required PowerUpContainerController powerUpContainer;
    public required ItemContainerController itemContainer;
    public required StageTitle stageTitle;
    public required ITemplate<CountdownCircleController> countdownCirclePrefab;
}

/// <summary>The widgets of a battle's HUD, as its scene hands them to the <see cref="GamePlayManager"/>.</summary>
public sealed class CanvasGameplayController
{
    public required Canvas myCanvas;
    public required GuiLeaguePanelControl leaguePanel;
    public required CollectInfoController collectObject;
    public required PanelLootItemsController lootItemIndicatorController;
    public required PanelComboInfoController comboCounter;
    public required ButtonPauseController btnPause;
    public required ButtonSkillController btnSkill;
    public required FightBossProgressBarController fightBossProgressBar;
    public required BossHealthBarController bossHealthBar;
    public required BossWarning bossWarning;
    public required BossRaidHealthBarController bossRaidHealthBar;
    public required ConsumableItemPanelInGameController consumableItemPanel;
    /// <summary>
    /// The opening code treats null, or a panel that was not installed, as a battle without a
    /// choice of partner.
    /// </summary>
    public required PanelListPartnerController panelListPartnerController;
    public required PanelPartnerAppearController panelPartnerAppear;
    public required MyProgressBarController timePartnerActiveBar;
    public required PanelAskForReviveController panelAskForRevive;
    public required PanelPauseManager panelPause;
    public required Panel_StoryModeVictoryController panelVictory;
    public required PanelGiftBox_StartGameplay_Controller panelGiftBox;
    public required UIBossRaidTimerController bossRaidTimer;

    /// <summary>The flash when the mount is hit.</summary>
    public required Node panelPlayerHit;
    /// <summary>
    /// A template, from which SetupHandGuide creates the guide that the first touch hides.
    /// </summary>
    public required ITemplate<HandGuideController> handGuidePrefab;
    /// <summary>
    /// Created only when the details are first asked for, then kept and reused.
    /// </summary>
    public required ITemplate<UIMapDetails_Controller> assetMapDetails;
}

/// <summary>The rules of every mode. They change during a battle, so each battle has its own.</summary>
public sealed class BattleModes
{
    /// <summary>
    /// InstallMap writes the selected map into the rules in play, and a custom map also replaces
    /// their myHp, so a shared object would carry one battle's values into the next.
    /// </summary>
    public required GamePlayModeInfo tutorialModeInfo;
    public required GamePlayModeInfo endlessModeInfo;
    public required GamePlayModeInfo survivalDodgingModeInfo;
    public required GamePlayModeInfo interChangeModeInfo;
    public required GamePlayModeInfo elementalFireLandModeInfo;
    public required GamePlayModeInfo elementalWaterLandModeInfo;
    public required GamePlayModeInfo elementalWoodLandModeInfo;
    public required GamePlayModeInfo tourTheSkyModeInfo;
    public required GamePlayModeInfo towerOfTrialsModeInfo;
    /// <summary>
    /// InstallBackground casts the rules of a story battle to LimitedModeInfo unless the new map
    /// system is in use, so another type would throw there.
    /// </summary>
    public required GamePlayModeInfo storyModeInfo;
    public required GamePlayModeInfo bossRaidModeInfo;
}
