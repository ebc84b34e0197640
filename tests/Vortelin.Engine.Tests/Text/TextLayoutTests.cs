/*
 * Checks markup stripping, line breaking, caret positions and best fit. Expected widths are
 * measured with a second TextLayout instead of being written down, so the tests do not depend on
 * the font's exact measures.
 */
namespace Vortelin.Engine.Tests;

public sealed class TextLayoutTests : EngineTest
{
    [Theory]
    [InlineData("<b>Hi</b> <color='orange'>you</color><size=70%>!</size>", "Hi you!")]
    [InlineData("1 < 2 > <odd>", "1 < 2 > <odd>")]
    [InlineData("<color=nonsense>x", "<color=nonsense>x")]
    public void Known_tags_vanish_and_all_else_is_shown(string text, string shown)
    {
        Assert.Equal(shown, TextMarkup.Strip(text));
        // Escaping must undo itself under Strip, even for text full of valid tags.
        Assert.Equal(text, TextMarkup.Strip(TextMarkup.Escape(text)));
    }

    /// <summary>
    /// The width is exactly that of "one two". An empty line counts, and a word too long for the
    /// width is split, so it does not overflow.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("one two", 1)]
    [InlineData("one two one two one", 3)]
    [InlineData("one\n\ntwo", 3)]
    [InlineData("onetwoonetwo", 2)]
    public void Lines_break_at_the_width(string text, int lines)
    {
        var width = new TextLayout { Text = "one two" }.PreferredWidth;
        var layout = new TextLayout { Text = text, Width = width };

        Assert.Equal(lines, layout.LineCount);
        Assert.False(layout.Overflows);
    }

    /// <summary>
    /// Only the last "i" fails to fit. In the first case "three" moves down to join it; in the
    /// second that would leave "three" above the longer "three i", so "i" stays alone.
    /// </summary>
    [Theory]
    [InlineData("one two three", "i", "three i")]
    [InlineData("three three", "i", "i")]
    public void A_last_word_has_company_unless_its_line_became_the_longer_one(string fits, string rest, string lastLine)
    {
        var layout = new TextLayout { Text = $"{fits} {rest}" };
        layout.Width = new TextLayout { Text = fits }.PreferredWidth;
        var area = new Rect(0, 0, layout.Width, 200);
        var start = layout.Text.Length - lastLine.Length;

        Assert.Equal(2, layout.LineCount);
        // Y grows upwards, so a smaller Y means the lower line.
        Assert.True(layout.CaretPosition(start, area).Y < layout.CaretPosition(start - 1, area).Y);
    }

    [Fact]
    public void A_caret_stands_before_its_letter_in_the_right_line()
    {
        var layout = new TextLayout { Text = "ii\ni", Width = 200 };
        var area = new Rect(0, 0, 200, 100);
        // Four characters, the line break among them, have five caret places; the last is behind
        // the final letter.
        var carets = Enumerable.Range(0, 5).Select(letter => layout.CaretPosition(letter, area)).ToList();

        // Carets 0 and 2 are the two ends of the first line, whose middle is that of the area
        // because text is centred here.
        Assert.Equal(100, (carets[0].X + carets[2].X) / 2, 0.01f);
        Assert.Equal(layout.PreferredWidth, carets[2].X - carets[0].X, 0.01f);
        Assert.Equal([carets[0].Y, carets[0].Y], carets[1..3].Select(caret => caret.Y));
        Assert.True(carets[3].Y < carets[0].Y && carets[4].X > carets[3].X);
    }

    [Fact]
    public void Best_fit_shrinks_a_word_rather_than_splitting_it_and_stops_at_the_least_size()
    {
        var layout = new TextLayout
        {
            Text = "Achievements",
            Style = new() { Size = 40, MinSize = 20 },
            Height = 200,
        };
        layout.Width = layout.PreferredWidth * 0.75f;
        Assert.Equal(1, layout.LineCount);
        // Three quarters of the width at size 40 allows about size 30.
        Assert.InRange(layout.FontSize, 28, 30);

        (layout.Width, layout.Height) = (30, 30);
        // At the least size the word still does not fit, so the layout reports an overflow and
        // shrinks no further.
        Assert.Equal((20, true), (layout.FontSize, layout.Overflows));
    }
}
