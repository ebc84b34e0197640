using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>
/// Which copy of a sprite is meant. The grey and white ones stand in for shaders. The white one leaves ink out, so that
/// outlines and eyes stay dark in a flash.
/// </summary>
internal enum RasterKind
{
    Plain,
    Grey,
    White,
}

/// <summary>A sprite's pixels at one scale, inside a margin that repeats its edge so that tiles meet without a seam.</summary>
internal sealed class Raster(SKBitmap bitmap, float scale) : IDisposable
{
    public const int Margin = 1;

    // By its strongest channel, a colour below the first stays out of the white copy, and one above the second turns white.
    private const float Ink = 0.32f;
    private const float Light = 0.55f;

    private static readonly SKColorFilter Desaturate = SKColorFilter.CreateColorMatrix([
        .. Luminance,
        .. Luminance,
        .. Luminance,
        0,
        0,
        0,
        1,
        0,
    ]);

    public float Scale => scale;
    public int Width => bitmap.Width;
    public int Height => bitmap.Height;
    public ReadOnlySpan<byte> Pixels => bitmap.GetPixelSpan();

    private static float[] Luminance => [0.3f, 0.59f, 0.11f, 0, 0];

    public static Raster Of(SpriteSource source, float scale, RasterKind kind)
    {
        var area = source.Area;
        var inner = new SKSizeI(Texels(area.Width), Texels(area.Height));
        var info = new SKImageInfo(
            inner.Width + 2 * Margin,
            inner.Height + 2 * Margin,
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        using var filter = new SKPaint { ColorFilter = Desaturate };

        canvas.Clear();
        if (kind == RasterKind.Grey)
            canvas.SaveLayer(filter);
        canvas.Translate(Margin, Margin);
        canvas.Scale(inner.Width / area.Width, inner.Height / area.Height);
        canvas.Translate(-area.Left, -area.Top);
        source.Paint(canvas);
        canvas.RestoreToCount(1);

        var raster = new Raster(bitmap, scale);
        if (kind == RasterKind.White)
            raster.Whiten();
        raster.RepeatEdges();
        return raster;

        int Texels(float length) => Math.Max(1, (int)MathF.Ceiling(length * scale));
    }

    public void Dispose() => bitmap.Dispose();

    private void Whiten()
    {
        var bytes = bitmap.GetPixelSpan();
        for (var i = 0; i < bytes.Length; i += bitmap.BytesPerPixel)
        {
            float alpha = bytes[i + 3];
            var strongest = Math.Max(bytes[i], Math.Max(bytes[i + 1], bytes[i + 2]));
            var share = alpha == 0 ? 0 : Math.Clamp((strongest / alpha - Ink) / (Light - Ink), 0, 1);
            bytes.Slice(i, bitmap.BytesPerPixel).Fill((byte)(alpha * share));
        }
    }

    private void RepeatEdges()
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < pixels.Length; row += Width)
        {
            pixels[row] = pixels[row + 1];
            pixels[row + Width - 1] = pixels[row + Width - 2];
        }
        pixels.Slice(Width, Width).CopyTo(pixels);
        pixels[^(2 * Width)..^Width].CopyTo(pixels[^Width..]);
    }
}
