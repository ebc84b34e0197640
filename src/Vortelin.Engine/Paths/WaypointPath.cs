namespace Vortelin.Engine;

/// <summary>An ordered list of nodes to fly through. Moving the nodes moves the path for the next run.</summary>
public sealed class WaypointPath : Component
{
    public List<Node> Waypoints { get; } = [];

    public int Count => Waypoints.Count;

    /// <summary>The world position of a waypoint.</summary>
    public Vector2 this[int index] => Waypoints[index].Position;

    /// <summary>Builds a path under a parent from positions local to it.</summary>
    public static WaypointPath Create(Node parent, string name, params ReadOnlySpan<Vector2> points)
    {
        var holder = parent.AddChild(name);
        var path = holder.Attach(new WaypointPath());
        foreach (var point in points)
            path.Waypoints.Add(holder.AddChild("Waypoint", point));
        return path;
    }
}
