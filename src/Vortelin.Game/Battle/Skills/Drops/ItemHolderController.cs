namespace Vortelin.Game;

/// <summary>A drop table. Its template stands in a drop list like an item's, but is never spawned.</summary>
public sealed class ItemHolderController : Component
{
    public List<ItemCanDropInfo> listItemInfo = [];

    /// <summary>One of the table's templates by weight; null only when none has any.</summary>
    public Template? GetCurrentPrefab(int hpLevel)
    {
        foreach (var entry in listItemInfo)
            entry.Init(hpLevel);
        return WeightedPick.From(listItemInfo, static entry => entry.weight)?.prefab;
    }
}

/// <summary>An entry of a drop table, whose weight grows with the level of the enemies.</summary>
public sealed class ItemCanDropInfo
{
    public Template? prefab;
    public float baseWeight;
    public float ratioValueBonusPerHpLevel;

    private float additionalValue;

    public float weight => baseWeight + additionalValue;

    public void Init(int hpLevel) => additionalValue = ratioValueBonusPerHpLevel * Math.Max(0, hpLevel - 1);
}
