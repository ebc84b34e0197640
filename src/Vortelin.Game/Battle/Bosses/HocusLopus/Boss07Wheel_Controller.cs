namespace Vortelin.Game;

/// <summary>The unseen wheel around the bunny boss, whose holders carry its balls.</summary>
public sealed class Boss07Wheel_Controller : Component
{
    public required List<Node> listBallHolder;

    private float degreesPerSecond;

    public void StartRotate(float rotationSpeed) => degreesPerSecond = rotationSpeed;

    public void StopRotate() => degreesPerSecond = 0;

    public void SelfDestruction()
    {
        StopRotate();
        if (Pool.IsSpawned(Node))
            Pools.Bosses.Despawn(Node);
    }

    protected override void OnPhysicsStep() => Node.LocalRotation += degreesPerSecond * Time.FixedDelta;
}
