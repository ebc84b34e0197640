namespace Vortelin.Game;

/// <summary>A special battle mode that is entered with keys, which come back over time.</summary>
public class DungeonEventData : IEventData
{
    private const int NeverUnlockedLevel = 100;

    public string myName = "";
    public string myDescription = "";
    public string mySlogan = "";
    public int currentKey;
    public int maxCurrentKey;

    /// <summary>Seconds to regain one key.</summary>
    public int timeFor1Key;
    public int staminaCost;

    /// <summary>When the next key comes back; the maximum date while none is pending.</summary>
    public DateTime timeToRegainKey = DateTime.MaxValue;
    public int diamondNeedToRestoreFullKey;

    /// <summary>The price of each revive of a run, in turn.</summary>
    public List<int> diamondForRevive = [];
    public bool isLocked = true;

    /// <summary>Opens an event that no level opens, for the developers' own visits.</summary>
    [NonSerialized]
    public bool isOpenToAll;

    /// <summary>Sets when the next key comes back, in seconds from now.</summary>
    public int timeForNextKey
    {
        set => timeToRegainKey = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    public virtual Sprite? spriteBg => Sprite.Load(BackgroundPath);

    /// <summary>The player level from which the event is open.</summary>
    public virtual int levelUnlocked => isOpenToAll ? 0 : NeverUnlockedLevel;

    protected string BackgroundPath => $"Sprites/DungeonEvents/{myType}";

    public override void InitData(WSEventData description)
    {
        base.InitData(description);
        CheckUnLockAgain();
    }

    public void CheckUnLockAgain() => isLocked = DataManager.Instance.playerData.level < levelUnlocked;

    /// <summary>Adds a key for every period that has passed, and starts the next period if one is missing.</summary>
    public virtual void RecalculateEventKey()
    {
        var now = DateTimeHelper.Instance.GetTimeNow();

        // Also true while no key is pending, and after the clock was turned back.
        if (timeToRegainKey > now.AddSeconds(timeFor1Key))
            timeForNextKey = timeFor1Key;

        while (currentKey < maxCurrentKey && now > timeToRegainKey)
        {
            currentKey++;
            timeToRegainKey = timeToRegainKey.AddSeconds(timeFor1Key);
        }

        if (currentKey >= maxCurrentKey)
            timeToRegainKey = DateTime.MaxValue;
    }

    /// <summary>Takes the values that every dungeon's description holds.</summary>
    protected void ReadCommonValues(WSDungeonEventData value)
    {
        myName = value.myName ?? myName;
        myDescription = value.myDescription ?? myDescription;
        mySlogan = value.mySlogan ?? mySlogan;
        currentKey = value.currentKey;
        maxCurrentKey = value.maxCurrentKey;
        timeFor1Key = value.timeFor1Key;
        timeForNextKey = value.timeForNextKey;
        diamondForRevive = value.diamondForRevive ?? [];
        diamondNeedToRestoreFullKey = value.diamondNeedToRestoreFullKey;
        staminaCost = value.staminaCost;
    }
}
