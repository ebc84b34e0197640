/*
 * Flies a node along waypoint paths and checks where it is and which waypoints it reports. The
 * constructor builds a path with legs of 3 and 4 units, flown at 2 units a second, and notes the
 * index of each waypoint reached; tests change the settings before starting the move.
 */
namespace Vortelin.Tests;

public sealed class SplineMoverTests : EngineTest
{
    private readonly SplineMover mover;
    private readonly List<int> reached = [];

    public SplineMoverTests()
    {
        mover = Node.Create("Flyer").Attach(new SplineMover());
        mover.Path = WaypointPath.Create(Scenes.Root, "Path", new(0, 0), new(3, 0), new(3, 4));
        (mover.PathType, mover.Speed) = (PathType.Linear, 2);
        foreach (var index in Enumerable.Range(0, 3))
            mover.OnWaypoint(index, () => reached.Add(index));
    }

    /// <summary>
    /// The open path takes 3.5 seconds. A loop adds the leg of 5 back to the start, so it reports 0
    /// at 6 seconds and 1 at 7.5. Going back and forth, the end at 2 is reported once, and 0 comes
    /// at 7 seconds.
    /// </summary>
    [Theory]
    [InlineData(PathLoop.None, new[] { 0, 1, 2 })]
    [InlineData(PathLoop.Loop, new[] { 0, 1, 2, 0, 1 })]
    [InlineData(PathLoop.PingPong, new[] { 0, 1, 2, 1, 0 })]
    public void Reports_each_waypoint_once_a_pass(PathLoop loop, int[] expected)
    {
        mover.Loop = loop;
        mover.StartMove();
        RunSeconds(8);
        Assert.Equal(expected, reached);
    }

    [Fact]
    public void The_pace_changes_live_and_zero_holds_even_in_time_mode()
    {
        (mover.SpeedMode, mover.Speed, mover.IsRelative, mover.Offset) = (SpeedMode.Time, 7, true, new(10, 0));
        mover.StartMove();
        foreach (var seconds in new[] { 7, 0, 3.5f })
        {
            mover.Speed = seconds;
            RunSeconds(1);
        }
        Assert.True(Vector2.Distance(new(13, 0), mover.Position) < 0.01f);
    }

    [Fact]
    public void After_a_knock_it_flies_on_to_the_next_waypoint_and_ends_once()
    {
        mover.StartMove();
        // After 4 units the mover has passed waypoint 1 and is heading for 2. From (5, 4) that is
        // 2 units away, so half a second brings it to x 4.
        RunSeconds(2);
        mover.Stop();
        mover.Position = new(5, 4);
        mover.RestartAtNextWaypoint();
        RunSeconds(0.5f);
        Assert.Equal(4, mover.Position.X, 0.01f);
        RunSeconds(1);
        // The path is finished here, and a restart must not report the last waypoint again.
        mover.RestartAtNextWaypoint();
        RunSeconds(1);
        Assert.Equal([0, 1, 2], reached);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.2f)]
    [InlineData(0.4f)]
    public void Frequent_stops_never_hold_it_up_before_a_bend(float secondsBetween)
    {
        mover.Path = WaypointPath.Create(
            Scenes.Root,
            "Bend",
            new(1.2f, 6.6f),
            new(1.9f, 3),
            new(1.9f, 0.5f),
            new(4.2f, -2)
        );
        (mover.PathType, mover.Speed) = (PathType.CatmullRom, 1.6f);
        mover.StartMove();
        // The path is roughly 10 units long and needs a little over 6 seconds, so 9 leave room for
        // small losses at the restarts but not for a mover that is sent back time after time.
        for (var flown = 0f; flown < 9; flown += secondsBetween)
        {
            RunSeconds(secondsBetween);
            mover.Stop();
            mover.RestartAtNextWaypoint();
        }
        Assert.Equal(new Vector2(4.2f, -2), mover.Position);
    }

    [Fact]
    public void An_event_may_start_another_path()
    {
        mover.StartMove();
        mover.OnLastWaypoint(() =>
        {
            // The events go first, or the end of the new path would call this again. The single
            // waypoint is 2 units away, reached at about 4.5 seconds.
            mover.ClearEvents();
            (mover.Path, mover.MoveToPath) = (WaypointPath.Create(Scenes.Root, "Exit", new Vector2(3, 6)), true);
            mover.StartMove();
        });
        RunSeconds(5);
        Assert.Equal(new Vector2(3, 6), mover.Position);
    }

    [Fact]
    public void A_curve_passes_through_its_points_at_an_even_speed()
    {
        var spline = new Spline([new(0, 0), new(1, 2), new(5, 2), new(6, -1)], PathType.CatmullRom);
        Assert.Equal(new Vector2(5, 2), spline.PositionAt(spline.DistanceOfPoint(2)));
        // The loop ends 0.2 early so that the second sample stays on the curve. Straight distances
        // are slightly shorter than the way along a bend, which the tolerance allows for.
        for (var distance = 0f; distance < spline.Length - 0.2f; distance += 0.2f)
            Assert.Equal(
                0.2f,
                Vector2.Distance(spline.PositionAt(distance), spline.PositionAt(distance + 0.2f)),
                0.01f
            );
    }
}
