namespace Vortelin.Engine;

/// <summary>Keeps a body within reach of an anchor. A taut rope drags the body along, and so swings it.</summary>
public sealed class RopeJoint : Component
{
    /// <summary>A jump of the anchor must not fling the body for ever.</summary>
    private const float MaxSpeed = 25;

    public required Body Body { get; init; }
    public required Node Anchor { get; init; }
    public float Length { get; set; } = 1;

    protected override void OnPhysicsStep()
    {
        if (Body.IsAsleep)
            return;

        var pull = Anchor.Position + (Position - Anchor.Position).Limited(Length) - Position;
        Position += pull;
        Body.Velocity = (Body.Velocity + pull / Time.FixedDelta).Limited(MaxSpeed);
    }
}
