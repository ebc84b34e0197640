namespace Vortelin.Game;

/// <summary>The social network's login. Every callback arrives on the main thread.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>The logged-in user's id; empty when nobody is.</summary>
    string UserId { get; }

    string AccessToken { get; }

    /// <param name="onGameShown">Told when the network's own screens cover (false) or uncover (true) the game.</param>
    void Init(Action? onInitComplete, Action<bool>? onGameShown);

    void ActivateApp();

    void LogIn(string permission, Action<FBAPILoginResult> onResult);

    void LogOut();

    /// <summary>Answers the user's first name, or null when it cannot be had.</summary>
    void GetFirstName(Action<string?> onResult);

    /// <summary>Answers the address of a user's picture, or null when there is none.</summary>
    void GetAvatarUrl(string userId, float width, Action<string?> onResult);
}

/// <summary>The answer to a social login; <see cref="Error"/> is empty on success and on a cancel.</summary>
public sealed record FBAPILoginResult(string Error = "", string RawResult = "", bool Cancelled = false);
