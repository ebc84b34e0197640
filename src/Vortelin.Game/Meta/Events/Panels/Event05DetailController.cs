namespace Vortelin.Game;

/// <summary>Trades the points that the shop's eggs have earned.</summary>
public sealed class Event05DetailController : EventExchangeController
{
    public required Label txtTotalPoint;
    public required Label txtPrice;

    private MetaEvent_04_Data metaEvent_04_Data = new();

    protected override List<WSRewardData> Rewards => metaEvent_04_Data.rewards;

    protected override (int Made, int Most) Exchanges =>
        (metaEvent_04_Data.exchangedRewardCount, metaEvent_04_Data.maxExchangeReward);

    protected override bool CanPay => metaEvent_04_Data.totalPoint >= metaEvent_04_Data.pointNeedToClaimReward;

    public override void InitData(IEventData record, IEventInfo info)
    {
        metaEvent_04_Data = (MetaEvent_04_Data)record;
        base.InitData(record, info);
    }

    protected override void PayAndCount()
    {
        metaEvent_04_Data.totalPoint -= metaEvent_04_Data.pointNeedToClaimReward;
        metaEvent_04_Data.exchangedRewardCount++;
    }

    protected override RewardRoute Route => RewardRoute.PointExchange;

    protected override void Refresh()
    {
        base.Refresh();
        txtPrice.Text = $"{Loc.Get("Events/EventPrice")}: {metaEvent_04_Data.pointNeedToClaimReward}";
        txtTotalPoint.Text = $"{Loc.Get("Events/EventTotalPoint")}: {metaEvent_04_Data.totalPoint:N0}";
    }
}
