/*
 * Plays one undamaged game to record its files, its remote values and the scrambling key, and then
 * starts a fresh game for each seed with one of its inputs damaged. Each trial copies the recorded
 * files into its own folder, damages its input before the start, and plays past the title into
 * random play. A trial's PlaytestFailure becomes a line of text, so the rest still run, and the
 * command fails at the end if there were such lines. The recording has to come first, as the
 * trials read the fields that it fills.
 */
using System.Text.Json.Nodes;

namespace Vortelin.Playtest;

internal sealed class FuzzCommand : ICommand
{
    private const string SaveName = "PlayerInfo1.dat";
    private const string SettingsName = "settings.json";
    private const string StorageName = "urst/BossRaidData.dat";

    private Dictionary<string, byte[]> soundFiles = [];
    private Dictionary<string, string> remoteValues = [];
    private string scramblingKey = "";
    private int secondsOfPlay;

    public string Usage => "fuzz [--count N] [--seconds N] [--after WALKTHROUGH]";

    public string Summary => "Starts the game on damaged saves, storages, settings, remote values and service replies.";

    /// <summary>
    /// Seeds run upwards from the first, so "--seed 40 --count 3" tries 40, 41 and 42, and a
    /// reported seed can be tried alone with "--count 1". The trials run one after another.
    /// </summary>
    public void Run(Arguments arguments)
    {
        RecordSoundFolder(arguments);

        secondsOfPlay = arguments.Number("seconds", 5);
        int firstSeed = arguments.Number("seed", 1);
        int count = arguments.Number("count", 10_000);
        var failures = Enumerable.Range(firstSeed, count).Select(TryDamagedStart).OfType<string>().ToList();
        if (failures.Count > 0)
            throw new PlaytestFailure(
                $"{failures.Count} of {count} starts went wrong:\n{string.Join("\n\n", failures)}"
            );
        Console.WriteLine($"{count} damaged starts ended in a default or a message.");
    }

    private void RecordSoundFolder(Arguments arguments)
    {
        // The seed is fixed, so that the recorded game doesn't depend on which seed the trials
        // begin with.
        using var session = new Session(arguments, seed: 1);
        if (arguments.Text("after") is { } preparation)
            new Walkthrough(session, arguments).Play(preparation);
        else
            SampleSaves.Write(session, "late");
        // The key and the remote values below are read from a running game, and the preparation
        // may have ended it.
        if (!session.IsStarted)
            session.StartGame().Wait(ContentCheck.BootTime);
        scramblingKey = DataManager.encodePassword;
        remoteValues = RemoteDefaults.Values.Keys.ToDictionary(
            key => key,
            key => FirebaseInit.GetValueRemoteConfig(key)
        );
        session.QuitGame();

        // Read after the game has quit and kept in memory, because disposing the session deletes a
        // temporary folder.
        string folder = session.Host.DataFolder;
        soundFiles = Directory
            .GetFiles(folder, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(folder, file), File.ReadAllBytes);
    }

    /// <returns>What went wrong, or null.</returns>
    private string? TryDamagedStart(int seed)
    {
        // Empty arguments give each trial a temporary folder, even if the command was given a data
        // folder.
        using var session = new Session(new Arguments(), seed);
        foreach (var (name, content) in soundFiles)
            WriteFile(Path.Combine(session.Host.DataFolder, name), content);

        var random = new RandomSource(seed);
        var mutator = new Mutator(random);
        // Has to come before the start, which is when replaced services take effect.
        string victim = Damage(session, random, mutator);
        try
        {
            PlayToTheMenu(session);
            return null;
        }
        catch (PlaytestFailure failure)
        {
            // The last change is read only now, since replies are mutated while the game runs. Six
            // lines of the message keep a long list of failures readable.
            return $"Seed {seed}, {victim}: {mutator.LastChange}\n{string.Join('\n', failure.Message.Split('\n').Take(6))}";
        }
    }

    private string Damage(Session session, RandomSource random, Mutator mutator)
    {
        // A file that doesn't exist is treated as empty text and created. The name is returned to
        // tell the report what was damaged.
        string Rewrite(string name, Func<string, string> change)
        {
            string path = Path.Combine(session.Host.DataFolder, name);
            File.WriteAllText(path, change(File.Exists(path) ? File.ReadAllText(path) : ""));
            return name;
        }
        // The same call unscrambles and scrambles, so the mutation hits the plain text and the
        // game can still unscramble the result.
        string MutateScrambled(string text) => Scramble(mutator.Mutate(Scramble(text)));

        // The first case that fits wins: a draw of 0.3 damages the save, 0.6 the settings, 0.7 a
        // remote value and 0.95 the replies. A draw of 0.05 takes the raid storage, or falls
        // through to the save if none was recorded.
        switch (random.Value)
        {
            case < 0.1f when soundFiles.ContainsKey(StorageName):
                return Rewrite(StorageName, MutateScrambled);
            case < 0.55f:
                return Rewrite(SaveName, MutateScrambled);
            case < 0.65f:
                return Rewrite(SettingsName, mutator.Mutate);
            case < 0.9f:
                var (key, value) = random.Pick([.. remoteValues]);
                // Structured values are mutated in place, and plain ones replaced. The quotes come
                // off because the JsonObject below adds its own.
                string damaged = value is ['{' or '[', ..] ? mutator.Mutate(value) : mutator.OddValue().Trim('"');
                Rewrite("remote-config.json", _ => new JsonObject { [key] = damaged }.ToJsonString());
                return key;
            default:
                session.AdjustServices = services =>
                    services with
                    {
                        Http = new DamagedReplies(services.Http, mutator),
                    };
                return "service replies";
        }
    }

    /// <summary>The game must reach the menu with the same player, or stop and say that it can't read the save.</summary>
    private void PlayToTheMenu(Session session)
    {
        string savePath = Path.Combine(session.Host.DataFolder, SaveName);
        // Taken after the damage, so this is the text that an unreadable save must still have at
        // the end.
        string saveBefore = File.ReadAllText(savePath);

        session
            .StartGame()
            .WaitUntil(() => DataManager.isInited || new Target("could not be read").IsShown, "the save or a message");
        if (!DataManager.isInited)
        {
            // Quitting comes before the comparison, so that a write on the way out is noticed too.
            session.QuitGame();
            if (File.ReadAllText(savePath) != saveBefore)
                throw new PlaytestFailure("An unreadable save was replaced without asking.");
            return;
        }

        Target[] waysOn = ["OK", "Tap to play", "Play as guest"];
        // The condition also acts: each check taps the first of the ways on that can be reached,
        // in the order listed, until the scene changes or the wait runs out.
        bool HasLeftTheTitle()
        {
            if (waysOn.Select(way => way.PointToTap()).FirstOrDefault(point => point is not null) is { } point)
                session.Tap(point);
            return Scenes.CurrentName is not (SceneNames.Boot or SceneNames.Login);
        }
        session.WaitUntil(HasLeftTheTitle, "the title to be left");
        new Monkey(session, session.Host.Seed) { ChecksBalances = false }.Play(secondsOfPlay);
        // Quitting also throws on defects logged by then, so trouble while closing counts against
        // the seed.
        session.QuitGame();
    }

    private static void WriteFile(string path, byte[] content)
    {
        new FileInfo(path).Directory?.Create();
        File.WriteAllBytes(path, content);
    }

    private string Scramble(string text) => SaveGameSimpleEncoder.EncryptDecrypt(text, scramblingKey);

    private sealed class DamagedReplies(HttpMessageHandler service, Mutator mutator) : DelegatingHandler(service)
    {
        /// <summary>
        /// The request goes to the service unchanged, and the status of the reply is kept. Only the
        /// body is mutated, and the new content brings its own content headers.
        /// </summary>
        protected override async Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken cancellationToken
        )
        {
            var reply = await base.SendAsync(request, cancellationToken);
            reply.Content = new StringContent(mutator.Mutate(await reply.Content.ReadAsStringAsync(cancellationToken)));
            return reply;
        }
    }
}
