using System.Globalization;

namespace Vortelin.Game;

/// <summary>Reads the reward lists of store packs: "id:quantity" pairs separated by an ampersand.</summary>
internal static class RewardText
{
    /// <exception cref="FormatException">A pair is not two whole numbers.</exception>
    public static List<WSRewardData> Parse(string text) =>
        text.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(ParsePair).ToList();

    private static WSRewardData ParsePair(string pair) =>
        pair.Split(':') is [var idText, var quantityText, ..]
        && int.TryParse(idText, CultureInfo.InvariantCulture, out var id)
        && int.TryParse(quantityText, CultureInfo.InvariantCulture, out var quantity)
            ? new WSRewardData((ItemInfo.ItemID)id, quantity)
            : throw new FormatException($"\"{pair}\" is not an item id and a quantity.");
}
