namespace Vortelin.Game;

/// <summary>
/// The battle's camera rig. On an authored map a guide point travels the map's path and the rig glides after it;
/// in any other battle it stands still.
/// </summary>
public sealed class CameraController : Component
{
    private const float WaypointBlendTime = 1;

    /// <summary>A child of the rig, so that it can be shaken.</summary>
    public required Camera _camera;

    /// <summary>Halts the guide where it is.</summary>
    public bool IsNeedToWait;

    /// <summary>Holds the next stretch back.</summary>
    public bool IsNeedToWaitAtNextWayPoint;

    public int CurrentActiveIndex;

    private List<CameraWaypointInformation> _listWayPoints = [];
    private Vector2? _guilder;
    private Vector2 _velocity;
    private float _smoothTime = 0.3f;
    private float _finalAtkValue;
    private Tween? _descr2;
    private Tween? _LTCameraZoom;
    private Routine? _shakeCameraAction;

    /// <summary>The middle of the view, without any shake.</summary>
    public static Vector2 CameraPosition => GamePlayManager.Current?.MainCamera.Position ?? Vector2.Zero;

    public Camera Camera => _camera;

    /// <summary>How fast the rig glides after its guide. Nothing in the game uses it at present.</summary>
    public Vector2 CurrentVelocity => _velocity;

    /// <summary>How far the view has carried the mount in this battle.</summary>
    public Vector2 Travelled { get; private set; }

    /// <summary>During a <see cref="ZoomFocus"/> the rig leaves its guide.</summary>
    public bool IsFocusing { get; private set; }

    private static CallbackInGamePlay Events => GamePlayManager.instance.callbackManager;

    /// <summary>
    /// A place as the player sees it, from the middle of the view. The team is taken along as the view travels, so whether
    /// one of it moves or holds still is told by this.
    /// </summary>
    public static Vector2 PlaceInView(Node node) => node.Position - CameraPosition;

    /// <param name="finalAtkValue">Multiplies every speed of the path.</param>
    public void InitCameraInformation(CameraPathInformation pathsInformation, float finalAtkValue)
    {
        Events.onNeedToStopCameraNow += StopCameraNow;
        Events.onNeedToStopCameraNextWaypoint += StopCameraAtNextWayPoint;
        Events.onNeedToResumeCamera += ResumeTheCamera;
        Events.onNeedToShakeCamera += ShakeTheCamera;

        (_listWayPoints, CurrentActiveIndex) = (pathsInformation._waypoints, pathsInformation._startIndex);
        _finalAtkValue = finalAtkValue;
        if (_listWayPoints.ElementAtOrDefault(CurrentActiveIndex) is not { } start)
            return;
        JumpTo(start);
        ChangeCameraZoomValue(start._cameraZoomValue, start._cameraZoomEaseType, WaypointBlendTime);
    }

    public void BeginCamera() => StartRoutine(MoveGuilderInScene());

    public void StopCameraNow()
    {
        _descr2?.Pause();
        IsNeedToWait = true;
    }

    /// <summary>Lets the guide finish its stretch first.</summary>
    public void StopCameraAtNextWayPoint() => IsNeedToWaitAtNextWayPoint = true;

    public void ResumeTheCamera()
    {
        _descr2?.Resume();
        IsNeedToWait = IsNeedToWaitAtNextWayPoint = false;
    }

    /// <summary>Jolts the camera within its rig, less and less. A new jolt takes the place of the last.</summary>
    public void ShakeTheCamera(float duration, float magnitude)
    {
        _shakeCameraAction?.Stop();
        _shakeCameraAction = StartRoutine(Shake(duration, magnitude));
    }

    /// <param name="newValue">Half the height of the view.</param>
    /// <param name="easeType">With <see cref="Ease.Default"/> the size changes at once.</param>
    public void ChangeCameraZoomValue(float newValue, Ease easeType, float duration)
    {
        _LTCameraZoom?.Kill();
        if (easeType == Ease.Default)
            SetSize(newValue);
        else
            _LTCameraZoom = Tween.Value(_camera.Size, newValue, duration, SetSize).Eased(easeType).For(this);
    }

    /// <summary>Cuts to a close view, pans to a point, and cuts back. The caller runs it.</summary>
    /// <param name="zoomOutDuration">How long after the cut back it is finished.</param>
    public IEnumerator ZoomFocus(
        Vector2 targetPos,
        float zoomSize,
        float zoomInDuration,
        float zoomOutDuration = 0,
        Action? onZoomIn = null,
        Action? onZoomOut = null,
        Action? onFinish = null
    )
    {
        var (origin, size) = (Position, _camera.Size);
        onZoomIn?.Invoke();
        IsFocusing = true;
        ChangeCameraZoomValue(zoomSize, Ease.Default, 0);
        yield return Node.TweenPosition(targetPos, zoomInDuration).Linear().WaitForEnd();

        onZoomOut?.Invoke();
        (Position, IsFocusing) = (origin, false);
        ChangeCameraZoomValue(size, Ease.Default, 0);
        yield return Wait.Seconds(zoomOutDuration);
        onFinish?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (_guilder is not { } guide || IsFocusing || Time.Delta <= 0)
            return;

        var step = Vector2.SmoothDamp(Position, guide, ref _velocity, _smoothTime) - Position;
        Position += step;

        // Otherwise a mount that nobody steers would be left behind.
        GamePlayManager.instance.Mount?.Node.Move(step);
        Travelled += step;
    }

    private IEnumerator MoveGuilderInScene()
    {
        while (CurrentActiveIndex < _listWayPoints.Count - 1)
        {
            if (IsNeedToWaitAtNextWayPoint)
                yield return WaitForResume();
            var waypoint = _listWayPoints[CurrentActiveIndex];
            if (waypoint._isEndOfPath)
            {
                yield return SkipToTheNextWayPoint();
                continue;
            }

            Events.onCameraReachWaypoint?.Invoke(CurrentActiveIndex);
            ChangeEasingCameraDirection(waypoint._cameraDirectionEasingTime);
            ChangeCameraZoomValue(waypoint._cameraZoomValue, waypoint._cameraZoomEaseType, WaypointBlendTime);
            yield return MoveCameraGuilderSpeedEasing(waypoint, _listWayPoints[++CurrentActiveIndex]);
        }
    }

    private IEnumerator MoveCameraGuilderSpeedEasing(
        CameraWaypointInformation wayPointInfo,
        CameraWaypointInformation nextWaypointInfo
    )
    {
        var start = _guilder ?? Position;
        for (var share = 0f; share < 1; )
        {
            while (IsNeedToWait)
                yield return null;
            var step = wayPointInfo._speedCurve.Evaluate(share) * _finalAtkValue * Time.Delta;
            share = wayPointInfo._distance > 0 ? share + step / wayPointInfo._distance : 1;
            _guilder = Vector2.LerpClamped(start, nextWaypointInfo._headPosition, share);
            yield return null;
        }
    }

    /// <summary>One resume jumps to the start of the next path, and a second sets off along it.</summary>
    private IEnumerator SkipToTheNextWayPoint()
    {
        IsNeedToWait = true;
        Events.onCameraReachEndPath?.Invoke();
        yield return WaitForResume();
        JumpTo(_listWayPoints[++CurrentActiveIndex]);
        IsNeedToWait = true;
    }

    private Wait WaitForResume() => Wait.While(() => IsNeedToWait || IsNeedToWaitAtNextWayPoint);

    private void JumpTo(CameraWaypointInformation waypoint) => _guilder = Position = waypoint._headPosition;

    private void ChangeEasingCameraDirection(float updateValue)
    {
        _descr2?.Kill();
        _descr2 = Tween
            .Value(_smoothTime, Math.Min(updateValue, 1) / 2, WaypointBlendTime, time => _smoothTime = time)
            .For(this);
    }

    private void SetSize(float size)
    {
        _camera.Size = size;
        Constant.cachedCamPos();
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.CHANGE_CAMERA_SIZE);
    }

    private IEnumerator Shake(float duration, float magnitude)
    {
        for (var remaining = duration; remaining > 0; remaining -= Time.Delta)
        {
            magnitude *= remaining / duration;
            _camera.Node.LocalPosition = Rng.Cosmetic.InsideUnitCircle * magnitude;
            yield return null;
        }
        _camera.Node.LocalPosition = Vector2.Zero;
    }
}
