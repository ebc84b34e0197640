/*
 * Puts a text's lines on a draw list as sprites and boxes, and finds where a caret stands among
 * them. Draw and CaretPosition call Arranged before they read the lines, letters, fontSize and
 * size. They then walk the lines downwards from TopOf, subtracting a line's height after each
 * since y is up, and start a line at LeftOf. The pen runs from left to right even in right-to-left
 * text, where MirroredIndex picks the letter for each place.
 */
namespace Vortelin.Engine;

public sealed partial class TextLayout
{
    /// <summary>The outline sits this many ems low, which reads as a small shadow.</summary>
    private const float OutlineDrop = 0.025f;

    /// <summary>In ems.</summary>
    private const float StrikeThickness = 0.14f;

    /// <summary>How far it reaches past the text, in ems.</summary>
    private const float StrikeEnds = 0.2f;

    /// <summary>Only so many letters are drawn, for a text that is typed out. The rest keep their room.</summary>
    public int VisibleLetters { get; set; } = int.MaxValue;

    /// <summary>Lines run from the right, while numbers and Latin words in them keep their order.</summary>
    public bool IsRightToLeft { get; set; }

    /// <summary>Draws the text aligned within a rectangle, which should have its <see cref="Width"/>.</summary>
    public void Draw(DrawList list, in Matrix3x2 toWorld, Rect rect, Paint paint)
    {
        Arranged();
        // The paint's alpha counts twice here, so the outline fades faster than the letters over
        // it: at 0.5 it keeps a quarter of its own alpha.
        if (Style.Outline is { } outline)
            DrawLines(
                list,
                toWorld,
                rect,
                outline.SetAlpha(outline.A * paint.Color.A * paint.Color.A),
                isOutline: true
            );
        if (Style.Strike is { } strike)
            DrawStrike(list, toWorld, rect, strike.SetAlpha(strike.A * paint.Color.A));
        DrawLines(list, toWorld, rect, paint, isOutline: false);
    }

    /// <summary>Where a caret before a letter stands: the middle of its line's height.</summary>
    public Vector2 CaretPosition(int letterIndex, Rect rect)
    {
        Arranged();
        // With no lines the loop changes nothing, and this is the answer: the middle of one line
        // at the plain font size.
        var caret = new Vector2(
            LeftOf(0, rect),
            TopOf(fontSize * Style.LineHeight, rect) - fontSize * Style.LineHeight / 2
        );
        var top = TopOf(size.Y, rect);
        foreach (var line in lines)
        {
            // An index equal to a line's start belongs to that line, not to the end of the one
            // before.
            if (line.Start > letterIndex)
                break;
            caret = new Vector2(LeftOf(line.Width, rect), top - line.Em * Style.LineHeight / 2);
            for (var i = line.Start; i < Math.Min(letterIndex, line.End); i++)
                caret.X += letters[i].Advance * fontSize;
            top -= line.Em * Style.LineHeight;
        }
        return caret;
    }

    /// <summary>
    /// With an em of 100 and a line height of 1.2, the baseline lies 95.5 below the line's top;
    /// capitals 71 high then leave 24.5 above and below.
    /// </summary>
    private void DrawLines(DrawList list, in Matrix3x2 toWorld, Rect rect, Paint paint, bool isOutline)
    {
        var top = TopOf(size.Y, rect);
        foreach (var line in lines)
        {
            // Capitals are centred in the line, so that a label looks centred in its button.
            var baseline = top - line.Em * (Style.LineHeight + Font.CapitalHeight) / 2;
            var pen = new Vector2(LeftOf(line.Width, rect), baseline - (isOutline ? OutlineDrop * line.Em : 0));
            for (var place = line.Start; place < line.End; place++)
            {
                int index = IsRightToLeft ? MirroredIndex(line, place) : place;
                // The limit counts in reading order, hence index and not place: right-to-left text
                // is typed out from the right.
                if (index < VisibleLetters)
                    DrawLetter(list, toWorld, letters[index], pen, paint, isOutline);
                pen.X += letters[index].Advance * fontSize;
            }
            top -= line.Em * Style.LineHeight;
        }
    }

    private void DrawStrike(DrawList list, in Matrix3x2 toWorld, Rect rect, Paint paint)
    {
        var top = TopOf(size.Y, rect);
        foreach (var line in lines)
        {
            var center = new Vector2(LeftOf(line.Width, rect) + line.Width / 2, top - line.Em * Style.LineHeight / 2);
            var length = new Vector2(line.Width + 2 * StrikeEnds * line.Em, StrikeThickness * line.Em);
            list.Box(Engine.Rect.FromCenter(center, length), toWorld, paint);
            top -= line.Em * Style.LineHeight;
        }
    }

    private void DrawLetter(
        DrawList list,
        in Matrix3x2 toWorld,
        Letter letter,
        Vector2 pen,
        Paint paint,
        bool isOutline
    )
    {
        var em = letter.Scale * fontSize;
        if (letter.Icon is { } icon)
        {
            var center = pen + em * new Vector2(Letter.IconSize, Font.CapitalHeight) / 2;
            // The longer side becomes 1.2 em and the other keeps its proportion: at an em of 50,
            // an icon of 200 by 100 is drawn 60 by 30.
            var iconSize = icon.Size * (em * Letter.IconSize / Math.Max(icon.Size.X, icon.Size.Y));
            if (!isOutline)
                list.Stretched(icon, Rect.FromCenter(center, iconSize), toWorld, Color.White.SetAlpha(paint.Color.A));
        }
        else if ((isOutline ? letter.Glyph.Outline : letter.Glyph.Body) is { } picture)
        {
            // A tag's colour replaces the paint's but still fades with it. The outline pass
            // ignores it.
            if (!isOutline && letter.Color is { } color)
                paint.Color = color.SetAlpha(color.A * paint.Color.A);
            var scale = em / Font.EmSize;
            var area = Rect.FromCorners(pen + picture.Bounds.Min * scale, pen + picture.Bounds.Max * scale);
            list.Stretched(picture, area, toWorld, paint);
        }
    }

    /// <summary>The letter shown at a place of a right-to-left line.</summary>
    private int MirroredIndex(Line line, int place)
    {
        var index = line.End - 1 - (place - line.Start);
        if (!RunsLeftToRight(index))
            return index;
        var (first, last) = (index, index);
        while (first > line.Start && RunsLeftToRight(first - 1))
            first--;
        while (last < line.End - 1 && RunsLeftToRight(last + 1))
            last++;
        // Mirroring again within the run undoes the reversal there. With letters 0 to 4 and digits
        // at 1 to 3, place 1 gives index 3 and so letter 1; the line shows 4, 1, 2, 3, 0.
        return first + last - index;
    }

    /// <summary>
    /// The marks count so that 1:30 stays one run; split at the colon it would show as 30:1.
    /// </summary>
    private bool RunsLeftToRight(int index) =>
        letters[index].Character is var character
        && (char.IsAsciiLetterOrDigit(character) || character is '.' or ',' or ':');

    /// <summary>
    /// Left and Right swap sides in right-to-left text, so Left means the side where reading
    /// starts.
    /// </summary>
    private float LeftOf(float width, Rect rect) =>
        (Style.Align, IsRightToLeft) switch
        {
            (TextAlign.Center, _) => rect.Center.X - width / 2,
            (TextAlign.Left, false) or (TextAlign.Right, true) => rect.Left,
            _ => rect.Right - width,
        };

    /// <summary>
    /// The upper edge of a block this high: with the bottom at 10, a height of 40 starts at 50.
    /// </summary>
    private float TopOf(float height, Rect rect) =>
        Style.VerticalAlign switch
        {
            VerticalAlign.Top => rect.Top,
            VerticalAlign.Middle => rect.Center.Y + height / 2,
            _ => rect.Bottom + height,
        };
}
