/*
 * Checks DateTimeHelper against a test clock that is moved by hand. StartClockAt sets the time and
 * attaches a fresh helper; the tests then read dates, listen for change events or start a second
 * helper. Server time runs four hours behind UTC, and the times written in the tests are server
 * times.
 */
using System.Globalization;

namespace Vortelin.Tests;

public class ClockTests : EngineTest
{
    private DateTimeHelper StartClockAt(string serverTime)
    {
        // Move takes a distance, not a time: for 10:00 on the server, UtcNow has to arrive at
        // 14:00.
        TestClock.Move(Date(serverTime).AddHours(4) - TestClock.UtcNow);
        var clock = Node.Create("Clock").Attach(new DateTimeHelper());
        RunFrames();
        return clock;
    }

    private static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Week blocks begin on days 1, 8, 15, 22 and 29, so 30 March leads to 1 April, while the next
    /// Monday is 5 April.
    /// </summary>
    [Theory]
    [InlineData("2027-03-07 10:00", "2027-03-08", "2027-03-08")]
    [InlineData("2027-03-08 10:00", "2027-03-15", "2027-03-15")]
    [InlineData("2027-03-28 10:00", "2027-03-29", "2027-03-29")]
    [InlineData("2027-03-30 10:00", "2027-04-01", "2027-04-05")]
    [InlineData("2027-02-23 10:00", "2027-03-01", "2027-03-01")]
    public void Weeks_are_blocks_of_the_month(string now, string nextWeek, string nextMonday)
    {
        Assert.Equal(Date(nextWeek), StartClockAt(now).CalculateNextWeek());
        Assert.Equal(Date(nextMonday), DateTimeHelper.GetNextMondayOfWeek());
    }

    [Fact]
    public void A_month_end_is_told_whenever_the_clock_passes_it()
    {
        var clock = StartClockAt("2027-03-31 23:59:57");
        var changes = "";
        clock.OnChangeToNewDay += () => changes += "d";
        clock.OnChangeToNewWeek += () => changes += "w";
        clock.OnChangeToNewMonth += () => changes += "m";
        // The clock must run on although game time stands still: 2 seconds reach 23:59:59, and 4
        // more pass midnight.
        Time.Scale = 0;

        RunSeconds(2);
        Assert.Equal("", changes);
        RunSeconds(4);
        Assert.True(clock.IsLoginInNewDay);
        Assert.Equal("dwm", changes);
        TestClock.Move(TimeSpan.FromDays(365));
        RunSeconds(2);
        TestClock.Move(TimeSpan.FromDays(-365));
        RunSeconds(2);
        Assert.InRange(clock.ClockCountDownNewDay, TimeSpan.Zero, TimeSpan.FromDays(1));
    }

    [Fact]
    public void Simulated_time_runs_on_while_the_game_is_closed()
    {
        // The second start is two hours later on the test clock, so 08:00 has become 10:00.
        StartClockAt("2027-03-10 12:00").SimulateTime(Date("2027-06-01 08:00"));
        GameLoop.Quit();
        Assert.Equal(Date("2027-06-01 10:00"), StartClockAt("2027-03-10 14:00").GetTimeNow(), TimeSpan.FromSeconds(2));
    }
}
