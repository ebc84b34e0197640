namespace Vortelin.Game;

/// <summary>The current wheel and today's spins. The fields and their order are the save format.</summary>
public class LuckyWheelData
{
    public int spinLeft;

    /// <summary>The reward behind each position of the wheel.</summary>
    public List<StackableItemData> rewards = [];

    /// <summary>For each position, the index of its slot in the wheel's definition.</summary>
    public List<int> listSlotIndex = [];
    public DateTime refreshTime;
    public int refreshPrice;
    public int numberOfFreeRoll;
    public int numberOfAdsWatched;
    public bool dontShowAgainToday;
    public DateTime lastWatchAdsTime;
    public int currentSelectedPosition;
    public int gameCountLeft;

    public LuckyWheelInfo myInfo => GameInformation.instance.luckyWheelInfo;

    /// <summary>Sets the next free refresh, in seconds from now.</summary>
    public float refreshTimeLeft
    {
        set => refreshTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    /// <summary>Builds a fresh wheel whose first refresh is free at once.</summary>
    public void InitData()
    {
        numberOfFreeRoll = myInfo.numberOfFreeRollPerDay;
        numberOfAdsWatched = 0;
        spinLeft = myInfo.maxSpin;
        refreshTimeLeft = 0;
        refreshPrice = myInfo.refreshPrice;
        listSlotIndex = myInfo.GetListSlotIndex();
        rewards = UtilitiesForWebserviceOffline.CreateRewardsWhenRefreshLuckyWheel(listSlotIndex);
    }

    /// <summary>Takes over the wheel that a refresh answered.</summary>
    public void InitData(WSLuckyWheelData wheel)
    {
        spinLeft = wheel.spinLeft;
        listSlotIndex = wheel.listSlotIndex;
        rewards = wheel.rewards;
        numberOfFreeRoll = wheel.numberOfFreeRoll;
        numberOfAdsWatched = wheel.numberOfAdsWatched;
        refreshTime = wheel.refreshTime;
        refreshPrice = wheel.refreshPrice;
    }

    /// <summary>Starts a wheel afresh that lacks one of the table's slots, or a prize that is known.</summary>
    public void ValidateData()
    {
        if (
            listSlotIndex?.Order().SequenceEqual(Enumerable.Range(0, myInfo.listSlot.Count)) != true
            || rewards.Count < listSlotIndex.Count
            || rewards.Exists(reward => RewardRules.FateOf(reward.infoId) == RewardFate.Unknown)
        )
            InitData();
    }

    public void ResetOfflineData()
    {
        dontShowAgainToday = false;
        lastWatchAdsTime = DateTime.MinValue;
        currentSelectedPosition = 0;
        gameCountLeft = 0;
    }

    /// <summary>Gives back the day's free and video spins; the wheel itself stays.</summary>
    public void ResetOnNewDay()
    {
        numberOfAdsWatched = 0;
        numberOfFreeRoll = myInfo.numberOfFreeRollPerDay;
        ResetOfflineData();
    }

    public void CheckAndFixDateTimeBug()
    {
        lastWatchAdsTime = lastWatchAdsTime.AtMostAhead(0);
        refreshTime = refreshTime.AtMostAhead(myInfo.refreshTimeLeft);
    }
}
