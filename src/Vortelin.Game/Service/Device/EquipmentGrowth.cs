namespace Vortelin.Game;

/// <summary>What a piece of equipment gains with a level.</summary>
internal static class EquipmentGrowth
{
    private const int LevelsPerRarity = 3;
    private static readonly (float Min, float Max) PrimaryGain = (0.07f, 0.10f);
    private static readonly (float Min, float Max) SubstatGain = (0.3f, 0.7f);

    public static void RaiseLevel(EquipmentItemData piece)
    {
        piece.level++;
        // Immunity gains nothing from a higher value, so another stat grows in its place, or comes if there is none yet.
        if (piece.primaryStat.id != EquipmentItemStatId.Immune)
            Improve(piece.primaryStat, PrimaryGain);
        else if (piece.substats.Count > 0 || !TryAddSubstat(piece))
            ImproveSubstat(piece.substats, PrimaryGain);

        // Reaching level 6 earns rarity 2. A piece of rarity 1 rises to it, while a higher rarity
        // is kept.
        var earned = (Rarity)(piece.level / LevelsPerRarity);
        if (piece.level % LevelsPerRarity != 0 || earned > Rarity.Legendary)
            return;
        if (piece.rarity < earned)
            piece.rarity = earned;
        // Rarity caps the number of substats: at rarity 2, a piece with one may gain a second, and
        // a piece with two improves one.
        if (piece.substats.Count >= (int)piece.rarity || !TryAddSubstat(piece))
            ImproveSubstat(piece.substats, SubstatGain);
    }

    /// <summary>
    /// Returns false when the pool is missing or holds no stat the piece lacks, which lets the
    /// callers improve a substat instead.
    /// </summary>
    private static bool TryAddSubstat(EquipmentItemData piece)
    {
        var pool = (piece.myInfo as EquipmentInfo)?.poolSecondaryStats ?? [];
        var candidates = pool.FindAll(stat => !piece.substats.Exists(owned => owned.id == stat.id));
        if (candidates.Count == 0)
            return false;
        piece.substats.Add(UtilitiesForWebserviceOffline.DrawStat(candidates[Rng.Range(0, candidates.Count)]));
        return true;
    }

    private static void ImproveSubstat(List<EquipmentItemStatData> substats, (float Min, float Max) shareOfBase)
    {
        // Immunity is only the last resort.
        var candidates = substats.FindAll(stat => stat.id != EquipmentItemStatId.Immune);
        if (candidates.Count == 0)
            candidates = substats;
        if (candidates.Count > 0)
            Improve(candidates[Rng.Range(0, candidates.Count)], shareOfBase);
    }

    /// <summary>
    /// The gain is a share of the base value, so it does not compound: base 100, value 120 and
    /// share 0.08 give 128.
    /// </summary>
    private static void Improve(EquipmentItemStatData stat, (float Min, float Max) shareOfBase) =>
        stat.value = (float)Math.Round(stat.value + stat.baseValue * Rng.Range(shareOfBase.Min, shareOfBase.Max), 2);
}
