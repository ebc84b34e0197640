using System.Globalization;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>One step of a walkthrough: a verb and its words. Double quotes keep a text with blanks together.</summary>
internal sealed partial record Line(string Place, string Verb, string[] Words)
{
    public string this[int index] =>
        index < Words.Length ? Words[index] : throw new PlaytestFailure($"\"{Verb}\" needs more words.");

    /// <summary>The steps of a file, with those of the walkthroughs that it includes in their places.</summary>
    public static IEnumerable<Line> ReadAll(string nameOrFile)
    {
        string file = File.Exists(nameOrFile) ? nameOrFile : Repository.PathOf($"tests/walkthroughs/{nameOrFile}.play");
        if (!File.Exists(file))
            throw new PlaytestFailure($"There is no walkthrough \"{nameOrFile}\".");

        return File.ReadLines(file)
            .Select((text, index) => Parse($"{Path.GetFileName(file)}:{index + 1}", text))
            .OfType<Line>()
            .SelectMany(line => line.Verb == "include" ? ReadAll(line[0]) : [line]);
    }

    public float Number(int index) =>
        float.TryParse(this[index], CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new PlaytestFailure($"\"{this[index]}\" is not a number.");

    public Vector2 Point(int index) => new(Number(index), Number(index + 1));

    /// <summary>The number after a keyword, as in "within 60".</summary>
    public float NumberAfter(string keyword, float fallback) =>
        Array.IndexOf(Words, keyword) is >= 0 and var index ? Number(index + 1) : fallback;

    /// <summary>The words from an index on, read as a step of their own.</summary>
    public Line From(int index) => new(Place, this[index], Words[(index + 1)..]);

    public override string ToString() => $"{Place}: {Verb} {string.Join(' ', Words)}";

    private static Line? Parse(string place, string text)
    {
        if (text.TrimStart() is "" or ['#', ..])
            return null;
        string[] words = [.. Word().Matches(text).Select(match => match.Groups["word"].Value)];
        return new Line(place, words[0], words[1..]);
    }

    [GeneratedRegex(
        """
            "(?<word>[^"]*)"|'(?<word>[^']*)'|(?<word>\S+)
            """
    )]
    private static partial Regex Word();
}
