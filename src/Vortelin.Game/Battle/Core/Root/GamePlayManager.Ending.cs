using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

// From the last blow to the way back to the menu.
public partial class GamePlayManager
{
    private const float VictoryDelay = 2;
    private const float MusicFadeDuration = 0.4f;
    private const float FlyOffDuration = 1;
    private const float HudCleanUpDelay = 1;

    /// <summary>False for the battles that only teach or test.</summary>
    public bool PaysOut =>
        gamePlayMode is not (GamePlayMode.PetRescue or GamePlayMode.Tutorial) && !TestGamePlay.IsTestBattle;

    /// <summary>The result is decided, though the victory may still be on show.</summary>
    public bool IsEnding { get; private set; }

    public bool isWin { get; protected set; }

    /// <summary>
    /// Which of a story map's three goals a won battle has met, in the order of the saved flags. An authored map has its own.
    /// </summary>
    public bool[] GoalsMet =>
        MapController is { Start2Target: { } second, Start3Target: { } third }
            ? [true, second.IsComplete(), third.IsComplete()]
            : [true, !collectionInfo.mountLostHp, collectionInfo.percentEnemiesKilled >= 1];

    /// <summary>The result and the loot are the player's. The menu shows them later.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>
    /// Ends the battle. A win stands: dying or quitting during the victory, or while the last boss falls, changes nothing.
    /// A defeat still becomes a win if a late shot fells the last enemy before the battle is settled.
    /// </summary>
    public virtual void SetUpEndGame(bool _isWin, bool _userQuit = false)
    {
        if (IsEnding)
        {
            isWin |= _isWin && !IsSettled;
            return;
        }
        (IsEnding, isWin) = (true, _isWin || waveManager.HasWonMap);

        var application = ApplicationManager.instance;
        if (!application.IsCountdownNewDayActive())
            application.StartCountdownNewDay();
        if (!application.IsCountdownNewSeasonPassActive())
            application.StartCountdownNewSeasonPass();
        BattleAnalytics.LogProgressEnd(isWin, _userQuit);
        StartRoutine(EndGameRoutine());
    }

    /// <summary>
    /// Settles the battle under a game that closes. One that was still open counts as given up, and one that had yet to begin has
    /// brought nothing.
    /// </summary>
    public void SettleOnLeaving()
    {
        didQuitByUser |= !IsEnding && !waveManager.HasWonMap;
        if (hasTakenOff)
            Settle();
    }

    public Routine SetUpPanelWhenEndGame() => StartRoutine(DoActionHidePanelWhenEndGame());

    protected IEnumerator ShowVictory()
    {
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.COMPLETE_STAGE);
        if (!CheckLogicGamePlay.IsFlying(Mount))
            yield break;

        yield return Wait.Seconds(VictoryDelay - MusicFadeDuration);
        // The fanfare is in a key of its own.
        AudioManager.FadeMusic(MusicFadeDuration, to: 0);
        yield return Wait.Seconds(MusicFadeDuration);
        Settle();
        ShowVictoryPanel();
        yield return Wait.While(() => panelVictory.Node.ActiveSelf);
        Mount?.MoveOverScreen();
        yield return Wait.Seconds(FlyOffDuration);
    }

    /// <summary>An enemy that is still falling has been defeated. It is mostly the last boss.</summary>
    private void FinishFalling()
    {
        // The loot comes first, since a boss breaks the chests around it, which then fall too.
        if (isWin)
            ForEachFalling(enemy => enemy.LeaveLoot());
        ForEachFalling(enemy => enemy.FinishDying());

        void ForEachFalling(Action<IEnemyController> act)
        {
            foreach (var enemy in enemyContainer.listEnemies.ToArray())
            {
                if (enemy.state == IEnemyController.State.die)
                    act(enemy);
            }
        }
    }

    /// <summary>What is still on the field after a win is the player's, also when there was no time to fetch it.</summary>
    private void GatherLoot()
    {
        if (!isWin || Mount is not { } mount)
            return;
        foreach (var item in (ItemController[])[.. itemGoldContainer.listGold, .. itemContainer.listItem])
            item.Gather(mount);
    }

    /// <summary>A chest that the last enemy's fall has left in the air counts as neither missed nor met.</summary>
    private void ForgiveLateChests()
    {
        var chests = enemyContainer.listEnemies.Count(enemy => enemy is ChestMonster { IsAlive: true });
        collectionInfo.totalNumberOfEnemies -= chests;
        collectionInfo.totalNumberOfMonster -= chests;
    }

    private IEnumerator EndGameRoutine()
    {
        bossHealthBar.Node.SetActive(false);
        bossRaidTimer.Hide();
        if (isWin && gamePlayMode == GamePlayMode.BossRaid)
        {
            Settle();
            yield return bossRaidTimer.ShowBossRaidFinish();
        }
        else if (isWin)
        {
            yield return ShowVictory();
        }

        currentState = State.endgame;
        callbackManager.callbackEndGame?.Invoke();
        PressBackKeyController.instance.RemoveCallback(PauseBackKey);
        RemoveEvent();
        if (gamePlayMode == GamePlayMode.PetRescue || TestGamePlay.TryReturn())
            yield break;

        if (gamePlayMode != GamePlayMode.BossRaid)
            yield return SetUpPanelWhenEndGame();
        // The menu must not keep the pace of the waves, or of a resume that was still gentle.
        timeScaleManager.Reset();
        SceneLoader.Instance.LoadLevelAndSubmitScore(SceneNames.MainMenu);
        Settle();
    }

    /// <summary>
    /// Closes the tally, posts the score and credits what the battle has brought. It does so once, and nothing else does: a battle
    /// that never comes here brings nothing.
    /// </summary>
    private void Settle()
    {
        if (IsSettled || !PaysOut)
            return;
        IsSettled = true;
        isWin |= waveManager.HasWonMap;
        FinishFalling();
        if (isWin)
            ForgiveLateChests();
        GatherLoot();
        UtilitiesForGamePlayManager.SetDataEndGame(this);
        collectionInfo.IsScoreFinal = true;
        new ScorePost(this).Send();
    }

    private void ShowVictoryPanel()
    {
        if (gamePlayMode != GamePlayMode.StoryMode)
        {
            panelVictory.Show(false);
        }
        else if (MapController is { Start1Target: { } first, Start2Target: { } second, Start3Target: { } third })
        {
            panelVictory.ShowNewStarTarget(first, second, third);
        }
        else
        {
            panelVictory.Init(true, collectionInfo.percentEnemiesKilled >= 1, !collectionInfo.mountLostHp);
            Mount?.SetMovementEnabled(false);
            panelVictory.Show(true);
        }
    }

    private IEnumerator DoActionHidePanelWhenEndGame()
    {
        timeScaleManager.Reset();
        btnSkill.Node.SetActive(false);
        btnPause.Node.SetActive(false);
        collectObject.Node.SetActive(false);
        lootItemIndicatorController.Hide();
        yield return Wait.Seconds(HudCleanUpDelay);

        AudioManager.StopMusic();
        fightBossProgressBar.Node.SetActive(false);
        bossHealthBar.Node.SetActive(false);
    }
}
