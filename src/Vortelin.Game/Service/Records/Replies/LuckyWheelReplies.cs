namespace Vortelin.Game;

/// <summary>Where the wheel stops. The balances already count the price and a gold or diamond prize.</summary>
public class WSRollRouletResponse : WSBaseDataResponse
{
    public int position;
    public WSRewardData? reward;
    public int gold;
    public int diamond;
}

/// <summary>A newly stocked wheel and the diamonds left after paying for it.</summary>
public class WSRefreshLuckyWheelResponse : WSBaseDataResponse
{
    public int diamond;
    public required WSLuckyWheelData luckyWheelData;
}

/// <summary>The state of the lucky wheel as a reply carries it.</summary>
public class WSLuckyWheelData
{
    public int spinLeft;
    public List<StackableItemData> rewards = [];

    /// <summary>When the next refresh becomes free.</summary>
    public DateTime refreshTime;
    public int refreshPrice;
    public int numberOfFreeRoll;
    public int numberOfAdsWatched;
    public List<int> listSlotIndex = [];

    /// <summary>Sets <see cref="refreshTime"/> in seconds from now.</summary>
    public float refreshTimeLeft
    {
        set => refreshTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }
}
