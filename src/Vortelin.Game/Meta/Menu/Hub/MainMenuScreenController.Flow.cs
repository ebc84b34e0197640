namespace Vortelin.Game;

// The queue of what the player must see, worked through one flow at a time.
public sealed partial class MainMenuScreenController
{
    private readonly Queue<FlowDataPair> flowQueue = new();

    private bool isBusy;
    private bool hasTutorial;
    private bool isQueueSetUp;
    private FlowDataPair? runningTutorial;

    /// <summary>The player was led to the endless battles by a mission.</summary>
    public bool needShowEndlessModeTutorialThroughStarter { get; set; }

    public bool IsBusy => isBusy;

    /// <summary>Start-up is over, the queue has run and the tabs have come to rest.</summary>
    public bool IsFree => Data.IsFirstInit && isQueueSetUp && !isBusy && !tabBarPanelController.isBusy;

    /// <summary>Nothing in the game uses it at present.</summary>
    public Queue<FlowDataPair> FlowQueue => flowQueue;

    private static bool justLose => ControlUIGameOver_StoryMode.justLose;

    private static IMenuTutorial? Tutorials => Scenes.Root.GetInChildren<IMenuTutorial>(includeInactive: true);

    /// <summary>
    /// Whether a player who has come back, and is past the first maps, has a login gift waiting.
    /// Nothing in the game uses it at present.
    /// </summary>
    public bool CheckShowDailyLoginReward() =>
        Data.dailyLoginRewardData.lastReceiveRewardDate.Date < DateTimeHelper.Instance.GetTimeNow().Date
        && Data is { loginCount: >= 2, storyModeData.currentMap: > 5 };

    /// <summary>Tells what the weekly league is about. Nothing in the game uses it at present.</summary>
    public IEnumerator ShowEndlessModeDialog()
    {
        yield return Dialogue_Manager.StartShowDialogueList(Info.dialogueLeagueTutorial);
    }

    public void CheckShowUIAndTutorial()
    {
        ResetTopBar();
        CheckShowShortcuts();
        flowQueue.Clear();
        (isQueueSetUp, isBusy, hasTutorial) = (true, true, false);
        if (WasStoryWon is { } isWin)
            ControlUIGameOver_StoryMode.justLose = !isWin;
        else if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.PetRescue)
            ControlUIGameOver_StoryMode.justLose = false;

        CheckShowUI();
        ValidateOldUser();
        CheckShowTutorial();
        CheckShowFeatureUnlock();
        CheckShowRateApp();
        CheckProcessNext();
    }

    public void QueueScreen(string key, IControllerData? data = null) =>
        flowQueue.Enqueue(new(key, new(FlowType.Screen, controllerData: data)));

    /// <summary>Starts the flow at the head of the queue, which stays there until it ends.</summary>
    public void CheckProcessNext()
    {
        if (!isBusy)
            return;
        // A screen of the queue may have brought experience itself.
        if (flowQueue.Count == 0)
            QueueLevelsReached();
        if (!flowQueue.TryPeek(out var flow))
            CheckModeReturn();
        else if (!ReferenceEquals(flow, runningTutorial) && !CheckContainStack(flow.Key))
            StartFlow(flow);
    }

    public void CheckFlowQueueNext()
    {
        isBusy = true;
        CheckProcessNext();
    }

    /// <summary>Ends the flow of a screen that has hidden.</summary>
    public void CheckFlowQueue(string key)
    {
        if (!flowQueue.TryPeek(out var flow) || flow.Key != key)
            return;
        flowQueue.Dequeue();
        if (flow.Data.controllerData is FeatureUnlockUIData { Data: { } feature })
            Remember(Data.FeatureUnlock, feature.Key);
        else if (flow.Data.isMainTutorial)
            Remember(Data.TutorialComplete, key);
        if (key == UIKeys.GameplayResult)
            onGameOverScreenHidden();
    }

    public void OnTutorialComplete(string key)
    {
        if (!flowQueue.TryDequeue(out var flow))
            return;
        if (flow.Data.isMainTutorial)
            Remember(Data.TutorialComplete, key);
        // The others end in a battle or on another screen. Nothing may cover that; what is left comes with the next visit.
        if (key is not (TutorialKeys.FeedMount or TutorialKeys.EquipPet or TutorialKeys.LoseGame))
            flowQueue.Clear();
        CheckProcessNext();
    }

    public bool IsValidFlowQueue() => flowQueue.Count > 0;

    /// <summary>Abandons whatever is still queued.</summary>
    public void ClearProcess()
    {
        Data.IsFirstInit = true;
        isBusy = false;
        flowQueue.Clear();

        // A button whose presentation was among them would stay unseen.
        foreach (var button in _shortcutButtonDics.Values)
            button.ShowVisual();
    }

    public void ShowTutorial(string key) => Tutorials?.PlayTutorial(key);

    private void StartFlow(FlowDataPair flow)
    {
        if (TabFor(flow) is { } tab)
            StartRoutine(GoToTab(tab));
        switch (flow.Data.flowType)
        {
            case FlowType.Tutorial:
                runningTutorial = flow;
                ShowTutorial(flow.Key);
                break;
            case FlowType.Interstitial:
                CheckShowAdsInterstitial();
                break;
            default:
                TriggerShowUI(flow.Key, flow.Data.controllerData);
                if (flow.Data.isOffer)
                    UiPointer.IgnoreClicksFor(Constant.SecondsToNotice);
                break;
        }
    }

    private static TabType? TabFor(FlowDataPair flow) =>
        flow switch
        {
            { Key: UIKeys.RankUp or UIKeys.LeagueUp } => TabType.EVENT,
            { Key: UIKeys.PetList or UIKeys.MountDetail or TutorialKeys.LoseGame } => TabType.HOME,
            { Data.controllerData: FeatureUnlockUIData { Data: { } feature } }
                when ShortcutFeatures.Contains(feature.Key) => TabType.HOME,
            _ => null,
        };

    private static void Remember(List<string> seen, string key)
    {
        if (seen.Contains(key))
            return;
        seen.Add(key);
        DataManager.Save();
    }

    private void CheckShowUI()
    {
        if (IsBackFromBattle)
        {
            if (GameSetting.gamePlayMode != GameSetting.GamePlayMode.PetRescue)
                QueueScreen(UIKeys.GameplayResult);
            CheckRankUp();
            flowQueue.Enqueue(new(UIKeys.AdsInterstitial, new(FlowType.Interstitial)));
        }
        QueueLevelsReached();
        if (holdsBackOffers)
            return;
        CheckShowRandomUI();
        CheckChapterPack();
        CheckSpecialOffer();
    }

    private void CheckRankUp()
    {
        if (
            Data.dataSubmitScoreEndlessMode is not { } battle
            || GameSetting.gamePlayMode != GameSetting.GamePlayMode.Endless
        )
            return;
        var ownRow = Data.leaderboardDataV2.leaderboards.Find(row => row.isMe());
        if (ownRow != null && battle.leagueRankChanged is { } change && change.rankMe < ownRow.rank)
            QueueScreen(UIKeys.RankUp, new RankUpUIData { wsRankChanged = change });
        if (IsLeagueUp())
            QueueScreen(UIKeys.LeagueUp);
    }

    private static bool IsLeagueUp() =>
        Info.leagueInfo.seasonV2PrizeInfos.prizes.FindLast(prize => prize.minScore <= Data.bestScoreInWeek2)
            is { } earned
        && Data.leaderboardDataV2.currentLeagueRank < earned.id;

    private void CheckShowRateApp()
    {
        // Without a store page a rating would reach nobody.
        if (
            Constant.LINK_RATE_APP == ""
            || Data.minigameRescueData.lastClearedStageIndex < Data.storyModeData.currentStage
        )
            return;
        WebserviceHelper.Instance.CheckAppAvailableOnItunes(isAvailable =>
        {
            if (isAvailable && Data.remindRatingData.CanShowPopupRemindRating())
                QueueScreen(UIKeys.RateApp);
        });
    }
}
