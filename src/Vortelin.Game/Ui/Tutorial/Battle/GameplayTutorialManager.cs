/*
 * Frames the tutorial script with a battle's start and end. Before the start it strips the HUD,
 * fills the enemy pools, waits for the scene loader and then calls StartPlay on the controller.
 * The script calls back through SetUpStartMoveToMount, which waits for the first touch, and
 * SetUpEndGame, which starts the closing chain: victory panel, curtain, loot, account, egg, main
 * menu. StartTime links the two progress logs, as the end log reports the seconds since it.
 */
using static Vortelin.Game.CentralizeAnalytics;

namespace Vortelin.Game;

/// <summary>The root of a new player's first battle. A script drives it, and its end creates the account.</summary>
public sealed class GameplayTutorialManager(BattleField battleField, CanvasGameplayController hud, BattleModes modes)
    : GamePlayManager(battleField, hud, modes)
{
    private const int GeneratedNameRange = 1_000_000;

    public required GamePlayTutorialController tutorialController;

    /// <summary>
    /// StartTime is static and outlives the battle object, so its reset is tied to the shutdown of
    /// the game loop.
    /// </summary>
    static GameplayTutorialManager() => GameLoop.ResetOnShutdown(() => StartTime = 0);

    /// <summary>Null in any other battle, and outside one.</summary>
    public static new GameplayTutorialManager? instance => Current as GameplayTutorialManager;

    /// <summary>Whole real seconds from the game's start to the battle's.</summary>
    public static int StartTime { get; private set; }

    /// <summary>While it is set, hits cost the mount no health.</summary>
    public bool keepCharactorAlive { get; set; }

    /// <summary>The name that the account brings, or else a made-up one. An empty name would mean no account.</summary>
    public static string MakePlayerName()
    {
        var (known, prefix) = LoginPreferences.Type switch
        {
            LoginType.Facebook => (ApplicationManager.instance.fbFirstName, "Facebook"),
            LoginType.GooglePlay or LoginType.GameCenter => (Services.Games.UserName, "Guest"),
            _ => (null, "Guest"),
        };
        // A missing or empty name falls through to the prefix and a random number: with 4821, a
        // Facebook login gives "Facebook4821" and other logins "Guest4821".
        return NewAccount.Fit(known) is { Length: > 0 } name ? name : $"{prefix}{Rng.Range(0, GeneratedNameRange)}";
    }

    /// <summary>Shows how to steer, and starts the play at the first touch.</summary>
    public void SetUpStartMoveToMount(Action? onFinished)
    {
        _handGuide.OrNull()?.Show();
        if (Mount is not { } mount)
            return;
        mount.SetCanTouch(true);
        mount.myCallbackManager.onFirstTouch += OnFirstTouch;

        void OnFirstTouch()
        {
            // Removed first, so that a later touch can't run onFinished again and push the script
            // on by an extra step.
            mount.myCallbackManager.onFirstTouch -= OnFirstTouch;
            _handGuide.OrNull()?.Hide();
            collectObject.Show(false);
            lootItemIndicatorController.Show();
            // Set before onFinished, so whatever that starts finds the battle in play.
            currentState = State.play;
            onFinished?.Invoke();
        }
    }

    public override void SetUpEndGame(bool _isWin, bool _userQuit = false)
    {
        // Once the battle has ended, a further call returns here and starts no second closing
        // routine or end log.
        if (HasEnded)
            return;
        (isWin, currentState) = (_isWin, State.endgame);
        callbackManager.callbackEndGame?.Invoke();
        PressBackKeyController.instance.RemoveCallback(PauseBackKey);
        StartRoutine(DoActionFinishTutorial());
        // Length of the battle in real seconds: a start at 12 and an end at 95.6 give 84.
        LogProgressEnd(GAWorlds.TUTORIAL, GAStages.TUTORIAL_BATTLE, "End", (int)Math.Round(Time.RealNow - StartTime));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.Tutorial;
    }

    protected override IEnumerator InstallGameRoutine()
    {
        // The method isn't an iterator itself, so the flag is cleared at the call and not at the
        // routine's first step.
        keepCharactorAlive = false;
        return base.InstallGameRoutine();
    }

    protected override void SetUpUiBeforeStart()
    {
        btnSkill.Install(0);
        btnSkill.Hide(true);
        btnPause.SetDisableForever();
        fightBossProgressBar.SetDisableForever();
        collectObject.Hide(true);
        lootItemIndicatorController.Hide();
        panelPartnerAppear.Hide(true);
        if (!tutorialModeInfo.canBuyConsumableItem)
            consumableItemPanel.Hide(true);
        if (!panelListPartnerController.isInstalled)
            panelListPartnerController.Hide(true);
        panelVictory.Node.SetActive(false);

        // Taken before the start log, which passes it on, and read again by SetUpEndGame.
        StartTime = (int)Math.Round(Time.RealNow);
        LogProgressStart(GAWorlds.TUTORIAL, GAStages.TUTORIAL_BATTLE, "Start", StartTime);
        SetupHandGuide();
    }

    protected override IEnumerator ShowPlayerAndStartRoutine()
    {
        // The pools must be full before the script can spawn its waves.
        yield return waveManager.CreatePoolOfEnemies(true);
        canShowScene = true;
        // Holds the script back while the scene is loading; its opening fade could otherwise pass
        // behind the loading.
        while (SceneLoader.isLoading)
            yield return null;
        tutorialController.StartPlay(0);
    }

    private IEnumerator DoActionFinishTutorial()
    {
        yield return SetUpPanelWhenEndGame();
        if (Mount is { } mount)
        {
            panelVictory.Show(false);
            // Waits for the panel to be closed before the mount flies off.
            yield return Wait.While(() => panelVictory.Node.ActiveSelf);
            mount.MoveOverScreen();
            yield return Wait.Seconds(1);
        }

        var curtain = tutorialController.imgShadowCanvas;
        // The script's first step switches this curtain off once it has faded, so it must be
        // active again before it can darken the screen.
        curtain.Node.SetActive(true);
        yield return curtain.TweenAlpha(1, 1).WaitForEnd();

        // When this returns true, the routine ends with no loot credited and no account created.
        if (TestGamePlay.TryReturn())
            yield break;
        UtilitiesForGamePlayManager.CreditLoot(collectionInfo, highScore: 0);
        // The egg waits for onCreated, so it hatches only after the account has been made.
        NewAccount.Create(MakePlayerName(), IMountInfo.MountType.Brivel_00, onCreated: () => StartRoutine(HatchEgg()));
    }

    private IEnumerator HatchEgg()
    {
        var (opener, hasHatched) = (tutorialController.eggOpener.Create(), false);
        opener.Show(tutorialController.egg);
        opener.Hide(() => hasHatched = true, haveFinishAnimation: true);
        // Hide reports its end through the callback, which sets the captured flag; this wait turns
        // that into a step of the routine.
        yield return Wait.Until(() => hasHatched);
        // Awaited, so that the main menu isn't loaded over the reward popup.
        yield return PopupManager.Instance.CreatePopupReward(
            new WSRewardData { rewardMount = IMountInfo.MountType.Brivel_00 }
        );
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
    }
}
