/*
 * Turns the program's arguments into an immutable record of what was asked for. Parse takes one
 * option off the front, parses the rest by calling itself, and sets its own property on a copy of
 * that result.
 */
namespace Vortelin.Desktop;

/// <summary>What the game was started with.</summary>
internal sealed record CommandLine
{
    public const string Help = """
        Vortelin, a shoot-'em-up with mounts and pets.

        Usage: Vortelin [options]
          --data-dir FOLDER   keep the save and the settings there, not in your user folder
          --dev               offer the developer tools
          --version           print the version
          --help              print this

        Drag with the mouse to fly. The wheel scrolls, Escape goes back, F11 switches full screen.
        """;

    public string DataFolder { get; init; } = Platform.DataFolder.Default;

    public bool WantsHelp { get; init; }

    public bool WantsVersion { get; init; }
    public bool IsDeveloper { get; init; }

    /// <summary>What is wrong with the arguments, if anything.</summary>
    public string? Mistake { get; init; }

    /// <summary>
    /// The leftmost option is applied last, so of two --data-dir options the first wins. A mistake
    /// ends the parsing: for "--dev --x --help", IsDeveloper and Mistake are set but WantsHelp
    /// stays false. An empty folder name fails the fourth pattern and falls through to the mistake
    /// below it.
    /// </summary>
    public static CommandLine Parse(ReadOnlySpan<string> arguments) =>
        arguments switch
        {
            [] => new CommandLine(),
            ["--help" or "-h", .. var rest] => Parse(rest) with { WantsHelp = true },
            ["--dev", .. var rest] => Parse(rest) with { IsDeveloper = true },
            ["--version", .. var rest] => Parse(rest) with { WantsVersion = true },
            ["--data-dir", not "" and var folder, .. var rest] => Parse(rest) with
            {
                DataFolder = Platform.DataFolder.Named(folder),
            },
            ["--data-dir", ..] => new CommandLine { Mistake = "--data-dir needs a folder." },
            [var unknown, ..] => new CommandLine { Mistake = $"There is no option {unknown}; --help lists them." },
        };
}
