using Vortelin.Platform;

namespace Vortelin.Tests;

/// <summary>
/// The base of tests that need the real game, booted without a window in a folder of its own. Unless told otherwise
/// it starts at once with a new save, and stops in an empty "Login" scene, before anybody signs in.
/// </summary>
public abstract class GameTest : EngineTest
{
    /// <param name="startsGame">False for a test that prepares files or settings and then calls <see cref="StartGame"/>.</param>
    protected GameTest(bool startsGame = true)
    {
        if (startsGame)
            StartGame();
    }

    protected static DataManager Data => DataManager.Instance;

    protected static PlayerData Player => Data.playerData;

    protected static GameInformation Info => GameInformation.instance;
    protected static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <summary>The story's maps, in the order in which they are played.</summary>
    protected static List<MapInfo> StoryMaps =>
        [.. Info.mapStoryModeInfo.listStageInfo.SelectMany(stage => stage.listMapInfo)];

    /// <summary>The texts on the screen, without markup.</summary>
    protected static List<string> Texts => UiProbe.VisibleLabels().ConvertAll(label => label.PlainText);

    /// <summary>The open popup on top, if any.</summary>
    protected static IPopupController? TopPopup => PopupManager.Instance.popupsActive.LastOrDefault();

    /// <summary>The settings of the next start.</summary>
    protected DesktopSettings Settings { get; set; } = new() { MarblesAWeek = 1000 };

    /// <summary>Swaps services at the next start, as in <c>services => services with { Cloud = fake }</c>.</summary>
    protected Func<ServiceSet, ServiceSet>? AdjustServices { get; set; }

    /// <summary>Whether the next start goes on into the real login scene.</summary>
    protected bool UsesRealLogin { get; set; }

    /// <summary>Whether the next start offers the developer tools.</summary>
    protected bool IsDeveloper { get; set; }

    /// <summary>Whether the next start saves every ten seconds, as in a window.</summary>
    protected bool SavesAllTheTime { get; set; }

    /// <summary>Boots until the login scene is up. A game still running is dropped without saving, as in a crash.</summary>
    protected void StartGame(string? dataFolder = null)
    {
        EndGame(GameLoop.Shutdown);
        var host = new HostSettings
        {
            DataFolder = dataFolder ?? DataFolder,
            Clock = TestClock,
            IsDeveloper = IsDeveloper,
            SavesAllTheTime = SavesAllTheTime,
        };
        GameHost.Start(host, Settings, AdjustServices);
        if (!UsesRealLogin)
            Scenes.Register(SceneNames.Login, _ => { });
        RunUntil(() => Scenes.CurrentName == SceneNames.Login);
    }

    /// <summary>Ends the game as closing the window does.</summary>
    protected void QuitGame() => EndGame(GameLoop.Quit);

    /// <summary>Closes the window and starts again on the same folder, after some time away.</summary>
    protected void RestartGame(TimeSpan away = default)
    {
        QuitGame();
        TestClock.Move(away);
        StartGame();
    }

    /// <summary>Writes the data folder's remote values, a JSON object, and has a running game read them.</summary>
    protected void SetRemoteValues(string json)
    {
        File.WriteAllText(Path.Combine(DataFolder, "remote-config.json"), json);
        if (FirebaseInit.isFirebaseInitialized)
            Services.RemoteConfig.Fetch(_ => { });
    }

    /// <summary>The lines of a local log: "analytics", "attribution", "crash" or "notifications".</summary>
    protected string[] ReadLog(string name)
    {
        var path = Path.Combine(DataFolder, "logs", name + ".log");
        return File.Exists(path) ? File.ReadAllLines(path) : [];
    }

    /// <summary>Whether some text on the screen contains these words.</summary>
    protected static bool Shows(string words) => Texts.Exists(text => text.Contains(words));

    /// <summary>Answers the store, which asks before it takes anything.</summary>
    protected static void AgreeToBuy() => Finger.Tap(Loc.Get("UI/Buy"));

    /// <summary>Presses Escape and waits until the back key listens again.</summary>
    protected static void PressBack()
    {
        Input.SendKey(Key.Back);
        RunSeconds(0.3f);
    }

    /// <summary>The clock runs on the game's own time, which starts from zero with every game.</summary>
    private void EndGame(Action end)
    {
        var played = TimeSpan.FromSeconds(Time.RealNow);
        end();
        TestClock.Move(played);
    }
}
