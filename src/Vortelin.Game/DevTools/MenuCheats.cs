namespace Vortelin.Game;

/// <summary>Short cuts through a player's progress, for tests and playtests of the menu.</summary>
public static class MenuCheats
{
    private static DataManager Data => DataManager.Instance;

    /// <summary>Marks every tutorial and presentation as seen, and keeps offers from opening by themselves.</summary>
    public static void SkipIntroductions()
    {
        // Signing in does this, and the cheats go round the title screen.
        DataManager.Instance.achievementData.Init();
        string[] tutorials =
        [
            TutorialKeys.FirstStage,
            TutorialKeys.FeedMount,
            TutorialKeys.EquipPet,
            TutorialKeys.EndlessMode,
            TutorialKeys.StartMission,
            TutorialKeys.PetRescue,
            UIKeys.ChangeName,
        ];
        Data.TutorialComplete.AddRange([.. tutorials.Except(Data.TutorialComplete)]);
        Data.FeatureUnlock.AddRange([
            .. GameInformation.instance.FeatureUnlockDatas.Select(feature => feature.Key).Except(Data.FeatureUnlock),
        ]);
        MainMenuScreenController.holdsBackOffers = true;
    }

    /// <summary>Passes over the starter missions, and starts the daily ones and the first season.</summary>
    public static void StartSeason()
    {
        var missions = Data.missionData;
        missions.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        missions.initializedNewMissions = true;
        missions.ResetDailyMission();
        ApplicationManager.instance.ResetSeasonPass();
        Data.playerData.seasonPassData.reset = false;
    }

    /// <summary>Clears the story's first maps with three stars, and sets the player's level.</summary>
    public static void Advance(int maps, int level)
    {
        var story = Data.storyModeData;
        for (var map = 0; map < maps; map++)
            (story.stars[map], story.listStarData[map]) = (3, new(3));
        story.currentMap = maps;
        story.lastCurrentStage = story.currentStage;
        Data.minigameRescueData.lastClearedStageIndex = story.currentStage;
        Data.playerData.level = level;
    }

    /// <summary>Rolls a piece of equipment and puts it in the bag.</summary>
    public static EquipmentItemData GiveEquipment(ItemInfo.ItemID kind, Rarity rarity)
    {
        var piece = new EquipmentItemData(
            UtilitiesForWebserviceOffline.CreateNewEquipmentDetail(kind, rarity)
                ?? throw new ArgumentException($"{kind} is no equipment.")
        );
        Data.inventoryData.AddEquipment(piece);
        return piece;
    }
}
