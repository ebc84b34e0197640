namespace Vortelin.Game;

/// <summary>The list of all items, loaded by its path without <see cref="GameInformation"/>.</summary>
public class DOListItem
{
    public const string PATH_FILE = "DataObject/Item/List Item Data";

    public List<ItemInfo> listItemData = [];

    public static DOListItem Instance => Tables.Load<DOListItem>(PATH_FILE);

    public ItemInfo? GetItemInfo(ItemInfo.ItemID id) => listItemData.Find(item => item.id == id);
}
