namespace Vortelin.Engine;

/// <summary>How a path joins its points.</summary>
public enum PathType
{
    Linear,

    /// <summary>A smooth curve through every point.</summary>
    CatmullRom,
}

/// <summary>A line through points, measured so that it can be travelled at an even speed. Reusable.</summary>
public sealed class Spline
{
    private const int SamplesPerCurve = 16;

    /// <summary>How far a curve may swing, in lengths of its own stretch. Beyond that a short stretch turns back on itself.</summary>
    private const float LongestSwing = 3;

    private readonly List<Vector2> points = [];
    private readonly List<float> sampleDistances = [];
    private PathType type;
    private bool isClosed;

    public Spline() { }

    public Spline(ReadOnlySpan<Vector2> through, PathType type) => Rebuild(through, type);

    public float Length => sampleDistances.Count > 0 ? sampleDistances[^1] : 0;

    private int SamplesPerSegment => type == PathType.Linear ? 1 : SamplesPerCurve;

    /// <summary>Lays the line anew. One that ends on its first point is smooth across that seam.</summary>
    public void Rebuild(ReadOnlySpan<Vector2> through, PathType pathType)
    {
        if (through.IsEmpty)
            throw new ArgumentException("A spline needs at least one point.", nameof(through));

        type = pathType;
        isClosed = through.Length > 3 && through[0] == through[^1];
        points.Clear();
        points.AddRange(through);
        Measure();
    }

    /// <summary>How far along the line the point with this index lies.</summary>
    public float DistanceOfPoint(int index) => sampleDistances[index * SamplesPerSegment];

    /// <summary>The place at a distance from the start, clamped to the ends.</summary>
    public Vector2 PositionAt(float distance)
    {
        if (distance <= 0)
            return points[0];
        if (distance >= Length)
            return points[^1];

        var found = sampleDistances.BinarySearch(distance);
        if (found >= 0)
            return Sample(found);

        var before = ~found - 1;
        var gap = sampleDistances[before + 1] - sampleDistances[before];
        return Sample(before + (distance - sampleDistances[before]) / gap);
    }

    private void Measure()
    {
        sampleDistances.Clear();
        sampleDistances.Add(0);
        var previous = points[0];
        for (var i = 1; i <= (points.Count - 1) * SamplesPerSegment; i++)
        {
            var next = Sample(i);
            sampleDistances.Add(Length + Vector2.Distance(previous, next));
            previous = next;
        }
    }

    private Vector2 Sample(float sample)
    {
        var along = sample / SamplesPerSegment;
        var segment = Math.Min((int)along, points.Count - 2);
        var t = along - segment;
        var (from, to) = (points[segment], points[segment + 1]);
        if (type == PathType.Linear || from == to)
            return Vector2.Lerp(from, to, t);

        var longest = LongestSwing * Vector2.Distance(from, to);
        var leaving = Shortened((to - PointOrBeyond(segment - 1)) / 2, longest);
        var arriving = Shortened((PointOrBeyond(segment + 2) - from) / 2, longest);
        var square = 3 * (to - from) - 2 * leaving - arriving;
        var cube = 2 * (from - to) + leaving + arriving;
        return from + t * (leaving + t * (square + t * cube));
    }

    private static Vector2 Shortened(Vector2 swing, float longest) =>
        swing.LengthSquared() > longest * longest ? Vector2.Normalize(swing) * longest : swing;

    private Vector2 PointOrBeyond(int index)
    {
        if (index < 0)
            return isClosed ? points[^2] : 2 * points[0] - points[1];
        if (index >= points.Count)
            return isClosed ? points[1] : 2 * points[^1] - points[^2];
        return points[index];
    }
}
