namespace Vortelin.Game;

/// <summary>The display language that the player picked. The device remembers it.</summary>
public static class LanguageChoice
{
    private const string Key = "Language";

    public static void Pick(string code)
    {
        Loc.Language = code;
        Preferences.SetText(Key, Loc.Language);
    }

    public static void Restore() => Loc.Language = Preferences.GetText(Key, Loc.DefaultLanguage);
}
