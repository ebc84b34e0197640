/*
 * Sets the line's points in every frame, moving the inner ones sideways by a random amount of up
 * to radius.
 */
namespace Vortelin.Game;

/// <summary>A jagged line from one anchor to another and straight back, drawn anew in every frame.</summary>
public sealed class TestLightning : Component
{
    public required LineRenderer myLine;
    public required Node startAnchor;
    public required Node endAnchor;
    public int numOfSegments = 2;
    public float radius = 0.5f;

    protected override void OnCreate() => myLine.PointCount = numOfSegments + 1;

    /// <summary>
    /// With 5 segments there are 6 points: 0 to 4 lead to the end, with 1 to 3 jagged, and 5 is the
    /// start again. With 2 no point is jagged.
    /// </summary>
    protected override void OnUpdate()
    {
        var (start, end) = (startAnchor.Position, endAnchor.Position);
        var side = (end - start).Normalized.Perpendicular;
        var last = numOfSegments - 1;
        for (var i = 1; i < last; i++)
            myLine.Points[i] = Vector2.Lerp(start, end, (float)i / last) + side * Rng.Cosmetic.Range(-radius, radius);
        (myLine.Points[0], myLine.Points[last], myLine.Points[numOfSegments]) = (start, end, start);
    }
}
