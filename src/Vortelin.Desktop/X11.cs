using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>The X server, which many Linux desktops have.</summary>
internal static unsafe partial class X11
{
    private const string Library = "libX11.so.6";
    private const int ButtonReleased = 5;

    private static Action? leave;

    /// <summary>
    /// Has the game leave when the server goes, as it does at the end of a session, at times before any signal. The library
    /// learns of it in whatever call comes next, and would end the process there. So this must do that itself, and leave the
    /// window alone. Null puts things back.
    /// </summary>
    public static void OnServerLost(Action? leave)
    {
        X11.leave = leave;
        if (SDL_GetCurrentVideoDriver() == "x11")
            XSetIOErrorHandler(leave is null ? null : &Leave);
    }

    /// <summary>
    /// Tells SDL that the left button is up. It doesn't learn of it when that is let go over another window, and would leave
    /// out the next press.
    /// </summary>
    public static void LetGoOfMouse(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            return;
        var target = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        var release = new ButtonEvent
        {
            Kind = ButtonReleased,
            Window = target,
            Button = 1,
        };
        XSendEvent(display, target, 0, 0, release);
    }

    /// <summary>
    /// Leaves a failed request to whoever made it. The library would end the process, as at a broken graphics driver.
    /// </summary>
    public static void OutliveErrors()
    {
        if (SDL_GetCurrentVideoDriver() == "x11")
            XSetErrorHandler(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static int Ignore(nint display, nint error) => 0;

    [LibraryImport(Library)]
    private static partial nint XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [UnmanagedCallersOnly]
    private static int Leave(nint display)
    {
        Log.Warning("The display is gone.");
        Log.Guard(leave);
        return 0;
    }

    [LibraryImport(Library)]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nint window, int spreads, nint mask, in ButtonEvent happened);

    /// <summary>The fields that count, in the room that every event takes.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct ButtonEvent
    {
        [FieldOffset(0)]
        public int Kind;

        [FieldOffset(32)]
        public nint Window;

        [FieldOffset(84)]
        public int Button;
    }
}
