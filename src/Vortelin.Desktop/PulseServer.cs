/*
 * Connects briefly to PulseAudio to learn whether it names a default output. LacksOutput builds a
 * main loop and a connection, has Connect and then HasOutput drive that loop by hand, and tears
 * everything down again. No other thread takes part: the server's replies, and with them the call
 * to Answer, arrive only while pa_mainloop_iterate runs. Whatever can't be found out counts as
 * "not lacking".
 */
using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>Asks Linux's usual sound server what SDL takes for granted.</summary>
internal static unsafe partial class PulseServer
{
    private const string Library = "libpulse.so.0";
    private const int Ready = 4;
    private const int Running = 0;

    /// <summary>Whether there is a server that knows no output at all. SDL would crash as it connects.</summary>
    public static bool LacksOutput()
    {
        // With the variable unset or empty SDL picks the driver itself, which may be this one, so
        // that is asked about too.
        if (!OperatingSystem.IsLinux() || !IsUsed(Environment.GetEnvironmentVariable("SDL_AUDIODRIVER")))
            return false;
        try
        {
            var loop = pa_mainloop_new();
            var connection = pa_context_new(pa_mainloop_get_api(loop), "Vortelin");
            // Both must hold: a server that can't be reached gives false, just as one with an
            // output does.
            var lacksOutput = Connect(loop, connection) && !HasOutput(loop, connection);
            pa_context_disconnect(connection);
            pa_context_unref(connection);
            pa_mainloop_free(loop);
            return lacksOutput;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Without the library, or with one that lacks a function, there is nothing to ask.
            return false;
        }
    }

    private static bool IsUsed(string? driver) =>
        string.IsNullOrEmpty(driver) || driver.Contains("pulse", StringComparison.Ordinal);

    private static bool Connect(nint loop, nint connection)
    {
        if (pa_context_connect(connection, 0, 0, 0) < 0)
            return false;
        // The states count upwards to Ready, and those for failure and ending lie above it. The
        // loop therefore stops on these as well, and the last line tells them from success.
        while (pa_context_get_state(connection) < Ready)
        {
            if (pa_mainloop_iterate(loop, 1, 0) < 0)
                return false;
        }
        return pa_context_get_state(connection) == Ready;
    }

    private static bool HasOutput(nint loop, nint connection)
    {
        // Without an answer the server is left to SDL.
        var hasOutput = 1;
        // Answer writes through a pointer to this local variable, which holds because the loop
        // below runs it before the method returns.
        var question = pa_context_get_server_info(connection, &Answer, &hasOutput);
        while (pa_operation_get_state(question) == Running && pa_mainloop_iterate(loop, 1, 0) >= 0) { }
        pa_operation_unref(question);
        return hasOutput != 0;
    }

    [UnmanagedCallersOnly]
    private static void Answer(nint connection, ServerInfo* info, int* hasOutput)
    {
        // The server's data lasts only for this call, so just the verdict is kept. A null name
        // means no default output.
        if (info != null)
            *hasOutput = info->DefaultOutput == 0 ? 0 : 1;
    }

    [LibraryImport(Library)]
    private static partial nint pa_mainloop_new();

    [LibraryImport(Library)]
    private static partial nint pa_mainloop_get_api(nint loop);

    [LibraryImport(Library)]
    private static partial int pa_mainloop_iterate(nint loop, int waits, nint noResult);

    [LibraryImport(Library)]
    private static partial void pa_mainloop_free(nint loop);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_context_new(nint api, string name);

    [LibraryImport(Library)]
    private static partial int pa_context_connect(nint connection, nint usualServer, int flags, nint spawning);

    [LibraryImport(Library)]
    private static partial int pa_context_get_state(nint connection);

    [LibraryImport(Library)]
    private static partial void pa_context_disconnect(nint connection);

    [LibraryImport(Library)]
    private static partial void pa_context_unref(nint connection);

    [LibraryImport(Library)]
    private static partial nint pa_context_get_server_info(
        nint connection,
        delegate* unmanaged<nint, ServerInfo*, int*, void> answer,
        int* hasOutput
    );

    [LibraryImport(Library)]
    private static partial int pa_operation_get_state(nint operation);

    [LibraryImport(Library)]
    private static partial void pa_operation_unref(nint operation);

    /// <summary>
    /// Mirrors the start of pa_server_info, so order and types must stay as they are. Fields that
    /// aren't read still put DefaultOutput in its place: at byte 48 in a 64-bit process, after
    /// Channels at 40 and its padding.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct ServerInfo
    {
        public nint User;
        public nint Host;
        public nint Version;
        public nint Name;
        public int SampleFormat;
        public int SampleRate;
        public byte Channels;
        public nint DefaultOutput;
    }
}
