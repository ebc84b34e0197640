using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>A cheap handle to a picture. No pixels are made until it is drawn. Sizes are in art pixels.</summary>
public sealed partial class Sprite
{
    public const float PixelsPerUnit = 100;

    /// <summary>In pixels. A few bytes can unfold to a picture that fills the memory.</summary>
    private const int LargestPictureSide = 1024;

    private static int lastId;

    private Rect bounds;
    private IReadOnlyList<SpritePiece>? pieces;

    private Sprite(string path, SpriteSource source)
    {
        Path = path;
        Source = source;
    }

    /// <summary>A plain square, one world unit wide, for flat colour.</summary>
    public static Sprite White { get; } =
        new(
            "White",
            new PaintedSource(SKRect.Create(-50, -50, 100, 100), canvas => canvas.Clear(SKColors.White))
            {
                LargestScale = 0.04f,
            }
        );

    /// <summary>Flat colour for lines. Its top and bottom are clear, which smooths a slanted line's edges.</summary>
    public static Sprite Band { get; } =
        FromDrawing(
            SKRect.Create(-2, -8, 4, 16),
            canvas =>
            {
                using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
                canvas.DrawRect(-4, -7, 8, 14, paint);
            }
        );

    /// <summary>The path of the drawing, after aliases.</summary>
    public string Path { get; }

    /// <summary>The picture's rectangle about its pivot, y up.</summary>
    public Rect Bounds => IsMeasured ? bounds : Measure();

    public Vector2 Size => Bounds.Size;

    public Vector2 WorldSize => Size / PixelsPerUnit;

    /// <summary>As fractions of the size, from the bottom left.</summary>
    public Vector2 Pivot => -Bounds.Min / Size;

    public Border Border => Source.Border;

    /// <summary>The drawing's named groups, back to front, in the same stage and palette.</summary>
    public IReadOnlyList<SpritePiece> Pieces => pieces ??= Source.ListPieces(Find);

    internal int Id { get; } = Interlocked.Increment(ref lastId);

    internal SpriteSource Source { get; }

    /// <summary>Measuring a piece means interpreting its SVG, which a frame should not wait for.</summary>
    internal bool IsMeasured { get; private set; }

    /// <summary>Decodes a PNG or JPEG; null when the bytes are no picture, or a huge one.</summary>
    public static Sprite? FromBytes(byte[] encoded)
    {
        using var data = SKData.CreateCopy(encoded);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > LargestPictureSide)
            return null;
        if (SKImage.FromEncodedData(data) is not { } image)
            return null;

        var area = SKRect.Create(-image.Width / 2f, -image.Height / 2f, image.Width, image.Height);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return new Sprite(
            "Picture",
            new PaintedSource(area, canvas => canvas.DrawImage(image, area, smooth)) { LargestScale = 1 }
        );
    }

    /// <summary>A picture that code paints, afresh for each scale and, when it is large, on a worker thread.</summary>
    /// <param name="area">What it covers, with room for soft edges, in the canvas's terms: pivot at the origin, y down.</param>
    public static Sprite FromDrawing(SKRect area, Action<SKCanvas> paint) =>
        new("Drawing", new PaintedSource(area, paint));

    /// <summary>A <c>data-</c> attribute of the drawing's root, named without that prefix.</summary>
    public string? Data(string name) => Source.Data(name);

    /// <summary>Paints the picture on a Skia canvas, as large as fits a box and in its middle.</summary>
    public void PaintInto(SKCanvas canvas, SKRect box)
    {
        var area = Source.Area;
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(box.MidX, box.MidY);
        canvas.Scale(Math.Min(box.Width / area.Width, box.Height / area.Height));
        canvas.Translate(-area.MidX, -area.MidY);
        canvas.ClipRect(area);
        Source.Paint(canvas);
    }

    public override string ToString() => Path;

    private Rect Measure()
    {
        var area = Source.Area;
        bounds = new Rect(area.Left, -area.Bottom, area.Width, area.Height);
        IsMeasured = true;
        return bounds;
    }
}
