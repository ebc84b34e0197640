/*
 * Prepares a battle, from its counters and music to the moment the mount can be shown. StartBattle
 * drives it: it waits for InstallGameRoutine, then sets up the HUD and starts the fly-in. The
 * order of the installation matters, since the map fills the rules that later steps read. The
 * single-frame yields spread the work.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

// Setting the battle up, behind the loading overlay.
public partial class GamePlayManager
{
    /// <summary>
    /// The back key's callback is registered and removed under this one name, so both calls must
    /// use it.
    /// </summary>
    protected const string PauseBackKey = "GamePlayManager_OpenPauseScreen";

    protected virtual IEnumerator InstallGameRoutine()
    {
        BattleAnalytics.LogProgressStart();
        if (currentGamePlayInfo.canAddEventSetting && Data.eventInGameData is { } events)
        {
            eventManager.Install(events);
            yield return null;
        }

        InstallMap();
        if (TestGamePlay.IsTestBattle)
            InstallTestExtras();
        // The |= keeps a true set earlier. Otherwise it becomes true at stage 0 of the map the
        // player has progressed to, and the partner list is then not installed.
        letsMrVezaHelpToRevive |=
            gamePlayMode == GamePlayMode.StoryMode
            && Data.storyModeData is { currentStage: 0 } story
            && story.CurrentMapSelected == story.currentMap;
        if (currentGamePlayInfo.canSummonPartner && !letsMrVezaHelpToRevive && ListPartnerInfo.partnersInfo.Count > 0)
        {
            panelListPartnerController.Install(ListPartnerInfo.partnersInfo);
            yield return null;
        }

        yield return playerManager.Install();
        timeScaleManager.Reset();
        poolManager.CreatePrefabInPoolFirst();
        // With the new map system there are no waves or enemy pool to prepare. StartWaves tests
        // the same flag, so both must agree.
        if (!MapController.IsUseNewMapSystem)
        {
            waveManager.Install();
            yield return waveManager.CreatePoolOfEnemies(true);
        }

        PrepareMode();
        InitEvent();
        InstallBackground();
        yield return null;
        // Registered last, so the back key cannot open the pause screen through this callback
        // while the battle is half installed.
        PressBackKeyController.instance.RegisterCallback(PauseBackKey, OpenPauseScreen);
    }

    /// <summary>
    /// A named method rather than a lambda, so that RemoveEvent can unsubscribe the same handler.
    /// </summary>
    protected void InitEvent() => callbackManager.callbackMountIsBleeding += ShowHealthLoss;

    protected void RemoveEvent() => callbackManager.callbackMountIsBleeding -= ShowHealthLoss;

    /// <summary>
    /// The first match wins: the new map system hides the background, limited modes take one from
    /// stage 0, a raid uses today's path if it has one, and the rest go by mode.
    /// </summary>
    protected void InstallBackground()
    {
        if (MapController.IsUseNewMapSystem)
            backgroundManager.Node.SetActive(false);
        else if (gamePlayMode is GamePlayMode.StoryMode or GamePlayMode.TowerOfTrials)
            backgroundManager.Install(((LimitedModeInfo)currentGamePlayInfo).StageAt(0)?.GetRandomPathBg() ?? "");
        else if (currentGamePlayInfo is BossRaidModeInfo { Today.BGPath: { Length: > 0 } raidScenery })
            backgroundManager.Install(raidScenery);
        else
            backgroundManager.Install(
                gamePlayMode switch
                {
                    GamePlayMode.Tutorial => BackgroundManager.TypeBackground.Tutorial,
                    GamePlayMode.SurvivalDodging => BackgroundManager.TypeBackground.SurvivalDodging,
                    _ => BackgroundManager.TypeBackground.Begin,
                }
            );
        if (cloudController.LandClouds is { } clouds)
            battleField.mist.myParticleSystem.Sprite = clouds;
    }

    private IEnumerator StartBattle()
    {
        // Counted before the installation, so a battle that is left before the first touch still
        // counts as started.
        CountBattleStart();
        var music = DataAudioList.Instance.listAudioInGamePlay.listBGMGamePlay;
        indexMusic = Rng.Range(0, music.Count);
        AudioManager.StopMusic();
        AudioManager.PlayMusic(music[indexMusic]);

        yield return InstallGameRoutine();
        // Hooked after the installation, because without a mount the ?. would skip the
        // subscription silently.
        Mount?.myCallbackManager.onShot += battleField.mist.Stop;
        SetUpUiBeforeStart();
        StartRoutine(ShowPlayerAndStartRoutine());
        BattleAnalytics.LogStartGameAnalyticEvents(this);
        startGameTime = Time.Now;
    }

    private static void CountBattleStart()
    {
        Data.ResetDataSubmitScore();
        // Only the two counters tied to ads are spared for a paying player. The changes below
        // apply to both kinds.
        if (!Data.isPayingUser)
        {
            Data.countGamePlayToShowVideoAds++;
            Data.gamePlayAdditionalRewardData.countGamePlayDidNotWatchVideo++;
        }
        Data.luckyWheelData.gameCountLeft--;
        DataManager.JustWatchRvBox = false;
        Data.didShowReviveVideoAd = false;
    }

    private void InstallTestExtras()
    {
        DataManagerUI.Create();
        if (currentGamePlayInfo.canSummonPartner && TestGamePlay.myPartnerInfo is { } partner)
            ListPartnerInfo.InitTest(partner);
    }

    private void InstallMap()
    {
        // Modes whose rules are not a LimitedModeInfo have no map to load.
        if (currentGamePlayInfo is not LimitedModeInfo rules)
            return;
        // A dungeon battle never falls through to the story map: without a selected floor its
        // rules stay as they were.
        if (isPlayingDungeonEvent)
        {
            if (Data.currentDungeonEventData is DungeonEvent_04_Data { mapInfoSelected: { } floor })
                rules.Init(floor);
        }
        else if (Data.storyModeData.mapInfoSelected is { } map)
        {
            rules.Init(map);
            if (!map.mapDetail.IsCustomMapDetail())
                return;
            MapController.InitMap(map.mapDetail);
            // Read after InitMap, which is given the custom map first. Normal maps have returned
            // above and keep the myHp of their rules.
            rules.myHp = MapController.PlayerMaxHP;
        }
    }

    private void PrepareMode()
    {
        if (gamePlayMode == GamePlayMode.StoryMode)
        {
            // One loss of health is enough for the whole battle. GoalsMet reads this flag when the
            // map has no targets of its own.
            callbackManager.callbackMountIsBleeding += () => collectionInfo.mountLostHp = true;
        }
        else if (gamePlayMode == GamePlayMode.Endless && MapController.IsSceneTestMapSystem)
        {
            MapController.SeftInit();
        }
        else if (gamePlayMode == GamePlayMode.Endless)
        {
            var giftBox = Data.endlessModeRewardData;
            giftBox.lastPoint = giftBox.currentPoint;
        }
    }

    private void ShowHealthLoss() => collectObject.mountHealthBar?.PlayAnimLossHp();
}
