/*
 * Keeps counts and waiting times apart: a new day clears the counts, while the times run on past
 * midnight. The first check of a profile sets the opening delay through InitData, and later checks
 * pull back times that lie too far ahead. Both work from the game clock's now.
 */
namespace Vortelin.Game;

/// <summary>
/// Rewarded videos watched today and when each kind is next offered. The fields and their order are the save format.
/// </summary>
public class VideoAdData
{
    public bool isInitFirstTime;
    public int destroyedEggCount;
    public int piggyRVCount;
    public DateTime nextDestroyEggTime;
    public int earnedGoldCount;
    public DateTime nextEarnGoldTime;
    public int earnedDiamondCount;
    public DateTime nextEarnDiamondTime;
    public int earnedWingCount;
    public DateTime nextEarnWingTime;
    public int earnedFreeChestCount;
    public DateTime nextEarnEggFreeChestTime;
    public DateTime nextEarnEquimentFreeChestTime;
    public int earnedLuckyWheelCount;
    public DateTime nextEarnLuckyWheelTime;
    public int coinDropRVCount;

    /// <summary>Holds most videos back for a new player's first minutes.</summary>
    public void InitData()
    {
        // One reading gives all five times the same moment. The times for destroying eggs and for
        // the equipment chest are not set here, so in a new object they hold the earliest date,
        // which has already passed.
        var firstOffer = DateTimeHelper
            .Instance.GetTimeNow()
            .AddSeconds(FirebaseInit.GetFloat(RemoteKeys.delay_first_view_reward));
        nextEarnGoldTime = firstOffer;
        nextEarnDiamondTime = firstOffer;
        nextEarnWingTime = firstOffer;
        nextEarnEggFreeChestTime = firstOffer;
        nextEarnLuckyWheelTime = firstOffer;
    }

    public void ResetOnNewDay()
    {
        destroyedEggCount = 0;
        piggyRVCount = 0;
        earnedGoldCount = 0;
        earnedDiamondCount = 0;
        earnedWingCount = 0;
        earnedFreeChestCount = 0;
        earnedLuckyWheelCount = 0;
        coinDropRVCount = 0;
    }

    public void CheckAndFixDateTimeBug()
    {
        // InitData doesn't set the flag itself, so without the line after it each check would
        // start the delay afresh. Returning early keeps the opening delay from being cut to the
        // usual waits below.
        if (!isInitFirstTime)
        {
            InitData();
            isInitFirstTime = true;
            return;
        }

        // Only times too far ahead change: with a delay of 300 seconds, one that is two hours off
        // becomes now plus 300 seconds, and one already past stays.
        var info = GameInformation.instance.videoAdInfo;
        nextDestroyEggTime = nextDestroyEggTime.AtMostAhead(info.DelayEggDestroy);
        nextEarnGoldTime = nextEarnGoldTime.AtMostAhead(info.DelayEarnGold);
        nextEarnDiamondTime = nextEarnDiamondTime.AtMostAhead(info.DelayEarnDiamond);
        nextEarnWingTime = nextEarnWingTime.AtMostAhead(info.DelayEarnWing);
        nextEarnEggFreeChestTime = nextEarnEggFreeChestTime.AtMostAhead(info.DelayEarnFreeChest);
        nextEarnEquimentFreeChestTime = nextEarnEquimentFreeChestTime.AtMostAhead(info.DelayEarnFreeChest);
        nextEarnLuckyWheelTime = nextEarnLuckyWheelTime.AtMostAhead(info.DelayEarnLuckyWheel);
    }
}
