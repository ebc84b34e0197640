namespace Vortelin.Game;

/// <summary>Tells the menus' counters that the number of a stackable item has changed.</summary>
public static class GameDefineConstant
{
    private static Action<ItemInfo.ItemID, int>? _onHandleResourceEvent;

    static GameDefineConstant() => GameLoop.ResetOnShutdown(() => _onHandleResourceEvent = null);

    /// <summary>The listener gets the item and its new count. Registering it again changes nothing.</summary>
    public static void RegisterHandleResource(Action<ItemInfo.ItemID, int> listener) =>
        _onHandleResourceEvent = _onHandleResourceEvent - listener + listener;

    public static void UnRegisterHandleResource(Action<ItemInfo.ItemID, int> listener) =>
        _onHandleResourceEvent -= listener;

    public static void TriggerUpdateResource(ItemInfo.ItemID resource, int amount) =>
        _onHandleResourceEvent?.Invoke(resource, amount);
}
