namespace Vortelin.Game;

/// <summary>The keys, prices and texts of a dungeon event. Times are in seconds.</summary>
public class WSDungeonEventData
{
    public int currentKey;
    public int maxCurrentKey;
    public int timeFor1Key;
    public int timeForNextKey;
    public int diamondNeedToRestoreFullKey;

    /// <summary>The price of each revive in turn.</summary>
    public List<int>? diamondForRevive;
    public string? mySlogan;
    public string? myDescription;
    public string? myName;
    public int staminaCost;
}

/// <summary>The dungeon in which mounts take turns.</summary>
public class WSDungeonEvent_01_Data : WSDungeonEventData;

/// <summary>The dungeon of one element.</summary>
public class WSDungeonEvent_02_Data : WSDungeonEventData
{
    public DungeonEvent_02_Data.ElementLand elementalLand;
}

/// <summary>The dungeon that is played with a given team.</summary>
public class WSDungeonEvent_03_Data : WSDungeonEventData
{
    public WSMountDetail? mount;
    public WSPetDetail? leftPet;
    public WSPetDetail? rightPet;
    public int teamId;
}
