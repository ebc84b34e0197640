namespace Vortelin.Game;

/// <summary>Today's after-battle video chests. Saved: the fields' names and order are the format.</summary>
public class GamePlayAdditionalRewardData
{
    public int countGamePlayDidNotWatchVideo;
    public int numberOfRewardReceived;

    public DateTime lastReceiveRewardTime;
    public bool dontShowNoticeAgainToday;

    /// <summary>A chest has been found and neither opened nor left behind. The next result offers it, if this one can't.</summary>
    public bool isChestWaiting;

    /// <summary>What the waiting chest holds, once that has been shown.</summary>
    public List<WSRewardData> shownContents = [];

    public GamePlayAdditionalRewardInfo info => GameInformation.instance.gamePlayAdditionalRewardInfo;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <summary>Whether a battle may drop a chest. None does while one waits, as a result can offer only one.</summary>
    public bool hasReward =>
        !isChestWaiting
        && (Now - lastReceiveRewardTime).TotalSeconds > info.delayBetweenEachReward
        && numberOfRewardReceived < info.maxPerDay;

    public void LogReceivedReward()
    {
        RemoveChest();
        numberOfRewardReceived++;
        countGamePlayDidNotWatchVideo = 0;
        lastReceiveRewardTime = Now;
    }

    public void RemoveChest()
    {
        isChestWaiting = false;
        shownContents.Clear();
    }

    public void CheckAndFixDateTimeBug() => lastReceiveRewardTime = lastReceiveRewardTime.AtMostAhead(0);

    public void ResetOnNewDay()
    {
        countGamePlayDidNotWatchVideo = 0;
        numberOfRewardReceived = 0;
        dontShowNoticeAgainToday = false;
        lastReceiveRewardTime = DateTime.MinValue;
    }
}
