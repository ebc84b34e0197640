/*
 * Load fills the cell and wires its button to OnClickBuy, which picks the way of paying by
 * currency. Free items succeed at once, videos and store purchases answer later through callbacks,
 * and other currencies are checked and taken from a balance. These ways end in HandleBuySucess or
 * HandleBuyFailed, which call the owner back. Subclasses can override the steps, and PrecheckBuy
 * reports through a callback of its own.
 */
using static Vortelin.Game.PriceInfo;

namespace Vortelin.Game;

/// <summary>A cell that sells one thing. It collects the price, in whatever currency; its owner hands over the goods.</summary>
public class ShopItemUi : Component
{
    private const string InsufficientBalance = "insufficient balance";

    public required ShopBuyButton shopBuyButton;
    public Image? icon;
    public Label? quantityText;
    public string prefixQuantity = "";
    public string AdsPlacementID = "";

    /// <summary>Off for a cell whose owner takes the price itself.</summary>
    public bool CanUpdateResources = true;
    public Action<ShopItemData, bool>? onPrecheckCallback;

    protected Action<ShopItemData>? onBuySuccess;
    protected Action<ShopItemData, string>? onBuyFailed;
    protected bool showPopupBuyIfNotEnough;

    public ShopItemData shopItemData { get; protected set; } = new();

    public virtual void Load(
        ShopItemData shopItemData,
        Action<ShopItemData>? onBuySuccess = null,
        Action<ShopItemData, string>? onBuyFailed = null,
        bool showPopupBuyIfNotEnough = true
    )
    {
        (this.shopItemData, this.onBuySuccess, this.onBuyFailed, this.showPopupBuyIfNotEnough) = (
            shopItemData,
            onBuySuccess,
            onBuyFailed,
            showPopupBuyIfNotEnough
        );
        LoadButton();
        quantityText?.Text = QuantityText(shopItemData.quantity);
        // A token always takes the season's sprite, even if an override is set. When no picture is
        // found the icon keeps the one it already has.
        if (
            (
                shopItemData.itemId == ItemInfo.ItemID.FortuneToken
                    ? CurrencyCostItemUI.TokenSprite
                    : shopItemData.overrideIcon
            ) is
            { } picture
        )
            icon?.Sprite = picture;
    }

    /// <summary>Finds out whether the player could pay, taking nothing. For real money that is the purchase itself.</summary>
    public virtual void PrecheckBuy(PriceInfo priceInfo)
    {
        // Free and video prices pass without a look at any balance; the rest depend on CanPay.
        if (priceInfo.currency != Currency.iap)
        {
            HandlePrecheck(shopItemData, priceInfo.currency is Currency.ads or Currency.free || CanPay(priceInfo));
            return;
        }
        IAPManager.instance.InitiatePurchase(
            priceInfo.FormattedPackId,
            (isPaid, _) =>
            {
                // Only a paid answer is passed on, so an owner that waits for onPrecheckCallback
                // hears nothing when the purchase falls through.
                if (isPaid)
                    HandlePrecheck(shopItemData, true);
            }
        );
    }

    public virtual void OnClickBuy(PriceInfo priceInfo)
    {
        switch (priceInfo.currency)
        {
            case Currency.free:
                HandleBuySucess(shopItemData);
                break;
            case Currency.ads:
                ShopCounter.ShowVideo(OnRewardVideoValidated);
                break;
            case Currency.iap:
                Log.Info($"[Tree] Call buy IAP with key:{priceInfo.FormattedPackId}");
                IAPManager.instance.InitiatePurchase(priceInfo.FormattedPackId, OnStoreAnswered);
                break;
            // A cell without a price ignores the tap: neither callback runs.
            case Currency.none:
                break;
            default:
                PayFromBalance(priceInfo);
                break;
        }
    }

    public virtual void HandleBuySucess(ShopItemData itemData)
    {
        // The owner hands over the goods in this callback, so it has to run before the save for
        // them to be part of what is saved.
        onBuySuccess?.Invoke(shopItemData);
        DataManager.SaveOrDefer();
        if (itemData.priceInfo.currency == Currency.ads)
            AdsAnalytics.LogVideoComplete($"shop_ad_{itemData.itemId}_{itemData.quantity}");
    }

    public virtual void HandleBuyFailed(ShopItemData itemData, string msg)
    {
        // The popup comes first, then the owner's callback. A failed store purchase passes this
        // way too, but OfferWhatIsMissing has no popup for real money.
        if (showPopupBuyIfNotEnough)
            OfferWhatIsMissing(itemData.priceInfo);
        onBuyFailed?.Invoke(itemData, msg);
        ApplicationManager.enableSave = true;
    }

    public virtual void HandlePrecheck(ShopItemData itemData, bool success) =>
        onPrecheckCallback?.Invoke(itemData, success);

    public void OnRewardVideoValidated()
    {
        // With a price of 3, the first two videos bring the count to 1 and 2, which are saved and
        // shown on the button, and the third reaches 3 and hands over the goods. Without a tracker
        // one video is enough, whatever the price says.
        if (shopItemData.ItemTracker is { } tracker && ++tracker.NumAdsWatched < shopItemData.priceInfo.price)
        {
            DataManager.Save();
            LoadButton();
            return;
        }
        HandleBuySucess(shopItemData);
    }

    protected string QuantityText(int quantity) => prefixQuantity + Constant.convertMoneyToLocalLocale(quantity);

    /// <summary>
    /// Boss coins are kept in BossRaidStorage and the other balances in playerData. Take makes the
    /// same split, so a currency stored elsewhere needs a branch in both.
    /// </summary>
    private static bool CanPay(PriceInfo price) =>
        price.currency == Currency.BossCoin
            ? BossRaidStorage.Instance.Data.BossCoin >= price.price
            : DataManager.Instance.playerData.IsEnoughBalance(price.currency, price.price);

    /// <summary>
    /// Only medals, diamonds and gold have an answer here; other currencies end without a popup.
    /// The prompts receive the full price, not the amount that is lacking.
    /// </summary>
    internal static void OfferWhatIsMissing(PriceInfo price)
    {
        if (price.currency == Currency.medal)
            PopupManager.Instance.CreatePopupMessage(Constant.kWarning, Loc.Get("Error/NotEnoughMedal"), Constant.kYes);
        else if (price.currency == Currency.diamond)
            ApplicationManager.instance.PromptForBuyDiamond(price.price);
        else if (price.currency == Currency.gold)
            ApplicationManager.instance.PromptForBuyGold(price.price);
    }

    /// <summary>
    /// Called again after each counted video, so that the button shows the new count.
    /// </summary>
    private void LoadButton() =>
        shopBuyButton.Load(shopItemData.priceInfo, OnClickBuy, shopItemData.oldPriceInfo, shopItemData.ItemTracker);

    private void PayFromBalance(PriceInfo price)
    {
        if (!CanPay(price))
        {
            HandleBuyFailed(shopItemData, InsufficientBalance);
            return;
        }
        // With CanUpdateResources off the balance is still checked and success still reported, but
        // nothing is deducted here.
        if (CanUpdateResources)
            Take(price);
        HandleBuySucess(shopItemData);
    }

    /// <summary>
    /// Does no check of its own and relies on CanPay having passed just before; an override has to
    /// keep to the currency that was checked.
    /// </summary>
    protected virtual void Take(PriceInfo price)
    {
        var player = DataManager.Instance.playerData;
        if (price.currency == Currency.BossCoin)
            BossRaidStorage.Instance.Data.BossCoin -= price.price;
        else if (price.currency == Currency.diamond)
            player.diamond -= price.price; // Past the setter, so that it doesn't feed the piggy bank.
        else
            player.UpdateBalance(price.currency, -price.price);
    }

    /// <summary>
    /// The store's reason goes to the owner unchanged, where a short balance gives
    /// InsufficientBalance instead.
    /// </summary>
    private void OnStoreAnswered(bool isPaid, string reason)
    {
        if (isPaid)
            HandleBuySucess(shopItemData);
        else
            HandleBuyFailed(shopItemData, reason);
    }
}
