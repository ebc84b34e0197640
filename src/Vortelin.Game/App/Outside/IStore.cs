namespace Vortelin.Game;

/// <summary>The store that sells packs for money. All products are sold as consumable; it answers on the main thread.</summary>
public interface IStore
{
    /// <summary>Connects, then delivers again every purchase that was paid but never confirmed.</summary>
    void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener);

    /// <summary>The store's record of a product, or null when it does not sell it.</summary>
    StoreProduct? GetProduct(string productId);

    void Purchase(string productId);

    /// <summary>Tells the store that a purchase was granted, so that it is not delivered again.</summary>
    void Confirm(StorePurchase purchase);
}

/// <summary>Receives the store's answers.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(InitializationFailureReason reason, string message);

    void OnPurchaseCompleted(StorePurchase purchase);

    void OnPurchaseFailed(PurchaseFailureDescription failure);

    /// <summary>The purchase waits for approval outside the game.</summary>
    void OnPurchaseDeferred(string productId);
}

/// <summary>A product as the store describes and prices it for this player.</summary>
/// <param name="IsOwned">The store's account has the product for good.</param>
public sealed record StoreProduct(
    string Id,
    string Description,
    string PriceText,
    string CurrencyCode,
    decimal Price,
    bool IsOwned = false
);

/// <summary>A paid purchase.</summary>
public sealed record StorePurchase(string ProductId, string TransactionId, DateTime PurchaseDate);

/// <summary>A purchase that did not go through.</summary>
public sealed record PurchaseFailureDescription(string ProductId, PurchaseFailureReason Reason, string Message = "");

/// <summary>Why a purchase did not go through.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    UserCancelled,
    PaymentDeclined,
    Unknown,
}

/// <summary>Why the store could not be reached.</summary>
public enum InitializationFailureReason
{
    PurchasingUnavailable,
    AppNotKnown,
}
