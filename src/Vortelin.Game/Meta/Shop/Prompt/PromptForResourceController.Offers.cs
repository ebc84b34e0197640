/*
 * Picks a pack that suits the missing amount and fills the prompt with it. Refresh shows one main
 * offer by type: a store pack for diamonds, a refill for stamina while the player holds one, and
 * otherwise an exchange for diamonds; a video may stand beside it. The button handlers call the
 * same FindBest methods again instead of keeping the pack, so what is bought matches what is shown
 * only while expectedResourceValue and the pack lists stay the same.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Choosing what to offer, and showing it.
public sealed partial class PromptForResourceController
{
    private const int LeastDiamondPack = 240;

    public required Label txtTitle;
    public required Label txtWantGetSome;
    public required Image imgResource;

    public required Node wingRefillContainer;
    public required Label txtFreeRefillPack;

    public required Node IAPContainer;
    public required Node ribbonX2;
    public required Label txtIAPAmount;
    public required Label txtIAPPrice;
    public required Label txtVipPoint;

    public required Node buyContainer;
    public required Image imgBuyRewardCurrency;
    public required Label txtBuyRewardAmount;
    public required Label txtBuyPrice;

    public required Node videoContainer;
    public required Image imgVideoRewardCurrency;
    public required Label txtVideoRewardAmount;

    private static WSCashShopInfo Packs => GameInformation.instance.cashShopInfo;

    private ResourceVideo Video => ResourceVideo.For(type);

    public void Refresh()
    {
        var resource = GameInformation.instance.GetItemInfo(Video.Item);
        // The balance is read afresh, so once it reaches balanceNeeded the title changes from the
        // shortage to the item's name. Without item info the shortage text stays.
        var isStillShort = isShort && Balance < balanceNeeded;
        txtTitle.Text = isStillShort || resource == null ? Loc.Get($"UI/NotEnough{type}") : resource.myName;
        txtWantGetSome.Text = Loc.Format("UI/WantGetSome", $"<color=#FFED12FF>{Loc.Get($"UI/{type}")}</color>");
        imgResource.Sprite = imgBuyRewardCurrency.Sprite = imgVideoRewardCurrency.Sprite = resource?.icon;

        var hasRefill = type == ResourceType.Wing && Player.staminaPackCount > 0;
        IAPContainer.SetActive(type == ResourceType.Diamond);
        wingRefillContainer.SetActive(hasRefill);
        buyContainer.SetActive(type != ResourceType.Diamond && !hasRefill);
        txtFreeRefillPack.Text = Loc.Format("UI/FreeRefillPacks:", Player.staminaPackCount);
        // ShowExchange also runs when a refill hides the buy box, so its labels are filled either
        // way.
        Log.Guard(type == ResourceType.Diamond ? ShowDiamondPack : ShowExchange);

        txtVideoRewardAmount.Text = $"{Video.Amount:N0}";
        // A video must cover the whole expected amount: one that pays 50 is hidden when 80 is
        // expected, whereas the packs fall back to the last one.
        videoContainer.SetActive(
            Video.IsOffered && Video.Amount >= expectedResourceValue && AdsMediation.Instance.IsRewardedVideoReady()
        );
    }

    public WSGoldPack FindBestGoldPack() => FirstOrLast(Packs.goldPacks, pack => pack.gold > expectedResourceValue);

    public WSWingPack FindBestWingPack() => FirstOrLast(Packs.wingPacks, pack => pack.wing > expectedResourceValue);

    /// <summary>
    /// For packs of 80, 240 and 500 diamonds, an expected 50 gives 240, because 80 is below
    /// LeastDiamondPack; 240 gives 500, because the comparison is strict; and 900 gives 500 as the
    /// last pack.
    /// </summary>
    public WSDiamondPack FindBestDiamondPack() =>
        FirstOrLast(
            Packs.diamondPacks,
            pack =>
                Total(pack, ItemID.diamond) is >= LeastDiamondPack and var diamonds && diamonds > expectedResourceValue
        );

    /// <summary>
    /// Takes the first fit in list order, so the result is the smallest sufficient pack only if the
    /// list ascends. The list must not be empty, or the fallback throws.
    /// </summary>
    private static T FirstOrLast<T>(List<T> packs, Predicate<T> fits) => packs.Find(fits) ?? packs[^1];

    private static int Total(WSDiamondPack pack, ItemID item) => pack.rewards.Sum(reward => reward.QuantityOf(item));

    /// <summary>The gold or stamina on offer, and its price in diamonds.</summary>
    private (int Amount, int Price) Exchange() =>
        type == ResourceType.Wing
            ? (FindBestWingPack().wing, FindBestWingPack().CurrentPrice)
            : (FindBestGoldPack().CurrentGold, FindBestGoldPack().diamond);

    private void ShowExchange()
    {
        var (amount, price) = Exchange();
        (txtBuyRewardAmount.Text, txtBuyPrice.Text) = ($"{amount:N0}", $"{price:N0}");
    }

    private void ShowDiamondPack()
    {
        var pack = FindBestDiamondPack();
        var amount = Total(pack, ItemID.diamond);
        // The event bonus comes before the first-purchase doubling, so both halves include it: 500
        // raised to 600 is shown as "600 + 600".
        if (DataManager.Instance.metaEvent_18_Data is { IsInForce: true } bonus)
            amount = bonus.WithBonus(amount);

        var isDoubled = DataHelper.DoubleFirstBuyDiamond(pack.packageId);
        ribbonX2.SetActive(isDoubled);
        txtIAPAmount.Text = isDoubled ? $"{amount:N0}<color=#FFF442> + {amount:N0}</color>" : $"{amount:N0}";
        txtIAPPrice.Text = StorePrice.Text(pack.packageId);

        var vipPoints = Total(pack, ItemID.vipPoint);
        txtVipPoint.Text = vipPoints > 0 ? Loc.Format("Prompt/VipPoints", vipPoints) : "";
    }
}
