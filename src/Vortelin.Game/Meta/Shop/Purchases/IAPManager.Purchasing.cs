namespace Vortelin.Game;

public sealed partial class IAPManager
{
    /// <summary>
    /// Called with success and the product, or with failure and its reason. If the player then tries again, the answer to
    /// that follows.
    /// </summary>
    public Action<bool, string>? CurrentPurchasingCallback;

    /// <summary>Who waited for the purchase that has just failed.</summary>
    private Waiting failed;
    private string? purchasingProductId;
    private string? currentProductId;
    private bool isPurchaseWaiting;
    private bool isPrompted;

    private static DataManager Data => DataManager.Instance;

    private static PlayerData Player => Data.playerData;

    public void InitiatePurchase(string productId, Action<bool, string>? callback, bool isPrompted = false)
    {
        CurrentPurchasingCallback = callback;
        InitiatePurchase(productId, isPrompted);
    }

    /// <param name="isPrompted">The game put the offer before the player; for the analytics.</param>
    public void InitiatePurchase(string? productId, bool isPrompted = false)
    {
        if (string.IsNullOrEmpty(productId))
            return;
        DataManager.Save();
        ApplicationManager.enableSave = false;
        failed = default;
        (purchasingProductId, currentProductId, this.isPrompted) = (productId, productId, isPrompted);
        Log.Info($"[Tree] Check IsInitialized:{productId}");
        isPurchaseWaiting = !IsInitialized();
        if (isPurchaseWaiting)
        {
            InitializePurchasing(silentInit: false, isRefreshFromSetting: false);
            return;
        }

        PopupManager.Instance.CreatePopupValidateIAP();
        if (GetProduct(productId) == null)
            PopupManager.ShowError(Loc.Get("Error/CantFindPackage"));
        ApplicationManager.instance.LogEvent(
            "iap_transaction_begin",
            new() { ["item_id"] = productId, ["prompted"] = isPrompted ? 1 : 0 }
        );
        Log.Info($"[Tree] m_StoreController InitiatePurchase:{productId}");
        Services.Store.Purchase(productId);
    }

    /// <summary>Connects afresh, and then starts the last purchase again.</summary>
    public void DoRefreshIAP() =>
        After(
            0,
            () =>
            {
                (onRewarded, CurrentPurchasingCallback) = (
                    onRewarded ?? failed.OnRewarded,
                    CurrentPurchasingCallback ?? failed.Callback
                );
                (purchasingProductId, isPurchaseWaiting) = (currentProductId, currentProductId != null);
                InitializePurchasing(silentInit: false, isRefreshFromSetting: false);
            }
        );

    /// <summary>
    /// The store hears that a purchase is done only when its grant is on disk; until then it delivers it again at every
    /// connection. The save names the transactions that it holds, so that such a second delivery grants nothing.
    /// </summary>
    public void OnPurchaseCompleted(StorePurchase purchase)
    {
        ApplicationManager.enableSave = true;
        // Whatever saves during the grant waits for the end of the frame, so no save holds the goods without their mark.
        if (!Data.HasGranted(purchase.TransactionId) && !TryGrant(purchase))
            return;
        if (DataManager.TrySave())
            Services.Store.Confirm(purchase);
    }

    public void OnPurchaseFailed(PurchaseFailureDescription failure)
    {
        LoadingCanvas.Instance.Hide();
        Services.Attribution.TrackEvent("iap_transaction_failed");
        ApplicationManager.instance.LogEvent("iap_transaction_failed", new() { ["reason"] = $"{failure.Reason}" });
        onPurchaseFailed?.Invoke(failure);
        GiveUp(failure.Reason);
    }

    public void OnPurchaseDeferred(string productId)
    {
        Log.Info($"IAP - Purchase deferred: {productId}");
        LoadingCanvas.Instance.Hide();
        ApplicationManager.enableSave = true;
        TakeWaiting();
    }

    private bool TryGrant(StorePurchase purchase)
    {
        try
        {
            ApplyIAPPackage(purchase);
        }
        catch (Exception error)
        {
            Services.CrashReporter.Log($"IAP manager apply item: {error.Message}");
            OnPurchaseFailed(new(purchase.ProductId, PurchaseFailureReason.Unknown, error.Message));
            return false;
        }

        Data.MarkGranted(purchase.TransactionId);
        Player.AddPurchaseIap(purchase.ProductId);
        LogCompletion(purchase.ProductId);
        var waiting = WaitingFor(purchase.ProductId);
        Log.Guard(() => waiting.OnRewarded?.Invoke(purchase.ProductId));
        Log.Guard(() => waiting.Callback?.Invoke(true, purchase.ProductId));
        return true;
    }

    private void GiveUp(PurchaseFailureReason reason)
    {
        ApplicationManager.enableSave = true;
        failed = TakeWaiting();
        failed.Callback?.Invoke(false, $"{reason}");
    }

    /// <summary>A purchase that is delivered late leaves the one under way alone.</summary>
    private Waiting WaitingFor(string productId)
    {
        if (productId != purchasingProductId)
            return default;
        currentProductId = null;
        return TakeWaiting();
    }

    /// <summary>Ends the purchase under way, and returns who asked for it.</summary>
    private Waiting TakeWaiting()
    {
        var waiting = new Waiting(onRewarded, CurrentPurchasingCallback);
        (onRewarded, CurrentPurchasingCallback) = (null, null);
        (purchasingProductId, isPurchaseWaiting, isPrompted) = (null, false, false);
        return waiting;
    }

    private void LogCompletion(string productId)
    {
        var application = ApplicationManager.instance;
        int prompted = isPrompted ? 1 : 0;
        application.LogMilestone(
            "iap_transaction_complete",
            ++CountAdjustStorage.Data.countIAPTransaction,
            1,
            2,
            5,
            10
        );
        Services.Attribution.TrackEvent("iap_transaction_complete");
        application.LogEvent(
            "iap_transaction_complete",
            new()
            {
                ["player_level"] = Player.level,
                ["item_id"] = productId,
                ["prompted"] = prompted,
            }
        );
        if (GetProduct(productId) is { } product)
        {
            var fields = new Dictionary<string, object>
            {
                ["player_level"] = Player.level,
                ["localizedPrice"] = product.Price,
                ["prompted"] = prompted,
            };
            Services.GameAnalytics.LogBusiness(
                product.CurrencyCode,
                (int)product.Price,
                "Consumable",
                productId,
                "iap_android",
                fields
            );
        }
    }

    private readonly record struct Waiting(Action<string>? OnRewarded, Action<bool, string>? Callback);
}
