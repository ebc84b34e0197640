using static Vortelin.Game.PriceInfo;

namespace Vortelin.Game;

/// <summary>What the shop's rows have in common: asking for a price, badges and timers.</summary>
public static class ShopCounter
{
    private static DataManager Data => DataManager.Instance;

    /// <summary>The discount event, while it runs.</summary>
    public static MetaEvent_05_Data? Sale => Data.metaEvent_05_Data is { IsInForce: true } sale ? sale : null;

    public static PriceInfo Less(this PriceInfo price, float percent) =>
        new(price) { price = percent > 0 ? MetaEvent_05_Data.Discount(price.price, percent) : price.price };

    /// <summary>When the player is short, says so or offers what is missing.</summary>
    public static bool CanPayOrPrompt(PriceInfo price)
    {
        if (Data.inventoryData.CanBuyWithPrice(price))
            return true;
        if (price.currency == Currency.BossCoin)
            PopupManager.Instance.CreatePopupMessage(
                Constant.kWarning,
                Loc.Get("BossRaid/NotEnoughBossCoin"),
                Constant.kYes
            );
        else
            ShopItemUi.OfferWhatIsMissing(price);
        return false;
    }

    /// <returns>False when there is no video, which the player is told.</returns>
    public static bool ShowVideo(Action onRewarded)
    {
        if (!AdsMediation.Instance.IsRewardedVideoReady())
        {
            MenuAd.SayUnavailable();
            return false;
        }
        AdsMediation.Instance.ShowRewardedVideo(onRewarded);
        return true;
    }

    /// <summary>What is written over goods that are gone.</summary>
    public static string SoldTerm(bool wereFree) => wereFree ? "Shop/Claimed" : "Shop/SoldOut";

    public static void CountMission(MissionInfomation.MissionValueType kind, int amount = 1) =>
        Data.missionData.AddValueToOrderedMission(kind, amount);

    public static void SetBadge(Node node, bool isDue) =>
        MainMenuScreenController.Current?.noticeBadgeManager.SetBadge(node, NoticeBadgeType.Green, isDue);

    /// <summary>The whole seconds from now to a time of the game's clock, rounded up.</summary>
    public static int SecondsUntil(DateTime time) =>
        (int)Math.Clamp(Math.Ceiling((time - DateTimeHelper.Instance.GetTimeNow()).TotalSeconds), 0, int.MaxValue);

    /// <summary>The guarantees of a chest that the shop tells of, each with how far it has come.</summary>
    public static List<string> GuaranteeLines(ItemInfo.ItemID chest) =>
        FirebaseInit.GetValueRemoteConfig(RemoteKeys.enableGuaranteeShop) == "1"
            ? Data
                .shopData.GetGuaranteeData(chest)
                .ConvertAll(guarantee =>
                    FormatProgress(Promise(chest, guarantee.star), guarantee.currentCounter, guarantee.openNeed)
                )
            : [];

    /// <summary>Pets have stars; the rarities of gear have names, and soul stones belong to a mount with stars.</summary>
    private static string Promise(ItemInfo.ItemID chest, int star) =>
        ItemInfo.IsShipShardChest(chest) ? Loc.Format("Item/GuaranteeStones", star)
        : ItemInfo.IsItemAnEquipmentEgg(chest) ? Loc.Get($"Item/GuaranteeGear_{(Rarity)(star - 1)}")
        : Loc.Format("Item/GuaranteeNew", star);

    /// <summary>How far a guarantee has come.</summary>
    public static string FormatProgress(string promise, int count, int needed) =>
        $"{promise} <color=yellow>{count} / {needed}</color>";
}
