namespace Vortelin.Game;

/// <summary>A screen of the menu that sells for real money, and hears of purchases while it is up.</summary>
public abstract class StoreScreen : StackedScreen
{
    /// <summary>Called when the reward popups of any purchase have closed.</summary>
    protected virtual void OnPurchaseSuccess(string? productId) => Refresh();

    protected override void OnEnable()
    {
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        StorePrice.Fetch();
    }

    protected override void OnDisable() => IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
}
