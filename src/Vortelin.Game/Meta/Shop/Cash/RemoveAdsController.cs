/*
 * Shows the diamonds and price of the remove-ads product, starts its purchase, and closes after a
 * successful purchase of any product.
 */
namespace Vortelin.Game;

/// <summary>Presents a small pack of diamonds as the way to be rid of ads, which any purchase is.</summary>
public sealed class RemoveAdsController : BackKeyPanel
{
    public required Label txtDiamond;
    public required Label txtPrice;

    public static void OnButtonBuyClicked() =>
        IAPManager.instance.InitiatePurchase(Products.RemoveAds, isPrompted: true);

    protected override void OnEnable()
    {
        // The event belongs to the type, not to this panel, so OnDisable must remove the handler
        // or each opening would add another call.
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        var pack = GameInformation.instance.cashShopInfo.diamondPacks.Find(pack =>
            pack.packageId == Products.RemoveAds
        );
        // If the pack isn't found, the sum is null and the label stays empty.
        txtDiamond.Text = $"{pack?.rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.diamond))}";
        txtPrice.Text = Loc.Format("UI/RemoveAdsPrice", StorePrice.Text(Products.RemoveAds));
    }

    protected override void OnDisable() => IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;

    private void OnPurchaseSuccess(string? productId) => OnButtonCloseClicked();
}
