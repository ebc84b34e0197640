/*
 * Compares the build's own version code with remotely configured ones to tell whether an update is
 * forced or merely available.
 */
using System.Globalization;

namespace Vortelin.Game;

/// <summary>Which builds of the game are current, as the remote configuration tells it.</summary>
public class VersionInfoData
{
    public const string fullVersionCode = "90200";

    public string? minimumRequiredVersion;
    public string? newestVersion;
    public List<string>? buggyVersions;

    public bool ForcesUpdate => IsNewer(minimumRequiredVersion) || buggyVersions?.Contains(fullVersionCode) == true;

    public bool HasNewerVersion => IsNewer(newestVersion);

    /// <summary>
    /// Null, empty or non-numeric codes count as not newer, as does an equal 90200.
    /// </summary>
    private static bool IsNewer(string? code) =>
        long.TryParse(code, CultureInfo.InvariantCulture, out var number)
        && number > long.Parse(fullVersionCode, CultureInfo.InvariantCulture);
}
