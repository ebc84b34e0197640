namespace Vortelin.Playtest;

/// <summary>One pass of "playtest check", run in a booted game. It reports each fault through the <see cref="Log"/>.</summary>
internal abstract class ContentCheck
{
    /// <summary>The seconds after which the services and tables are there.</summary>
    public const float BootTime = 2;

    /// <returns>A line that says how much was checked.</returns>
    public abstract string Run();

    protected static void Report(string fault) => Log.Exception(new InvalidDataException(fault), "Content");

    protected static void FindTexts(params string[] keys)
    {
        foreach (var key in keys.Where(key => !Loc.Has(key)))
            Log.Missing("text", key);
    }

    protected static void FindPicture(string path)
    {
        if (Sprite.Find(path) is { } picture)
            picture.Check();
        else
            Log.Missing("picture", path);
    }

    /// <param name="lines">How the lines begin.</param>
    protected static void FindInBestiary(IEnumerable<string> lines)
    {
        var bestiary = File.ReadAllText(Repository.PathOf("docs/bestiary.md"));
        foreach (var line in lines.Where(line => !bestiary.Contains($"\n| {line} |")))
            Log.Missing("line in docs/bestiary.md", line);
    }
}
