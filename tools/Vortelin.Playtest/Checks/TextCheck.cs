using System.Text;
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// In every language, the typeface can show each text, its tags and icons exist, and its placeholders can be filled in.
/// </summary>
internal sealed partial class TextCheck : ContentCheck
{
    /// <summary>What shows only some of the values that it is given.</summary>
    private static readonly string[] SelectiveTexts = ["LoginIntroRegister/Login Failed Description"];

    public override string Run()
    {
        foreach (var language in Loc.Languages)
        {
            foreach (var (key, text) in Loc.TextsOf(language))
            {
                FindLetters(key, text);
                FindTags($"{key} in {language}", text);
                FindValues(key, $"{key} in {language}", text);
            }
        }
        FindCopies();
        foreach (
            var code in GameInformation.instance.flagInfo.flags.Select(flag => flag.languageCode).Except(Loc.Languages)
        )
            Report($"game/languages.json offers {code}, which has no folder of texts.");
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

    /// <summary>A tag that can't be read is shown as it stands, and one that isn't closed goes on to the text's end.</summary>
    private static void FindTags(string name, string text)
    {
        if (Tag().Match(TextMarkup.Strip(text)) is { Success: true } unread)
            Report($"The text {name} shows the tag {unread}.");
        foreach (
            var tag in Tag().Matches(text).CountBy(tag => tag.Groups["name"].Value).Where(tag => tag.Key != "icon")
        )
        {
            if (tag.Value != 2 * Regex.Count(text, $"</{tag.Key}>"))
                Report($"The text {name} doesn't close its <{tag.Key}>.");
        }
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

    [GeneratedRegex("</?(?<name>[A-Za-z]+)[^<>]*>")]
    private static partial Regex Tag();
}
