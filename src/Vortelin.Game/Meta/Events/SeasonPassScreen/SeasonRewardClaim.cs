using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>Gives the player a reward of the season's track.</summary>
internal static class SeasonRewardClaim
{
    private static DataManager Data => DataManager.Instance;

    private static PopupManager Popups => PopupManager.Instance;

    /// <param name="onChanged">Runs when the reward may have been claimed.</param>
    public static void TryClaimReward(RewardInfo reward, Action onChanged)
    {
        if (ItemInfo.IsItemAnEgg(reward.reward) && !Data.inventoryData.eggStoreData.canAddEgg)
        {
            Popups.CreateToast(Loc.Get("UI/FullEggSlot"));
        }
        else if (reward.reward == ItemID.RandomSoulStone)
        {
            // The picker marks the reward itself, as it credits the stones.
            Popups.CreatePopupSelectSoulstone(reward, onChanged);
        }
        else
        {
            reward.claim = true;
            Grant(reward.reward, reward.quantity);
            onChanged();
        }
    }

    private static void Grant(ItemID id, int quantity)
    {
        if (ItemInfo.IsItemAPerk(id))
        {
            Data.playerData.UnlockPerk(id);
            Popups.CreatePopupPerkReward(id);
        }
        else
        {
            var claim = new RewardClaim(RewardRoute.AtOnce, MailDetail.MailType.SeasonPassReward);
            claim.Credit(new WSRewardData(id, quantity));
            Scheduler.Run(claim.Show());
        }
    }
}
