namespace Vortelin.Desktop;

/// <summary>No window can be opened. The message is one sentence for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>The room for a window on the main display.</summary>
internal sealed record Display(int Width, int Height)
{
    public const string NoDriver =
        "Vortelin needs a graphics driver with OpenGL 2.1 or later, but this computer has none that works.";
    private const string NoDisplay = "Vortelin needs a display, but there is none to open a window on.";

    /// <exception cref="NoWindowException">There is no display.</exception>
    public static Display Connect()
    {
        Sdl.SDL_SetHint("SDL_NO_SIGNAL_HANDLERS", "1");
        Sdl.SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        Sdl.SDL_SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        Sdl.SDL_SetHint("SDL_APP_NAME", DesktopWindow.Title);
        Sdl.SDL_setenv("SDL_VIDEO_X11_WMCLASS", DesktopWindow.Title, 0);
        Sdl.SDL_setenv("SDL_VIDEO_WAYLAND_WMCLASS", DesktopWindow.Title, 0);
        Sdl.SDL_SetHint("SDL_RENDER_BATCHING", "1");

        // The one that can hold a picture for several refreshes. Without it SDL takes the system's own.
        if (!OperatingSystem.IsMacOS())
            Sdl.SDL_SetHint("SDL_RENDER_DRIVER", "opengl");

        if (!StartVideo() || Sdl.SDL_GetDisplayUsableBounds(0, out var bounds) != 0)
            throw new NoWindowException(NoDisplay);
        return new Display(bounds.Width, bounds.Height);
    }

    /// <summary>The refreshes a second of the display that shows most of a window, or 0 if it doesn't say.</summary>
    public static int RefreshRateUnder(nint window) =>
        Sdl.SDL_GetCurrentDisplayMode(Math.Max(Sdl.SDL_GetWindowDisplayIndex(window), 0), out var mode) == 0
            ? mode.RefreshRate
            : 0;

    private static bool StartVideo()
    {
        if (OperatingSystem.IsLinux() && !IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY"))
            return false;

        // When it can't reach the display SDL carries on off screen.
        return Sdl.SDL_InitSubSystem(Sdl.VideoSystem) == 0
            && Sdl.VideoDriver is not ("offscreen" or "dummy" or "evdev");

        static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
    }
}
