/*
 * Fills one label and one icon from a PriceInfo. A real-money price with a pack id takes its text
 * from IAPManager, and every other price is the prefix plus the formatted amount.
 */
namespace Vortelin.Game;

/// <summary>A price with its currency's icon, or in the store's own words for real money.</summary>
public sealed class CurrencyCostItemUI : Component
{
    public required Label priceText;
    public required Image icon;
    public string prefix = "";

    public static Sprite? TokenSprite =>
        GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData()?.TokenSprite;

    public void Load(PriceInfo price)
    {
        var isMoney = price.currency == PriceInfo.Currency.iap;
        Node.SetActive(true);
        // Without a pack id there is no product to ask the store about, so the text falls back to
        // the plain amount.
        if (isMoney && price.FormattedPackId == "")
            Log.Error($"cant find packid: {price.packId}");
        priceText.Text =
            isMoney && price.FormattedPackId != ""
                ? IAPManager.instance.localizedPriceStringForProduct(price.FormattedPackId)
                : prefix + Constant.convertMoneyToLocalLocale(price.price);
        icon.Sprite =
            price.currency == PriceInfo.Currency.fortuneToken
                ? TokenSprite
                : GameInformation.instance.commonSprites.currencyIcon.GetValueOrDefault(price.currency);
        // A currency without a sprite hides the icon, as does a token price outside a season.
        icon.Node.SetActive(!isMoney && icon.Sprite != null);
    }

    public void Hide() => Node.SetActive(false);
}
