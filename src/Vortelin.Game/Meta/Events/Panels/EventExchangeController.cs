/*
 * Runs a trade from the click to the display of the prizes. A click is checked, paid and counted
 * at once, and then a routine credits the prizes and shows them. Subclasses add their own figures
 * by overriding Refresh, which runs on InitData, after each trade and at the event's end.
 */
namespace Vortelin.Game;

/// <summary>The panel of an event in which something collected is traded for its rewards, a limited number of times.</summary>
public abstract class EventExchangeController : EventDetailController
{
    public required Label txtExchanged;
    public required Button btnClaimReward;
    public required RewardCellList rewardItemContainer;

    private TradingEventData? trading;
    private Routine? actionClaimReward;

    protected virtual RewardRoute Route => RewardRoute.EventExchange;

    public override void InitData(IEventData record, IEventInfo info)
    {
        // The cast throws for a record that isn't of a trading event.
        trading = (TradingEventData)record;
        base.InitData(record, info);
        rewardItemContainer.Show(trading.Prizes);
        Refresh();
    }

    public void OnBtnClaimRewardClicked()
    {
        // A click is ignored while the routine of the previous claim still runs.
        if (trading is not { CanTrade: true } || actionClaimReward.IsActive)
            return;
        if (IsOver)
        {
            PopupManager.ShowError(Loc.Get("Error/EventExpired"));
            return;
        }
        // Paid before the refresh, so that the counter goes from 2/5 to 3/5 at once and the button
        // reflects what is left.
        trading.PayAndCount();
        Refresh();
        actionClaimReward = StartRoutine(DoActionClaimRewards(trading.Prizes));
    }

    protected virtual void Refresh()
    {
        btnClaimReward.Interactable = trading is { CanTrade: true } && !IsOver;
        txtExchanged.Text = $"{Loc.Get("UI/Exchanged")}: {trading?.Trades.Made}/{trading?.Trades.Most}";
    }

    protected override void OnEventOver() => Refresh();

    private IEnumerator DoActionClaimRewards(List<WSRewardData> prizes)
    {
        // Credit comes before the yield, so the prizes don't depend on the show running to its
        // end.
        var claim = new RewardClaim(Route, MailDetail.MailType.Event, TradingEventData.MailSender).Credit(prizes);
        yield return claim.Show(claim.Given);
    }
}
