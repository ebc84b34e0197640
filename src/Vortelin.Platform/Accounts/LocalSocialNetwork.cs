/*
 * Keeps the login as one stored preference: LogIn writes the profile's id there, LogOut deletes
 * it, and the user id, token and first name all depend on IsLoggedIn. Each callback runs before
 * the method that takes it returns.
 */
namespace Vortelin.Platform;

/// <summary>A social login to the local profile, remembered from one run to the next.</summary>
internal sealed class LocalSocialNetwork(LocalProfile profile, bool isAvailable) : ISocialNetwork
{
    private const string SessionKey = "social_session";

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// Compares ids instead of just looking for a session, so a new profile name ends the login: a
    /// stored "local-ann" no longer counts once the name is "Ben", whose id is "local-ben".
    /// </summary>
    public bool IsLoggedIn => isAvailable && Preferences.GetText(SessionKey) == profile.Id;

    public string UserId => IsLoggedIn ? profile.Id : "";

    /// <summary>A local profile has no secret, so its id stands in.</summary>
    public string AccessToken => UserId;

    public void Init(Action? onInitComplete, Action<bool>? onGameShown)
    {
        IsInitialized = true;
        onInitComplete?.Invoke();
    }

    public void ActivateApp() { }

    public void LogIn(string permission, Action<FBAPILoginResult> onResult)
    {
        if (!isAvailable || !profile.IsUsable)
        {
            onResult(new FBAPILoginResult(Loc.Get("Error/ProfileUnavailable")));
            return;
        }
        Preferences.SetText(SessionKey, profile.Id);
        onResult(new FBAPILoginResult());
    }

    public void LogOut() => Preferences.Delete(SessionKey);

    public void GetFirstName(Action<string?> onResult) => onResult(IsLoggedIn ? profile.Name : null);

    public void GetAvatarUrl(string userId, float width, Action<string?> onResult) => onResult(null);
}
