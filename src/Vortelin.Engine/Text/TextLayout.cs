namespace Vortelin.Engine;

/// <summary>A text broken into lines for a box. It is worked out when first asked for, and again after a change.</summary>
public sealed partial class TextLayout
{
    /// <summary>Lets a text fit a box that was sized from its own measure, whatever the rounding.</summary>
    private const float Slack = 0.01f;

    private const float ShrinkStep = 0.96f;

    private readonly List<Letter> letters = [];
    private readonly List<Line> lines = [];
    private bool areLettersStale = true;
    private bool areLinesStale = true;
    private float fontSize;
    private Vector2 size;

    public string Text
    {
        get;
        set => Change(ref field, value, ref areLettersStale);
    } = "";

    public TextStyle Style
    {
        get;
        set => Change(ref field, value, ref areLettersStale);
    } = TextStyle.Default;

    /// <summary>The width at which lines wrap, and into which best fit shrinks the text.</summary>
    public float Width
    {
        get;
        set => Change(ref field, value, ref areLinesStale);
    } = float.PositiveInfinity;

    /// <summary>The height into which best fit shrinks a text of several lines.</summary>
    public float Height
    {
        get;
        set => Change(ref field, value, ref areLinesStale);
    } = float.PositiveInfinity;

    public int LineCount => Arranged().lines.Count;

    /// <summary>The style's size after best fit.</summary>
    public float FontSize => Arranged().fontSize;

    /// <summary>The size of the smallest letter, after best fit and tags.</summary>
    public float SmallestLetter
    {
        get
        {
            var scale = 1f;
            foreach (var letter in Arranged().letters)
                scale = Math.Min(scale, letter.Scale);
            return scale * fontSize;
        }
    }

    /// <summary>True when even at its smallest the text does not fit its box.</summary>
    public bool Overflows => !Arranged().Fits();

    /// <summary>The characters and icons that there are to show, tags aside.</summary>
    public int LetterCount => Arranged().letters.Count;

    /// <summary>The width of the widest line at full size, when nothing wraps.</summary>
    public float PreferredWidth => Measure(float.PositiveInfinity).X;

    /// <summary>What the text would cover at full size in a box of some width, without changing its own box.</summary>
    public Vector2 Measure(float width)
    {
        ReadLetters();
        BreakLines(Style.Size, width);
        areLinesStale = true;
        return size;
    }

    private static void Change<T>(ref T current, T value, ref bool isStale)
    {
        isStale |= !EqualityComparer<T>.Default.Equals(current, value);
        current = value;
    }

    private void ReadLetters()
    {
        if (!areLettersStale)
            return;
        letters.Clear();
        TextMarkup.Read(Text, Style, letters);
        (areLettersStale, areLinesStale) = (false, true);
    }

    private TextLayout Arranged()
    {
        ReadLetters();
        if (!areLinesStale)
            return this;
        areLinesStale = false;

        BreakLines(Style.Size, Width);
        while (Style.MinSize > 0 && fontSize > Style.MinSize && (!Fits() || SplitsAWord()))
            BreakLines(Math.Max(Style.MinSize, fontSize * ShrinkStep), Width);
        return this;
    }

    // A single line may use its spacing above and below; only the letters themselves need room.
    private bool Fits() => size.X <= Width + Slack && (lines.Count > 1 ? size.Y : fontSize) <= Height + Slack;

    private bool SplitsAWord()
    {
        for (var i = 1; i < lines.Count; i++)
        {
            if (lines[i].Start == lines[i - 1].End)
                return true;
        }
        return false;
    }

    private void BreakLines(float atSize, float width)
    {
        lines.Clear();
        (fontSize, size) = (atSize, Vector2.Zero);
        float room = Style.Wraps ? (width + Slack) / fontSize : float.PositiveInfinity;

        for (var start = 0; start < letters.Count; )
        {
            var end = KeepLastWordCompany(start, FindLineEnd(start, room));
            AddLine(start, end);
            start = end < letters.Count && letters[end].Character is ' ' or '\n' ? end + 1 : end;
        }
    }

    /// <summary>The line ends at a line feed, else at the last blank that fits, else within a word too long for it.</summary>
    private int FindLineEnd(int start, float room)
    {
        var lastBlank = -1;
        for (var i = start; i < letters.Count; i++)
        {
            if (letters[i].Character == '\n')
                return i;
            if (letters[i].Character == ' ')
                lastBlank = i;
            room -= letters[i].Advance;
            if (room < 0 && i > start)
                return lastBlank > start ? lastBlank : i;
        }
        return letters.Count;
    }

    /// <summary>Ends a line a word sooner where the paragraph's last word would stand alone below it.</summary>
    private int KeepLastWordCompany(int start, int end)
    {
        if (end == letters.Count || letters[end].Character != ' ')
            return end;
        var sooner = end - 1;
        while (sooner > start && letters[sooner].Character != ' ')
            sooner--;
        var last = end + 1;
        while (last < letters.Count && letters[last].Character is not (' ' or '\n'))
            last++;
        var isAlone = last > end + 1 && (last == letters.Count || letters[last].Character == '\n');
        return isAlone && AdvanceOf(sooner + 1, last) < AdvanceOf(start, sooner) ? sooner : end;
    }

    private float AdvanceOf(int start, int end)
    {
        float advance = 0;
        for (var i = start; i < end; i++)
            advance += letters[i].Advance;
        return advance;
    }

    private void AddLine(int start, int end)
    {
        var width = AdvanceOf(start, end) * fontSize;
        float scale = start == end ? 1 : 0;
        for (var i = start; i < end; i++)
            scale = Math.Max(scale, letters[i].Scale);
        lines.Add(new Line(start, end, width, scale * fontSize));
        size = new Vector2(Math.Max(size.X, width), size.Y + scale * fontSize * Style.LineHeight);
    }

    /// <param name="Em">The size of its largest letter.</param>
    private readonly record struct Line(int Start, int End, float Width, float Em);
}
