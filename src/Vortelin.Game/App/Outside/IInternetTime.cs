namespace Vortelin.Game;

/// <summary>A clock that the player cannot set.</summary>
public interface IInternetTime
{
    /// <summary>Answers the time in UTC on the main thread, or null when it cannot be had.</summary>
    void GetUtcNow(Action<DateTime?> onResult);

    /// <summary>The same, on the calling thread.</summary>
    DateTime? WaitForUtcNow();
}
