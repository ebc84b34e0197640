/*
 * Leads from the installed battle to its first wave. SetUpUiBeforeStart hides or disables the
 * widgets, then ShowPlayerAndStartRoutine waits for the scene loader and starts the intro. The
 * intro's end calls OnIntroFinished, which lets the mount be touched. OnFirstTouch then settles
 * the partner, shows the HUD and calls BeginPlay, which starts the waves after a delay.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

// From the mount's fly-in, through the first touch, to the first wave.
public partial class GamePlayManager
{
    private const float HandGuideHeight = 2;
    private const float FirstWaveDelay = 1;
    private const float RaidBossDelay = 2;
    private const float ScoreByTimeInterval = 0.2f;
    /// <summary>
    /// Points per interval of 0.2 seconds, before the bonus for event items. That is about 10 a
    /// second.
    /// </summary>
    private const int ScoreByTime = 2;
    private const int EventItemsPerExtraPoint = 5;

    protected HandGuideController? _handGuide;

    /// <summary>The first touch has been made.</summary>
    private bool hasTakenOff;

    /// <summary>The scaled time at which the battle was ready.</summary>
    public double startGameTime { get; private set; }

    /// <summary>
    /// The null test must come first, as the panel can be missing altogether.
    /// </summary>
    private bool OffersPartners => panelListPartnerController != null && panelListPartnerController.isInstalled;

    public void SetupHandGuide()
    {
        var view = MainCamera.Camera.View;
        // Placed relative to the camera's view, so it follows the screen's shape: with a view
        // bottom of -5 the guide stands at -3.
        _handGuide = handGuidePrefab.Create(position: new(view.Center.X, view.Bottom + HandGuideHeight));
    }

    /// <summary>Adds score for the time survived, except while the stage changes.</summary>
    public IEnumerator DoActionAddScoreByTime()
    {
        var interval = Wait.Seconds(ScoreByTimeInterval);
        while (!HasEnded)
        {
            // Checked each frame before a new interval begins. An interval already running when
            // the change starts still runs out and can pay.
            if (IsChangingStage)
            {
                yield return null;
                continue;
            }
            yield return interval;
            // A failed check ends the routine for the rest of the battle, it does not just skip
            // one payment.
            if (!CheckLogicGamePlay.CheckCanAddScoreBonus(this))
                yield break;
            // With 10 event items collected, each interval pays 2 + 10 / 5 = 4 points.
            collectionInfo.score += ScoreByTime + collectionInfo.totalEventItemCollected / EventItemsPerExtraPoint;
        }
    }

    protected virtual void SetUpUiBeforeStart()
    {
        SetUpSkillButton();
        SetUpBossWidgets();
        panelVictory.Node.SetActive(false);
        // A test battle keeps its pause button even if the player's data is still in the tutorial.
        if (Data.IsInGamePlayTutorial() && !TestGamePlay.IsTestBattle)
            btnPause.SetDisableForever();
        else
            btnPause.Hide(true);

        fightBossProgressBar.Hide(true);
        collectObject.Hide(true);
        panelPartnerAppear.Hide(true);
        lootItemIndicatorController.Hide();
        SetUpConsumables();
        stageTitle.SetStage(Data.storyModeData.currentStageSelected, Data.storyModeData.subCurrentMapSelected);
        UpdateLevelPowerUp();
        panelGiftBox.Show();
        // The stage title moves only when the partner list is there to need the space.
        if (OffersPartners)
        {
            panelListPartnerController.Show(false);
            stageTitle.MakeRoom();
        }
        else
        {
            panelListPartnerController.Hide(true);
        }
        SetupHandGuide();
        ShowAdsInGamePlay();
    }

    protected virtual IEnumerator ShowPlayerAndStartRoutine()
    {
        canShowScene = true;
        // The intro must not play behind the loading overlay, so it waits here frame by frame.
        while (SceneLoader.isLoading)
            yield return null;
        playerManager.SetUpIntro(OnIntroFinished);
        if (Mount is { } mount)
            mount.myCallbackManager.onFirstTouch += OnFirstTouch;
    }

    private void SetUpSkillButton()
    {
        if (currentGamePlayInfo.canAttack)
        {
            btnSkill.Install(0);
            btnSkill.Hide(true);
        }
        else
        {
            btnSkill.SetDisableForever();
        }
    }

    private void SetUpBossWidgets()
    {
        // Without bosses the widgets are disabled for good, so that the later Show calls of the
        // shared opening need no test of the mode.
        if (!currentGamePlayInfo.canSummonBoss)
        {
            fightBossProgressBar.SetDisableForever();
            bossHealthBar.SetDisableForever();
            bossWarning.Node.SetActive(false);
            return;
        }
        fightBossProgressBar.SetProgress(0, true);
        if (gamePlayMode != GamePlayMode.BossRaid)
            return;
        bossRaidHealthBar.Show();
        collectObject.scoreHolder.SetActive(false);
        collectObject.goldHolder.SetActive(false);
        bossRaidTimer.ShowShadow();
    }

    private void SetUpConsumables()
    {
        consumableItemPanel.Hide(false);
        if (!currentGamePlayInfo.canBuyConsumableItem)
            return;
        // One of the first item is selected and used at once, before the panel is offered. This
        // happens even when the panel then stays hidden.
        consumableItemPanel.items[0].quantitySelected = 1;
        consumableItemPanel.UseSelectedItems();
        if (!allowConsumeBuy || !consumableItemPanel.HasChoice)
        {
            SLog.Log("Not show consumable anymore");
            return;
        }
        // The state changes only if there is something to choose. BeginPlay later moves it on to
        // play.
        currentState = State.buyConsumableItem;
        consumableItemPanel.Show(false);
    }

    protected virtual void OnIntroFinished()
    {
        if (gamePlayMode == GamePlayMode.BossRaid)
        {
            bossRaidHealthBar.Show();
            bossRaidTimer.Show(GameInformation.instance.bossRaidInfo.TimeLimit);
        }
        else if (gamePlayMode == GamePlayMode.StoryMode)
            stageTitle.AnimateStageText(fadeIn: true);
        else if (gamePlayMode == GamePlayMode.Endless)
        {
            collectObject.scoreHolder.SetActive(true);
            hud.leaguePanel.Show();
        }
        // Comes last, so the mount takes no touch from here until the mode's own widgets are set.
        InviteFirstTouch();
    }

    protected void InviteFirstTouch()
    {
        Mount?.SetCanTouch(true);
        _handGuide.OrNull()?.Show();
    }

    protected void TakeOff()
    {
        Mount?.SetUpFly();
        foreach (var pet in Pets)
            pet.SetUpFly();
    }

    private void OnFirstTouch()
    {
        // From here on, SettleOnLeaving settles a battle that is closed. Before this it credits
        // nothing.
        hasTakenOff = true;
        _handGuide.OrNull()?.Hide();
        hud.leaguePanel.Hide();
        panelGiftBox.Hide();
        if (gamePlayMode == GamePlayMode.BossRaid)
            bossRaidTimer.RePosition();
        // Must run before the partner list destroys itself below, since the selection is read from
        // that panel.
        TakeChosenPartner();
        TakeOff();
        if (gamePlayMode == GamePlayMode.StoryMode)
            stageTitle.AnimateStageText(fadeIn: false);
        HideMapDetails();
        ShowHud();

        if (currentGamePlayInfo.canBuyConsumableItem)
        {
            consumableItemPanel.UseSelectedItems();
            // Play begins from the callback of Hide, so the wave delay is counted from then and
            // not from the touch.
            consumableItemPanel.Hide(false, () => BeginPlay(FirstWaveDelay));
        }
        else
        {
            // The longer raid delay applies only on this branch. A mode that sells consumables
            // gets 1 second whatever it is.
            BeginPlay(gamePlayMode == GamePlayMode.BossRaid ? RaidBossDelay : FirstWaveDelay);
        }

        if (OffersPartners)
            panelListPartnerController.HideAndSeftDestruct();
        if (currentGamePlayInfo.canAddScoreBytime)
            StartRoutine(DoActionAddScoreByTime());
    }

    private void TakeChosenPartner()
    {
        if (OffersPartners && panelListPartnerController.panelPartnerSelected?.partnerInfo is { } partner)
        {
            playerManager.SetDataForPartner(partner);
            panelPartnerAppear.SetData(partner.avatar, partner.myName, playerManager.timePartnerActive);
        }
        else
        {
            // Covers both no list and a list with nothing selected.
            panelPartnerAppear.SetDisableForever();
        }
    }

    private void ShowHud()
    {
        btnSkill.Show(false);
        collectObject.Show(false);
        lootItemIndicatorController.Show();
        comboCounter.Install();
        comboCounter.StartCount();
        fightBossProgressBar.Show(false);
        if (currentGamePlayInfo.canBurningLife && Mount is { } mount)
            BurningLife(mount);
    }

    private void BeginPlay(float waveDelay)
    {
        currentState = State.play;
        btnSkill.StartRegenerateManaFirstTime();
        // The state is already play during the delay, so the player can act before the first
        // enemies come.
        After(waveDelay, StartWaves);
    }

    protected virtual void StartWaves()
    {
        // The battle can end during the delay, for instance by quitting, and a late timer must not
        // bring enemies into it.
        if (IsEnding)
            return;
        if (MapController.IsUseNewMapSystem)
        {
            MapController.BeginGame();
            MainCamera.BeginCamera();
        }
        else
        {
            waveManager.CreateWaves();
        }
    }
}
