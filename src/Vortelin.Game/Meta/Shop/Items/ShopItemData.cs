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

    /// <summary>All that a cell sells which sells several things at once. No shelf has one at present.</summary>
    public NestedRewardData? MultipleRewards;

    /// <summary>Counts the videos watched towards a price of several.</summary>
    public ShopItemTracker? ItemTracker;
}

/// <summary>Items and their quantities, index by index.</summary>
public sealed class NestedRewardData
{
    public List<ItemInfo.ItemID> itemIds = [];
    public List<int> quantities = [];
}
