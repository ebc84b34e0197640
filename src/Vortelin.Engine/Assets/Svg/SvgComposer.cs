/*
 * Builds a self-contained SVG document from a Drawing. Compose starts a composer, whose Content
 * copies the subject downwards through CopyChildren, Copy and Shell, then wraps it in its
 * ancestors. A "use" is replaced by what it refers to; another sprite or a symbol gets a composer
 * of its own, since names there resolve against a different Drawing. These composers write to the
 * same definitions element and carry on the same depth count.
 */
using System.Xml.Linq;
using static System.FormattableString;

namespace Vortelin.Engine;

/// <summary>Expands the shorthands of docs/art.md into a plain SVG document that needs no other file.</summary>
internal sealed partial class SvgComposer
{
    private const int DeepestUse = 16;
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Drawing drawing;
    private readonly XElement definitions;
    private int useDepth;

    private SvgComposer(Drawing drawing, XElement definitions, int useDepth)
    {
        this.drawing = drawing;
        this.definitions = definitions;
        this.useDepth = useDepth;
    }

    public static XElement Compose(Drawing drawing)
    {
        var definitions = new XElement(Svg + "defs");
        // Filling the content also fills the definitions, as references are met.
        var content = new SvgComposer(drawing, definitions, 0).Content();
        var box = drawing.Box;
        // The size equals that of the viewBox, so one unit is one pixel and the box's corner lands
        // at 0,0. SvgSource counts on both.
        return new XElement(
            Svg + "svg",
            new XAttribute("width", box.Width),
            new XAttribute("height", box.Height),
            new XAttribute("viewBox", Invariant($"{box.Left} {box.Top} {box.Width} {box.Height}")),
            definitions,
            content
        );
    }

    /// <summary>The drawing or its chosen piece, inside the groups from which it inherits.</summary>
    private XElement Content()
    {
        var piece = drawing.Piece;
        var subject = piece ?? drawing.Root;
        var content = Shell(subject, "g");
        // A piece drawn by itself leaves out the pieces nested in it, which are sprites of their
        // own.
        CopyChildren(subject, content, withPieces: piece is null);
        // Ancestors come nearest first, so each one wraps the last. Their transforms and paints
        // thus reach the subject without its siblings being drawn.
        foreach (var ancestor in subject.Ancestors())
        {
            var outer = Shell(ancestor, "g");
            outer.Add(content);
            content = outer;
        }
        return content;
    }

    private void CopyChildren(XElement source, XElement target, bool withPieces)
    {
        foreach (var child in source.Elements())
        {
            // Definitions are skipped here and copied by Define only when something links to them.
            if (child.IsDefinition() || !child.ShowsAt(drawing.Path.Stage) || (child.IsPiece() && !withPieces))
                continue;

            var copy = Copy(child, withPieces);
            target.Add(copy);
            // The matrix maps x to twice the line minus x: with the line at 32, 10 goes to 54. The
            // flipped copy comes later and so lies on top.
            if (child.Attribute("data-mirror") is not null)
                target.Add(
                    Transformed(Invariant($"matrix(-1 0 0 1 {2 * drawing.MirrorLine(child)} 0)"), new XElement(copy))
                );
        }
    }

    /// <summary>
    /// Passing withPieces on keeps out pieces that sit deeper, inside unnamed groups. Content
    /// reached through a "use" is copied with its pieces.
    /// </summary>
    private XElement Copy(XElement source, bool withPieces = true)
    {
        if (source.Is("use"))
            return ExpandUse(source);
        if (source.Is("text"))
            throw drawing.Fault("art holds no text; draw letters as paths or add a label in the game");

        var copy = Shell(source, source.Name.LocalName);
        CopyChildren(source, copy, withPieces);
        return copy;
    }

    /// <summary>A childless copy, with classes and style turned into attributes and paints looked up.</summary>
    private XElement Shell(XElement source, string tag)
    {
        var isGroup = tag == "g";
        var shell = new XElement(Svg + tag);
        foreach (var (name, value) in Properties(source))
        {
            // A group has no use for these: ExpandUse and Embed turn the placement of a "use" into
            // transforms, and a symbol's viewBox is read through Drawing.
            var isPlacement = name is "x" or "y" or "width" or "height" or "viewBox" or "href";
            if (
                name is "id" or "class" or "style"
                || name.StartsWith("data-", StringComparison.Ordinal)
                || (isGroup && isPlacement)
            )
                continue;
            // A later property replaces an earlier one of the same name, which is how the
            // precedence of Properties takes effect. Overridden values are resolved too, so an
            // unknown paint among them still faults.
            shell.SetAttributeValue(name, Resolve(name, value));
        }
        return shell;
    }

    /// <summary>In rising order of precedence. Unlike in a browser, an attribute overrides a class.</summary>
    private IEnumerable<(string Name, string Value)> Properties(XElement element) =>
        (element.Text("class") ?? "")
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(drawing.Class)
            .Select(property => (property.Key, property.Value))
            .Concat(element.Attributes().Select(attribute => (attribute.Name.LocalName, attribute.Value)))
            .Concat(ArtFile.Declarations(element.Text("style") ?? ""));

    private XElement ExpandUse(XElement use)
    {
        var reference = use.Text("href") ?? throw drawing.Fault("a <use> has no href");
        // Counts nesting, not the number of uses, as it is lowered again afterwards. Embedded
        // composers start from the current value, so a loop through several files also ends here,
        // at the seventeenth level.
        if (++useDepth > DeepestUse)
            throw drawing.Fault($"'{reference}' uses itself");

        var group = Shell(use, "g");
        var offset = Invariant($"translate({use.Number("x") ?? 0} {use.Number("y") ?? 0})");
        // The offset sits inside the group that has the transform of the "use", so x and y are
        // moved by that transform as well.
        group.Add(Transformed(offset, UsedContent(use, reference)));
        useDepth--;
        return group;
    }

    private XElement UsedContent(XElement use, string reference)
    {
        if (!reference.StartsWith('#'))
        {
            // A sprite named by path brings its own stage and palette; those of this drawing do
            // not carry over.
            var other = ArtPath.Parse(reference) is { } path ? drawing.Library.Find(path) : null;
            return Embed(use, other ?? throw drawing.Fault($"there is no sprite '{reference}'"));
        }

        var target = Definition(reference[1..]);
        // A symbol keeps this drawing's stage, palette and accent, but not its piece or view,
        // which name things in the outer drawing. Other elements are copied at their own
        // coordinates.
        return target.Is("symbol")
            ? Embed(use, drawing with { Root = target, Path = drawing.Path with { Piece = null, View = null } })
            : Copy(target);
    }

    /// <summary>Another sprite: fitted into the use's width and height, or without them at its own size about its pivot.</summary>
    private XElement Embed(XElement use, Drawing other)
    {
        var content = new SvgComposer(other, definitions, useDepth).Content();
        if (use.Number("width") is not { } width)
            return Transformed(Invariant($"translate({-other.Pivot.X} {-other.Pivot.Y})"), content);

        var box = other.Box;
        // Without a height, the box's proportions decide: a 64 by 32 box at width 32 gets height
        // 16 and scale 0.5. The smaller scale wins, so at height 32 it stays 0.5 and is centred,
        // with 8 free above and below.
        var height = use.Number("height") ?? width * box.Height / box.Width;
        var scale = Math.Min(width / box.Width, height / box.Height);
        return Transformed(
            Invariant($"translate({width / 2} {height / 2}) scale({scale}) translate({-box.MidX} {-box.MidY})"),
            content
        );
    }

    private XElement Definition(string id) =>
        drawing.Definition(id) ?? throw drawing.Fault($"nothing has the id '{id}'");

    private static XElement Transformed(string transform, XElement content) =>
        new(Svg + "g", new XAttribute("transform", transform), content);
}
