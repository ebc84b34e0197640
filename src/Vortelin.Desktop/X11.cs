using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>Asks the X server, which most Linux desktops have, what SDL doesn't tell.</summary>
internal static unsafe partial class X11
{
    private const string Library = "libX11.so.6";

    private static Action? leave;

    /// <summary>Whether a window manager runs. It leaves this property on the root window.</summary>
    public static bool HasWindowManager
    {
        get
        {
            var display = XOpenDisplay(0);
            if (display == 0)
                return false;
            var (root, name) = (XDefaultRootWindow(display), XInternAtom(display, "_NET_SUPPORTING_WM_CHECK", 0));
            XGetWindowProperty(display, root, name, 0, 0, 0, 0, out var type, out _, out _, out _, out var value);
            XFree(value);
            XCloseDisplay(display);
            return type != 0;
        }
    }

    /// <summary>
    /// Has the game leave when the server goes, as it does at the end of a session, at times before any signal. The library
    /// learns of it in whatever call comes next, and would end the process there. So this must do that itself, and leave the
    /// window alone. Null puts things back.
    /// </summary>
    public static void OnServerLost(Action? leave)
    {
        X11.leave = leave;
        if (Sdl.VideoDriver == "x11")
            XSetIOErrorHandler(leave is null ? null : &Leave);
    }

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
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Library)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(Library)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    /// <summary>Gives the type 0 if there is no such property.</summary>
    [LibraryImport(Library)]
    private static partial int XGetWindowProperty(
        nint display,
        nint window,
        nint property,
        nint offset,
        nint length,
        int deletes,
        nint wantedType,
        out nint type,
        out int format,
        out nint count,
        out nint bytesLeft,
        out nint value
    );

    [LibraryImport(Library)]
    private static partial int XFree(nint memory);
}
