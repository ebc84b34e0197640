/*
 * Runs a script line by line: Play and PlayBeginning pass each line to Do, which finds the verb's
 * method by name, starts the game if the verb needs it and calls the method. At a restart Play
 * stops and leaves the remaining lines to a child process, which gets the session's state as
 * command-line options. PlayBeginning instead quits the game and carries on in the same process.
 */
using System.Diagnostics;
using System.Reflection;

namespace Vortelin.Playtest;

/// <summary>Plays a script of player input and expectations. Its verbs are the methods marked <see cref="VerbAttribute"/>.</summary>
internal sealed partial class Walkthrough(Session session, Arguments arguments)
{
    /// <summary>
    /// A verb is found by reflection, so its method must be a non-public instance method. Two verbs
    /// of the same name would throw here.
    /// </summary>
    private static readonly Dictionary<string, MethodInfo> Verbs = typeof(Walkthrough)
        .GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
        .SelectMany(method => method.GetCustomAttributes<VerbAttribute>(), (method, verb) => (verb.Name, method))
        .ToDictionary();

    /// <summary>Verbs that prepare the data folder; the game starts at the first step that is none of these.</summary>
    private static readonly string[] Preparations = ["file", "delete", "quit", "dev"];

    public static string Manual =>
        string.Join('\n', Verbs.Values.Select(method => method.GetCustomAttribute<VerbAttribute>()));

    /// <summary>Plays a walkthrough. After a "restart" the rest of it runs in a new process.</summary>
    public void Play(string nameOrFile)
    {
        if (arguments.Has("every-tap"))
            session.Tapping += () =>
                Screenshot.Save(Path.Combine(ShotFolder, $"{session.Clock.UtcNow:MMdd-HHmmss-f}.png"));
        // Numbering before skipping keeps the index absolute: started from step 5, a restart at
        // index 7 continues from step 8.
        foreach (var (index, line) in Line.ReadAll(nameOrFile).Index().Skip(arguments.Number("from-step", 0)))
        {
            if (line.Verb == "restart")
            {
                ContinueInNewProcess(nameOrFile, index + 1);
                return;
            }
            try
            {
                Do(line);
            }
            catch (PlaytestFailure failure)
            {
                throw new PlaytestFailure($"{line}\n{failure.Message}\n{SaveLastPicture()}");
            }
        }
    }

    /// <summary>Plays the first steps of a walkthrough, restarting within this process.</summary>
    public void PlayBeginning(IEnumerable<Line> lines)
    {
        foreach (var line in lines)
        {
            // The game is only quit here; Do starts it again when a later step needs it.
            if (line.Verb != "restart")
                Do(line);
            else if (session.IsStarted)
                session.QuitGame();
        }
    }

    private void Do(Line line)
    {
        if (arguments.Has("verbose"))
            Console.WriteLine($"[{Time.RealNow:0.00}] {line}");
        if (!Verbs.TryGetValue(line.Verb, out var verb))
            throw new PlaytestFailure($"There is no verb \"{line.Verb}\"; \"playtest verbs\" lists them.");
        if (!session.IsStarted && !Preparations.Contains(line.Verb))
            session.StartGame().Step();
        // The method must take one Line and return nothing. Unlike MethodInfo.Invoke, a delegate
        // lets a PlaytestFailure through unwrapped, so the catch in Play sees it.
        verb.CreateDelegate<Action<Line>>(this)(line);
    }

    private void ContinueInNewProcess(string nameOrFile, int nextStep)
    {
        // The game has to quit before the new process opens the same data folder.
        if (session.IsStarted)
            session.QuitGame();

        // The remembered entries are joined in the form that the field's initializer splits again,
        // so a name must not contain = and a value no line break.
        var options = new Dictionary<string, string?>
        {
            ["from-step"] = $"{nextStep}",
            ["data-dir"] = session.Host.DataFolder,
            ["seed"] = $"{session.Host.Seed + 1}",
            ["clock"] = $"{session.Clock.UtcNow:O}",
            ["zone"] = session.Clock.Zone.Id,
            ["remembered"] = string.Join('\n', remembered.Select(entry => $"{entry.Key}={entry.Value}")),
        };
        if (arguments.Has("shots"))
            options["shots"] = ShotFolder;
        // Words go over as a list, so spaces and line breaks in a value need no quoting. Switches
        // are added only if this process has them.
        string[] words =
        [
            typeof(Walkthrough).Assembly.Location,
            "run",
            nameOrFile,
            .. options.SelectMany(option => new[] { $"--{option.Key}", option.Value ?? "" }),
            .. new[] { "window", "verbose", "every-tap" }.Where(arguments.Has).Select(name => $"--{name}"),
        ];
        using var process = Process.Start("dotnet", words);
        // Waiting lets a failure travel back: with several restarts the processes nest, and each
        // one fails if its child did.
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new PlaytestFailure($"{nameOrFile} went wrong after its restart.");
    }

    private string SaveLastPicture()
    {
        // The process id keeps pictures from nested processes apart when they share a folder.
        var file = Path.Combine(ShotFolder, $"failure-{Environment.ProcessId}.png");
        Screenshot.Save(file);
        return $"Picture: {file}";
    }
}
