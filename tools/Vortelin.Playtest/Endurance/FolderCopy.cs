namespace Vortelin.Playtest;

/// <summary>The files and the time of a closed game, from which any number of further runs can start.</summary>
internal sealed class FolderCopy(Session source)
{
    private readonly DateTime time = source.Clock.UtcNow;

    /// <summary>By their path within the data folder, in a fixed order. The logs are left out.</summary>
    public SortedDictionary<string, byte[]> Files { get; } =
        new(
            Directory
                .GetFiles(source.Host.DataFolder, "*", SearchOption.AllDirectories)
                .Where(file => Path.GetExtension(file) is not (".log" or ".lock"))
                .ToDictionary(file => Path.GetRelativePath(source.Host.DataFolder, file), File.ReadAllBytes),
            StringComparer.Ordinal
        );

    /// <summary>A session on a folder of its own with these files. Its game is not started yet.</summary>
    public Session Resume(int seed)
    {
        var session = new Session(new Arguments(), seed);
        session.Clock.Move(time - session.Clock.UtcNow);
        foreach (var (name, content) in Files)
        {
            var path = Path.Combine(session.Host.DataFolder, name);
            new FileInfo(path).Directory?.Create();
            File.WriteAllBytes(path, content);
        }
        return session;
    }
}
