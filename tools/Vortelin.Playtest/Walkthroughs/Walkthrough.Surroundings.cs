/*
 * Verbs for what lies around the game: its clock, window focus, files, restarts, and what is
 * reported to whoever runs the script. The file verbs work in the data folder of the session's
 * host, and writing and deleting go through InDataFolder, which makes sure that the folder exists.
 */
using System.Globalization;

namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    /// <summary>
    /// The folder named by the option, or else one in the system's temporary folder.
    /// </summary>
    private string ShotFolder => arguments.Text("shots") ?? Path.Combine(Path.GetTempPath(), "vortelin-shots");

    /// <summary>
    /// The last letter is the unit and all before it a signed number: "-90m" is one minute times
    /// -90, an hour and a half back. Fractions take a point in any language, as in "1.5h".
    /// </summary>
    [Verb("clock AMOUNT", "Moves the clock by so many s, m, h or d, as in +2d or -90m.")]
    private void MoveClock(Line line)
    {
        var unit = line[0][^1] switch
        {
            's' => TimeSpan.FromSeconds(1),
            'm' => TimeSpan.FromMinutes(1),
            'h' => TimeSpan.FromHours(1),
            'd' => TimeSpan.FromDays(1),
            _ => throw new PlaytestFailure($"\"{line[0]}\" does not end in s, m, h or d."),
        };
        session.Clock.Move(unit * double.Parse(line[0][..^1], CultureInfo.InvariantCulture));
        // Lets the game run a step at the new time before the next verb looks at it.
        session.Step();
    }

    [Verb("leave SECONDS", "Takes the focus from the window, and gives it back.")]
    private void Leave(Line line) => session.Leave(TimeSpan.FromSeconds(line.Number(0)));

    [Verb("quit", "Closes the game, so that its files can be changed before a \"restart\".")]
    private void Quit(Line line) => session.QuitGame();

    [Verb("file NAME 'TEXT'", "Writes a file in the data folder.")]
    private void WriteFile(Line line) => File.WriteAllText(InDataFolder(line[0]), line[1]);

    /// <summary>
    /// A file that isn't there is no error, but File.Delete would throw if the folder were missing,
    /// which InDataFolder prevents.
    /// </summary>
    [Verb("delete NAME", "Deletes a file in the data folder.")]
    private void DeleteFile(Line line) => File.Delete(InDataFolder(line[0]));

    /// <summary>
    /// The option is checked first, so a walkthrough can keep its shots in place and write no
    /// pictures in an ordinary run.
    /// </summary>
    [Verb("shot NAME", "Saves NAME.png in the folder given with --shots; without that option it does nothing.")]
    private void Shot(Line line)
    {
        if (arguments.Has("shots"))
            Screenshot.Save(Path.Combine(ShotFolder, $"{line[0]}.png"));
    }

    [Verb("list", "Prints the texts on the screen and what can be tapped.")]
    private void List(Line line) => Console.WriteLine(ScreenReport.Describe());

    /// <summary>
    /// Creates the folder when needed, so a file can be put there before the game has made it.
    /// </summary>
    private string InDataFolder(string name) =>
        Path.Combine(Directory.CreateDirectory(session.Host.DataFolder).FullName, name);

    [Verb("dev", "Starts the game with the developer tools.")]
    private void StartAsDeveloper(Line line) => session.RestartAsDeveloper();

    /// <summary>
    /// Builds the path itself instead of using InDataFolder, so that checking doesn't create the
    /// folder. It looks once and doesn't wait for the file.
    /// </summary>
    [Verb("expect-file NAME", "Checks that the data folder has a file.")]
    private void ExpectFile(Line line)
    {
        if (!File.Exists(Path.Combine(session.Host.DataFolder, line[0])))
            throw session.Failure($"There is no file {line[0]}.");
    }
}
