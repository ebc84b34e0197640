/*
 * Sells an exchange offer in one or more packs and hands over what the service returns. Load picks
 * the button's face by currency. ClaimReward sends the purchase, and its reply lowers the stock,
 * logs the exchange, grants the reward and saves. Grant opens eggs at once and leaves other goods
 * to ShopGoods.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>An offer of the road's exchange whose eggs hatch on the spot.</summary>
public sealed class GiftedRoadRowController : SubmarineVolcanoRowController
{
    /// <summary>The button's face for an ordinary price, and for tokens.</summary>
    public required IReadOnlyList<Sprite?> spriteButtons;

    public override void Load(
        ShopItemData shopItemData,
        Action<ShopItemData>? onBuySuccess = null,
        Action<ShopItemData, string>? onBuyFailed = null,
        bool showPopupBuyIfNotEnough = true
    )
    {
        base.Load(shopItemData, onBuySuccess, onBuyFailed, showPopupBuyIfNotEnough);
        var isForTokens = shopItemData.priceInfo.currency == PriceInfo.Currency.fortuneToken;
        shopBuyButton.buttonComponent.Image?.Sprite = spriteButtons[isForTokens ? 1 : 0];
    }

    protected override void ClaimReward(ShopItemData item, int amountPack)
    {
        // Read before the request, so that the log and the grant use the offer as it stood at the
        // purchase, whatever changes before the reply.
        var (offered, listed) = (CurrentReward, CurrentPrice);
        WebserviceHelper.Instance.BuyGiftedRoadFeaturedExchange(
            index,
            amountPack,
            ServiceReply.BehindOverlay<WSBuyDailyShopResponse>(reply =>
            {
                itemData.numberOfPacks -= amountPack;
                GiftedRoad.LogExchange("fortune_tree_eggs", offered, listed, item.priceInfo);
                Grant(offered, reply.item);
                DataManager.SaveOrDefer();
            })
        );
    }

    private void Grant(WSRewardData offered, WSRewardData received)
    {
        // The pattern covers an unbroken range of ids with both ends included, so it depends on
        // the order of the enum's values, plus two ids outside it.
        if (received.AsItem is { infoId: (>= petLegendaryEgg and <= petEggWater) or Glowbit or Dadovuv } eggs)
            OpenRewards(eggs.infoId, eggs.quantity);
        else
            ShopGoods.Deliver(offered, received);
        didBuyItem?.Invoke();
    }
}
