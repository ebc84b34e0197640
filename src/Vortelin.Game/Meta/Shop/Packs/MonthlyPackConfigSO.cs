/*
 * Holds the reward lines of both monthly cards and the one run length they share; MonthlyPackData
 * reads the two card fields directly when it sums the benefits again.
 */
namespace Vortelin.Game;

/// <summary>The two monthly cards.</summary>
public class MonthlyPackConfigSO
{
    /// <summary>Days that one purchase runs for.</summary>
    public int expirationDays;
    public MonthlyPackConfigData monthlyPackConfigData = new();
    public MonthlyPackConfigData superMonthlyPackConfigData = new();

    public int GetExpirationDays() => expirationDays;

    public MonthlyPackConfigData GetMonthlyPackData() => monthlyPackConfigData;

    public MonthlyPackConfigData GetSuperMonthlyPackData() => superMonthlyPackConfigData;
}
