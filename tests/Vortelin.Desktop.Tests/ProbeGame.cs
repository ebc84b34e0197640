/*
 * Runs as a program of its own and reports on standard output what the real window passes to the
 * game, one line an event, while the log goes to the error stream. Main opens the window, starts
 * the game loop, attaches the probe and leaves control to Play. OnStart builds a fixed picture and
 * prints "ready"; from then on OnUpdate answers input. Some typed letters are commands that hang
 * the game, move its clock, crash it or quit.
 */
using Vortelin.Content;

namespace Vortelin.Tests;

/// <summary>A game in the real window that prints what reaches it.</summary>
internal sealed class ProbeGame(DesktopWindow window) : Component
{
    private const string Icon = "App/icon";

    /// <summary>
    /// Shared by the host, which reads the time from it, and OnUpdate, which moves it.
    /// </summary>
    private static readonly StillClock Clock = new();

    private static void Main()
    {
        using var window = DesktopWindow.Open();
        GameLoop.Start(new HostSettings { HasWindow = true, Clock = Clock });
        Log.Written += entry => Console.Error.WriteLine(entry);
        Node.Create("Probe").Attach(new ProbeGame(window));
        window.Play();
    }

    protected override void OnStart()
    {
        // The ground gives the half-transparent and the additive icon something to mix with. The
        // six icons differ in their effects, so the picture comparison covers them together.
        Painted.Ground(Color.Blue);
        Show(-1.5f, 3, Color.White.SetAlpha(0.5f));
        Show(1.5f, 3, new(Color.White) { FlashAmount = 0.5f });
        Show(-1.5f, 0, new(Color.White) { GreyAmount = 0.6f });
        Show(1.5f, 0, new(Color.White) { Additive = true });
        Show(-1.5f, -3, new(Color.White) { Shine = 0.4f });
        Place(1.5f, -3).Attach(new SpriteRenderer(Icon) { Progress = 0.6f });
        var screen = new Node("Screen");
        Kit.Canvas(screen);
        screen.Add(Kit.Button(Tone.Confirm).At(Anchor.Center).As(out var button));
        button.Clicked += () => Console.WriteLine("click");
        Scenes.Root.Add(screen);

        // Set before "ready" is printed, so whoever waits for that line can paste at once.
        Clipboard.Text = "copied";
        Console.WriteLine("ready");
    }

    protected override void OnUpdate()
    {
        // World coordinates, rounded to whole units, so that a fraction of a unit does not change
        // the line.
        if (Input.WasPointerPressed)
            Console.WriteLine($"press {Camera.Main.ScreenToWorld(Input.PointerPosition):0}");
        if (Input.WasPointerReleased)
            Console.WriteLine("release");
        if (Input.Wheel != 0)
            Console.WriteLine($"wheel {Input.Wheel}");
        if (Input.WasPressed(Key.Other))
        {
            Console.WriteLine("key");
            Input.IsTyping = true;
        }
        if (Input.TypedText != "")
            Console.WriteLine($"text {Input.TypedText}");
        // Blocks the thread that runs the updates for good, so the game hangs.
        if (Input.TypedText == "h")
            Thread.Sleep(Timeout.Infinite);
        // Moves the uptime by six seconds between two frames without any waiting, as a sleeping
        // computer would.
        if (Input.TypedText == "z")
            Clock.Uptime += TimeSpan.FromSeconds(6);
        // On a thread of its own the exception has no caller to catch it, and .NET ends the
        // process.
        if (Input.TypedText == "x")
            new Thread(() => throw new InvalidOperationException("Thrown on purpose.")).Start();
        if (Input.TypedText == "e")
        {
            // The line after it shows that QuitNow returns to its caller.
            window.QuitNow();
            Console.WriteLine("may end");
        }
        if (Input.WasPressed(Key.Back))
            Console.WriteLine("back");
        if (Input.WasPressed(Key.Paste))
            Console.WriteLine($"paste {Clipboard.Text}");
        if (Input.WasPressed(Key.Enter))
            Console.WriteLine(WindowMatchesScreenshot() ? "same picture" : "different picture");
    }

    protected override void OnPause(bool isPaused) => Console.WriteLine(isPaused ? "pause" : "resume");

    protected override void OnQuit() => Console.WriteLine("quit");

    private static void Show(float x, float y, Paint paint) =>
        Place(x, y).Attach(new Painted(Sprite.Load(Icon) ?? Sprite.White, paint));

    /// <summary>
    /// The rotation follows the row: 30, 0 and -30 for y of 3, 0 and -3, so slanted edges are
    /// compared too.
    /// </summary>
    private static Node Place(float x, float y)
    {
        var node = Scenes.Root.AddChild("Icon", new Vector2(x, y));
        (node.Scale, node.Rotation) = (new Vector2(1.8f), 10 * y);
        return node;
    }

    private bool WindowMatchesScreenshot()
    {
        const int Tolerance = 24;
        // Draws at least once, and again while something is still being rasterised, or the capture
        // could miss it.
        do window.Draw();
        while (window.IsRasterising);

        var (shown, width) = window.Capture();
        // A pixel has four bytes, so 960,000 bytes at a width of 400 make a height of 600.
        using var screenshot = Screenshot.Take(width, shown.Length / 4 / width);
        var wrong = shown.Zip(screenshot.Bytes).Count(pair => Math.Abs(pair.First - pair.Second) > Tolerance);
        // Counts bytes, not pixels: of 960,000, up to 959 may be off by more than the tolerance.
        return wrong < shown.Length / 1000;
    }

    /// <summary>Time passes only as if the computer slept. On a busy one a frame can take as long, and would pause the game.</summary>
    private sealed class StillClock : IClock
    {
        public DateTime UtcNow => DateTime.UnixEpoch;

        public TimeZoneInfo Zone => TimeZoneInfo.Utc;

        public TimeSpan Uptime { get; set; }
    }
}
