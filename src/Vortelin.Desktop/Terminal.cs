using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>The terminal that the game was started from, if it was.</summary>
internal static partial class Terminal
{
    private const int ParentProcess = -1;

    private static bool isConnected;

    /// <summary>A windowed program on Windows has to ask for its terminal, before it writes anything.</summary>
    public static void Connect() =>
        isConnected = OperatingSystem.IsWindows()
            ? AttachConsole(ParentProcess) != 0
            : !Console.IsInputRedirected || !Console.IsErrorRedirected;

    /// <summary>Tells the player something. Without a terminal it takes a message window.</summary>
    public static void Tell(string message)
    {
        if (!Print(message) || !isConnected)
            ShowMessage(message);
    }

    private static unsafe void ShowMessage(string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, DesktopWindow.Title, message, null);

    /// <summary>Fails where a desktop keeps its programs' output on the disk that is full.</summary>
    private static bool Print(string message)
    {
        try
        {
            Console.Error.WriteLine(message);
            return true;
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            return false;
        }
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
