/*
 * Combines two sources of rewarded-video settings: plain fields hold configured amounts and daily
 * limits, while the properties read remote configuration or add bonus turns. The properties store
 * nothing here, so each read asks its source again and two reads may differ.
 */
namespace Vortelin.Game;

/// <summary>What rewarded videos pay and how many a day allows. The delays, in seconds, are remote values.</summary>
public class VideoAdInfo
{
    public int maxEggDestroyPerDay;
    public int maxEarnGoldPerDay;
    public int goldEarnedPerVideo;
    /// <summary>
    /// Serves as the fallback for the remote text, which wins whenever it is not empty.
    /// </summary>
    public string goldEarnPerVideoOffset = "";

    public int maxEarnWingPerDay;
    public int wingEarnedPerVideo;
    public int maxEarnDiamondPerDay;
    public int diamondEarnedPerVideo;
    public int maxEarnLuckyWheelPerDay;

    public int DelayEggDestroy => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_egg_destroy);
    public int DelayEarnGold => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_gold);
    public int DelayEarnDiamond => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_diamond);
    /// <summary>
    /// The wing delay is read from the key named for mana.
    /// </summary>
    public int DelayEarnWing => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_mana);
    public int DelayEarnFreeChest => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_free_chest_new);
    public int DelayEarnLuckyWheel => FirebaseInit.GetInt(RemoteKeys.remain_time_reward_lucky_wheel);

    /// <summary>Nothing in the game uses it at present.</summary>
    public string goldEarnPerVideoOffsetRemote =>
        FirebaseInit.GetValueRemoteConfig(RemoteKeys.goldEarnPerVideoOffset) is { Length: > 0 } remote
            ? remote
            : goldEarnPerVideoOffset;

    /// <summary>
    /// The field is the base limit and this property the effective one: a base of 5 with 2 added
    /// turns gives 7.
    /// </summary>
    public int MaxEarnGoldPerDay => maxEarnGoldPerDay + RewardAdHelper.GetAddGoldTurn;
    public int MaxEarnDiamondPerDay => maxEarnDiamondPerDay + RewardAdHelper.GetAddGemTurn;

    public int MaxPiggyAdsPerDay => FirebaseInit.GetInt(RemoteKeys.maxPiggyAdsPerDay);
    public int PiggyAdsEarn => FirebaseInit.GetInt(RemoteKeys.piggyAdsEarn);
    /// <summary>
    /// Only the value 1 switches this on; 0, 2 or any other number leaves it off.
    /// </summary>
    public bool EnablePiggyRV => FirebaseInit.GetInt(RemoteKeys.enablePiggyRV) == 1;
    public int CoinDropStoryModeMultiplier => FirebaseInit.GetInt(RemoteKeys.coinDropStoryModeMultiplier);
    public int MaxCoinDropTimeStoryMode => FirebaseInit.GetInt(RemoteKeys.maxCoinDropTimeStoryMode);
}
