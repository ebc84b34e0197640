using Vortelin.Game;
using Vortelin.Platform;

namespace Vortelin.Desktop;

/// <summary>Starts the game in its window.</summary>
internal static class Program
{
    private const int Failed = 1;
    private const int Misused = 2;

    private static int Main(string[] arguments)
    {
        Terminal.Connect();
        var options = CommandLine.Parse(arguments);
        if (options.Mistake is { } mistake)
            return Refuse(mistake, Misused);
        if (options.WantsHelp || options.WantsVersion)
        {
            var version = typeof(Program).Assembly.GetName().Version?.ToString(3);
            Console.WriteLine(options.WantsHelp ? CommandLine.Help : $"{DesktopWindow.Title} {version}");
            return 0;
        }

        try
        {
            Directory.CreateDirectory(options.DataFolder);
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            return Refuse(
                $"Vortelin can't keep its data in {options.DataFolder}; name another folder with --data-dir."
            );
        }
        return Play(options.DataFolder, options.IsDeveloper);
    }

    private static int Play(string dataFolder, bool isDeveloper)
    {
        Log.Written += PrintDefect;
        try
        {
            // Before the window, so that a second copy neither shows one nor touches the first one's files.
            GameHost.Start(
                new HostSettings
                {
                    DataFolder = dataFolder,
                    Clock = new SystemClock(),
                    Seed = Environment.TickCount,
                    HasWindow = true,
                    IsDeveloper = isDeveloper,
                }
            );
            // The window goes before any last message, or it would stay behind it and no longer answer.
            using (var window = DesktopWindow.Open(Path.Combine(dataFolder, "window.json")))
                window.Play();
            if (GameInformation.IsDamaged)
                return RefuseForError(dataFolder);
            return SaveKeeper.HasLostProgress
                ? Refuse($"Vortelin could not save your latest progress in {dataFolder}.")
                : 0;
        }
        catch (Exception error) when (error is NoWindowException or AlreadyRunningException)
        {
            return Refuse(error.Message);
        }
        catch (Exception error) when (IsLogged(error))
        {
            return RefuseForError(dataFolder);
        }
    }

    private static int RefuseForError(string dataFolder)
    {
        var log = Path.Combine(dataFolder, "logs", "crash.log");
        return Refuse($"Vortelin had to stop because of an error, which {log} describes.");
    }

    /// <summary>Always true. As a filter it runs before the game is quit, and so while it still has its log.</summary>
    private static bool IsLogged(Exception error)
    {
        Log.Exception(error, "Vortelin stopped");
        return true;
    }

    private static void PrintDefect(LogEntry entry)
    {
        if (entry.IsDefect)
            Console.Error.WriteLine(entry);
    }

    private static int Refuse(string reason, int exitCode = Failed)
    {
        Terminal.Tell(reason);
        return exitCode;
    }
}
