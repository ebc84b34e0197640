namespace Vortelin.Game;

/// <summary>The panel of an event in which something collected is traded for its rewards, a limited number of times.</summary>
public abstract class EventExchangeController : EventDetailController
{
    private const string MailSender = "Event Reward";

    public required Label txtExchanged;
    public required Button btnClaimReward;
    public required RewardCellList rewardItemContainer;

    private Routine? actionClaimReward;

    protected abstract List<WSRewardData> Rewards { get; }

    protected abstract (int Made, int Most) Exchanges { get; }

    protected abstract bool CanPay { get; }

    private bool CanExchange => CanPay && Exchanges.Made < Exchanges.Most;

    public override void InitData(IEventData record, IEventInfo info)
    {
        base.InitData(record, info);
        rewardItemContainer.Show(Rewards);
        Refresh();
    }

    public void OnBtnClaimRewardClicked()
    {
        if (!CanExchange || actionClaimReward.IsActive)
            return;
        if (IsOver)
        {
            PopupManager.ShowError(Loc.Get("Error/EventExpired"));
            return;
        }
        PayAndCount();
        Refresh();
        actionClaimReward = StartRoutine(DoActionClaimRewards());
    }

    protected abstract void PayAndCount();

    protected virtual RewardRoute Route => RewardRoute.EventExchange;

    protected virtual void Refresh()
    {
        btnClaimReward.Interactable = CanExchange && !IsOver;
        txtExchanged.Text = $"{Loc.Get("UI/Exchanged")}: {Exchanges.Made}/{Exchanges.Most}";
    }

    protected override void OnEventOver() => Refresh();

    private IEnumerator DoActionClaimRewards()
    {
        var claim = new RewardClaim(Route, MailDetail.MailType.Event, MailSender);
        Rewards.ForEach(claim.Credit);
        yield return UtilitiesForWebserviceOffline.CreatePopUpRewards(
            claim.Given,
            claim.HasSentMail,
            claim.HasReachedVipLevel,
            claim.Mailed
        );
    }
}
