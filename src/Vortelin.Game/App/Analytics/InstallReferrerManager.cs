namespace Vortelin.Game;

/// <summary>Asks the platform how the game came to be installed.</summary>
public static class InstallReferrerManager
{
    internal const string PreferenceKey = "install_referrer";

    public static void GetInstallReferrer()
    {
        if (Services.Device.InstallReferrer is { } referrer)
            Preferences.SetText(PreferenceKey, referrer);
    }
}

/// <summary>Holds the install referrer until the login has reported it.</summary>
public static class InstallReferrerReceiverBridge
{
    public static string getReferrerString() => Preferences.GetText(InstallReferrerManager.PreferenceKey);

    public static void clearReferrerString() => Preferences.Delete(InstallReferrerManager.PreferenceKey);
}
