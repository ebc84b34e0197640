namespace Vortelin.Game;

/// <summary>Everything outside the game that it talks to. Tests swap single members with <c>with</c>.</summary>
public sealed record ServiceSet
{
    public required AppSettings Settings { get; init; }
    public required IDevice Device { get; init; }
    public required IRemoteConfig RemoteConfig { get; init; }
    public required IInternetTime InternetTime { get; init; }
    public required IAdNetwork Ads { get; init; }
    public required IStore Store { get; init; }
    public required ISocialNetwork Social { get; init; }
    public required IGamesService Games { get; init; }
    public required ICloudStore Cloud { get; init; }
    public required IAnalytics Analytics { get; init; }
    public required IGameAnalytics GameAnalytics { get; init; }
    public required IAttribution Attribution { get; init; }
    public required ICrashReporter CrashReporter { get; init; }
    public required INotifications Notifications { get; init; }
    public required IReviewPrompt Review { get; init; }

    /// <summary>Makes a connection, not yet opened, to the chat server at an address.</summary>
    public required Func<string, ChatSocket> CreateChatSocket { get; init; }

    /// <summary>Carries the requests of the web-service client.</summary>
    public required HttpMessageHandler Http { get; init; }
}
