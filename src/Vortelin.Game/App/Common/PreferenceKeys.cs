namespace Vortelin.Game;

/// <summary>The preference keys that more than one class uses.</summary>
public static class PreferenceKeys
{
    public const string LoginType = "LoginType";
    public const string LoggedIn = "LogedIn";
    public const string SessionsToday = "CountSessionOnPerDay";
}
