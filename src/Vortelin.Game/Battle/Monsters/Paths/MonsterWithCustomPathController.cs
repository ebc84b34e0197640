namespace Vortelin.Game;

/// <summary>How an idle path repeats.</summary>
public enum IdlePathLoopType
{
    PingPong = 0,
    Loop = 1,
    None = 2,
}

/// <summary>Flies in along a move path, repeats an idle path, and leaves along a retreat path. Each is optional.</summary>
public abstract class MonsterWithCustomPathController : MonsterWithSplineMoveController
{
    public WaypointPath? movePath;
    public WaypointPath? retreatPath;
    public WaypointPath? idlePath;

    /// <summary>Without an idle path, the monster escapes at the end of its move path.</summary>
    public bool destroyMonsterWhenFinished;
    public IdlePathLoopType idlePathLoopType;
    public float movePathSpeedMuliplier = 1;
    public float movePathSpeedUpDuration = 1;
    public float delayAfterMovePath;

    private Routine? pauseBeforeIdle;

    public static PathLoop IdlePathLoopTypeToSlineMoveLoopType(IdlePathLoopType loopType) =>
        loopType switch
        {
            IdlePathLoopType.PingPong => PathLoop.PingPong,
            IdlePathLoopType.Loop => PathLoop.Loop,
            _ => PathLoop.None,
        };

    /// <summary>Installs with a wave slot's settings. A relative move flies the paths from the spawn point.</summary>
    public void Install(
        int hpLevel,
        int atkLevel,
        int index,
        WaypointPath? movePath,
        WaypointPath? retreatPath,
        WaypointPath? idlePath,
        bool destroyMonsterWhenFinish,
        float overideMonsterSpeed,
        PathType pathType,
        IdlePathLoopType idlePathLoopType,
        bool isRelativeMove
    )
    {
        (destroyMonsterWhenFinished, this.idlePathLoopType) = (destroyMonsterWhenFinish, idlePathLoopType);
        TakeSlotSettings(overideMonsterSpeed, pathType, isRelativeMove ? (movePath ?? idlePath)?[0] : null);
        Install(hpLevel, atkLevel, index, movePath, retreatPath, idlePath);
    }

    public void Install(
        int hpLevel,
        int atkLevel,
        int index,
        WaypointPath? movePath,
        WaypointPath? retreatPath,
        WaypointPath? idlePath
    )
    {
        (this.movePath, this.retreatPath, this.idlePath) = (movePath, retreatPath, idlePath);
        Install(hpLevel, atkLevel, index);
    }

    /// <summary>Puts the monster on its first waypoint; its kind decides when to <see cref="StartMove"/>.</summary>
    public override void Run()
    {
        base.Run();
        if ((movePath ?? idlePath) is { } first)
            Position = first[0] + (splineMove.IsRelative ? splineMove.Offset : Vector2.Zero);
    }

    public virtual void StartMove()
    {
        if (movePath != null)
        {
            StartSpeedUp(movePathSpeedMuliplier, movePathSpeedUpDuration);
            Fly(movePath, DelayAfterIntro);
        }
        else
        {
            FlyIdlePath(fromHere: false);
        }
    }

    public override void Retreat()
    {
        if (isDestroyed || state == State.die)
            return;
        base.Retreat();
        pauseBeforeIdle?.Stop();
        FlyAway(retreatPath);
    }

    public override void ResetData()
    {
        base.ResetData();
        movePath = retreatPath = idlePath = null;
    }

    private void DelayAfterIntro()
    {
        EndSpeedUp();
        if (idlePath != null)
        {
            StopAndResetSplineMove();
            pauseBeforeIdle = After(delayAfterMovePath, () => FlyIdlePath(fromHere: true));
        }
        else if (destroyMonsterWhenFinished)
        {
            Escape();
        }
    }

    private void FlyIdlePath(bool fromHere)
    {
        if (idlePath != null)
            Fly(idlePath, atEnd: null, fromHere, IdlePathLoopTypeToSlineMoveLoopType(idlePathLoopType));
    }
}
