/*
 * Compares the uptime that SystemClock gives with the first number in /proc/uptime, in seconds and
 * to within five of them, so it needs a system that has that file.
 */
using System.Globalization;
using Vortelin.Desktop;

namespace Vortelin.Tests;

public class SystemClockTests
{
    /// <summary>The system's file counts the time asleep, too.</summary>
    [Fact]
    public void A_computer_that_sleeps_does_not_hold_up_the_time_passed()
    {
        var expected = double.Parse(File.ReadAllText("/proc/uptime").Split(' ')[0], CultureInfo.InvariantCulture);

        Assert.Equal(expected, new SystemClock().Uptime.TotalSeconds, tolerance: 5);
    }
}
