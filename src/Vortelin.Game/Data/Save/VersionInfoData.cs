namespace Vortelin.Game;

/// <summary>Which versions of the game the service still accepts.</summary>
public class VersionInfoData
{
    /// <summary>This build's version code.</summary>
    public const string fullVersionCode = "90200";

    public string minimumRequiredVersion = "";
    public string newestVersion = "";
    public List<string> buggyVersions = [];
}
