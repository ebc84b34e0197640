using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>A cheap handle to a picture. No pixels are made until it is drawn. Sizes are in art pixels.</summary>
public sealed partial class Sprite
{
    public const float PixelsPerUnit = 100;

    /// <summary>In pixels. A few bytes can unfold to a picture that fills the memory.</summary>
    private const int LargestPictureSide = 4096;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly Lock Decoding = new();

    private static int lastId;

    private Rect bounds;
    private IReadOnlyList<SpritePiece>? pieces;
    private Sprite? outline;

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

    /// <summary>The picture's shape in white, a little larger on all sides, to be drawn behind it at the same scale.</summary>
    internal Sprite Outline => outline ??= new Sprite(Path, new OutlineSource(Source));

    internal int Id { get; } = Interlocked.Increment(ref lastId);

    internal SpriteSource Source { get; }

    /// <summary>Measuring a piece means interpreting its SVG, which a frame should not wait for.</summary>
    internal bool IsMeasured { get; private set; }

    /// <summary>
    /// Decodes a PNG or JPEG; null when the bytes are no picture, or a huge one. That can take longer than a frame, so it
    /// may be done on another thread.
    /// </summary>
    /// <param name="mostDetail">The longest side that is kept, in pixels. What is larger is reduced, but shows as large.</param>
    public static Sprite? FromBytes(byte[] encoded, int mostDetail = LargestPictureSide)
    {
        using var data = SKData.CreateCopy(encoded);
        using var codec = SKCodec.Create(data);
        if (codec is null || Math.Max(codec.Info.Width, codec.Info.Height) > LargestPictureSide)
            return null;

        var (width, height) = (codec.Info.Width, codec.Info.Height);
        var scale = Math.Min(1, (float)mostDetail / Math.Max(width, height));
        if (Decode(codec, scale) is not { } image)
            return null;
        var area = SKRect.Create(-width / 2f, -height / 2f, width, height);
        return new Sprite(
            "Picture",
            new PaintedSource(area, canvas => canvas.DrawImage(image, area, Smooth)) { LargestScale = scale }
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

    /// <summary>One at a time, since a whole board of large pictures would take tens of megabytes.</summary>
    private static SKImage? Decode(SKCodec codec, float scale)
    {
        lock (Decoding)
        {
            using var whole = SKBitmap.Decode(codec);
            if (whole is null || scale == 1)
                return whole is null ? null : SKImage.FromBitmap(whole);
            var size = new SKSizeI(
                Math.Max(1, Maths.RoundToInt(whole.Width * scale)),
                Math.Max(1, Maths.RoundToInt(whole.Height * scale))
            );
            using var reduced = whole.Resize(size, Smooth);
            return SKImage.FromBitmap(reduced);
        }
    }

    private Rect Measure()
    {
        var area = Source.Area;
        bounds = new Rect(area.Left, -area.Bottom, area.Width, area.Height);
        IsMeasured = true;
        return bounds;
    }
}
