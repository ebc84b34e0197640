/*
 * Flight is a loop of legs: StartMove rewrites the five waypoints of one reused path, and the end
 * of the flight calls StartMove again. The first leg after install is a straight dash from above;
 * after it, legs normally begin with a turn beyond the end of the last one. currentUpDownDirection
 * and currentMoveDirection carry the last leg's course into the next, which lets a turn continue
 * the line that was flown. A retreat is noticed only between legs.
 */
namespace Vortelin.Game;

/// <summary>Swoops through the player's position, turns beyond it, and comes back, for as long as it lives.</summary>
public sealed class MiniBossMonster01Controller : MonsterWithSplineMoveController
{
    public enum UpDownDirection
    {
        Up = 0,
        Down = 1,
    }

    private const int WaypointCount = 5;
    private const float EntryY = 6;
    private const float LegEndY = 3;
    private const float TurnY = 4;
    private const float TurnApexY = 5;
    private const float WidestX = 2.5f;

    public required ITemplate<WaypointPath> defaultPathPrefab;

    private WaypointPath? movePath;
    private UpDownDirection currentUpDownDirection;
    private Vector2 currentMoveDirection;

    public override void InstallExtras()
    {
        (currentUpDownDirection, currentMoveDirection) = (UpDownDirection.Down, Vector2.Zero);
        Position = new(Rng.Range(-3, 3), EntryY);
        // The path is made once and kept when the monster is installed again; OnDestroy disposes
        // of it.
        movePath ??= defaultPathPrefab.Create();
        if (movePath.Count != WaypointCount)
            Log.Error("MiniBossMonster01: Path Length must be 5");
    }

    public override void Run()
    {
        base.Run();
        StartMove();
    }

    /// <summary>Lays out the next leg and flies it. One that is called back leaves at the end of its leg.</summary>
    public void StartMove()
    {
        if (movePath is not { Count: WaypointCount } path)
            return;
        if (state == State.retreat)
        {
            Leave(path);
            return;
        }
        var isAbove = Position.Y > 0;
        var endY = isAbove ? -LegEndY : LegEndY;
        // True when the monster is still on the side that its last leg should have taken it away
        // from, as on the first leg: above, with Down set by the install.
        if (isAbove == (currentUpDownDirection == UpDownDirection.Down))
            LayDash(path, endY);
        else
            LayTurn(path, endY);
        AimAtMount(path);
        Fly(path, StartMove);
        // Must come after the layout, because the choice above and LayTurn both read the direction
        // of the last leg.
        currentUpDownDirection = isAbove ? UpDownDirection.Down : UpDownDirection.Up;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        movePath.OrNull()?.Node.Destroy();
    }

    private static void Lay(WaypointPath path, params ReadOnlySpan<Vector2> points)
    {
        for (var i = 0; i < points.Length; i++)
            path.Waypoints[i].Position = points[i];
    }

    /// <summary>Where the line from a point along a direction reaches a height.</summary>
    private static float XAt(float y, Vector2 from, Vector2 direction) =>
        direction.Y == 0 ? from.X : from.X + direction.X * (y - from.Y) / direction.Y;

    /// <summary>
    /// The first four points coincide, so point 3 is the start of the straight line, just where
    /// AimAtMount looks for it.
    /// </summary>
    private void LayDash(WaypointPath path, float endY) =>
        Lay(path, Position, Position, Position, Position, Position.SetY(endY));

    private void LayTurn(WaypointPath path, float endY)
    {
        var side = currentUpDownDirection == UpDownDirection.Down ? -1 : 1;
        // Carries the old line on: from (1, -3) along (0.6, -0.8) it reaches height -4 at x 1.75.
        // The return point then lies 2 to 2.5 units out on the other side of the centre.
        var outX = currentMoveDirection == Vector2.Zero ? path[1].X : XAt(side * TurnY, Position, currentMoveDirection);
        var backX = (outX > 0 ? -1 : 1) * Rng.Range(2, WidestX);
        Lay(
            path,
            Position,
            new(outX, side * TurnY),
            new((outX + backX) / 2, side * TurnApexY),
            new(backX, side * TurnY),
            new(0, endY)
        );
    }

    private void AimAtMount(WaypointPath path)
    {
        if (Battle.Mount is not { } mount)
            return;
        var (from, end) = (path[3], path[4]);
        // The line runs from point 3 through the mount to the end height. From (-2, -4) through a
        // mount at (0, -3) it would reach height 3 at x 12, so the end is held at 2.5.
        end.X = Maths.Clamp(XAt(end.Y, from, mount.Position - from), -WidestX, WidestX);
        path.Waypoints[4].Position = end;
        // Taken from the clamped end, so the next turn follows the line really flown and not the
        // one aimed.
        currentMoveDirection = (end - from).Normalized;
    }

    private void Leave(WaypointPath path)
    {
        // Goes out on the side it is on: from height 3 up to 7, from -3 down to -7.
        LayDash(path, Maths.Sign(Position.Y) * (EntryY + 1));
        Fly(path, Escape);
    }
}
