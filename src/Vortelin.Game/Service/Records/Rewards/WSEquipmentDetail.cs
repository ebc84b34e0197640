namespace Vortelin.Game;

/// <summary>A piece of equipment as rewards and replies carry it. Its fields are saved by name.</summary>
public class WSEquipmentDetail
{
    public ItemInfo.ItemID infoId;
    public bool isNew = true;
    public string? id;
    public int level;
    public Rarity rarity = Rarity.Common;
    public EquipmentItemStatData primaryStat = new();
    public List<EquipmentItemStatData> substats = [];
}
