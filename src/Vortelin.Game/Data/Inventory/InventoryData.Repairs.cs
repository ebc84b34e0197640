/*
 * ValidateData first parts off pieces of unknown kinds, then runs each repair whose flag is unset
 * and sets the flags. The repairs change the stats inside the player's pieces directly.
 */
namespace Vortelin.Game;

// One-time repairs of equipment that earlier versions rolled wrongly. Each has a saved flag.
public partial class InventoryData
{
    private const float RunawayFlatAttack = 10000;

    /// <summary>
    /// Yields at most one stat for each piece; pieces without substats or without this stat drop
    /// out as nulls.
    /// </summary>
    private IEnumerable<EquipmentItemStatData> FlatAttackStats =>
        equipments
            .Select(piece => piece.substats?.Find(stat => stat.id == EquipmentItemStatId.IncreaseMountFlatAttack))
            .OfType<EquipmentItemStatData>();

    public void ValidateData()
    {
        KnownKinds.Part(equipments, equipmentsOfUnknownKinds, piece => piece.FindInfo() != null);

        // At most one of the two runs. Both flags are then set, so a save that gets the first
        // repair skips the second.
        if (!didCheckFlatAttack)
            RaiseLowFlatAttack();
        else if (!didCheckFlatAttackInfinity)
            RerollRunawayFlatAttack();
        didCheckFlatAttack = didCheckFlatAttackInfinity = true;

        if (!didCheckZeroBaseValue)
            equipments.ForEach(RerollZeroBaseValues);
        didCheckZeroBaseValue = true;

        // MarkUnlocked reads this list, so it must exist before the pieces are marked.
        unlockedEquipments ??= [];
        if (!didGenerateUnlockedEquipments)
            equipments.ForEach(MarkUnlocked);
        didGenerateUnlockedEquipments = true;
    }

    private static float DrawFlatAttack()
    {
        var ranges = GameInformation.instance.equipmentInfos;
        return Rng.Range(ranges.flatAttackMin, ranges.flatAttackMax);
    }

    private static void RerollZeroBaseValues(EquipmentItemData piece)
    {
        foreach (var stat in piece.substats ?? [])
        {
            if (!Maths.Approximately(stat.baseValue, 0) || piece.myInfo is not EquipmentInfo info)
                continue;
            // Only the base is redrawn; the current value stays, and a stat missing from the pool
            // is left alone.
            if (info.poolSecondaryStats.Find(pooled => pooled.id == stat.id) is { } source)
                stat.baseValue = source.rdValue.Random();
        }
    }

    private void RaiseLowFlatAttack()
    {
        var minimum = GameInformation.instance.equipmentInfos.flatAttackMin;
        foreach (var stat in FlatAttackStats.Where(stat => stat.baseValue < minimum))
        {
            // Keeps the growth from upgrades: a base of 10 with value 15 gives 1.5, so a new base
            // of 40 gives 60. A zero base can't be divided by and counts as no growth.
            var growth = Maths.Approximately(stat.baseValue, 0) ? 1 : stat.value / stat.baseValue;
            stat.baseValue = DrawFlatAttack();
            stat.value = growth * stat.baseValue;
        }
    }

    private void RerollRunawayFlatAttack()
    {
        // One draw sets both numbers, so earlier growth is dropped.
        foreach (var stat in FlatAttackStats.Where(stat => stat.value > RunawayFlatAttack))
            stat.value = stat.baseValue = DrawFlatAttack();
    }
}
