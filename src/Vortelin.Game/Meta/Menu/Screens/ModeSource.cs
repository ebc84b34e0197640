namespace Vortelin.Game;

/// <summary>Where the last mode screen was opened from, so that the player comes back there after a battle.</summary>
public static class ModeSource
{
    public const string Battle = "Battle";
    public const string Ranking = "Ranking";

    private const string Key = "ModeSource";

    public static string Current
    {
        get => Preferences.GetText(Key);
        set => Preferences.SetText(Key, value);
    }
}
