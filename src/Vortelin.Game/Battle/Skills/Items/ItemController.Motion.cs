namespace Vortelin.Game;

public abstract partial class ItemController
{
    private const float GlideSpeed = 8;
    private const float PullSpeed = 10;
    private const float TrailSmoothing = 0.15f;
    private const float DriftSpeed = 0.5f;
    private const float DriftReach = 0.5f;
    private const float SteerDegreesPerSecond = 720;
    private const float ClosestForPace = 0.1f;

    /// <summary>Above the view's bottom. From lower an item would be gone before anybody could get there.</summary>
    private const float LeastHeight = 1.5f;

    /// <summary>From here on an item that steers to the mount turns faster than usual.</summary>
    private const float UsualSpinDistance = 3;

    private Node? target;
    private SimpleSpriteAnimation? steeredPicture;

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

    /// <summary>
    /// Makes the item steer to the mount from anywhere, ever faster. While there is none it heads down.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void SetUpAutoFollowCurrentMount()
    {
        if (!isInstalled || state == State.follow)
            return;
        (state, target) = (State.follow, null);
        myPhysic2DController.physicScale = Vector2.Zero;
        StartRoutine(SteerToMount());
    }

    /// <summary>
    /// Drifts straight to a node, and is collected once it is close. The caller runs it.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator MoveToPlayer(Node player)
    {
        while (Vector2.Distance(Position, player.Position) > DriftReach)
        {
            Position = Vector2.MoveTowards(Position, player.Position, DriftSpeed * Time.Delta);
            yield return null;
        }
        if (Battle.Mount is { } mount)
            XuLyAnItem(mount);
    }

    /// <summary>
    /// Where the item goes before it falls, so that the mount can fetch it also from an enemy that died beside or below
    /// the view; null to fall from where it is.
    /// </summary>
    protected virtual Vector2? FirstPointFor(Vector2 wanted)
    {
        var start = wanted == Vector2.Zero ? Position : wanted;
        var limit = (Constant.SizeOfCamera().X - Box.rect.Width) / 2;
        var bottom = CameraController.CameraPosition.Y - Constant.HalfSizeOfCamera().Y;
        var point = new Vector2(Maths.Clamp(start.X, -limit, limit), Math.Max(start.Y, bottom + LeastHeight));
        return point == Position ? null : point;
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

    private IEnumerator SteerToMount()
    {
        var height = Constant.SizeOfCamera().Y;
        var (speed, heading) = (0f, -90f);
        steeredPicture = Node.GetInChildren<SimpleSpriteAnimation>();
        while (state == State.follow)
        {
            var way = (Battle.Mount?.Position ?? Position.MoveY(-height)) - Position;
            var distance = MathF.Max(way.Length(), ClosestForPace);
            speed += height / distance;
            steeredPicture?.speedMultiplier = distance < height / 2 ? UsualSpinDistance / distance : 1;
            heading = Maths.RotateTowards(heading, way.Angle, SteerDegreesPerSecond * Time.FixedDelta);
            Position += Vector2.FromAngle(heading) * MathF.Min(speed * Time.FixedDelta, way.Length());
            yield return Wait.PhysicsStep;
        }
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
