using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>The weights of the typeface.</summary>
public enum FontWeight
{
    /// <summary>For sentences.</summary>
    Regular,
    Bold,

    /// <summary>For titles and numbers.</summary>
    Heavy,
}

/// <summary>One weight of the game's typeface. Its glyphs are sprites, <see cref="EmSize"/> art pixels to the em.</summary>
public sealed class Font
{
    public const float EmSize = 100;

    /// <summary>The height of capitals, in ems.</summary>
    public const float CapitalHeight = 0.71f;

    private const char Substitute = '?';

    private static readonly Font?[] Loaded = new Font[3];

    private readonly Dictionary<char, Glyph> glyphs = [];
    private readonly SKFont outlines;

    private Font(string fileName)
    {
        using var file = typeof(Font).Assembly.GetManifestResourceStream(fileName);
        using var data = SKData.Create(file);
        outlines = new SKFont(SKTypeface.FromData(data), EmSize) { Hinting = SKFontHinting.None, LinearMetrics = true };
    }

    internal SKTypeface Typeface => outlines.Typeface;

    public static Font Of(FontWeight weight) =>
        Loaded[(int)weight] ??= new Font(
            weight switch
            {
                FontWeight.Regular => "Roboto-Medium.ttf",
                FontWeight.Bold => "Roboto-Bold.ttf",
                _ => "Roboto-Black.ttf",
            }
        );

    /// <summary>Whether the typeface can show a character. One that it can't is shown as a question mark.</summary>
    public bool Has(char character) => outlines.GetGlyph(character) != 0;

    internal Glyph GlyphOf(char character)
    {
        if (!glyphs.TryGetValue(character, out var glyph))
            glyphs[character] = glyph = Has(character) ? Trace(character) : GlyphOf(Substitute);
        return glyph;
    }

    private Glyph Trace(char character) =>
        new(outlines.GetGlyphPath(outlines.GetGlyph(character)), outlines.MeasureText([character]));
}
