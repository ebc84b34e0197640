namespace Vortelin.Game;

/// <summary>What the device remembers about signing in.</summary>
public static class LoginPreferences
{
    private const string FirstSessionKey = "kFirstSesssion";

    public static LoginType Type
    {
        get => ApplicationManager.StoredLoginType;
        set => Preferences.SetInt(PreferenceKeys.LoginType, (int)value);
    }

    /// <summary>The login type as the service names it.</summary>
    public static string Kind =>
        Type switch
        {
            LoginType.Guest => GuestManager.GuestKind,
            LoginType.Facebook => "fb",
            LoginType.GooglePlay => "googleplay",
            _ => "gamecenter",
        };

    public static bool IsSignedIn => Preferences.GetInt(PreferenceKeys.LoggedIn) == 1;

    /// <summary>Nobody has ever signed in on this device.</summary>
    public static bool IsFirstLaunch => Preferences.GetInt(FirstSessionKey) == 0 && Type == LoginType.Guest;

    public static void RememberSignIn()
    {
        Preferences.SetInt(PreferenceKeys.LoggedIn, 1);
        Preferences.SetInt(FirstSessionKey, 1);
        Log.Info("Set kFirstSesssion 1");
        DataManager.Save();
    }
}
