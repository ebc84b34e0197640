/*
 * Turns a battle's tally into the values that a result screen lists. Of does the mapping and
 * leaves EventItems and IsFirstWin at their defaults; a caller can adjust the copy with a "with"
 * expression, as the dungeon event does.
 */
namespace Vortelin.Game;

/// <summary>What a result screen lists as collected.</summary>
public sealed record BattleLoot
{
    public int Eggs { get; init; }
    public bool IsNestFull { get; init; }
    /// <summary>
    /// The basic part alone. A tally of 130 gold, 100 of it basic, gives 100 here and 30 in
    /// BonusGold.
    /// </summary>
    public int Gold { get; init; }
    public int BonusGold { get; init; }
    public int Diamonds { get; init; }
    public int EventItems { get; init; }
    public bool HasChest { get; init; }
    public bool IsFirstWin { get; init; }
    public IReadOnlyList<WSRewardData> Rewards { get; init; } = [];
    /// <summary>
    /// Event tokens and collected letters together. A letter's item is EventItemA plus its distance
    /// from A, so C, A, C gives one EventItemA and two of the item two places on. The two sources
    /// must not share an item, as a duplicate key throws.
    /// </summary>
    public Dictionary<ItemInfo.ItemID, int> Tokens { get; init; } = [];

    /// <summary>
    /// Without rewards the list is empty, not null.
    /// </summary>
    public static BattleLoot Of(CollectionInfo tally, List<WSRewardData>? rewards = null) =>
        new()
        {
            Eggs = tally.numberOfEgg,
            IsNestFull = tally.isFullEgg,
            Gold = tally.basicGold,
            BonusGold = tally.gold - tally.basicGold,
            Diamonds = tally.diamond,
            HasChest = tally.numberOfAdditionalRewardChest > 0,
            Rewards = rewards ?? [],
            Tokens = new(tally.DictEventTokenCollected.Concat(LettersOf(tally))),
        };

    /// <summary>The letters for the event's word, each as its item.</summary>
    private static IEnumerable<KeyValuePair<ItemInfo.ItemID, int>> LettersOf(CollectionInfo tally) =>
        tally
            .wordEventCollected.Where(char.IsAsciiLetterUpper)
            .CountBy(letter => ItemInfo.ItemID.EventItemA + letter - 'A');
}
