/*
 * Checks tweens, sequences, loops and their callbacks by running simulated time and comparing a
 * node's placement with values worked out by hand. The node starts at zero, and Note gives
 * callbacks that write into the calls list, so order and number of calls can be compared. Times
 * are chosen to fall in the middle of a phase, where a wrong start value or a lost loop shows as a
 * wrong position.
 */
namespace Vortelin.Tests;

public sealed class TweenTests : EngineTest
{
    private readonly Node node;
    private readonly List<string> calls = [];

    /// <summary>
    /// The node is made in the constructor body because field initializers run before the base
    /// class constructor.
    /// </summary>
    public TweenTests() => node = Node.Create("Moved");

    /// <summary>
    /// The cast ties each curve to its number, so renumbering the enum fails here even if the
    /// curves stay the same.
    /// </summary>
    [Theory]
    [InlineData(-1, 0.25f)]
    [InlineData(0, 0.4375f)]
    [InlineData(1, 0.25f)]
    [InlineData(3, 0.38268f)]
    [InlineData(7, 0.125f)]
    [InlineData(9, 0.578125f)]
    [InlineData(12, 0.683594f)]
    [InlineData(24, 0.91161f)]
    [InlineData(26, -0.064137f)]
    [InlineData(30, 0.472656f)]
    public void Eases_keep_their_numbers(int number, float atAQuarter) =>
        Assert.Equal(atAQuarter, ((Ease)number).Evaluate(0.25f), 1e-4f);

    [Fact]
    public void Reads_its_start_after_the_delay_and_lands_exactly_on_time()
    {
        var tween = node.TweenX(0.3f, 1).Linear().Delayed(0.5f);
        RunSeconds(0.25f);
        // This move falls within the delay, so the tween must start from 10.3. At one second it is
        // half way to 0.3, at 5.3.
        node.Position = new(10.3f, 0);
        RunSeconds(0.75f);
        Assert.Equal(5.3f, node.Position.X, 1e-3f);
        RunSeconds(0.5f);
        Assert.True(tween.IsComplete);
        // The end is compared without a tolerance, since the last update must set the target
        // itself.
        Assert.Equal(0.3f, node.Position.X);
    }

    [Fact]
    public void Runs_after_routines_in_order_of_creation_and_loses_no_loop()
    {
        // One step of 0.1 holds all three loops of 0.03. The follower is created during that step
        // and must wait for the next frame.
        Tween
            .After(0.03f, () => Tween.After(0, Note("follower")))
            .Looped(3)
            .OnStart(Note("start"))
            .OnLoop(Note("loop"));
        Tween.After(0, Note("second"));
        // The routine is scheduled last but noted first, because routines run before tweens.
        Scheduler.Run(Scheduler.Delay(Wait.Seconds(0), Note("routine")));
        GameLoop.Step(0.1f);
        Assert.Equal(["routine", "start", "loop", "loop", "loop", "second"], calls);
        RunFrames();
        Assert.Equal("follower", calls[^1]);
    }

    /// <summary>
    /// At 1.25 seconds the second loop is a quarter done: Restart has gone from 0 to 1, Yoyo from 4
    /// back to 3.
    /// </summary>
    [Theory]
    [InlineData(LoopMode.Restart, 1, 4)]
    [InlineData(LoopMode.Yoyo, 3, 0)]
    public void Loops(LoopMode mode, float inSecondLoop, float atEnd)
    {
        node.TweenX(4, 1).Linear().Looped(2, mode);
        RunSeconds(1.25f);
        Assert.Equal(inSecondLoop, node.Position.X, 1e-3f);
        RunSeconds(1);
        Assert.Equal(atEnd, node.Position.X, 1e-3f);
    }

    [Fact]
    public void Only_reaching_the_end_completes()
    {
        var doomed = Node.Create("Doomed");
        doomed.TweenX(1, 0.1f).OnComplete(Note("destroyed"));
        // A sequence whose node is destroyed ends too, so its later steps are not called.
        Tween.Sequence().Then(doomed.TweenY(1, 0.1f)).Then(Note("destroyed in sequence"));
        doomed.Destroy();
        node.TweenX(1, 0.1f).OnComplete(Note("killed"));
        node.KillTweens();
        node.TweenY(2, 5).OnComplete(Note("completed"));
        // Completing jumps to the end values and calls back at once; the killed tween has left X
        // at 0.
        node.CompleteTweens();
        RunSeconds(1);
        Assert.Equal(["completed"], calls);
        Assert.Equal(new Vector2(0, 2), node.Position);
    }

    [Fact]
    public void Follows_its_own_clock()
    {
        // The distance is 5, so speed 10 takes half a second and half the time scale makes it one:
        // 60 frames. Time.Scale at 0 stops only the tween that is not in real time.
        var bySpeed = node.TweenPosition(new(3, 4), 10).SpeedBased().InRealTime();
        bySpeed.TimeScale = 0.5f;
        var scaled = Tween.After(0.1f, null);
        Time.Scale = 0;
        RunFrames(59);
        Assert.True(bySpeed.IsAlive);
        RunFrames();
        Assert.True(bySpeed.IsComplete && scaled.IsAlive);
        Time.Scale = 1;
        RunSeconds(0.1f);
        Assert.True(scaled.IsComplete);
    }

    [Fact]
    public void A_sequence_plays_in_order_and_repeats_from_its_first_values()
    {
        // One round lasts 3 seconds: X to 2 with Y alongside, a rest, then X to 6. At 2.5 X is
        // half way from 2 to 6; at 3.5 it is half way from 0 to 2 again, not coming from 6.
        Tween
            .Sequence()
            .Then(Note("first"))
            .Then(node.TweenX(2, 1).Linear())
            .With(node.TweenY(1, 0.5f).OnComplete(Note("joined")))
            .Rest(1)
            .Then(node.TweenX(6, 1).Linear())
            .Then(Note("last"))
            .Looped(2);
        RunSeconds(2.5f);
        Assert.Equal(4, node.Position.X, 1e-3f);
        RunSeconds(1);
        Assert.Equal(1, node.Position.X, 1e-3f);
        RunSeconds(3);
        Assert.Equal(["first", "joined", "last", "first", "joined", "last"], calls);
    }

    [Fact]
    public void A_sequence_within_a_repeated_one_starts_over_with_it()
    {
        var inner = Tween.Sequence().Then(node.TweenX(2, 1).Linear()).Then(node.TweenX(6, 1).Linear());
        // The inner sequence runs from second 1 to 3 of each round. At 3.5 the second round is
        // resting, and X must already be back at 0.
        Tween.Sequence().Rest(1).Then(inner).Looped(2);
        RunSeconds(2.5f);
        Assert.Equal(4, node.Position.X, 1e-3f);
        RunSeconds(1);
        Assert.Equal(0, node.Position.X, 1e-3f);
        RunSeconds(2);
        Assert.Equal(4, node.Position.X, 1e-3f);
    }

    [Fact]
    public void A_yoyo_sequence_returns_to_its_start()
    {
        // One second out and one second back.
        Tween.Sequence().Then(node.TweenX(2, 0.5f)).Then(node.TweenX(6, 0.5f)).Yoyo(2);
        RunSeconds(2);
        Assert.Equal(0, node.Position.X);
    }

    [Fact]
    public void Wobbles_end_at_rest_and_angles_turn_the_short_way()
    {
        node.Rotation = 350;
        node.TweenRotation(10, 1).Linear();
        node.ShakePosition(1, 0.4f);
        node.PunchScale(0.5f, 0.4f);
        RunSeconds(0.1f);
        Assert.True(node.Position != Vector2.Zero && node.Scale.X > 1);
        RunSeconds(0.65f);
        // Shake and punch last 0.4 seconds and must leave no remainder. The rotation has done
        // three quarters of the 20 degrees from 350 to 10, which is 365 or 5.
        Assert.Equal((Vector2.Zero, Vector2.One), (node.Position, node.Scale));
        Assert.Equal(5, node.Rotation, 1e-2f);
    }

    [Fact]
    public void A_throwing_tween_ends_alone()
    {
        long counted = 0;
        Tween.Value(0, 1, 1, _ => throw new InvalidOperationException());
        // The target is beyond the range of an int and the precision of a float, so a narrower
        // type on the way would change it.
        Tween.Count(0, 9_000_000_001, 0.1f, value => counted = value);
        RunSeconds(0.2f);
        // The throwing tween is ended by its first exception; otherwise each frame would add
        // another.
        Assert.Single(TakeDefects());
        Assert.Equal(9_000_000_001, counted);
    }

    private Action Note(string call) => () => calls.Add(call);
}
