/*
 * Tests where the game takes its time from and how it tells that it is online. Settings and
 * replaced services are put in place before the game is started, and the tests then ask
 * CheckInternet, DateTimeHelper or the InternetTime service. The last tests cover the week number
 * of a date and the simulated time that outlives a restart.
 */
using Vortelin.Platform;

namespace Vortelin.Tests;

public sealed class InternetTimeTests : GameTest
{
    [Theory]
    [InlineData("hello", true)]
    [InlineData(null, false)]
    public void Only_an_answer_from_the_web_counts_as_online(string? reply, bool expected)
    {
        Settings = new() { ProbeAddresses = ["https://vortelin.example"] };
        AdjustServices = services => services with { Http = new FixedService(reply) };
        StartGame();
        bool? isOnline = null;

        CheckInternet.IsOnline(ApplicationManager.instance, answer => isOnline = answer);
        RunUntil(() => isOnline != null);

        Assert.Equal(expected, isOnline);
    }

    [Theory]
    [InlineData(Availability.Available, true)]
    [InlineData(Availability.Unavailable, false)]
    public void Without_an_answer_the_devices_time_has_to_do(Availability availability, bool isReachable)
    {
        Settings = new() { Services = new() { InternetTime = availability } };
        RestartGame();

        Assert.Equal(isReachable, DateTimeHelper.InternetReachability());
        // The device's time is the answer even where the service is available, so being reachable
        // doesn't mean that a time was received.
        Assert.Equal(Clock.LocalNow, DateTimeHelper.GetInternetTimeNow());
    }

    [Fact]
    public void A_web_hosts_date_overrules_the_devices_clock()
    {
        var date = new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        using var server = new LoopbackServer { Date = date };
        Settings = new() { InternetTimeHost = server.Address };
        StartGame();
        // The host's date must come back both from the blocking call and from the callback, which
        // is awaited while frames run.
        List<DateTime?> answers = [Services.InternetTime.WaitForUtcNow()];

        Services.InternetTime.GetUtcNow(answers.Add);
        RunUntil(ChatServer.Paced(() => answers.Count == 2), ChatServer.Patience);

        Assert.Equal([date, date], answers);
    }

    /// <summary>
    /// This March begins on a Monday, so new weeks start on days 8, 15, 22 and 29, and the 31st
    /// lies in the fifth.
    /// </summary>
    [Theory]
    [InlineData("2027-03-01", 1)] // a Monday
    [InlineData("2027-03-07", 1)]
    [InlineData("2027-03-08", 2)]
    [InlineData("2027-03-31", 5)]
    public void A_date_falls_into_a_calendar_week_of_its_month(string date, int week) =>
        Assert.Equal(
            week,
            DateTimeHelper.GetWeekByDate(DateTime.Parse(date, System.Globalization.CultureInfo.InvariantCulture))
        );

    [Fact]
    public void The_clocks_notes_can_be_forgotten()
    {
        DateTimeHelper.Instance.SimulateTime(Now.AddDays(40));
        // Quitting and starting again shows that the simulation was stored.
        QuitGame();
        StartGame();
        Assert.True(DateTimeHelper.Instance.isSimulateDateTime);

        DateTimeHelper.ClearPlayerPref();
        // QuitGame isn't called this time, so the removal is flushed by hand before the next
        // start.
        Preferences.Flush();
        StartGame();

        Assert.False(DateTimeHelper.Instance.isSimulateDateTime);
    }
}
