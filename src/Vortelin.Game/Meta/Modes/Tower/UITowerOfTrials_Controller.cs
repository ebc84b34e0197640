/*
 * Connects the tower's floor list, floor details and summary block with the server calls that
 * start a floor or reset the climb. Choosing a floor opens its details, whose play button leads to
 * OnClickButtonPlay; a successful reply goes through Enter into battle. A confirmed reset goes
 * through TakeNewTower, which stores the server's values and saves them before the list is
 * animated to the new floors.
 */
namespace Vortelin.Game;

/// <summary>The Tower of Trials: its floors, the way into the next one, and the reset that starts a new climb.</summary>
public sealed class UITowerOfTrials_Controller : StackedScreen
{
    private const float ScrollBackSeconds = 0.1f;

    public required UITowerOfTrialsInfo_Controller towerInfo;
    public required UIMapList_Controller mapList;
    public required ITemplate<UIMapDetails_Controller> assetMapDetails;
    public required Node mapDetailHolder;

    private UIMapDetails_Controller? mapDetails;
    private bool isFirstLoad = true;

    private static DungeonEvent_04_Data dungeonData => Data.dungeonTowerOfTrialsData;

    protected override string BackKeyEntry => "TowerRaidController_OnButtonNextClicked";

    public void OnClickButtonShowMap(int mapIndex)
    {
        // The details panel is created on the first choice of a floor and reused for later ones.
        if (mapDetails == null)
            mapDetails = assetMapDetails.Create(mapDetailHolder);
        mapDetails.StartShowDungeon(dungeonData, mapIndex, OnClickButtonPlay);
    }

    public void OnClickButtonPlay()
    {
        var opening = _uiControllerData as TowerOfTrialsUIData;
        // The checks stop at the first that fails. ElementAtOrDefault gives null once currentMap
        // is past the last floor, so a cleared tower sends no request, and the loot and stamina
        // checks are not reached.
        if (
            SceneLoader.isLoading
            || dungeonData.listMapInfo.ElementAtOrDefault(dungeonData.currentMap) is not { } floor
            || !BattleStart.HasRoomForLoot(opening?.OnPlayGameWhenFullPet, opening?.OnPlayGameWhenFullEquipment)
            || !BattleStart.HasStamina(floor.staminaCost)
        )
            return;

        WebserviceHelper.Instance.StartEventTowerOfTrials(
            dungeonData.currentMap,
            ServiceReply.BehindOverlay<WSStartDungeonEventResponse>(
                reply => Enter(floor, reply),
                ServiceReply.ShowError
            )
        );
    }

    public void OnClickButtonReset()
    {
        // The balance matters only when the reset is not free: with a price of 50, 40 diamonds end
        // in the toast and 50 go on to the confirmation.
        if (!dungeonData.canRefreshFree && Player.diamond < dungeonData.diamondNeedToRefresh)
        {
            PopupManager.Toast("GamePlay/ConsumableItem_NotEnoughDiamond");
            return;
        }
        PopupManager.Confirm(Loc.Get("Dungeons/TowerOfTrials_ResetDialog"), StartResetAllLevels);
    }

    protected override void OnOpened()
    {
        Data.didOpenDungeon = true;
        towerInfo.StartShow();
        // isFirstLoad is true for the first opening of this screen only, and the list is told so.
        mapList.StartShow(dungeonData.listMapInfo, dungeonData.currentMap, OnClickButtonShowMap, isFirstLoad);
        isFirstLoad = false;
    }

    /// <summary>
    /// The chosen floor and the dungeon data are put in place before the battle is loaded, as the
    /// load call itself receives only the mode.
    /// </summary>
    private static void Enter(MapInfo floor, WSStartDungeonEventResponse reply)
    {
        DataManager.Instance.playerData.staminaInfo = reply.staminaInfo;
        dungeonData.mapInfoSelected = floor;
        Data.currentDungeonEventData = dungeonData;
        Data.battleDefaultTab = BattleDefaultTab.TowerOfTrial;
        BattleStart.Load(GameSetting.GamePlayMode.TowerOfTrials);
    }

    private void StartResetAllLevels() =>
        WebserviceHelper.Instance.ResetTowerOfTrials(
            ServiceReply.BehindOverlay<WSResetTowerOfTrialsResponse>(TakeNewTower, ServiceReply.ShowError)
        );

    /// <summary>
    /// Diamonds, keys, floors and rewards come from the reply instead of being worked out here. All
    /// are stored before the animation starts, because ShowAfterResetAllLevels reads the floors and
    /// currentMap from the same data.
    /// </summary>
    private void TakeNewTower(WSResetTowerOfTrialsResponse reply)
    {
        Player.Diamond = reply.diamond;
        dungeonData.currentKey = reply.currentKey;
        dungeonData.currentMap = 0;
        dungeonData.SetFloors(reply.listIdMapInfo);
        dungeonData.currentRewards = reply.currentRewards;
        DataManager.Save();
        Hub.UpdateCashValue();
        StartRoutine(ScreenOverlayCanvasManager.During(ShowAfterResetAllLevels()));
    }

    private IEnumerator ShowAfterResetAllLevels()
    {
        towerInfo.StartShow();
        mapList.StartScrollToItem(0, ScrollBackSeconds);
        // Waits 0.2 seconds, twice the scroll time, so the list is back at the first floor before
        // its contents change.
        yield return Wait.Seconds(2 * ScrollBackSeconds);
        yield return mapList.StartChange(dungeonData.listMapInfo, dungeonData.currentMap);
    }
}
