/*
 * Flies the node one run at a time. StartAt lists the waypoints to visit, LayRun turns them into a
 * spline, OnUpdate advances along it and reports the stops passed, and EndRun finishes or lays the
 * next run. Entries of points and stops match by index, so both lists must change together. Event
 * handlers may restart or stop the mover, so run is compared after they return.
 */
using System.Runtime.InteropServices;

namespace Vortelin.Engine;

public sealed partial class SplineMover
{
    private const int NoWaypoint = -1;

    private readonly Spline spline = new();
    private readonly List<Vector2> points = [];

    /// <summary>The waypoint behind each point of the spline.</summary>
    private readonly List<int> stops = [];
    private int nextStop;
    private float progress;

    /// <summary>Changes with every stop and start, which tells when an event has taken over the mover.</summary>
    private int run;

    protected override void OnUpdate()
    {
        if (!IsMoving || Speed <= 0)
            return;

        var running = run;
        // Progress is a share of the run, so a new speed keeps the node's place: length 10 at
        // speed 5 takes 2 seconds, and a 0.02 second frame adds 0.01.
        progress += Time.Delta / RunSeconds();
        var distance = Place();
        while (nextStop < stops.Count && spline.DistanceOfPoint(nextStop) <= distance)
        {
            Reach(stops[nextStop++]);
            // Pausing leaves run unchanged, hence the second test; stops still due are reported
            // after resuming.
            if (run != running || !IsMoving || this == null)
                return;
        }
        if (progress >= 1)
            EndRun();
    }

    private void StartAt(int first)
    {
        Stop();
        hasReachedEnd = false;
        if (Path == null || Path.Count == 0)
            return;

        // StartMove passes int.MaxValue for the last waypoint, which the clamp turns into its
        // index.
        first = Math.Clamp(first, 0, Path.Count - 1);
        ListStopsFrom(first, Path.Count);
        LayRun(Path, fromHere: MoveToPath);
        if (!MoveToPath)
        {
            CurrentPoint = first;
            Node.Position = points[0];
        }
    }

    private void ListStopsFrom(int first, int count)
    {
        stops.Clear();
        for (var i = first; i >= 0 && i < count; i += Reverse ? -1 : 1)
            stops.Add(i);
    }

    private void LayRun(WaypointPath path, bool fromHere)
    {
        points.Clear();
        foreach (var stop in stops)
            points.Add(path[stop] + (IsRelative ? Offset : Vector2.Zero));
        if (fromHere && Node.Position != points[0])
        {
            points.Insert(0, Node.Position);
            stops.Insert(0, NoWaypoint);
        }

        spline.Rebuild(CollectionsMarshal.AsSpan(points), PathType);
        (nextStop, progress, HasMotion) = (0, 0, true);
    }

    /// <summary>
    /// The floor avoids dividing by zero when a single waypoint gives a line of no length.
    /// </summary>
    private float RunSeconds() => MathF.Max(SpeedMode == SpeedMode.Time ? Speed : spline.Length / Speed, 1e-4f);

    private float Place()
    {
        var distance = MathF.Min(progress, 1) * spline.Length;
        Node.Position = spline.PositionAt(distance);
        return distance;
    }

    private void Reach(int waypoint)
    {
        if (waypoint == NoWaypoint)
            return;
        CurrentPoint = waypoint;
        waypointEvents.GetValueOrDefault(waypoint)?.Invoke();
    }

    private void EndRun()
    {
        var running = run;
        // Taken before the spline is replaced, while RunSeconds still measures the old run:
        // progress 1.05 of 2 seconds leaves 0.1 to carry over.
        var spareSeconds = (progress - 1) * RunSeconds();
        RunEnded?.Invoke();
        if (run != running || this == null)
            return;

        // With one waypoint, turning back would leave no stops to lay a run from.
        if (Loop == PathLoop.None || Path == null || Path.Count < 2)
        {
            (HasMotion, hasReachedEnd) = (false, true);
            return;
        }

        ListNextRun(Path.Count);
        LayRun(Path, fromHere: true);
        progress = MathF.Min(spareSeconds / RunSeconds(), 1);
        Place();
    }

    private void ListNextRun(int count)
    {
        var turnsBack = Loop is PathLoop.PingPong or PathLoop.Yoyo;
        // After 0, 1, 2 a turn lists 2, 1, 0 and drops the 2.
        Reverse ^= turnsBack;
        ListStopsFrom(Reverse ? count - 1 : 0, count);

        // The node stands on the waypoint where it turns, and has just reported it.
        if (turnsBack)
            stops.RemoveAt(0);
        if (Loop == PathLoop.Random)
            Rng.Shuffle(stops);
    }
}
