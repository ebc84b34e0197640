namespace Vortelin.Game;

/// <summary>The source of tuning values, switches and event schedules.</summary>
public interface IRemoteConfig
{
    bool IsAvailable { get; }

    /// <summary>Reads the current values and reports on the main thread whether that worked.</summary>
    void Fetch(Action<bool> onFinished);

    /// <summary>The value last fetched for the key, or null when the source has none.</summary>
    string? GetValue(string key);
}
