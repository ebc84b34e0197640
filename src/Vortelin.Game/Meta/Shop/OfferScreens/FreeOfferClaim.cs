using static Vortelin.Game.ItemInfo;

namespace Vortelin.Game;

/// <summary>Pays out the item of an offer that is had for a video.</summary>
internal static class FreeOfferClaim
{
    /// <summary>Currencies and shop chests are credited at once, and everything else is mailed.</summary>
    public static void ReceiveAdsReward(SpecialOfferPackItemInfo item)
    {
        var goods = item.rewards.WithoutVipPoints().ToList();
        var (credited, mailed) = (goods.FindAll(IsCreditedAtOnce), goods.FindAll(reward => !IsCreditedAtOnce(reward)));
        credited.ForEach(reward => ApplicationManager.instance.ReceiveReward(reward, updateCashValue: false));
        if (IAPManager.VipPointsWithBonus(item.rewards.VipPoints()) is > 0 and var vipPoints)
            ApplicationManager.instance.ReceiveReward(
                new WSRewardData(ItemID.vipPoint, vipPoints),
                updateCashValue: false
            );
        UtilitiesForWebserviceOffline.CreateMail(mailed, MailDetail.MailType.SpecialPack);
        DataManager.Save();

        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.shopDiamond);
        MainMenuScreenController.Current?.UpdateCashValue();
        Scheduler.Run(CreatePopUpRewards(credited, hasMail: mailed.Count > 0));
    }

    private static bool IsCreditedAtOnce(WSRewardData reward) =>
        reward.AsItem?.infoId is { } id
        && (
            id is ItemID.gold or ItemID.diamond
            || (IsChestInShop(id) && GameInformation.instance.EnableStackChestInShop)
        );

    private static IEnumerator CreatePopUpRewards(List<WSRewardData> rewards, bool hasMail)
    {
        // Chests, then diamonds, then gold.
        yield return PopupManager.Instance.ShowInTurn(rewards.OrderByDescending(reward => reward.AsItem?.infoId));
        if (!hasMail)
            yield break;
        MainMenuScreenController.Current?.FakeNewMailIndicator();
        PopupManager.Toast("UI/checkMailBox");
    }
}
