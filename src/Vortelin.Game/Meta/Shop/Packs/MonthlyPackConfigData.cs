namespace Vortelin.Game;

/// <summary>What a line of a monthly card gives.</summary>
public enum MonthlyRewardType
{
    None = 0,
    RemoveUnwantedAds = 1,
    RemoveRewardAds = 2,
    InstantGem = 3,
    DailyGem = 4,
    FreeRevive = 5,
    Egg = 6,
    DailyEgg = 7,
    VipPoint = 8,
}

/// <summary>One line of a monthly card.</summary>
public class RewardEntry
{
    public string DescKey = "";
    public MonthlyRewardType Type;
    public bool IsInstantReward;

    /// <summary>What the line gives; of a standing benefit only the item's quantity counts.</summary>
    public WSRewardData RewardData = new();
}

/// <summary>A monthly card: rewards at once, rewards every day, and benefits ("triggers") while it runs.</summary>
public class MonthlyPackConfigData
{
    public string ProductId = "";

    /// <summary>The struck-out former price, as a percentage of the store's; 0 shows none.</summary>
    public float OriginalPricePercent;
    public int TotalDiamondValue;
    public List<RewardEntry> Rewards = [];

    public static bool IsTypeInstantReward(MonthlyRewardType type) =>
        type is MonthlyRewardType.InstantGem or MonthlyRewardType.Egg or MonthlyRewardType.VipPoint;

    public static bool IsTypeDailyReward(MonthlyRewardType type) =>
        type is MonthlyRewardType.DailyGem or MonthlyRewardType.DailyEgg;

    public static bool IsTypeTriggerReward(MonthlyRewardType type) =>
        type
            is MonthlyRewardType.RemoveUnwantedAds
                or MonthlyRewardType.RemoveRewardAds
                or MonthlyRewardType.FreeRevive;

    public List<WSRewardData> GetInstantRewards() =>
        RewardsOf(line => IsTypeInstantReward(line.Type) && line.IsInstantReward);

    public List<WSRewardData> GetDailyRewards() =>
        RewardsOf(line => IsTypeDailyReward(line.Type) && !line.IsInstantReward);

    public List<RewardEntry> GetTriggerRewardEntries() => Rewards.FindAll(line => IsTypeTriggerReward(line.Type));

    private List<WSRewardData> RewardsOf(Predicate<RewardEntry> isWanted) =>
        Rewards.FindAll(isWanted).ConvertAll(line => line.RewardData);
}
