/*
 * Turns two end points into the four points of a line, either from the fields as they stand or
 * from new ends that are first moved by the length offsets.
 */
namespace Vortelin.Game;

/// <summary>Lays a warning line between two points, with a further point near each end for its cut corners.</summary>
public sealed class LineRenderer_Controller : Component
{
    private const float ShortLineCorner = 0.49f;

    public required LineRenderer lineRenderer;
    public Vector2 fromPosition;
    public Vector2 toPosition;
    public float cornerSize;
    public float startLengthOffset;
    public float endLengthOffset;

    public void StartRefreshLine()
    {
        var span = toPosition - fromPosition;
        // With cornerSize 1, a span of 10 gets inner points 1 from each end; a span of 1.5 gets
        // them at 0.735, so they never cross.
        var corner = span.Length() > 2 * cornerSize ? span.Normalized * cornerSize : span * ShortLineCorner;
        lineRenderer.SetPoints(fromPosition, fromPosition + corner, toPosition - corner, toPosition);
    }

    public void StartChangePosition(Vector2 fromNewPosition, Vector2 toNewPosition)
    {
        var along = (toNewPosition - fromNewPosition).Normalized;
        fromPosition = fromNewPosition - along * startLengthOffset;
        toPosition = toNewPosition + along * endLengthOffset;
        StartRefreshLine();
    }
}
