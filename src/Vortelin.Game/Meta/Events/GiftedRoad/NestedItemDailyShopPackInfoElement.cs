/*
 * Turns one text entry of a reward pool into a weighted row. Parse reads a plain entry as item,
 * quantity and weight, and passes an entry with angle brackets to ParseGroup. Both fill the row
 * through Add, which decides whether the item text means a profile or an item id.
 */
namespace Vortelin.Game;

/// <summary>
/// One row of a road node's pool: rewards that come together. With any profile, only the profiles count.
/// </summary>
public class NestedItemDailyShopPackInfoElement : Weightable
{
    /// <summary>
    /// Add appends one quantity per item or profile, so in a row of one kind the quantity at an
    /// index belongs to the entry at that index.
    /// </summary>
    public List<ItemInfo.ItemID> listItemId = [];
    public List<int> listItemQuantity = [];
    public List<DailyShopOptionalRandom.Type>? lisstItemProfileId;

    /// <summary>Nothing when the text describes no reward.</summary>
    public static NestedItemDailyShopPackInfoElement? Parse(string entry)
    {
        if (entry.Contains('<') && entry.Contains('>'))
            return ParseGroup(entry);

        if (PoolText.SplitEntry(entry) is not { } fields)
            return null;

        var row = new NestedItemDailyShopPackInfoElement { weight = PoolText.Number(fields[2]) };
        row.Add(fields[0], fields[1]);
        return row;
    }

    private static NestedItemDailyShopPackInfoElement? ParseGroup(string entry)
    {
        // The weight follows the last colon: "<1:5,2:3>:40" gives the weight 40 and the pairs 1:5
        // and 2:3.
        var weightAt = entry.LastIndexOf(':');
        if (weightAt < 0)
            return null;

        var row = new NestedItemDailyShopPackInfoElement { weight = PoolText.Number(entry[(weightAt + 1)..]) };
        foreach (var pair in entry[..weightAt].Replace("<", "").Replace(">", "").Split(','))
        {
            // Text without a colon is passed over, and a group left with no pair gives null below.
            if (pair.Split(':') is [var item, var quantity, ..])
                row.Add(item, quantity);
        }
        return row.listItemQuantity.Count > 0 ? row : null;
    }

    private void Add(string item, string quantity)
    {
        if (PoolText.Profile(item) is { } profile)
            (lisstItemProfileId ??= []).Add(profile);
        else
            listItemId.Add((ItemInfo.ItemID)PoolText.Number(item));
        listItemQuantity.Add(PoolText.Number(quantity));
    }
}
