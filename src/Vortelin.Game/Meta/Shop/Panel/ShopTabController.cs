namespace Vortelin.Game;

/// <summary>A section of the shop, or of another screen that is put together like it.</summary>
public class ShopTabController : Component
{
    public ShopPanelController.ShopTabId id = ShopPanelController.ShopTabId.None;

    /// <summary>Called when something has become free or was just taken, so that the owner can update its badge.</summary>
    public Action? onFreeStatusChanged;

    public virtual void OnHide() { }

    public virtual void OnShowAgain() { }

    /// <summary>Rebuilds the section's rows.</summary>
    public virtual IEnumerator RefreshList()
    {
        yield break;
    }

    public virtual void InitCountdownData() { }

    /// <summary>May be asked before the first <see cref="RefreshList"/>.</summary>
    public virtual int NumberOfGreenNotice() => 0;
}
