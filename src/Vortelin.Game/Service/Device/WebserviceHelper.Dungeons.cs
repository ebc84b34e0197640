namespace Vortelin.Game;

// The tower of trials and the dungeon events, answered on the device in the manner of the other battles.
public partial class WebserviceHelper
{
    private static DungeonEvent_04_Data Tower => Data.dungeonTowerOfTrialsData;

    /// <summary>Draws a new tower, which the caller installs, for a key and diamonds or the free reset.</summary>
    public void ResetTowerOfTrials(Action<bool, WSError?, WSResetTowerOfTrialsResponse>? onFinished)
    {
        var price = Tower.canRefreshFree ? 0 : Tower.diamondNeedToRefresh;
        Tower.canRefreshFree = false;
        Tower.highScore = 0;
        var mapIds = UtilitiesForWebserviceOffline.GetNewListIdMapTowerOfTrials();
        Answer(
            onFinished,
            new()
            {
                listIdMapInfo = mapIds,
                currentRewards = [.. Info.mapTowerOfTrialsInfo.listMapInfo[mapIds[0]].rewards],
                diamond = Player.diamond - price,
                currentKey = Tower.currentKey - 1,
            }
        );
    }

    /// <summary>Takes the stamina of a floor.</summary>
    public void StartEventTowerOfTrials(int currentMap, Action<bool, WSError?, WSStartDungeonEventResponse>? onFinished)
    {
        Player.ConsumeStamina(Tower.listMapInfo[currentMap].staminaCost);
        Answer(
            onFinished,
            new() { gameId = nameof(GameSetting.GamePlayMode.TowerOfTrials), staminaInfo = Player.staminaInfo }
        );
    }

    /// <summary>Keeps the floor's high score; a win credits its rewards and opens the next floor.</summary>
    public void PostScoreEventTowerOfTrials(
        bool isWin,
        CollectionInfo collectionInGame,
        Action<bool, WSError?, WSPostScoreEventTowerOfTrialsResponse>? onFinished
    )
    {
        Data.todayGamePlayCount++;
        if (TestGamePlay.IsTestBattle)
        {
            Answer(onFinished, TestReplies.Tower(collectionInGame.score, isWin));
            return;
        }

        var reply = new WSPostScoreEventTowerOfTrialsResponse { highScore = Tower.highScore };
        Tower.highScore = Math.Max(Tower.highScore, collectionInGame.score);
        if (isWin)
        {
            reply.rewards = CreditBattleRewards(Tower.currentRewards, collectionInGame);
            ClimbOneFloor();
        }
        Answer(onFinished, reply);
    }

    /// <param name="diamondNeedToRevive">The price that the revive panel shows.</param>
    public void ReviveInDungeonEvent(
        int diamondNeedToRevive,
        Action<bool, WSError?, WSReviveInDungeonEventResponse>? onFinished
    ) => Answer(onFinished, new() { diamond = Player.diamond - diamondNeedToRevive });

    private static void ClimbOneFloor()
    {
        var floors = Tower.listMapInfo;
        if (Tower.currentMap >= floors.Count)
            return;

        Tower.highScore = 0;
        Tower.currentMap++;
        var isCleared = Tower.currentMap == floors.Count;
        Tower.currentRewards = isCleared ? [] : [.. floors[Tower.currentMap].rewards];
        if (isCleared)
            Data.achievementData.AddValueToAchievement(AchievementValueType.ClearToT, 1);
    }
}
