using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// What follows a purchase in the store, answered on the device. Diamonds and VIP points are the caller's to credit.
public partial class WebserviceHelper
{
    public void BuyDiamondFromGoogle(Action<bool, WSError?, WSBaseDataResponse> onFinished) =>
        Answer(onFinished, new());

    /// <summary>
    /// Mails the pack's contents and the gifts of the VIP levels that it reaches.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void BuyDiamondFromApple(string package, Action<bool, WSError?, WSBaseDataResponse> onFinished)
    {
        var vipPoints = MailPack(package);
        var roadLevel = Data.metaEvent_RoadGift?.PackInfo?.levels.Find(level => level.IAPPackId == package);
        if (roadLevel != null && Total(roadLevel.rewards, ItemID.vipPoint) is > 0 and var roadPoints)
            vipPoints = roadPoints;
        UtilitiesForWebserviceOffline.CheckClaimVipReward(vipPoints);
        Answer(onFinished, new());
    }

    /// <summary>Returns the VIP points that the pack is worth.</summary>
    private static int MailPack(string package)
    {
        if (Info.cashShopInfo.diamondPacks.Find(pack => pack.packageId == package) is { } diamonds)
            return Total(diamonds.rewards, ItemID.vipPoint);

        if (Info.cashShopInfo.weeklyPacks.Find(pack => pack.packageId == package) is { } weekly)
        {
            var days = Enumerable
                .Range(0, weekly.durationInDay)
                .Select(_ => new WSRewardData(ItemID.diamond, Total(weekly.rewards, ItemID.diamond)));
            UtilitiesForWebserviceOffline.CreateMail(days, MailDetail.MailType.SpecialPack);
            return Total(weekly.rewards, ItemID.vipPoint);
        }
        if (Info.specialOfferInfo.specialOfferItems.Find(pack => pack.packageId == package) is { } offer)
        {
            UtilitiesForWebserviceOffline.CreateMail(offer.rewards.Where(GoesByMail), MailDetail.MailType.SpecialPack);
            return Total(offer.rewards, ItemID.vipPoint);
        }
        return
            Constant.IsPiggyBankPackId(package)
            && Data.metaEvent_20_Data is { } piggy
            && Player.piggyLevelIndex < piggy.listConfigs.Count
            ? MetaEvent_20_Data.GetVippoinPiggyBank(Player.piggyLevelIndex)
            : 0;
    }

    private static bool GoesByMail(WSRewardData reward) =>
        reward.AsItem?.infoId switch
        {
            null => true,
            { } id => RewardRules.GoesByMail(id, RewardRoute.VideoOffer),
        };
}
