namespace Vortelin.Game;

/// <summary>A chest's saved guarantee counters as one roll sees them.</summary>
/// <param name="Due">The guarantee that this roll must honour: of those due, the one with the most stars.</param>
internal sealed record StarGuarantees(IReadOnlyList<ChestGuaranteeByStarData> Counters, ChestGuaranteeByStarData? Due)
{
    /// <summary>For a roll that doesn't count.</summary>
    public static readonly StarGuarantees None = new([], null);

    public static StarGuarantees CountRoll(ItemInfo.ItemID chestId)
    {
        var counters = DataManager.Instance.shopData.GetGuaranteeData(chestId);
        foreach (var counter in counters)
            counter.currentCounter++;
        return new(
            counters,
            counters.Where(counter => counter.currentCounter >= counter.openNeed).MaxBy(counter => counter.star)
        );
    }

    /// <summary>Starts the count again for a star that came out, whether forced or by luck.</summary>
    public void ResetStar(int star)
    {
        foreach (var counter in Counters.Where(counter => counter.star == star))
            counter.Reset();
    }
}
