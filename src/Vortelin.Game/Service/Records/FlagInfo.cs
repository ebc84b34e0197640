namespace Vortelin.Game;

/// <summary>The display languages that the player can choose from; never empty.</summary>
public class FlagInfo
{
    public List<Flag> flags = [];

    /// <summary>The flag with exactly that code, or else the first one.</summary>
    public Flag GetFlagForLanguageCode(string code) => flags.Find(flag => flag.languageCode == code) ?? flags[0];
}

/// <summary>One display language.</summary>
public class Flag
{
    public string languageCode = "";
    public string languageNameTerm = "";
    public bool enabled = true;

    public string languageName => Loc.Get(languageNameTerm);
}
