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

    public int CurrentActiveIndex;

    private List<CameraWaypointInformation> _listWayPoints = [];
    private Vector2? _guilder;
    private Vector2 _velocity;
    private float _smoothTime = 0.3f;
    private float _finalAtkValue;
    private Tween? _descr2;
    private Tween? _LTCameraZoom;

    /// <summary>The middle of the view, without any shake.</summary>
    public static Vector2 CameraPosition => GamePlayManager.Current?.MainCamera.Position ?? Vector2.Zero;

    public Camera Camera => _camera;

    /// <summary>During a <see cref="ZoomFocus"/> the rig leaves its guide.</summary>
    public bool IsFocusing { get; private set; }

    private static CallbackInGamePlay Events => GamePlayManager.instance.callbackManager;

    /// <param name="finalAtkValue">Multiplies every speed of the path.</param>
    public void InitCameraInformation(CameraPathInformation pathsInformation, float finalAtkValue)
    {
        Events.onNeedToStopCameraNow += StopCameraNow;
        Events.onNeedToResumeCamera += ResumeTheCamera;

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

    public void ResumeTheCamera()
    {
        _descr2?.Resume();
        IsNeedToWait = false;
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
    public IEnumerator ZoomFocus(Vector2 targetPos, float zoomSize, float zoomInDuration)
    {
        var (origin, size) = (Position, _camera.Size);
        IsFocusing = true;
        ChangeCameraZoomValue(zoomSize, Ease.Default, 0);
        yield return Node.TweenPosition(targetPos, zoomInDuration).Linear().WaitForEnd();

        (Position, IsFocusing) = (origin, false);
        ChangeCameraZoomValue(size, Ease.Default, 0);
    }

    protected override void OnUpdate()
    {
        if (_guilder is not { } guide || IsFocusing || Time.Delta <= 0)
            return;

        var step = Vector2.SmoothDamp(Position, guide, ref _velocity, _smoothTime) - Position;
        Position += step;

        // Otherwise a mount that nobody steers would be left behind.
        GamePlayManager.instance.Mount?.Node.Move(step);
    }

    private IEnumerator MoveGuilderInScene()
    {
        while (CurrentActiveIndex < _listWayPoints.Count - 1)
        {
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
        yield return Wait.While(() => IsNeedToWait);
        JumpTo(_listWayPoints[++CurrentActiveIndex]);
        IsNeedToWait = true;
    }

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
}
