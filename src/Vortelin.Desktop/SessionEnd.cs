using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>
/// Hears that Windows shuts down or the user signs out, of which SDL doesn't tell. Windows says so to the window's procedure
/// alone, and ends the process as soon as that returns.
/// </summary>
internal sealed partial class SessionEnd : IDisposable
{
    private const string Library = "user32";
    private const int WindowProcedure = -4;
    private const uint SessionEnds = 0x16;

    private readonly nint window;
    private readonly nint original;
    private readonly Procedure procedure;
    private readonly Action leave;

    private SessionEnd(nint window, Action leave)
    {
        (this.window, this.leave, procedure) = (window, leave, Hear);
        original = SetWindowLongPtrW(window, WindowProcedure, Marshal.GetFunctionPointerForDelegate(procedure));
    }

    private delegate nint Procedure(nint window, uint message, nint isCertain, nint reason);

    /// <summary>Has the game leave before it is ended. Gives null on other systems.</summary>
    public static unsafe SessionEnd? Watch(SDL_Window* window, Action leave)
    {
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        return handle == 0 ? null : new SessionEnd(handle, leave);
    }

    public void Dispose() => SetWindowLongPtrW(window, WindowProcedure, original);

    private nint Hear(nint window, uint message, nint isCertain, nint reason)
    {
        if (message == SessionEnds && isCertain != 0)
            Log.Guard(leave);
        return CallWindowProcW(original, window, message, isCertain, reason);
    }

    [LibraryImport(Library)]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport(Library)]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint isCertain, nint reason);
}
