namespace Vortelin.Game;

/// <summary>The order and the words in which screens list equipment.</summary>
public static class EquipmentListing
{
    /// <summary>The pieces that no mount wears, the best first.</summary>
    public static List<EquipmentItemData> Unworn() =>
        [
            .. DataManager
                .Instance.inventoryData.equipments.Where(piece => !DataManager.Instance.isEquipmentUsed(piece))
                .OrderByDescending(piece => piece.level)
                .ThenByDescending(piece => piece.rarity)
                .ThenBy(piece => piece.myInfo.ItemType)
                .ThenByDescending(piece => piece.infoId),
        ];

    public static string Describe(EquipmentItemStatData stat) =>
        GameInformation.instance.equipmentInfos.statDescription.Describe(stat.id, $"{stat.value:#,0.##}");
}
