namespace Vortelin.Game;

/// <summary>
/// The slots and refresh counters of the daily shop or an event's exchange. The fields and their order are the save
/// format.
/// </summary>
public class DailyShopData
{
    /// <summary>The end of the current period, when the next free refresh is due.</summary>
    public DateTime refreshTime;
    public List<DailyShopItemData> items = [];
    public List<BuyMountSoulstoneHistory> buyMountSoulstoneHistories = [];
    public List<BuyPetShardHistory> buyPetShardHistories = [];

    /// <summary>The version of the configuration that an exchange's slots came from.</summary>
    public int versionCode;
    public int remainingRefreshByDiamond;
    public int adsRefreshUsed;
    public int freeRefreshUsed_v2;

    /// <summary>Starts a new period of so many seconds.</summary>
    public float refreshTimeLeft
    {
        set
        {
            refreshTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
            adsRefreshUsed = 0;
            freeRefreshUsed_v2 = 0;
        }
    }

    public PriceInfo refreshPrice => Info.refreshPrice;

    private static DailyShopInfo Info => GameInformation.instance.shopInfo.dailyShopInfo;

    public void CheckAndFixDateTimeBug() => refreshTime = refreshTime.AtMostAhead(Info.refreshFreeTimeLeft);

    public void LogBuyMountSoulstoneHistory(IMountInfo.MountType mountType, int quantity)
    {
        if (buyMountSoulstoneHistories.Find(entry => entry.mountType == mountType) is { } history)
            history.quantity += quantity;
        else
            buyMountSoulstoneHistories.Add(new BuyMountSoulstoneHistory { mountType = mountType, quantity = quantity });
    }

    public void LogBuyPetShardHistory(IPetInfo.PetType petType, int quantity)
    {
        if (buyPetShardHistories.Find(entry => entry.petType == petType) is { } history)
            history.quantity += quantity;
        else
            buyPetShardHistories.Add(new BuyPetShardHistory { petType = petType, quantity = quantity });
    }
}

/// <summary>Soul stones ever bought for one mount; the weekly super bonus leans towards them.</summary>
public class BuyMountSoulstoneHistory
{
    public IMountInfo.MountType mountType;
    public int quantity;
}

/// <summary>Shards ever bought for one pet; the weekly super bonus leans towards them.</summary>
public class BuyPetShardHistory
{
    public IPetInfo.PetType petType;
    public int quantity;
}
