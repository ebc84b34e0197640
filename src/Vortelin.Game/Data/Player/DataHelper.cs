using System.Globalization;

namespace Vortelin.Game;

/// <summary>Balances by currency, and the compact price and offset texts of remote values.</summary>
public static class DataHelper
{
    private const string NoBalance = "Not Define Yet!";
    private const string FortuneTokenAlias = "token_2";

    /// <summary>Adds the whole part of the amount; a negative one pays. There is no lower bound, so check first.</summary>
    public static void UpdateBalance(this PlayerData? data, PriceInfo.Currency currency, float amount)
    {
        if (data != null && !TryAdd(data, currency, (int)amount))
            Log.Error(NoBalance);
    }

    /// <summary>Boss coins are not on the profile, and always answer false: their shop compares them itself.</summary>
    public static bool IsEnoughBalance(this PlayerData? data, PriceInfo.Currency currency, float amount)
    {
        if (data == null)
            return false;
        if (currency != PriceInfo.Currency.BossCoin && BalanceOf(data, currency) is { } balance)
            return amount <= balance;
        Log.Error(NoBalance);
        return false;
    }

    /// <summary>Reads prices such as "gold:500/diamond:20/iap:product"; null for an empty text.</summary>
    public static List<PriceInfo>? Convert(string? listPrices)
    {
        if (string.IsNullOrEmpty(listPrices))
            return null;

        var prices = new List<PriceInfo>();
        foreach (var entry in listPrices.Split('/'))
        {
            if (entry.Split(':') is [var currency, var value, ..])
                prices.Add(ParsePrice(currency, value));
            else
                Log.Error($"sth went wrong: {entry}");
        }
        return prices;
    }

    /// <summary>The value for a stage in a text of ranges such as "1:10:0.5,11:20:1.5"; 0 outside them.</summary>
    public static float OffsetAtStage(string? rawOffset, int stage)
    {
        foreach (var range in (rawOffset ?? "").Split(','))
        {
            if (
                range.Split(':') is [var from, var to, var value, ..]
                && IntOrZero(from) <= stage
                && stage <= IntOrZero(to)
            )
                return FBUtils.ParseFloat(value);
        }
        return 0;
    }

    /// <summary>The member of that name, in any case. Throws when there is none.</summary>
    public static void ParseEnum<T>(string value, out T result)
        where T : struct, Enum => result = Enum.Parse<T>(value, ignoreCase: true);

    /// <summary>Whether buying this diamond pack now gives twice its diamonds.</summary>
    public static bool DoubleFirstBuyDiamond(string packId)
    {
        var isDoubled =
            DataManager.Instance.metaEvent_DoubleFirstBuyDiamond is { IsInForce: true, isActive: 1 } offer
            && offer.CanBuyX2(packId);
        SLog.LogError($"Can buy x2 diamond pack {packId}, {isDoubled}");
        return isDoubled;
    }

    /// <summary>Null for the ways of paying that are no balance.</summary>
    internal static int? BalanceOf(PlayerData data, PriceInfo.Currency currency) =>
        currency switch
        {
            PriceInfo.Currency.gold => data.gold,
            PriceInfo.Currency.diamond => data.diamond,
            PriceInfo.Currency.socialPoint => data.socialPoint,
            PriceInfo.Currency.medal => data.medal,
            PriceInfo.Currency.BossCoin => BossRaidStorage.Instance.Data.BossCoin,
            PriceInfo.Currency.fortuneToken => data.GetStackableItemNum(ItemInfo.ItemID.FortuneToken),
            _ => null,
        };

    /// <summary>False for the ways of paying that are no balance.</summary>
    internal static bool TryAdd(PlayerData data, PriceInfo.Currency currency, int amount)
    {
        switch (currency)
        {
            case PriceInfo.Currency.gold:
                data.gold += amount;
                return true;
            case PriceInfo.Currency.diamond:
                data.Diamond += amount;
                return true;
            case PriceInfo.Currency.socialPoint:
                data.socialPoint += amount;
                return true;
            case PriceInfo.Currency.medal:
                data.medal += amount;
                return true;
            case PriceInfo.Currency.BossCoin:
                BossRaidStorage.Instance.Data.BossCoin += amount;
                return true;
            case PriceInfo.Currency.fortuneToken:
                data.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, amount);
                return true;
            default:
                return false;
        }
    }

    private static PriceInfo ParsePrice(string name, string value)
    {
        ParseEnum(
            name == FortuneTokenAlias ? nameof(PriceInfo.Currency.fortuneToken) : name,
            out PriceInfo.Currency currency
        );
        return currency == PriceInfo.Currency.iap
            ? new PriceInfo(currency, 0, value)
            : new PriceInfo(currency, IntOrZero(value));
    }

    public static int IntOrZero(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
