namespace Vortelin.Game;

// Coming back from a battle: its result, the experience gained, and the way back to the mode that was played.
public sealed partial class MainMenuScreenController
{
    private const float RestoreDelay = 0.3f;

    /// <summary>Told when a level-up is presented, and when its last screen has closed.</summary>
    public Action? onShowLevelUp;
    public Action? onHideLevelUp;

    /// <summary>Null when the last battle was of another mode.</summary>
    private static bool? WasStoryWon => Data.dataSubmitScoreStoryMode?.isWin;

    private static bool? WasTowerWon => Data.dataSubmitScoreTowerOfTrials?.isWin;

    private static bool IsBackFromBattle => Data.mainMenuDefaultScreen != MainMenuDefaultScene.None;

    /// <summary>Gives the home screen back what the result screen took from it.</summary>
    public void onGameOverScreenHidden()
    {
        // At once, so that it lies under the back-key entries of the screens that follow.
        RegisterShowQuit();
        homePanel.ShowScreenElement();
        After(
            RestoreDelay,
            () =>
            {
                homePanel.ShowMonsters();
                homePanel.CheckAndShowSpecialOfferButton();
                SetPerksData();
            }
        );
    }

    /// <summary>The last step of the queue, after which the menu is free.</summary>
    public void CheckModeReturn()
    {
        if (homePanel.homeScreenResponse.resourceData is { } resources)
            TakeResources(resources);
        homePanel.ShowMonsters();
        homePanel.btnStoryMode.updateStageLevel();

        // The mode would open under whatever else the player has chosen by then, or is about to reach.
        var isElsewhere = TopKey != "" || PressBackKeyController.instance.IsGoingHome;
        var returnsToMode = !hasTutorial && IsBackFromBattle && !isElsewhere;
        ClearProcess();
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.Home;
        if (returnsToMode)
            ReturnToMode();
    }

    /// <param name="onFinished">Runs when no gain is left in flight.</param>
    public void ShowEffectAndGainExp(int exp, Vector2 fromPosition, Action? onFinished = null) =>
        levelBar.ShowEffectAndGainExp(exp, fromPosition, onFinished);

    public void ShowEffectAndGainBattlePoint(int points, Vector2 fromPosition) =>
        levelBattleBassBar?.ShowEffectAndGainBattlePoint(points, fromPosition);

    /// <summary>Shows a level's rewards and grants them, then adds the level's piece to the story book.</summary>
    public void ShowLevelUp(LevelUpPanelController panel, LevelUpUIData data)
    {
        var rewards = Data.tmpLevelUpRewards ?? [];
        Data.tmpLevelUpRewards = null;
        if (Player.levelsReached.Remove(data.Level))
            rewards =
            [
                .. rewards,
                .. Info.levelUpInfos.GenerateLevelUpReward(data.Level, Data.mountData.originalMountType),
            ];
        if (data.Level == Info.treasureHuntUnlockLevel)
            tabBarPanelController.GetTreasureHuntPanel()?.RefreshUI();
        CheckUnlockTab();
        var lacksStamina = Player.staminaInfo.stamina < Player.maxStamina;
        if (lacksStamina)
            Player.ResetStaminaInfo();
        panel.refillNote.SetActive(lacksStamina);
        StartCountDownEnergy();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.levelUp);
        onShowLevelUp?.Invoke();

        data.ApplyOrderTo(panel.mainCanvas);
        panel.Init(data.Level, rewards);
        DataManager.Save();
        UiPointer.IgnoreClicksFor(Constant.SecondsToNotice);
        panel.onClosed = () =>
        {
            panel.Node.Destroy();
            // The book opens at the newest piece, so of several levels only the last that brings one leads there.
            if (!BringsPiece(data.Level) || Player.levelsReached.Exists(BringsPiece))
                Finish(data.UIKey);
            else
                Open(UIKeys.StoryBook, Finish, new StoryBookUIData { PlaysUnlockEffect = true }, data.UIOrderLayer);
        };

        static bool BringsPiece(int level) => Info.levelUpInfos.getUnlockedStoryPieceForLevel(level) != null;

        void Finish(string _)
        {
            onHideLevelUp?.Invoke();
            data.ReportHidden();
        }
    }

    /// <summary>Shows the next level reached, unless the queue will. Each that closes brings on another.</summary>
    private void ShowLevelReached()
    {
        if (Player.levelsReached.Count > 0)
            StartRoutine(ShowLevelAtRest());
    }

    /// <summary>
    /// Waits for speech boxes, which would cover it, and for screens on the move: one that closes under it would come back
    /// later, and one that the player is on the way to would open beneath it. A popup's answer can close a screen, too.
    /// </summary>
    private IEnumerator ShowLevelAtRest()
    {
        // Whoever has closed a screen may open the next one right after.
        yield return null;
        yield return Wait.While(() =>
            Dialogue_Manager.Current is { IsPlaying: true }
            || PressBackKeyController.instance.IsGoingHome
            || PopupManager.Instance.IsAsking
            || eggOpener.isShowing()
            || ScreenOverlayCanvasManager.Current is { RoutineCount: > 0 }
        );
        if (!isBusy && TopKey != UIKeys.LevelUp && Player.levelsReached is [var level, ..])
            TriggerShowUI(UIKeys.LevelUp, new LevelUpUIData { Level = level });
    }

    private void QueueLevelsReached()
    {
        var levels =
            Player.levelsReached.Count > 0 || Data.tmpLevelUpRewards is not { Count: > 0 }
                ? Player.levelsReached
                : [Player.level];
        foreach (var level in levels)
            QueueScreen(UIKeys.LevelUp, new LevelUpUIData { Level = level });
    }

    private void TakeResources(WSDiamondResponse resources)
    {
        // Taken once: the queue may run again after the player has spent some.
        homePanel.homeScreenResponse.resourceData = null;
        var oldVipLevel = Player.vipData.vipLevel;
        Player.diamond = resources.diamond;
        Player.vipData = resources.vipData ?? Player.vipData;
        if (resources.gold != -1)
            Player.gold = resources.gold;
        if (Player.vipData.vipLevel > oldVipLevel)
        {
            FakeNewMailIndicator();
            FakeNewLevelVip();
            UtilitiesForWebserviceOffline.FillNewStaminaRoom(oldVipLevel, Player.vipData.vipLevel);
        }
        UpdateCashValue();
        StartCountDownEnergy();
    }

    private void ReturnToMode()
    {
        // There "Play" comes up where "Next" was.
        if (GameSetting.gamePlayMode is GameSetting.GamePlayMode.Endless or GameSetting.GamePlayMode.BossRaid)
            UiPointer.IgnoreClicksFor(TravelSeconds + Constant.SecondsToNotice);
        switch (GameSetting.gamePlayMode)
        {
            case GameSetting.GamePlayMode.Endless:
                GoToScreen(ScreenID.LeaderboardLeague);
                break;
            case GameSetting.GamePlayMode.StoryMode or GameSetting.GamePlayMode.PetRescue:
                if (!justLose && !hasPetBatter && !hasBetterEquipment)
                    TriggerShowUI(UIKeys.Battle);
                break;
            case GameSetting.GamePlayMode.TowerOfTrials:
                GoToScreen(ScreenID.Dungeon);
                break;
            case GameSetting.GamePlayMode.BossRaid:
                GoToScreen(ScreenID.BossRaid);
                break;
        }
    }
}
