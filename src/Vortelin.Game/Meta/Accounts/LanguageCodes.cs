namespace Vortelin.Game;

/// <summary>The codes of languages by the English names that devices report.</summary>
public static class LanguageCodes
{
    private static readonly Dictionary<string, string> Codes = new()
    {
        ["Arabic"] = "ar",
        ["Chinese"] = "zh",
        ["ChineseSimplified"] = "zh-CN",
        ["ChineseTraditional"] = "zh",
        ["English"] = Loc.DefaultLanguage,
        ["French"] = "fr",
        ["German"] = "de",
        ["Indonesian"] = "id",
        ["Italian"] = "it",
        ["Japanese"] = "ja",
        ["Korean"] = "ko",
        ["Polish"] = "pl",
        ["Portuguese"] = "pt",
        ["Russian"] = "ru",
        ["Spanish"] = "es",
        ["Thai"] = "th",
        ["Turkish"] = "tr",
        ["Vietnamese"] = "vi",
    };

    /// <summary>Empty for a language that isn't listed.</summary>
    public static string Of(string englishName) => Codes.GetValueOrDefault(englishName, "");
}
