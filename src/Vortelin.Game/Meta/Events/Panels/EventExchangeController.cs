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
        PayAndCount();
        Refresh();
        actionClaimReward = StartRoutine(DoActionClaimRewards());
    }

    protected abstract void PayAndCount();

    /// <summary>A chest that can't be held in stock would be lost in the inventory.</summary>
    protected virtual bool GoesToMail(ItemInfo.ItemID id) =>
        ItemInfo.IsChestInShop(id) && !GameInformation.instance.EnableStackChestInShop;

    protected virtual void Refresh()
    {
        btnClaimReward.Interactable = CanExchange;
        txtExchanged.Text = $"{Loc.Get("UI/Exchanged")}: {Exchanges.Made}/{Exchanges.Most}";
    }

    private IEnumerator DoActionClaimRewards()
    {
        Rewards.ForEach(Grant);
        yield return PopupManager.Instance.ShowInTurn(Rewards);
        MainMenuScreenController.instance.UpdateCashValue();
    }

    private void Grant(WSRewardData reward)
    {
        if (reward.AsItem is not { } item || !GoesToMail(item.infoId))
        {
            UtilitiesForWebserviceOffline.ReceiveReward(reward);
            return;
        }
        Data.mailBoxData.CreateAndAddNewMail(
            MailSender,
            MailDetail.MailType.Event,
            new WSRewardData(item.infoId, item.quantity),
            UtilitiesForWebserviceOffline.MailLifetime
        );
        MainMenuScreenController.instance.FakeNewMailIndicator();
    }
}
