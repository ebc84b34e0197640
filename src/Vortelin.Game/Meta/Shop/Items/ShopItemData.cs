namespace Vortelin.Game;

/// <summary>One thing that a shop cell sells, and its price.</summary>
public class ShopItemData
{
    public ItemInfo.ItemID itemId;
    public int quantity;
    public PriceInfo priceInfo = new();

    /// <summary>A former price, shown crossed out.</summary>
    public PriceInfo? oldPriceInfo;
    public Sprite? overrideIcon;

    /// <summary>Whatever the owning screen wants to find again.</summary>
    public string? extStr;

    /// <inheritdoc cref="extStr"/>
    public object? extData;

    /// <summary>Counts the videos watched towards a price of several.</summary>
    public ShopItemTracker? ItemTracker;
}
