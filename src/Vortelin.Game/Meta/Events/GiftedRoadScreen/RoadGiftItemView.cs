/*
 * Shows a node's rewards with its price, and carries out the purchase. Load binds the tracker
 * passed in extData and picks the reward view, the button's face and the VIP points. OnClickBuy
 * notes the node in the record before the base class handles the payment. On success, a node not
 * paid for through the store is marked as bought and its rewards are claimed from the service's
 * reply, then saved. On failure, the player is led to the shop for the missing currency.
 */
using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Game;

/// <summary>A node of the road that sells its rewards, and opens the nodes after it.</summary>
public sealed class RoadGiftItemView : RoadNodeView
{
    private const float TokenToastSpeed = 0.8f;

    public required NestedRewardItemView NestedItemCell;
    public required RewardCellController rewardCell;
    public required Node chestEffect;
    public required Node vipPoints;
    public required Label vippointText;

    /// <summary>The button's face for an ordinary price, for tokens and for videos.</summary>
    public required IReadOnlyList<Sprite?> spriteButtons;

    public override void Load(
        ShopItemData shopItemData,
        Action<ShopItemData>? onBuySuccess = null,
        Action<ShopItemData, string>? onBuyFailed = null,
        bool showPopupBuyIfNotEnough = true
    )
    {
        base.Load(shopItemData, onBuySuccess, onBuyFailed, showPopupBuyIfNotEnough);
        AdsPlacementID = "fortune_tree_reward";
        // Without a tracker in extData the view keeps the one it has.
        SetData(shopItemData.extData as EventRoadGiftTracker ?? itemData);
        ShowRewards();
        var price = shopItemData.priceInfo;
        // The face is an index into spriteButtons, so that list must keep the order ordinary,
        // tokens, videos.
        var face = price.currency switch
        {
            PriceInfo.Currency.fortuneToken => 1,
            PriceInfo.Currency.ads => 2,
            _ => 0,
        };
        shopBuyButton.buttonComponent.Image?.Sprite = spriteButtons[face];
        vipPoints.SetActive(VipPointsOf(price) > 0);
        vippointText.Text = $"+{VipPointsOf(price)}";
    }

    public override void OnClickBuy(PriceInfo priceInfo)
    {
        // Set before the payment starts, so that a store purchase can be matched to its node
        // without this view.
        GiftedRoad.Record?.nodeAtTheStore = itemData.Node;
        base.OnClickBuy(priceInfo);
    }

    public override void HandleBuySucess(ShopItemData item)
    {
        // A purchase brings its node along, since it may be delivered without this screen.
        if (item.priceInfo.currency != PriceInfo.Currency.iap)
        {
            // Marked before the request is sent, so the node already counts as bought when the
            // rewards arrive.
            GiftedRoad.Record?.MarkBought(itemData);
            WebserviceHelper.Instance.BuyGiftRoadItem(itemData, (_, _, rewards) => Claim(rewards, item.priceInfo));
        }
        MainMenuScreenController.Current?.UpdateCashValue();
        onBuySuccess?.Invoke(item);
    }

    public override void HandleBuyFailed(ShopItemData item, string msg)
    {
        // Tokens, gold and diamonds have a place to get more; a failure in another currency does
        // nothing here.
        var currency = item.priceInfo.currency;
        if (currency == PriceInfo.Currency.fortuneToken)
            GiftedRoad.OfferTokens(TokenToastSpeed);
        else if (currency == PriceInfo.Currency.gold)
            MainMenuScreenController.instance.CheckAndQuickBuyResources(CashShopManager.TabId.Gold);
        else if (currency == PriceInfo.Currency.diamond)
            MainMenuScreenController.instance.CheckAndQuickBuyResources(CashShopManager.TabId.Diamond);
    }

    /// <summary>
    /// Zero for prices outside the store, and for pack ids whose lookup doesn't return true. Load
    /// hides the points at zero.
    /// </summary>
    internal static int VipPointsOf(PriceInfo price) =>
        price.currency == PriceInfo.Currency.iap
        && IAPManager.GetVipPointFromPackIdFortuneTree(price.packId) is (true, _, var points)
            ? points
            : 0;

    private static void Claim(List<WSRewardData> rewards, PriceInfo paid)
    {
        rewards.ForEach(reward => GiftedRoad.LogSpentDiamonds(reward, paid));
        Scheduler.Run(
            UtilitiesForWebserviceOffline.ClaimReward(rewards, MailDetail.MailType.Event, Finish, checkMission: true)
        );

        // Passed to ClaimReward as its completion step, so that the currency display and the save
        // follow the claim.
        static void Finish()
        {
            EventSystemServiceStatic.DispatchAll(EventNames.RefreshCurrency);
            DataManager.Save();
        }
    }

    private void ShowRewards()
    {
        // Two or more rewards use the nested cell and exactly one the plain cell. With none, the
        // plain cell is active but gets no data.
        var hasSeveral = itemData.Item.Count > 1;
        // The chest glows for a bundle that can be bought now, not for one already purchased.
        chestEffect.SetActive(hasSeveral && itemData.Status == STATUS.AVAILABLE);
        NestedItemCell.Node.SetActive(hasSeveral);
        rewardCell.Node.SetActive(!hasSeveral);
        if (hasSeveral)
            NestedItemCell.Load(itemData.Item);
        else if (itemData.Item is [var reward])
            rewardCell.SetData(reward, forceHideBorderForSoulstone: true);
    }
}
