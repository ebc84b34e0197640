namespace Vortelin.Game;

/// <summary>
/// The designer tables: JSON files under assets/data, named by their path without ".json". Each is read once in a run,
/// so everyone who asks for a table, or refers to one of its rows, shares the same records. See docs/tables.md.
/// </summary>
public static class Tables
{
    private const string Extension = ".json";

    private static readonly Dictionary<string, TableFile> Files = [];
    private static TableReader reader = new(Open);

    static Tables() => GameLoop.ResetOnShutdown(() => reader = new TableReader(Open));

    /// <summary>What the rows read so far became.</summary>
    internal static IEnumerable<object> Records => reader.Records;

    private static string Folder => AssetFolder.PathOf("data");

    public static bool Exists(string path) => Files.ContainsKey(path) || File.Exists(FileOf(path));

    /// <summary>A whole table ("shop/daily") or one of its rows ("items/general#gold").</summary>
    public static T Load<T>(string reference)
    {
        var (file, node) = reader.Resolve(null, reference);
        return reader.Read(file, node, typeof(T)) is T value
            ? value
            : throw new TableException($"{reference} is empty");
    }

    /// <summary>The paths of the tables directly in a folder, in name order.</summary>
    public static IEnumerable<string> In(string folder) =>
        Directory
            .EnumerateFiles(Path.Combine(Folder, folder), "*" + Extension)
            .Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}")
            .Order(StringComparer.Ordinal);

    /// <summary>Sets the members of one object from all the tables of a folder, each of which gives some of them.</summary>
    public static void FillFrom(string folder, object target)
    {
        var givenBy = new Dictionary<string, string>();
        foreach (var path in In(folder))
        {
            var file = Open(path);
            foreach (var (member, _) in file.Root.AsObject())
            {
                if (!givenBy.TryAdd(member, path))
                    throw new TableException($"\"{member}\" is set by both {givenBy[member]} and {path}");
            }
            reader.Fill(file, file.Root.AsObject(), target);
        }
    }

    /// <summary>Whether a record's row leaves a member out, as do those that it is based on.</summary>
    internal static bool IsLeftOut(object record, string member)
    {
        var (file, row) = reader.SourceOf(record, Files.Values);
        return reader.IsLeftOut(file, row, member);
    }

    /// <summary>The file and row of a record, as mistakes name them.</summary>
    internal static string PlaceOf(object record)
    {
        var (file, row) = reader.SourceOf(record, Files.Values);
        return $"{file.Path}.json at {row.GetPath()}";
    }

    private static string FileOf(string path) => Path.Combine(Folder, path + Extension);

    private static TableFile Open(string path)
    {
        if (Files.TryGetValue(path, out var file))
            return file;
        if (!Exists(path))
            throw new TableException($"There is no table \"{path}\"");
        return Files[path] = new TableFile(path, File.ReadAllText(FileOf(path)));
    }
}
