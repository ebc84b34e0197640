namespace Vortelin.Game;

/// <summary>The platform's games-service account.</summary>
public interface IGamesService
{
    bool IsAuthenticated { get; }

    /// <summary>The signed-in user's id; empty when nobody is.</summary>
    string UserId { get; }

    string UserName { get; }

    string? AvatarUrl { get; }

    void Authenticate(Action<bool> onResult);
}
