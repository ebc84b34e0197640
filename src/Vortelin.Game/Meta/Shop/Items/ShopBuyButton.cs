/*
 * Shows one of three zones according to the currency of the price, and fills the price and former
 * price through two CurrencyCostItemUI. Load keeps the price and the callbacks, and a tap passes
 * that same price to onBuy. Payment is left to whoever supplied the callback, such as ShopItemUi.
 */
namespace Vortelin.Game;

/// <summary>The button of a shop cell. It shows a price, a video or "free".</summary>
public sealed class ShopBuyButton : Component
{
    public required Button buttonComponent;
    public required CurrencyCostItemUI priceItemUi;
    public required CurrencyCostItemUI oldPriceItemUi;
    public required Node freeZone;
    public required Node adsZone;
    public required Node currencyZone;
    public required Node adsFree;
    public required Label txtAdsTrack;

    /// <summary>The button's face while it offers a video.</summary>
    public Sprite? videoFace;
    public List<Node> showWhenHasOldPrice = [];
    public Action<PriceInfo>? onBuy;
    public Action<PriceInfo>? onPrecheck;

    private Sprite? face;

    public PriceInfo priceInfo { get; private set; } = new();

    public void Load(
        PriceInfo priceInfo,
        Action<PriceInfo>? onBuy,
        PriceInfo? oldPrice = null,
        ShopItemTracker? itemTracker = null,
        Action<PriceInfo>? onPrecheck = null
    )
    {
        (this.priceInfo, this.onBuy, this.onPrecheck) = (priceInfo, onBuy, onPrecheck);
        freeZone.SetActive(priceInfo.currency == PriceInfo.Currency.free);
        adsZone.SetActive(priceInfo.currency == PriceInfo.Currency.ads);
        // Every currency other than free and ads lands here, real money included.
        currencyZone.SetActive(!freeZone.ActiveSelf && !adsZone.ActiveSelf);
        // Kept from the first Load only, because the next line overwrites the image. A cell reused
        // for gold after a video thus gets its own face back.
        face ??= buttonComponent.Image?.Sprite;
        buttonComponent.Image?.Sprite = adsZone.ActiveSelf ? videoFace ?? face : face;
        adsFree.SetActive(itemTracker == null);
        txtAdsTrack.Node.SetActive(itemTracker != null);
        // With one video watched towards a price of 3 this reads 1/3. Without a tracker the text
        // is incomplete, but its label has just been hidden.
        txtAdsTrack.Text = $"{itemTracker?.NumAdsWatched}/{priceInfo.price}";

        showWhenHasOldPrice.ForEach(mark => mark.SetActive(oldPrice != null));
        if (oldPrice == null)
            oldPriceItemUi.Hide();
        else
            oldPriceItemUi.Load(oldPrice);
        priceItemUi.Load(priceInfo);
    }

    public void OnClick() => onBuy?.Invoke(priceInfo);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void OnPrecheck() => onPrecheck?.Invoke(priceInfo);

    public void SetInteracable(bool interactable) => buttonComponent.Interactable = interactable;
}
