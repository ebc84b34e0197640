namespace Vortelin.Playtest;

/// <summary>Paths within the source tree.</summary>
internal static class Repository
{
    public static string PathOf(string relativePath) =>
        Path.GetFullPath(Path.Combine(AssetFolder.Root, "..", relativePath));
}
