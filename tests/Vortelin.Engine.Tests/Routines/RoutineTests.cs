/*
 * Checks in which frame routines resume, and what stops, holds or outlives them. Mark adds the
 * frame number to each word, so the expected lists fix order and timing together; frames are a
 * sixtieth of a second and the count begins at 0. Routines started on the host are bound to its
 * node, while those given to the Scheduler directly are not.
 */
namespace Vortelin.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly List<string> marks = [];
    private readonly Host host;

    public RoutineTests() => host = Node.Create("host").Attach(new Host());

    [Fact]
    public void Each_wait_resumes_in_its_frame()
    {
        IEnumerator Script()
        {
            Mark("started");
            // An empty routine and a condition that is already true cost no frame, so the next
            // mark is still in frame 0.
            yield return Nothing();
            yield return Wait.Until(() => true);
            Mark("free waits");
            yield return null;
            Mark("frame");
            yield return Wait.EndOfFrame;
            Mark("frame end");
            // The steps of frame 1 are over by its end, so this resumes in frame 2. Half a second
            // is 30 frames, giving 32 and then 62, and the waiter goes on in the very frame in
            // which the routine it joined ends.
            yield return Wait.PhysicsStep;
            Mark(Time.InPhysicsStep ? "step" : "no step");
            yield return Wait.Seconds(0.5f);
            Mark("seconds");
            yield return host.After(0.5f, () => Mark("other"));
            Mark("joined");
        }

        host.StartRoutine(Script());
        RunSeconds(2);

        Assert.Equal(
            ["started 0", "free waits 0", "frame 1", "frame end 1", "step 2", "seconds 32", "other 62", "joined 62"],
            marks
        );
    }

    [Fact]
    public void Stopped_time_holds_scaled_waits_and_physics_steps_only()
    {
        // With time stopped, only the wait in real seconds can end: 0.1 seconds are 6 frames.
        Time.Scale = 0;
        Scheduler.Run(Scheduler.Delay(Wait.Seconds(0.1f), () => Mark("scaled")));
        Scheduler.Run(Scheduler.Delay(Wait.PhysicsStep, () => Mark("step")));
        Scheduler.Run(Scheduler.Delay(Wait.RealSeconds(0.1f), () => Mark("real")));
        RunSeconds(1);

        Assert.Equal(["real 6"], marks);
    }

    [Fact]
    public void Deactivation_unwinds_an_objects_routines_and_spares_shared_ones()
    {
        IEnumerator Guarded()
        {
            try
            {
                yield return Scheduler.Delay(Wait.Seconds(0.1f), () => Mark("bound"));
            }
            finally
            {
                // This runs only for a routine that has entered the block, so the one refused on
                // the inactive node leaves no mark.
                Mark("cleaned up");
            }
        }

        host.StartRoutine(Guarded());
        Scheduler.Run(Scheduler.Delay(Wait.Seconds(0.1f), () => Mark("shared")));
        // The mark must come at once, in frame 0, and switching the node on again must not bring
        // the routine back.
        host.Node.SetActive(false);
        Assert.False(host.StartRoutine(Guarded()).IsRunning);
        host.Node.SetActive(true);
        RunSeconds(1);

        Assert.Equal(["cleaned up 0", "shared 6"], marks);
    }

    [Fact]
    public void A_failing_routine_lets_its_waiter_go_on()
    {
        IEnumerator Waiter()
        {
            // The exception ends the inner routine and is kept as a defect, which the test
            // collects below; the waiter sees an ordinary end.
            yield return host.After(0, () => throw new InvalidOperationException());
            Mark("went on");
        }

        host.StartRoutine(Waiter());
        RunFrames(2);

        Assert.Equal(["went on 1"], marks);
        Assert.Single(TakeDefects());
    }

    [Fact]
    public void Pausing_a_tag_holds_its_timed_waits()
    {
        Scheduler.Run(Scheduler.Delay(Wait.Seconds(1), () => Mark("done")), "boss");
        // Half of the wait is used up in 30 frames, the pause adds 120, and the remaining half
        // takes 30 more, which makes 180.
        RunSeconds(0.5f);
        Scheduler.Pause("boss");
        RunSeconds(2);
        Scheduler.Resume("boss");
        RunSeconds(1);

        Assert.Equal(["done 180"], marks);
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }

    private void Mark(string what) => marks.Add($"{what} {Time.FrameCount}");

    private sealed class Host : Component;
}
