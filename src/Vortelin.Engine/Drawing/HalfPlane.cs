namespace Vortelin.Engine;

/// <summary>Everything on the side of a line to which its normal points.</summary>
internal readonly record struct HalfPlane(Vector2 Point, Vector2 Normal)
{
    public float Depth(Vector2 point) => Vector2.Dot(point - Point, Normal);

    /// <summary>Cuts the convex polygon at the start of the buffer down to this side, and gives its new corner count.</summary>
    public int Trim(Span<Vector2> buffer, int count)
    {
        Span<Vector2> corners = stackalloc Vector2[count];
        buffer[..count].CopyTo(corners);

        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % count]);
            var (fromDepth, toDepth) = (Depth(from), Depth(to));
            if (fromDepth >= 0)
                buffer[kept++] = from;
            if (fromDepth * toDepth < 0)
                buffer[kept++] = Vector2.Lerp(from, to, fromDepth / (fromDepth - toDepth));
        }
        return kept;
    }
}
