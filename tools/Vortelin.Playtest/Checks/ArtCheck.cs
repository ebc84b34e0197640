/*
 * Checks the drawings in three passes and reports each fault it finds. Run first loads every
 * sprite, and each creature again at stages 1 to 7, where IsCutOff paints a small sample and looks
 * for paint along its edges. FindUnknownAttributes then compares the data attributes in the
 * drawings with the names quoted in the code. Last, FindLooseShapes reads the creatures' files as
 * XML to find shapes that belong to no piece.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Vortelin.Playtest;

/// <summary>Every drawing can be read and painted, and a creature at each of its stages.</summary>
internal sealed partial class ArtCheck : ContentCheck
{
    private const int LastStage = 7;

    /// <summary>In pixels, to look for edges.</summary>
    private const int SampleSide = 200;

    /// <summary>How long a line may lie on the edge of a sample, as a tip that only touches it does.</summary>
    private const int LongestTouch = 14;

    public override string Run()
    {
        List<string> paths = [.. Sprite.AllPaths];
        foreach (var path in paths)
            Log.Guard(() => Sprite.Load(path)?.Check());
        foreach (var creature in paths.Where(path => path.StartsWith("Creatures/", StringComparison.Ordinal)))
            for (var stage = 1; stage <= LastStage; stage++)
            {
                var path = $"{creature}?stage={stage}";
                Log.Guard(() => Sprite.Load(path)?.Check());
                if (IsCutOff(path))
                    Report($"{path} is cut off. Enlarge its viewBox.");
            }

        FindUnknownAttributes();
        var creatures = Repository.PathOf("assets/art/Creatures");
        foreach (var file in Repository.Drawings().Where(file => file.StartsWith(creatures, StringComparison.Ordinal)))
            FindLooseShapes(file);
        return $"{paths.Count} drawings";
    }

    /// <summary>
    /// Judges by the sample's four outermost lines of pixels: a run of more than 14 opaque ones
    /// means that the shape goes on beyond the picture. A picture that is not there counts as
    /// whole.
    /// </summary>
    private static bool IsCutOff(string path)
    {
        if (Sprite.Load(path) is not { } picture)
            return false;
        // The longer side becomes 200 pixels: a picture of 400 by 300 is scaled by 0.5 to 200 by
        // 150, which makes right 199 and bottom 149.
        var scale = SampleSide / Math.Max(picture.Size.X, picture.Size.Y);
        var (right, bottom) = ((int)(picture.Size.X * scale) - 1, (int)(picture.Size.Y * scale) - 1);
        using var sample = new SKBitmap(right + 1, bottom + 1);
        using var canvas = new SKCanvas(sample);
        canvas.Clear(SKColors.Transparent);
        picture.PaintInto(canvas, sample.Info.Rect);

        return LongestLine(right, x => (x, 0)) > LongestTouch
            || LongestLine(right, x => (x, bottom)) > LongestTouch
            || LongestLine(bottom, y => (0, y)) > LongestTouch
            || LongestLine(bottom, y => (right, y)) > LongestTouch;

        int LongestLine(int last, Func<int, (int X, int Y)> at)
        {
            var (longest, length) = (0, 0);
            for (var place = 0; place <= last; place++)
            {
                var (x, y) = at(place);
                // Faint pixels break a run as empty ones do, so soft glows and shadows may reach
                // the edge.
                length = sample.GetPixel(x, y).Alpha > 200 ? length + 1 : 0;
                longest = Math.Max(longest, length);
            }
            return longest;
        }
    }

    /// <summary>Battles show a creature's pieces and nothing else, but for the props that they add by themselves.</summary>
    private static void FindLooseShapes(string file)
    {
        // Keeps the elements with nothing but unnamed groups between them and the root, which
        // SkipLast leaves out. A named group is kept itself, but its contents are not. The line
        // info is loaded for the report below.
        var outermost = XElement
            .Load(file, LoadOptions.SetLineInfo)
            .Descendants()
            .Where(element => element.Ancestors().SkipLast(1).All(around => IsGroup(around) && !IsNamed(around)))
            .ToList();
        // Without a named group at this level the drawing is not made of pieces, so no shape in it
        // can be loose.
        if (!outermost.Exists(element => IsGroup(element) && IsNamed(element)))
            return;
        foreach (var shape in outermost.Where(IsShape))
        {
            // A shape without an href compares as null and is reported too; only references to
            // props are let through.
            if (shape.Attribute("href")?.Value.Contains("/Props/") != true)
                Report(
                    $"{Path.GetFileName(file)} has a {shape.Name.LocalName} outside every piece, in line "
                        + $"{((IXmlLineInfo)shape).LineNumber}, which battles don't show. Move it into a <g> with an id."
                );
        }
    }

    private static bool IsGroup(XElement element) => element.Name.LocalName == "g";

    private static bool IsNamed(XElement element) => element.Attribute("id") != null;

    private static bool IsShape(XElement element) =>
        element.Name.LocalName
            is "path"
                or "circle"
                or "ellipse"
                or "rect"
                or "line"
                or "polyline"
                or "polygon"
                or "use";

    /// <summary>Those that the code never asks for, as a misspelled one would just do nothing.</summary>
    private static void FindUnknownAttributes()
    {
        // One string of all the C# code, so that a name counts as known wherever it stands in
        // quotes.
        var code = string.Concat(
            Repository.CodeAndTables().Where(file => file.EndsWith(".cs")).Select(File.ReadAllText)
        );
        foreach (var file in Repository.Drawings())
        {
            var names = DataAttribute().Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value);
            foreach (var name in names.Distinct())
            {
                // Either spelling will do: for data-pivot, the code may hold "data-pivot" or just
                // "pivot" in quotes. A name that is only put together at run time would be
                // reported.
                if (!code.Contains($"\"data-{name}\"") && !code.Contains($"\"{name}\""))
                    Report($"{Path.GetFileName(file)} has data-{name}, which nothing reads. Is it misspelled?");
            }
        }
    }

    /// <summary>Views have names of their own.</summary>
    [GeneratedRegex(@"\sdata-(?!view-)([\w-]+)=")]
    private static partial Regex DataAttribute();
}
