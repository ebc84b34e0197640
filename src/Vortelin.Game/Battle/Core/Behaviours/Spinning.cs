namespace Vortelin.Game;

/// <summary>Spins its node in real time, so also in a pause.</summary>
public sealed class RotateSelf : Component
{
    /// <summary>1 is counter-clockwise.</summary>
    public float direction = -1;
    public float speed = 50;

    protected override void OnUpdate() => Node.LocalRotation += direction * speed * Time.RealDelta;
}

/// <summary>Turns its node about the upright axis, like a coin.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    protected override void OnUpdate() => Node.Turn += DegreesPerSecond * Time.Delta;
}

/// <summary>
/// Turns its node about the upright axis by the same angle every frame.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class RotateParticles : Component
{
    /// <summary>Degrees a frame.</summary>
    public float mprSpeed = 1.75f;

    protected override void OnUpdate() => Node.Turn += mprSpeed;
}

/// <summary>Spins its node at a pace drawn anew at each activation.</summary>
public sealed class RandomRotationOnEnable : Component
{
    public float speed = 1;
    public float minRotation;
    public float maxRotation;

    private float rotation;

    protected override void OnEnable() => rotation = Rng.Cosmetic.Range(minRotation, maxRotation);

    protected override void OnUpdate() => Node.LocalRotation += rotation * speed * Time.Delta;
}

/// <summary>Swings its node between two angles.</summary>
public sealed class RotateZOvertime : Component
{
    public bool isLocal = true;

    /// <summary>The lowest and the highest angle.</summary>
    public Vector2 range;
    public float speed;

    private float currentSpeed;

    protected override void OnCreate() => currentSpeed = speed;

    protected override void OnUpdate()
    {
        var angle = Maths.DeltaAngle(0, isLocal ? Node.LocalRotation : Node.Rotation) + currentSpeed * Time.Delta;
        angle = Maths.Clamp(angle, range.X, range.Y);
        if (angle == (currentSpeed > 0 ? range.Y : range.X))
            currentSpeed = -currentSpeed;
        if (isLocal)
            Node.LocalRotation = angle;
        else
            Node.Rotation = angle;
    }
}

/// <summary>Keeps its node's up direction on the mount.</summary>
public sealed class LookAtPlayer : Component
{
    private Node? target;

    protected override void OnEnable() => target = GamePlayManager.Current?.Mount?.Node;

    protected override void OnUpdate()
    {
        if (target != null)
            Node.Rotation = (target.Position - Position).Angle - 90;
    }
}
