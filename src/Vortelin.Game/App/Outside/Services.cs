/*
 * Holds one ServiceSet for the running game and hands out its members through static properties.
 * Current must be assigned before the others are used, since they read through it and it throws
 * while nothing is installed. Only DataFolder does without it, as it comes from the game loop's
 * host.
 */
namespace Vortelin.Game;

/// <summary>The outside services of the running game.</summary>
public static class Services
{
    private static ServiceSet? installed;

    /// <summary>
    /// Dropping the set at shutdown makes a later run install its own.
    /// </summary>
    static Services() => GameLoop.ResetOnShutdown(() => installed = null);

    public static ServiceSet Current
    {
        get => installed ?? throw new InvalidOperationException("No services are installed.");
        // A new set counts from the next read, because the properties below keep no copies.
        set => installed = value;
    }

    public static AppSettings Settings => Current.Settings;
    public static string DataFolder => GameLoop.Host.DataFolder;
    public static IDevice Device => Current.Device;
    public static IRemoteConfig RemoteConfig => Current.RemoteConfig;
    public static IInternetTime InternetTime => Current.InternetTime;
    public static IAdNetwork Ads => Current.Ads;
    public static IStore Store => Current.Store;
    public static ISocialNetwork Social => Current.Social;
    public static IGamesService Games => Current.Games;
    public static ICloudStore Cloud => Current.Cloud;
    public static IAnalytics Analytics => Current.Analytics;
    public static IGameAnalytics GameAnalytics => Current.GameAnalytics;
    public static IAttribution Attribution => Current.Attribution;
    public static ICrashReporter CrashReporter => Current.CrashReporter;
    public static INotifications Notifications => Current.Notifications;
    public static IReviewPrompt Review => Current.Review;
    public static HttpMessageHandler Http => Current.Http;

    public static ChatSocket CreateChatSocket(string address) => Current.CreateChatSocket(address);
}
