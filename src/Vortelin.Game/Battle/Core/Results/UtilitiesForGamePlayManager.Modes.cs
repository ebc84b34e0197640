/*
 * Applies the reply to the player's data once the score is posted. Each mode has a handler, which
 * credits the loot through CreditLoot, advances what that mode advances, and leaves a result
 * object on the DataManager for the menu. ScorePost calls the handlers and saves after those that
 * had a reply. CreditLoot adds to the inventory on each call, so a handler must run only once per
 * battle.
 */
using static Vortelin.Game.GameSetting;
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

// After the score has been posted: credit the loot, advance the mode and leave the result for the menu.
public static partial class UtilitiesForGamePlayManager
{
    /// <summary>
    /// Stars are passed to the missions only if the game's mission data has this id.
    /// </summary>
    internal const int CollectStarsMission = 53;
    private const int FullGiftBox = 100;
    private const int RivalsShownBelow = 4;

    public static void HandleAfterSubmitScoreOnEndlessMode(
        GamePlayManager gamePlayManager,
        WSPostScoreResponse response
    )
    {
        var tally = gamePlayManager.collectionInfo;
        // Has to come before the best score is looked at below, because it sets hasBestScore from
        // the reply.
        CreditLoot(tally, response.highScore);
        if (response.egg != ItemInfo.ItemID.none)
            Data.inventoryData.eggStoreData.AddEgg(response.egg, Data.mountData.currentMountType);
        var giftBox = new EndlessModeRewardData(response.rewardData ?? new());
        if (giftBox.rewards is { Count: > 0 })
            Missions.AddValueToOrderedMission(MissionValueType.OpenGameChest, 1);
        // The tutorial shares this handler, and this test keeps it from counting as an endless or
        // league battle.
        if (gamePlayMode == GamePlayMode.Endless)
        {
            if (tally.hasBestScore)
                Data.remindRatingData.AddTimeGetHighScoreInEndLessMode();
            Missions.AddValueToOrderedMission(MissionValueType.PlayEndless, 1);
            Data.achievementData.AddValueToAchievement(AchievementValueType.PlayLeagueIn1Day, 1);
        }

        var rankChange = gamePlayManager.currentGamePlayInfo.canShowPassOtherPlayer
            ? GenerateRankChanged(Data.leaderboardDataV2.leaderboards, tally.score)
            : null;
        // The flag is only ever raised here, so a battle without a gain leaves an earlier rise
        // standing.
        Data.leaderboardDataV2.isRankedUp |= rankChange != null;
        Data.bestScoreInWeek2 = Math.Max(Data.bestScoreInWeek2, tally.score);
        Data.dataSubmitScoreEndlessMode = new(OutcomeOf(gamePlayManager), response)
        {
            leagueRankChanged = rankChange,
            endlessModeRewardData = giftBox,
        };
    }

    public static void HandleAfterSubmitScoreOnStoryMode(
        GamePlayManager gamePlayManager,
        WSPostScoreStoryModeResponse response
    )
    {
        var story = Data.storyModeData;
        // Keeps the index within the star list. With 30 entries, a selected map of 30 becomes 29.
        var map = Math.Min(story.CurrentMapSelected, story.listStarData.Count - 1);
        // Built before AdvanceStory moves currentMap. After a first win on map 5 the story stands
        // at 6, and 5 < 6 would make the map look cleared before.
        var result = new DataSubmitScoreStoryMode(OutcomeOf(gamePlayManager), response)
        {
            hadClearedBefore = map < story.currentMap,
        };
        CreditLoot(gamePlayManager.collectionInfo, response.highScore);
        AwardStars(gamePlayManager, map);

        if (map > story.currentMap)
            SLog.LogError($"Map {map} was played, but the story has only reached {story.currentMap}.");
        // A map that was passed earlier can still gain stars and loot, but it neither fills the
        // gift box nor moves the story.
        if (map == story.currentMap)
        {
            FillGiftBox(result, gamePlayManager);
            if (gamePlayManager.isWin)
                AdvanceStory();
        }
        // Comes after AdvanceStory so that a stage completed by this very win is seen. It runs
        // after a loss too, and then does nothing unless an unlock is still due.
        UnlockRescueStage();
        Data.dataSubmitScoreStoryMode = result;
    }

    public static void HandleAfterSubmitScoreOnDungeonTowerOfTrials(
        GamePlayManager gamePlayManager,
        WSPostScoreEventTowerOfTrialsResponse response
    )
    {
        CreditLoot(gamePlayManager.collectionInfo, response.highScore);
        Data.dataSubmitScoreTowerOfTrials = new(OutcomeOf(gamePlayManager), response);
        FillGiftBox(Data.dataSubmitScoreTowerOfTrials, gamePlayManager);
    }

    public static void HandleAfterSubmitScoreOnBossRaid(
        GamePlayManager gamePlayManager,
        WSPostScoreStoryModeResponse response
    )
    {
        var tally = gamePlayManager.collectionInfo;
        CreditLoot(tally, response.highScore);
        // Loot and raid progress live in separate stores, so both are written here.
        DataManager.Save();
        BossRaidStorage.Instance.Save();
        Data.dataSubmitScoreBossRaid = new(OutcomeOf(gamePlayManager), response)
        {
            giftBoxEndPoint = tally.BossRaidScore,
            hadClearedBefore = tally.BossRaidMultiplier < 1,
        };
    }

    /// <summary>A dungeon event has no score to post. The player keeps what the result screen shows.</summary>
    public static void StoreDungeonEventResult(GamePlayManager gamePlayManager)
    {
        // Nothing was posted, so a blank response supplies the high score and fills the result's
        // response field.
        var response = new WSPostScoreDungeonEventResponse();
        CreditLoot(gamePlayManager.collectionInfo, response.highScore);
        Data.dataSubmitScoreDungeonEvent = new(OutcomeOf(gamePlayManager), response);
    }

    /// <summary>The player's place on the board with this score, or null unless it is a better one. Ties stay ahead.</summary>
    public static WSRankChanged? GenerateRankChanged(List<WSLeaderBoardItem> leaderboard, int score)
    {
        // The entries are cloned because the player's own is rewritten below, and the stored
        // leaderboard must keep its values.
        var board = leaderboard.ConvertAll(entry => entry.Clone());
        if (board.Find(entry => entry.isMe()) is not { } me)
            return null;
        board.Remove(me);
        // Needs a board sorted from high to low, with the player's old entry already removed. For
        // rivals at 900, 700, 650 and 500, a player of rank 5 who scores 650 has three ahead,
        // since the tie counts. The new rank is 4, one place is gained, and the list below starts
        // at 500.
        var ahead = board.TakeWhile(entry => entry.score >= score).Count();
        var placesGained = me.rank - (ahead + 1);
        if (placesGained <= 0)
            return null;

        (me.score, me.rank) = (score, ahead + 1);
        return new()
        {
            me = me,
            rankMe = me.rank,
            fourBelow = [.. board.Skip(ahead).Take(RivalsShownBelow)],
            placesGained = placesGained,
        };
    }

    /// <summary>
    /// Hands over the tally itself, so a result that is built before CreditLoot or AwardStars still
    /// shows what they write to it.
    /// </summary>
    private static BattleOutcome OutcomeOf(GamePlayManager battle) =>
        new(
            battle.playerManager.mainMountDetail,
            battle.playerManager.mainPetLeftDetail,
            battle.playerManager.mainPetRightDetail,
            battle.collectionInfo,
            battle.isWin,
            battle.currentGamePlayInfo.canSummonMyPets
        );

    /// <summary>Credits what was picked up in a battle that is over.</summary>
    public static void CreditLoot(CollectionInfo tally, int highScore)
    {
        var inventory = Data.inventoryData;
        inventory.AddStackableItem(ItemInfo.ItemID.goldCollected, tally.gold);
        inventory.AddStackableItem(ItemInfo.ItemID.diamond, tally.diamond);
        foreach (var (token, count) in tally.DictEventTokenCollected)
            inventory.AddStackableItem(token, count);
        // Skipped when there is no data for this event.
        Data.eventInGame_04_Data?.SetWordItemCollected(tally.wordEventCollected);
        // Runs while the loot is being credited, so a VIP's chest is part of the same step. The
        // line after it needs a score above the reply's high score for a best one: 500 against 500
        // is none.
        BonusChest.Keep(tally);
        (tally.highScore, tally.hasBestScore) = (highScore, tally.score > highScore);
    }

    private static void AwardStars(GamePlayManager battle, int map)
    {
        var (story, tally) = (Data.storyModeData, battle.collectionInfo);
        var earned = story.listStarData[map];
        if (battle.isWin)
        {
            tally.goalsMet = battle.GoalsMet;
            // Stars add up over several wins and are never taken back. If the first and third were
            // earned before and this win meets the first and second, all three are now held.
            for (var star = 0; star < tally.goalsMet.Length; star++)
                earned.stars[star] |= tally.goalsMet[star];
        }
        // Replaces the 0 from SetDataEndGame with the stars held on this map, not just those of
        // this battle. After a loss it is the earlier total.
        tally.stars = earned.CountTotalStar();
        story.stars[map] = Math.Max(story.stars[map], tally.stars);
        // The total over the story is passed, so it must replace the mission's value; adding it
        // would count old stars again.
        if (GameInformation.instance.GetMissionInfo(CollectStarsMission) != null)
            Missions.AddValueToOrderedMission(MissionValueType.CollectStars, story.GetTotalStars(), additive: false);
    }

    private static void AdvanceStory()
    {
        var story = Data.storyModeData;
        story.currentMap++;
        // The stage is read after the map has moved on, so a win that reaches a new stage is
        // noticed. A reminder already due stays due.
        Data.remindRatingData.forcedRemind |= story.lastCurrentStage < story.currentStage;
        Data.achievementData.AddValueToAchievement(AchievementValueType.ClearMapStory, 1);
    }

    /// <summary>A win fills the box; a loss counts the waves cleared against those that the map still had.</summary>
    private static void FillGiftBox<TReply>(DataSubmitScoreOfMap<TReply> result, GamePlayManager battle)
    {
        if (battle.isWin)
        {
            result.giftBoxEndPoint = result.giftBoxLimitPoint = FullGiftBox;
            return;
        }
        // Only a loss gets this far. Without map details, a single stage is assumed.
        var stages = ((LimitedModeInfo)battle.currentGamePlayInfo).myMapDetail?.listStagesInfo.Count ?? 1;
        var tally = battle.collectionInfo;
        // With 5 waves per stage, 3 stages and a loss at stage index 1, the limit is 5 * 2 = 10,
        // and 7 cleared waves show as 7 of 10. At least one stage is counted, so the limit can't
        // drop to zero through the stage index, and the end point never exceeds it.
        result.giftBoxLimitPoint = tally.totalWave * Math.Max(stages - battle.waveManager.indexStage, 1);
        result.giftBoxEndPoint = Math.Min(tally.numWaveCleared, result.giftBoxLimitPoint);
    }

    private static void UnlockRescueStage()
    {
        var (story, rescue) = (Data.storyModeData, Data.minigameRescueData);
        // The last condition makes the unlock and its two log events happen once per stage.
        if (!story.HasClearedAllMapInStage() || !story.CanUnlockStage() || rescue.unlockStage >= story.currentStage)
            return;
        // Set before the values are gathered, since they and the event name read the new stage
        // from it.
        rescue.unlockStage = story.currentStage;
        Dictionary<string, object> values = new()
        {
            ["player_lv"] = Data.playerData.level,
            ["minigame_id"] = rescue.unlockStage,
        };
        ApplicationManager.instance.LogEvent("minigame_unlock", values);
        ApplicationManager.instance.LogEvent($"minigame_unlock_{rescue.unlockStage}", values);
    }
}
