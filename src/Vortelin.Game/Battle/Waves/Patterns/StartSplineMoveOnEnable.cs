namespace Vortelin.Game;

/// <summary>Starts a mover some time after its object is enabled, such as one that sways a whole formation.</summary>
public sealed class StartSplineMoveOnEnable : Component
{
    public required SplineMover splineMove;
    public float delayToStart = 5;
    public bool moveToPath = true;

    /// <summary>Whether the object goes back to the origin each time.</summary>
    public bool hasStartPosition = true;

    private float originalSpeed;

    protected override void OnCreate() => originalSpeed = splineMove.Speed;

    protected override void OnEnable()
    {
        splineMove.Speed = originalSpeed;
        if (hasStartPosition)
            splineMove.Position = Vector2.Zero;
        After(delayToStart, StartMover);
    }

    protected override void OnDisable() => splineMove.Stop();

    private void StartMover()
    {
        splineMove.MoveToPath = moveToPath;
        splineMove.StartMove();
    }
}
