/*
 * Starts the game with one thing damaged and checks that it copes without losing the player's
 * progress. Damage comes first, while the game is closed, because it rewrites files and sets
 * services that the start will read. Play then starts the game, accepts either a loaded save or a
 * refusal, compares progress, and wanders through the menu. ToString joins the victim's name to
 * the mutator's last change, and that text also steers the wandering towards related places. What
 * goes wrong is thrown as a PlaytestFailure.
 */
using System.Text.Json.Nodes;
using Vortelin.Platform;

namespace Vortelin.Playtest;

/// <summary>What a start finds damaged.</summary>
internal enum Victim
{
    /// <summary>
    /// The order counts: Turns begins with these values as they stand, so moving one changes what a
    /// seed damages.
    /// </summary>
    Save,
    Storage,
    Backup,
    /// <summary>
    /// Stands for one of three files, as the preferences and pending purchases are damaged under
    /// this name too.
    /// </summary>
    Settings,
    Remote,
    /// <summary>
    /// No file is touched. The damage is done as each reply arrives, so the change is unknown until
    /// then.
    /// </summary>
    Replies,
    Rivals,
}

/// <summary>One start of the game with one thing damaged, and a short visit to the menu and perhaps a battle.</summary>
internal sealed partial class DamagedStart(Session session, SoundFolder sound, Arguments arguments) : IDisposable
{
    private const string SaveName = "PlayerInfo1.dat";
    private const string RemoteName = "remote-config.json";
    private const float SecondsOfBattle = 6;

    /// <summary>
    /// Looked for inside the description of the damage, ignoring case. One match raises the chance
    /// of a battle from 0.1 to 0.6.
    /// </summary>
    private static readonly string[] BattleWords = ["pet", "mount", "equip", "speed", "gold_", "monster", "InGame"];

    /// <summary>The save has by far the most values, and so the most turns.</summary>
    private static readonly Victim[] Turns =
    [
        .. Enum.GetValues<Victim>(),
        .. Enumerable.Repeat(Victim.Save, 4),
        Victim.Remote,
    ];

    private readonly RandomSource random = new(session.Host.Seed);
    /// <summary>
    /// The complement gives the mutator a stream of its own (seed 5 becomes -6), so its draws
    /// neither repeat nor shift the choices made with random.
    /// </summary>
    private readonly Mutator mutator = new(new RandomSource(~session.Host.Seed), arguments.Number("values", 1));
    private Victim victim;
    private string victimName = "";

    private static bool IsSaveRefused => new Target("could not be read").IsShown;

    public override string ToString() => $"{victimName}: {mutator.LastChange}";

    /// <param name="kind">Null leaves it to the seed.</param>
    public void Damage(Victim? kind)
    {
        // There are twelve turns, five for the save and two for remote values. Seed 19 gives 19 %
        // 12 = 7, the first of the repeated saves; seed 4 gives Remote.
        victim = kind ?? Turns[Math.Abs(session.Host.Seed) % Turns.Length];
        // Wraps the service for every victim, since damaged settings may hold a wrong address that
        // must not be called. Only Replies passes a mutator. InviteRivals sets its own handler
        // afterwards.
        session.AdjustServices = services =>
            services with
            {
                Http = new DamagedReplies(services.Http, victim == Victim.Replies ? mutator : null),
            };
        switch (victim)
        {
            case Victim.Save:
                Rewrite(SaveName, MutateScrambled);
                break;
            case Victim.Storage:
                Rewrite(AFileIn("urst"), MutateScrambled);
                break;
            case Victim.Backup:
                Rewrite(AFileIn(new DesktopSettings().CloudFolder), mutator.Mutate);
                break;
            case Victim.Settings:
                Rewrite(
                    random.Pick([DesktopSettings.FileName, "preferences.json", SoundFolder.PendingPurchases]),
                    mutator.Mutate
                );
                break;
            case Victim.Remote:
                DamageARemoteValue();
                break;
            case Victim.Rivals:
                InviteRivals();
                break;
            default:
                victimName = "service replies";
                break;
        }
    }

    /// <summary>The game must go on with the same player, or stop and say that it can't read the save.</summary>
    public void Play()
    {
        // Read before the start, as the game may write to the file from then on.
        byte[] saveBefore = File.ReadAllBytes(PathOf(SaveName));
        session.StartGame().WaitUntil(() => DataManager.isInited || IsSaveRefused, "the save or a message");
        if (!DataManager.isInited)
        {
            // Quits before comparing, so that a write made on closing is caught as well.
            session.QuitGame();
            if (!File.ReadAllBytes(PathOf(SaveName)).SequenceEqual(saveBefore))
                throw new PlaytestFailure("An unreadable save was replaced without asking.");
            return;
        }
        // Must come before any play, which could change the progress by itself.
        CheckProgress();

        LeaveTheTitle();
        if (victim == Victim.Backup)
            RestoreTheBackup();
        if (victim == Victim.Rivals)
            MeetTheRivals();
        LookAround();
        // The monkey may have closed the game already.
        if (session.IsStarted)
            session.QuitGame();
    }

    private string PathOf(string name) => Path.Combine(session.Host.DataFolder, name);

    /// <summary>
    /// Matches the start of the relative name. The sound copy must hold at least one such file, or
    /// there is nothing to pick.
    /// </summary>
    private string AFileIn(string folder) =>
        random.Pick([.. sound.Copy.Files.Keys.Where(name => name.StartsWith(folder, StringComparison.Ordinal))]);

    private void Rewrite(string name, Func<string, string> change)
    {
        victimName = name;
        File.WriteAllText(PathOf(name), change(File.ReadAllText(PathOf(name))));
    }

    private string MutateScrambled(string text)
    {
        static string Scramble(string text) =>
            SaveGameSimpleEncoder.EncryptDecrypt(text, new AppSettings().ScramblingKey);

        // The same call scrambles and unscrambles, so the inner one yields JSON to mutate and the
        // outer one restores the form that the game reads. In 3 of 100 cases the scrambled text
        // itself is broken instead.
        return random.Value < 0.03f ? mutator.Garble(text) : Scramble(mutator.Mutate(Scramble(text)));
    }

    private void DamageARemoteValue()
    {
        // A record has many values, so records get half of the turns.
        var wantsRecord = random.Value < 0.5f;
        (victimName, string value) = random.Pick(
            Array.FindAll(sound.RemoteValues, entry => entry.Value is ['{' or '[', ..] == wantsRecord)
        );
        // Remote values are stored as strings, so the quotes of an odd value have to go: "x" in
        // quotes becomes a bare x, while [null] stays as it is.
        string damaged = wantsRecord ? mutator.Mutate(value) : mutator.OddValue().Trim('"');
        var file = new JsonObject { [victimName] = damaged }.ToJsonString();
        File.WriteAllText(PathOf(RemoteName), random.Value < 0.03f ? mutator.Garble(file) : file);
    }

    /// <summary>Damage to the save may cost the one record that it hit; nothing else may cost any.</summary>
    private void CheckProgress()
    {
        // Only what is missing counts; progress that the damage has added is not reported.
        string[] lost = [.. sound.Progress.Except(SoundFolder.ProgressOf(DataManager.Instance))];
        // With the default of one damaged value, a damaged save may lose one entry and fails at
        // two. For other victims a single lost entry fails.
        if (lost.Length > (victim == Victim.Save ? arguments.Number("values", 1) : 0))
            throw new PlaytestFailure($"The save loaded without a word, but lost: {string.Join(", ", lost)}.");
    }

    private void LeaveTheTitle() =>
        session.WaitUntil(
            () =>
            {
                // The condition does the tapping itself, each time it is asked. It waits only when
                // no button was found, and so gets through however many messages precede the menu.
                if (!session.TryTap("OK", "Click to play", "Play as guest"))
                    session.Wait(0.25f);
                return Scenes.CurrentName is not (SceneNames.Boot or SceneNames.Login);
            },
            "the title to be left"
        );

    private void RestoreTheBackup()
    {
        session.Dismiss();
        var app = ApplicationManager.instance;
        var download = app.StartRoutine(
            app.DownloadFromFirebaseStorageWithStream(
                DataManager.Instance.playerData.socialId,
                (_, root) =>
                {
                    // A damaged backup may give no root or be turned down. Both are fine, and the
                    // game then stays where it is with the player it had.
                    if (root is not null && app.InstallDownloadedSave(root))
                        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
                }
            )
        );
        session.WaitUntil(() => !download.IsRunning, "the backup");
    }

    /// <summary>Goes somewhere at random, and then lets the monkey loose where the damaged value is likely to be used.</summary>
    private void LookAround()
    {
        session.Dismiss();
        // The draw is made either way; only the threshold depends on the damage.
        if (random.Value < (BattleWords.Any(IsAbout) ? 0.6f : 0.1f))
            FightBriefly();

        var related = Array.FindAll(MenuPlace.Everyday, place => place.Words.Any(IsAbout));
        // One place from the whole menu, then one that fits the damage. If nothing fits, both come
        // from the whole menu.
        foreach (var places in new[] { MenuPlace.Everyday, related is [] ? MenuPlace.Everyday : related })
        {
            session.Dismiss();
            random.Pick(places).Open(session);
            session.Wait(1);
        }
        // A save may have been put in debt.
        new Monkey(session, session.Host.Seed) { ChecksBalances = false, FightsBattles = false }.Play(
            arguments.Number("seconds", 5)
        );
    }

    /// <summary>
    /// Reads the description afresh, so it also sees damage done to replies since the start.
    /// </summary>
    private bool IsAbout(string word) => ToString().Contains(word, StringComparison.OrdinalIgnoreCase);

    private void FightBriefly()
    {
        var battle = session.StartBattle(new BattlePlan { Map = random.Range(0, 59), KeepsTeam = true });
        var end = Time.RealNow + SecondsOfBattle;
        session.Fight(() => Time.RealNow > end);
        // Six seconds rarely finish a battle, so it is ended by hand, with a coin toss so that
        // both values of the flag come up. There may be no battle to end.
        if (battle != null)
            battle.SetUpEndGame(random.Value < 0.5f);
    }
}
