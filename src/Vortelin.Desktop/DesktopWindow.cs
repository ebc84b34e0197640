using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using Vortelin.Game;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>
/// The game's window, with its input and sound. Whoever opens it runs the loop: <see cref="ReadEvents"/>,
/// <see cref="WaitForFrame"/>, a step of the game, <see cref="Draw"/>.
/// </summary>
public sealed unsafe partial class DesktopWindow : IDisposable
{
    public const string Title = "Vortelin";

    private const int IconSide = 128;

    /// <summary>How long the game sleeps at a time while the player is elsewhere, and while a picture is still being made.</summary>
    private const int IdleMilliseconds = 250,
        RasterisingMilliseconds = 20;

    /// <summary>
    /// How long another thread waits for the game to save before it lets the process end. Everything is slow while a computer
    /// shuts down.
    /// </summary>
    private const int QuittingMilliseconds = 15_000;

    /// <summary>No frame takes that long: the computer has slept, or the window was held.</summary>
    private static readonly TimeSpan Absence = TimeSpan.FromSeconds(5);

    private readonly FramePacer pacer = new();
    private readonly bool isSynced;
    private readonly SDL_Window* handle;
    private readonly GpuCanvas canvas;
    private readonly PosixSignalRegistration[] signals;
    private readonly SoundOutput sound;
    private float refreshRate;
    private TimeSpan lastTurn;

    /// <summary>For how many refreshes each picture is shown, and for how many the graphics driver holds it, if it does.</summary>
    private int refreshes = 1,
        refreshesHeld;

    /// <summary>What the window shows is out of date, though the game stands still.</summary>
    private bool isStale;
    private volatile bool isClosing;

    private readonly int gameThread = Environment.CurrentManagedThreadId;
    private readonly ManualResetEventSlim hasQuit = new();
    private bool isQuitting;

    private DesktopWindow(string? placementFile, bool isSynced)
    {
        var icon = AppIcon.Draw(IconSide);
        var display = Display.Connect();
        (this.isSynced, this.placementFile) = (isSynced, placementFile);
        placement = WindowPlacement.Fit(WindowPlacement.Load(placementFile), display.Width, display.Height);
        handle = Create(placement);
        canvas = new GpuCanvas(handle);
        List = new DrawList(canvas.Atlas);
        sound = new SoundOutput();
        signals = [CloseOn(PosixSignal.SIGINT), CloseOn(PosixSignal.SIGTERM), CloseOn(PosixSignal.SIGHUP)];
        Clipboard.UseSystem(() => SDL_GetClipboardText() ?? "", text => SDL_SetClipboardText(text));
        SetIcon(icon);
        Show();
    }

    /// <summary>The player has closed the window, or the process has been told to end.</summary>
    public bool IsClosing => isClosing;

    /// <summary>What was drawn last.</summary>
    public DrawList List { get; }

    /// <summary>Whether some sprite still waits for its sharp picture.</summary>
    public bool IsRasterising => canvas.Atlas.Pending > 0;

    /// <summary>Where the picture lies in the window, in pixels.</summary>
    private PixelBox Area
    {
        get
        {
            var (width, height) = canvas.Size;
            return new Letterbox(width, height).Picture;
        }
    }

    /// <param name="placementFile">Where the window's size is kept between starts; null to keep none.</param>
    /// <param name="isSynced">Whether frames may wait for the display. A benchmark's must not.</param>
    /// <exception cref="NoWindowException">There is no display or no graphics driver.</exception>
    public static DesktopWindow Open(string? placementFile = null, bool isSynced = true) =>
        new(placementFile, isSynced);

    /// <summary>Plays the game that has been started until the player leaves it, and then quits it.</summary>
    /// <remarks>The game is quit, and so saved, even if an exception ends it, in whichever thread.</remarks>
    public void Play()
    {
        using var sessionEnd = SessionEnd.Watch(handle, LeaveAtOnce);
        X11.OnServerLost(LeaveAtOnce);
        AppDomain.CurrentDomain.UnhandledException += QuitFirst;
        try
        {
            PlayUntilClosed();
        }
        finally
        {
            QuitNow();
            AppDomain.CurrentDomain.UnhandledException -= QuitFirst;
        }

        void QuitFirst(object sender, UnhandledExceptionEventArgs failure)
        {
            Log.Exception((Exception)failure.ExceptionObject, "Another thread");
            QuitNow();
        }
    }

    /// <summary>
    /// Quits the game, and so saves it, before the process is ended from outside. Any thread may call this, but only the
    /// game's own does the work, and the others wait for it.
    /// </summary>
    /// <returns>False if the game hangs.</returns>
    internal bool QuitNow()
    {
        isClosing = true;
        if (Environment.CurrentManagedThreadId != gameThread)
            return hasQuit.Wait(QuittingMilliseconds);
        if (!isQuitting)
        {
            isQuitting = true;
            Mixer.IsPaused = true;
            GameLoop.Quit();
            hasQuit.Set();
        }
        return true;
    }

    /// <summary>Waits until the game's next frame is due, and gives the seconds since the last.</summary>
    public float WaitForFrame()
    {
        var rate = GameLoop.TargetFrameRate;
        if (isSynced && refreshRate != 0)
            Synchronise(FramePacer.RefreshesPerFrame(refreshRate, rate));
        return refreshesHeld == 0 ? pacer.WaitForClock(rate) : pacer.WaitForDisplay(1.0 / refreshRate, refreshes);
    }

    /// <summary>Shows the game as it is now.</summary>
    public void Draw()
    {
        Compose();
        Present();
    }

    /// <summary>Lists what the game's picture consists of, which is the game's share of the work of drawing it.</summary>
    public void Compose() => SceneDrawing.Build(List, Area.Width, Area.Height);

    /// <summary>Draws and shows what was listed last.</summary>
    public void Present()
    {
        for (var shown = 0; shown < refreshes; shown += Math.Max(refreshesHeld, 1))
        {
            canvas.Draw(List, Area);
            canvas.Present();
        }
    }

    public void Dispose()
    {
        SavePlacement();
        Clipboard.UseSystem(null, null);
        sound.Dispose();
        canvas.Dispose();
        SDL_DestroyWindow(handle);
        X11.OnServerLost(null);
        Array.ForEach(signals, signal => signal.Dispose());
    }

    /// <summary>The pixels of the game's picture, top row first, and its width.</summary>
    internal (byte[] Pixels, int Width) Capture()
    {
        Compose();
        canvas.Draw(List, Area);
        return (canvas.ReadPixels(), Area.Width);
    }

    /// <summary>Does without a message, which would hold up the system's own end.</summary>
    private void LeaveAtOnce()
    {
        QuitNow();
        SavePlacement();
        Environment.Exit(SaveKeeper.HasLostProgress ? 1 : 0);
    }

    private void PlayUntilClosed()
    {
        SoundLibrary.WarmUp();
        GameLoop.Step(WaitForFrame());
        ShowFirstPicture();
        lastTurn = Clock.Uptime;
        for (ReadEvents(); !IsClosing && !GameLoop.IsQuitRequested; ReadEvents())
        {
            SetPaused(WasAway() || !HasFocus);
            if (GameLoop.IsPaused)
            {
                WaitForPlayer();
                continue;
            }
            GameLoop.Step(WaitForFrame());
            // The display may be about to go too, and take its time over the picture.
            if (!IsClosing)
                Draw();
        }
    }

    /// <summary>
    /// Shows the loading screen as soon as all its sprites are made. The steps that follow it are so long that one without
    /// its sky would stay for a while. So would one that is cut off: when the window has just been maximised, the graphics
    /// driver learns of its size only by showing a picture, and so gets an empty one first.
    /// </summary>
    private void ShowFirstPicture()
    {
        ReadEvents();
        Present();
        ReadEvents();
        for (Compose(); IsRasterising; Compose())
            Thread.Sleep(1);
        Present();
    }

    private static SDL_Window* Create(WindowPlacement placement)
    {
        var flags =
            SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (placement.IsMaximised)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        if (placement.IsFullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        return SDL_CreateWindow(Title, placement.Width, placement.Height, flags);
    }

    private void Show()
    {
        SDL_SetWindowMinimumSize(handle, WindowPlacement.SmallestWidth, WindowPlacement.SmallestHeight);
        SDL_ShowWindow(handle);
        MeetDisplay();
    }

    private void MeetDisplay() => (refreshRate, refreshes, refreshesHeld) = (Display.RefreshRateUnder(handle), 1, 0);

    private void Synchronise(int wanted)
    {
        if (wanted == refreshes && refreshesHeld != 0)
            return;
        (refreshes, refreshesHeld) = (wanted, canvas.Synchronise(wanted));
        if (refreshesHeld == 0)
            (refreshes, refreshRate) = (1, 0);
    }

    private void SetIcon(Task<SKBitmap> drawing)
    {
        using var icon = drawing.Result;
        var surface = SDL_CreateSurfaceFrom(
            IconSide,
            IconSide,
            SDL_PIXELFORMAT_RGBA32,
            icon.GetPixels(),
            icon.RowBytes
        );
        SDL_SetWindowIcon(handle, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Whether much time has passed since the last call. Who wakes the computer has yet to reach for the mouse.</summary>
    private bool WasAway()
    {
        var before = lastTurn;
        lastTurn = Clock.Uptime;
        return lastTurn - before > Absence;
    }

    private void SetPaused(bool isPaused)
    {
        if (isPaused == GameLoop.IsPaused)
            return;
        GameLoop.SetPaused(isPaused);
        Mixer.IsPaused = isPaused;
        // SDL keeps the display awake, which a game in the background must not do.
        if (isPaused)
            SDL_EnableScreenSaver();
        else
            SDL_DisableScreenSaver();
        pacer.Restart();
        isStale = true;
    }

    /// <summary>Sleeps until something happens to the window, and draws only what the player would miss.</summary>
    private void WaitForPlayer()
    {
        if ((isStale || IsRasterising) && !Flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
        {
            Draw();
            isStale = false;
        }
        SDL_WaitEventTimeout(null, IsRasterising ? RasterisingMilliseconds : IdleMilliseconds);
    }

    /// <summary>
    /// Each signal is held back until the game has saved, since a session or a terminal can end with several. One that hangs is
    /// ended after a while. When a terminal closes, Windows ends the process as soon as this has returned.
    /// </summary>
    private PosixSignalRegistration CloseOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(signal, context => context.Cancel = QuitNow());
}
