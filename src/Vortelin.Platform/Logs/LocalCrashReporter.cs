namespace Vortelin.Platform;

/// <summary>Writes crash reports to a local log, each with the keys set so far.</summary>
internal sealed class LocalCrashReporter(CappedLog log) : ICrashReporter
{
    private readonly SortedDictionary<string, string> keys = new(StringComparer.Ordinal);

    public void Log(string message) => log.Write(message);

    public void LogException(Exception exception) =>
        log.Write(string.Concat(keys.Select(key => $"[{key.Key}={key.Value}] ")) + exception);

    public void SetCustomKey(string key, string value) => keys[key] = value;
}
