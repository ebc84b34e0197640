namespace Vortelin.Game;

/// <summary>A sight line from its node, along its heading, to the first enemy in the way.</summary>
public sealed class Laser : Component
{
    public required LineRenderer lineLaser;
    public float maxDistance;

    protected override void OnLateUpdate()
    {
        var hit = Physics.Raycast(Position, Node.Up, maxDistance, Layers.EnemyMask);
        lineLaser.SetPoints(Position, hit?.Point ?? Position + Node.Up * maxDistance);
    }
}
