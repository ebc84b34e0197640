using System.Runtime.CompilerServices;

namespace Vortelin.Engine;

// There are no shaders. Grey and flash dim the sprite's own colours and add the rest as light from a grey or a white
// copy, which with premultiplied alpha is exactly a blend of the two.
public sealed partial class DrawList
{
    private readonly Pass[] passes = new Pass[3];
    private int passCount;

    /// <summary>Chooses the rasters and colours for what is added next. False when there is nothing to show.</summary>
    private bool ChoosePasses(Sprite sprite, float scale, in Paint paint)
    {
        var alpha = Math.Min(paint.Color.A * Opacity, 1);
        if (alpha <= 0)
            return false;

        var tint = new Vector3(paint.Color.R, paint.Color.G, paint.Color.B) * alpha;
        var coverage = paint.Additive ? 0 : alpha;
        var grey = Math.Clamp(paint.GreyAmount, 0, 1);
        var flash = Math.Clamp(paint.FlashAmount, 0, 1);
        if (atlas.Find(sprite, grey < 1 ? RasterKind.Plain : RasterKind.Grey, scale) is not { } main)
            return false;

        var greyCopy = grey is > 0 and < 1 ? atlas.Find(sprite, RasterKind.Grey, scale) : null;
        var whiteCopy = flash > 0 ? atlas.Find(sprite, RasterKind.White, scale) : null;
        if (whiteCopy is not null)
            tint *= 1 - flash;

        passCount = 0;
        passes[passCount++] = new Pass(main, new Vector4(greyCopy is null ? tint : tint * (1 - grey), coverage));
        if (greyCopy is not null)
            passes[passCount++] = new Pass(greyCopy, new Vector4(tint * grey, 0));
        if (whiteCopy is not null)
            passes[passCount++] = new Pass(
                whiteCopy,
                new Vector4(paint.FlashColor.R, paint.FlashColor.G, paint.FlashColor.B, 0) * flash * alpha
            );
        return true;
    }

    /// <summary>Screen pixels to an art pixel. A sprite that is stretched one way only is not worth a huge raster.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float ScaleOf(in Matrix3x2 toPixels, Vector2 stretch)
    {
        var across = MathF.Abs(stretch.X) * new Vector2(toPixels.M11, toPixels.M12).Length();
        var up = MathF.Abs(stretch.Y) * new Vector2(toPixels.M21, toPixels.M22).Length();
        var (less, more) = across < up ? (across, up) : (up, across);
        return more <= 2 * less ? more : Math.Min(more, 2 * Math.Max(less, pixelsPerArtPixel));
    }

    /// <summary>Not every graphics driver does this by itself.</summary>
    private static Vector4 Clamp(Vector4 color) => Vector4.ClampNative(color, Vector4.Zero, Vector4.One);

    private readonly record struct Pass(AtlasRegion Region, Vector4 Color);
}
