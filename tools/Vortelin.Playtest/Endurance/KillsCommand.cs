using System.Diagnostics;

namespace Vortelin.Playtest;

/// <summary>Kills a saving game at random moments, and checks what the next start loads.</summary>
internal sealed class KillsCommand : ICommand
{
    private const string VictimOption = "victim";
    private const int LongestLifeInMilliseconds = 40;

    public string Usage => "kills [--count N] [--jobs N]";

    public string Summary =>
        "Kills a game that saves without pause, and checks that the last or the previous save loads.";

    /// <summary>The number of the save in each of its files: the main one and the two storages.</summary>
    private static int[] Numbers =>
        [
            DataManager.Instance.playerData.gold,
            BossRaidStorage.Instance.Data.BossCoin,
            CountAdjustStorage.Data.countAdClick,
        ];

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments);
        if (arguments.Has(VictimOption))
            SaveForEver(session);
        new Trials(arguments, arguments.Number("count", 500), "kills").Run(() => seed => Attempt(session, seed));
    }

    private static string? Attempt(Session session, int seed)
    {
        var life = new RandomSource(seed).Range(0, LongestLifeInMilliseconds);
        var confirmed = KillWhileSaving(session.Host.DataFolder, life);
        Load(session);
        int[] loaded = Numbers;
        GameLoop.Shutdown();
        return loaded.All(number => number == confirmed || number == confirmed + 1)
            ? null
            : $"Save {confirmed} was confirmed, but the files held saves {string.Join(", ", loaded)}.";
    }

    /// <summary>Prints each save's number once all its files are written.</summary>
    private static void SaveForEver(Session session)
    {
        Load(session);
        for (var number = Numbers.Min() + 1; ; number++)
        {
            DataManager.Instance.playerData.gold = number;
            BossRaidStorage.Instance.Data.BossCoin = CountAdjustStorage.Data.countAdClick = number;
            var storages = Task.WhenAll(BaseUserStorage.ListAllStorage.Select(storage => storage.Save()));
            DataManager.Save();
            storages.Wait();
            Console.WriteLine(number);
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

    private static void Load(Session session) =>
        session.StartGame().WaitUntil(() => DataManager.isInited, "the save to load");
}
