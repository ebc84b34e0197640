namespace Vortelin.Game;

/// <summary>The game's view of the social network's login.</summary>
public static class FacebookAPI
{
    public static bool IsLoggedIn => Services.Social.IsLoggedIn;

    public static bool IsInitialized => Services.Social.IsInitialized;

    /// <summary>Nothing in the game uses it at present.</summary>
    public static string AccessTokenString => Services.Social.AccessToken;

    /// <summary>Does nothing, and calls nothing back, when the network is initialised already.</summary>
    public static void Init(Action? onInitComplete, Action<bool>? onHide)
    {
        if (!IsInitialized)
            Services.Social.Init(onInitComplete, onHide);
    }

    /// <summary>Does nothing, and calls nothing back, before the network is initialised.</summary>
    public static void LogIn(Action<FBAPILoginResult> callback)
    {
        if (IsInitialized)
            Services.Social.LogIn("public_profile", callback);
    }

    public static void LoadAvatar(string id, float _w, Action<string?> OnFinished) =>
        Services.Social.GetAvatarUrl(id, _w, OnFinished);

    public static void LogOut() => Services.Social.LogOut();
}
