namespace Vortelin.Game;

/// <summary>Base of an owned item. Saved: the fields' names and order are the format.</summary>
public class ItemData
{
    public ItemInfo.ItemID infoId;

    [NonSerialized]
    protected ItemInfo? _myInfo;

    /// <summary>The designer record; the starter's soul stone stands for that of the player's first mount.</summary>
    public ItemInfo myInfo => FindInfo() ?? throw new InvalidOperationException($"The item table has no {infoId}");

    private ItemInfo.ItemID ResolvedId =>
        infoId == ItemInfo.ItemID.originalMountSoulStone
            ? ItemInfo.ItemIdFromMountType(DataManager.Instance.mountData.originalMountType)
            : infoId;

    /// <summary>The designer record, or null for an id that the table lacks.</summary>
    public ItemInfo? FindInfo() => _myInfo ??= GameInformation.instance.GetItemInfo(ResolvedId);
}
