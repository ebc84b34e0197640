namespace Vortelin.Tests;

public sealed class TextHelperTests : EngineTest
{
    [Theory]
    [InlineData("$4.99", "USD", "$", 4.99, true)]
    [InlineData("$1,234.50", "USD", "$", 1234.5, true)]
    [InlineData("4,99 €", "EUR", "€", 4.99, false)]
    [InlineData("1.234,50 €", "eur", "€", 1234.5, false)]
    [InlineData("Rp 15.000", "IDR", "Rp", 15000, true)]
    [InlineData("free", "USD", "", 0, false)]
    public void A_price_is_read_in_its_currencys_notation(
        string text,
        string currency,
        string symbol,
        decimal price,
        bool symbolFirst
    ) => Assert.Equal((symbol, price, symbolFirst), UtilitiesForWebserviceOffline.SplitPrice(text, currency));

    [Theory]
    [InlineData(0, "0p")]
    [InlineData(59, "1p")]
    [InlineData(3600, "60p")]
    [InlineData(3601, "2h")]
    [InlineData(86399, "24h")]
    [InlineData(86400, "1d")]
    [InlineData(90000, "2d")]
    public void Durations_are_rounded_up(int seconds, string text) =>
        Assert.Equal(text, UtilitiesForWebserviceOffline.FormatDurationForTracking(seconds));

    [Theory]
    [InlineData(-1, "no end date")]
    [InlineData(60, "in 60m")]
    [InlineData(1565, "in 1d:2h:5m")]
    public void A_ban_tells_how_long_it_lasts(int minutes, string text) =>
        Assert.Contains(text, new WSError(WSError.Banned) { timeLeft = minutes }.message);

    [Fact]
    public void A_referrer_keeps_its_sound_pairs_up_to_the_budget()
    {
        var longPairs = string.Join('&', Enumerable.Range(10, 20).Select(key => $"k{key}={new string('v', 49)}"));

        Assert.Equal(
            [new("a", "1")],
            InstallReferrer.ToParameters($"a=1&b=&c&=d&a=2&e={new string('v', 50)}").ToList()
        );
        Assert.Equal(9, InstallReferrer.ToParameters(longPairs).Count);
    }
}
