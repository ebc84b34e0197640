using System.Globalization;

namespace Vortelin.Game;

/// <summary>The pieces that the pool texts of the daily shop and the gifted road share.</summary>
internal static class PoolText
{
    /// <summary>The fields that every entry has: item, quantity and weight.</summary>
    private const int RequiredFields = 3;

    /// <summary>The fields of an entry; nothing, with a log line, when it has too few.</summary>
    public static string[]? SplitEntry(string entry)
    {
        var fields = entry.Split(':');
        if (fields.Length >= RequiredFields)
            return fields;

        Log.Error($"sth when wrong at: {entry}");
        return null;
    }

    /// <summary>Anything that is not a whole number counts as 0.</summary>
    public static int Number(string? field) =>
        int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The profile that an item field names in square brackets; nothing for a plain item id.</summary>
    public static DailyShopOptionalRandom.Type? Profile(string field) =>
        field.Contains('[') && field.Contains(']')
            ? Enum.Parse<DailyShopOptionalRandom.Type>(field.Trim(' ', '[', ']'), ignoreCase: true)
            : null;

    /// <summary>The row at the index. A negative index asks for a draw by weight and receives its result.</summary>
    public static T? ChooseRow<T>(List<T> pool, ref int rowIndex)
        where T : Weightable
    {
        if (pool.ElementAtOrDefault(rowIndex) is { } named)
            return named;

        var drawn = Weightable.Randomize(pool);
        if (rowIndex < 0 && drawn != null)
            rowIndex = pool.IndexOf(drawn);
        return drawn;
    }

    /// <summary>The price of a row; nothing, with a log line, when the list is too short.</summary>
    public static PriceInfo? PriceOfRow(List<PriceInfo>? prices, int rowIndex)
    {
        var price = prices?.ElementAtOrDefault(rowIndex);
        if (price == null)
            Log.Error($"sth went wrong with list price! {rowIndex}");
        return price;
    }
}
