using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace Vortelin.Engine;

/// <summary>The SVG files below one folder, each parsed once.</summary>
internal sealed class ArtLibrary
{
    private const string SharedName = "shared";
    private const string Extension = ".svg";

    // Listed up front, so that a path in the wrong case is missing on every file system, and none leaves the folder.
    private readonly Dictionary<string, string> locations = [];
    private readonly ConcurrentDictionary<string, ArtFile> files = new();

    public ArtLibrary(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Extension, SearchOption.AllDirectories))
            locations[Path.GetRelativePath(folder, file)[..^Extension.Length].Replace('\\', '/')] = file;
    }

    /// <summary>The paints, classes and shapes that every file may use.</summary>
    public ArtFile? Shared => Read(SharedName);

    /// <summary>The file of that name, or else the symbol of that name in the file named like its folder.</summary>
    public Drawing? Find(ArtPath path)
    {
        var drawing = Read(path.Name) is { IsSheet: false } file
            ? new Drawing(this, file, file.Root, path)
            : FindSymbol(path);
        return drawing is { Exists: true } ? drawing : null;
    }

    /// <summary>The path of every drawing and every symbol, in alphabetical order of the files.</summary>
    public IEnumerable<string> Paths() =>
        locations.Keys.Where(name => name != SharedName).Order(StringComparer.Ordinal).SelectMany(PathsIn);

    private IEnumerable<string> PathsIn(string name)
    {
        if (Read(name) is not { } file)
            return [];
        var symbols = file.Root.Elements("symbol").Select(symbol => $"{name}/{symbol.Text("id")}");
        return file.IsSheet ? symbols : symbols.Prepend(name);
    }

    private Drawing? FindSymbol(ArtPath path)
    {
        var slash = path.Name.LastIndexOf('/');
        if (slash < 0 || Read(path.Name[..slash]) is not { } sheet)
            return null;
        XElement? symbol = sheet.Named[path.Name[(slash + 1)..]].FirstOrDefault(element => element.Is("symbol"));
        return symbol is null ? null : new Drawing(this, sheet, symbol, path);
    }

    private ArtFile? Read(string name)
    {
        if (!locations.TryGetValue(name, out var location))
            return null;
        try
        {
            return files.GetOrAdd(name, _ => new ArtFile(File.ReadAllText(location)));
        }
        catch (XmlException error)
        {
            throw new InvalidDataException($"{name}{Extension}: {error.Message}", error);
        }
    }
}
