using System.Diagnostics;

namespace Vortelin.Playtest;

internal sealed class KillsCommand : ICommand
{
    private const string VictimOption = "victim";
    private const int LongestLifeInMilliseconds = 40;

    public string Usage => "kills [--count N]";

    public string Summary =>
        "Kills a game that saves without pause, and checks that the last or the previous save loads.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments);
        if (arguments.Has(VictimOption))
            SaveForEver(session);

        var random = new RandomSource(session.Host.Seed);
        int count = arguments.Number("count", 500);
        for (int kill = 1; kill <= count; kill++)
        {
            int confirmed = KillWhileSaving(session.Host.DataFolder, random.Range(0, LongestLifeInMilliseconds));
            int loaded = LoadedPlayer(session).gold;
            if (loaded != confirmed && loaded != confirmed + 1)
                throw session.Failure($"Kill {kill}: save {confirmed} was confirmed, but save {loaded} was loaded.");
            GameLoop.Shutdown();
        }
        Console.WriteLine($"The save survived {count} kills.");
    }

    /// <summary>Numbers the saves by the player's gold, and prints each number once it is written.</summary>
    private static void SaveForEver(Session session)
    {
        var player = LoadedPlayer(session);
        while (true)
        {
            player.gold++;
            DataManager.Save();
            Console.WriteLine(player.gold);
        }
    }

    /// <returns>The number of the last save that the victim saw finished.</returns>
    private static int KillWhileSaving(string dataFolder, int milliseconds)
    {
        string[] words =
        [
            typeof(KillsCommand).Assembly.Location,
            "kills",
            $"--{VictimOption}",
            "1",
            "--data-dir",
            dataFolder,
        ];
        using var victim = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true });
        if (victim?.StandardOutput.ReadLine() is not { } first)
            throw new PlaytestFailure("The game did not get as far as saving.");

        Thread.Sleep(milliseconds);
        victim.Kill();
        victim.WaitForExit();
        return int.Parse(victim.StandardOutput.ReadToEnd().Split('\n')[..^1].LastOrDefault(first));
    }

    private static PlayerData LoadedPlayer(Session session)
    {
        session.StartGame().WaitUntil(() => DataManager.isInited, "the save to load");
        return DataManager.Instance.playerData;
    }
}
