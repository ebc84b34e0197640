using System.Text.Json;

namespace Vortelin.Platform;

/// <summary>A store in which everything is free.</summary>
internal sealed class PracticeStore(string dataFolder, bool isAvailable, bool declinesPayments) : IStore
{
    private const string Currency = "USD";
    private const string DescriptionPrefix = "Store/";

    private readonly string pendingPath = Path.Combine(dataFolder, "pending-purchases.json");
    private HashSet<string> catalogue = [];
    private IStoreListener? listener;

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        if (!isAvailable)
        {
            listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, "The store is off.");
            return;
        }
        this.listener = listener;
        catalogue = [.. productIds];
        var unconfirmed = ReadPending();
        listener.OnInitialized();
        unconfirmed.ForEach(listener.OnPurchaseCompleted);
    }

    public StoreProduct? GetProduct(string productId)
    {
        if (!catalogue.Contains(productId))
            return null;
        var description = Loc.Find(DescriptionPrefix + productId) ?? "";
        return new StoreProduct(productId, description, Loc.Get("UI/Free"), Currency, Price: 0);
    }

    public void Purchase(string productId)
    {
        if (GetProduct(productId) == null)
            Fail(productId, PurchaseFailureReason.ProductUnavailable);
        else if (ReadPending().Exists(purchase => purchase.ProductId == productId))
            Fail(productId, PurchaseFailureReason.ExistingPurchasePending);
        else
            Pay(productId);
    }

    public void Confirm(StorePurchase purchase) =>
        TryWritePending(ReadPending().FindAll(pending => pending.TransactionId != purchase.TransactionId));

    private void Pay(string productId)
    {
        var now = Clock.UtcNow;
        var purchase = new StorePurchase(productId, $"practice-{now.Ticks:x}-{Rng.Range(0, int.MaxValue):x}", now);
        if (declinesPayments)
            Fail(productId, PurchaseFailureReason.PaymentDeclined);
        else if (!TryWritePending([.. ReadPending(), purchase]))
            Fail(productId, PurchaseFailureReason.Unknown);
        else
            listener?.OnPurchaseCompleted(purchase);
    }

    private void Fail(string productId, PurchaseFailureReason reason) =>
        listener?.OnPurchaseFailed(new PurchaseFailureDescription(productId, reason));

    private List<StorePurchase> ReadPending()
    {
        try
        {
            return File.Exists(pendingPath)
                ? [.. JsonFile.Read<List<StorePurchase?>>(pendingPath).OfType<StorePurchase>()]
                : [];
        }
        catch (Exception exception) when (exception is JsonException || exception.IsFileFailure)
        {
            Log.Warning("Cannot read the pending purchases: " + exception.Message);
            return [];
        }
    }

    private bool TryWritePending(List<StorePurchase> purchases)
    {
        try
        {
            JsonFile.Write(pendingPath, purchases);
            return true;
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            Log.Warning("Cannot record the pending purchases: " + exception.Message);
            return false;
        }
    }
}
