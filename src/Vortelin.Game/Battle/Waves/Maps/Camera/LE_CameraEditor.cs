/*
 * Turns the waypoints set in a map into the path that the camera flies. GetWayPointInformation has
 * the waypoints work out their travel times, then copies their settings into plain descriptions,
 * in list order.
 */
namespace Vortelin.Game;

/// <summary>The waypoints that the camera travels in an authored map.</summary>
public sealed class LE_CameraEditor : Component
{
    private const float TimingStep = 0.1f;

    /// <summary>The waypoint that the camera starts from.</summary>
    public int _currentActiveIndex;

    public List<LE_CameraWaypoint> ListWayPoints { get; } = [];

    public CameraPathInformation GetWayPointInformation()
    {
        // The last waypoint has no stretch after it, so it is left out. The times must be found
        // before Describe copies them. A stretch of 1 unit at a steady speed of 4 takes three
        // steps of 0.1 (0.4, 0.8, 1.2), so about 0.3 seconds.
        foreach (var waypoint in ListWayPoints.SkipLast(1))
            waypoint.CalculateTimeToCompletePath(TimingStep);
        return new() { _startIndex = _currentActiveIndex, _waypoints = ListWayPoints.ConvertAll(Describe) };
    }

    private static CameraWaypointInformation Describe(LE_CameraWaypoint waypoint) =>
        new()
        {
            _headPosition = waypoint.Position,
            _isEndOfPath = waypoint.isLastWayPoint,
            _timeToCompletePath = waypoint.timeToCompletePath,
            _distance = waypoint.distance,
            _cameraDirectionEasingTime = waypoint.easingTimeChangeDirection,
            _speedCurve = waypoint.speedCurve,
            _cameraZoomEaseType = waypoint.cameraZoomEaseType,
            _cameraZoomValue = waypoint.cameraZoomValue,
        };
}
