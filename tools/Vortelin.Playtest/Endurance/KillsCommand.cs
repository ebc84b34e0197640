using System.Diagnostics;
using System.Text.Json;
using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>Kills a game at random moments, and checks what the next start loads.</summary>
internal sealed class KillsCommand : ICommand
{
    private const string VictimOption = "victim";
    private const string Saver = "saver";
    private const string Player = "player";
    private const string DiaryOption = "diary";
    private const int LongestSavingInMilliseconds = 40;
    private const int LongestPlayInMilliseconds = 1500;
    private const float LootingInSeconds = 20;
    private const float SecondsAfterRestart = 2;

    private static readonly GamePlayMode[] Modes =
    [
        GamePlayMode.StoryMode,
        GamePlayMode.Endless,
        GamePlayMode.TowerOfTrials,
        GamePlayMode.BossRaid,
    ];

    public string Usage => "kills [--count N] [--jobs N]";

    public string Summary =>
        "Kills a game that saves without pause, and one that is played. Only the flight under way may be lost.";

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
        switch (arguments.Text(VictimOption))
        {
            case Saver:
                SaveForEver(session);
                break;
            case Player:
                PlayForEver(session, arguments);
                break;
            default:
                RunTrials(session, arguments);
                break;
        }
    }

    /// <summary>Every other game is killed while it saves, and goes on from what the last one left. The rest are killed in play.</summary>
    private static void RunTrials(Session saved, Arguments arguments) =>
        new Trials(arguments, arguments.Number("count", 500), "kills").Run(() =>
        {
            var players = SampleSaves.Names.Select(SampleSaves.CopyOf).ToList();
            return seed => seed % 2 == 0 ? KillSaver(saved, seed) : KillPlayer(players[seed / 2 % players.Count], seed);
        });

    private static string? KillSaver(Session session, int seed)
    {
        var life = new RandomSource(seed).Range(0, LongestSavingInMilliseconds);
        var output = Kill(life, Saver, session.Host.DataFolder, seed);
        var confirmed = int.Parse(output.Split('\n')[^2]);
        Load(session);
        int[] loaded = Numbers;
        GameLoop.Shutdown();
        return loaded.All(number => number == confirmed || number == confirmed + 1)
            ? null
            : $"Save {confirmed} was confirmed, but the files held saves {string.Join(", ", loaded)}.";
    }

    private static string? KillPlayer(FolderCopy player, int seed)
    {
        using var session = player.Resume(seed);
        var diary = Path.Combine(session.Host.DataFolder, "diary.txt");
        var life = new RandomSource(seed).Range(0, LongestPlayInMilliseconds);
        Kill(
            life,
            Player,
            session.Host.DataFolder,
            seed,
            $"--{DiaryOption}",
            diary,
            "--clock",
            $"{session.Clock.UtcNow:O}"
        );
        session.Clock.Move(Diary.EndOf(diary) - session.Clock.UtcNow);
        Load(session);
        var found = Diary.Possessions();
        if (Diary.Compare(diary, found) is { } fault)
            return fault;

        if (IsOwedSomething(session))
            return null;
        session.OpenMenu();
        session.Wait(SecondsAfterRestart);
        var restarted = Diary.Possessions();
        return restarted == found
            ? null
            : $"The save holds\n  {found}\nand once the game has started again, the player has\n  {restarted}";
    }

    /// <summary>Whether the next start has to bring what the kill has cut off: a purchase, a level's rewards or the end of a day.</summary>
    private static bool IsOwedSomething(Session session)
    {
        var data = DataManager.Instance;
        if (data.playerData.levelsReached.Count > 0 || data.lastLogedInDateByServerTime != data.calendar.Today)
            return true;
        var purchases = Path.Combine(session.Host.DataFolder, "pending-purchases.json");
        if (!File.Exists(purchases))
            return false;
        using var paid = JsonDocument.Parse(File.ReadAllText(purchases));
        return paid
            .RootElement.EnumerateArray()
            .Any(purchase => !data.HasGranted($"{purchase.GetProperty("transactionId")}"));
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

    /// <summary>Half of the games play at random in the menus, a quarter fight, and a quarter have just ended a battle.</summary>
    private static void PlayForEver(Session session, Arguments arguments)
    {
        session.SaveAllTheTime();
        session.StartGame().OpenMenu();
        using var diary = new Diary(arguments.Text(DiaryOption) ?? throw new PlaytestFailure("There is no diary."));
        diary.Note();
        session.Stepping += () =>
        {
            // What a frame changes can be on disk before the frame is on show. Each start of the game forgets who listens.
            DataManager.Saving -= diary.Note;
            DataManager.Saving += diary.Note;
            diary.Note();
        };

        var random = new RandomSource(session.Host.Seed);
        var start = random.Value;
        var mode = random.Pick(Modes);
        if (start < 0.5f)
        {
            var battle = session.StartBattle(
                new BattlePlan
                {
                    Mode = mode,
                    KeepsTeam = true,
                    IsFirstVisit = true,
                }
            );
            var isToWin = mode != GamePlayMode.Endless;
            if (start < 0.25f)
            {
                var end = Time.RealNow + LootingInSeconds;
                session.Fight(() => battle.IsEnding || Time.RealNow > end, isToWin);
                battle.SetUpEndGame(isToWin);
            }
            Console.WriteLine("playing");
            session.Fight(isInvulnerable: isToWin);
        }
        Console.WriteLine("playing");
        new Monkey(session, session.Host.Seed).Play(seconds: int.MaxValue / 100);
    }

    /// <returns>What the victim had printed. It lives for so long after its first line.</returns>
    private static string Kill(int milliseconds, string kind, string dataFolder, int seed, params string[] more)
    {
        string[] words =
        [
            typeof(KillsCommand).Assembly.Location,
            "kills",
            $"--{VictimOption}",
            kind,
            "--data-dir",
            dataFolder,
            "--seed",
            $"{seed}",
            .. more,
        ];
        var start = new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true };
        // Its sockets would stay behind in the temporary folder.
        start.Environment["DOTNET_EnableDiagnostics"] = "0";
        using var victim = Process.Start(start);
        if (victim?.StandardOutput.ReadLine() is not { } first)
            throw new PlaytestFailure("The game ended before it could be killed.");

        Thread.Sleep(milliseconds);
        victim.Kill();
        victim.WaitForExit();
        return $"{first}\n{victim.StandardOutput.ReadToEnd()}";
    }

    private static void Load(Session session) =>
        session.StartGame().WaitUntil(() => DataManager.isInited, "the save to load");
}
