using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

/// <summary>Pays out the item of an offer that is had for a video.</summary>
internal static class FreeOfferClaim
{
    public static void ReceiveAdsReward(SpecialOfferPackItemInfo item)
    {
        var claim = new RewardClaim(RewardRoute.VideoOffer, MailDetail.MailType.SpecialPack);
        claim.Credit(item.rewards.WithoutVipPoints());
        if (IAPManager.VipPointsWithBonus(item.rewards.VipPoints()) is > 0 and var vipPoints)
            ApplicationManager.instance.ReceiveReward(
                new WSRewardData(ItemID.vipPoint, vipPoints),
                updateCashValue: false
            );

        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.shopDiamond);
        MainMenuScreenController.Current?.UpdateCashValue();
        // Chests, then diamonds, then gold.
        Scheduler.Run(claim.Show(claim.Shown.OrderByDescending(reward => reward.AsItem?.infoId)));
    }
}
