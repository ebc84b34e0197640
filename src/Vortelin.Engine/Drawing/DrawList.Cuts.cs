/*
 * Draws partly filled sprites and a band of light that sweeps over them, by trimming rectangles to
 * convex polygons on the CPU. Filled sets up to two half planes in the shared cuts and clears them
 * once the sprite is added. AddCutPatch trims one rectangle by whatever cuts are set, adds it once
 * for each chosen pass, then adds the two halves of the shine. ChoosePasses, ChooseShine and
 * localToPixels must already be set for the sprite, as the polygons read them from fields.
 */
namespace Vortelin.Engine;

// Fills and the shine both cut a sprite's rectangles along straight lines.
public sealed partial class DrawList
{
    /// <summary>
    /// A straight cut adds at most one corner to a convex shape: a rectangle's 4 become 6 after two
    /// fill cuts and 8 after the two that bound a shine half.
    /// </summary>
    private const int MostCorners = 10;
    private const float ShineSlant = 0.45f;
    private const float ShineHalfWidth = 0.16f;
    private const float ShineBrightness = 0.55f;

    private readonly HalfPlane[] cuts = new HalfPlane[2];
    private int cutCount;
    private ShineBand? shine;

    /// <summary>Adds the share of a sprite, stretched or nine-sliced over a rectangle, that a progress fill has reached.</summary>
    public void Filled(
        Sprite sprite,
        Rect rect,
        in Matrix3x2 toWorld,
        in Paint paint,
        FillMethod method,
        float amount,
        float borderScale = 1
    )
    {
        // Written as a negation so that NaN also draws nothing.
        if (!(amount > 0))
            return;

        if (amount < 1 && method == FillMethod.Clockwise)
        {
            // Only a wedge of up to half a turn is convex.
            if (amount > 0.5f)
            {
                // The part past half a turn is added on its own, and the first half follows below.
                // An amount of 0.75 gives wedges from 0.5 to 0.75 and from 0 to 0.5.
                CutWedge(rect.Center, 0.5f, amount);
                Sliced(sprite, rect, toWorld, paint, borderScale);
            }
            CutWedge(rect.Center, 0, Math.Min(amount, 0.5f));
        }
        else if (amount < 1)
        {
            var direction = method == FillMethod.FromLeft ? Vector2.UnitX : -Vector2.UnitY;
            // For a width of 100 and an amount of 0.25 from the left, the line lies 25 left of the
            // centre, and the normal points back to the filled side.
            cuts[0] = new HalfPlane(rect.Center + direction * rect.Size * (amount - 0.5f), -direction);
            cutCount = 1;
        }
        Sliced(sprite, rect, toWorld, paint, borderScale);
        // Cuts left behind would also trim the next sprite.
        cutCount = 0;
    }

    /// <summary>Its sides are given in turns, clockwise from twelve o'clock.</summary>
    private void CutWedge(Vector2 centre, float from, float to)
    {
        // Negated because angles grow anticlockwise. From 0 to 0.25 the normals are (0, 1) and (1,
        // 0), which leaves the upper right quarter.
        var (first, last) = (-MathF.Tau * to, -MathF.Tau * from);
        cuts[0] = new HalfPlane(centre, -new Vector2(MathF.Cos(first), MathF.Sin(first)));
        cuts[1] = new HalfPlane(centre, new Vector2(MathF.Cos(last), MathF.Sin(last)));
        cutCount = 2;
    }

    private void ChooseShine(Sprite sprite, float scale, Rect rect, in Paint paint)
    {
        // Cleared first, so that an early return doesn't keep the previous sprite's band.
        shine = null;
        if (paint.Shine is <= 0 or >= 1 || atlas.Find(sprite, RasterKind.White, scale) is not { } white)
            return;

        var normal = Vector2.Normalize(new Vector2(1, -ShineSlant));
        var span = Vector2.Dot(rect.Size, Vector2.Abs(normal));
        var halfWidth = span * ShineHalfWidth;
        // The path is longer than the sprite by a whole band, so the band starts and ends just
        // outside. With a span of 100 and a half width of 16, the centre runs from -66 to 66.
        var centre = rect.Center + normal * (paint.Shine - 0.5f) * (span + 2 * halfWidth);
        shine = new ShineBand(
            white,
            new HalfPlane(centre, normal),
            halfWidth,
            ShineBrightness * paint.Color.A * Opacity
        );
    }

    private void AddCutPatch(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax)
    {
        Span<Vector2> shape = stackalloc Vector2[MostCorners];
        (shape[0], shape[1], shape[2], shape[3]) = (min, new Vector2(max.X, min.Y), max, new Vector2(min.X, max.Y));
        var count = 4;
        foreach (var cut in cuts.AsSpan(0, cutCount))
            count = cut.Trim(shape, count);

        // Texture coordinates follow from position, so corners made by a cut still show the right
        // part of the sprite. The patch must have width and height, as both are divided by.
        var uvScale = (uvMax - uvMin) / (max - min);
        var toUv =
            Matrix3x2.CreateTranslation(-min) * Matrix3x2.CreateScale(uvScale) * Matrix3x2.CreateTranslation(uvMin);
        Span<Vector4> colors = stackalloc Vector4[MostCorners];
        foreach (var pass in passes.AsSpan(0, passCount))
        {
            colors.Fill(Clamp(pass.Color));
            AddPolygon(pass.Region, shape[..count], colors, toUv);
        }

        if (shine is { } band)
        {
            AddShineSide(band, band.Middle, shape[..count], toUv);
            AddShineSide(band, band.Middle with { Normal = -band.Middle.Normal }, shape[..count], toUv);
        }
    }

    /// <summary>One half of the band, fading from its middle line outwards.</summary>
    private void AddShineSide(ShineBand band, HalfPlane side, ReadOnlySpan<Vector2> patch, in Matrix3x2 toUv)
    {
        Span<Vector2> shape = stackalloc Vector2[MostCorners];
        // Trim works in place, and the caller needs the patch again for the other half.
        patch.CopyTo(shape);
        var outerEdge = new HalfPlane(side.Point + side.Normal * band.HalfWidth, -side.Normal);
        var count = outerEdge.Trim(shape, side.Trim(shape, patch.Length));

        Span<Vector4> colors = stackalloc Vector4[MostCorners];
        // Full at the middle line and 0 at the outer edge; 8 inside a half width of 16 gives half
        // the brightness. Zero alpha makes it add light without covering what lies below.
        for (var i = 0; i < count; i++)
            colors[i] = Clamp(new Vector4(1, 1, 1, 0) * band.Brightness * outerEdge.Depth(shape[i]) / band.HalfWidth);
        AddPolygon(band.Region, shape[..count], colors, toUv);
    }

    /// <summary>A convex polygon as a fan of quads; the last may be a triangle.</summary>
    private void AddPolygon(
        AtlasRegion region,
        ReadOnlySpan<Vector2> shape,
        ReadOnlySpan<Vector4> colors,
        in Matrix3x2 toUv
    )
    {
        // Each quad shares corner 0 and takes up to three more. Five corners give 0-1-2-3 and
        // 0-3-4-4, and fewer than three give nothing.
        for (var first = 1; first + 1 < shape.Length; first += 2)
        {
            var quad = AddQuad(region.Page);
            for (var corner = 0; corner < 4; corner++)
            {
                var i = corner == 0 ? 0 : Math.Min(first + corner - 1, shape.Length - 1);
                quad[corner] = new Vertex(
                    Vector2.Transform(shape[i], localToPixels),
                    colors[i],
                    region.At(Vector2.Transform(shape[i], toUv))
                );
            }
        }
    }

    private readonly record struct ShineBand(AtlasRegion Region, HalfPlane Middle, float HalfWidth, float Brightness);
}
