using System.Globalization;

namespace Vortelin.Game;

/// <summary>Prices in US dollars, shown when the store gives none.</summary>
public class IAPPriceDefault
{
    public Dictionary<string, float> DictIapPriceDefault = [];

    /// <summary>The price as text; empty for an unknown product.</summary>
    public string GetIAPPriceDefault(string productId) =>
        DictIapPriceDefault.TryGetValue(productId, out var price)
            ? "$" + price.ToString("N2", CultureInfo.InvariantCulture)
            : "";
}
