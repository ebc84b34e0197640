using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Vortelin.Playtest;

/// <summary>One run of the real game, played frame by frame. Any exception or missing content ends it.</summary>
internal sealed partial class Session : IDisposable
{
    public const float FrameTime = 1f / 60;

    private readonly ConcurrentQueue<LogEntry> defects = new();
    private readonly bool ownsDataFolder;
    private readonly bool isVerbose;
    private DesktopWindow? window;

    public Session(Arguments arguments, int? seed = null)
    {
        isVerbose = arguments.Has("verbose");
        ownsDataFolder = !arguments.Has("data-dir");
        Clock = arguments.Text("clock") is { } start
            ? new SimulatedClock(DateTime.Parse(start, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal))
            : new SimulatedClock();
        Clock.Zone = arguments.Zone;
        Host = new HostSettings
        {
            DataFolder = Path.GetFullPath(
                arguments.Text("data-dir") ?? Directory.CreateTempSubdirectory("vortelin-playtest-").FullName
            ),
            Clock = Clock,
            Seed = seed ?? arguments.Number("seed", 1),
            HasWindow = arguments.Has("window"),
            IsDeveloper = arguments.Has("dev"),
        };
        Log.Written += Record;
    }

    /// <summary>Raised before every frame, for whoever steers or watches.</summary>
    public event Action? Stepping;

    /// <summary>Raised after every frame in a window, with the work that it took.</summary>
    public event Action<FrameWork>? Shown;

    public HostSettings Host { get; private set; }

    public SimulatedClock Clock { get; }

    /// <summary>Puts other forms in the place of outside services, from the next start on.</summary>
    public Func<ServiceSet, ServiceSet>? AdjustServices { get; set; }

    /// <summary>Used in place of the data folder's settings file, from the next start on.</summary>
    public Platform.DesktopSettings? Settings { get; set; }

    public bool IsStarted { get; private set; }

    /// <summary>Starts the game as the window does. The first frame is still to come.</summary>
    public Session StartGame()
    {
        if (Host.HasWindow && window is null)
        {
            window = DesktopWindow.Open();
            window.PassesInput = false;
        }
        Platform.GameHost.Start(Host, Settings, AdjustServices);
        IsStarted = true;
        return this;
    }

    /// <summary>Ends the game as closing its window does.</summary>
    public void QuitGame()
    {
        var now = Clock.UtcNow;
        GameLoop.Quit();
        Clock.Move(now - Clock.UtcNow);
        IsStarted = false;
        FailOnDefects();
    }

    /// <summary>Takes the focus from the window, and gives it back.</summary>
    public void Leave(TimeSpan absence)
    {
        GameLoop.SetPaused(true);
        Clock.Move(absence);
        GameLoop.SetPaused(false);
        Step();
    }

    /// <summary>Minimises the window, and leaves the game to it until a task has ended. The game ends with that.</summary>
    public void PlayMinimised(Task task)
    {
        window?.Minimise();
        task.ContinueWith(_ => GameLoop.RequestQuit(), TaskScheduler.Default);
        window?.Play();
        IsStarted = false;
    }

    /// <summary>Starts the game afresh with the developer tools.</summary>
    public void RestartAsDeveloper()
    {
        if (IsStarted)
            QuitGame();
        Host = Host with { IsDeveloper = true };
        StartGame().Step();
    }

    /// <summary>Has sounds mixed without a window, from the next start on.</summary>
    public void SwitchSoundOn() => Host = Host with { HasSound = true };

    /// <summary>Has the game save every few seconds, as in a window, from the next start on.</summary>
    public void SaveAllTheTime() => Host = Host with { SavesAllTheTime = true };

    /// <summary>Has the game hold as little memory as in a window, from the next start on.</summary>
    public void GiveMemoryBack() => Host = Host with { GivesMemoryBack = true };

    /// <summary>Lets the game boot, and then leaves it with its services and an empty scene.</summary>
    public void OpenEmptyScene()
    {
        const string Empty = "Empty";
        Wait(ContentCheck.BootTime);
        Scenes.Register(Empty, _ => { });
        Scenes.Load(Empty);
        Step();
    }

    public void Step()
    {
        Stepping?.Invoke();
        var start = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds, GC.GetTotalPauseDuration());
        GameLoop.Step(FrameTime);
        ShowInWindow(start);
        FailOnDefects();
    }

    public void Wait(float seconds)
    {
        for (var frames = Maths.CeilToInt(seconds / FrameTime); frames > 0; frames--)
            Step();
    }

    /// <summary>Plays until a condition holds; taking longer than the limit, in seconds, is a stall.</summary>
    public void WaitUntil(Func<bool> condition, string what, float limit = 30)
    {
        var deadline = Time.RealNow + limit;
        while (!condition())
        {
            if (Time.RealNow > deadline)
                throw Failure($"Waited {limit} s for {what}.");
            Step();
        }
    }

    public void FailOnDefects()
    {
        if (!defects.IsEmpty)
            throw Failure(string.Join('\n', TakeDefects()));
    }

    /// <summary>Hands over what has gone wrong so far, each thing once, instead of failing on it.</summary>
    public List<string> TakeDefects()
    {
        List<string> taken = [.. defects.Select(defect => defect.ToString()).Distinct()];
        defects.Clear();
        return taken;
    }

    /// <summary>A failure that also tells what is on the screen and which routines are waiting.</summary>
    public PlaytestFailure Failure(string message) =>
        new($"{message}\n\nSeed {Host.Seed}. {ScreenReport.WithRoutines()}");

    public void Dispose()
    {
        GameLoop.Shutdown();
        window?.Dispose();
        Log.Written -= Record;
        if (ownsDataFolder)
            Directory.Delete(Host.DataFolder, recursive: true);
    }

    private void ShowInWindow((long Time, double Processor, TimeSpan Paused) start)
    {
        if (window is null)
            return;
        window.Compose();
        var own = Stopwatch.GetElapsedTime(start.Time).TotalMilliseconds;
        var processor = ThreadClock.Milliseconds - start.Processor;
        var paused = (GC.GetTotalPauseDuration() - start.Paused).TotalMilliseconds;
        window.ReadEvents();
        if (window.IsClosing)
            throw new PlaytestFailure("The window was closed.");
        window.WaitForFrame();
        var handover = Stopwatch.GetTimestamp();
        window.Present();
        Shown?.Invoke(new(own, processor, paused, Stopwatch.GetElapsedTime(handover).TotalMilliseconds));
    }

    private void Record(LogEntry entry)
    {
        if (entry.IsDefect)
            defects.Enqueue(entry);
        else if (isVerbose)
            Console.WriteLine($"[{Time.RealNow:0.00}] {entry}");
    }
}
