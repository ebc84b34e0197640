namespace Vortelin.Game;

/// <summary>Today's after-battle video chests. Saved: the fields' names and order are the format.</summary>
public class GamePlayAdditionalRewardData
{
    public int countGamePlayDidNotWatchVideo;
    public int numberOfRewardReceived;

    /// <summary>By the device's clock.</summary>
    public DateTime lastReceiveRewardTime;
    public bool dontShowNoticeAgainToday;

    public GamePlayAdditionalRewardInfo info => GameInformation.instance.gamePlayAdditionalRewardInfo;

    public bool hasReward =>
        (Clock.LocalNow - lastReceiveRewardTime).TotalSeconds > info.delayBetweenEachReward
        && numberOfRewardReceived < info.maxPerDay;

    public void LogReceivedReward()
    {
        numberOfRewardReceived++;
        countGamePlayDidNotWatchVideo = 0;
        lastReceiveRewardTime = Clock.LocalNow;
    }

    public void ResetOnNewDay()
    {
        countGamePlayDidNotWatchVideo = 0;
        numberOfRewardReceived = 0;
        dontShowNoticeAgainToday = false;
        lastReceiveRewardTime = DateTime.MinValue;
    }
}
