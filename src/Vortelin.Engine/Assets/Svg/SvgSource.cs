/*
 * Draws an SVG drawing, or one piece of it, about its pivot. The constructor reads only the box,
 * pivot and border; the picture is recorded by the first call that needs it, and its covered area
 * is measured from that. Prepare forces both ahead of time, as SpriteWarmUp does on its thread.
 * The recorded picture has its origin at the box's corner, so Area and Paint both shift it by the
 * corner minus the pivot.
 */
using SkiaSharp;
using Svg.Skia;

namespace Vortelin.Engine;

/// <summary>The picture of an SVG drawing or of one piece of it. It is interpreted on first need, on any thread.</summary>
internal sealed class SvgSource : SpriteSource
{
    /// <summary>Room around a trimmed picture for its antialiased edge.</summary>
    private const float TrimMargin = 2;

    private readonly Drawing drawing;
    private readonly SKRect box;
    private readonly SKPoint pivot;
    /// <summary>
    /// Lazy lets one thread do the work while others that ask for the value wait for it.
    /// </summary>
    private readonly Lazy<SKPicture> picture;
    private readonly Lazy<SKRect> covered;

    public SvgSource(Drawing drawing)
    {
        this.drawing = drawing;
        // Read at once, so that a bad viewBox or slice faults on loading and not while painting.
        box = drawing.Box;
        pivot = drawing.Piece is { } piece ? drawing.PivotOf(piece) : drawing.Pivot;
        picture = new(Record);
        // Either way the covered area needs the picture, so asking for it creates both.
        covered = new(drawing.IsTrimmed ? MeasurePixels : () => picture.Value.CullRect);
        Border = drawing.Border;
        if (drawing.Root.Inherited("data-soft") is not null)
            LargestScale = 1;
    }

    public override bool IsSlow => !picture.IsValueCreated;

    public override SKRect Area
    {
        get
        {
            // A whole, untrimmed drawing takes its size from the box alone, without interpreting
            // anything. Other cases wait for the picture.
            var area =
                drawing.Path.Piece is null && !drawing.IsTrimmed
                    ? SKRect.Create(box.Size)
                    : SKRect.Inflate(covered.Value, TrimMargin, TrimMargin);
            // With a box of 0 0 64 64 and the pivot at 32,60, the area runs from -32,-60 to 32,4.
            area.Offset(box.Left - pivot.X, box.Top - pivot.Y);
            return area;
        }
    }

    public override void Prepare() => _ = covered.Value;

    public override void Paint(SKCanvas canvas) =>
        canvas.DrawPicture(picture.Value, box.Left - pivot.X, box.Top - pivot.Y);

    public override IReadOnlyList<SpritePiece> ListPieces(Func<ArtPath, Sprite?> load)
    {
        var pieces = new List<SpritePiece>();
        // A piece lists no pieces of its own. The order is that of Drawing.Pieces, with a group
        // ahead of those nested in it.
        foreach (var element in drawing.Path.Piece is null ? drawing.Pieces : [])
        {
            // The path keeps its stage, palette and accent, so the pieces match the whole. One
            // that does not load is left out.
            if (element.Text("id") is not { } name || load(drawing.Path with { Piece = name }) is not { } sprite)
                continue;
            if (pieces.Exists(piece => piece.Name == name))
                throw drawing.Fault($"two pieces have the id '{name}'");

            var place = drawing.PivotOf(element);
            var isMirrored = element.Attribute("data-mirror") is not null;
            pieces.Add(
                new SpritePiece(
                    name,
                    sprite,
                    Parent: element.Ancestors().FirstOrDefault(ancestor => ancestor.IsPiece())?.Text("id"),
                    Position: FromPivot(place.X, place.Y),
                    MirrorPosition: isMirrored ? FromPivot(2 * drawing.MirrorLine(element) - place.X, place.Y) : null,
                    Data: DataOf(element)
                )
            );
        }
        return pieces;
    }

    /// <summary>
    /// Looks through the ancestors too, whereas DataOf takes only what stands on the element
    /// itself.
    /// </summary>
    public override string? Data(string name) => (drawing.Piece ?? drawing.Root).Inherited($"data-{name}");

    private static Dictionary<string, string> DataOf(System.Xml.Linq.XElement element) =>
        element
            .Attributes()
            .Where(attribute => attribute.Name.LocalName.StartsWith("data-", StringComparison.Ordinal))
            .ToDictionary(attribute => attribute.Name.LocalName["data-".Length..], attribute => attribute.Value);

    /// <summary>
    /// Flips y, which points down in the SVG and up in a SpritePiece.
    /// </summary>
    private Vector2 FromPivot(float x, float y) => new(x - pivot.X, pivot.Y - y);

    private SKPicture Record()
    {
        using var svg = new SKSvg();
        var whole = svg.FromSvg(SvgComposer.Compose(drawing).ToString()) ?? throw drawing.Fault("it is not valid SVG");

        // Recording with a bounding-box tree shrinks the picture's cull rectangle to what it really covers.
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(box.Size), useRTree: true);
        canvas.Save();
        // Replays the commands into a recording of its own, which can outlive the SKSvg disposed
        // at the end.
        whole.Playback(canvas);
        canvas.Restore();
        return recorder.EndRecording();
    }

    /// <summary>What is drawn, to a pixel. The cull rectangle would hold the control points of curves, too.</summary>
    private SKRect MeasurePixels()
    {
        // One pixel to an art pixel and one byte to a pixel, so an index in a row is an x.
        using var map = new SKBitmap((int)box.Width, (int)box.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(map))
            canvas.DrawPicture(picture.Value);

        var area = SKRectI.Empty;
        for (var y = 0; y < map.Height; y++)
        {
            // Rows may be padded, so the step is RowBytes but only Width bytes are searched.
            var row = map.GetPixelSpan().Slice(y * map.RowBytes, map.Width);
            if (row.IndexOfAnyExcept((byte)0) is not (>= 0 and var first))
                continue;
            // Right and bottom are exclusive: pixels 3 to 7 of row 5 give 3,5,8,6.
            var line = new SKRectI(first, y, row.LastIndexOfAnyExcept((byte)0) + 1, y + 1);
            // The first line replaces the empty rectangle, since a union with that would stretch
            // the area to 0,0.
            area = area.IsEmpty ? line : SKRectI.Union(area, line);
        }
        return area;
    }
}
