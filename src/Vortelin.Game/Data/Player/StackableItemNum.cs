namespace Vortelin.Game;

/// <summary>How many of one item the profile holds. Saved: the fields' names and order are the format.</summary>
public class StackableItemNum
{
    public ItemInfo.ItemID itemId;
    public int quantity;
}
