/*
 * Turns the paint names and references of the art into what plain SVG understands: literal colours
 * and links to copied definitions. Shell sends each attribute that it keeps through Resolve, which
 * picks the lookup by the attribute's name. Whatever must be linked goes through Define, which
 * calls Copy and so comes back to Resolve for the definition's own attributes. The definitions
 * element is shared with the composers of embedded sprites, while definedIds and inlineGradients
 * belong to one composer.
 */
using System.Xml.Linq;

namespace Vortelin.Engine;

internal sealed partial class SvgComposer
{
    private const string LinkStart = "url(#";
    private const string LightSuffix = "-light";
    private const string DarkSuffix = "-dark";

    private readonly Dictionary<XElement, string> definedIds = [];
    private readonly Dictionary<string, XElement> inlineGradients = [];

    private string Resolve(string attribute, string value)
    {
        // Cuts "url(#gold)" down to "gold", so that a fill may be written either way.
        var linked = value.StartsWith(LinkStart, StringComparison.Ordinal) ? value[LinkStart.Length..^1] : null;
        return attribute switch
        {
            "fill" or "stroke" => ResolvePaint(linked ?? value),
            "stop-color" or "flood-color" or "color" => ResolveColour(value),
            "href" => "#" + Define(Definition(value.TrimStart('#'))),
            _ => linked is null ? value : Link(Definition(linked)),
        };
    }

    private string ResolvePaint(string name) =>
        FindPaint(name) is { } paint && !paint.Is("solidColor") ? Link(paint) : ResolveColour(name);

    /// <summary>One flat colour: a literal, a named one, or the light or dark end of a gradient.</summary>
    private string ResolveColour(string name)
    {
        // The exact name goes first, so a paint whose own id ends in "-light" is not taken for the
        // end of another. With stops #fe8 and #a60, "gold" and "gold-light" give #fe8 and
        // "gold-dark" gives #a60.
        if (FindPaint(name) is { } paint)
            return EndOf(paint, light: true);
        if (name.EndsWith(LightSuffix, StringComparison.Ordinal) && FindPaint(name[..^LightSuffix.Length]) is { } lit)
            return EndOf(lit, light: true);
        if (name.EndsWith(DarkSuffix, StringComparison.Ordinal) && FindPaint(name[..^DarkSuffix.Length]) is { } shaded)
            return EndOf(shaded, light: false);

        var isLiteral = name is "none" or "currentColor" || name.StartsWith('#') || name.Contains('(');
        return isLiteral || System.Drawing.Color.FromName(name).IsKnownColor
            ? name
            : throw drawing.Fault($"there is no paint '{name}'");
    }

    private string EndOf(XElement paint, bool light)
    {
        var stops = paint.Elements("stop");
        var stop = light ? stops.FirstOrDefault() : stops.LastOrDefault();
        var colour = paint.Text("solid-color") ?? stop?.Text("stop-color");
        // The colour found may itself be a paint's name, so it is resolved again.
        return ResolveColour(
            colour ?? throw drawing.Fault($"the paint '{paint.Text("id")}' has no colours of its own")
        );
    }

    private XElement? FindPaint(string name)
    {
        var chosen = name switch
        {
            "main" => drawing.Path.Palette ?? drawing.Root.Inherited("data-main"),
            "accent" => drawing.Path.Accent ?? PaletteAccent() ?? drawing.Root.Inherited("data-accent"),
            _ => null,
        };
        // When nothing is chosen for "main" or "accent", the word itself is looked up as an id.
        name = chosen ?? name;
        return name.Contains('/') ? InlineGradient(name) : drawing.Paint(name);
    }

    private string? PaletteAccent() =>
        drawing.Path.Palette is { } palette ? drawing.Paint(palette)?.Text("data-accent") : null;

    /// <summary>Evenly spaced colours from top to bottom, written <c>#fff/#888</c>.</summary>
    private XElement InlineGradient(string text)
    {
        // Handing back the same element matters, because definedIds compares elements by
        // reference: equal texts then share one definition.
        if (inlineGradients.TryGetValue(text, out var known))
            return known;

        // The caller has seen a slash, so there are at least two colours and the divisor is not
        // zero. Three colours get the offsets 0, 0.5 and 1.
        var colours = text.Split('/');
        var stops = colours.Select(
            (colour, index) =>
                new XElement(
                    "stop",
                    new XAttribute("offset", index / (colours.Length - 1f)),
                    new XAttribute("stop-color", colour)
                )
        );
        return inlineGradients[text] = new XElement(
            "linearGradient",
            new XAttribute("x2", 0),
            new XAttribute("y2", 1),
            stops
        );
    }

    private string Link(XElement definition) => $"{LinkStart}{Define(definition)})";

    /// <summary>Copies a definition into the document, once, under an id that no embedded sprite shares.</summary>
    private string Define(XElement definition)
    {
        if (definedIds.TryGetValue(definition, out var id))
            return id;

        // The id is noted before copying, so that a definition that refers to itself finds it and
        // does not recurse for ever. The empty group holds the place, so that definitions met
        // while copying d0 are numbered from d1.
        id = definedIds[definition] = $"d{definitions.Elements().Count()}";
        var place = new XElement(Svg + "g");
        definitions.Add(place);
        var copy = Copy(definition);
        copy.SetAttributeValue("id", id);
        place.ReplaceWith(copy);
        return id;
    }
}
