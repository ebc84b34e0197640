/*
 * Fades finished drawing out across a horizontal strip by rewriting batches and adding new
 * vertices. FadeOut closes the open batch, then narrows the clip of each batch that meets the
 * strip to the side that stays fully visible. AddFaded trims copies of its quads to the strip and
 * scales their corner colours, and these copies form a new batch with the same texture. The
 * batchStart and vertexCount fields mark which vertices belong to it.
 */
namespace Vortelin.Engine;

// What fades out is added again for the strip in which it does, cut to it, with colours that change from corner to corner.
public sealed partial class DrawList
{
    private const int MostFadedCorners = 6;

    /// <summary>Lets all that was added since the last <see cref="PushClip"/> fade out across a level strip.</summary>
    /// <param name="direction">1 if it is gone at the strip's top, -1 if at its bottom.</param>
    public void FadeOut(Rect strip, in Matrix3x2 toWorld, int direction)
    {
        EndBatch();
        var box = strip.Transformed(toWorld * worldToPixels);
        var (top, bottom) = ((int)MathF.Round(box.Min.Y), (int)MathF.Round(box.Max.Y));
        if (bottom <= top)
            return;

        // Taken before the loop, because the loop appends batches that must not be faded again.
        var last = batches.Count;
        for (var i = outerClips.Peek().FirstBatch; i < last; i++)
        {
            var batch = batches[i];
            var faded = Between(batch.Clip, top, bottom);
            if (faded.Height == 0)
                continue;

            // With a clip from 0 to 400, a strip from 100 to 150 and direction 1, the old batch
            // keeps 150 to 400, the faded copy covers 100 to 150, and nothing is left above.
            batches[i] = batch with
            {
                Clip = direction > 0 ? Between(batch.Clip, bottom, Height) : Between(batch.Clip, 0, top),
            };
            for (var quad = batch.FirstQuad; quad < batch.FirstQuad + batch.QuadCount; quad++)
                AddFaded(quad, top, bottom, direction);
            // Copies are appended in the order of their sources, so overlapping sprites keep their
            // stacking within the strip.
            batches.Add(new DrawBatch(batch.Texture, faded, batchStart / 4, (vertexCount - batchStart) / 4));
            batchStart = vertexCount;
        }
    }

    private static PixelBox Between(PixelBox clip, int top, int bottom)
    {
        // Clamping bottom against the new top keeps the height from going negative: rows 0 to 50
        // of a clip from 100 to 200 become 100 to 100, which is empty.
        top = Math.Clamp(top, clip.Top, clip.Bottom);
        return clip with { Top = top, Bottom = Math.Clamp(bottom, top, clip.Bottom) };
    }

    private void AddFaded(int quad, int top, int bottom, int direction)
    {
        ReadOnlySpan<Vertex> corners = vertices.AsSpan(quad * 4, 4);
        // Pixel rows count downwards, so the highest corner has the smallest Y.
        var highest = Math.Min(
            Math.Min(corners[0].Position.Y, corners[1].Position.Y),
            Math.Min(corners[2].Position.Y, corners[3].Position.Y)
        );
        var lowest = Math.Max(
            Math.Max(corners[0].Position.Y, corners[1].Position.Y),
            Math.Max(corners[2].Position.Y, corners[3].Position.Y)
        );
        if (highest >= bottom || lowest <= top)
            return;

        Span<Vertex> shape = stackalloc Vertex[MostFadedCorners];
        corners.CopyTo(shape);
        // The inner call keeps what lies below the top line, the outer what lies above the bottom
        // line. Each adds at most one corner, hence room for 6.
        var count = Trim(shape, Trim(shape, 4, top, 1), bottom, -1);
        for (var i = 0; i < count; i++)
        {
            var depth = (shape[i].Position.Y - top) / (bottom - top);
            // Colours are premultiplied, so all four channels shrink together. A quarter of the
            // way down, direction 1 leaves 0.25 and direction -1 leaves 0.75.
            shape[i] = shape[i] with { Color = shape[i].Color * Math.Clamp(direction > 0 ? depth : 1 - depth, 0, 1) };
        }
        for (var first = 1; first + 1 < count; first += 2)
        {
            var added = AddQuad();
            for (var corner = 0; corner < 4; corner++)
                added[corner] = shape[corner == 0 ? 0 : Math.Min(first + corner - 1, count - 1)];
        }
    }

    /// <summary>Cuts a convex shape down to one side of a level line, and gives its new corner count.</summary>
    private static int Trim(Span<Vertex> shape, int count, float line, int side)
    {
        // Reads from a copy, since an edge can write two corners and so overwrite ones not yet
        // visited. The span needs room for one corner beyond count.
        Span<Vertex> corners = stackalloc Vertex[count];
        shape[..count].CopyTo(corners);

        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % count]);
            var (fromDepth, toDepth) = (side * (from.Position.Y - line), side * (to.Position.Y - line));
            if (fromDepth >= 0)
                shape[kept++] = from;
            // Only a true crossing adds a corner; one exactly on the line has depth 0 and is kept
            // just once. Depths of 3 and -1 cross at 3 / 4 of the edge.
            if (fromDepth * toDepth < 0)
                shape[kept++] = Lerp(from, to, fromDepth / (fromDepth - toDepth));
        }
        return kept;
    }

    private static Vertex Lerp(in Vertex from, in Vertex to, float share) =>
        new(
            Vector2.Lerp(from.Position, to.Position, share),
            Vector4.Lerp(from.Color, to.Color, share),
            Vector2.Lerp(from.Uv, to.Uv, share)
        );
}
