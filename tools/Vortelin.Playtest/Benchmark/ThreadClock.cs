using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vortelin.Playtest;

/// <summary>Tells how long this thread has worked, leaving out when other programs had the processor.</summary>
internal static class ThreadClock
{
    private const int OfThisThread = 3;

    /// <summary>In milliseconds. Only Linux has it here; elsewhere it is the time that has passed.</summary>
    public static double Milliseconds =>
        OperatingSystem.IsLinux() && clock_gettime(OfThisThread, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Moment time);

    private readonly record struct Moment(long Seconds, long Nanoseconds);
}
