/*
 * Turns marked-up text into a flat list of letters, each with its own glyph, scale, colour and
 * perhaps an icon, for TextLayout to break into lines. One shared reader walks the characters: at
 * a '<' it looks for the '>', and TryObey either changes the open bold, size and colour state or
 * adds an icon. Letters made afterwards take on that state. As the state belongs to the shared
 * reader, one read must end before the next begins.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vortelin.Engine;

/// <summary>
/// Reads the tags in a text: <c>&lt;b&gt;</c>, <c>&lt;color=yellow&gt;</c> or <c>&lt;color=#rrggbb&gt;</c>,
/// <c>&lt;size=30&gt;</c> or <c>&lt;size=70%&gt;</c>, each with its closing tag, and <c>&lt;icon=sprite path&gt;</c>.
/// Anything else in angle brackets is shown as it stands.
/// </summary>
public sealed partial class TextMarkup
{
    /// <summary>
    /// Put right after a '&lt;', it becomes part of the tag's name, which then matches no case;
    /// ReadAll drops the character itself, so the brackets show as typed.
    /// </summary>
    private const char ZeroWidthSpace = '\u200B';
    private const char IconCharacter = '\uFFFC';
    private const int LongestTag = 200;

    private static readonly TextMarkup Reader = new();

    private readonly Stack<Color> colors = new();
    private readonly Stack<float> scales = new();
    private int boldDepth;

    private TextMarkup() { }

    /// <summary>Makes a text safe to put into a rich one: whatever tags it holds are shown, not obeyed.</summary>
    public static string Escape(string text) => text.Replace("<", $"<{ZeroWidthSpace}");

    /// <summary>The same for a text that may have bold and coloured words, but must keep to its line.</summary>
    public static string EscapeAllButColors(string text) => LayoutTag().Replace(text, $"<{ZeroWidthSpace}");

    /// <summary>A text as it reads on the screen, without its tags and icons.</summary>
    public static string Strip(string text)
    {
        var letters = new List<Letter>();
        Read(text, TextStyle.Default, letters);
        return new string([.. letters.Where(letter => letter.Icon is null).Select(letter => letter.Character)]);
    }

    internal static void Read(string text, TextStyle style, List<Letter> letters) =>
        Reader.ReadAll(text, style, letters);

    private void ReadAll(string text, TextStyle style, List<Letter> letters)
    {
        // Tags may be left open at the end of a text, and would otherwise colour, scale or
        // embolden the next one.
        colors.Clear();
        scales.Clear();
        boldDepth = 0;

        for (var i = 0; i < text.Length; i++)
        {
            // In '<<b>' the first '<' finds the '>' at 3, but '<b' is no tag name, so it is shown
            // and the second '<' opens bold.
            int tagEnd = style.IsRich && text[i] == '<' ? EndOfTag(text, i) : -1;
            if (tagEnd > i && TryObey(text.AsSpan((i + 1)..tagEnd), style, letters))
                i = tagEnd;
            else if (text[i] is not (ZeroWidthSpace or '\r') && !char.IsLowSurrogate(text[i]))
                letters.Add(MakeLetter(text[i], style));
        }
    }

    private static int EndOfTag(string text, int start) =>
        text.IndexOf('>', start, Math.Min(LongestTag, text.Length - start));

    private Letter MakeLetter(char character, TextStyle style)
    {
        var font = Font.Of(boldDepth > 0 ? FontWeight.Heavy : style.Weight);
        // Only the glyph is swapped; the letter keeps its own character, as TextLayout breaks
        // lines at '\n'.
        var glyph = font.GlyphOf(char.IsWhiteSpace(character) ? ' ' : character);
        // The innermost size counts alone: 50% inside 50% gives 0.5, not 0.25.
        float scale = scales.Count > 0 ? scales.Peek() : 1;
        return new Letter(character, glyph, scale, colors.Count > 0 ? colors.Peek() : null);
    }

    private bool TryObey(ReadOnlySpan<char> tag, TextStyle style, List<Letter> letters)
    {
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? [] : tag[(equals + 1)..].Trim("'\" ");
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "b":
                boldDepth++;
                return true;
            case "/b":
                // Without the floor a stray closing tag would leave -1, and the next opening one
                // would reach just 0, which is not bold.
                boldDepth = Math.Max(0, boldDepth - 1);
                return true;
            // An unreadable value fails the guard and falls to the default, so the tag is shown as
            // typed.
            case "color" when ReadColor(value) is { } color:
                colors.Push(color);
                return true;
            case "/color":
                colors.TryPop(out _);
                return true;
            case "size" when ReadScale(value, style.Size) is { } scale:
                scales.Push(scale);
                return true;
            case "/size":
                scales.TryPop(out _);
                return true;
            case "icon" when Sprite.Load(value.ToString()) is { } icon:
                letters.Add(MakeLetter(IconCharacter, style) with { Icon = icon });
                return true;
            default:
                return false;
        }
    }

    private static float? ReadScale(ReadOnlySpan<char> value, float textSize)
    {
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out float number))
            return null;
        // Kept relative to the style's size, so that letters hold their proportions when best fit
        // shrinks the text: 70% gives 0.7, and 35 in a style of 28 gives 1.25.
        return number / (value.EndsWith('%') ? 100 : textSize);
    }

    private static Color? ReadColor(ReadOnlySpan<char> value) =>
        value switch
        {
            "white" => Color.White,
            "black" => Color.Black,
            "grey" or "gray" => Color.Grey,
            "red" => Color.Red,
            "green" or "lime" => Color.Green,
            "blue" => Color.Blue,
            "yellow" => Color.Yellow,
            "orange" => Color.Orange,
            "cyan" => Color.Cyan,
            "magenta" or "purple" => Color.Magenta,
            _ => Color.TryParseHex(value, out var color) ? color : null,
        };

    /// <summary>
    /// Looks ahead and matches the '&lt;' alone, so the replacement only inserts; bold and colour
    /// tags are spared, size and icon tags caught.
    /// </summary>
    [GeneratedRegex("<(?!/?b>|/?color[=>])")]
    private static partial Regex LayoutTag();
}
