namespace Vortelin.Game;

/// <summary>The steps from the menu into a battle.</summary>
public static class BattleStart
{
    private static DataManager Data => DataManager.Instance;

    /// <summary>Whether a battle of this cost would start now. Says nothing to the player.</summary>
    public static bool IsPossible(int cost) =>
        Data.playerData.staminaInfo.stamina >= cost
        && Data.petData.totalPetSlotsEmpty >= 1
        && Data.inventoryData.totalEquipmentSlotsEmpty >= 1;

    /// <summary>False, with a message that leads to one of the actions, while the pets' or the equipment's slots are full.</summary>
    public static bool HasRoomForLoot(Action? onFullPet = null, Action? onFullEquipment = null)
    {
        if (Data.petData.totalPetSlotsEmpty < 1)
            return Refuse(Data.petData.FullMessage, onFullPet);
        return Data.inventoryData.totalEquipmentSlotsEmpty >= 1
            || Refuse(Data.inventoryData.FullEquipmentMessage, onFullEquipment);

        static bool Refuse(string message, Action? then)
        {
            PopupManager.Warn(message, then);
            return false;
        }
    }

    /// <summary>False, with the offer of more, while the player has too little stamina.</summary>
    public static bool HasStamina(int cost)
    {
        if (Data.playerData.staminaInfo.stamina >= cost)
            return true;
        ApplicationManager.instance.PromptForBuyStamina(cost);
        return false;
    }

    /// <summary>
    /// Selects a story map, asks the service for a game on it, and loads the battle. Whoever asks for the next map after
    /// the last gets the last again.
    /// </summary>
    public static void Story(int map)
    {
        var story = Data.storyModeData;
        story.CurrentMapSelected = Math.Min(map, story.stars.Count - 1);
        WebserviceHelper.Instance.StartGameStoryMode(
            ServiceReply.BehindOverlay<WSStartGameStoryModeResponse>(OnStarted, ServiceReply.ShowError)
        );

        void OnStarted(WSStartGameStoryModeResponse reply)
        {
            Data.InitEventInGameData();
            OfferPartners(reply.tempoFriendLeaderboard);
            story.mapInfoSelected = story.GetListMapInfo(story.currentStageSelected)?[story.subCurrentMapSelected];
            Data.battleDefaultTab = BattleDefaultTab.Story;
            Enter(GameSetting.GamePlayMode.StoryMode, reply);
        }
    }

    /// <summary>Lists Master Veza and any friends as partners for the coming battle.</summary>
    public static void OfferPartners(List<WSLeaderBoardItem>? friends = null)
    {
        if (friends is { Count: > 0 })
            ListPartnerInfo.Init(new() { leaderboard = friends }, tempoInit: true);
        ListPartnerInfo.InitMasterVeza(canUseInGame: true);
        ListPartnerInfo.SortListPartnerAgain();
    }

    /// <summary>Keeps what the service answered, saves, and loads the battle.</summary>
    public static void Enter(GameSetting.GamePlayMode mode, WSStartGameResponse reply)
    {
        Data.playerData.staminaInfo = reply.staminaInfo;
        Load(mode);
    }

    /// <summary>Saves, and loads the battle.</summary>
    public static void Load(GameSetting.GamePlayMode mode)
    {
        GameSetting.gamePlayMode = mode;
        // A tutorial can start a battle before the menu has worked through its queue; the result must still be shown.
        if (Data.mainMenuDefaultScreen == MainMenuDefaultScene.None)
            Data.mainMenuDefaultScreen = MainMenuDefaultScene.Home;
        DataManager.Save();
        SceneLoader.Instance.LoadLevel(SceneNames.GamePlay);
    }
}
