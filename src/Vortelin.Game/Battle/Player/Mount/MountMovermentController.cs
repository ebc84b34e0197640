namespace Vortelin.Game;

/// <summary>Steers a mount by the drag of the first finger, and keeps it in view.</summary>
public sealed class MountMovermentController : Component, ISimpleObserver
{
    private const float SideMargin = 0.28f;
    private const float StartDepthBelowView = 2;
    private const float SidewaysBoost = 1.2f;
    private const float ReportInterval = 0.05f;
    private const float SmallestReportedMove = 0.05f;

    /// <summary>How far the mount moves for each unit of a drag.</summary>
    public Vector2 sensitiveValue { get; private set; } = Vector2.One;

    /// <summary>A first finger has gone down while the mount could be steered.</summary>
    public bool firstTouch;

    private float limLeft;
    private float limRight;
    private Routine? actionCheckMountMoved;

    static MountMovermentController() => GameLoop.ResetOnShutdown(() => instance = null);

    public static MountMovermentController? instance { get; private set; }

    public IMountController mountController => field ??= Node.Require<IMountController>();

    private bool CanReportMoves =>
        firstTouch
        && mountController is { isInstalled: true, canTouch: true, currentState: IMountController.State.fly }
        && Time.Scale != 0
        && GamePlayManager.instance.callbackManager.callbackMountMoved != null;

    protected override void OnCreate() => instance = this;

    protected override void OnEnable()
    {
        if (TouchManager.Instance is { } touch)
        {
            touch.OnFingerDownEvent += onFingerDown;
            touch.OnFingerMoveEvent += OnFingerMove;
            touch.OnFingerDragEvent += onDragging;
        }

        actionCheckMountMoved = StartRoutine(ReportMoves());
        SimpleObserverSubject.Instance.RegisterEvent(EObserverEvent.CHANGE_CAMERA_SIZE, this);
    }

    protected override void OnStart()
    {
        UpdateCameraAndMountBounds();
        SetupStartingPosition();
    }

    protected override void OnDisable()
    {
        if (TouchManager.Instance is { } touch)
        {
            touch.OnFingerDownEvent -= onFingerDown;
            touch.OnFingerMoveEvent -= OnFingerMove;
            touch.OnFingerDragEvent -= onDragging;
        }

        actionCheckMountMoved?.Stop();
        actionCheckMountMoved = null;
        SimpleObserverSubject.Instance.UnregisterEvent(EObserverEvent.CHANGE_CAMERA_SIZE, this);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    public void onFingerDown(Vector2 fingerPos)
    {
        if (!CheckLogicGamePlay.CheckCanLetTouchDownInGame(GamePlayManager.instance))
            return;
        if (!mountController.canTouch || !mountController.IsOnField)
            return;
        // Picking a partner or a consumable must not start the battle.
        if (!firstTouch && UiPointer.HitTest(fingerPos) != null)
            return;

        firstTouch = true;
        triggerFirstTouch();
    }

    /// <param name="deltaScreenPosition">The finger's move since the last call, in world units.</param>
    public void onDragging(Vector2 deltaScreenPosition)
    {
        // A finger is usually still down when the mount falls, and must not drag it back into view. It may also still be
        // down on the pause panel.
        if (
            deltaScreenPosition == Vector2.Zero
            || !mountController.IsOnField
            || GamePlayManager.instance.currentSubState == GamePlayManager.SubState.pause
        )
            return;

        var move = deltaScreenPosition * sensitveCalculate();
        MoveWithinView(Position + move, mountController.bound.yBottom, mountController.bound.yTop);
        GamePlayManager.instance.backgroundManager.SetSpeedAtHorizontalAgain(move.X);
        triggerFirstTouch();
    }

    /// <summary>Switches dragging on, and tells whether this was the touch that starts the battle.</summary>
    public bool triggerFirstTouch()
    {
        // Taken first: switching the drag on reports the finger again, from inside this call.
        var onFirstTouch = mountController.myCallbackManager.onFirstTouch;
        mountController.myCallbackManager.onFirstTouch = null;
        TouchManager.Instance?.ActivateDrag();
        onFirstTouch?.Invoke();
        return onFirstTouch != null;
    }

    /// <summary>How far the mount moves for each unit of drag, by the player's setting.</summary>
    public Vector2 sensitveCalculate()
    {
        var setting = DataManager.Instance.sensitivity;
        return sensitiveValue = Maths.Approximately(setting, 1) ? Vector2.One : new(SidewaysBoost * setting, setting);
    }

    public void SetupStartingPosition() =>
        Position =
            CameraController.CameraPosition + Vector2.Down * (Constant.HalfSizeOfCamera().Y + StartDepthBelowView);

    public void UpdateCameraAndMountBounds()
    {
        var half = Constant.SizeOfCamera() / 2;
        limRight = half.X - SideMargin;
        limLeft = -limRight;
        if (mountController.IsOnField)
            MoveWithinView(Position, -half.Y, half.Y);
    }

    public void ReceiveEvent(EObserverEvent eventName)
    {
        if (eventName == EObserverEvent.CHANGE_CAMERA_SIZE)
            UpdateCameraAndMountBounds();
    }

    /// <summary>A finger that went down while the mount was still flying in makes the first touch as it moves.</summary>
    private void OnFingerMove(Vector2 fingerPos)
    {
        if (!firstTouch && Input.IsPointerDown && TouchManager.Instance is { StartedOnField: true })
            onFingerDown(fingerPos);
    }

    private void MoveWithinView(Vector2 wanted, float bottom, float top)
    {
        var middle = CameraController.CameraPosition;
        Position = Vector2.Clamp(wanted, middle + new Vector2(limLeft, bottom), middle + new Vector2(limRight, top));
    }

    private IEnumerator ReportMoves()
    {
        var interval = Wait.Seconds(ReportInterval);
        var lastPosition = CameraController.PlaceInView(Node);
        while (true)
        {
            if (!CanReportMoves)
            {
                yield return null;
                continue;
            }

            yield return interval;
            var move = CameraController.PlaceInView(Node) - lastPosition;
            if (Math.Abs(move.X) > SmallestReportedMove || Math.Abs(move.Y) > SmallestReportedMove)
                Log.Guard(GamePlayManager.instance.callbackManager.callbackMountMoved, move);
            lastPosition = CameraController.PlaceInView(Node);
        }
    }
}
