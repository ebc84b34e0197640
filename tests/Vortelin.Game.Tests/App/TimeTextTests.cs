/*
 * Compares the texts of the time formatters with exact strings, which pins their padding,
 * rounding, carry into days and treatment of negative spans.
 */
namespace Vortelin.Tests;

public class TimeTextTests : GameTest
{
    /// <summary>
    /// 183,845 seconds are 2 days, 3 hours, 4 minutes and 5 seconds; forms without days show 2 * 24
    /// + 3 = 51 hours. A negative span reads as zero.
    /// </summary>
    [Theory]
    [InlineData(-18_012, "00:00:00", "0:00", "0d 00:00:00", "00d 00:00:00", "00:00:00")]
    [InlineData(59, "00:00:59", "0:59", "0d 00:00:59", "00d 00:00:59", "00:00:59")]
    [InlineData(7_384, "02:03:04", "2:3:04", "0d 02:03:04", "00d 02:03:04", "02:03:04")]
    [InlineData(183_845, "51:04:05", "51:4:05", "2d 03:04:05", "02d 03:04:05", "2d:3h:4m")]
    public void A_time_left_is_written_in_the_form_of_its_place(
        int seconds,
        string clock,
        string brief,
        string days,
        string banner,
        string offer
    )
    {
        var left = TimeSpan.FromSeconds(seconds);
        string[] shown =
        [
            TimeText.Clock(left),
            TimeText.Short(left),
            TimeText.Days(left),
            TimeText.TwoDigitDays(left),
            OfferTimer.FormatOffer(left),
        ];
        Assert.Equal([clock, brief, days, banner, offer], shown);
    }

    /// <summary>
    /// Parts of a second round up: 0.3 shows as 1 second, and 3599.5 becomes 3600, a full hour.
    /// </summary>
    [Fact]
    public void A_wait_reads_zero_only_when_it_is_over() =>
        Assert.Equal(
            ["0:00", "0:01", "1:0:00"],
            new[] { 0, 0.3, 3599.5 }.Select(seconds => TimeText.Short(TimeSpan.FromSeconds(seconds)))
        );

    [Theory]
    [InlineData(0, "4 December, 18:05")]
    [InlineData(-1, "4 December 2025, 18:05")]
    public void A_moment_of_another_year_names_it(int years, string expected)
    {
        // Pins the current year, so that an offset of 0 stays within it and -1 leaves it, whenever
        // the test runs.
        TestClock.Move(new DateTime(2026, 12, 30) - Clock.LocalNow);
        Assert.Equal(expected, TimeText.Moment(new DateTime(2026, 12, 4, 18, 5, 0).AddYears(years)));
    }
}
