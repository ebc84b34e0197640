namespace Vortelin.Game;

/// <summary>The rewarded video that pays gold, diamonds or stamina, as it stands now.</summary>
public sealed record ResourceVideo(ResourceType Type, int Amount, int TurnsLeft, DateTime NextTime)
{
    public bool IsOffered => TurnsLeft > 0 && Now > NextTime;

    /// <summary>The wait for the next video; once today's are used up, that is the rest of the day.</summary>
    public TimeSpan TimeToNext => (TurnsLeft > 0 ? NextTime : ApplicationManager.instance.newDayServerInLocal) - Now;

    public ItemInfo.ItemID Item =>
        Type switch
        {
            ResourceType.Diamond => ItemInfo.ItemID.diamond,
            ResourceType.Wing => ItemInfo.ItemID.stamina,
            _ => ItemInfo.ItemID.gold,
        };

    private static VideoAdInfo Rules => GameInformation.instance.videoAdInfo;

    private static VideoAdData Watched => DataManager.Instance.videoAdData;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    public static ResourceVideo For(ResourceType type) =>
        type switch
        {
            ResourceType.Diamond => new(
                type,
                Rules.diamondEarnedPerVideo,
                Rules.maxEarnDiamondPerDay - Watched.earnedDiamondCount,
                Watched.nextEarnDiamondTime
            ),
            ResourceType.Wing => new(
                type,
                Rules.wingEarnedPerVideo,
                Rules.maxEarnWingPerDay - Watched.earnedWingCount,
                Watched.nextEarnWingTime
            ),
            _ => new(
                type,
                Rules.goldEarnedPerVideo,
                Rules.maxEarnGoldPerDay - Watched.earnedGoldCount,
                Watched.nextEarnGoldTime
            ),
        };

    /// <summary>The shop also offers the further turns that the player's reward rule allows.</summary>
    public static ResourceVideo InShop(ResourceType type) =>
        type switch
        {
            ResourceType.Gold => For(type) with { TurnsLeft = Rules.MaxEarnGoldPerDay - Watched.earnedGoldCount },
            ResourceType.Diamond => For(type) with
            {
                TurnsLeft = Rules.MaxEarnDiamondPerDay - Watched.earnedDiamondCount,
            },
            _ => For(type),
        };

    /// <summary>Counts a video for the analytics, whether or not it pays.</summary>
    public static void CountWatched()
    {
        CountAdjustStorage.Data.countAdComplete++;
        ApplicationManager.instance.LogAdsEvent();
    }

    /// <summary>Credits the amount, uses up one of today's turns and starts the wait for the next.</summary>
    public void Pay()
    {
        RewardClaim.Keep(new(Item, Amount));
        switch (Type)
        {
            case ResourceType.Diamond:
                Watched.earnedDiamondCount++;
                Watched.nextEarnDiamondTime = Now.AddSeconds(Rules.DelayEarnDiamond);
                break;
            case ResourceType.Wing:
                Watched.earnedWingCount++;
                Watched.nextEarnWingTime = Now.AddSeconds(Rules.DelayEarnWing);
                break;
            default:
                Watched.earnedGoldCount++;
                Watched.nextEarnGoldTime = Now.AddSeconds(Rules.DelayEarnGold);
                break;
        }
    }
}
