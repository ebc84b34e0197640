/*
 * Builds the whole set of services in one call. A service that is switched off is still made and
 * is told so through a flag or its log's setting, so its slot is filled either way; only the HTTP
 * handler is swapped for another type. Chat has no switch here: a socket is made for each address
 * asked for, and looks at the device when it connects.
 */
namespace Vortelin.Platform;

/// <summary>Makes the desktop form of every outside service, as the settings have them.</summary>
internal static class DesktopServices
{
    public static ServiceSet Create(string dataFolder, DesktopSettings settings)
    {
        var switches = settings.Services;
        // Shared by both logins, so the social and the games account have the same id.
        var profile = new LocalProfile(settings.ProfileName);
        // One object fills both analytics slots below, so the events of both go through the same
        // log.
        var analytics = new LocalAnalytics(CappedLog.In(dataFolder, "analytics", switches.Analytics));
        return new ServiceSet
        {
            Settings = settings,
            Device = new DesktopDevice(settings),
            RemoteConfig = new FileRemoteConfig(dataFolder, IsOn(switches.RemoteConfig)),
            InternetTime = new HostInternetTime(
                settings.InternetTimeHost,
                IsOn(switches.InternetTime),
                settings.DeviceIsOffline
            ),
            Ads = new TipAdNetwork(IsOn(switches.Ads)),
            Store = new PracticeStore(dataFolder, IsOn(switches.Store), settings.MarblesAWeek),
            Social = new LocalSocialNetwork(profile, IsOn(switches.SocialLogin)),
            Games = new LocalGamesService(profile, IsOn(switches.GamesLogin)),
            Cloud = new FolderCloudStore(
                DataFolder.Resolve(dataFolder, settings.CloudFolder),
                IsOn(switches.CloudStore)
            ),
            Analytics = analytics,
            GameAnalytics = analytics,
            Attribution = new LocalAttribution(CappedLog.In(dataFolder, "attribution", switches.Attribution)),
            CrashReporter = new LocalCrashReporter(CappedLog.In(dataFolder, "crash", switches.CrashReports)),
            Notifications = new LoggedNotifications(CappedLog.In(dataFolder, "notifications", switches.Notifications)),
            Review = new LoggedReviewPrompt(CappedLog.In(dataFolder, "review", switches.ReviewPrompt)),
            CreateChatSocket = address => new SocketIoChatSocket(address),
            Http = IsOn(switches.WebService) ? new ServiceHttpHandler() : new UnreachableHttpHandler(),
        };
    }

    /// <summary>
    /// Only Available counts as on; services that take this flag can't tell the other values apart,
    /// while the logs are given the setting itself.
    /// </summary>
    private static bool IsOn(Availability availability) => availability == Availability.Available;
}
