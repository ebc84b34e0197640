namespace Vortelin.Game;

/// <summary>A place on the camera's path, with the pace and the zoom from there on.</summary>
public sealed class LE_CameraWaypoint : Component
{
    /// <summary>How softly the camera turns here.</summary>
    public float easingTimeChangeDirection;

    /// <summary>Ends a stretch of the path: the camera waits here until it is resumed.</summary>
    public bool isLastWayPoint;

    /// <summary>Units a second, by the share of the way to the next waypoint. It must stay above 0.</summary>
    public required Curve speedCurve;
    public float timeToCompletePath;

    /// <summary>The way to the next waypoint, as the camera counts it.</summary>
    public float distance;
    public Ease cameraZoomEaseType = Ease.Linear;

    /// <summary>Half the view's height.</summary>
    public float cameraZoomValue = Camera.DefaultSize;

    public float GetSpeedAtTime(float currentDistance) => speedCurve.Evaluate(currentDistance / distance);

    /// <summary>Flies the stretch in steps of that many seconds, to find <see cref="timeToCompletePath"/>.</summary>
    public void CalculateTimeToCompletePath(float seqmentDelta)
    {
        timeToCompletePath = 0;
        for (var travelled = 0f; travelled < distance; timeToCompletePath += seqmentDelta)
        {
            var speed = GetSpeedAtTime(travelled);
            if (speed <= 0)
                return;
            travelled += speed * seqmentDelta;
        }
    }
}
