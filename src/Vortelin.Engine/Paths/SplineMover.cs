namespace Vortelin.Engine;

/// <summary>What a mover's speed value means.</summary>
public enum SpeedMode
{
    /// <summary>Units a second.</summary>
    Speed,

    /// <summary>Seconds for one run.</summary>
    Time,
}

/// <summary>What a mover does at the end of its path. Designer tables store these numbers.</summary>
public enum PathLoop
{
    None,

    /// <summary>Flies on to the first waypoint and round again.</summary>
    Loop,
    PingPong,

    /// <summary>Visits the waypoints again in a new order.</summary>
    Random,

    /// <summary>The same as ping-pong, since a mover keeps an even speed.</summary>
    Yoyo,
}

/// <summary>Flies its node along a <see cref="WaypointPath"/> and reports each waypoint that it reaches.</summary>
public sealed partial class SplineMover : Component
{
    private readonly Dictionary<int, Action?> waypointEvents = [];
    private bool isPaused;
    private bool hasReachedEnd;

    /// <summary>Raised after the last waypoint's event at the end of every run, before the loop type is read.</summary>
    public event Action? RunEnded;

    public WaypointPath? Path { get; set; }

    public PathType PathType { get; set; } = PathType.CatmullRom;

    public PathLoop Loop { get; set; }

    public SpeedMode SpeedMode { get; set; }

    /// <summary>A change takes effect at once, and 0 holds the motion in either mode.</summary>
    public float Speed { get; set; } = 5;

    /// <summary>Flies to the start waypoint instead of being put on it.</summary>
    public bool MoveToPath { get; set; }

    public bool Reverse { get; set; }

    /// <summary>The waypoint to begin at, clamped to the path. Reversed, 0 stands for the last one.</summary>
    public int StartPoint { get; set; }

    /// <summary>The waypoint last reached.</summary>
    public int CurrentPoint { get; set; }

    /// <summary>Shifts every waypoint by <see cref="Offset"/>.</summary>
    public bool IsRelative { get; set; }

    public Vector2 Offset { get; set; }

    /// <summary>Started, and neither stopped nor at its end; it may be paused.</summary>
    public bool HasMotion { get; private set; }

    public bool IsMoving => HasMotion && !isPaused;

    /// <summary>Starts anew with the current settings. Without waypoints it only stops.</summary>
    public void StartMove() => StartAt(Reverse && StartPoint == 0 ? int.MaxValue : StartPoint);

    /// <summary>Ends the motion without any event. The current point and the events are kept.</summary>
    public void Stop()
    {
        HasMotion = false;
        isPaused = false;
        run++;
    }

    /// <summary>Stops, and forgets move-to-path, reverse, and the start and current points.</summary>
    public void StopAndReset()
    {
        Stop();
        MoveToPath = Reverse = hasReachedEnd = false;
        StartPoint = CurrentPoint = 0;
    }

    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    /// <summary>Flies from where the node stands to the waypoint after the current one, unless the path is done.</summary>
    public void RestartAtNextWaypoint()
    {
        if (Path == null || Path.Count == 0 || hasReachedEnd)
            return;
        var next = CurrentPoint + (Reverse ? -1 : 1);
        MoveToPath = true;
        StartPoint = Loop == PathLoop.Loop ? (next + Path.Count) % Path.Count : Math.Clamp(next, 0, Path.Count - 1);
        StartAt(StartPoint);
    }

    /// <summary>Adds an event, before or after the start. It stays until <see cref="ClearEvents"/>.</summary>
    public void OnWaypoint(int index, Action reached) =>
        waypointEvents[index] = waypointEvents.GetValueOrDefault(index) + reached;

    /// <summary>Adds an event to the last waypoint of the current path.</summary>
    public void OnLastWaypoint(Action reached) => OnWaypoint(Path == null ? 0 : Path.Count - 1, reached);

    public void ClearEvents() => waypointEvents.Clear();
}
