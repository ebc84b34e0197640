using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// Every text key, sprite path, resource path and sound that the code or a table spells out exists. A quoted word
/// counts as a key or path when it starts with the same folder as some real one.
/// </summary>
internal sealed partial class ReferenceCheck : ContentCheck
{
    public override string Run()
    {
        List<string> known = [.. Loc.DefaultTexts.Keys, .. Sprite.AllPaths, .. Catalog.All.Keys];
        HashSet<string> folders = ["Sprites", "Prefabs", .. known.Select(path => path.Split('/')[0])];

        var references = 0;
        foreach (var file in Repository.CodeAndTables())
        {
            var source = File.ReadAllText(file);
            foreach (var path in Captures(QuotedPath(), source).Where(path => folders.Contains(path.Split('/')[0])))
            {
                references++;
                if (!Exists(path) && !known.Exists(other => other.StartsWith($"{path}/", StringComparison.Ordinal)))
                    Log.Missing($"text, sprite or resource, named in {Path.GetFileName(file)},", path);
            }
            foreach (var path in Captures(PaintedSprite(), source))
                Sprite.Load(path)?.Check();
            foreach (var key in Captures(TermInATable(), source).Where(key => !Loc.Has(key)))
                Log.Missing($"text, named in {Path.GetFileName(file)},", key);
            foreach (var key in Captures(VideoTerm(), source).Where(key => !Loc.Has($"{key}_Spared")))
                Log.Missing("text, for riders who are spared the video,", $"{key}_Spared");
            foreach (var sound in Captures(PlayedSound(), source).Where(sound => SoundLibrary.Find(sound) is null))
                Log.Missing($"sound, named in {Path.GetFileName(file)},", sound);
        }
        return $"{references} references";
    }

    private static bool Exists(string path) =>
        Loc.Has(path) || Catalog.All.ContainsKey(path) || Sprite.Find(path) is not null;

    private static IEnumerable<string> Captures(Regex pattern, string source) =>
        pattern.Matches(source).Select(match => match.Groups[1].Value).Distinct();

    /// <summary>Leaves out the beginnings of paths: those that end in "_" or "/", or that something is added to.</summary>
    [GeneratedRegex(
        """
            "([A-Z]\w*/[\w/ ]*[A-Za-z0-9])(?:[?#][^"]*)?"(?!\s*\+)
            """
    )]
    private static partial Regex QuotedPath();

    /// <summary>With a palette, a stage or a view, which must exist too.</summary>
    [GeneratedRegex(
        """
            "([A-Z]\w*/[\w/]+\?[^"{]+)"
            """
    )]
    private static partial Regex PaintedSprite();

    [GeneratedRegex("Term\": \"([^\"]+)\"")]
    private static partial Regex TermInATable();

    /// <summary>The keys of texts about watching a video; see <see cref="VideoWords"/>.</summary>
    [GeneratedRegex("(?:VideoWords\\.KeyFor|ForVideo|AdControl)\\(\\s*\"([^\"]+)\"")]
    private static partial Regex VideoTerm();

    /// <summary>Played at once, or kept until then in a member or table field with a name such as "sfxMove".</summary>
    [GeneratedRegex(
        """(?:(?:Sound\.Play|PlaySound|PlayMusic|PlayGunShoot)\(|(?:[sS]fx|[sS]ound|audioClip)\w*(?: =|":) )"(\w+)"(?!\s*\+)"""
    )]
    private static partial Regex PlayedSound();
}
