namespace Vortelin.Game;

public abstract partial class ItemController
{
    private const float GlideSpeed = 8;
    private const float PullSpeed = 10;
    private const float TrailSmoothing = 0.15f;

    private Node? target;

    public void updateManual(float deltaTime)
    {
        if (state == State.absorbed || distanceAutoAbsorbed <= 0 || Battle.Mount is not { } mount)
            return;
        if (Vector2.Distance(Position, mount.Position) <= distanceAutoAbsorbed)
            SetUpAbsorbed(mount.Node);
    }

    /// <summary>
    /// From now on the item flies to the mount whenever that is within reach, and falls when it is not. Anyone else who
    /// draws it gets it, unless the mount comes near or that one is gone.
    /// </summary>
    public void SetUpAbsorbed(Node? puller)
    {
        if (!canBeCollected || state == State.absorbed)
            return;
        (state, target) = (State.absorbed, puller);
        myPhysic2DController.physicScale = Vector2.Zero;
        StartRoutine(FlyToPuller());
    }

    /// <summary>Makes the item trail a node, until the mount draws it in or the node is gone.</summary>
    public void SetFollowPositionSFM(Node targetTf)
    {
        if (!isInstalled || state == State.follow)
            return;
        (state, target) = (State.follow, targetTf);
        myPhysic2DController.physicScale = Vector2.Zero;
        StartRoutine(Trail());
    }

    /// <summary>Where the item goes before it falls, kept within the sides of the view; null to fall from where it is.</summary>
    protected virtual Vector2? FirstPointFor(Vector2 wanted)
    {
        var limit = (Constant.SizeOfCamera().X - Box.rect.Width) / 2;
        if (wanted == Vector2.Zero && Math.Abs(Position.X) < limit)
            return null;
        var point = wanted == Vector2.Zero ? Position : wanted;
        return point.WithX(Maths.Clamp(point.X, -limit, limit));
    }

    private void GlideTo(Vector2 point)
    {
        myPhysic2DController.physicScale = Vector2.Zero;
        Node.TweenPosition(point, Vector2.Distance(Position, point) / GlideSpeed)
            .Eased(Ease.OutCubic)
            .OnComplete(EndGlide);
    }

    private void EndGlide()
    {
        if (state == State.none)
            myPhysic2DController.physicScale = Vector2.One;
        StartChecking();
    }

    private IEnumerator FlyToPuller()
    {
        while (Battle.Mount is { } mount && target is { IsActive: true })
        {
            if (Vector2.Distance(Position, mount.Position) < distanceAutoAbsorbed)
                target = mount.Node;
            var isPulled = target != mount.Node || Vector2.Distance(Position, mount.Position) < distanceAutoAbsorbed;
            if (isPulled)
                Position = Vector2.MoveTowards(Position, target.Position, PullSpeed * Time.FixedDelta);
            myPhysic2DController.physicScale.Y = isPulled ? 0 : 1;
            yield return Wait.PhysicsStep;
        }
        (state, target) = (State.none, null);
        myPhysic2DController.EnableGravity();
    }

    private IEnumerator Trail()
    {
        var velocity = Vector2.Zero;
        while (state == State.follow && target != null)
        {
            Position = Vector2.SmoothDamp(
                Position,
                target.Position,
                ref velocity,
                TrailSmoothing,
                delta: Time.FixedDelta
            );
            yield return Wait.PhysicsStep;
        }
        if (state == State.follow)
            (state, myPhysic2DController.physicScale) = (State.none, Vector2.One);
    }
}
