/*
 * Checks on simulated time that FramePacer keeps the game's speed. The pacer gets its clock and
 * its sleep as functions, so nothing really waits. The first test lets it run before a simulated
 * display and compares the steps it returns with the times between pictures. The second gives it a
 * bare clock that moves by the frame's work and the pacer's own sleep.
 */
namespace Vortelin.Tests;

public class FramePacerTests
{
    /// <summary>How far apart the game's step and the display's may be before motion judders.</summary>
    private const double Unseen = 0.0005;

    [Theory]
    [InlineData(60, 60, 60)]
    [InlineData(59, 59.94, 60)]
    [InlineData(75, 74.97, 75)]
    [InlineData(120, 119.88, 60)]
    [InlineData(144, 143.98, 72)]
    [InlineData(165, 164.9, 82.5)]
    [InlineData(60, 59.94, 30, 30)]
    [InlineData(144, 143.98, 36, 30)]
    public void Motion_is_even_and_the_game_keeps_its_speed_on_every_display(
        int reportedRate,
        double rate,
        double expectedRate,
        int wantedRate = 60
    )
    {
        var display = new SimulatedDisplay(rate);
        var pacer = new FramePacer(() => display.Now, display.Sleep);
        // At 144 Hz with 60 wanted, two refreshes a picture give 72 pictures a second. With 30
        // wanted, four give 36.
        var refreshes = FramePacer.RefreshesPerFrame(reportedRate, wantedRate);
        var (game, shown, start) = (0.0, 0.0, (Game: 0.0, Shown: 0.0));
        const int Frames = 3000;
        const int Settled = 200;

        for (var frame = 0; frame < Frames; frame++)
        {
            // The step is handed out before its picture is shown, so the pacer has to foresee the
            // interval.
            var step = pacer.WaitForDisplay(1.0 / reportedRate, refreshes);
            var before = shown;
            shown = display.Present(refreshes);
            game += step;
            // Nothing is judged until the pacer has had 200 frames to settle.
            if (frame == Settled)
                start = (game, shown);
            else if (frame > Settled)
                Assert.InRange(step - (shown - before), -Unseen, Unseen);
        }

        Assert.Equal(expectedRate, (Frames - Settled) / (shown - start.Shown), 1.0);
        Assert.Equal(1, (game - start.Game) / (shown - start.Shown), 0.001);
    }

    [Fact]
    public void A_display_that_never_waits_and_a_frame_that_takes_long_leave_the_speed_alone()
    {
        var (now, game) = (0.0, 0.0);
        var pacer = new FramePacer(() => now, time => now += time);
        for (var frame = 0; frame < 600; frame++)
        {
            // Frames 50, 150 and so on up to 550 take a quarter of a second, six in all.
            now += frame % 100 == 50 ? 0.25 : 0.002;
            game += frame < 300 ? pacer.WaitForDisplay(1.0 / 60, 1) : pacer.WaitForClock(60);
        }
        Assert.Equal(now, game, 0.02);
        // 600 frames at 60 a second make 10 s. The six long ones add 0.2333 s each, so about 11.4
        // s.
        Assert.Equal(600 / 60.0 + 6 * (0.25 - 1.0 / 60), now, 0.1);
    }

    /// <summary>Shows each picture at a refresh, and wakes the game a little after it.</summary>
    private sealed class SimulatedDisplay(double rate)
    {
        /// <summary>
        /// The fixed seed repeats the same delays in each run.
        /// </summary>
        private readonly Random random = new(1);
        private long refresh;

        public double Now { get; private set; }

        public void Sleep(double time) => Now += time;

        public double Present(int refreshes)
        {
            Now += 0.001 + 0.003 * random.NextDouble();
            // A late picture skips refreshes: at 60 Hz, after refresh 10, a Now of 0.19 gives 12
            // (11.4 rounded up) instead of 11.
            refresh = Math.Max(refresh + refreshes, (long)Math.Ceiling(Now * rate));
            var shown = refresh / rate;
            Now = shown + 0.001 * random.NextDouble();
            return shown;
        }
    }
}
