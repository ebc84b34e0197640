/*
 * Runs the story screen from opening to leaving, and turns taps into a battle, a rescue or the
 * unlocking of a stage. Initialize has to come before Show, since it hands over the battle
 * controller and moves the offer panels out of sight. ShowRoutine resets the screen, starts the
 * side panels in parallel, waits for the world map and then tries the automatic unlock. A tap on a
 * map leads through ShowMapDetails, which stores the index that OnClickButtonPlay later starts.
 * The child views are created when first needed.
 */
namespace Vortelin.Game;

/// <summary>The story screen: the world map, and the ways from it into a battle or a rescue.</summary>
public sealed partial class UIStoryMode_Controller : Component, IStoryScreen, IFollowsEvents
{
    public required ITemplate<UIMapDetails_Controller> assetMapDetails;
    public required ITemplate<UIStoryMode_WorldMap_Controller> assetWorldMap;
    public required ITemplate<UIStoryMode_WorldMap_StageUnlockInfo_Controller> assetStageUnlockInfo;
    public required ITemplate<UIStoryMode_WorldMap_PopupGotoMiniGame_Controller> assetPopupGotoMiniGame;
    public required Node panelContainer;
    public required Node panelDetailContainer;
    public required Node panelStageUnlockInfoHolder;
    public required Node panelPopupConfirmGotoMiniGameHolder;
    public required Label textTotalStars;
    public Action? onPlayGameWhenFullPet;
    public Action? onPlayGameWhenFullEquipment;

    private BattleController? battleController;
    private int selectedMapIndex;

    public UIMapDetails_Controller? mapDetails { get; private set; }

    public UIStoryMode_WorldMap_Controller worldMapController => field ??= CreateWorldMap();

    public UIStoryMode_WorldMap_PopupGotoMiniGame_Controller popupGotoMiniGameController =>
        field ??= CreateMiniGamePopup();

    private UIStoryMode_WorldMap_StageUnlockInfo_Controller stageUnlockInfoController =>
        field ??= assetStageUnlockInfo.Create(panelStageUnlockInfoHolder);

    private static DataManager Data => DataManager.Instance;
    private static StoryModeData Story => Data.storyModeData;

    public void Initialize(BattleController owner)
    {
        battleController = owner;
        onPlayGameWhenFullPet = owner.OnStoryFullPet;
        onPlayGameWhenFullEquipment = owner.OnStoryFullEquipment;
        // ShowEventPnl only tweens from where the panels stand, so they must begin at the hidden
        // places for the first slide in to be seen.
        eventLeftPnl.AnchoredPosition = eventLeftPnl.AnchoredPosition.SetX(-eventHidePosX);
        eventRightPnl.AnchoredPosition = eventRightPnl.AnchoredPosition.SetX(eventHidePosX);
    }

    public void OnEventsChanged() => CheckAndShowEventBtn();

    public IEnumerator Show() => ScreenOverlayCanvasManager.During(ShowRoutine());

    public IEnumerator HideRoutine()
    {
        if (mapDetails != null)
            mapDetails.OnClickButtonClose();
        ShowEventPnl(false);
        yield return SlideSideButtons(isShow: false).WaitForEnd();
        yield return worldMapController.HideRoutine();

        // A map can still be tapped while the screen leaves.
        mapDetails.OrNull()?.Dismiss();
        Node.SetActive(false);
    }

    public void OnClickButtonClose() => battleController?.OnCloseClick();

    public void OnClickButtonShowMap(int mapIndex) => StartRoutine(ShowMapDetails(mapIndex));

    public void OnClickButtonPlay()
    {
        // HasRoomForLoot receives the two callbacks for a full pet or equipment store; the battle
        // starts only when it returns true.
        if (BattleStart.HasRoomForLoot(onPlayGameWhenFullPet, onPlayGameWhenFullEquipment))
            BattleStart.Story(selectedMapIndex);
    }

    public void OnClickButtonUnlockStage(int stageIndex)
    {
        // Only the stage right after the last unlocked one can be opened. With lastCurrentStage 2,
        // a tap on locker 3 goes on to the checks below, locker 4 answers with a toast, and locker
        // 2 is ignored as already open.
        var next = Story.lastCurrentStage + 1;
        if (stageIndex < next)
            return;
        if (stageIndex > next)
            PopupManager.Toast("Error/StageIsLocked");
        else if (!Story.HasClearedAllMapInStage())
            PopupManager.Toast("UI/Please clear previous stage to unlock this stage");
        else if (!Story.CanUnlockStage())
            stageUnlockInfoController.Show();
        else
            OfferMiniGame(stageIndex);
    }

    public void OnClickGoToMiniGame(int stageIndex)
    {
        LogMiniGame("minigame_start", stageIndex);
        if (GameInformation.instance.IsTrackingMinigame(stageIndex))
        {
            var lifetime = UtilitiesForWebserviceOffline.FormatDurationForTracking(Data.timeSpentInSecond);
            ApplicationManager.instance.LogEvent(
                $"minigame_start_{stageIndex}",
                new() { ["session_count"] = Data.countSession, ["lifetime_spent"] = lifetime }
            );
        }

        // The map selection is dropped and the stage, play mode and tab to return to are all set
        // before the level loads, because the load is the last step here.
        Story.ClearSelection();
        Data.minigameRescueData.SelectedStageIndex = stageIndex;
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.PetRescue;
        Data.battleDefaultTab = BattleDefaultTab.Story;
        SceneLoader.Instance.LoadLevel(SceneNames.Minigame);
    }

    /// <summary>Opens the waiting stage once its rescue has been played to an end, won or lost.</summary>
    public IEnumerator TryAutoUnlockStage()
    {
        var rescue = Data.minigameRescueData;
        if (!Story.HasClearedAllMapInStage() || !Story.CanUnlockStage())
            yield break;
        // Goes on if a rescue has been cleared beyond the current stage, or if the last one ended
        // without a conclusion. With lastCurrentStage 2, a lastClearedStageIndex of 3 passes,
        // while 2 passes only through that flag.
        if (Story.lastCurrentStage >= rescue.lastClearedStageIndex && !rescue.IsGameEndedWithoutConclusion)
            yield break;

        if (rescue.currentGameData != null)
        {
            // Leftover game data is turned into a cleared rescue for the next stage and then
            // removed, before the unlock changes the story's progress.
            rescue.lastClearedStageIndex = Story.lastCurrentStage + 1;
            rescue.ClearCurrentGameData();
        }
        yield return worldMapController.UnlockStageRoutine();
    }

    private static void LogMiniGame(string eventName, int stageIndex) =>
        ApplicationManager.instance.LogEvent(
            eventName,
            new() { ["player_lv"] = Data.playerData.level, ["minigame_id"] = stageIndex }
        );

    private IEnumerator ShowRoutine()
    {
        Node.SetActive(true);
        // The side panel and the close button are put back to their hidden state on each showing,
        // so that ShowPanel has something to animate.
        panelSideButtons.AnchoredPosition = panelSideButtons.AnchoredPosition.SetX(SideHiddenX);
        buttonClose.Node.Scale = Vector2.Zero;
        textTotalStars.Text = $"{Story.GetTotalStars()}";
        CheckAndShowDungeonButton();
        CheckAndShowEventBtn();
        StartRoutine(ShowPanel());
        yield return worldMapController.ShowRoutine();
        // Comes after the map's ShowRoutine because the unlock scrolls the map and animates
        // markers that must already be built.
        yield return TryAutoUnlockStage();
    }

    private IEnumerator ShowMapDetails(int showMapIndex)
    {
        // A negative stage means that the index belongs to no stage; leaving here keeps the
        // earlier selection.
        if (Story.GetStageIndexByMapIndex(showMapIndex) < 0)
            yield break;

        selectedMapIndex = showMapIndex;
        if (mapDetails == null)
            mapDetails = assetMapDetails.Create(panelDetailContainer);
        yield return mapDetails.PresentStoryMap(showMapIndex, OnClickButtonPlay);
    }

    private void OfferMiniGame(int stageIndex)
    {
        LogMiniGame("minigame_popup_start", stageIndex);
        popupGotoMiniGameController.stageIndex = stageIndex;
        popupGotoMiniGameController.Show();
    }

    private UIStoryMode_WorldMap_Controller CreateWorldMap()
    {
        var map = assetWorldMap.Create(panelContainer);
        // Set after Create, which works because the map's click handler reads this field only when
        // a map is tapped.
        map.storyModeController = this;
        return map;
    }

    private UIStoryMode_WorldMap_PopupGotoMiniGame_Controller CreateMiniGamePopup()
    {
        var popup = assetPopupGotoMiniGame.Create(panelPopupConfirmGotoMiniGameHolder);
        popup.AssignEvent(OnClickGoToMiniGame);
        return popup;
    }
}
