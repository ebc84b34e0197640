using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Every drawing can be read and painted, and a creature at each of its stages.</summary>
internal sealed partial class ArtCheck : ContentCheck
{
    private const int LastStage = 7;

    public override string Run()
    {
        List<string> paths = [.. Sprite.AllPaths];
        foreach (var path in paths)
            Log.Guard(() => Sprite.Load(path)?.Check());
        foreach (var creature in paths.Where(path => path.StartsWith("Creatures/", StringComparison.Ordinal)))
            for (var stage = 2; stage <= LastStage; stage++)
            {
                var path = $"{creature}?stage={stage}";
                Log.Guard(() => Sprite.Load(path)?.Check());
            }

        FindUnknownAttributes();
        return $"{paths.Count} drawings";
    }

    /// <summary>Those that the code never asks for, as a misspelled one would just do nothing.</summary>
    private static void FindUnknownAttributes()
    {
        var code = string.Concat(
            Repository.CodeAndTables().Where(file => file.EndsWith(".cs")).Select(File.ReadAllText)
        );
        foreach (var file in Repository.Drawings())
        {
            var names = DataAttribute().Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value);
            foreach (var name in names.Distinct())
            {
                if (!code.Contains($"\"data-{name}\"") && !code.Contains($"\"{name}\""))
                    Report($"{Path.GetFileName(file)} has data-{name}, which nothing reads. Is it misspelled?");
            }
        }
    }

    /// <summary>Views have names of their own.</summary>
    [GeneratedRegex(@"\sdata-(?!view-)([\w-]+)=")]
    private static partial Regex DataAttribute();
}
