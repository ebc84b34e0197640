/*
 * Paints the batches of a finished draw list onto a bitmap with Skia. NewList ties each list to
 * one shared atlas whose pages are bitmaps in memory, and Render reads those pages back as
 * textures. Batches are painted in list order, each within its own clip, and quad by quad because
 * the blend mode can differ between neighbours.
 */
using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>Draws a draw list without a graphics card, to the same effect as the window.</summary>
internal static class SoftwareCanvas
{
    private static readonly SpriteAtlas Atlas = new(
        (width, height) => new MemoryTexture(width, height),
        inBackground: false
    );

    /// <summary>
    /// Render casts each batch's texture to MemoryTexture, so only lists on this atlas will do.
    /// </summary>
    public static DrawList NewList() => new(Atlas);

    /// <summary>Draws a list that came from <see cref="NewList"/>.</summary>
    public static SKBitmap Render(DrawList list, bool hasBackdrop = true)
    {
        // The bitmap passes to the caller, who must dispose of it.
        var bitmap = new SKBitmap(list.Width, list.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColorF(DrawList.Backdrop.R, DrawList.Backdrop.G, DrawList.Backdrop.B, hasBackdrop ? 1 : 0));
        foreach (var batch in list.Batches)
        {
            // Clips in Skia only ever narrow, so each batch's clip has to be undone before the
            // next is set.
            canvas.Save();
            canvas.ClipRect(new SKRect(batch.Clip.Left, batch.Clip.Top, batch.Clip.Right, batch.Clip.Bottom));
            DrawQuads(
                canvas,
                ((MemoryTexture)batch.Texture).Bitmap,
                list.Vertices.AsSpan(batch.FirstQuad * 4, batch.QuadCount * 4)
            );
            canvas.Restore();
        }
        return bitmap;
    }

    public static void SavePng(SKBitmap bitmap, string path)
    {
        // The full path gives even a bare file name a folder; at a root there is none, hence the
        // fallback.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)) ?? ".");
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static void DrawQuads(SKCanvas canvas, SKBitmap texture, ReadOnlySpan<Vertex> vertices)
    {
        using var pixels = texture.PeekPixels();
        // Wraps the bitmap's memory without copying it, so the texture must stay alive and
        // unchanged until the quads are drawn.
        using var image = SKImage.FromPixels(pixels);
        using var shader = image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear)
        );
        using var paint = new SKPaint { Shader = shader };
        for (var first = 0; first < vertices.Length; first += 4)
        {
            var quad = vertices.Slice(first, 4).ToArray();

            // Skia's colours are not premultiplied, so it can't tell added light by a missing alpha.
            var addsLight = quad.All(vertex => vertex.Color.W == 0);
            paint.BlendMode = addsLight ? SKBlendMode.Plus : SKBlendMode.SrcOver;
            // The fan splits the quad into corners 0-1-2 and 0-2-3, which relies on the vertices
            // going round its edge. Skia wants texture positions in pixels, so the 0 to 1
            // coordinates are multiplied by the texture's size.
            using var fan = SKVertices.CreateCopy(
                SKVertexMode.TriangleFan,
                [.. quad.Select(vertex => new SKPoint(vertex.Position.X, vertex.Position.Y))],
                [.. quad.Select(vertex => new SKPoint(vertex.Uv.X * texture.Width, vertex.Uv.Y * texture.Height))],
                [.. quad.Select(vertex => Unpremultiply(addsLight ? vertex.Color with { W = 1 } : vertex.Color))]
            );
            // Modulate multiplies texture and vertex colour; the paint's own blend mode then puts
            // the result on the canvas.
            canvas.DrawVertices(fan, SKBlendMode.Modulate, paint);
        }
    }

    private static SKColor Unpremultiply(Vector4 color)
    {
        // A premultiplied (0.2, 0.1, 0, 0.5) becomes (0.4, 0.2, 0) at alpha 0.5. Channels larger
        // than the alpha are capped at 1, and zero alpha is kept out of the division.
        var plain = color.W > 0 ? Vector4.Min(color / color.W, Vector4.One) : Vector4.Zero;
        return (SKColor)new SKColorF(plain.X, plain.Y, plain.Z, color.W);
    }

    private sealed class MemoryTexture(int width, int height) : ITexture
    {
        public SKBitmap Bitmap { get; } = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

        /// <summary>
        /// The source rows are packed tightly while the bitmap's lie RowBytes apart, so they are
        /// copied one at a time. At 4 bytes a pixel and a width of 10, source row 2 starts at byte
        /// 80.
        /// </summary>
        public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
        {
            var stride = width * Bitmap.BytesPerPixel;
            for (var row = 0; row < height; row++)
            {
                var place = (y + row) * Bitmap.RowBytes + x * Bitmap.BytesPerPixel;
                pixels.Slice(row * stride, stride).CopyTo(Bitmap.GetPixelSpan()[place..]);
            }
        }

        public void Dispose() => Bitmap.Dispose();
    }
}
