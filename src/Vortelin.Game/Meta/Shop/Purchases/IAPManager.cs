using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>
/// The one place where the game deals with the store. A screen listens to <see cref="onPurchaseSuccess"/> while it is
/// open, and may set <see cref="onRewarded"/> or pass a callback just before it starts a purchase.
/// </summary>
public sealed partial class IAPManager : Singleton<IAPManager>, IStoreListener
{
    private const float InitializeTimeOut = 15;
    private const int DiamondsPerVipPoint = 40;

    /// <summary>Called once, right after a purchase is credited and before its popups; emptied by success and failure.</summary>
    public static Action<string>? onRewarded;

    private bool isInitialized;
    private bool silentInit;
    private bool isRefreshFromSetting;
    private Routine? timeOut;

    static IAPManager() =>
        GameLoop.ResetOnShutdown(() =>
        {
            (onRewarded, onPurchaseSuccess, onPurchaseFailed) = (null, null, null);
            (onInitSuccess, onInitFailed) = (null, null);
        });

    /// <summary>The reward popups of a purchase have closed. The id is null when a refresh found nothing to buy.</summary>
    public static event Action<string?>? onPurchaseSuccess;

    public static event Action<PurchaseFailureDescription>? onPurchaseFailed;

    /// <summary>The store has answered, and a purchase that waited for it has begun.</summary>
    public static event Action? onInitSuccess;

    public static event Action? onInitFailed;

    public static IAPManager instance => Instance;

    public bool isInitializing { get; private set; }

    /// <summary>The VIP points that a pack id such as "&lt;u_25&gt;" names, and what they are worth in diamonds.</summary>
    public static (bool found, int vipPoint, int diamonds) GetVipPointFromPackIdFortuneTree(string? packId)
    {
        var namesPoints = packId != null && packId.Contains('<') && (packId.Contains("u>") || packId.Contains("u_"));
        if (!namesPoints || !int.TryParse(Digits().Match(packId ?? "").Value, out int points))
            return default;
        SLog.Log($"GetVipPointFromPackId > value : {points}");
        return (true, points, points * DiamondsPerVipPoint);
    }

    public bool IsInitialized() => isInitialized;

    /// <summary>Connects to the store, which then delivers again whatever was paid for and never granted.</summary>
    /// <param name="silentInit">Nobody asked for it: a failure shows nothing, and a connected store is left alone.</param>
    public void InitializePurchasing(bool silentInit, bool isRefreshFromSetting)
    {
        if (isInitializing || (silentInit && isInitialized))
            return;
        Log.Info("InitializePurchasing!!!");
        (isInitializing, this.silentInit, this.isRefreshFromSetting) = (true, silentInit, isRefreshFromSetting);
        timeOut = After(InitializeTimeOut, OnInitializeTimeOut);
        Services.Store.Initialize(Products.Catalogue(), this);
    }

    public StoreProduct? GetProduct(string? productId) =>
        isInitialized && !string.IsNullOrEmpty(productId) ? Services.Store.GetProduct(productId) : null;

    public string localizedPriceStringForProduct(string productId) =>
        GetProduct(productId)?.PriceText is { Length: > 0 } price
            ? price
            : GameInformation.instance.IapPriceDefault.GetIAPPriceDefault(productId);

    /// <summary>Offers the starter pack no more to an account that owns it. Nothing is granted for it.</summary>
    public void CheckNonConsumable(string productId)
    {
        if (productId == Products.StarterPack && GetProduct(productId) is { IsOwned: true })
            Player.StarterPackData.SetIsPaid(true);
    }

    public string getProductDescription(string productId) => GetProduct(productId)?.Description ?? "";

    public void OnInitialized()
    {
        Log.Info("IAP - Initialized");
        isInitialized = true;
        CheckNonConsumable(Products.StarterPack);
        var wasRefresh = EndInitializing() && isRefreshFromSetting;
        if (isPurchaseWaiting && purchasingProductId is { } waiting)
            InitiatePurchase(waiting);
        else if (wasRefresh)
            onPurchaseSuccess?.Invoke(null);
        onInitSuccess?.Invoke();
    }

    public void OnInitializeFailed(InitializationFailureReason reason, string message)
    {
        Log.Info($"IAP - InitializeFailed InitializationFailureReason:{reason}");
        if (EndInitializing())
        {
            if (isRefreshFromSetting)
                onPurchaseFailed?.Invoke(new("", PurchaseFailureReason.PurchasingUnavailable));
            else
                PopupManager.ShowError(Loc.Get("Error/CantConnectToAppStore"));
        }
        // Or it would start unasked at some later connection.
        if (isPurchaseWaiting)
            GiveUp(PurchaseFailureReason.PurchasingUnavailable);
        onInitFailed?.Invoke();
    }

    protected override void OnStart() =>
        StartRoutine(
            Scheduler.Delay(
                Wait.Until(() =>
                    DataManager.isInited && Scenes.CurrentName == SceneNames.MainMenu && !SceneLoader.isLoading
                ),
                ConnectQuietly
            )
        );

    private void OnInitializeTimeOut()
    {
        Log.Error("OnInitializeTimeOut!!!");
        OnInitializeFailed(InitializationFailureReason.AppNotKnown, "No answer.");
    }

    // The menu is the first place where the popups of a purchase left over from the last run can be shown.
    private void ConnectQuietly() => InitializePurchasing(silentInit: true, isRefreshFromSetting: false);

    /// <returns>Whether the player had asked for it.</returns>
    private bool EndInitializing()
    {
        var wasAskedFor = isInitializing && !silentInit;
        isInitializing = false;
        timeOut?.Stop();
        if (wasAskedFor)
            LoadingCanvas.Instance.Hide();
        return wasAskedFor;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
