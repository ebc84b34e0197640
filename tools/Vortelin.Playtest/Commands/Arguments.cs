/*
 * Sorts the command line into plain words and named options once, in the constructor; commands
 * then read words by position and options by name. Misuse ends in a PlaytestFailure, during
 * parsing if an option lacks its value, and on reading if a number, zone or word is no good.
 * CheckOptions holds the option names against a command's usage text, so that text decides what is
 * accepted.
 */
using System.Globalization;

namespace Vortelin.Playtest;

/// <summary>What follows the verb: plain words, "--name value" options and a few switches without a value.</summary>
internal sealed class Arguments
{
    /// <summary>
    /// A name missing here is taken for an option with a value and swallows the next word: without
    /// "still", "--still forest" would store forest and leave no plain word.
    /// </summary>
    private static readonly string[] Switches =
    [
        "battles",
        "by-hand",
        "casual",
        "coverage",
        "dev",
        "every-tap",
        "invulnerable",
        "novice",
        "played",
        "regular",
        "still",
        "window",
        "verbose",
    ];

    /// <summary>What the tool tells further processes of its own.</summary>
    private static readonly string[] Internal =
    [
        "diary",
        "from-step",
        "played",
        "remembered",
        "share",
        "time-start",
        "victim",
    ];

    private readonly Dictionary<string, string> options = [];

    public Arguments(params string[] arguments)
    {
        var remaining = new Queue<string>(arguments);
        while (remaining.TryDequeue(out string? word))
        {
            // Two dashes make an option, so "-5" is a plain word. An option given twice keeps its
            // later value.
            if (word is not ['-', '-', .. var name])
                Words.Add(word);
            else if (Switches.Contains(name))
                options[name] = "";
            else
                options[name] = remaining.TryDequeue(out string? value) ? value : throw Misuse($"{word} needs a value");
        }
    }

    public List<string> Words { get; } = [];

    /// <summary>The device's time zone, by its IANA name.</summary>
    public TimeZoneInfo Zone
    {
        get
        {
            if (Text("zone") is not { } name)
                return TimeZoneInfo.Utc;
            return TimeZoneInfo.TryFindSystemTimeZoneById(name, out var zone)
                ? zone
                : throw Misuse($"--zone takes a name like Asia/Shanghai, not {name}");
        }
    }

    /// <summary>An option that nothing reads would leave a run shorter or easier than it looks.</summary>
    public void CheckOptions(string usage)
    {
        // Splitting at blanks and brackets leaves "--minutes" of "[--minutes N]" as a word of its
        // own, so names have to match whole. Names in Internal pass without being in the usage.
        var known = usage.Split([' ', '[', ']']);
        if (options.Keys.Except(Internal).FirstOrDefault(name => !known.Contains($"--{name}")) is { } unknown)
            throw Misuse($"there is no --{unknown} here");
    }

    public bool Has(string name) => options.ContainsKey(name);

    public string? Text(string name) => options.GetValueOrDefault(name);

    /// <summary>
    /// The fallback is only for an option that was not given; text that is no whole number fails
    /// instead.
    /// </summary>
    public int Number(string name, int fallback)
    {
        if (Text(name) is not { } text)
            return fallback;
        return int.TryParse(text, CultureInfo.InvariantCulture, out int number)
            ? number
            : throw Misuse($"--{name} takes a whole number");
    }

    public string Word(int index, string meaning) =>
        Words.ElementAtOrDefault(index) ?? throw Misuse($"{meaning} is missing");

    private static PlaytestFailure Misuse(string problem) => new($"{problem}; see playtest --help.");
}
