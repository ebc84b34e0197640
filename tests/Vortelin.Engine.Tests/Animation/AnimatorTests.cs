/*
 * Checks how an Animator moves between clips, fires their events and poses a node. The constructor
 * builds the animator that all tests share in form: a looping "Idle" and a one-second "Attack"
 * that returns to it. Events are noted in a list together with the frame they fired in, and tests
 * advance time with RunFrames or RunSeconds before they read that list, the current state or the
 * node.
 */
namespace Vortelin.Tests;

public sealed class AnimatorTests : EngineTest
{
    private readonly Node node;
    private readonly Animator animator;
    private readonly List<(string Name, int Frame)> events = [];

    public AnimatorTests()
    {
        node = Node.Create("Model");
        // The scale grows evenly from 1 to 3 within the second, so that it tells how far the clip
        // is: after 0.25 seconds it is 1.5.
        var attack = new Clip("Attack", 1).Scale(node, (0, 1), (1, 3, Ease.Linear));
        attack.AtEnd(Note("Complete")).Event(0.5f, Note("Shoot"));
        animator = node.Attach(new Animator()).Add(new Clip("Idle", 1).Loop()).Add(attack, then: "Idle");
    }

    private IEnumerable<string> EventNames => events.Select(fired => fired.Name);

    [Fact]
    public void A_long_frame_loses_no_event_and_never_joins_two()
    {
        // At this speed any frame longer than two milliseconds passes the whole clip. The events
        // must then be spread out, one to a frame: "Shoot" in frame 1, "Complete" in frame 2.
        animator.Speed = 500;
        animator.SetTrigger(Animator.IdOf("Attack"));
        var waiter = Scheduler.Run(animator.WaitForFinish("Attack"));
        RunFrames(4);
        Assert.Equal([("Shoot", 1), ("Complete", 2)], events);
        Assert.Equal("Idle", animator.CurrentState);
        Assert.False(waiter.IsRunning);
    }

    [Fact]
    public void Advancing_by_the_length_fires_the_skipped_events_at_once()
    {
        animator.Play("Attack");
        animator.Advance(animator.CurrentLength);
        Assert.Equal(["Shoot", "Complete"], EventNames);
        Assert.Equal(3, node.Scale.X);
    }

    [Fact]
    public void Play_now_restores_the_pose_and_cancels_what_is_pending()
    {
        animator.SetTrigger("Attack");
        RunSeconds(0.25f);
        Assert.Equal(1.5f, node.Scale.X, 1e-3f);
        // This trigger is still waiting when PlayNow comes. Were it kept, "Attack" would run again
        // within the two seconds below and leave events.
        animator.SetTrigger("Attack");
        animator.PlayNow("Idle");
        Assert.Equal(1, node.Scale.X);
        RunSeconds(2);
        Assert.Empty(events);
    }

    [Fact]
    public void Speed_zero_holds_events_and_real_time_ignores_the_time_scale()
    {
        (Time.Scale, animator.Speed, animator.UsesRealTime) = (0, 0, true);
        // Starts right on the "Shoot" event, which has to wait until the speed is no longer zero.
        // Time.Scale stays zero throughout, so only real time can move the clip on.
        animator.Play("Attack", 0.5f);
        RunSeconds(1);
        Assert.Empty(events);
        animator.Speed = 1;
        RunFrames();
        Assert.Equal(["Shoot"], EventNames);
    }

    [Fact]
    public void A_loop_fires_its_events_every_time_round()
    {
        animator.Add(new Clip("Spin", 0.5f).Loop().Event(0, Note("start")).AtEnd(Note("end"))).Play("Spin");
        // That is two and a half rounds of half a second: starts at 0, 0.5 and 1, ends at 0.5 and
        // 1. NormalizedTime keeps counting the rounds instead of wrapping.
        RunSeconds(1.25f);
        Assert.Equal(["start", "end", "start", "end", "start"], EventNames);
        Assert.Equal(2.5f, animator.NormalizedTime, 1e-3f);
    }

    [Fact]
    public void A_trigger_waits_for_an_uninterrupted_clip()
    {
        animator.Add(new Clip("Cast", 0.5f).Uninterrupted().AtEnd(Note("cast")), then: "Idle");
        animator.OnTrigger("Fire", "Attack").Play("Cast");
        // The waiting trigger takes precedence over the way to "Idle", and "Cast" and "Attack"
        // together need 1.5 of the 2 seconds.
        animator.SetTrigger("Fire");
        RunSeconds(2);
        Assert.Equal(["cast", "Shoot", "Complete"], EventNames);
    }

    [Fact]
    public void A_flag_holds_a_state_until_deactivation_resets_it()
    {
        animator.Add(new Clip("Warn", 0.1f).MoveX(node, (0, 2)).Loop()).OnBool("Warning", true, "Warn");
        animator.SetBool("Warning", true);
        RunSeconds(1);
        Assert.Equal(("Warn", 2), (animator.CurrentState, node.Position.X));
        node.SetActive(false);
        node.SetActive(true);
        RunFrames(2);
        Assert.Equal(("Idle", 0), (animator.CurrentState, node.Position.X));
    }

    [Fact]
    public void What_is_asked_for_and_missing_is_reported_and_hangs_nothing()
    {
        animator.SetTrigger("Dance");
        animator.SetBool("Happy", true);
        animator.Add(new Clip("Bow", 1), then: "Leave").ReportBrokenTransitions();
        Assert.False(Scheduler.Run(animator.WaitForFinish("Sing")).IsRunning);
        // One report for each missing name: "Dance", "Happy", "Leave" and "Sing".
        Assert.Equal(4, TakeDefects().Count);
    }

    /// <summary>
    /// The frame is read when the event fires, not when the clip is built.
    /// </summary>
    private Action Note(string name) => () => events.Add((name, Time.FrameCount));
}
