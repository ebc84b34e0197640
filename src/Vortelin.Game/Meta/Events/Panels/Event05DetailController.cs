/*
 * Adds the price and the player's point balance to the exchange panel, whose base class does the
 * trading and calls Refresh after each trade and when the event ends.
 */
namespace Vortelin.Game;

/// <summary>Trades the points that the shop's eggs have earned.</summary>
public sealed class Event05DetailController : EventExchangeController
{
    public required Label txtTotalPoint;
    public required Label txtPrice;

    private MetaEvent_04_Data metaEvent_04_Data = new();

    public override void InitData(IEventData record, IEventInfo info)
    {
        // Set before the base call, which ends in Refresh and so already reads this field.
        metaEvent_04_Data = (MetaEvent_04_Data)record;
        base.InitData(record, info);
    }

    protected override RewardRoute Route => RewardRoute.PointExchange;

    protected override void Refresh()
    {
        base.Refresh();
        txtPrice.Text = $"{Loc.Get("Events/EventPrice")}: {metaEvent_04_Data.pointNeedToClaimReward}";
        txtTotalPoint.Text = $"{Loc.Get("Events/EventTotalPoint")}: {metaEvent_04_Data.totalPoint:N0}";
    }
}
