namespace Vortelin.Game;

/// <summary>The steps of a nest slot, from empty to ready to open.</summary>
public enum EggStatus
{
    Empty = 0,
    NewEgg = 1,
    Hatching = 2,
    Hatched = 3,
}

/// <summary>One place in the nest. Saved: the fields' names and order are the format.</summary>
public class EggSlotData
{
    public EggStatus status;
    public ItemInfo.ItemID egg;

    /// <summary>The mount that was ridden when the egg was found.</summary>
    public IMountInfo.MountType mountType;
    public DateTime endTime;

    /// <summary>Seconds from now until hatching ends.</summary>
    public double timeLeft
    {
        get => (endTime - DateTimeHelper.Instance.GetTimeNow()).TotalSeconds;
        set => endTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    /// <summary>Seconds that this kind of egg takes to hatch.</summary>
    public int HatchTime => (GameInformation.instance.GetItemInfo(egg) as EggInfo)?.hatchTime ?? 0;

    public void ResetData()
    {
        timeLeft = 0;
        status = EggStatus.Empty;
        mountType = IMountInfo.MountType.None;
    }
}
