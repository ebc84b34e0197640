namespace Vortelin.Game;

/// <summary>One leg of a flight.</summary>
public sealed class MovePathContainer
{
    public required WaypointPath path;

    /// <summary>Flies to the first waypoint instead of being put on it.</summary>
    public bool moveToPath;

    /// <summary>Units a second; 0 for the monster's own speed.</summary>
    public float speed;

    /// <summary>The pause after this leg.</summary>
    public float delay;

    /// <summary>Bends the last segment towards the player.</summary>
    public bool aimToPlayer;
}

/// <summary>Flies a list of legs one after another, and then waits to be called back.</summary>
public abstract class MonsterWithGenericMovePathController : MonsterWithSplineMoveController
{
    /// <summary>The length of an aimed segment: enough to leave the view from anywhere in it.</summary>
    private const float AimedLength = 12;

    public FindTargetController? findTargetController;
    public MovePathContainer[] movePaths = [];
    public WaypointPath? retreatPath;

    /// <summary>Where the last aimed leg ended; the retreat goes there too, so that the monster doesn't turn round.</summary>
    private Vector2? aimedPoint;
    private int currentPathIndex;
    private Routine? moveToCurrentPathAfter;

    public void Install(int hpLevel, int atkLevel, int index, MovePathContainer[]? movePaths, WaypointPath? retreatPath)
    {
        Install(hpLevel, atkLevel, index);
        (this.movePaths, this.retreatPath) = (movePaths ?? [], retreatPath);
        if (this.movePaths.Length > 0)
            Position = this.movePaths[0].path[0] + Vector2.Down;
    }

    public virtual void StartMove()
    {
        if (movePaths.Length > 0)
            MoveToCurrentPath();
    }

    /// <summary>Without a retreat path, the monster escapes on the spot.</summary>
    public override void Retreat()
    {
        if (isDestroyed || state == State.die)
            return;
        base.Retreat();
        moveToCurrentPathAfter?.Stop();
        if (retreatPath == null)
        {
            Escape();
            return;
        }
        if (aimedPoint is { } point)
            retreatPath.Waypoints.ForEach(waypoint => waypoint.Position = point);
        FlyAway(retreatPath);
    }

    public override void SetUpDie()
    {
        base.SetUpDie();
        moveToCurrentPathAfter?.Stop();
    }

    public override void ResetData()
    {
        base.ResetData();
        (movePaths, retreatPath, aimedPoint, currentPathIndex) = ([], null, null, 0);
    }

    protected virtual void WillMoveOnPathAtIndex(int index) { }

    protected virtual void DidMoveOnPathAtIndex(int index) { }

    private void MoveToCurrentPath()
    {
        if (currentPathIndex >= movePaths.Length)
        {
            Log.Error("Retreat");
            Retreat();
            return;
        }
        WillMoveOnPathAtIndex(currentPathIndex);
        var leg = movePaths[currentPathIndex];
        if (leg.aimToPlayer && leg.path.Count > 1)
            Aim(leg.path);
        splineMove.SpeedMode = SpeedMode.Speed;
        currentSpeed = (leg.speed > 0 ? leg.speed : originalSpeed) * moveSpeedMultiplierThisLevel;
        Fly(leg.path, () => FinishLeg(leg), leg.moveToPath);
    }

    private void Aim(WaypointPath path)
    {
        var target = findTargetController?.LockedOrNearest();
        if (!Targets.IsLive(target))
            return;
        var point = path[path.Count - 2] + Heading.Ahead(Heading.Towards(Position, target.Position), AimedLength);
        aimedPoint = path.Waypoints[^1].Position = point;
    }

    private void FinishLeg(MovePathContainer leg)
    {
        DidMoveOnPathAtIndex(currentPathIndex++);
        if (currentPathIndex < movePaths.Length)
            moveToCurrentPathAfter = StartRoutine(MoveToCurrentPathAfter(leg.delay));
    }

    private IEnumerator MoveToCurrentPathAfter(float delay)
    {
        for (var elapsed = 0f; elapsed < delay; elapsed += isFreeze ? 0 : Time.Delta * animatorSpeed)
            yield return null;
        MoveToCurrentPath();
    }
}
