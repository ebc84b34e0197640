namespace Vortelin.Content;

public static partial class Kit
{
    private const float SmallestHeavy = 22;
    private const float SmallestPlain = 24;

    private static readonly TextStyle Heavy = new()
    {
        Weight = FontWeight.Heavy,
        Outline = Palette.Ink,
        MinSize = SmallestHeavy,
    };

    private static readonly TextStyle Plain = new() { MinSize = SmallestPlain, LineHeight = 1.28f };

    /// <summary>The largest type: the name of a result, a mount or a screen.</summary>
    /// <param name="key">Its text; without one it is empty until code sets it.</param>
    public static Label Title(string? key = null) => Label(key, Heavy, 56, lines: 1);

    /// <summary>The title of a dialog, a page or a section.</summary>
    /// <param name="lines">The most lines that it takes before it shrinks; 0 for any number.</param>
    public static Label Heading(string? key = null, int lines = 1) => Label(key, Heavy, 40, lines);

    /// <summary>Names and numbers.</summary>
    public static Label Text(string? key = null, int lines = 1) => Label(key, Heavy, 30, lines);

    /// <summary>The smallest heavy type: counts, timers, the words under icons.</summary>
    public static Label Caption(string? key = null, int lines = 1) => Label(key, Heavy, 24, lines);

    /// <summary>Sentences.</summary>
    public static Label Body(string? key = null, int lines = 0) => Label(key, Plain, 28, lines).Tint(Palette.Soft);

    /// <summary>Hints and small print.</summary>
    public static Label Note(string? key = null, int lines = 0) =>
        Label(key, Plain, SmallestPlain, lines).Tint(Palette.Muted);

    /// <summary>Sentences over a bright picture, which need an outline.</summary>
    /// <param name="lines">The most lines that it takes before it shrinks.</param>
    public static Label BannerNote(int lines = 2) =>
        Label(null, Plain with { Outline = Palette.Ink }, SmallestPlain, lines);

    /// <summary>Dark sentences, for <see cref="Paper"/>.</summary>
    public static Label Writing(string? key = null, int lines = 0) => Body(key, lines).Tint(Palette.Ink);

    /// <summary>A text that is too long for its place shrinks this far rather than spilling out.</summary>
    public static float SmallestSize(FontWeight weight) => weight == FontWeight.Heavy ? SmallestHeavy : SmallestPlain;

    private static Label Label(string? key, TextStyle style, float size, int lines) =>
        new Node("Label").Attach(
            new Label
            {
                Style = style with { Size = size, Wraps = lines != 1 },
                MaxLines = lines,
                Key = key,
            }
        );
}
