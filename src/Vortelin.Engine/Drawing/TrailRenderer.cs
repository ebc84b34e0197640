using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>A streak along the way its node has lately gone. Its start is at the node; it is empty whenever it is enabled.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    private const float PointSpacing = 0.08f;

    // Newest first. The first point rides on the node until it is far enough from the second to stay behind.
    private readonly List<Vector2> points = [];
    private readonly List<double> times = [];

    public TrailRenderer() => (EndWidth, EndColor) = (0, Color.White.SetAlpha(0));

    /// <summary>The seconds for which a point lasts.</summary>
    public float Lifetime { get; set; } = 0.3f;

    public void Clear()
    {
        points.Clear();
        times.Clear();
    }

    public override void Draw(DrawList list) =>
        DrawThrough(list, CollectionsMarshal.AsSpan(points), Matrix3x2.Identity);

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        Follow(Node.DrawnMatrix.Translation);
        Shorten(Time.Now - Lifetime);
    }

    private void Follow(Vector2 position)
    {
        if (points.Count < 2 || Vector2.Distance(points[0], points[1]) >= PointSpacing)
        {
            points.Insert(0, position);
            times.Insert(0, Time.Now);
        }
        (points[0], times[0]) = (position, Time.Now);
    }

    private void Shorten(double oldest)
    {
        while (points.Count > 0 && times[Math.Max(points.Count - 2, 0)] <= oldest)
        {
            points.RemoveAt(points.Count - 1);
            times.RemoveAt(times.Count - 1);
        }
        if (points.Count < 2 || times[^1] >= oldest)
            return;

        // The tail slides to the next point instead of jumping there.
        points[^1] = Vector2.Lerp(points[^1], points[^2], (float)((oldest - times[^1]) / (times[^2] - times[^1])));
        times[^1] = oldest;
    }
}
