namespace Vortelin.Game;

/// <summary>Collects the errors that the game survives, with what led up to them.</summary>
public interface ICrashReporter
{
    void Log(string message);

    void LogException(Exception exception);

    void SetCustomKey(string key, string value);
}
