namespace Vortelin.Game;

/// <summary>Flies a node at a target, ever faster, until it is stopped. It hurts nothing by itself.</summary>
public sealed class HomingMissle : Component
{
    /// <summary>What is moved; by default the missile's own node.</summary>
    public Node? thisTransform;
    public Node? targetTransform;

    /// <summary>The first direction; zero for the node's heading.</summary>
    public Vector2 originDirection;
    public float originVelocty;
    public float originAcceleration;

    /// <summary>Radians a second.</summary>
    public float originRotationSpeed;

    private Routine? actionMove;

    /// <summary>The multiplier speeds up the whole flight and keeps its path.</summary>
    public Routine Shoot(float speedMultiplierByLevel = 1)
    {
        StopMove();
        return actionMove = StartRoutine(Fly(thisTransform ?? Node, speedMultiplierByLevel));
    }

    public void StopMove() => actionMove?.Stop();

    private IEnumerator Fly(Node body, float pace)
    {
        var direction = originDirection == Vector2.Zero ? body.Up : originDirection;
        var velocity = originVelocty * pace;
        while (true)
        {
            yield return Wait.PhysicsStep;
            velocity += originAcceleration * pace * pace * Time.FixedDelta;
            if (targetTransform != null)
                direction = Steering.Turn(
                    direction,
                    body.Position,
                    targetTransform.Position,
                    originRotationSpeed * pace
                );
            body.Move(direction * velocity * Time.FixedDelta);
        }
    }
}
