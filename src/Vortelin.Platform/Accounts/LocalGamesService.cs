/*
 * Answers a login at once from the settings: the last Authenticate decides whether id and name are
 * given out or stay empty, and nothing is stored between runs.
 */
namespace Vortelin.Platform;

/// <summary>A games-service login to the local profile.</summary>
internal sealed class LocalGamesService(LocalProfile profile, bool isAvailable) : IGamesService
{
    public bool IsAuthenticated { get; private set; }

    public string UserId => IsAuthenticated ? profile.Id : "";

    public string UserName => IsAuthenticated ? profile.Name : "";

    public string? AvatarUrl => null;

    public void Authenticate(Action<bool> onResult)
    {
        IsAuthenticated = isAvailable && profile.IsUsable;
        onResult(IsAuthenticated);
    }
}
