using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Security;
using System.Text;
using Microsoft.Win32;

namespace Vortelin.Desktop;

/// <summary>The computer's own clock.</summary>
internal sealed partial class SystemClock : IClock
{
    // The clocks that count the time asleep. Stopwatch does so only on Windows.
    private const int LinuxBootTime = 7;
    private const int MacMonotonic = 6;

    private const string WindowsStartKey =
        @"HKEY_LOCAL_MACHINE\SYSTEM\CurrentControlSet\Control\Session Manager\Memory Management\PrefetchParameters";
    private const string WindowsVersionKey = @"HKEY_LOCAL_MACHINE\SOFTWARE\Microsoft\Windows NT\CurrentVersion";

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;

    public TimeSpan Uptime
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return Stopwatch.GetElapsedTime(0);
            _ = clock_gettime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time);
            return new TimeSpan(
                time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick
            );
        }
    }

    public string ComputerStart { get; } = ReadComputerStart();

    private static string ReadComputerStart()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return ReadWindowsStart();
            if (OperatingSystem.IsMacOS())
                return ReadMacStart();
            return File.ReadAllText("/proc/sys/kernel/random/boot_id").Trim();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or SecurityException)
        {
            return "";
        }
    }

    /// <summary>Windows only counts its starts, and another computer, to which a save may move, can have come as far.</summary>
    [SupportedOSPlatform("windows")]
    private static string ReadWindowsStart() =>
        Registry.GetValue(WindowsStartKey, "BootId", null) is { } count
            ? $"{Registry.GetValue(WindowsVersionKey, "InstallDate", null)}-{count}"
            : "";

    private static string ReadMacStart()
    {
        var text = new byte[64];
        nint length = text.Length;
        return sysctlbyname("kern.bootsessionuuid", text, ref length, 0, 0) == 0
            ? Encoding.ASCII.GetString(text, 0, (int)length).TrimEnd('\0')
            : "";
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out TimeParts time);

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int sysctlbyname(string name, byte[] value, ref nint length, nint newValue, nint newLength);

    private readonly record struct TimeParts(nint Seconds, nint Nanoseconds);
}
