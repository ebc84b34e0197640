/*
 * Answers with the machine's wall time and zone as .NET gives them, and with an uptime that goes
 * on through sleep, taken from Stopwatch on Windows and from libc elsewhere.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>The computer's own clock.</summary>
internal sealed partial class SystemClock : IClock
{
    // The clocks that count the time asleep. Stopwatch does so only on Windows.
    private const int LinuxBootTime = 7;
    private const int MacMonotonic = 6;

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;

    public TimeSpan Uptime
    {
        get
        {
            // Counting from timestamp 0 gives the whole counter, not a span since some earlier
            // call.
            if (OperatingSystem.IsWindows())
                return Stopwatch.GetElapsedTime(0);
            // Ticks are 100 ns, so 2 s and 550 ns give 20,000,005; the rest is cut off.
            _ = clock_gettime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time);
            return new TimeSpan(
                time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick
            );
        }
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out TimeParts time);

    private readonly record struct TimeParts(nint Seconds, nint Nanoseconds);
}
