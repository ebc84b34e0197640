/*
 * Checks a timeline that calls its events in order and waits after each for the time paired with
 * it. Note writes the clock into times, and the tests judge the timeline by that record.
 */
namespace Vortelin.Tests;

public class CorvaEventSchedulerTests : EngineTest
{
    private readonly CorvaEventScheduler timeline;
    private readonly List<double> times = [];

    public CorvaEventSchedulerTests() => timeline = Node.Create("Monster").Attach(new CorvaEventScheduler());

    [Theory]
    [InlineData(1, 1, new[] { 0, 1, 1, 3.0 })]
    [InlineData(2, 1, new[] { 0, 0.5, 0.5, 1.5 })]
    [InlineData(1, 2, new[] { 0, 1, 1, 5.0 })]
    public void Speed_acts_at_once_and_the_scale_from_the_next_wait(float speed, float scale, double[] expected)
    {
        timeline.events = [new(Note, 1), new(Note, 0), new(Note, 2), new(Note, 0)];
        timeline.speed = speed;
        timeline.onFinished += () => Assert.Equal(4, times.Count);
        RunFrames();

        timeline.Run();
        // The first event has fired and its wait of 1 is running, so a scale of 2 spares it and
        // stretches only the later wait of 2 to 4: 1 + 4 = 5.
        timeline.SetSpeedScale(scale);
        RunSeconds(6);

        Assert.Equal(expected, times.Select(time => Math.Round(time - times[0], 1)));
    }

    [Fact]
    public void A_pause_stops_the_clock_and_a_reset_ends_the_run()
    {
        (timeline.events, timeline.repeat) = ([new(Note, 1)], true);
        timeline.Run();
        timeline.Pause();
        RunSeconds(3);
        timeline.Resume();
        RunSeconds(1.5f);
        timeline.Reset();
        timeline.Resume();
        RunSeconds(3);

        // One note comes at the start and one a second after the resume. The three paused seconds
        // add none, nor does a resume after the reset.
        Assert.Equal(2, times.Count);
    }

    [Fact]
    public void Neither_a_reset_by_its_first_event_nor_a_round_without_waits_runs_away()
    {
        timeline.events = [new(timeline.Reset, 0), new(Note, 0)];
        timeline.Run();
        Assert.Empty(times);

        (timeline.events, timeline.repeat) = ([new(Note, 0)], true);
        timeline.Run();
        // No frame has run since Run, so a repeating round without waits must stop after one pass
        // instead of looping forever.
        Assert.Single(times);
    }

    private void Note() => times.Add(Time.Now);
}
