/*
 * Holds a price and translates between currencies and the items that represent them. Both
 * constructors with arguments go through InitData, which overwrites all three fields. The two
 * conversions are inverse only for gold, diamonds, social points, medals and fortune tokens, since
 * everything else becomes gold.
 */
namespace Vortelin.Game;

/// <summary>An amount of a currency, or a store product. Saved: the fields' names and order are the format.</summary>
public class PriceInfo
{
    public enum Currency
    {
        none = -1,
        gold = 0,
        diamond = 1,
        socialPoint = 2,
        medal = 3,
        BossCoin = 4,
        ads = 5,
        free = 6,
        iap = 7,
        fortuneToken = 1000,
    }

    /// <summary>The store product, or a key of the store product map between angle brackets.</summary>
    public string packId = "";
    public int price;
    public Currency currency;

    /// <summary>
    /// Leaves a price of 0 in gold, because gold is the enum's zero value; none is -1 and has to be
    /// set explicitly.
    /// </summary>
    public PriceInfo() { }

    public PriceInfo(Currency currency, int price, string packId = "") => InitData(currency, price, packId);

    public PriceInfo(PriceInfo other) => InitData(other.currency, other.price, other.packId);

    /// <summary>
    /// Both brackets must be present for a lookup, and they are passed on as part of the key.
    /// </summary>
    public string FormattedPackId =>
        packId.Contains('<') && packId.Contains('>') ? GameInformation.instance.GetIAPMapString(packId) : packId;

    /// <summary>
    /// The values ads, free, iap and none have no item of their own and also give gold, so check
    /// for them first where that matters.
    /// </summary>
    public static ItemInfo.ItemID CurrencyToItemId(Currency currency) =>
        currency switch
        {
            Currency.diamond => ItemInfo.ItemID.diamond,
            Currency.socialPoint => ItemInfo.ItemID.socialPoint,
            Currency.medal => ItemInfo.ItemID.medal,
            Currency.fortuneToken => ItemInfo.ItemID.FortuneToken,
            _ => ItemInfo.ItemID.gold,
        };

    public static Currency ItemIdToCurrency(ItemInfo.ItemID id) =>
        id switch
        {
            ItemInfo.ItemID.diamond => Currency.diamond,
            ItemInfo.ItemID.socialPoint => Currency.socialPoint,
            ItemInfo.ItemID.medal => Currency.medal,
            ItemInfo.ItemID.FortuneToken => Currency.fortuneToken,
            _ => Currency.gold,
        };

    public void InitData(Currency currency, int price, string packId = "")
    {
        this.currency = currency;
        this.price = price;
        this.packId = packId;
    }
}
