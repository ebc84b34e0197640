using System.Globalization;
using System.Text.Json;

namespace Vortelin.Platform;

/// <summary>A store that asks for a confirmation and takes no money.</summary>
internal sealed class PracticeStore(string dataFolder, bool isAvailable, bool declinesPayments) : IStore
{
    private const string Currency = "USD";
    private const string DescriptionPrefix = "Store/";

    private readonly string pendingPath = Path.Combine(dataFolder, "pending-purchases.json");
    private HashSet<string> catalogue = [];
    private IStoreListener? listener;

    public bool IsPractice => true;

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
        var priceText = GameInformation.Instance.IapPriceDefault.GetIAPPriceDefault(productId);
        decimal.TryParse(priceText.TrimStart('$'), CultureInfo.InvariantCulture, out var price);
        var key = DescriptionPrefix + productId;
        return new StoreProduct(productId, Loc.Find(key) ?? "", priceText, Currency, price);
    }

    public void Purchase(string productId)
    {
        if (GetProduct(productId) is not { } product)
            Fail(productId, PurchaseFailureReason.ProductUnavailable);
        else if (ReadPending().Exists(purchase => purchase.ProductId == productId))
            Fail(productId, PurchaseFailureReason.ExistingPurchasePending);
        else
            AskToConfirm(product);
    }

    public void Confirm(StorePurchase purchase) =>
        TryWritePending(ReadPending().FindAll(pending => pending.TransactionId != purchase.TransactionId));

    private void AskToConfirm(StoreProduct product) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("PracticeStore/Title"),
            Loc.Format("PracticeStore/Confirm", product.PriceText),
            Loc.Get("PracticeStore/Buy"),
            Constant.kCancel,
            () => Pay(product.Id),
            () => Fail(product.Id, PurchaseFailureReason.UserCancelled)
        );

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
