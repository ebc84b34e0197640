using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using Xna = Microsoft.Xna.Framework;

namespace Vortelin.Desktop;

/// <summary>
/// The game's window, with its input and sound. Whoever opens it runs the loop: <see cref="ReadEvents"/>,
/// <see cref="WaitForFrame"/>, a step of the game, <see cref="Draw"/>.
/// </summary>
public sealed partial class DesktopWindow : IDisposable
{
    public const string Title = "Vortelin";

    private const string IconPath = "App/icon";
    private const int IconSide = 128;

    /// <summary>Waiting for a slower display than this would hold the game below its frame rate.</summary>
    private const int SlowestSyncedRate = 59;

    // MonoGame makes the window and the graphics device. Its loop is not used: it polls the mouse and so loses quick clicks.
    private readonly Xna.Game framework = new() { IsMouseVisible = true, IsFixedTimeStep = false };
    private readonly FramePacer pacer = new();
    private readonly string? placementFile;
    private readonly GpuCanvas canvas;
    private readonly SoundOutput? sound;
    private readonly PosixSignalRegistration[] signals;
    private WindowPlacement placement;
    private volatile bool isClosing;

    private DesktopWindow(Display display, string? placementFile, bool isSynced)
    {
        this.placementFile = placementFile;
        placement = WindowPlacement.Load(placementFile, display.Width, display.Height);
        CreateDevice(isSynced && display.RefreshRate >= SlowestSyncedRate);
        canvas = new GpuCanvas(Device);
        List = new DrawList(canvas.Atlas);
        sound = SoundOutput.Open();
        signals = [CloseOn(PosixSignal.SIGINT), CloseOn(PosixSignal.SIGTERM), CloseOn(PosixSignal.SIGHUP)];
        Clipboard.UseSystem(Sdl.ReadClipboard, text => Sdl.SDL_SetClipboardText(text));
        Show();
    }

    /// <summary>The player has closed the window, or the process has been told to end.</summary>
    public bool IsClosing => isClosing;

    public GraphicsDevice Device => framework.GraphicsDevice;

    /// <summary>What <see cref="Draw"/> drew last.</summary>
    public DrawList List { get; }

    /// <summary>Whether some sprite still waits for its sharp picture.</summary>
    public bool IsRasterising => canvas.Atlas.Pending > 0;

    private nint Handle => framework.Window.Handle;

    /// <param name="placementFile">Where the window's size is kept between starts; null to keep none.</param>
    /// <param name="isSynced">Whether frames may wait for the display. A benchmark's must not.</param>
    /// <exception cref="NoWindowException">There is no display or no OpenGL.</exception>
    public static DesktopWindow Open(string? placementFile = null, bool isSynced = true)
    {
        var display = Display.Connect();
        try
        {
            return new DesktopWindow(display, placementFile, isSynced);
        }
        catch (Exception error) when (error is NoSuitableGraphicsDeviceException or PlatformNotSupportedException)
        {
            throw new NoWindowException(Display.NoOpenGl, error);
        }
    }

    /// <summary>Plays the game that has been started until the player leaves it, and then quits it.</summary>
    public void Play()
    {
        SoundLibrary.WarmUp();
        for (ReadEvents(); !IsClosing && !GameLoop.IsQuitRequested; ReadEvents())
        {
            SetPaused(!HasFocus);
            var elapsed = WaitForFrame();
            if (!GameLoop.IsPaused)
                GameLoop.Step(elapsed);
            Draw();
        }
        GameLoop.Quit();
    }

    /// <summary>Sleeps until the game's next frame is due, and gives the seconds since the last.</summary>
    public float WaitForFrame() => pacer.Wait(GameLoop.TargetFrameRate);

    /// <summary>Shows the game as it is now.</summary>
    public void Draw()
    {
        Sdl.SDL_GL_GetDrawableSize(Handle, out var width, out var height);
        var backBuffer = Device.PresentationParameters;
        (backBuffer.BackBufferWidth, backBuffer.BackBufferHeight) = (width, height);

        var area = new Letterbox(width, height).Area;
        SceneDrawing.Build(List, area.Width, area.Height);
        canvas.Draw(List, area);
        Device.Present();
    }

    public void Dispose()
    {
        if (placementFile is not null)
            CurrentPlacement().Save(placementFile);
        Clipboard.UseSystem(null, null);
        sound?.Dispose();
        canvas.Dispose();
        framework.Dispose();
        Array.ForEach(signals, signal => signal.Dispose());
    }

    private void CreateDevice(bool isSynced)
    {
        _ = new Xna.GraphicsDeviceManager(framework)
        {
            PreferredBackBufferWidth = placement.Width,
            PreferredBackBufferHeight = placement.Height,
            PreferredDepthStencilFormat = DepthFormat.None,
            SynchronizeWithVerticalRetrace = isSynced,
        };
        framework.Window.Title = Title;
        framework.RunOneFrame();
        framework.Window.AllowUserResizing = true;
    }

    private void Show()
    {
        SetIcon();
        Sdl.SDL_SetWindowMinimumSize(Handle, WindowPlacement.SmallestWidth, WindowPlacement.SmallestHeight);
        Sdl.SDL_SetWindowPosition(Handle, Sdl.Centred, Sdl.Centred);
        Sdl.SDL_ShowWindow(Handle);
        if (placement.IsFullScreen)
            Sdl.SDL_SetWindowFullscreen(Handle, Sdl.DesktopFullScreen);
    }

    private void SetIcon()
    {
        if (Sprite.Load(IconPath) is not { } sprite)
            return;

        using var icon = new SKBitmap(IconSide, IconSide, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using (var iconCanvas = new SKCanvas(icon))
        {
            iconCanvas.Clear();
            sprite.PaintInto(iconCanvas, icon.Info.Rect);
        }
        var surface = Sdl.SDL_CreateRGBSurfaceWithFormatFrom(
            icon.GetPixels(),
            IconSide,
            IconSide,
            icon.Info.BitsPerPixel,
            icon.RowBytes,
            Sdl.RgbaPixels
        );
        Sdl.SDL_SetWindowIcon(Handle, surface);
        Sdl.SDL_FreeSurface(surface);
    }

    private void SetPaused(bool isPaused)
    {
        if (isPaused == GameLoop.IsPaused)
            return;
        GameLoop.SetPaused(isPaused);
        sound?.SetPaused(isPaused);
    }

    private void ToggleFullScreen()
    {
        placement = CurrentPlacement() with { IsFullScreen = !placement.IsFullScreen };
        Sdl.SDL_SetWindowFullscreen(Handle, placement.IsFullScreen ? Sdl.DesktopFullScreen : 0);
    }

    private WindowPlacement CurrentPlacement()
    {
        Sdl.SDL_GetWindowSize(Handle, out var width, out var height);
        return placement.IsFullScreen ? placement : new WindowPlacement(width, height, IsFullScreen: false);
    }

    private PosixSignalRegistration CloseOn(PosixSignal signal) =>
        PosixSignalRegistration.Create(signal, context => context.Cancel = isClosing = true);
}
