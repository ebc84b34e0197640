using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>Hands over rewards as <see cref="RewardRules"/> says, and notes what the player is to be shown.</summary>
/// <param name="mailType">The kind of the mails for what is not handed over.</param>
/// <param name="sender">Whom those that the route asks for are from.</param>
internal sealed class RewardClaim(
    RewardRoute route,
    MailDetail.MailType mailType,
    string sender = UtilitiesForWebserviceOffline.MailSender
)
{
    public List<WSRewardData> Shown { get; } = [];

    /// <summary>Everything that the player has got: what is shown, and what waits in the mail box.</summary>
    public List<WSRewardData> Given { get; } = [];

    /// <summary>What the route leaves to the mail box.</summary>
    public List<WSRewardData> Mailed { get; } = [];
    public bool HasSentMail { get; private set; }
    public bool HasReachedVipLevel { get; private set; }

    /// <summary>Credits a reward. Mounts are not credited this way.</summary>
    public void Credit(WSRewardData reward)
    {
        if (reward.AsItem is { } stack)
            CreditItem(reward, stack);
        else if (reward.AsPet != null || reward.AsEquipment != null)
            Receive(reward);
    }

    private void CreditItem(WSRewardData reward, StackableItemData stack)
    {
        if (RewardRules.GoesByMail(stack.infoId, route))
        {
            UtilitiesForWebserviceOffline.CreateMail(reward, mailType, sender);
            HasSentMail = true;
            Mailed.Add(reward);
            Given.Add(reward);
            return;
        }
        switch (RewardRules.FateOf(stack.infoId))
        {
            case RewardFate.Chosen:
                // Its popup credits the soulstone that the player picks.
                Shown.Add(reward);
                Given.Add(reward);
                break;
            case RewardFate.Opened:
                UtilitiesForWebserviceOffline.GetOpenRewardDatas(reward).ForEach(Receive);
                break;
            case RewardFate.Nested:
                PlaceEggs(stack);
                break;
            default:
                if (stack.infoId == ItemID.vipPoint && UtilitiesForWebserviceOffline.CheckVipReward(stack.quantity))
                    HasReachedVipLevel = HasSentMail = true;
                Receive(reward);
                break;
        }
    }

    private void PlaceEggs(StackableItemData eggs)
    {
        var placed = UtilitiesForWebserviceOffline.PlaceNestEggs(eggs, mailType);
        if (placed > 0)
            Shown.Add(new WSRewardData(eggs.infoId, placed));
        HasSentMail |= placed < eggs.quantity;
        Given.Add(new WSRewardData(eggs.infoId, eggs.quantity));
    }

    private void Receive(WSRewardData reward)
    {
        Shown.Add(reward);
        Given.Add(reward);
        UtilitiesForWebserviceOffline.ReceiveReward(reward);
    }
}
