namespace Vortelin.Platform;

/// <summary>Where the save, the settings and the logs live.</summary>
public static class DataFolder
{
    /// <summary>The environment variable that moves the folder.</summary>
    public const string Variable = "VORTELIN_DATA";

    /// <summary>The folder that a setting names: relative to the data folder, or to the player's own after a "~".</summary>
    public static string Resolve(string dataFolder, string path) =>
        path == "~"
        || path.StartsWith("~/", StringComparison.Ordinal)
        || path.StartsWith("~\\", StringComparison.Ordinal)
            ? Path.Join(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), path[1..])
            : Path.Combine(dataFolder, path);

    /// <summary>The folder that a player names at the start. Only a shell would know what a "~" means.</summary>
    public static string Named(string path) => Path.GetFullPath(Resolve(Environment.CurrentDirectory, path));

    public static string Default =>
        Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } chosen
            ? Named(chosen)
            : Path.Combine(
                Environment.GetFolderPath(
                    Environment.SpecialFolder.LocalApplicationData,
                    Environment.SpecialFolderOption.DoNotVerify
                ),
                "Vortelin"
            );
}
