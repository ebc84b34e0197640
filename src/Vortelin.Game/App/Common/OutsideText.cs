using System.Globalization;
using System.Text;

namespace Vortelin.Game;

/// <summary>Cuts the texts of strangers, be they players or servers, to what a row, a save or the log can take.</summary>
public static class OutsideText
{
    public const int LongestName = 24;

    private const int LongestExcerpt = 200;

    /// <summary>
    /// The text on one line: line feeds and runs of blanks become single blanks, and marks that turn or hide other
    /// letters go, as do halves of letters.
    /// </summary>
    public static string Line(string? text, int mostLetters)
    {
        var line = new StringBuilder();
        foreach (var letter in (text ?? "").EnumerateRunes())
        {
            if (line.Length >= mostLetters)
                break;
            if (Rune.IsWhiteSpace(letter))
                line.Append(line is [.., not ' '] ? " " : "");
            else if (letter != Rune.ReplacementChar && !IsUnseen(letter))
                line.Append(letter);
        }
        return line.ToString().TrimEnd();
    }

    /// <summary>The start of a text, for the log.</summary>
    public static string Excerpt(string? text) => Line(text, LongestExcerpt);

    private static bool IsUnseen(Rune letter) =>
        Rune.GetUnicodeCategory(letter)
            is UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.PrivateUse
                or UnicodeCategory.OtherNotAssigned;
}
