namespace Vortelin.Game;

/// <summary>Decides how many event tokens an enemy drops, within the limits of the wave and of the day.</summary>
public sealed class EventTokenDrops
{
    public const int Boss = 0;
    public const int Monster = 1;
    public const int MagicChest = 2;

    private readonly Dictionary<(int Wave, ItemInfo.ItemID Item), int> _dictWaveLimitTokens = [];
    private readonly HashSet<(int Wave, ItemInfo.ItemID Item)> _dictWaveBossSpawnedToken = [];

    private static DataManager Data => DataManager.Instance;

    /// <summary>Whether the rule holds for this mode, this player's progress and today's time in battle.</summary>
    public static bool Applies(EventItemDropConfig rule, GameSetting.GamePlayMode mode) =>
        rule.GamePlayMode == mode
        && Data.storyModeData.currentMap >= rule.startStage
        && (
            rule.LimitTimeBattle is not { } window
            || Data.TimePlayBattleInDay.IsBetween((int)window.min, (int)window.max)
        );

    /// <summary>How many have dropped today, picked up or not.</summary>
    public static int DroppedToday(ItemInfo.ItemID item) => FindTracker(item)?.Count ?? 0;

    /// <summary>Rolls one drop and counts it. The drop that passes a limit is still given whole.</summary>
    public int Roll(EventItemDropConfig rule, int source, int wave, int defaultLimitPerWave)
    {
        var (chance, range) = OddsOf(rule.DropConfig, source);
        var key = (wave, rule.EnumItemID);
        var limitPerWave = rule.limitPerWave < 0 ? defaultLimitPerWave : rule.limitPerWave;
        if (source == Monster && _dictWaveLimitTokens.TryGetValue(key, out var dropped) && dropped >= limitPerWave)
            return 0;
        if (chance <= 0 || rule.limitPerDay > 0 && DroppedToday(rule.EnumItemID) >= rule.limitPerDay)
            return 0;

        // A boss of many pieces gets one roll.
        if (source == Boss && !_dictWaveBossSpawnedToken.Add(key) || chance < Rng.Value)
            return 0;

        var count = (int)range.Random();
        if (source == Monster)
            _dictWaveLimitTokens[key] = _dictWaveLimitTokens.GetValueOrDefault(key) + count;
        if (rule.limitPerDay > 0)
            CountForToday(rule.EnumItemID, count);
        return count;
    }

    private static (float Chance, RandomValue Count) OddsOf(ItemDropConfig odds, int source) =>
        source switch
        {
            Boss => (odds.bossDropPercent, odds.bossDropLimit),
            Monster => (odds.monsterPercent, odds.monsterDropLimit),
            MagicChest => (odds.magicChestDropPercent, odds.magicChestDropLimit),
            _ => (0, new()),
        };

    private static DropTokenTracker? FindTracker(ItemInfo.ItemID item) =>
        Data.ListDropTokenDailyTracker.Find(tracker => tracker.ItemId == item && tracker.Key == $"{item}");

    private static void CountForToday(ItemInfo.ItemID item, int count)
    {
        if (FindTracker(item) is { } tracker)
            tracker.Count += count;
        else
            Data.ListDropTokenDailyTracker.Add(
                new()
                {
                    Key = $"{item}",
                    ItemId = item,
                    Count = count,
                }
            );
    }
}
