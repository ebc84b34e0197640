namespace Vortelin.Game;

/// <summary>The path of an authored map, as the battle camera takes it.</summary>
public sealed class CameraPathInformation
{
    public List<CameraWaypointInformation> _waypoints = [];
    public int _startIndex;
}

/// <summary>One waypoint of the camera's path, and the stretch from it to the next.</summary>
public sealed class CameraWaypointInformation
{
    public Vector2 _headPosition;

    /// <summary>The camera stops here until it is resumed.</summary>
    public bool _isEndOfPath;
    public float _timeToCompletePath;
    public float _distance;
    public float _cameraDirectionEasingTime;

    /// <summary>Units a second, by the share of the stretch travelled.</summary>
    public required Curve _speedCurve;
    public Ease _cameraZoomEaseType;

    /// <summary>Half the view's height from here on.</summary>
    public float _cameraZoomValue;
}
