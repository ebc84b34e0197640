/*
 * Answers two separate questions: which reward rule applies to this player, and how many limited
 * rewarded ads are left. The properties read single fields of the rule that GetCurrentRule finds
 * afresh on each call, so they follow a purchase or a new story map at once. The cap relies on
 * stored counters, which TrackEvent must raise for each watched ad.
 */
namespace Vortelin.Game;

/// <summary>The rule that tunes rewarded offers for this player, and the daily cap on rewarded ads.</summary>
public static class RewardAdHelper
{
    /// <summary>
    /// With 18 ads counted 2 are left; from 20 on the answer stays 0.
    /// </summary>
    private const int _limidAdReward = 20;

    private static List<RewardRule>? rewardRules;
    private static RewardRule? defaultRule;

    /// <summary>
    /// Clears both caches together, so that the next run reads the remote configuration again.
    /// </summary>
    static RewardAdHelper() => GameLoop.ResetOnShutdown(() => (rewardRules, defaultRule) = (null, null));

    public static int GetAddGoldTurn => GetCurrentRule().addGoldTurn;
    public static int GetAddGemTurn => GetCurrentRule().addGemTurn;
    public static int TimeChestDroneNormal => GetCurrentRule().timeChestDroneNormal;
    public static int TimeChestEquipmentNormal => GetCurrentRule().timeChestEquipmentNormal;
    public static int TimeChestDronePremium => GetCurrentRule().timeChestDronePremium;
    public static int TimeChestEquipmentPremium => GetCurrentRule().timeChestEquipmentPremium;
    public static int TimeChestShipShard => GetCurrentRule().timeChestShipShard;
    public static int NumAddFreePremimumDroneChest => GetCurrentRule().numAddFreePremimumDroneChest;
    public static int NumAddFreePremimumEquipmentChest => GetCurrentRule().numAddFreePremimumEquipmentChest;
    public static int NumAddFreeNormalDroneChest => GetCurrentRule().numAddFreeNormalDroneChest;
    public static int NumAddFreeNormalEquipmentChest => GetCurrentRule().numAddFreeNormalEquipmentChest;
    public static int NumAddFreeShipShardChest => GetCurrentRule().numAddFreeShipShardChest;

    public static RewardRule GetCurrentRule()
    {
        // Only a list that was found is kept; while the result is null, each call asks again.
        rewardRules ??= FirebaseInit.GetJson<List<RewardRule>>(RemoteKeys.customRewardRuleByStage);
        var userType = DataManager.Instance.isPayingUser ? "paid" : "non-paid";
        var stage = DataManager.Instance.storyModeData.currentMap;
        // Rules must ascend by toStage within a user type. With non-paid rules to 10 and 30, map
        // 10 takes the first, 11 the second, and 45 the second again, as the last of its type. A
        // paying player without a paid rule gets the default, never a non-paid rule.
        return rewardRules?.Find(rule => rule.userType == userType && rule.toStage >= stage)
            ?? rewardRules?.FindLast(rule => rule.userType == userType)
            ?? (defaultRule ??= CreateDefaultRule());
    }

    /// <summary>How many more rewarded ads of those that are limited the player may watch today.</summary>
    public static int AdsLeftToday => Math.Max(0, _limidAdReward - CountAdjustStorage.Data.countAdRewardCompleted);

    /// <summary>Whether the player may watch another rewarded ad today.</summary>
    public static bool CheckLimitAdsRewardValid() => AdsLeftToday > 0;

    /// <summary>Counts a watched rewarded ad.</summary>
    public static void TrackEvent()
    {
        CountAdjustStorage.Data.countAdComplete++;
        // Only this counter feeds the daily cap. Nothing in this class sets it back to zero.
        CountAdjustStorage.Data.countAdRewardCompleted++;
    }

    /// <summary>
    /// Built once and kept, so countdowns configured later do not reach it until the caches are
    /// cleared. It is returned without matching, so userType can stay unset, and the ship shard
    /// chest shares the premium drone chest's countdown.
    /// </summary>
    private static RewardRule CreateDefaultRule() =>
        new()
        {
            toStage = 99999,
            timeChestDroneNormal = FirebaseInit.GetInt(RemoteKeys.freeEggDroneCountdownTime),
            timeChestEquipmentNormal = FirebaseInit.GetInt(RemoteKeys.freeEggEquipmentCountdownTime),
            timeChestDronePremium = FirebaseInit.GetInt(RemoteKeys.freePremiumEggDroneCountdownTime),
            timeChestEquipmentPremium = FirebaseInit.GetInt(RemoteKeys.freePremiumEggEquipmentCountdownTime),
            timeChestShipShard = FirebaseInit.GetInt(RemoteKeys.freePremiumEggDroneCountdownTime),
            numAddFreePremimumDroneChest = 1,
            numAddFreePremimumEquipmentChest = 1,
            numAddFreeNormalDroneChest = 1,
            numAddFreeNormalEquipmentChest = 1,
            numAddFreeShipShardChest = 1,
        };
}
