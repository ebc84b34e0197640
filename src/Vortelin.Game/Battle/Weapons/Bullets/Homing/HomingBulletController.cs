namespace Vortelin.Game;

/// <summary>
/// Speeds up as it steers at the target that it was launched at. Its <c>rotSpeed</c> is in radians a second.
/// </summary>
public sealed class HomingBulletController : BulletController
{
    /// <summary>The first direction, with x drawn to either side; zero for the bullet's heading.</summary>
    public Vector2 originDirection;
    public float originVelocty;
    public float originAcceleration;

    private Node? targetTransform;
    private Vector2 thisDirection;

    public override void SetUpFollow(Node? _target, float _defaultAngle = CurrentHeading)
    {
        if (!TryStartMoving())
            return;
        StartFollowing(_target);
        Shoot(_target);
    }

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (TryStartMoving())
            Shoot(null);
    }

    protected override void StepFlight()
    {
        speed += originAcceleration * Time.FixedDelta;
        if (styleMove == StyleMove.follow && Targets.IsLive(targetTransform))
            thisDirection = Steering.Turn(thisDirection, myCompass.Position, targetTransform.Position, rotSpeed);
        else
            targetTransform = null;
        myCompass.Rotation = Heading.Towards(Vector2.Zero, thisDirection);
        Node.Move(thisDirection * speed * Time.FixedDelta);
        if (Targets.IsWellOutOfView(Position))
            SelfDestruction();
    }

    private void Shoot(Node? target)
    {
        targetTransform = target;
        thisDirection =
            originDirection == Vector2.Zero
                ? myCompass.Up
                : originDirection.SetX(Rng.Range(-originDirection.X, originDirection.X));
        speed = originVelocty;
        StartStepping();
    }
}

/// <summary>The homing ray that <see cref="BulletController.ShootPet67RaysDirectly"/> releases.</summary>
public sealed class Pet67BulletHomingController : BulletController;
