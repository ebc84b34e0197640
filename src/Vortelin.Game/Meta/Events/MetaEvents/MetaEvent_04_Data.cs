/*
 * Holds the settings and the running state of an event in which points are traded for a fixed list
 * of prizes. The settings are copied from the remote value, while totalPoint and
 * exchangedRewardCount change with each trade. The exchange panel tests CanTrade, then calls
 * PayAndCount, then credits Prizes.
 */
namespace Vortelin.Game;

/// <summary>The point exchange: eggs bought in the shop earn points, and points buy rewards.</summary>
public class MetaEvent_04_Data : TradingEventData
{
    public int exchangedRewardCount;
    public int maxExchangeReward;
    public int pointBonusWhenBuyNormalPetEgg;
    public int pointBonusWhenBuyRarePetEgg;
    public int pointBonusWhenBuyNormalEquipmentEgg;
    public int pointBonusWhenBuyRareEquipmentEgg;
    public int pointNeedToClaimReward;
    public List<WSRewardData> rewards = [];
    public int totalPoint;

    public override List<WSRewardData> Prizes => rewards;

    public override (int Made, int Most) Trades => (exchangedRewardCount, maxExchangeReward);

    protected override bool CanPay => totalPoint >= pointNeedToClaimReward;

    /// <summary>
    /// Checks nothing itself, so the caller must have tested CanTrade, or the balance can go
    /// negative: 50 points at a price of 80 would leave -30.
    /// </summary>
    public override void PayAndCount()
    {
        totalPoint -= pointNeedToClaimReward;
        exchangedRewardCount++;
    }

    public override void InitDataFromJsonString()
    {
        // Without a value the earlier settings stay. The points and the trade count aren't touched
        // below, so new settings keep the player's progress.
        if (ReadValue<FireBase_MetaEvent_04_Value>() is not { } value)
            return;

        maxExchangeReward = value.maxExchangeReward;
        pointBonusWhenBuyNormalPetEgg = value.pointBonusWhenBuyNormalPetEgg;
        pointBonusWhenBuyRarePetEgg = value.pointBonusWhenBuyRarePetEgg;
        pointBonusWhenBuyNormalEquipmentEgg = value.pointBonusWhenBuyNormalEquipmentEgg;
        pointBonusWhenBuyRareEquipmentEgg = value.pointBonusWhenBuyRareEquipmentEgg;
        pointNeedToClaimReward = value.pointNeedToClaimReward;
        rewards = ToItemRewards(value.rewards);
    }
}
