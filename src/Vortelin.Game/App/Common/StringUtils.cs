/*
 * Writes whole numbers with group separators and no decimals, reading balances from the player
 * data at each call.
 */
namespace Vortelin.Game;

/// <summary>How scores and balances are written for the player.</summary>
public static class StringUtils
{
    /// <summary>
    /// The separators follow the current culture: 1234567 becomes "1,234,567" in US English.
    /// </summary>
    public static string FormatNumberScore(long score) => score.ToString("N0");

    public static string FormatNumberCurrency(long currency) => currency.ToString("N0");

    public static string GetStaminaDisplay() =>
        FormatNumberCurrency(DataManager.Instance.playerData.staminaInfo.stamina);

    public static string GetGoldDisplay() => FormatNumberCurrency(DataManager.Instance.playerData.gold);

    public static string GetDiamondDisplay() => FormatNumberCurrency(DataManager.Instance.playerData.diamond);
}
