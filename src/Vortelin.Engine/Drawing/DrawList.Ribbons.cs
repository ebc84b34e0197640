namespace Vortelin.Engine;

/// <summary>A point of a line, with the line's width and colour there.</summary>
public readonly record struct RibbonPoint(Vector2 Position, float Width, Color Color);

public sealed partial class DrawList
{
    /// <summary>How many half widths the tip of a sharp bend may stick out.</summary>
    private const float LongestMitre = 2;

    private const int MostTiles = 4096;

    /// <summary>Adds a line through points. The sprite's left-to-right runs along it and its height spans the width.</summary>
    /// <param name="tileLength">The length of one copy of the sprite; with 0 a single copy is stretched over the line.</param>
    /// <param name="scroll">In copies; as it rises the sprite moves towards the first point.</param>
    public void Ribbon(
        Sprite sprite,
        ReadOnlySpan<RibbonPoint> points,
        in Matrix3x2 toWorld,
        in Paint paint,
        float tileLength = 0,
        float scroll = 0
    )
    {
        var (length, widest) = Measure(points);
        localToPixels = toWorld * worldToPixels;
        if (!(length > 0) || !ChoosePasses(sprite, ScaleOf(localToPixels, new Vector2(widest / sprite.Size.Y)), paint))
            return;

        var copyLength = tileLength > 0 ? Math.Max(tileLength, length / MostTiles) : length;
        var from = Section(points, 0, scroll - MathF.Floor(scroll));
        for (var i = 1; i < points.Length; i++)
        {
            var to = Section(
                points,
                i,
                from.Along + Vector2.Distance(points[i - 1].Position, points[i].Position) / copyLength
            );
            AddSegment(from, to);
            from = to;
        }
    }

    private static (float Length, float Widest) Measure(ReadOnlySpan<RibbonPoint> points)
    {
        var (length, widest) = (0f, 0f);
        for (var i = 0; i < points.Length; i++)
        {
            length += Vector2.Distance(points[Math.Max(i - 1, 0)].Position, points[i].Position);
            widest = Math.Max(widest, points[i].Width);
        }
        return (length, widest);
    }

    private static CrossSection Section(ReadOnlySpan<RibbonPoint> points, int index, float along)
    {
        var point = points[index];
        var arriving = Heading(points, index, -1) * -1;
        var leaving = Heading(points, index, 1);
        var tangent = arriving + leaving;
        tangent = tangent.LengthSquared() > 1e-6f ? Vector2.Normalize(tangent) : leaving;

        var mitre =
            1 / Math.Max(Math.Max(Vector2.Dot(tangent, arriving), Vector2.Dot(tangent, leaving)), 1 / LongestMitre);
        return new CrossSection(
            point.Position,
            new Vector2(-tangent.Y, tangent.X) * (point.Width / 2 * mitre),
            point.Color,
            along
        );
    }

    /// <summary>The direction to the nearest point, forwards or backwards, that lies somewhere else.</summary>
    private static Vector2 Heading(ReadOnlySpan<RibbonPoint> points, int index, int step)
    {
        for (var i = index + step; i >= 0 && i < points.Length; i += step)
        {
            var way = points[i].Position - points[index].Position;
            if (way.LengthSquared() > 1e-10f)
                return Vector2.Normalize(way);
        }
        return Vector2.Zero;
    }

    /// <summary>A region of an atlas can't repeat by itself, so the segment is split wherever a new copy starts.</summary>
    private void AddSegment(CrossSection from, CrossSection to)
    {
        var start = from;
        while (start.Along < to.Along)
        {
            var copy = MathF.Floor(start.Along);
            var end = to.Along <= copy + 1 ? to : from.Towards(to, copy + 1);
            AddFreeQuad([start.Edge(-1, copy), end.Edge(-1, copy), end.Edge(1, copy), start.Edge(1, copy)]);
            start = end;
        }
    }

    private void AddFreeQuad(ReadOnlySpan<Corner> corners)
    {
        foreach (var pass in passes.AsSpan(0, passCount))
        {
            var quad = AddQuad(pass.Region.Page);
            for (var i = 0; i < 4; i++)
            {
                var (position, uv, tint) = corners[i];
                var color = pass.Color * new Vector4(tint.R, tint.G, tint.B, 1) * tint.A;
                quad[i] = new Vertex(Vector2.Transform(position, localToPixels), Clamp(color), pass.Region.At(uv));
            }
        }
    }

    /// <summary>A cut across a ribbon, so many copies of the sprite along it.</summary>
    private readonly record struct CrossSection(Vector2 Middle, Vector2 ToLeftEdge, Color Color, float Along)
    {
        public Corner Edge(float side, float copy) =>
            new(Middle + ToLeftEdge * side, new Vector2(Along - copy, (side + 1) / 2), Color);

        public CrossSection Towards(CrossSection other, float along)
        {
            var share = (along - Along) / (other.Along - Along);
            return new(
                Vector2.Lerp(Middle, other.Middle, share),
                Vector2.Lerp(ToLeftEdge, other.ToLeftEdge, share),
                Color.Lerp(Color, other.Color, share),
                along
            );
        }
    }
}
