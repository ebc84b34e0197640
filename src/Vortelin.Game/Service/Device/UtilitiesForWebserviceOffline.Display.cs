using System.Globalization;
using System.Text.RegularExpressions;

namespace Vortelin.Game;

// Price texts and other small helpers of the shop screens.
public static partial class UtilitiesForWebserviceOffline
{
    private static readonly string[] CurrenciesWithDotAsThousandSeparator =
    [
        "VND",
        "IDR",
        "EUR",
        "TRY",
        "BRL",
        "CLP",
        "COP",
        "ARS",
    ];

    /// <summary>Takes the store's price text of a product apart.</summary>
    public static (string symbol, decimal price, bool symbolFirst) ExtractSymbolAndPrice(string productId) =>
        Services.Store.GetProduct(productId) is { } product
            ? SplitPrice(product.PriceText, product.CurrencyCode)
            : ("", 0, false);

    /// <summary>A percentage of a product's price, with its currency symbol; 0 or less gives the price itself.</summary>
    public static string GetFormattedPriceWithPercent(string product, decimal pricePercent)
    {
        var (symbol, price, symbolFirst) = ExtractSymbolAndPrice(product);
        if (pricePercent > 0)
            price = price * pricePercent / 100;
        var number = price.ToString("#,0.##", CultureInfo.InvariantCulture);
        return symbolFirst ? symbol + number : number + symbol;
    }

    /// <summary>Gives an image a height, and the width that keeps its sprite's proportions.</summary>
    public static void SetNativeSizeByHeight(Image? image, float targetHeight)
    {
        if (image != null && image.Sprite is { Size.Y: > 0 } sprite)
            image.Rect.Size = sprite.Size * (targetHeight / sprite.Size.Y);
    }

    /// <summary>
    /// Like <see cref="SetNativeSizeByHeight"/>, but never enlarges the sprite.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static void SetClampedNativeSizeByHeight(Image? image, float targetHeight)
    {
        if (image == null || image.Sprite is not { } sprite)
            Log.Warning("Image or sprite is null. Cannot set size.");
        else if (sprite.Size.Y <= 0)
            Log.Warning("Sprite height is zero. Cannot calculate aspect ratio.");
        else
            SetNativeSizeByHeight(image, Math.Min(targetHeight, sprite.Size.Y));
    }

    /// <summary>Opens a reward's tooltip, which languages written from right to left do without.</summary>
    public static void ShowItemInfo(WSRewardData data)
    {
        if (Loc.IsRightToLeft)
            return;
        if (data.AsItem is { } stack)
            PopupManager.Instance.CreatePopupInfo(stack);
        else if (data.AsPet is { } pet)
            PopupManager.Instance.CreatePopupInfo(new PetDetail(pet));
        else if (data.AsEquipment is { } piece)
            PopupManager.Instance.CreatePopupInfo(new EquipmentItemData(piece));
    }

    /// <summary>A duration rounded up to minutes ("p"), hours or days, for analytics.</summary>
    public static string FormatDurationForTracking(int seconds)
    {
        var span = TimeSpan.FromSeconds(Math.Max(0, seconds));
        return span.TotalHours <= 1 ? $"{Math.Ceiling(span.TotalMinutes)}p"
            : span.TotalDays < 1 ? $"{Math.Ceiling(span.TotalHours)}h"
            : $"{Math.Ceiling(span.TotalDays)}d";
    }

    internal static (string symbol, decimal price, bool symbolFirst) SplitPrice(string text, string currencyCode)
    {
        var groups = PriceText().Match(text.Trim()).Groups;
        var (prefix, number, suffix) = (groups[1].Value.Trim(), groups[2].Value, groups[3].Value.Trim());
        number = CurrenciesWithDotAsThousandSeparator.Contains(currencyCode.ToUpperInvariant())
            ? number.Replace(".", "").Replace(',', '.')
            : number.Replace(",", "");
        var price = decimal.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out var parsed)
            ? parsed
            : 0;
        return (prefix != "" ? prefix : suffix, price, prefix != "");
    }

    [GeneratedRegex(@"([\D]+)?([\d.,]+)([\D]+)?")]
    private static partial Regex PriceText();
}
