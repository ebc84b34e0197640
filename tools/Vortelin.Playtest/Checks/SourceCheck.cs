using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// The rules take the time from <see cref="DateTimeHelper"/> and chance from <see cref="Rng"/>. With the system's own, a clock
/// set wrong would pay twice, and a seed would not repeat a run.
/// </summary>
internal sealed partial class SourceCheck : ContentCheck
{
    private static readonly string[] Projects = ["src/Vortelin.Engine", "src/Vortelin.Game", "src/Vortelin.Content"];

    public override string Run()
    {
        var files = Repository.CodeAndTables().Where(IsOfTheGame).ToList();
        foreach (var file in files)
        {
            if (SystemCall().Match(File.ReadAllText(file)) is { Success: true } call)
                Report($"{Path.GetFileName(file)} asks the system: {call}. Take DateTimeHelper or Rng.");
        }
        return $"{files.Count} files of code";
    }

    private static bool IsOfTheGame(string file) =>
        file.EndsWith(".cs", StringComparison.Ordinal)
        && Projects.Any(project => file.StartsWith(Repository.PathOf(project), StringComparison.Ordinal));

    [GeneratedRegex(@"\bDateTime(?:Offset)?\.(?:Now|UtcNow|Today)\b|\bRandom\.Shared\b|\bnew Random\(")]
    private static partial Regex SystemCall();
}
