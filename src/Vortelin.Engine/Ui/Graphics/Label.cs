using System.Diagnostics.CodeAnalysis;

namespace Vortelin.Engine;

/// <summary>A text in a rectangle. It asks for the room that it needs, and wraps or shrinks where it gets less.</summary>
public sealed class Label : Graphic, ILayoutContent
{
    private const float CaretWidth = 3;

    private readonly TextLayout layout = new();
    private string? key;
    private string? languageOfText;

    /// <summary>May hold the tags of <see cref="TextMarkup"/>. Setting it drops the <see cref="Key"/>.</summary>
    [AllowNull]
    public string Text
    {
        get => layout.Text;
        set
        {
            key = null;
            Show(value ?? "");
        }
    }

    /// <summary>Shows the text of a key, and follows a change of language.</summary>
    public string? Key
    {
        get => key;
        set
        {
            (key, languageOfText) = (value, Loc.Language);
            Show(Loc.Get(key));
        }
    }

    public string PlainText => Style.IsRich ? TextMarkup.Strip(Text) : Text;

    public TextStyle Style
    {
        get => layout.Style;
        set
        {
            if (value == layout.Style)
                return;
            layout.Style = value;
            InvalidateLayout();
        }
    }

    /// <summary>The size before best fit.</summary>
    public float FontSize
    {
        get => Style.Size;
        set => Style = Style with { Size = value };
    }

    /// <summary>Where the text gathers in the rectangle: an <see cref="Anchor"/>.</summary>
    public Vector2 Alignment
    {
        get => new((int)Style.Align / 2f, 1 - (int)Style.VerticalAlign / 2f);
        set =>
            Style = Style with
            {
                Align = (TextAlign)Maths.RoundToInt(2 * value.X),
                VerticalAlign = (VerticalAlign)Maths.RoundToInt(2 - 2 * value.Y),
            };
    }

    /// <summary>The most lines that it asks room for; a longer text shrinks into them. 0 is any number.</summary>
    public int MaxLines
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    /// <inheritdoc cref="TextLayout.VisibleLetters"/>
    public int VisibleLetters
    {
        get => layout.VisibleLetters;
        set => layout.VisibleLetters = value;
    }

    /// <inheritdoc cref="TextLayout.LetterCount"/>
    public int LetterCount => layout.LetterCount;

    public int LineCount => LaidOut.LineCount;

    /// <inheritdoc cref="TextLayout.SmallestLetter"/>
    public float SmallestLetter => LaidOut.SmallestLetter;

    /// <inheritdoc cref="TextLayout.Overflows"/>
    public bool Overflows => LaidOut.Overflows;

    /// <summary>The letter before which a caret is drawn.</summary>
    internal int? Caret { get; set; }

    private float LineHeight => Style.Size * Style.LineHeight;

    private TextLayout LaidOut
    {
        get
        {
            var size = Rect.Size;
            (layout.Width, layout.Height) = (size.X, size.Y);
            return layout;
        }
    }

    float ILayoutContent.MeasureWidth() => layout.PreferredWidth;

    float ILayoutContent.MeasureHeight(float width)
    {
        var height = Math.Max(LineHeight, layout.Measure(width).Y);
        return MaxLines > 0 ? Math.Min(height, MaxLines * LineHeight) : height;
    }

    protected override void OnEnable()
    {
        Loc.LanguageChanged += Translate;
        Translate();
    }

    protected override void OnDisable() => Loc.LanguageChanged -= Translate;

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        if (!list.IsVisible(area.Expanded(LineHeight), toWorld))
            return;
        LaidOut.Draw(list, toWorld, area, paint);
        if (Caret is not { } caret)
            return;
        var caretSize = new Vector2(CaretWidth, layout.FontSize * Style.LineHeight);
        list.Box(Engine.Rect.FromCenter(layout.CaretPosition(caret, area), caretSize), toWorld, paint);
    }

    private void Translate()
    {
        if (key is not null && languageOfText != Loc.Language)
            Key = key;
    }

    private void Show(string text)
    {
        layout.IsRightToLeft = Loc.IsRightToLeft;
        if (text == layout.Text)
            return;
        layout.Text = text;
        InvalidateLayout();
    }
}
