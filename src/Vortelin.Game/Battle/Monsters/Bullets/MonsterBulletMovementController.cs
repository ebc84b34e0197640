/*
 * Holds what a flight needs and manages the bullet's life around it. Install takes speed, size and
 * destination from a gun or another bullet, and only then can a SetUp method start a flight.
 * FinishMoving ends the flight and tells the owner through onMovementFinished, and ResetData
 * readies the bullet for its next Install. While the component is enabled it is registered with
 * the update managers, for the check against the camera's edge and the search for a new target.
 */
namespace Vortelin.Game;

/// <summary>The flight of a monster bullet: straight, thrown, homing, or a hop and a pause before one of those.</summary>
public sealed partial class MonsterBulletMovementController : Component, IUpdateItem, IFixedUpdateItem
{
    public enum StyleMove
    {
        normal = 0,
        follow = 1,
    }

    public enum State
    {
        none = 0,
        move = 1,
        moveToFirstPointAndShot = 2,
    }

    /// <summary>For <see cref="rotSpeed"/> and <see cref="timeFollowTarget"/>.</summary>
    public const float Unlimited = -1;
    private const float DepthStep = 0.2f;
    private const float MostDepth = 50;

    /// <summary>The depth of the next bullet, so that those which overlap keep their order.</summary>
    private static float posZ;

    public Action? onMovementFinished;
    public bool autoDestroyWhenOutOfCamera;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed = Unlimited;
    public float timeFollowTarget = Unlimited;
    public bool isAffectedByGravity;
    public float gravity = -10;
    public BodyCharInfo bodyInfo = new();

    /// <summary>The part that turns to the heading; without one, the whole bullet.</summary>
    public Node? compass;
    public FindTargetController? findTargetController;
    public bool autoReTargeting;

    private Vector2 destination;
    private float speed;
    private float speedMultiplierByLevel = 1;
    private bool isInstalled;
    private bool isPaused;
    private Node? targetLocked;
    /// <summary>
    /// Null while a routine moves the bullet in a thrown or homing flight; ResumeMoving tells the
    /// kinds of flight apart by this.
    /// </summary>
    private Tween? moveTween;

    static MonsterBulletMovementController() => GameLoop.ResetOnShutdown(() => posZ = 0);

    public State state { get; private set; }
    public StyleMove styleMove { get; private set; }

    public float speedMultiplierByEffect
    {
        get;
        set
        {
            field = value;
            // Only a running tween has to be told; the thrown and homing routines read the value
            // at each step.
            moveTween?.TimeScale = value;
        }
    } = 1;

    private Node Compass => compass ?? Node;
    /// <summary>
    /// Leaves out speedMultiplierByEffect, which the tweens and routines apply themselves; in here
    /// it would count twice.
    /// </summary>
    private float LevelSpeed => speed * speedMultiplierByLevel;

    public void Install(IGunController gun, Vector2 destination)
    {
        // Once installed, the bullet ignores further calls until ResetData.
        if (isInstalled)
            return;
        if (gun is not GunController bulletGun)
        {
            Install(gun.currentSpeedOfBullet * gun.speedOfBulletMultiplier, Node.Scale, destination);
            return;
        }
        speedMultiplierByLevel = bulletGun.speedOfBulletMultiplierByLevel;
        var size = new Vector2(1 + gun.currentSizeOfBulletIncrease);
        Install(bulletGun.speedOfBullet * gun.speedOfBulletMultiplier, size, destination);
    }

    public void Install(BulletController bullet, Vector2 destination)
    {
        if (!isInstalled)
            Install(bullet.speed, bullet.Node.Scale, destination);
    }

    public void PauseMoving()
    {
        isPaused = true;
        // Killed but not set to null, since ResumeMoving has to see that there was a tween.
        moveTween?.Kill();
    }

    /// <summary>A straight flight goes on from wherever the pause has left the bullet; a pending shot is given up.</summary>
    public void ResumeMoving()
    {
        isPaused = false;
        if (moveTween == null && state != State.moveToFirstPointAndShot)
            return;
        // SetUpMove does nothing in State.move, so the state has to be cleared first. The rest of
        // the way is timed anew: 4 units left at a LevelSpeed of 2 take 2 seconds, whatever ease
        // the flight began with.
        state = State.none;
        SetUpMove(Ease.Linear);
    }

    /// <summary>
    /// Ends the flight without calling onMovementFinished.
    /// </summary>
    public void ResetData()
    {
        StopFlight();
        (styleMove, state, targetLocked) = (StyleMove.normal, State.none, null);
        isInstalled = isPaused = false;
        speedMultiplierByEffect = speedMultiplierByLevel = 1;
        Node.Scale = Vector2.One;
    }

    public void updateManual(float deltaTime)
    {
        // A homing flight has no end of its own, so leaving the view finishes it even without
        // autoDestroyWhenOutOfCamera. The hop and the wait after it are exempt, as their state
        // isn't State.move.
        var isGuarded = state == State.move && (autoDestroyWhenOutOfCamera || actionFollowTarget.IsActive);
        if (isGuarded && Constant.IsOutOfCamera(Position, bodyInfo.sizeOnCamera))
            FinishMoving();
    }

    public void fixedUpdateManual(float fixedDeltaTime)
    {
        if (autoReTargeting)
            KeepTarget();
    }

    protected override void OnEnable()
    {
        UpdateManager.Instance?.Add(this);
        FixedUpdateManager.Instance?.Add(this);
    }

    protected override void OnDisable()
    {
        UpdateManager.Instance?.Remove(this);
        FixedUpdateManager.Instance?.Remove(this);
    }

    private void Install(float flightSpeed, Vector2 size, Vector2 aim)
    {
        (speed, Node.Scale, destination, isInstalled) = (flightSpeed, size, aim, true);
        Compass.Rotation = Node.Rotation;
        Node.Depth = posZ;
        // Runs through 0, 0.2, 0.4 and so on up to about 50, and then starts again at 0.
        posZ = posZ + DepthStep > MostDepth ? 0 : posZ + DepthStep;
    }

    private void KeepTarget()
    {
        // A live target is kept. If the search finds none, DoActionFollow just holds the last
        // heading.
        if (!Targets.IsLive(targetLocked) && findTargetController != null)
            targetLocked = findTargetController.FindTarget();
    }

    private void StopFlight()
    {
        StopAllRoutines();
        moveTween?.Kill();
        moveTween = null;
    }

    private void FinishMoving()
    {
        StopFlight();
        // Cleared before the callback, so that the callback can reset the bullet or start another
        // flight.
        state = State.none;
        onMovementFinished?.Invoke();
    }
}
