using System.Xml.Linq;
using SkiaSharp;
using static Vortelin.Engine.SvgElementExtensions;

namespace Vortelin.Engine;

/// <summary>A whole file or one symbol of it, in the variant that a path asks for. Coordinates are the SVG's: y is down.</summary>
internal sealed record Drawing(ArtLibrary Library, ArtFile File, XElement Root, ArtPath Path)
{
    private const string DrawnView = "drawn";

    /// <summary>Whether the view and the piece that the path names are there.</summary>
    public bool Exists =>
        (Path.View is null or DrawnView || Root.Inherited($"data-view-{Path.View}") is not null)
        && (Path.Piece is null || Piece is not null);

    public XElement? Piece =>
        Path.Piece is null ? null : Pieces.FirstOrDefault(piece => piece.Text("id") == Path.Piece);

    /// <summary>The named groups that show at this stage, back to front.</summary>
    public IEnumerable<XElement> Pieces => PiecesBelow(Root);

    /// <summary>The part of the drawing that shows.</summary>
    public SKRect Box => Path.View is null or DrawnView ? WholeBox : ReadBox($"data-view-{Path.View}");

    /// <summary>Whether the picture is only as large as what is drawn in its box.</summary>
    public bool IsTrimmed => Path.View == DrawnView;

    public SKPoint Pivot =>
        (Path.View is null ? ReadPoint(Root.Inherited("data-pivot")) : null) ?? new(Box.MidX, Box.MidY);

    public Border Border =>
        Numbers(Root.Inherited("data-slice")) switch
        {
            [] => default,
            [var all] => new(all, all, all, all),
            [var vertical, var horizontal] => new(horizontal, vertical, horizontal, vertical),
            [var top, var right, var bottom, var left] => new(left, bottom, right, top),
            _ => throw Fault("data-slice takes one, two or four numbers"),
        };

    private SKRect WholeBox => ReadBox("viewBox");

    /// <summary>A piece without a pivot of its own turns about that of the piece or drawing around it.</summary>
    public SKPoint PivotOf(XElement piece) => ReadPoint(piece.Inherited("data-pivot")) ?? Pivot;

    /// <summary>The x of the line in which a <c>data-mirror</c> element is reflected.</summary>
    public float MirrorLine(XElement element) =>
        float.TryParse(element.Text("data-mirror"), System.Globalization.CultureInfo.InvariantCulture, out var x)
            ? x
            : WholeBox.MidX;

    /// <summary>The element of that id: from this drawing, else from the rest of its file, else from the shared sheet.</summary>
    public XElement? Definition(string id)
    {
        var candidates = File.Named[id].Where(element => element.ShowsAt(Path.Stage));
        return candidates.FirstOrDefault(element => element.Ancestors().Contains(Root))
            ?? candidates.FirstOrDefault()
            ?? Library.Shared?.Named[id].FirstOrDefault();
    }

    /// <summary>Like <see cref="Definition"/>, but blind to shapes: a symbol "gold" may well be filled with "gold".</summary>
    public XElement? Paint(string id) =>
        File.Named[id]
            .OrderByDescending(element => element.Ancestors().Contains(Root))
            .Concat(Library.Shared?.Named[id] ?? [])
            .FirstOrDefault(element =>
                element.Name.LocalName is "linearGradient" or "radialGradient" or "solidColor" or "pattern"
            );

    public IReadOnlyDictionary<string, string> Class(string name) =>
        File.Class(name) ?? Library.Shared?.Class(name) ?? throw Fault($"there is no class '{name}'");

    public InvalidDataException Fault(string message) => new($"Art '{Path}': {message}.");

    private IEnumerable<XElement> PiecesBelow(XElement parent) =>
        parent
            .Elements("g")
            .Where(group => group.ShowsAt(Path.Stage))
            .SelectMany(group => group.IsPiece() ? PiecesBelow(group).Prepend(group) : PiecesBelow(group));

    private SKRect ReadBox(string attribute) =>
        Numbers(Root.Inherited(attribute)) is [var x, var y, > 0 and var width, > 0 and var height]
            ? SKRect.Create(x, y, width, height)
            : throw Fault($"{attribute} must give x, y, width and height");

    private static SKPoint? ReadPoint(string? text) => Numbers(text) is [var x, var y] ? new SKPoint(x, y) : null;
}
