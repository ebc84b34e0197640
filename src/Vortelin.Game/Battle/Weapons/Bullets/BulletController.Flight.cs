namespace Vortelin.Game;

// A bullet either glides to a point, frame by frame along an ease, or is stepped along its heading with the physics.
// Both are plain state rather than tweens and routines, so that firing allocates nothing.
public partial class BulletController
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

    /// <summary>As a <see cref="rotSpeed"/>: no limit on turning.</summary>
    public const float AtOnce = -1;

    /// <summary>As a <see cref="timeFollowTarget"/>: never stop turning.</summary>
    public const float Forever = -1;

    /// <summary>As the angle of <see cref="SetUpFollow"/>: the heading that the bullet has.</summary>
    public const float CurrentHeading = -1;

    private const float GatherSeconds = 0.2f;
    private const float AimDegreesPerSecond = 480;

    public StyleMove styleMove;
    public bool autoDestroyWhenOutOfCamera;
    public Vector2 destination;
    public float timeToMove;
    public Node? targetLocked;

    /// <summary>The heading that a following bullet turns towards.</summary>
    public float zAngle;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed;

    /// <summary>The seconds of following, after which the bullet flies straight on.</summary>
    public float timeFollowTarget = Forever;
    public FindTargetController? findTargetController;

    /// <summary>Looks for another target whenever it has none.</summary>
    public bool autoReTargeting;

    private float baseRotSpeed;
    private Glide? glide;
    private bool isStepping;
    private bool watchesCamera;
    private float followTimeLeft;
    private Gathering gathering;

    public State state { get; set; }
    public float speed { get; set; }

    /// <summary>Flies straight to the destination and ends there.</summary>
    public virtual void SetUpMove(Ease _leanTweenType = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        GlideToDestination(_leanTweenType == Ease.Default ? DesignedEase() : _leanTweenType);
        WatchCameraIfWanted();
    }

    /// <summary>
    /// Turns towards a target until it leaves the screen. Without one it turns to the angle and flies on.
    /// </summary>
    public virtual void SetUpFollow(Node? _target, float _defaultAngle = CurrentHeading)
    {
        if (!TryStartMoving())
            return;
        StartFollowing(_target);
        zAngle = _defaultAngle == CurrentHeading ? myCompass.Rotation : _defaultAngle;
        autoDestroyWhenOutOfCamera = true;
        WatchCameraIfWanted();
        StartStepping();
    }

    public virtual void SetupChangeTarget(Node? newTarget)
    {
        if (isInstalled && state == State.move && styleMove == StyleMove.follow)
            targetLocked = newTarget;
    }

    /// <summary>
    /// Darts to a first point, waits there (taking aim, if told to), and then pursues or flies straight on.
    /// </summary>
    public virtual void SetUpMoveToFirstPointAndShot(
        Vector2 _firstPoint,
        float _timeDelayToShot,
        float _rangeShot,
        bool _orientate,
        bool _isPursue,
        Node? _target,
        Ease _typeToShot = Ease.Default
    )
    {
        if (!isInstalled || state == State.moveToFirstPointAndShot)
            return;
        StopFlight();
        state = State.moveToFirstPointAndShot;
        targetLocked = _target;
        gathering = new Gathering(_timeDelayToShot, _rangeShot, _orientate, _isPursue, _typeToShot);
        GlideTo(_firstPoint, GatherSeconds, Ease.OutCubic);
    }

    /// <summary>Holds the bullet where it is, ready for another flight.</summary>
    public void StopFlight() => (state, glide, isStepping) = (State.none, null, false);

    protected override void OnUpdate()
    {
        if (glide is { } current)
            Advance(current);
        else if (state == State.moveToFirstPointAndShot)
            TakeAim();

        if (watchesCamera && Constant.IsOutOfCamera(Position, currentSizeCheckOutOfCamera))
            SelfDestruction();
    }

    protected override void OnPhysicsStep()
    {
        if (autoReTargeting && findTargetController != null && !Targets.IsLive(targetLocked))
            targetLocked = findTargetController.FindTarget();
        if (!isStepping || state != State.move)
            return;
        if ((followTimeLeft -= Time.FixedDelta) <= 0)
            styleMove = StyleMove.normal;
        StepFlight();
    }

    /// <summary>The ease of the kinds that speed up whenever any ease is asked for.</summary>
    protected static Ease Accelerating(Ease requested) => requested == Ease.Default ? Ease.Default : Ease.InCubic;

    protected bool TryStartMoving()
    {
        if (!isInstalled || state == State.move)
            return false;
        state = State.move;
        return true;
    }

    protected void GlideToDestination(Ease ease)
    {
        timeToMove = Vector2.Distance(Position, destination) / speed;
        GlideTo(destination, timeToMove, ease);
    }

    protected void GlideTo(Vector2 end, float seconds, Ease ease) => glide = new Glide(Position, end, seconds, ease);

    protected void StopGliding() => glide = null;

    /// <summary>A glide has reached its end.</summary>
    protected virtual void OnArrived() => SelfDestruction();

    /// <summary>From now on <see cref="StepFlight"/> runs at every physics step of the move.</summary>
    protected void StartStepping() => isStepping = true;

    protected virtual void StepFlight()
    {
        if (styleMove == StyleMove.follow)
        {
            if (Targets.IsLive(targetLocked))
                zAngle = Heading.Towards(Position, targetLocked.Position);
            else
                targetLocked = null;
            myCompass.Rotation = rotSpeed == AtOnce ? zAngle : TurnedTowards(zAngle, rotSpeed);
        }
        StepForward(speed);
    }

    protected void StepForward(float pace) => Constant.TweenMoveAtObjBaseOnCompass(Node, myCompass, pace);

    protected float TurnedTowards(float heading, float degreesPerSecond) =>
        Maths.RotateTowards(myCompass.Rotation, heading, degreesPerSecond * Time.Delta);

    protected void StartFollowing(Node? target)
    {
        targetLocked = target;
        styleMove = StyleMove.follow;
        var isTimed = timeFollowTarget != Forever && Targets.IsLive(target);
        followTimeLeft = isTimed ? timeFollowTarget : float.PositiveInfinity;
    }

    protected void WatchCameraIfWanted() => watchesCamera |= autoDestroyWhenOutOfCamera;

    private void ResetFlight()
    {
        StopFlight();
        styleMove = StyleMove.normal;
        rotSpeed = baseRotSpeed;
        targetLocked = null;
        watchesCamera = false;
    }

    private Ease DesignedEase() =>
        bulletInfo.whichGun?.gunValueDetail.bulletMovingStyle is { } ease and not Ease.Default
            ? ease
            : bulletInfo.movingStyle;

    private void Advance(Glide current)
    {
        current.Elapsed += Time.Delta;
        var share = current.Seconds > 0 ? current.Elapsed / current.Seconds : 1;
        Position = Vector2.Lerp(current.From, current.To, current.Ease.Evaluate(share));
        glide = share < 1 ? current : null;
        if (share >= 1 && state != State.moveToFirstPointAndShot)
            OnArrived();
    }

    private void TakeAim()
    {
        if (gathering.Delay > 0 && gathering.Aims)
        {
            var point = Targets.IsLive(targetLocked) ? targetLocked.Position : destination;
            myCompass.Rotation = TurnedTowards(Heading.Towards(Position, point), AimDegreesPerSecond);
        }
        if ((gathering.Delay -= Time.Delta) > 0)
            return;

        if (gathering.Pursues)
        {
            SetUpFollow(Targets.IsLive(targetLocked) ? targetLocked : findTargetController?.FindTarget());
            return;
        }
        destination = Position + Heading.Ahead(myCompass.Rotation, gathering.Range);
        SetUpMove(gathering.Ease);
    }

    private record struct Glide(Vector2 From, Vector2 To, float Seconds, Ease Ease, float Elapsed = 0);

    private record struct Gathering(float Delay, float Range, bool Aims, bool Pursues, Ease Ease);
}
