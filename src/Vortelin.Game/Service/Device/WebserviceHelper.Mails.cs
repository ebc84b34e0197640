using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// The mail box, answered on the device. The callers credit the rewards and then take over the replies' balances.
public partial class WebserviceHelper
{
    public void GetMailBox(Action<bool, WSError?, WSMailBoxResponse>? onFinished) => Answer(onFinished, new());

    /// <summary>Leaves the mail in the box for the caller to remove.</summary>
    public void ClaimMailBoxReward(string mailId, Action<bool, WSError?, WSClaimRewardMailBoxResponse>? onFinished)
    {
        var reward = Data.mailBoxData.GetMailDetail(mailId)?.reward;
        Answer(
            onFinished,
            new()
            {
                gold = Player.gold + (reward?.QuantityOf(ItemID.gold) ?? 0),
                diamond = Player.diamond + (reward?.QuantityOf(ItemID.diamond) ?? 0),
                reward = UtilitiesForWebserviceOffline.GetRewardFromMailDetail(reward),
            }
        );
    }

    /// <summary>Takes the plain rewards out of the box; mails worth opening one at a time stay.</summary>
    public void ClaimAllMailBoxRewards(Action<bool, WSError?, WSClaimAllRewardsMailBoxResponse>? onFinished)
    {
        var rewards = new List<WSRewardData>();
        Data.mailBoxData.listMails.RemoveAll(mail =>
            mail is { IsClaimedWithAll: true, reward: { } reward } && TryCollect(reward, rewards)
        );
        Answer(
            onFinished,
            new()
            {
                gold = Player.gold + Total(rewards, ItemID.gold),
                diamond = Player.diamond + Total(rewards, ItemID.diamond),
                rewards = rewards,
            }
        );
    }

    private static bool TryCollect(WSRewardData reward, List<WSRewardData> collected)
    {
        if (reward.AsPet != null)
        {
            if (UtilitiesForWebserviceOffline.GetRewardFromMailDetail(reward) is not { } food)
                return false;
            collected.Add(food);
            return true;
        }
        if (reward.AsItem is not { } stack)
            return false;

        var isShard = ItemInfo.IsItemAPetShard(stack.infoId);
        if (!isShard && collected.Find(other => other.AsItem?.infoId == stack.infoId)?.item is { } pile)
            pile.quantity += stack.quantity;
        else
            collected.Add(new WSRewardData(stack.infoId, stack.quantity));
        return true;
    }
}
