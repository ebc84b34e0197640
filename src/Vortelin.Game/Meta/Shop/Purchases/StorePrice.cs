namespace Vortelin.Game;

/// <summary>The prices of the store's products.</summary>
public static class StorePrice
{
    public static PriceInfo Of(string productId) => new() { currency = PriceInfo.Currency.iap, packId = productId };

    public static string Text(string productId) => IAPManager.instance.localizedPriceStringForProduct(productId);

    /// <summary>Connects quietly if need be, so that the store's own prices can be shown.</summary>
    public static void Fetch() =>
        IAPManager.instance.InitializePurchasing(silentInit: true, isRefreshFromSetting: false);
}
