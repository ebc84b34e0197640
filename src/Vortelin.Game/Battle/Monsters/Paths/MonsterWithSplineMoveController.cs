namespace Vortelin.Game;

/// <summary>A monster that flies along waypoint paths, at the pace of its level and its status effects.</summary>
public abstract class MonsterWithSplineMoveController : IMonsterController
{
    /// <summary>A slot's speed up to this much means that the monster keeps its own.</summary>
    private const float NoSpeedOverride = 0.1f;

    /// <summary>The template attaches it beside the monster.</summary>
    public readonly SplineMover splineMove = new();

    /// <summary>The speed value before the level's factor.</summary>
    protected float originalSpeed;

    /// <summary>The speed value at this level, before any speed-up, slow or freeze.</summary>
    protected float currentSpeed;

    private float designedSpeed;
    private float speedUp = 1;
    private Routine? speedUpTimer;

    /// <summary>For a timed path that was resumed midway: the share of it that is left.</summary>
    private float shareOfPath = 1;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        StopAndResetSplineMove();
        currentSpeed = Faster(originalSpeed, moveSpeedMultiplierThisLevel);
        ApplySpeed();
    }

    public override void ResetData()
    {
        base.ResetData();
        StopAndResetSplineMove();
        splineMove.IsRelative = false;
        splineMove.Speed = originalSpeed = designedSpeed;
        speedUp = 1;
    }

    public override void PauseMoving()
    {
        if (splineMove.IsMoving)
            splineMove.Stop();
    }

    public override void ResumeMoving()
    {
        if (state == State.die || splineMove.Path is not { } path)
            return;
        if (splineMove.SpeedMode == SpeedMode.Time)
            shareOfPath = ShareLeftOf(path);
        ApplySpeed();
        splineMove.RestartAtNextWaypoint();
    }

    public void StopAndResetSplineMove()
    {
        splineMove.StopAndReset();
        splineMove.ClearEvents();
        splineMove.Path = null;
        shareOfPath = 1;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        originalSpeed = designedSpeed = splineMove.Speed;
        splineMove.RunEnded += () =>
        {
            shareOfPath = 1;
            ApplySpeed();
        };
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        ApplySpeed();
    }

    /// <summary>Takes a wave slot's settings.</summary>
    /// <param name="anchor">For a relative move, the point of the path that is shifted to where the monster stands.</param>
    protected void TakeSlotSettings(float overideMonsterSpeed, PathType pathType, Vector2? anchor)
    {
        if (overideMonsterSpeed > NoSpeedOverride)
            originalSpeed = overideMonsterSpeed;
        splineMove.PathType = pathType;
        splineMove.IsRelative = anchor != null;
        splineMove.Offset = Position - (anchor ?? Position);
    }

    /// <summary>Starts on a path: put on its first waypoint, or flying there from where the monster is.</summary>
    protected void Fly(WaypointPath path, Action? atEnd, bool fromHere = false, PathLoop loop = PathLoop.None)
    {
        StopAndResetSplineMove();
        (splineMove.Path, splineMove.MoveToPath, splineMove.Loop) = (path, fromHere, loop);
        if (atEnd != null)
            splineMove.OnLastWaypoint(atEnd);
        ApplySpeed();
        splineMove.StartMove();
    }

    /// <summary>Flies off along the path and escapes. Without one the monster stops where it is.</summary>
    protected void FlyAway(WaypointPath? retreatPath)
    {
        StopAndResetSplineMove();
        if (retreatPath != null)
            Fly(retreatPath, Escape, fromHere: true);
    }

    protected void StartSpeedUp(float factor, float seconds)
    {
        speedUpTimer?.Stop();
        speedUp = factor;
        speedUpTimer = After(seconds, EndSpeedUp);
        ApplySpeed();
    }

    protected void EndSpeedUp()
    {
        speedUpTimer?.Stop();
        speedUp = 1;
        ApplySpeed();
    }

    /// <summary>A speed value made faster by a factor, whether the mover reads it as a speed or as a time.</summary>
    protected float Faster(float speedValue, float factor) =>
        splineMove.SpeedMode == SpeedMode.Time && factor > 0 ? speedValue / factor : speedValue * factor;

    protected void ApplySpeed() => splineMove.Speed = Faster(currentSpeed * shareOfPath, speedUp * Pace);

    /// <summary>The last segment is left out of both lengths.</summary>
    private float ShareLeftOf(WaypointPath path)
    {
        var next = Math.Min(splineMove.CurrentPoint + 1, path.Count - 1);
        var (whole, left) = (0f, Vector2.Distance(Position, path[next] + splineMove.Offset));
        for (var i = 0; i < path.Count - 2; i++)
        {
            var length = Vector2.Distance(path[i], path[i + 1]);
            whole += length;
            left += i >= next ? length : 0;
        }
        return whole > 0 && left > 0 ? left / whole : 1;
    }
}
