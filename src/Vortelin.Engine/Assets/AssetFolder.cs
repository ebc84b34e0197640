namespace Vortelin.Engine;

/// <summary>Finds the "assets" folder: beside the program when published, else further up in the source tree.</summary>
public static class AssetFolder
{
    public static string Root { get; } = Locate();

    /// <summary>The full path of a file or folder given relative to the assets, such as "text/en-US".</summary>
    public static string PathOf(string relativePath) => Path.Combine(Root, relativePath);

    private static string Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var candidate = Path.Combine(folder.FullName, "assets");
            if (Directory.Exists(Path.Combine(candidate, "text")))
                return candidate;
        }
        throw new DirectoryNotFoundException($"There is no assets folder at or above {AppContext.BaseDirectory}.");
    }
}
