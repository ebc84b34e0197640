/*
 * Chooses the request for the battle's mode, sends it, and turns the answer into progress or into
 * a failure popup. Send picks one of the Post methods, each of which wraps its mode's handler with
 * Then. A good reply counts missions and achievements, runs that handler and saves. A failed one
 * goes through OnFailure to the ShowFailure coroutine, which ends in another Send or in Leave.
 * Modes without a request skip all of this and store their result directly.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>
/// Posts a finished battle's score and acts on the reply. It reads only plain values of the battle, and waits on the
/// scene loader, so that it can finish after the battle's scene is gone.
/// </summary>
public sealed class ScorePost(GamePlayManager battle)
{
    private const int EventClosed = 504;
    private const float LeaveDelay = 0.2f;

    /// <summary>
    /// Copied when the object is built, so a retry or a late reply still follows the mode that was
    /// fought, even if the static value has changed since.
    /// </summary>
    private readonly GamePlayMode mode = gamePlayMode;

    private static WebserviceHelper Service => WebserviceHelper.Instance;

    public void Send()
    {
        switch (mode)
        {
            case GamePlayMode.Endless or GamePlayMode.Tutorial:
                PostEndless();
                break;
            case GamePlayMode.StoryMode:
                PostStory();
                break;
            case GamePlayMode.TowerOfTrials:
                PostTower();
                break;
            case GamePlayMode.BossRaid:
                PostBossRaid();
                break;
            default:
                // Nothing is posted here, so neither the mission counts nor the save in Then take
                // place on this path.
                UtilitiesForGamePlayManager.StoreDungeonEventResult(battle);
                break;
        }
    }

    /// <summary>Offers to try again when nothing answered; any other failure ends in the login scene.</summary>
    public void OnFailure(WSError? error) => SceneLoader.Instance.StartRoutine(ShowFailure(error));

    private void PostEndless() =>
        Service.PostScore(
            battle.collectionInfo,
            Then<WSPostScoreResponse>(UtilitiesForGamePlayManager.HandleAfterSubmitScoreOnEndlessMode)
        );

    private void PostStory() =>
        Service.PostScoreStoryMode(
            battle.collectionInfo,
            battle.isWin,
            Then<WSPostScoreStoryModeResponse>(UtilitiesForGamePlayManager.HandleAfterSubmitScoreOnStoryMode)
        );

    private void PostTower() =>
        Service.PostScoreEventTowerOfTrials(
            battle.isWin,
            battle.collectionInfo,
            Then<WSPostScoreEventTowerOfTrialsResponse>(
                UtilitiesForGamePlayManager.HandleAfterSubmitScoreOnDungeonTowerOfTrials
            )
        );

    private void PostBossRaid() =>
        Service.PostScoreBossRaid(
            battle.collectionInfo,
            Then<WSPostScoreStoryModeResponse>(UtilitiesForGamePlayManager.HandleAfterSubmitScoreOnBossRaid)
        );

    /// <summary>
    /// Missions and achievements are counted only once a reply has come. A post that fails and is
    /// tried again therefore doesn't count the battle twice.
    /// </summary>
    private Action<bool, WSError?, T?> Then<T>(Action<GamePlayManager, T> handleReply)
        where T : class =>
        ServiceReply.Split<T>(
            reply =>
            {
                BattleAnalytics.LogResult(battle);
                if (battle.currentGamePlayInfo.canAddMissionStatitics)
                {
                    UtilitiesForGamePlayManager.AddValueToMissionData(battle);
                    UtilitiesForGamePlayManager.AddValueToAchievementData(battle);
                }
                handleReply(battle, reply);
                // Saving comes last so that it covers the counts as well as the loot and progress
                // that the handler credited.
                DataManager.Save();
            },
            OnFailure
        );

    private IEnumerator ShowFailure(WSError? error)
    {
        // Keeps what SetDataEndGame already credited, such as pet experience, even if the player
        // never gets a reply.
        DataManager.Save();

        // A scene change closes every popup, and a victory is still on show when its score is posted.
        yield return Wait.While(() => SceneLoader.isLoading || (battle != null && battle.IsEnding));
        // This branch also takes a null error, which is why the other one can read error.message.
        if (error is null or { code: WSError.NoResponse })
        {
            var message = WebserviceHelper.nullResponseError.message;
            PopupManager.Instance.CreatePopupDialog(
                Constant.kWarning,
                message,
                Constant.kTryAgain,
                Constant.kCancel,
                Send,
                () => Leave(error)
            );
        }
        else
        {
            // Only the label differs by mode; both buttons lead to Leave.
            var button = mode is GamePlayMode.StoryMode or GamePlayMode.BossRaid ? Constant.kQuit : Constant.kOk;
            PopupManager.Instance.CreatePopupMessage(Constant.kError, error.message, button, () => Leave(error));
        }
    }

    /// <summary>
    /// Code 504 leads to the main menu for the tower alone. The same code in a story battle, or any
    /// other code in the tower, leads to the login scene.
    /// </summary>
    private void Leave(WSError? error) =>
        SceneLoader.Instance.After(
            LeaveDelay,
            mode == GamePlayMode.TowerOfTrials && error?.code == EventClosed
                ? () => SceneLoader.Instance.LoadLevel(SceneNames.MainMenu)
                : ApplicationManager.instance.BackToSceneLogin
        );
}
