namespace Vortelin.Game;

/// <summary>
/// The Tower of Trials, which is built on the device and never ends. Its keys count the week's resets. Some
/// fields are only there for the save format.
/// </summary>
public class DungeonEvent_04_Data : DungeonEventData
{
    private const int ResetsPerWeek = 3;
    private const int SecondsInWeek = 604800;

    /// <summary>The floors of this climb, rebuilt from <see cref="listMapId"/>.</summary>
    [NonSerialized]
    public List<MapInfo> listMapInfo = [];
    public List<int> listMapId = [];

    [NonSerialized]
    public MapInfo? mapInfoSelected;
    public int currentMap;
    public List<WSRewardData> currentRewards = [];
    public int timeForMaxKey = SecondsInWeek;

    /// <summary>The next weekly refill.</summary>
    public DateTime timeToRegainMaxKey = DateTime.MaxValue;
    public int diamondNeedToRefresh;
    public bool canRefreshFree;
    public bool _isTest;
    public bool offlineMode;
    public int highScore;

    public MapTowerOfTrialsInfo myInfo => GameInformation.instance.mapTowerOfTrialsInfo;

    public override bool hasStarted => true;

    public override bool isStillActive => true;

    public override int levelUnlocked => GameInformation.instance.towerOfTrialUnlockLevel;

    public bool CanReset => currentKey > 0 || canRefreshFree;

    /// <summary>Sets the next weekly refill, in seconds from now.</summary>
    public int refreshMaxKeyTimeLeft
    {
        set => timeToRegainMaxKey = Now.AddSeconds(value);
    }

    public TimeSpan TimeToRefill => (_isTest ? timeToRegainMaxKey : DateTimeHelper.GetNextMondayOfWeek()) - Now;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <summary>
    /// A tower for the test launcher: every floor in order, a cheap revive and a refill in half a minute.
    /// </summary>
    public static DungeonEvent_04_Data CreateForTest()
    {
        var tower = new DungeonEvent_04_Data { _isTest = true };
        tower.InitOfflineData();
        tower.refreshMaxKeyTimeLeft = 30;
        tower.diamondNeedToRefresh = 200;
        tower.diamondForRevive = [1];
        tower.staminaCost = 1;
        tower.currentMap = 1;
        tower.SetFloors([.. Enumerable.Range(0, tower.myInfo.listMapInfo.Count)]);
        tower.currentRewards = [new WSRewardData(ItemInfo.ItemID.gold, 5000)];
        return tower;
    }

    /// <summary>The tower takes nothing from a description.</summary>
    public override void InitData(WSEventData description) { }

    public override void InitDataFromJsonString() { }

    public void InitOfflineData()
    {
        offlineMode = true;
        _jSonData = "";
        myType = Type.DungeonEvent_04;
        timeStart = EventTime.ToUtcText(DateTimeHelper.Instance.LocalNow);
        eventId = "TowerOfTrials";
        myName = myInfo.myName;
        myDescription = myInfo.myDescription;
        mySlogan = myInfo.mySlogan;
        maxCurrentKey = ResetsPerWeek;
        RefillResets();
        diamondNeedToRefresh = myInfo.diamondNeedToRefresh;
        diamondForRevive = [.. myInfo.diamondForRevive];
        staminaCost = myInfo.staminaCost;
        currentMap = 0;
        highScore = 0;
        SetFloors(UtilitiesForWebserviceOffline.GetNewListIdMapTowerOfTrials());
        currentRewards = [.. listMapInfo[currentMap].rewards];
        CheckUnLockAgain();
    }

    /// <summary>Takes the floors of a climb, given as indexes into the tower's maps.</summary>
    public void SetFloors(List<int> mapIds)
    {
        listMapId = mapIds;
        listMapInfo = mapIds.ConvertAll(id => myInfo.listMapInfo[id]);
    }

    public void CheckWhenLogin()
    {
        myType = Type.DungeonEvent_04;
        if (listMapInfo.Count == 0)
        {
            // Another version's tower can have maps that this one lacks. Every draw has a map for each floor.
            var hasAll = listMapId.TrueForAll(id => id >= 0 && id < myInfo.listMapInfo.Count);
            SetFloors(hasAll ? listMapId : UtilitiesForWebserviceOffline.GetNewListIdMapTowerOfTrials());
        }
        CheckTimeRegain();
        CheckUnLockAgain();
    }

    public override void RecalculateEventKey() => CheckTimeRegain();

    /// <summary>Refills the resets once a week.</summary>
    public void CheckTimeRegain()
    {
        if (_isTest ? timeToRegainMaxKey < Now : timeToRegainMaxKey != DataManager.Instance.calendar.NextWeek)
            RefillResets();
    }

    private void RefillResets()
    {
        currentKey = maxCurrentKey;
        canRefreshFree = true;
        timeToRegainMaxKey = DataManager.Instance.calendar.NextWeek;
    }
}
