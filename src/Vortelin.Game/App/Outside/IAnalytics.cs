namespace Vortelin.Game;

/// <summary>The general analytics service. Parameter values travel as texts.</summary>
public interface IAnalytics
{
    void LogEvent(string name, IReadOnlyDictionary<string, string>? parameters = null);

    void SetUserProperty(string name, string value);
}
