using System.Globalization;

namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    private readonly Dictionary<string, string> remembered = (arguments.Text("remembered") ?? "")
        .Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Select(entry => entry.Split('=', 2))
        .ToDictionary(entry => entry[0], entry => entry[1]);

    [Verb(
        "expect PATH ==|!=|<|<=|>|>= VALUE [+|- N]",
        "Checks a value such as save.playerData.gold; VALUE may be a $name."
    )]
    private void Expect(Line line)
    {
        string actual = new GameValue(line[0]).Text;
        string expected = Resolve(line[2]);
        if (line.Words is [_, _, _, var sign, var offset])
            expected = FormattableString.Invariant($"{AsNumber(expected) + AsNumber(sign + Resolve(offset))}");

        int order = (AsNumber(actual), AsNumber(expected)) is ({ } left, { } right)
            ? left.CompareTo(right)
            : string.Compare(actual, expected, StringComparison.OrdinalIgnoreCase);
        bool holds = line[1] switch
        {
            "==" => order == 0,
            "!=" => order != 0,
            "<" => order < 0,
            "<=" => order <= 0,
            ">" => order > 0,
            ">=" => order >= 0,
            _ => throw new PlaytestFailure($"\"{line[1]}\" is no comparison."),
        };
        if (!holds)
            throw session.Failure($"{line[0]} is {actual}, but should be {line[1]} {expected}.");
    }

    [Verb("remember $NAME PATH", "Keeps a value for a later comparison, also across a restart.")]
    private void Remember(Line line) => remembered[line[0]] = new GameValue(line[1]).Text;

    [Verb("set PATH VALUE", "Changes a value directly: a cheat, to get to the part under test.")]
    private void Set(Line line) => new GameValue(line[0]).Set(Resolve(line[1]));

    [Verb("print PATH", "Prints a value.")]
    private void Print(Line line) => Console.WriteLine($"{line[0]} = {new GameValue(line[0]).Text}");

    private static double? AsNumber(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number : null;

    private string Resolve(string word) => remembered.GetValueOrDefault(word, word);
}
