namespace Vortelin.Game;

/// <summary>The definition of an equipment piece: its main stat and the sub-stats that it may roll.</summary>
public sealed class EquipmentInfo : ItemInfo
{
    public EquipmentItemStatInfo primaryStat = new();

    /// <summary>At least four, which is what a legendary piece carries.</summary>
    public List<EquipmentItemStatInfo> poolSecondaryStats = [];
}

/// <summary>A stat and the range that its value is drawn from.</summary>
public sealed class EquipmentItemStatInfo
{
    public EquipmentItemStatId id;
    public RandomValue rdValue = new();
}
