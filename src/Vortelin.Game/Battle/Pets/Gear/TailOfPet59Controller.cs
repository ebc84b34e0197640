namespace Vortelin.Game;

/// <summary>A weight on a rope, which is drawn as a line to the pet.</summary>
public sealed class TailOfPet59Controller : Component
{
    public required RopeJoint joint2DController;
    public required LineRenderer mylLine;
    public required TrailRenderer trailRenderer;

    /// <summary>Points the way the weight moves.</summary>
    public required Node compassTransform;

    private readonly ViewTravel view = new();

    public Body body2D => joint2DController.Body;

    private Node tailBaseTransform => joint2DController.Anchor;

    protected override void OnEnable() => view.Next();

    /// <summary>Goes along with the view, whose climb would otherwise swing it. While it is stowed it sits on the pet.</summary>
    protected override void OnPhysicsStep()
    {
        var travel = view.Next();
        if (!body2D.IsAsleep)
            Node.Move(travel);
    }

    protected override void OnLateUpdate()
    {
        Node.Rotation = Heading.Towards(Position, tailBaseTransform.Position);
        compassTransform.Rotation =
            body2D.Velocity == Vector2.Zero ? 0 : Heading.Towards(Vector2.Zero, body2D.Velocity);
        mylLine.SetPoints(tailBaseTransform.Position, Node.DrawnMatrix.Translation);
    }
}
