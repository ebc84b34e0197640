/*
 * Resolves paths against the parent of the asset folder and lists the code, tables and drawings
 * found there.
 */
namespace Vortelin.Playtest;

/// <summary>Paths within the source tree.</summary>
internal static class Repository
{
    public static string PathOf(string relativePath) =>
        Path.GetFullPath(Path.Combine(AssetFolder.Root, "..", relativePath));

    /// <summary>The files of the game's code and of its tables.</summary>
    public static IEnumerable<string> CodeAndTables() =>
        FilesIn("src", "*.cs").Concat(FilesIn("assets/data", "*.json"));

    public static IEnumerable<string> Drawings() => FilesIn("assets/art", "*.svg");

    /// <summary>
    /// Searches all subfolders but drops files with a folder named exactly "obj" in their path,
    /// which holds build output. A missing folder gives an empty list, not an exception.
    /// </summary>
    private static IEnumerable<string> FilesIn(string folder, string pattern) =>
        Directory.Exists(PathOf(folder))
            ? Directory
                .EnumerateFiles(PathOf(folder), pattern, SearchOption.AllDirectories)
                .Where(file => !file.Split(Path.DirectorySeparatorChar).Contains("obj"))
            : [];
}
