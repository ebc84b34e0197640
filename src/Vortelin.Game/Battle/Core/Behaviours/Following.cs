namespace Vortelin.Game;

/// <summary>Closes half the gap to its target every frame.</summary>
public sealed class Follow : Component
{
    public Node? target;

    protected override void OnUpdate()
    {
        if (target != null)
            Position = (Position + target.Position) / 2;
    }
}

/// <summary>Stays on a target, given or found, until that is gone.</summary>
public sealed class FollowController : Component
{
    public bool playOnAwake = true;
    public FindTargetController? findTargetController;
    public Node? target;

    /// <summary>Without it the target is only watched.</summary>
    public bool moveOnNow = true;

    private bool isFollowing;

    protected override void OnEnable()
    {
        isFollowing = playOnAwake;
        if (isFollowing && target == null)
            target = findTargetController?.FindTarget();
    }

    protected override void OnPhysicsStep()
    {
        isFollowing &= target is { IsActive: true };
        if (isFollowing && moveOnNow)
            Position = target!.Position;
    }
}

/// <summary>Measures which way its node moves; a step of more than 0.2 counts as a full 1.</summary>
public sealed class DirectionInfo : Component
{
    private const float FullStep = 0.2f;

    public bool checkOnAwake = true;

    private Vector2 lastPosition;

    public Vector2 direction { get; private set; }

    protected override void OnEnable() => lastPosition = Position;

    protected override void OnPhysicsStep()
    {
        if (!checkOnAwake)
            return;
        var step = Position - lastPosition;
        (direction, lastPosition) = (new(Measure(step.X), Measure(step.Y)), Position);
    }

    protected override void OnDisable() => direction = Vector2.Zero;

    private static float Measure(float step) => Math.Abs(step) > FullStep ? Math.Sign(step) : step;
}
