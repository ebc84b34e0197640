namespace Vortelin.Engine;

/// <summary>Where a line stands in its box.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>Where the lines together stand in their box.</summary>
public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>How a text is set. Its colour is the paint's with which it is drawn.</summary>
public sealed record TextStyle
{
    public static TextStyle Default { get; } = new();

    /// <summary>The height of an em, in the units of whatever shows the text.</summary>
    public float Size { get; init; } = 28;

    /// <summary>Best fit: a text too large for its box shrinks, down to this size. Zero never shrinks.</summary>
    public float MinSize { get; init; }

    public FontWeight Weight { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Center;

    public VerticalAlign VerticalAlign { get; init; } = VerticalAlign.Middle;

    /// <summary>The colour of the outline; null for none.</summary>
    public Color? Outline { get; init; }

    /// <summary>The colour of a line that crosses the text out, behind its letters; null for none.</summary>
    public Color? Strike { get; init; }

    /// <summary>Whether lines break at the box's width, besides at line feeds.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>The distance between baselines, in ems.</summary>
    public float LineHeight { get; init; } = 1.2f;

    /// <summary>Whether the tags of <see cref="TextMarkup"/> are obeyed or shown.</summary>
    public bool IsRich { get; init; } = true;
}
