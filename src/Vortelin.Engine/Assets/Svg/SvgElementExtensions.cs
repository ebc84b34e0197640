using System.Globalization;
using System.Xml.Linq;

namespace Vortelin.Engine;

/// <summary>Reads the attributes that our art files use.</summary>
internal static class SvgElementExtensions
{
    public static string? Text(this XElement element, string attribute) => element.Attribute(attribute)?.Value;

    /// <summary>The attribute of the element, or else of the nearest ancestor that has it.</summary>
    public static string? Inherited(this XElement element, string attribute) =>
        element.AncestorsAndSelf().Select(owner => owner.Text(attribute)).FirstOrDefault(value => value is not null);

    public static float? Number(this XElement element, string attribute) =>
        Numbers(element.Text(attribute)) is [var number] ? number : null;

    public static bool Is(this XElement element, string tag) => element.Name.LocalName == tag;

    public static bool ShowsAt(this XElement element, int stage) =>
        stage >= (element.Number("data-from") ?? float.MinValue)
        && stage <= (element.Number("data-until") ?? float.MaxValue);

    /// <summary>A named group: something that a rig can move by itself.</summary>
    public static bool IsPiece(this XElement element) => element.Is("g") && element.Attribute("id") is not null;

    /// <summary>Whether the element shows only where something refers to it.</summary>
    public static bool IsDefinition(this XElement element) =>
        element.Name.LocalName
            is "defs"
                or "symbol"
                or "style"
                or "linearGradient"
                or "radialGradient"
                or "solidColor"
                or "pattern"
                or "clipPath"
                or "mask"
                or "filter";

    public static float[] Numbers(string? text) =>
        text is null
            ? []
            : Array.ConvertAll(
                text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries),
                number => float.Parse(number, CultureInfo.InvariantCulture)
            );
}
