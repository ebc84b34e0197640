using static Vortelin.Game.GameSetting;
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Turns a finished battle into progress: it closes the tally, feeds missions and stores the result.</summary>
public static partial class UtilitiesForGamePlayManager
{
    /// <summary>
    /// What a battle adds to one kind of mission or achievement. Collections of a class come compiled ahead. Those of a
    /// tuple would be compiled in the frame of the victory, and hold it up.
    /// </summary>
    private sealed record Count<TKind>(TKind Kind, int Value);

    private static DataManager Data => DataManager.Instance;

    private static MissionData Missions => Data.missionData;

    private static PetDetail? LeftPet => Data.petData.currentPetOnLeftDetail;

    private static PetDetail? RightPet => Data.petData.currentPetOnRightDetail;

    /// <summary>Only the story's next map takes it further: a map won again, or a floor of the tower, doesn't.</summary>
    private static int MapsPassedByWinning
    {
        get
        {
            var story = Data.storyModeData;
            var isNextMap = gamePlayMode == GamePlayMode.StoryMode && story.CurrentMapSelected == story.currentMap;
            return isNextMap ? story.currentMap + 1 : story.currentMap;
        }
    }

    /// <summary>Closes the tally before the score is posted, and credits what needs no reply.</summary>
    public static void SetDataEndGame(GamePlayManager gameplayManager)
    {
        var (tally, rules) = (gameplayManager.collectionInfo, gameplayManager.currentGamePlayInfo);
        tally.stars = 0;
        tally.levelPassed = Data.storyModeData.currentMap;
        if (gameplayManager.isWin)
        {
            tally.levelPassed = MapsPassedByWinning;
            Missions.AddValueToOrderedMission(MissionValueType.PassStage, tally.levelPassed, additive: false);
        }
        Missions.AddValueToOrderedMission(
            MissionValueType.KillMonstersWithMonster21Bomb,
            tally.numMonsterKilledUsingMonster21Bomb
        );
        SLog.Log($"KillMonstersWithMonster21Bomb: {tally.numMonsterKilledUsingMonster21Bomb}");
        Missions.AddValueToOrderedMission(MissionValueType.DestroyEnemyBullets, tally.numBulletsDestroyed);
        SLog.Log($"BulletsDestroyed: {tally.numBulletsDestroyed}");

        RecordPetLevels(gameplayManager);
        SettleScore(gameplayManager);
        if (tally.gold > 0)
        {
            tally.basicGold = tally.gold;
            OneShot.Raise(ref gameplayManager.callbackManager.callbackBonusGold);
        }
        tally.isFullEgg = !Data.inventoryData.eggStoreData.canAddEgg;
        tally.requestFriend = rules.canSummonPartner ? gameplayManager.playerManager.partnerInfo?.fbID ?? "" : "";

        if (rules.canAddMissionStatitics)
        {
            tally.typeMonstersKilled = GenerateListMonsterKilled(gameplayManager);
            tally.missionStatistics = GenerateMissionStatistic(gameplayManager);
            tally.achievementStatistics = GenerateAchievementStatistic(gameplayManager);
        }
    }

    private static void RecordPetLevels(GamePlayManager battle)
    {
        var (tally, team) = (battle.collectionInfo, battle.playerManager);
        (tally.lastLvOfPetOnLeft, tally.lastExpOfPetOnLeft) = LevelOf(team.mainPetLeftDetail);
        (tally.lastLvOfPetOnRight, tally.lastExpOfPetOnRight) = LevelOf(team.mainPetRightDetail);

        (int, int) LevelOf(PetDetail? pet) =>
            pet != null && battle.currentGamePlayInfo.canSummonMyPets ? (pet.level, pet.exp) : (1, 0);
    }

    private static void SettleScore(GamePlayManager battle)
    {
        var tally = battle.collectionInfo;
        if (tally.score <= 0)
            return;
        tally.basicScore = tally.score;
        tally.exp = tally.basicExp = Math.Max(tally.numMonstersKilled, 0);
        OneShot.Raise(ref battle.callbackManager.callbackBonusScore);
        if (!battle.currentGamePlayInfo.canAddExpToPets)
            return;

        OneShot.Raise(ref battle.callbackManager.callbackBonusExpToPet);
        var hasPerk = gamePlayMode == GamePlayMode.Endless && Data.playerData.HasPerk(ItemInfo.ItemID.DoublePetEXPPerk);
        var exp = (int)(tally.exp * (hasPerk ? GameInformation.instance.petEXPIncreaseMultiplier : 1));
        AwardExp(LeftPet);
        AwardExp(RightPet);

        void AwardExp(PetDetail? pet)
        {
            if (pet == null)
                return;
            var levelBefore = pet.level;
            pet.AddExp(exp);
            tally.petLevelsGained += pet.level - levelBefore;
        }
    }
}
