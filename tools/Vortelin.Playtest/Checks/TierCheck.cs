/*
 * Compares neighbouring rows of the league and VIP tables: thresholds have to rise, and no VIP
 * bonus may shrink from one level to the next.
 */
namespace Vortelin.Playtest;

/// <summary>Tiers go from the lowest to the highest, as the last one that is reached counts, and no VIP level takes back a bonus.</summary>
internal sealed class TierCheck : ContentCheck
{
    public override string Run()
    {
        var info = GameInformation.instance;
        var tables = new Dictionary<string, List<int>>
        {
            ["leagues/weekly.json"] = Leagues.WeeklyTiers.ConvertAll(tier => tier.minScore),
            ["leagues/trophy-season.json"] = Leagues.TrophyTiers.ConvertAll(tier => tier.minTrophy),
            ["shop/vip.json"] = info.vipInfo.levels.ConvertAll(level => level.vipPoint),
        };
        foreach (var (table, tiers) in tables)
        {
            // Zipping a list with itself shifted by one pairs each row with the next, so a single
            // row has nothing to fail. Equal thresholds count as a fault too: 10, 20, 20 gives
            // (10, 20) and (20, 20), and the second pair is reported.
            if (tiers.Zip(tiers.Skip(1)).Any(pair => pair.First >= pair.Second))
                Report($"The tiers of {table} don't rise from row to row.");
        }
        foreach (var (lower, higher) in info.vipInfo.levels.Zip(info.vipInfo.levels.Skip(1)))
        {
            if (BonusesOf(lower).Zip(BonusesOf(higher)).Any(pair => pair.First > pair.Second))
                Report(
                    $"shop/vip.json takes a bonus back at {higher.vipPoint} points. Each row gives all of its level's."
                );
        }
        return $"{tables.Values.Sum(tiers => tiers.Count)} tiers";
    }

    /// <summary>
    /// Bonuses are compared by their position here, and a new one is compared only once it is
    /// listed. The flag becomes 1 or 0, so that losing it counts as a fall.
    /// </summary>
    private static int[] BonusesOf(VipLevelInfo level) =>
        [
            level.staminaLimitBonus,
            level.hatchEggSlotBonus,
            level.freeReviveBonus,
            level.inventoryLimitBonus,
            level.isAutoOpenVideoReward ? 1 : 0,
        ];
}
