/*
 * Follows one purchase through three panels: loading, success and failure. Enabling the popup
 * subscribes it to the purchase events and starts the loading panel with a full countdown. An
 * event or the end of the countdown then picks the next panel, and disabling unsubscribes. Leaving
 * an open popup sends IapValidateComplete, however it was closed.
 */
namespace Vortelin.Game;

/// <summary>Shows how a purchase is getting on, with the player's id to quote if it goes wrong.</summary>
public sealed class PopupIAPValidate : IPopupController
{
    public required Label _playerIDText;
    public required Node pnl_loading;
    public required Node pnl_Success;
    public required Node pnl_failed;
    public required Label failure;
    public required Node retry;

    /// <summary>The seconds after which a purchase without an answer is shown as failed.</summary>
    public float timeLoading = 120;

    /// <summary>
    /// Seconds left; it goes on falling on the other panels, but counts only while loading.
    /// </summary>
    private float cooldown;

    public bool isLoading => pnl_loading.ActiveSelf;

    public void ShowLoading()
    {
        ShowOnly(pnl_loading);
        // Undoes what a declined payment may have left on this reused popup: its own message and a
        // hidden retry button.
        failure.Key = "Purchase/Failed";
        retry.SetActive(true);
        cooldown = timeLoading;
    }

    public void ShowSuccess() => ShowOnly(pnl_Success);

    public void ShowFailed() => ShowOnly(pnl_failed);

    public void OnPurchaseSuccess(string? productID) => ShowSuccess();

    public void OnPurchaseFail(PurchaseFailureDescription purchaseFailureReason)
    {
        // The player's own cancelling is no failure to report, so the popup just closes.
        if (purchaseFailureReason.Reason == PurchaseFailureReason.UserCancelled)
        {
            Close();
            return;
        }
        ShowFailed();
        // A declined payment shows the message that came with it and offers no retry; an empty
        // message leaves the general text and the button.
        if (purchaseFailureReason is { Reason: PurchaseFailureReason.PaymentDeclined, Message: not "" and var message })
        {
            failure.Text = message;
            retry.SetActive(false);
        }
        Log.Info($"[IAP] OnPurchaseFail: {purchaseFailureReason}");
    }

    public void CopyID()
    {
        Services.Device.CopyToClipboard(_playerIDText.Text);
        PopupManager.Toast("UI/Text copied to clipboard");
    }

    public void RefreshPurchase()
    {
        Close();
        IAPManager.instance.DoRefreshIAP();
    }

    public override void Close() => CloseOnPress();

    public override void SelfDestruction()
    {
        // Read before the release, which ends the spawned state; a second call thus finds false
        // and sends no second event.
        var wasOpen = Pool.IsSpawned(Node);
        base.SelfDestruction();
        if (wasOpen)
            EventSystemServiceStatic.DispatchAll(EventNames.IapValidateComplete);
    }

    protected override void OnEnable()
    {
        // The events belong to IAPManager and outlast this opening, so OnDisable has to take both
        // handlers off, or a pooled popup would still react.
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        IAPManager.onPurchaseFailed += OnPurchaseFail;
        _playerIDText.Text = DataManager.Instance.playerData.userId;
        RegisterBackKey($"{nameof(PopupIAPValidate)}_{nameof(Close)}", OnBackKey);
        ShowLoading();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
        IAPManager.onPurchaseFailed -= OnPurchaseFail;
    }

    protected override void OnUpdate()
    {
        cooldown -= Time.Delta;
        // Running out only changes the panel: while the popup is enabled, a late success still
        // switches it to the success panel.
        if (isLoading && cooldown <= 0)
            ShowFailed();
    }

    // While it waits it swallows the key, which would otherwise close the shop beneath it.
    private void OnBackKey()
    {
        if (!isLoading)
            Close();
    }

    private void ShowOnly(Node shown)
    {
        foreach (var panel in (ReadOnlySpan<Node>)[pnl_loading, pnl_Success, pnl_failed])
            panel.SetActive(panel == shown);
    }
}
