/*
 * Show fills the labels for one product and remembers its id, which OnClickBuyBtn later hands to
 * the store, so Show has to run before the button can be tapped.
 */
namespace Vortelin.Game;

/// <summary>The store's price of a pack, with its former price and a sale badge if it has one.</summary>
public sealed class SalePriceView : Component
{
    public required Label txtPrice;
    public required Label txtOriginalPrice;
    public required Node imgSale;
    public required Label txtBonus;

    private string productId = "";

    public void Show(string product, float originalPricePercent)
    {
        productId = product;
        txtPrice.Text = StorePrice.Text(product);
        txtOriginalPrice.Text = UtilitiesForWebserviceOffline.GetFormattedPriceWithPercent(
            product,
            (decimal)originalPricePercent
        );
        // The cast drops the fraction, so 29.9 reads 29%.
        txtBonus.Text = $"{(int)originalPricePercent}%";
        // The former price also needs a store price above zero to be worked out from, while the
        // badge needs only the percentage.
        txtOriginalPrice.Node.SetActive(
            originalPricePercent > 0 && UtilitiesForWebserviceOffline.ExtractSymbolAndPrice(product).price > 0
        );
        imgSale.SetActive(originalPricePercent > 0);
    }

    public void OnClickBuyBtn() => IAPManager.instance.InitiatePurchase(productId);
}
