namespace Vortelin.Game;

/// <summary>
/// Tells the menus' counters that the number of a stackable item has changed, and where the shop sells more of a resource.
/// </summary>
public static class GameDefineConstant
{
    private static Action<ItemInfo.ItemID, int>? _onHandleResourceEvent;

    static GameDefineConstant() => GameLoop.ResetOnShutdown(() => _onHandleResourceEvent = null);

    /// <summary>Where a player who is short of something can get more.</summary>
    public static CashShopManager.TabId ConvertShopTabByResourceID(ResourceType type) =>
        type switch
        {
            ResourceType.Wing => CashShopManager.TabId.Wing,
            ResourceType.Diamond => CashShopManager.TabId.Diamond,
            _ => CashShopManager.TabId.Gold,
        };

    /// <summary>The listener gets the item and its new count. Registering it again changes nothing.</summary>
    public static void RegisterHandleResource(Action<ItemInfo.ItemID, int> listener) =>
        _onHandleResourceEvent = _onHandleResourceEvent - listener + listener;

    public static void UnRegisterHandleResource(Action<ItemInfo.ItemID, int> listener) =>
        _onHandleResourceEvent -= listener;

    public static void TriggerUpdateResource(ItemInfo.ItemID resource, int amount) =>
        _onHandleResourceEvent?.Invoke(resource, amount);
}
