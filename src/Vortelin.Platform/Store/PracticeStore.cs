/*
 * Sells products for marbles and keeps a purchase in a JSON file from payment until it is
 * confirmed. Initialize has to come first: before it the catalogue is empty and no listener hears
 * of a failure. Purchase checks the request and opens a dialog, whose Buy button leads to Pay,
 * which records the purchase, takes the marbles and tells the listener. Confirm drops the record,
 * and what is still recorded at the next Initialize is handed to the listener again.
 */
using System.Text.Json;

namespace Vortelin.Platform;

/// <summary>A store that takes marbles: the tables' dollars, rounded up.</summary>
internal sealed class PracticeStore(string dataFolder, bool isAvailable, int marblesAWeek) : IStore
{
    /// <summary>The code for no currency at all.</summary>
    private const string Currency = "XXX";
    private const string DescriptionPrefix = "Store/";

    private readonly string pendingPath = Path.Combine(dataFolder, "pending-purchases.json");
    private readonly MarblePurse purse = new(marblesAWeek);
    private HashSet<string> catalogue = [];
    private IStoreListener? listener;

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        // A store that is off keeps no listener and an empty catalogue, so GetProduct goes on
        // returning null.
        if (!isAvailable)
        {
            listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, "The store is off.");
            return;
        }
        this.listener = listener;
        catalogue = [.. productIds];
        purse.Fill();
        // Read into a list of its own, so that a listener that calls Confirm during
        // OnPurchaseCompleted rewrites the file without changing the list being walked.
        var unconfirmed = ReadPending();
        listener.OnInitialized();
        unconfirmed.ForEach(listener.OnPurchaseCompleted);
    }

    public StoreProduct? GetProduct(string productId)
    {
        if (!catalogue.Contains(productId))
            return null;
        var description = Loc.Find(DescriptionPrefix + productId) ?? "";
        var dollars = GameInformation.Instance.IapPriceDefault.DictIapPriceDefault.GetValueOrDefault(productId);
        // A price of 4.99 becomes 5 marbles. A product without a listed price costs 0.
        var price = (int)MathF.Ceiling(dollars);
        return new StoreProduct(productId, description, $"<icon=Ui/Icons/marble> {price}", Currency, price);
    }

    public void Purchase(string productId)
    {
        // A new week may have begun since Initialize. Within the same week this adds nothing.
        purse.Fill();
        // A product whose last purchase awaits its Confirm can't be bought again. A price equal to
        // the count passes: 5 marbles buy what costs 5.
        if (GetProduct(productId) is not { } product)
            Fail(productId, PurchaseFailureReason.ProductUnavailable);
        else if (ReadPending().Exists(purchase => purchase.ProductId == productId))
            Fail(productId, PurchaseFailureReason.ExistingPurchasePending);
        else if (product.Price > purse.Count)
            Fail(productId, PurchaseFailureReason.PaymentDeclined, Describe("Store/TooDear", product));
        else
            Ask(product);
    }

    /// <summary>
    /// Compares transactions, not products, so an unknown transaction removes nothing. Once the
    /// record is gone, Purchase accepts the product again.
    /// </summary>
    public void Confirm(StorePurchase purchase) =>
        TryWritePending(ReadPending().FindAll(pending => pending.TransactionId != purchase.TransactionId));

    private void Pay(StoreProduct product)
    {
        var now = Clock.UtcNow;
        var purchase = new StorePurchase(product.Id, $"practice-{now.Ticks:x}-{Rng.Range(0, int.MaxValue):x}", now);
        // The record comes before the payment, so a file that can't be written costs the player
        // nothing. The listener comes last, when there is a record for it to confirm.
        if (!TryWritePending([.. ReadPending(), purchase]))
        {
            Fail(product.Id, PurchaseFailureReason.Unknown);
            return;
        }
        purse.Take((int)product.Price);
        listener?.OnPurchaseCompleted(purchase);
    }

    /// <summary>As every store does. The player learns here what a price means, and what the purse holds.</summary>
    private void Ask(StoreProduct product) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("Store/Question"),
            Describe("Store/Price", product),
            Loc.Get("UI/Buy"),
            Loc.Get("UI/Cancel"),
            () => Pay(product),
            () => Fail(product.Id, PurchaseFailureReason.UserCancelled)
        );

    private string Describe(string key, StoreProduct product) =>
        Loc.Format(key, product.PriceText, purse.Count, marblesAWeek);

    private void Fail(string productId, PurchaseFailureReason reason, string message = "") =>
        listener?.OnPurchaseFailed(new PurchaseFailureDescription(productId, reason, message));

    /// <summary>
    /// No file means no purchases, and null entries are dropped. A file that can't be read or
    /// parsed is logged and counts as empty.
    /// </summary>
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

    /// <summary>
    /// Returns false on a file failure instead of throwing, which lets Pay stop before it takes
    /// marbles.
    /// </summary>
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
