/*
 * Lets a walkthrough check, remember, change and print game values by path. Expect and Until both
 * compare through Holds, which gets the left side from Read, while Resolve turns the right side
 * into text beforehand. Remembered values sit in one dictionary that outlives a restart, because
 * the next process receives it as an argument.
 */
using System.Globalization;

namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    private const int MostRounds = 60;

    /// <summary>
    /// Each entry is split at its first = only, so "$a=b=c" gives $a the value "b=c". A repeated
    /// name throws here.
    /// </summary>
    private readonly Dictionary<string, string> remembered = (arguments.Text("remembered") ?? "")
        .Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Select(entry => entry.Split('=', 2))
        .ToDictionary(entry => entry[0], entry => entry[1]);

    [Verb(
        "expect PATH ==|!=|<|<=|>|>= VALUE [+|- N]",
        "Checks a value such as save.playerData.gold; either side may be a $name."
    )]
    private void Expect(Line line)
    {
        var expected = Resolve(line[2]);
        // The sign is joined to the offset before parsing: with $gold at 100, "$gold - 20" becomes
        // 100 + -20 = 80.
        if (line.Words is [_, _, _, var sign, var offset])
            expected = FormattableString.Invariant($"{AsNumber(expected) + AsNumber(sign + Resolve(offset))}");
        if (!Holds(line, expected))
            throw session.Failure($"{line[0]} is {Read(line[0])}, but should be {line[1]} {expected}.");
    }

    [Verb("until PATH ==|!=|<|<=|>|>= VALUE STEP", "Does a step as often as it takes.")]
    private void Until(Line line)
    {
        // The test comes before the step, so a value that already fits takes no step, and success
        // on the 60th still counts.
        for (var round = 0; !Holds(line, Resolve(line[2])); round++)
        {
            if (round == MostRounds)
                throw session.Failure($"{line[0]} is still {Read(line[0])} after {round} rounds.");
            Do(line.From(3));
        }
    }

    /// <summary>Compares the value that a line begins with by the sign that follows it.</summary>
    private bool Holds(Line line, string expected)
    {
        var actual = Read(line[0]);
        // Two numbers compare by size, so 9 is less than 10, which text order would reverse.
        // Otherwise case is ignored, so "True" equals "true".
        int order = (AsNumber(actual), AsNumber(expected)) is ({ } left, { } right)
            ? left.CompareTo(right)
            : string.Compare(actual, expected, StringComparison.OrdinalIgnoreCase);
        return line[1] switch
        {
            "==" => order == 0,
            "!=" => order != 0,
            "<" => order < 0,
            "<=" => order <= 0,
            ">" => order > 0,
            ">=" => order >= 0,
            _ => throw new PlaytestFailure($"\"{line[1]}\" is no comparison."),
        };
    }

    /// <summary>
    /// The key keeps its $, which is how Read and Resolve find it again.
    /// </summary>
    [Verb("remember $NAME PATH", "Keeps a value for a later comparison, also across a restart.")]
    private void Remember(Line line) => remembered[line[0]] = new GameValue(line[1]).Text;

    [Verb("set PATH VALUE", "Changes a value directly: a cheat, to get to the part under test.")]
    private void Set(Line line) => new GameValue(line[0]).Set(Resolve(line[1]));

    [Verb("print PATH", "Prints a value.")]
    private void Print(Line line) => Console.WriteLine($"{line[0]} = {Read(line[0])}");

    private static double? AsNumber(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number : null;

    private string Read(string path) => remembered.GetValueOrDefault(path) ?? new GameValue(path).Text;

    /// <summary>
    /// An unknown $name fails here instead of being compared as plain text. Other words are taken
    /// literally, not read as paths.
    /// </summary>
    private string Resolve(string word) =>
        remembered.TryGetValue(word, out var value) ? value
        : word.StartsWith('$') ? throw new PlaytestFailure($"Nothing has remembered {word}.")
        : word;
}
