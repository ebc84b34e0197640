namespace Vortelin.Desktop;

/// <summary>No window can be opened. The message is one sentence for the player.</summary>
public sealed class NoWindowException(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>The main display, once it is known to be able to show the game.</summary>
internal sealed record Display(int Width, int Height, int RefreshRate)
{
    public const string NoOpenGl =
        "Vortelin needs OpenGL 2.1 or later, but this computer has no graphics driver that offers it.";
    private const string NoDisplay = "Vortelin needs a display, but there is none to open a window on.";

    /// <exception cref="NoWindowException">There is no display or no OpenGL.</exception>
    public static Display Connect()
    {
        Sdl.SDL_SetHint("SDL_NO_SIGNAL_HANDLERS", "1");
        Sdl.SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        Sdl.SDL_SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        Sdl.SDL_SetHint("SDL_APP_NAME", DesktopWindow.Title);

        if (!StartVideo() || Sdl.SDL_GetDisplayUsableBounds(0, out var bounds) != 0)
            throw new NoWindowException(NoDisplay);
        if (!HasOpenGl())
            throw new NoWindowException(NoOpenGl);

        Sdl.SDL_GetCurrentDisplayMode(0, out var mode);
        return new Display(bounds.Width, bounds.Height, mode.RefreshRate);
    }

    private static bool StartVideo()
    {
        if (OperatingSystem.IsLinux() && !IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY"))
            return false;

        // When it can't reach the display SDL carries on off screen.
        return Sdl.SDL_InitSubSystem(Sdl.VideoSystem) == 0
            && Sdl.VideoDriver is not ("offscreen" or "dummy" or "evdev");

        static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
    }

    private static bool HasOpenGl()
    {
        var window = Sdl.SDL_CreateWindow("", 0, 0, 1, 1, Sdl.HiddenOpenGlWindow);
        if (window == 0)
            return false;

        var context = Sdl.SDL_GL_CreateContext(window);
        if (context != 0)
            Sdl.SDL_GL_DeleteContext(context);
        Sdl.SDL_DestroyWindow(window);
        return context != 0;
    }
}
