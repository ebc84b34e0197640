using System.Text;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// In every language, the typeface can show each text, the icons within one exist, and its placeholders can be filled in.
/// </summary>
internal sealed partial class TextCheck : ContentCheck
{
    /// <summary>What shows only some of the values that it is given.</summary>
    private static readonly string[] SelectiveTexts =
    [
        "LoginIntroRegister/Login Failed Description",
        "Setting/LosesLatest",
    ];

    public override string Run()
    {
        foreach (var language in Loc.Languages)
        {
            foreach (var (key, text) in Loc.TextsOf(language))
            {
                FindLetters(key, text);
                FindValues(key, $"{key} in {language}", text);
            }
        }
        FindCopies();
        return $"{Loc.DefaultTexts.Count} texts";
    }

    /// <summary>Only the free offers share their description.</summary>
    private static void FindCopies()
    {
        var descriptions = Loc.DefaultTexts.Where(text =>
            text.Key.EndsWith("_Description", StringComparison.Ordinal)
            && !text.Key.StartsWith("Offers/", StringComparison.Ordinal)
        );
        foreach (
            var alike in descriptions.GroupBy(text => text.Value, text => text.Key).Where(keys => keys.Count() > 1)
        )
            Report($"{string.Join(" and ", alike)} are the same text.");
    }

    private static void FindLetters(string key, string text)
    {
        var font = Font.Of(FontWeight.Regular);
        foreach (var letter in TextMarkup.Strip(text).Where(letter => !char.IsWhiteSpace(letter) && !font.Has(letter)))
            Log.Missing($"letter, in the text {key},", $"{letter}");
    }

    /// <summary>The default language shows how many values there are.</summary>
    private static void FindValues(string key, string name, string text)
    {
        if (!Loc.DefaultTexts.TryGetValue(key, out var original))
        {
            Report($"The text {name} is never shown: {Loc.DefaultLanguage} has none of that name.");
            return;
        }
        try
        {
            var given = Placeholder().Matches(original).Select(match => match.Value).Distinct().Count();
            var asked = CompositeFormat.Parse(text).MinimumArgumentCount;
            if (asked > given && !SelectiveTexts.Contains(key))
                Report($"The text {name} has the placeholder {{{asked - 1}}}, which nothing fills in.");
        }
        catch (FormatException exception)
        {
            Report($"The placeholders of the text {name} can't be filled in: {exception.Message}");
        }
    }

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Placeholder();
}
