namespace Vortelin.Game;

/// <summary>A quantity of one item. Saved: the fields' names and order are the format.</summary>
public class StackableItemData : ItemData
{
    public int quantity;

    /// <summary>Extra data of some event rewards.</summary>
    public string? extent;

    public StackableItemData() => infoId = ItemInfo.ItemID.none;

    public StackableItemData(ItemInfo.ItemID id, int quantity)
    {
        infoId = id;
        this.quantity = quantity;
    }
}
