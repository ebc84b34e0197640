namespace Vortelin.Engine;

public sealed partial class Sprite
{
    private static readonly ArtLibrary GameArt = new(AssetFolder.PathOf("art"));

    // Sprites never change, so they outlive a game; what a path stands for does not.
    private static readonly Dictionary<(ArtLibrary, ArtPath), Sprite> Loaded = [];
    private static readonly Dictionary<string, Sprite> ByPath = [];
    private static readonly Dictionary<string, string> Aliases = [];
    private static readonly List<(string Prefix, Func<string, string?> Resolve)> Families = [];

    static Sprite() =>
        GameLoop.ResetOnShutdown(() =>
        {
            ByPath.Clear();
            Aliases.Clear();
            Families.Clear();
            Library = GameArt;
        });

    /// <summary>The path of every drawing and every symbol of a sheet.</summary>
    public static IEnumerable<string> AllPaths => Library.Paths();

    internal static ArtLibrary Library { get; set; } = GameArt;

    /// <summary>The sprite at a path (see docs/art.md); when there is none, null, and it is reported as missing.</summary>
    public static Sprite? Load(string path)
    {
        var sprite = Find(path);
        if (sprite is null)
            Log.Missing("sprite", path);
        return sprite;
    }

    /// <summary>The sprite at a path, or null: for callers to whom its absence is no fault.</summary>
    public static Sprite? Find(string path)
    {
        if (ByPath.TryGetValue(path, out var sprite))
            return sprite;

        sprite = ArtPath.Parse(Resolve(path)) is { } artPath ? Find(artPath) : null;
        if (sprite is not null)
            ByPath[path] = sprite;
        return sprite;
    }

    /// <summary>Lets one path stand for another.</summary>
    public static void Alias(string path, string target) => Aliases[path] = target;

    /// <summary>Lets every path with a prefix stand for another, worked out from the rest; null declines.</summary>
    public static void AliasFamily(string prefix, Func<string, string?> resolve) => Families.Add((prefix, resolve));

    /// <summary>Interprets the drawing and its pieces now, and logs what is wrong with them. For the content check.</summary>
    public void Check()
    {
        Log.Guard(Source.Prepare);
        foreach (var piece in Pieces)
            piece.Sprite.Check();
    }

    private static string Resolve(string path)
    {
        if (Aliases.TryGetValue(path, out var target))
            return target;

        foreach (var (prefix, resolve) in Families)
        {
            if (path.StartsWith(prefix, StringComparison.Ordinal) && resolve(path[prefix.Length..]) is { } member)
                return member;
        }
        return path;
    }

    private static Sprite? Find(ArtPath path)
    {
        if (Loaded.TryGetValue((Library, path), out var sprite))
            return sprite;

        try
        {
            if (Library.Find(path) is not { } drawing)
                return null;
            sprite = Loaded[(Library, path)] = new Sprite(path.ToString(), new SvgSource(drawing));
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            Log.Exception(error, $"Sprite {path}");
            return null;
        }

        if (GameLoop.Host.HasWindow)
            SpriteWarmUp.Add(sprite.Source);
        return sprite;
    }
}
